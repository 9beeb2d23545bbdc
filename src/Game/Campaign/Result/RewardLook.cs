/*
 * Turns a kind of reward and its value into an icon key and an English name. Both public methods
 * read the same switch in Of, so icon and name cannot drift apart.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Campaign.Result;

/// <summary>How each kind of reward is shown and called.</summary>
public static class RewardLook
{
    public static string IconOf(eTypeLuckyGift kind, int value) => Of(kind, value).Icon;

    /// <summary>In English, as it stands below that number.</summary>
    public static string NameOf(eTypeLuckyGift kind, int value, int number)
    {
        // Plurals are matched by the name's text, so renaming one of these in Of means changing it
        // here too. Three grenades give "Grenades", and 0 also takes the plural.
        string name = Of(kind, value).Name;
        return number != 1 && (name is "Grenade" or "Aid kit" or "Token") ? $"{name}s" : name;
    }

    /// <summary>
    /// The value matters only for Consumable and Boost. One without its own arm, such as Consumable
    /// with 2, falls through to the last and becomes a "Token" with the modChip icon.
    /// </summary>
    private static (string Icon, string Name) Of(eTypeLuckyGift kind, int value) =>
        (kind, value) switch
        {
            (eTypeLuckyGift.GameMoney, _) => ("cash", "Cash"),
            (eTypeLuckyGift.PayMoney, _) => ("gold", "Gold"),
            (eTypeLuckyGift.EXP, _) => ("experience", " XP"),
            (eTypeLuckyGift.Consumable, 0) => ("grenade", "Grenade"),
            (eTypeLuckyGift.Consumable, 1) => ("aidKit", "Aid kit"),
            (eTypeLuckyGift.Boost, 0) => ("damageBoost", "Damage"),
            (eTypeLuckyGift.Boost, 1) => ("doubleCritical", "CRITICAL"),
            (eTypeLuckyGift.Boost, 2) => ("fireRateBoost", "Fire Rate"),
            (eTypeLuckyGift.Boost, 3) => ("noReload", "No reload"),
            (eTypeLuckyGift.Boost, 4) => ("infiniteBullets", "Infinite bullets"),
            (eTypeLuckyGift.Event, _) => ("EventToken", "Token"),
            (eTypeLuckyGift.SpecialWeaponEventScore, _) => ("crossbowScore", "Score"),
            (eTypeLuckyGift.FrankScore, _) => ("Boss_Challenge_Icon", "Score"),
            (eTypeLuckyGift.DNA, _) => ("star", "Score"),
            (eTypeLuckyGift.CrossbowPiece, _) => ("crossbowPiece", "Pieces"),
            (eTypeLuckyGift.Piece, _) => ("modChip", "Pieces"),
            _ => ("modChip", "Token"),
        };
}
