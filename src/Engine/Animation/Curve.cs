namespace SableFen.Engine;

/// <param name="In">Incoming tangent, per second.</param>
/// <param name="Out">Outgoing tangent, per second.</param>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

/// <summary>A cubic Hermite curve over time, clamped before the first key and after the last.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    private readonly CurveKey[] keys = [.. keys.OrderBy(key => key.Time)];

    /// <summary>From the first key to the last.</summary>
    public float Span => keys.Length == 0 ? 0 : keys[^1].Time - keys[0].Time;

    /// <summary>Straight from point to point.</summary>
    public static Curve Line(params (float Time, float Value)[] points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            keys[i] = new CurveKey(points[i].Time, points[i].Value, Slope(points, i - 1), Slope(points, i));
        }

        return new Curve(keys);
    }

    /// <summary>Flat tangents at every point.</summary>
    public static Curve Eased(params (float Time, float Value)[] points) =>
        new([.. points.Select(point => new CurveKey(point.Time, point.Value))]);

    public float At(float time)
    {
        if (keys.Length == 0)
        {
            return 0;
        }

        if (time <= keys[0].Time)
        {
            return keys[0].Value;
        }

        for (int i = 1; i < keys.Length; i++)
        {
            if (time < keys[i].Time)
            {
                return Between(keys[i - 1], keys[i], time);
            }
        }

        return keys[^1].Value;
    }

    private static float Between(CurveKey a, CurveKey b, float time)
    {
        float length = b.Time - a.Time,
            t = (time - a.Time) / length,
            t2 = t * t,
            t3 = t2 * t;
        return a.Value * (2 * t3 - 3 * t2 + 1)
            + a.Out * length * (t3 - 2 * t2 + t)
            + b.Value * (3 * t2 - 2 * t3)
            + b.In * length * (t3 - t2);
    }

    private static float Slope((float Time, float Value)[] points, int i) =>
        i < 0 || i + 1 >= points.Length ? 0 : (points[i + 1].Value - points[i].Value) / (points[i + 1].Time - points[i].Time);
}
