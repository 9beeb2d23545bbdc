namespace SableFen.Engine;

/// <summary>
/// A look-ahead limiter of true peaks: lowers the gain just before a peak and releases slowly after it.
/// The look-ahead delays the output by 1.5 ms.
/// </summary>
public sealed class SoundLimiter
{
    private const int LookAhead = 60;
    private const float Ceiling = 0.89f;

    /// <summary>From silence back to full volume in a sixth of a second.</summary>
    private const float Release = 6f / SoundClip.Rate;

    /// <summary>
    /// A windowed sinc finds the curve's height half way between two samples, where it rises up to 2 dB above both of them.
    /// These are the weights of the samples on either side, the nearest first.
    /// </summary>
    private static readonly float[] halfWay = [.. Enumerable.Range(0, 4).Select(HalfWayWeight)];

    /// <summary>A sample's peak is known once those after it have come.</summary>
    private static readonly int reach = halfWay.Length;

    private readonly (float Left, float Right)[] waiting = new (float, float)[LookAhead + reach];
    private readonly float[] needs = new float[LookAhead];
    private readonly float[] gains = new float[LookAhead];
    private int atWaiting;
    private int at;
    private int lowestAge = LookAhead;
    private float lowest = 1;
    private float gain = 1;
    private double sum = LookAhead;

    public SoundLimiter()
    {
        Array.Fill(needs, 1);
        Array.Fill(gains, 1);
    }

    /// <summary>What the last sample was multiplied with.</summary>
    public float Gain { get; private set; } = 1;

    public void Process(ref float left, ref float right)
    {
        waiting[atWaiting] = (left, right);
        float peak = PeakBeforeLast();
        atWaiting = (atWaiting + 1) % waiting.Length;
        needs[at] = peak > Ceiling ? Ceiling / peak : 1;
        gain = Math.Min(LowestNeed(), gain + Release);
        // The mean over the look-ahead turns steps into slopes, and never lies above what the leaving sample needs.
        sum += gain - gains[at];
        gains[at] = gain;
        at = (at + 1) % LookAhead;
        Gain = (float)(sum / LookAhead);
        (float Left, float Right) leaving = waiting[atWaiting];
        left = leaving.Left * Gain;
        right = leaving.Right * Gain;
    }

    private static float HalfWayWeight(int index)
    {
        double distance = index + 0.5;
        double window = 0.5 + (0.5 * Math.Cos(Math.PI * distance / 4.5));
        return (float)(Math.Sin(Math.PI * distance) / (Math.PI * distance) * window);
    }

    /// <summary>Of the last sample that has enough of them after it, and of the way to the next one.</summary>
    private float PeakBeforeLast()
    {
        float left = 0,
            right = 0;
        for (int i = 0; i < reach; i++)
        {
            (float Left, float Right) before = Ago(reach + i),
                after = Ago(reach - 1 - i);
            left += halfWay[i] * (before.Left + after.Left);
            right += halfWay[i] * (before.Right + after.Right);
        }

        (float Left, float Right) sample = Ago(reach);
        return Math.Max(Math.Max(Math.Abs(left), Math.Abs(right)), Math.Max(Math.Abs(sample.Left), Math.Abs(sample.Right)));
    }

    private (float Left, float Right) Ago(int samples) =>
        waiting[atWaiting >= samples ? atWaiting - samples : atWaiting - samples + waiting.Length];

    /// <summary>Of the last samples. Looked for anew only when the lowest one has left.</summary>
    private float LowestNeed()
    {
        lowestAge++;
        if (needs[at] <= lowest)
        {
            lowest = needs[at];
            lowestAge = 0;
        }
        else if (lowestAge >= LookAhead)
        {
            lowest = 1;
            for (var age = 0; age < LookAhead; age++)
            {
                var need = needs[(at - age + LookAhead) % LookAhead];
                if (need < lowest)
                {
                    lowest = need;
                    lowestAge = age;
                }
            }

            lowestAge = lowest == 1 ? 0 : lowestAge;
        }

        return lowest;
    }
}
