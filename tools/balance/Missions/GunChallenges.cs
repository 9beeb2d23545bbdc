namespace SableFen.Balance.Missions;

/// <summary>
/// The challenges of one gun: it clears a street, holds out and hunts. <paramref name="Power"/> is the health of the dead for the gun as
/// the shop sells it, relative to the gun's own district.
/// </summary>
public sealed record GunChallenge(int Gun, double Power, string Strong, string Fast, string Prey)
{
    /// <summary>Places and kinds need no download. Each gun begins its round of the places at another.</summary>
    public (int Goal, Mission Mission)[] Missions(int number) =>
        [
            (1, new(PlaceOf(number), 0.2, "", Clearing(number))),
            (2, new(PlaceOf(number + 1), 0.3, "", WavePatterns.Flood("drifter", Strong, Fast)) { Goal = Goal.Survive }),
            (3, new(PlaceOf(number + 2), 0.3, "", WavePatterns.Rush(Prey, "drifter.old")) { Goal = Goal.KillKind, Prey = Prey }),
        ];

    private static int PlaceOf(int number) => 11 + (number % 4);

    private string[] Clearing(int number) =>
        (number % 4) switch
        {
            0 => WavePatterns.March("drifter", Strong),
            1 => WavePatterns.Doors("drifter", Strong),
            2 => WavePatterns.Pincer("drifter.runner", Strong),
            _ => WavePatterns.Siege("drifter", Strong, Fast),
        };
}

public static class GunChallenges
{
    /// <summary>A hunt ends with so many of the prey.</summary>
    public const int PreyToKill = 10;

    /// <summary>
    /// What easy, normal, hard and nightmare ask and pay: the level that the gun's parts must have, pieces of a skin, and the health of
    /// the dead, which grows as the gun does.
    /// </summary>
    public static readonly (int Stars, int Pieces, double Health)[] Difficulties =
    [
        (0, 1, 1.1),
        (2, 2, 1.8),
        (4, 4, 2.9),
        (5, 8, 3.8),
    ];

    /// <summary>In the order in which the guns open.</summary>
    public static readonly GunChallenge[] All =
    [
        new(2, 0.55, "stoker", "hound", Prey: "hound"),
        new(1, 0.80, "stoker", "hound", Prey: "stoker"),
        new(9, 0.70, "constable", "hound", Prey: "constable"),
        new(4, 0.75, "stoker", "hound", Prey: "hound"),
        new(3, 0.70, "constable", "drifter.runner", Prey: "drowned"),
        new(7, 0.70, "bilge", "hound", Prey: "hound"),
        new(10, 0.60, "stoker", "toad", Prey: "toad"),
        new(5, 0.70, "constable", "drifter.runner", Prey: "bilge"),
        new(15, 0.70, "stoker", "hound", Prey: "constable"),
        new(11, 0.75, "stoker", "hound", Prey: "hound"),
        new(14, 0.75, "bilge", "toad", Prey: "stoker"),
        new(8, 0.65, "constable", "hound", Prey: "drowned"),
        new(13, 0.60, "stoker", "drifter.runner", Prey: "constable"),
        new(12, 0.70, "stoker", "hound", Prey: "hound"),
        new(16, 0.70, "constable", "hound", Prey: "stoker"),
    ];
}
