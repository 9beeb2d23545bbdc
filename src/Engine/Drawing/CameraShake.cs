/*
 * Keeps one impulse, a strength and a start time. Shake replaces it only when a new impact
 * outweighs what is left of it. Rotation works out the offset from it and the clock at each read,
 * so nothing is stepped per frame.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>Shakes the rendered view after a nearby impact. Camera transforms and aim are unaffected.</summary>
public static class CameraShake
{
    private const float Seconds = 0.55f;

    private static readonly RunSlot<Impulse> last = new(() => new Impulse());

    /// <summary>The current rotation offset of the view.</summary>
    internal static Quaternion Rotation
    {
        get
        {
            if (last.Existing is not { Strength: > 0f } impulse || Clock.Time - impulse.Time >= Seconds)
            {
                return Quaternion.Identity;
            }

            float time = Clock.Time - impulse.Time;
            // Squared fade: halfway through, left is 0.5 and a quarter of the strength remains.
            float left = 1f - time / Seconds,
                amplitude = impulse.Strength * left * left;
            return Angles.ToRotation(
                MathF.Sin(time * 47f + 0.8f) * amplitude,
                MathF.Sin(time * 39f + 2f) * amplitude * 0.8f,
                MathF.Sin(time * 31f) * amplitude * 1.2f
            );
        }
    }

    /// <param name="degrees">Amplitude at the source.</param>
    /// <param name="radius">Falloff distance in metres.</param>
    public static void Shake(Vector3 position, float degrees, float radius)
    {
        if (Camera.Main is not { } camera)
        {
            return;
        }

        // Zero from the radius on, which cannot exceed what is left, so far impacts change
        // nothing.
        float near = Math.Clamp(1f - Vector3.Distance(camera.Object.Position, position) / radius, 0f, 1f),
            strength = degrees * near;
        Impulse impulse = last.Value;
        // Fades linearly, unlike the view: halfway, a strength of 2 still counts as 1 here, while
        // the amplitude in Rotation is 0.5.
        float before = Clock.Time - impulse.Time < Seconds ? impulse.Strength * (1f - (Clock.Time - impulse.Time) / Seconds) : 0f;
        if (strength > before)
        {
            impulse.Strength = strength;
            impulse.Time = Clock.Time;
        }
    }

    private sealed class Impulse
    {
        public float Strength,
            Time;
    }
}
