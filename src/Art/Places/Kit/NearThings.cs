using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>What stands close to a spot of the ground.</summary>
/// <param name="props">Which of the tracer's meshes holds those of props.</param>
/// <param name="sheets">Lids, decks and planks that lie flat: they hide none of the sky, but without a dark rim they seem to hover.</param>
internal sealed class NearThings(RayTracer tracer, int props, Solid[] sheets)
{
    /// <summary>Metres from a sheet's edge to where the ground is bright again. Beside a narrow one it is no more than its width.</summary>
    private const float Rim = 0.16f;

    /// <summary>Metres that a sheet may be sunk into the ground, and that it may lie above it.</summary>
    private const float Sunk = 0.015f,
        Raised = 0.035f;

    /// <summary>Metres. Rails, kerbs, boards and paper are lower: they lie on the ground and don't stand on it.</summary>
    private const float Low = 0.14f;

    /// <summary>Metres. Floors consist of wider faces.</summary>
    private const float Sheet = 0.6f;

    public bool HasAny(GroundPatch patch, float reach)
    {
        if (IsAtRim(patch))
        {
            return true;
        }

        Vector3 margin = new(reach, 0f, reach),
            high = patch.High + margin;
        return tracer.HasWithin((patch.Low - margin) with { Y = high.Y + Low }, high with { Y = high.Y + reach });
    }

    /// <summary>
    /// Of two faces that lie on each other, only one is darkened: the floor under paper, paint and a track's bed, whose dark shows on them too,
    /// and not the ground under a floor.
    /// </summary>
    public bool IsDouble(GroundPatch patch) =>
        patch.Width < Sheet
            ? Lies(patch.Middle, -Vector3.UnitY)
            : patch.IsFlat
                && !IsAtRim(patch)
                && Lies(patch.At(0.25f, 0.25f), Vector3.UnitY)
                && Lies(patch.At(0.25f, 0.75f), Vector3.UnitY)
                && Lies(patch.At(0.75f, 0.25f), Vector3.UnitY)
                && Lies(patch.At(0.75f, 0.75f), Vector3.UnitY);

    public Solid[] SheetsBeside(GroundPatch patch)
    {
        float reach = Vector3.Distance(patch.Low, patch.High) / 2f + Rim;
        return Array.FindAll(sheets, sheet => DistanceTo(sheet, patch.Middle) < reach);
    }

    /// <summary>How near it is to the edge of one of these sheets: 1 there and below it.</summary>
    public static float NearnessOf(Solid[] sheets, Vector3 place)
    {
        float nearest = 0f;
        foreach (Solid sheet in sheets)
        {
            nearest = MathF.Max(nearest, 1f - MathF.Max(0f, DistanceTo(sheet, place)) / RimOf(sheet));
        }

        return nearest;
    }

    private bool IsAtRim(GroundPatch patch) => Array.Exists(SheetsBeside(patch), sheet => IsAtRim(patch, sheet));

    private static float RimOf(Solid sheet) => MathF.Min(Rim, MathF.Min(sheet.Size.X, sheet.Size.Z));

    /// <summary>Some of it lies beside the sheet, and some in its reach.</summary>
    private static bool IsAtRim(GroundPatch patch, Solid sheet)
    {
        const int Steps = 8;
        float least = float.PositiveInfinity,
            most = float.NegativeInfinity;
        for (int row = 0; row <= Steps; row++)
        {
            for (int column = 0; column <= Steps; column++)
            {
                float distance = DistanceTo(sheet, patch.At((float)column / Steps, (float)row / Steps));
                least = MathF.Min(least, distance);
                most = MathF.Max(most, distance);
            }
        }

        return least < RimOf(sheet) && most > 0f;
    }

    /// <summary>Along the ground; less than 0 below the sheet, and endless where the sheet lies on other ground.</summary>
    private static float DistanceTo(Solid sheet, Vector3 place)
    {
        Vector3 own = Vector3.Transform(place - sheet.Centre, Quaternion.Conjugate(sheet.Rotation)),
            half = sheet.Size / 2f;
        if (own.Y > Sunk - half.Y || own.Y < -Raised - half.Y)
        {
            return float.PositiveInfinity;
        }

        Vector2 outside = new(MathF.Abs(own.X) - half.X, MathF.Abs(own.Z) - half.Z);
        return Vector2.Max(outside, Vector2.Zero).Length() + MathF.Min(0f, MathF.Max(outside.X, outside.Y));
    }

    private bool Lies(Vector3 place, Vector3 direction)
    {
        TraceHit hit = tracer.Trace(place + direction * 0.002f, direction, 0.026f);
        return hit.Triangle >= 0 && tracer.Sources[hit.Triangle].Mesh != props && (direction.Y < 0f || tracer.WidthOf(hit.Triangle) >= Sheet);
    }

    /// <summary>How far away something is on a ray that begins just above the ground; the ray's length if there is nothing.</summary>
    public float DistanceTo(Vector3 from, Vector3 direction, float length)
    {
        TraceHit hit = tracer.Trace(from, direction, length);

        // Walls and posts have long faces, those of props are small.
        return hit.Triangle >= 0 && (tracer.Sources[hit.Triangle].Mesh == props || tracer.TopOf(hit.Triangle) > from.Y + Low) ? hit.Distance : length;
    }
}
