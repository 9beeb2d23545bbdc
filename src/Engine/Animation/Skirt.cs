using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// How cloth around two legs lies when they are level: flat on them, down on the ground on either side, and sagging between them. One linear
/// map for each leg and one for the middle, so it costs no more than bones do.
/// </summary>
/// <param name="Facing">How the hips are turned from the bind pose. The cloth faces as they do, even where a leg turns about itself.</param>
/// <param name="Aside">From the other leg to this one.</param>
/// <param name="Size">The figure's, compared with its skeleton.</param>
public readonly record struct Skirt(Quaternion Facing, Vector3 Aside, float Size)
{
    /// <summary>How much of its height over or under a level leg the cloth loses.</summary>
    public const float Fall = 0.55f;

    /// <summary>Metres down to the ground for each metre aside, on who lies on back or belly.</summary>
    private const float Slope = 0.9f;

    /// <summary>Shares by which it spreads on the ground under these, and closes around the legs of who lies on one side.</summary>
    private const float Spread = 0.2f,
        Closing = 0.35f;

    /// <summary>Metres that it sags for each metre from the hips: between closed legs, and more for each metre that they part.</summary>
    private const float Sag = 0.04f,
        WideSag = 0.4f;

    /// <summary>
    /// Share of the fall that the middle is spared for each metre by which one leg lies higher: with the legs side by side, and more for each
    /// metre that they cross. Above 1 the cloth is lifted.
    /// </summary>
    private const float Held = 1f,
        CrossedHeld = 4.5f,
        MostHeld = 1.6f;

    /// <summary>The cloth on one leg.</summary>
    internal (Matrix4x4 Taut, Matrix4x4 Fallen) On(Leg leg) => Hang(leg, Fall, Slope, 0f);

    /// <summary>The cloth in the middle. It would sink into a thigh that lies higher than the other.</summary>
    /// <param name="apart">From the other leg to this one, for each metre from the hips.</param>
    internal (Matrix4x4 Taut, Matrix4x4 Fallen) Between(Leg middle, Vector3 apart)
    {
        float aside = Vector3.Dot(apart, Aside),
            higher = MathF.Abs(apart.Y - aside * Aside.Y),
            held = MathF.Min(MostHeld, higher * MathF.Max(0f, Held - CrossedHeld * aside));
        return Hang(middle, Fall * (1f - held), 0f, Sag + WideSag * MathF.Max(0f, aside));
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    private static Quaternion Arc(Vector3 from, Vector3 to) =>
        Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), MathF.Max(1f + Vector3.Dot(from, to), 1e-3f)));

    private (Matrix4x4 Taut, Matrix4x4 Fallen) Hang(Leg leg, float fall, float slope, float sag)
    {
        Quaternion moved = Arc(Vector3.Transform(leg.Hangs, Facing), leg.Way) * Facing;
        Matrix4x4 taut = Matrix4x4.CreateScale(Size) * Matrix4x4.CreateFromQuaternion(moved);
        Matrix4x4 fallen = taut * Lie(leg.Way, fall, slope, sag);
        taut.Translation = leg.Joint - Vector3.Transform(leg.From * Size, moved);
        fallen.Translation = leg.Joint - Vector3.TransformNormal(leg.From, fallen);
        return (taut, fallen);
    }

    /// <summary>Nothing while the leg or the hips are upright: all of it grows with the square of how level either is.</summary>
    private Matrix4x4 Lie(Vector3 way, float fall, float slope, float sag)
    {
        Vector3 up = Vector3.UnitY - way * way.Y, // as long as the leg is level
            across = Vector3.Cross(way, Vector3.UnitY);
        float level = across.Length();
        if (level < 1e-3f)
        {
            return Matrix4x4.Identity;
        }

        across /= level;
        float onBack = Vector3.Dot(across, Aside), // 1 or -1 on back and belly, 0 on one side
            flat = MathF.Abs(onBack),
            spine = Vector3.Transform(Vector3.UnitY, Facing).Y,
            lies = 1f - spine * spine; // who runs lifts a thigh, and the other one holds the cloth
        Vector3 lowered = fall * up + level * (slope * onBack * flat * flat * across + sag * flat * way),
            widened = level * level * (Spread * flat - Closing * (1f - flat)) * across;
        return Matrix4x4.Identity + (Outer(widened, across) - Outer(lowered, up)) * lies;
    }

    /// <summary>Moves a point along one vector by its product with the other.</summary>
    private static Matrix4x4 Outer(Vector3 measured, Vector3 along)
    {
        Vector3 x = measured.X * along,
            y = measured.Y * along,
            z = measured.Z * along;
        return new Matrix4x4(x.X, x.Y, x.Z, 0f, y.X, y.Y, y.Z, 0f, z.X, z.Y, z.Z, 0f, 0f, 0f, 0f, 0f);
    }

    /// <param name="From">Its joint in the bind pose.</param>
    /// <param name="Hangs">Where it points in the bind pose.</param>
    /// <param name="Joint">Its joint now.</param>
    /// <param name="Way">Where it points now.</param>
    internal readonly record struct Leg(Vector3 From, Vector3 Hangs, Vector3 Joint, Vector3 Way);
}
