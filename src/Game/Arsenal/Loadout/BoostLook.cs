using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>How each boost is pictured, called and explained.</summary>
public static class BoostLook
{
    /// <summary>In the order of the kinds. A name is a numbered text; 0 stands for the fixed "Double XP".</summary>
    private static readonly (string Icon, int Name, string Hint)[] looks =
    [
        ("infiniteBullets", 87, "NO NEED TO BUY BULLET, FOREVER!"),
        ("noReload", 88, "NO NEED TO RELOAD IN BATTLE"),
        ("damageBoost", 89, "ADD MORE DAMAGE IN 1 BATTLE"),
        ("fireRateBoost", 90, "SHOOT FASTER IN 1 BATTLE"),
        ("doubleCash", 91, "DOUBLE ALL THE CASH YOU EARN"),
        ("doubleExperience", 0, ""),
        ("doubleCritical", 93, "X2 CRITICAL RATE IN 1 BATTLE"),
        ("unbreakable", 5103, "NO NEED TO REPAIR GUN ANYMORE"),
    ];

    /// <summary>Which battles take boosts.</summary>
    public static string Where => Say("Boosts work only in Endless and Room Sweep.");

    /// <summary>The same where there is little room: the battles' names.</summary>
    public static string WhereInShort => $"{Say("Endless")} / {Say("Room Sweep")}";

    public static string IconOf(BoostItems boost) => looks[(int)boost].Icon;

    public static string NameOf(BoostItems boost) =>
        looks[(int)boost].Name is > 0 and var id ? VUtil.GetString(id) : Say("Double XP");

    /// <summary>What it improves, where its name is too long.</summary>
    public static string InShort(BoostItems boost) =>
        boost switch
        {
            BoostItems.IncreaseDamage50 => Say("Damage"),
            BoostItems.IncreaseFireSpeed30 => Say("Fire rate"),
            BoostItems.DoubleFatalRate => Say("Critical"),
            _ => NameOf(boost),
        };

    /// <summary>Empty for a boost without one.</summary>
    public static string HintOf(BoostItems boost) => looks[(int)boost].Hint is { Length: > 0 } hint ? Say(hint) : "";
}
