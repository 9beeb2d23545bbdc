namespace SableFen.Art.Sound.Guns;

/// <summary>What makes the shot of one gun unlike another's. Times are in seconds unless named otherwise.</summary>
public sealed record Shot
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

    /// <summary>Where the barrel and what holds it ring along: a long one barks, a thin one snaps.</summary>
    public double VoiceHertz { get; init; }

    /// <summary>Moments at which steel parts hit their stops, and their pitch.</summary>
    public (double Time, double Hertz, double Level)[] Mechanism { get; init; } = [];

    /// <summary>Of one shot. Guns that fire ten a second add up, so each of their shots is softer.</summary>
    public double Loudness { get; init; }
}
