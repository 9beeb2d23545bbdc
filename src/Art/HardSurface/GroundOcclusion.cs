using System.Numerics;

namespace SableFen.Art.HardSurface;

/// <summary>
/// Ambient occlusion by the ground that a thing stands on. A model doesn't know of it: without it, the lowest part of what stands there is as
/// bright as the rest, and the thing seems to hover.
/// </summary>
internal static class GroundOcclusion
{
    /// <summary>Metres above the ground to which it hides the sky, and that a thing may be sunk into it. What is lower hangs from its middle.</summary>
    private const float Reach = 0.3f,
        Sunk = 0.3f;

    public static bool StandsOnIt(float lowest) => lowest >= -Sunk;

    /// <summary>The share of the sky that it hides from a spot so many metres above it.</summary>
    public static float HiddenAt(float height, Vector3 normal)
    {
        float near = 1f - Math.Clamp(height / Reach, 0f, 1f);
        return (1f - normal.Y) / 2f * near * near;
    }
}
