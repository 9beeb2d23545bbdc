using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>A route along a spline of the place, measured once so that any point of it is quickly found.</summary>
public sealed class VRoute : Component
{
    /// <summary>The spline of its own object when none is set.</summary>
    public Spline? spline;
    public int numSegments = 32;
    public Vector3[]? positions;
    public Quaternion[] orientations = [];

    public bool isValid => positions != null;

    /// <summary>Measures the spline. Whoever uses the route calls this first.</summary>
    public void CalculateSegments()
    {
        positions = null;
        spline ??= Object.Get<Spline>();
        if (spline == null)
        {
            Log.Error($"{Object.Name} is a route without a spline.");
            return;
        }

        positions = new Vector3[numSegments + 1];
        orientations = new Quaternion[numSegments + 1];
        for (int i = 0; i <= numSegments; i++)
        {
            positions[i] = spline.PositionAt((float)i / numSegments);
            orientations[i] = spline.RotationAt((float)i / numSegments);
        }
    }

    public Vector3 GetPositionOnRoute(float t)
    {
        if (t >= 1f)
        {
            return positions![numSegments];
        }

        (int segment, float share) = Place(t);
        return Vector3.Lerp(positions![segment], positions[segment + 1], share);
    }

    public Quaternion GetOrientationOnRoute(float t)
    {
        if (t >= 1f)
        {
            return orientations[numSegments];
        }

        (int segment, float share) = Place(t);
        return Quaternion.Lerp(orientations[segment], orientations[segment + 1], share);
    }

    public float GetLength() => spline?.Length ?? 0f;

    protected override void Created() => spline ??= Object.Get<Spline>();

    private (int Segment, float Share) Place(float t)
    {
        float place = numSegments * Math.Max(t, 0f);
        int segment = (int)place;
        return (segment, place - segment);
    }
}
