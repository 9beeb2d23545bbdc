using SableFen.Game.Config;

namespace SableFen.Balance.Design;

/// <summary>A set of six pieces. Points, prices and upgrades are those of one piece.</summary>
/// <param name="Name">The first word of the pieces' icons and materials.</param>
/// <param name="Level">The PvP level from which it is sold.</param>
public sealed record GearSet(string Name, int Level, int Medals, int Gold, int FirstPoints, int LastPoints, int FirstUpgrade)
{
    /// <summary>The pieces' titles in the order of the slots.</summary>
    public required string[] Titles { get; init; }

    public int PointsAt(int level) =>
        FirstPoints + (int)Math.Round((LastPoints - FirstPoints) * (level - 1.0) / (Gears.LastLevel - 1));

    /// <summary>Medals from this level to the next.</summary>
    public int UpgradeAt(int level) =>
        level == Gears.LastLevel ? 0 : (int)Math.Round(FirstUpgrade * (1 + 0.25 * (level - 1)) / 5) * 5;
}

/// <summary>
/// What fighters wear against each other. The points of six pieces are a fighter's health: 600 for a newcomer, 1500 at the end.
/// </summary>
public static class Gears
{
    public const int LastLevel = 20;

    /// <summary>Body hits that a kill takes, from the heaviest gun and from the lightest.</summary>
    public const int FewestHits = 6,
        MostHits = 12;

    /// <summary>The ids of a set begin at a multiple of this: opponents find their pieces by it.</summary>
    public const int IdsOfSet = 7;

    /// <summary>The first is what everybody starts with.</summary>
    public static readonly GearSet[] Sets =
    [
        new("docker", 1, 0, 0, 100, 150, 60)
        {
            Titles = ["Docker's cap", "Sack pads", "Canvas jacket", "Canvas trousers", "Work gloves", "Dock boots"],
        },
        new("watch", 11, 900, 60, 130, 195, 110)
        {
            Titles = ["Watch helmet", "Watch shoulders", "Watch vest", "Watch trousers", "Watch gauntlets", "Watch boots"],
        },
        new("diver", 21, 2200, 140, 165, 250, 180)
        {
            Titles = ["Diver's helmet", "Brass collar", "Diver's suit", "Lead trousers", "Rubber gauntlets", "Lead boots"],
        },
    ];

    public static readonly GearType[] Slots =
    [
        GearType.Head,
        GearType.Shouder,
        GearType.Shirt,
        GearType.Trousers,
        GearType.Arms,
        GearType.Legs,
    ];

    /// <summary>A newcomer's.</summary>
    public static int LeastHealth => Slots.Length * Sets.Min(set => set.FirstPoints);

    public static int Id(int set, GearType slot) => (IdsOfSet * set) + (int)slot;

    public static string Key(GearSet set, GearType slot) =>
        $"{set.Name}.{(slot == GearType.Shouder ? "shoulders" : $"{slot}".ToLowerInvariant())}";
}
