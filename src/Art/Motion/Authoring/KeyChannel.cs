using System.Numerics;

namespace SableFen.Art.Motion.Authoring;

/// <summary>
/// One animation channel: a keyed Vector3, independent of the other channels.
/// Spring follow-through and sway are added when it is baked.
/// </summary>
public sealed class KeyChannel(Vector3 start = default)
{
    private const int StepsPerFrame = 8;
    private const int WarmUpCycles = 3;

    private readonly List<Key> keys = [];
    private readonly List<Wave> waves = [];
    private float springHertz,
        springDamping;

    public void Set(float time, Vector3 value, KeyEasing easing)
    {
        if (keys.Count == 0 && time > 0)
        {
            keys.Add(new Key(0, start, KeyEasing.InOut));
        }

        keys.RemoveAll(key => MathF.Abs(key.Time - time) < 1e-4f);
        keys.Add(new Key(time, value, easing));
        keys.Sort((a, b) => a.Time.CompareTo(b.Time));
    }

    /// <summary>The latest value written before this time: what a key changes only in part keeps the rest.</summary>
    public Vector3 Latest(float time) => keys.FindLast(key => key.Time <= time + 1e-4f)?.Value ?? start;

    /// <summary>
    /// Follow-through: the value trails its keys on a damped spring.
    /// 2 hertz is a heavy belly, 4 a head, 7 a tense arm. Damping 1 never overshoots, 0.4 wobbles.
    /// </summary>
    public void Spring(float hertz, float damping)
    {
        springHertz = hertz;
        springDamping = damping;
    }

    /// <summary>Adds a sine wave. Whole cycles per clip, so that loops stay closed.</summary>
    public void Sway(Vector3 amount, int cycles, float phase = 0) => waves.Add(new Wave(amount, cycles, phase));

    /// <summary>The value at every frame, the last one included.</summary>
    public Vector3[] Bake(int frames, float seconds, bool loops)
    {
        Key[] path = loops ? Unrolled(seconds) : [.. keys];
        Func<float, Vector3> at = time => Evaluate(path, time);
        Vector3[] values = springHertz > 0 ? SimulateSpring(at, frames, seconds, loops) : Sample(at, frames, seconds);
        for (int i = 0; i < values.Length; i++)
        {
            values[i] += SwayAt((float)i / frames);
        }

        return values;
    }

    private static Vector3[] Sample(Func<float, Vector3> at, int frames, float seconds) =>
        Enumerable.Range(0, frames + 1).Select(i => at(seconds * i / frames)).ToArray();

    private Vector3 Evaluate(Key[] path, float time)
    {
        int next = Array.FindIndex(path, key => key.Time > time);
        if (path.Length == 0)
        {
            return start;
        }

        if (next <= 0)
        {
            return next < 0 ? path[^1].Value : path[0].Value;
        }

        Key from = path[next - 1],
            to = path[next];
        float length = to.Time - from.Time,
            t = (time - from.Time) / length;
        return to.KeyEasing switch
        {
            KeyEasing.Spline => Hermite(from.Value, Tangent(path, next - 1) * length, to.Value, Tangent(path, next) * length, t),
            KeyEasing.InOut => Vector3.Lerp(from.Value, to.Value, t * t * (3 - 2 * t)),
            KeyEasing.In => Vector3.Lerp(from.Value, to.Value, t * t),
            _ => Vector3.Lerp(from.Value, to.Value, 1 - (1 - t) * (1 - t) * (1 - t)),
        };
    }

    /// <summary>The spline's tangent at a key. Zero at the ends and beside other easings.</summary>
    private static Vector3 Tangent(Key[] path, int i)
    {
        bool flows = i > 0 && i < path.Length - 1 && path[i].KeyEasing == KeyEasing.Spline && path[i + 1].KeyEasing == KeyEasing.Spline;
        if (!flows)
        {
            return Vector3.Zero;
        }

        Vector3 before = (path[i].Value - path[i - 1].Value) / (path[i].Time - path[i - 1].Time);
        Vector3 after = (path[i + 1].Value - path[i].Value) / (path[i + 1].Time - path[i].Time);
        return new Vector3(MonotoneTangent(before.X, after.X), MonotoneTangent(before.Y, after.Y), MonotoneTangent(before.Z, after.Z));
    }

    /// <summary>Monotone cubic interpolation (Fritsch-Carlson limit): the curve never overshoots a key.</summary>
    private static float MonotoneTangent(float before, float after)
    {
        float limit = 3 * MathF.Min(MathF.Abs(before), MathF.Abs(after));
        return before * after <= 0 ? 0 : Math.Clamp((before + after) / 2, -limit, limit);
    }

    private static Vector3 Hermite(Vector3 a, Vector3 leaving, Vector3 b, Vector3 arriving, float t)
    {
        float t2 = t * t,
            t3 = t2 * t;
        return a * (2 * t3 - 3 * t2 + 1) + leaving * (t3 - 2 * t2 + t) + b * (3 * t2 - 2 * t3) + arriving * (t3 - t2);
    }

    /// <summary>The same keys in the cycles before and after, so that a loop has neither beginning nor end.</summary>
    private Key[] Unrolled(float seconds) =>
        Enumerable
            .Range(-WarmUpCycles - 1, WarmUpCycles + 4)
            .SelectMany(cycle => keys.Where(key => key.Time < seconds - 1e-4f).Select(key => key with { Time = key.Time + cycle * seconds }))
            .ToArray();

    private Vector3[] SimulateSpring(Func<float, Vector3> at, int frames, float seconds, bool loops)
    {
        float step = seconds / frames / StepsPerFrame;
        float pull = MathF.Tau * springHertz;
        int warmUp = loops ? WarmUpCycles * frames * StepsPerFrame : 0;
        Vector3 value = at(-warmUp * step),
            speed = default;
        var values = new Vector3[frames + 1];
        for (int i = -warmUp; i <= frames * StepsPerFrame; i++)
        {
            if (i >= 0 && i % StepsPerFrame == 0)
            {
                values[i / StepsPerFrame] = value;
            }

            speed += ((at((i + 1) * step) - value) * pull * pull - speed * 2 * springDamping * pull) * step;
            value += speed * step;
        }

        return values;
    }

    private Vector3 SwayAt(float share)
    {
        Vector3 sum = default;
        foreach (Wave wave in waves)
        {
            float angle = MathF.Tau * (share * wave.Cycles + wave.Phase);
            sum += wave.Amount * new Vector3(MathF.Sin(angle), MathF.Sin(angle + 2.1f), MathF.Sin(angle + 4.2f));
        }

        return sum;
    }

    private sealed record Key(float Time, Vector3 Value, KeyEasing KeyEasing);

    private readonly record struct Wave(Vector3 Amount, int Cycles, float Phase);
}
