using System.Numerics;

namespace SableFen.Engine;

/// <summary>A Catmull-Rom spline through points in its object's space, parameterized by arc length.</summary>
public sealed class Spline : Component
{
    private const int StepsBetween = 16;

    private Vector3[] points = [];
    private float[] lengths = [];
    private Vector3? scaleKnown;

    /// <summary>The line goes through each of them: two or more.</summary>
    public Vector3[] Points
    {
        get => points;
        set
        {
            points = value;
            scaleKnown = null;
        }
    }

    public float Length
    {
        get
        {
            Measure();
            return lengths.Length == 0 ? 0f : lengths[^1];
        }
    }

    /// <summary>Moves one point. Makes no garbage, so a curve may change in every frame.</summary>
    public void SetPoint(int index, Vector3 point)
    {
        points[index] = point;
        scaleKnown = null;
    }

    /// <summary>The world position at a fraction of the length, 0 to 1.</summary>
    public Vector3 PositionAt(float share) => Object.ToWorldPoint(Local(ParameterAt(share)));

    /// <summary>Looking along the tangent, upright.</summary>
    public Quaternion RotationAt(float share)
    {
        float at = ParameterAt(share);
        float from = Math.Max(at - 0.01f, 0f),
            to = Math.Min(at + 0.01f, points.Length - 1);
        Vector3 direction = Object.ToWorldPoint(Local(to)) - Object.ToWorldPoint(Local(from));
        return direction.LengthSquared() < 1e-12f ? Object.Rotation : Angles.LookRotation(direction);
    }

    private void Measure()
    {
        if (scaleKnown == Object.Scale)
        {
            return;
        }

        scaleKnown = Object.Scale;
        int steps = Math.Max(points.Length - 1, 0) * StepsBetween;
        Array.Resize(ref lengths, steps + 1);
        for (int i = 1; i <= steps; i++)
        {
            Vector3 step = Local((float)i / StepsBetween) - Local((float)(i - 1) / StepsBetween);
            lengths[i] = lengths[i - 1] + (step * scaleKnown.Value).Length();
        }
    }

    private float ParameterAt(float share)
    {
        Measure();
        float wanted = Math.Clamp(share, 0f, 1f) * lengths[^1];
        int next = Array.BinarySearch(lengths, wanted);
        if (next >= 0)
        {
            return (float)next / StepsBetween;
        }

        next = Math.Clamp(~next, 1, lengths.Length - 1);
        float part = (wanted - lengths[next - 1]) / Math.Max(lengths[next] - lengths[next - 1], 1e-9f);
        return (next - 1 + part) / StepsBetween;
    }

    /// <summary>Catmull-Rom through the four surrounding points.</summary>
    private Vector3 Local(float at)
    {
        if (points.Length < 2)
        {
            return points.Length == 0 ? Vector3.Zero : points[0];
        }

        int i = Math.Clamp((int)at, 0, points.Length - 2);
        float t = at - i;
        Vector3 b = points[i],
            c = points[i + 1];
        Vector3 a = i > 0 ? points[i - 1] : b + b - c,
            d = i + 2 < points.Length ? points[i + 2] : c + c - b;
        return 0.5f * (2f * b + (c - a) * t + (2f * a - 5f * b + 4f * c - d) * t * t + (3f * b - a - 3f * c + d) * t * t * t);
    }
}
