namespace SableFen.Balance.Missions;

/// <summary>A kind of target, by its number and its template's name.</summary>
public sealed record TargetKind(int Id, string Name, int Score)
{
    /// <summary>Metres above the ground of the point that its row places.</summary>
    public double Foot { get; init; }
}

/// <summary>
/// One target: it goes to and fro between two bearings, as seen from the post, in the middle of the view for 0.
/// </summary>
public sealed record Target(TargetKind Kind, float Distance, float From, float To)
{
    public double Start { get; init; }

    /// <summary>Seconds that it stays; -1 until it is hit.</summary>
    public double Stays { get; init; } = -1;

    /// <summary>Metres a second.</summary>
    public double Speed { get; init; }

    /// <summary>Metres above where it usually is.</summary>
    public double Height { get; init; }
    public double Scale { get; init; } = 1;
    public int Arrows { get; init; } = 1;

    /// <summary>A small camera shows it from near by.</summary>
    public bool IsWatched { get; init; }
}

/// <summary>A battle against targets.</summary>
public sealed record TargetTrial(int Place, params Target[] Targets);

/// <summary>The battles of the crossbow mini events.</summary>
public static class CrossbowTrials
{
    public static readonly TargetKind Butt = new(1, "Target_Butt", 10),
        Drifter = new(2, "Target_Drifter", 20),
        Hound = new(3, "Target_Hound", 30),
        Gull = new(4, "Target_Gull", 50) { Foot = 3.2 },
        Bullseye = new(10, "Target_Bullseye", 0) { Foot = 1.75 };

    private const int ProvingYard = 24,
        NetLoftCorner = 12,
        CausewayBridge = 13,
        TollHouse = 14,
        FishLane = 11;

    /// <summary>Zombies whose rows they take.</summary>
    public const int District = 1;

    public static readonly TargetKind[] Kinds = [Butt, Drifter, Hound, Gull, Bullseye];

    public static readonly TargetTrial[] Targets =
    [
        new(
            ProvingYard,
            new Target(Butt, 11, -8, -8),
            new Target(Butt, 13, 7, 7) { Start = 2 },
            new Target(Butt, 15, -3, 10) { Start = 6, Speed = 1 },
            new Target(Drifter, 14, -12, -2) { Start = 10, Speed = 1.1 },
            new Target(Drifter, 12, 12, 2) { Start = 13, Speed = 1.3 },
            new Target(Gull, 15, -14, 14)
            {
                Start = 18,
                Stays = 14,
                Speed = 2.2,
            },
            new Target(Hound, 12, -16, 14)
            {
                Start = 22,
                Stays = 14,
                Speed = 2.6,
            },
            new Target(Drifter, 17, -6, 8)
            {
                Start = 26,
                Speed = 1.4,
                Arrows = 2,
            }
        ),
        new(
            TollHouse,
            new Target(Drifter, 12, -6, -6),
            new Target(Drifter, 14, 6, 12) { Start = 2, Speed = 1 },
            new Target(Hound, 13, 14, -12)
            {
                Start = 6,
                Stays = 15,
                Speed = 2.6,
            },
            new Target(Gull, 16, -12, 12)
            {
                Start = 10,
                Stays = 14,
                Speed = 2.4,
            },
            new Target(Gull, 14, 12, -12)
            {
                Start = 13,
                Stays = 14,
                Speed = 2.8,
                Height = 0.8,
            },
            new Target(Drifter, 18, -8, 4)
            {
                Start = 18,
                Speed = 1.6,
                Arrows = 2,
            },
            new Target(Hound, 11, -14, 12)
            {
                Start = 22,
                Stays = 15,
                Speed = 3,
            },
            new Target(Butt, 22, 3, 3) { Start = 26 }
        ),
        new(
            NetLoftCorner,
            new Target(Hound, 12, -10, 10) { Stays = 20, Speed = 2 },
            new Target(Hound, 14, 12, -8)
            {
                Start = 3,
                Stays = 18,
                Speed = 2.6,
            },
            new Target(Drifter, 12, -9, -1) { Start = 7, Speed = 1.4 },
            new Target(Drifter, 15, 3, 10)
            {
                Start = 9,
                Speed = 1.4,
                Arrows = 2,
            },
            new Target(Gull, 13, 10, -10)
            {
                Start = 14,
                Stays = 14,
                Speed = 3,
            },
            new Target(Hound, 16, -10, 12)
            {
                Start = 18,
                Stays = 14,
                Speed = 3.4,
            },
            new Target(Gull, 17, -8, 10)
            {
                Start = 22,
                Stays = 14,
                Speed = 3.2,
                Height = 0.6,
            }
        ),
    ];

    /// <summary>The bull's-eye comes nearer or goes further off; none of them falls.</summary>
    public static readonly TargetTrial[] Bullseyes =
    [
        new(
            ProvingYard,
            new Target(Bullseye, 12, -5, 5)
            {
                Stays = 40,
                Speed = 0.6,
                IsWatched = true,
            },
            new Target(Bullseye, 17, 9, -9)
            {
                Start = 60,
                Stays = 40,
                Speed = 1.2,
                IsWatched = true,
            }
        ),
        new(
            TollHouse,
            new Target(Bullseye, 14, 0, 0) { Stays = 35, IsWatched = true },
            new Target(Bullseye, 14, -10, 10)
            {
                Start = 60,
                Stays = 45,
                Speed = 1.4,
                IsWatched = true,
            }
        ),
    ];

    /// <summary>A bolt passes through three of them, and then the bow has to be drawn again.</summary>
    public static readonly Mission[] Zombies =
    [
        new(FishLane, 0.1, "", "4 drifter c/3", "3 drifter l/3.5, 3 drifter r+2/3.5", "!8 drifter c/1.6"),
        new(CausewayBridge, 0.15, "", "3 drifter c/3, 2 stoker l+3/4", "4 drifter r/2.6, 2 hound c+6/5", "!9 drifter c/1.5"),
        new(TollHouse, 0.2, "", "4 drifter.hat c/3", "2 hound l/5, 4 stoker r+3/3", "!6 drifter c/1.4, 3 drifter.runner l+8/3"),
    ];
}
