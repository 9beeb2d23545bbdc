using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>
/// Hair has no rim: on the skin it thins out all round, and where it hangs, downwards (see <see cref="Paint.Thinness"/>). That is measured on
/// the finished sculpture, by how much hair there is around a point.
/// </summary>
/// <param name="head">The skin.</param>
/// <param name="fringe">Metres on the skin over which it thins out.</param>
/// <param name="wisps">Metres over which hanging hair does; 0 where none hangs.</param>
internal sealed class HairEdge(IDistanceField hair, IDistanceField head, float fringe, float wisps)
{
    private const int Directions = 8;

    /// <summary>Metres off the skin from which on hair is a body of its own, whose side nobody may look through.</summary>
    private const float OnSkin = 0.005f;

    /// <summary>Below the ears, what is off the skin hangs.</summary>
    private static readonly float hanging = HeadShapes.At(0, -0.036f, 0).Y;

    public float ThinnessAt(Vector3 p)
    {
        float lift = head.Distance(p, out _);
        float around = lift < OnSkin && !IsThickAt(p) ? MissingAround(p, fringe, lift) / 0.42f * Math.Clamp((OnSkin - lift) / 0.002f, 0, 1) : 0,
            below = wisps > 0 && p.Y < hanging ? MissingBelow(p) * Math.Clamp(lift / 0.004f - 1, 0, 1) : 0;
        return Smooth(MathF.Max(around, below));
    }

    /// <summary>Whether hair on a point of the skin is dense there and all around.</summary>
    public bool Covers(Vector3 p) => MissingAround(p, fringe * 2.2f, 0) == 0 && (wisps == 0 || p.Y > hanging || MissingBelow(p) == 0);

    /// <summary>Without its foot, thick hair would float.</summary>
    private bool IsThickAt(Vector3 p) => hair.Distance(p + Gradient(head, p) * 0.010f, out _) < 0.003f;

    /// <summary>The share of a circle around the point in which there is no hair, neither on the skin nor above it.</summary>
    private float MissingAround(Vector3 p, float radius, float lift)
    {
        const float Roots = 0.0012f,
            Step = 0.003f;
        Vector3 away = Gradient(head, p),
            aside = Vector3.Normalize(Vector3.Cross(away, MathF.Abs(away.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX)),
            along = Vector3.Cross(away, aside);
        float missing = 0;
        for (int i = 0; i < Directions; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / Directions);
            Vector3 near = p + (aside * cos + along * sin) * radius,
                onSkin = near - away * (head.Distance(near, out _) - Roots),
                above = near - away * MathF.Min(Step, lift);
            missing += Math.Clamp(MathF.Min(hair.Distance(onSkin, out _), hair.Distance(above, out _)) / Step + 0.5f, 0, 1);
        }

        return missing / Directions;
    }

    /// <summary>1 at the very end of a lock, 0 from the length of its wisps upwards. No two locks are equally long.</summary>
    private float MissingBelow(Vector3 p)
    {
        const int Steps = 4;
        const float Beside = 0.008f;
        float length = wisps * (0.5f + Noise.At(new Vector3(MathF.Atan2(p.X, p.Z) * 9, 0, 0)));
        for (int i = 1; i <= Steps; i++)
        {
            float end = hair.Distance(p - Vector3.UnitY * (length * i / Steps), out _) - Beside;
            if (end > 0)
            {
                return 1 - (i - Math.Clamp(end / (length / Steps), 0, 1)) / Steps;
            }
        }

        return 0;
    }

    private static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    private static Vector3 Gradient(IDistanceField field, Vector3 p)
    {
        const float Step = 0.004f;
        float here = field.Distance(p, out _);
        var slope = new Vector3(
            field.Distance(p + Vector3.UnitX * Step, out _) - here,
            field.Distance(p + Vector3.UnitY * Step, out _) - here,
            field.Distance(p + Vector3.UnitZ * Step, out _) - here
        );
        return slope / MathF.Max(slope.Length(), 1e-6f);
    }
}
