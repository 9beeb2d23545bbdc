/*
 * Pays for a combat event along one of two paths. An Earned event goes to DropGifts, which creates
 * the drawn gifts and the tokens from TokensOfEvent; any other event that is a head shot goes to
 * PayHeadShot for cash and rage. Nothing is kept here: the results go to the battle tally, the HUD
 * and the gift controller.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Gifts;

/// <summary>Head shots bring rage, and those that kill bring cash. Every kill leaves gifts by chance, and what a live event collects.</summary>
internal static class KillRewards
{
    private const float Spread = 1.5f;

    private static VSystem Game => VSystem.instance;

    public static void Give(CombatEvent happened)
    {
        // Tested first, so an Earned event never pays for a head shot, even if it is marked as
        // one.
        if (happened.Type == CombatEventType.Earned)
        {
            DropGifts(happened.Zombie);
        }
        else if (happened.IsHeadShot)
        {
            PayHeadShot(happened);
        }
    }

    private static void PayHeadShot(CombatEvent happened)
    {
        if (happened.IsHeadKill && !Game.IsWorldOpsBattle)
        {
            // The tally grows by what AddCash returns, not by the constant, so the two may differ.
            BattleTally.Current.headShots += Gameplay.instance.AddCash(VDefine.HEAD_KILL_CASH);
        }

        // One region at or above the threshold is enough. This stands outside the test for a kill,
        // so a head shot that only wounds brings rage too.
        if (Game.userData.regionStoreDatas.Exists(region => region.region >= VDefine.REGION_UNLOCK_RAGE))
        {
            MainUIEvent.Instance?.GiveBonusRage(VDefine.HEAD_KILL_RAGE_BONUS);
        }
    }

    /// <summary>The first lies where the zombie stood, the others around.</summary>
    private static void DropGifts(ZombieBase zombie)
    {
        Gift? drops = GuiManager.instance.giftController.gift;
        List<ConfigGiftRewardRecord> gifts =
        [
            .. ConfigManager.instance.configGiftReward.GetRadomZombieGiftReward(zombie.zombieConfig.giftPercent),
            .. TokensOfEvent(zombie),
        ];
        for (int i = 0; i < gifts.Count; i++)
        {
            // Without the exception for index 0 no gift would mark the spot of the kill.
            Vector3 aside = i == 0 ? default : new Vector3(Rng.Range(-Spread, Spread), 0f, Rng.Range(-Spread, Spread));
            drops?.CreateGift(gifts[i], zombie.Object.Position + aside, forceonground: zombie.Kind.DropsGiftsToGround);
        }

        if (Game.ItemExchange.DropEventItem())
        {
            drops?.ShowEventItem(zombie.Object.Position);
        }
    }

    /// <summary>Some events are paid for in tokens, which zombies leave.</summary>
    private static List<ConfigGiftRewardRecord> TokensOfEvent(ZombieBase zombie)
    {
        if (!Game.lazyEventController.IsCollectingTokens)
        {
            return [];
        }

        ConfigGiftReward gifts = ConfigManager.instance.configGiftReward;
        // The pattern also catches null: no record, or one worth 0, leaves no token.
        return zombie.IsBoss() ? gifts.GetEventRewardBossClover()
            : gifts.GetEventRewardZombieClover() is { value: > 0 } tokens ? [tokens]
            : [];
    }
}
