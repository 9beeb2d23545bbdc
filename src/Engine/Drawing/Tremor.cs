using System.Numerics;

namespace SableFen.Engine;

/// <summary>Shakes what the player sees when something heavy happens near by. Cameras stay where they are, and so does every aim.</summary>
public static class Tremor
{
    private const float Seconds = 0.55f;

    private static readonly RunSlot<Blow> last = new(() => new Blow());

    /// <summary>How the picture is turned against its camera at this moment.</summary>
    internal static Quaternion Turn
    {
        get
        {
            if (last.Existing is not { Strength: > 0f } blow || Clock.Time - blow.Time >= Seconds)
            {
                return Quaternion.Identity;
            }

            float time = Clock.Time - blow.Time;
            float left = 1f - time / Seconds, much = blow.Strength * left * left;
            return Angles.ToRotation(MathF.Sin(time * 47f + 0.8f) * much, MathF.Sin(time * 39f + 2f) * much * 0.8f, MathF.Sin(time * 31f) * much * 1.2f);
        }
    }

    /// <param name="degrees">Felt beside it.</param>
    /// <param name="reach">Metres from which on nothing is felt.</param>
    public static void Shake(Vector3 place, float degrees, float reach)
    {
        if (Camera.Main is not { } camera)
        {
            return;
        }

        float near = Math.Clamp(1f - Vector3.Distance(camera.Object.Position, place) / reach, 0f, 1f), strength = degrees * near;
        Blow blow = last.Value;
        float before = Clock.Time - blow.Time < Seconds ? blow.Strength * (1f - (Clock.Time - blow.Time) / Seconds) : 0f;
        if (strength > before)
        {
            (blow.Strength, blow.Time) = (strength, Clock.Time);
        }
    }

    private sealed class Blow
    {
        public float Strength, Time;
    }
}
