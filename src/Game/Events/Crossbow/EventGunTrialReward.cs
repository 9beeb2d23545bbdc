using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Events.Crossbow.EventGunTrialRewardEnum;

namespace SableFen.Game.Events.Crossbow;

/// <summary>What ranks of the crossbow mini events pay, by the codes of their table. Other codes pay nothing.</summary>
public enum EventGunTrialRewardEnum
{
    CASH,
    GOLD,
    BOOST_50DAMAGE,
    BOOST_30FIRERATE,
    BOOST_X2CRITICAL,
    ITEM_GRENADE,
    ITEM_AIDKIT,
    UNBREAKABLE = 13,
    PIECE_SKIN = 100,
}

internal static class EventGunTrialRewards
{
    private static VSystem Game => VSystem.instance;

    public static void Give(ConfigEventGunTrialRewardsRecord reward)
    {
        int number = reward.Number;
        switch ((EventGunTrialRewardEnum)reward.RewardId)
        {
            case CASH:
                Game.AddGameMoney(number, TradeFeature.Unknown);
                break;
            case GOLD:
                Game.AddPayMoney(number, TradeFeature.Unknown);
                break;
            case BOOST_50DAMAGE:
                Game.AddBoostItems(BoostItems.IncreaseDamage50, number);
                break;
            case BOOST_30FIRERATE:
                Game.AddBoostItems(BoostItems.IncreaseFireSpeed30, number);
                break;
            case BOOST_X2CRITICAL:
                Game.AddBoostItems(BoostItems.DoubleFatalRate, number);
                break;
            case ITEM_GRENADE:
                Game.UpdateGrenades(TradeFeature.Unknown, number);
                break;
            case ITEM_AIDKIT:
                Game.UpdateAidKit(TradeFeature.Unknown, number);
                break;
            case UNBREAKABLE:
                Game.AddBoostItems(BoostItems.NeverRepair, number);
                break;
            case PIECE_SKIN:
                Game.AddSkinPart(EventGunTrial.GUNID_CROSSBOW_HARDCODE, 0, number);
                break;
        }
    }

    public static void ShowIcon(Sprite icon, ushort reward)
    {
        string name = (EventGunTrialRewardEnum)reward switch
        {
            GOLD => "gold",
            BOOST_50DAMAGE => "damageBoost",
            BOOST_30FIRERATE => "fireRateBoost",
            BOOST_X2CRITICAL => "doubleCritical",
            ITEM_GRENADE => "grenade",
            ITEM_AIDKIT => "aidKit",
            UNBREAKABLE => "unbreakable",
            PIECE_SKIN => "",
            _ => "cash",
        };
        if (name == "")
        {
            icon.ShowMiniEvent("CrossbowPiece");
        }
        else
        {
            icon.Show(Sprite.InterfaceAtlas, Art.Interface.Icons.SpriteName(name));
        }
    }
}
