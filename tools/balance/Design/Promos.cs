using SableFen.Game.Offers;
using SableFen.Game.PlayerData;

namespace SableFen.Balance.Design;

/// <summary>
/// A starter offer. All of them are one store product, so they cost the same.
/// </summary>
/// <param name="District">Where its gun is at home; it is the title.</param>
/// <param name="Gun">For players who have never paid, and for those who have.</param>
/// <param name="Worth">What the same would cost from the shelves, struck through.</param>
/// <param name="FromRank">The rank at which it comes; the next one's rank ends that.</param>
public sealed record StarterOffer(int District, string Gun, string PayersGun, int Gold, int Supplies, string Worth, int FromRank);

/// <summary>A special offer's two packs. They hold gold and supplies, and the larger one a gun.</summary>
/// <param name="File">The family's name before "ConfigSpecialOffer".</param>
/// <param name="Product">The small pack's; the large one's follows it.</param>
public sealed record SpecialOffer(string File, int Product, string Gun, BoostItems Boost);

/// <summary>
/// What is offered for a time. The chain is calm: nothing before the first offer has run its two days, then one offer for each
/// stretch of ranks, and no rank of the first three missions.
/// </summary>
public static class Promos
{
    public const int FirstSeconds = 48 * 3600,
        Seconds = 24 * 3600;

    public const string PermanentWorth = "89.99";

    public static readonly StarterOffer[] Starter =
    [
        new(1, "P90", "P90", 60, 10, "3.79", 0),
        new(2, "XM1014", "FlameThrower", 200, 12, "7.99", 5),
        new(3, "AK47", "MGL", 200, 15, "7.99", 10),
        new(4, "M249", "AC12", 200, 18, "9.99", 15),
        new(5, "Minigun", "Sound Breaker", 200, 21, "11.99", 20),
        new(6, "Laser", "Laser", 200, 24, "14.99", 25),
    ];

    /// <summary>One that the server names none for, five that it can choose, and two that go by whether the player has paid.</summary>
    public static readonly SpecialOffer[] Special =
    [
        new("", 79, "XM1014", BoostItems.IncreaseDamage50),
        new("Loop1_", 84, "M249", BoostItems.IncreaseFireSpeed30),
        new("Loop2_", 86, "Minigun", BoostItems.DoubleFatalRate),
        new("Loop3_", 88, "AK47", BoostItems.IncreaseDamage50),
        new("Loop4_", 90, "FlameThrower", BoostItems.IncreaseFireSpeed30),
        new("Loop5_", 92, "P90", BoostItems.IncreaseFireSpeed30),
        new("FreeUser_", 94, "AK47", BoostItems.IncreaseDamage50),
        new("PaidUser_", 96, "AC12", BoostItems.DoubleFatalRate),
    ];

    /// <summary>Golden skins, all in one pack.</summary>
    public static readonly string[] GoldenGuns = ["Sound Breaker", "AC12", "Minigun", "MGL"];

    /// <summary>Supplies at a lower price, each from a rank and a mission on.</summary>
    public static readonly (string Item, int Amount, int Gold, int Rank, int Mission)[] Triggers =
    [
        ("GRENADE", 10, 15, 3, 4),
        ("AIDKID", 10, 18, 6, 10),
        (PromoBoost.WordOf(BoostItems.IncreaseDamage50), 5, 15, 10, 16),
        (PromoBoost.WordOf(BoostItems.DoubleFatalRate), 5, 9, 15, 20),
    ];
}
