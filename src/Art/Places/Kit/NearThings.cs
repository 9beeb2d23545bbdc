using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>What stands close to a spot of the ground.</summary>
/// <param name="props">Which of the tracer's meshes holds those of props.</param>
internal sealed class NearThings(RayTracer tracer, int props)
{
    /// <summary>Metres. Rails, kerbs, boards and paper are lower: they lie on the ground and don't stand on it.</summary>
    private const float Low = 0.14f;

    /// <summary>Metres. Floors consist of wider faces.</summary>
    private const float Sheet = 0.6f;

    public bool HasAny(GroundPatch patch, float reach)
    {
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
                && Lies(patch.At(0.25f, 0.25f), Vector3.UnitY)
                && Lies(patch.At(0.25f, 0.75f), Vector3.UnitY)
                && Lies(patch.At(0.75f, 0.25f), Vector3.UnitY)
                && Lies(patch.At(0.75f, 0.75f), Vector3.UnitY);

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
