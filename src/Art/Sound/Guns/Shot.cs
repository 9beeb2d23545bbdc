namespace SableFen.Art.Sound.Guns;

/// <summary>What makes the shot of one gun unlike another's. Times are in seconds unless named otherwise.</summary>
/// <param name="Gun">The gun's name in resource paths.</param>
public sealed record Shot(string Gun)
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

    /// <summary>Of one shot. Guns that fire ten a second add up, so each of their shots is softer.</summary>
    public double Loudness { get; init; }

    public static readonly Shot[] All =
    [
        new("M1911")
        {
            BlastMilliseconds = 0.46,
            Crack = 0.12,
            BodyHertz = 104,
            BodyDecay = 0.14,
            RoarDecay = 0.21,
            RoarEndHertz = 800,
            Mechanism = [(0.022, 1800, 0.22), (0.060, 2400, 0.28)],
            Tail = 0.11,
            Loudness = -20.5,
        },
        new("MP5")
        {
            BlastMilliseconds = 0.34,
            Crack = 0.20,
            BodyHertz = 134,
            BodyDecay = 0.09,
            RoarDecay = 0.14,
            RoarEndHertz = 1200,
            Mechanism = [(0.024, 1400, 0.28), (0.052, 1750, 0.32)],
            Tail = 0.08,
            Loudness = -24,
        },
        new("P90")
        {
            BlastMilliseconds = 0.28,
            Crack = 0.55,
            BodyHertz = 158,
            BodyDecay = 0.07,
            RoarDecay = 0.11,
            RoarEndHertz = 1600,
            Mechanism = [(0.017, 2700, 0.20), (0.040, 3400, 0.24)],
            Tail = 0.07,
            Loudness = -24.5,
        },
        new("AK47")
        {
            BlastMilliseconds = 0.62,
            Crack = 0.60,
            BodyHertz = 84,
            BodyDecay = 0.17,
            RoarDecay = 0.26,
            RoarEndHertz = 700,
            Mechanism = [(0.029, 1150, 0.30), (0.068, 1650, 0.36)],
            Tail = 0.13,
            Loudness = -22.8,
        },
        new("M249")
        {
            BlastMilliseconds = 0.70,
            Crack = 0.60,
            BodyHertz = 74,
            BodyDecay = 0.17,
            RoarDecay = 0.25,
            RoarEndHertz = 650,
            Mechanism = [(0.022, 950, 0.30), (0.047, 3300, 0.14), (0.071, 1250, 0.34)],
            Tail = 0.10,
            Loudness = -22.5,
        },
        new("Minigun")
        {
            BlastMilliseconds = 0.50,
            Crack = 0.80,
            BodyHertz = 96,
            BodyDecay = 0.07,
            RoarDecay = 0.10,
            RoarEndHertz = 950,
            Mechanism = [(0.012, 620, 0.16), (0.034, 740, 0.14)],
            Tail = 0.06,
            Loudness = -25.5,
        },
        new("M3S90")
        {
            BlastMilliseconds = 1.25,
            Crack = 0.08,
            BodyHertz = 58,
            BodyDecay = 0.30,
            RoarDecay = 0.43,
            RoarEndHertz = 400,
            Tail = 0.15,
            Loudness = -18.5,
        },
        new("XM1014")
        {
            BlastMilliseconds = 1.05,
            Crack = 0.14,
            BodyHertz = 68,
            BodyDecay = 0.24,
            RoarDecay = 0.34,
            RoarEndHertz = 520,
            Mechanism = [(0.034, 800, 0.22), (0.096, 1150, 0.28)],
            Tail = 0.13,
            Loudness = -18.8,
        },
        new("AS50")
        {
            BlastMilliseconds = 0.90,
            Crack = 0.20,
            BodyHertz = 76,
            BodyDecay = 0.16,
            RoarDecay = 0.22,
            RoarEndHertz = 620,
            Mechanism = [(0.020, 700, 0.26), (0.055, 1900, 0.20)],
            Tail = 0.10,
            Loudness = -19,
        },
        new("Magnum")
        {
            BlastMilliseconds = 0.80,
            Crack = 0.55,
            BodyHertz = 78,
            BodyDecay = 0.26,
            RoarDecay = 0.34,
            RoarEndHertz = 600,
            Mechanism = [(0.110, 2900, 0.10), (0.150, 2200, 0.08)],
            Tail = 0.17,
            Loudness = -18.5,
        },
        new("Sniper")
        {
            BlastMilliseconds = 1.00,
            Crack = 1.00,
            BodyHertz = 56,
            BodyDecay = 0.35,
            RoarDecay = 0.46,
            RoarEndHertz = 480,
            Mechanism = [(0.090, 1700, 0.07)],
            Tail = 0.24,
            Loudness = -17.5,
        },
    ];

    public static Shot Of(string gun) => Array.Find(All, shot => shot.Gun == gun) ?? throw new ArgumentException($"{gun} has no shot.");
}
