using System.Numerics;

namespace SableFen.Art.Creatures;

/// <summary>How one of the Eel's heads carries itself, so that no two look alike.</summary>
/// <param name="Bearing">Degrees, as the player sees its burrow beside that in the middle.</param>
/// <param name="Up">Where the head is at rest: right, up and forward from its burrow, in metres.</param>
/// <param name="Wait">Seconds under ground before it rises.</param>
/// <param name="Side">1 or -1: which way it sways first.</param>
public sealed record EelStance(float Bearing, Vector3 Up, float Wait, float Side)
{
    /// <summary>One for each burrow, from the middle outwards. The second and third head go under again when the Eel appears.</summary>
    public static readonly EelStance[] All =
    [
        new(0, new(0, 3f, -0.3f), 0.25f, 1),
        new(-14, new(-0.2f, 1.9f, 1.4f), 0, -1),
        new(14, new(0.3f, 2.4f, 0.6f), 0.5f, 1),
        new(-28, new(0.2f, 2.75f, 0.1f), 0.4f, -1),
        new(28, new(-0.3f, 2.1f, 1.1f), 0.1f, 1),
    ];
}
