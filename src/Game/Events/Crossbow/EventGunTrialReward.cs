using SableFen.Engine;

namespace SableFen.Game.Events.Crossbow;

/// <summary>
/// What ranks of the crossbow mini events pay, by the codes of their table: those of other events, but for the pieces. Other codes
/// pay nothing.
/// </summary>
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
    public static void ShowIcon(Sprite icon, ushort reward)
    {
        if (reward == (int)EventGunTrialRewardEnum.PIECE_SKIN)
        {
            icon.ShowMiniEvent("CrossbowPiece");
            return;
        }

        string name =
            reward == (int)EventGunTrialRewardEnum.UNBREAKABLE
                ? "unbreakable"
                : LazyEventController.GetSpriteNameByRewardId(reward);
        icon.Show(Sprite.InterfaceAtlas, Art.Interface.Icons.SpriteName(name == "" ? "cash" : name));
    }
}
