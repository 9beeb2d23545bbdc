namespace SableFen.Art.Sound.Guns;

/// <summary>What makes one gun sound unlike another. Times are in seconds unless named otherwise.</summary>
public sealed record Gun(string Name)
{
    /// <summary>Length of the pressure push at the muzzle: more powder, longer push, deeper bang.</summary>
    public double BlastMilliseconds { get; init; }

    /// <summary>The bullet's own snap when it flies faster than sound.</summary>
    public double Crack { get; init; }

    /// <summary>The low tone felt in the chest.</summary>
    public double BodyHertz { get; init; }

    public double BodyDecay { get; init; }

    /// <summary>Hot gas rushing out: how long, and how dark it ends.</summary>
    public double RoarDecay { get; init; }

    public double RoarEndHertz { get; init; }

    /// <summary>Moments at which steel parts hit their stops, and their pitch.</summary>
    public (double Time, double Hertz, double Level)[] Mechanism { get; init; } = [];

    /// <summary>How loud the street answers; 1 would be as much energy as the shot itself.</summary>
    public double Tail { get; init; }

    public double Loudness { get; init; }

    public static readonly Gun[] All =
    [
        new("pistol")
        {
            BlastMilliseconds = 0.40, Crack = 0.25, BodyHertz = 118, BodyDecay = 0.13, RoarDecay = 0.20, RoarEndHertz = 900,
            Mechanism = [(0.021, 1900, 0.20), (0.058, 2500, 0.26)], Tail = 0.11, Loudness = -21,
        },
        new("submachine-gun")
        {
            BlastMilliseconds = 0.34, Crack = 0.20, BodyHertz = 134, BodyDecay = 0.09, RoarDecay = 0.14, RoarEndHertz = 1200,
            Mechanism = [(0.024, 1400, 0.28), (0.052, 1750, 0.32)], Tail = 0.08, Loudness = -21.5,
        },
        new("assault-rifle")
        {
            BlastMilliseconds = 0.55, Crack = 0.70, BodyHertz = 92, BodyDecay = 0.15, RoarDecay = 0.24, RoarEndHertz = 800,
            Mechanism = [(0.026, 1500, 0.20), (0.064, 2100, 0.24)], Tail = 0.12, Loudness = -20,
        },
        new("light-machine-gun")
        {
            BlastMilliseconds = 0.70, Crack = 0.60, BodyHertz = 74, BodyDecay = 0.17, RoarDecay = 0.25, RoarEndHertz = 650,
            Mechanism = [(0.022, 950, 0.30), (0.047, 3300, 0.14), (0.071, 1250, 0.34)], Tail = 0.10, Loudness = -19.5,
        },
        new("shotgun")
        {
            BlastMilliseconds = 1.20, Crack = 0.10, BodyHertz = 60, BodyDecay = 0.29, RoarDecay = 0.42, RoarEndHertz = 420,
            Mechanism = [(0.034, 800, 0.16), (0.096, 1150, 0.20)], Tail = 0.14, Loudness = -18.5,
        },
        new("magnum")
        {
            BlastMilliseconds = 0.80, Crack = 0.55, BodyHertz = 78, BodyDecay = 0.26, RoarDecay = 0.34, RoarEndHertz = 600,
            Mechanism = [(0.110, 2900, 0.10), (0.150, 2200, 0.08)], Tail = 0.17, Loudness = -18.5,
        },
        new("sniper-rifle")
        {
            BlastMilliseconds = 1.00, Crack = 1.00, BodyHertz = 56, BodyDecay = 0.35, RoarDecay = 0.46, RoarEndHertz = 480,
            Mechanism = [(0.090, 1700, 0.07)], Tail = 0.24, Loudness = -17.5,
        },
    ];
}
