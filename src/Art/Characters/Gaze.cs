using System.Numerics;

namespace SableFen.Art.Characters;

/// <summary>Where dead eyes came to rest. They look past the player, and neighbours in a list of looks past different sides of him.</summary>
public enum Gaze
{
    Ahead,
    Up,
    Aside,

    /// <summary>One eye has turned white.</summary>
    Clouded,
}

internal static class GazeShape
{
    /// <summary>The middle of the iris, seen from that of the eyeball. No pair is quite parallel.</summary>
    public static Vector3 Of(Gaze gaze, float side) =>
        Vector3.Normalize(
            gaze switch
            {
                Gaze.Up => new(0.06f + 0.06f * side, 0.30f + 0.05f * side, 1),
                Gaze.Aside => new(-0.55f + 0.05f * side, -0.26f, 1),
                Gaze.Clouded => new(0.04f - 0.10f * side, -0.32f, 1),
                _ => new(0.02f + 0.03f * side, -0.34f + 0.04f * side, 1),
            }
        );
}
