using System.Numerics;

namespace SableFen.Art.Creatures;

/// <summary>How one of the Eel's heads carries itself, so that no two look alike.</summary>
/// <param name="Up">Where the head is at rest: right, up and forward from its burrow, in metres.</param>
/// <param name="Wait">Seconds under ground before it rises.</param>
/// <param name="Side">1 or -1: which way it sways first.</param>
public sealed record EelStance(Vector3 Up, float Wait, float Side)
{
    /// <summary>One for each burrow, from the middle outwards.</summary>
    public static readonly EelStance[] All =
    [
        new(new(0, 3f, -0.3f), 0.25f, 1),
        new(new(-0.2f, 1.9f, 1.4f), 0, -1),
        new(new(0.3f, 2.4f, 0.6f), 0.5f, 1),
        new(new(0.2f, 2.75f, 0.1f), 0.4f, -1),
        new(new(-0.3f, 2.1f, 1.1f), 0.1f, 1),
    ];
}
