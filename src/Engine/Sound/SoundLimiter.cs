namespace SableFen.Engine;

/// <summary>
/// A look-ahead peak limiter: lowers the gain just before a peak and releases slowly after it.
/// The look-ahead delays the output by 1.5 ms.
/// </summary>
public sealed class SoundLimiter
{
    private const int LookAhead = 64;
    private const float Ceiling = 0.89f;

    /// <summary>From silence back to full volume in a sixth of a second.</summary>
    private const float Release = 6f / SoundClip.Rate;

    private readonly (float Left, float Right)[] waiting = new (float, float)[LookAhead];
    private readonly float[] needs = new float[LookAhead];
    private readonly float[] gains = new float[LookAhead];
    private int at;
    private int lowestAge = LookAhead;
    private float lowest = 1;
    private float gain = 1;
    private double sum = LookAhead;

    /// <summary>What the last sample was multiplied with.</summary>
    public float Gain { get; private set; } = 1;

    public SoundLimiter()
    {
        Array.Fill(needs, 1);
        Array.Fill(gains, 1);
    }

    public void Process(ref float left, ref float right)
    {
        var peak = Math.Max(Math.Abs(left), Math.Abs(right));
        needs[at] = peak > Ceiling ? Ceiling / peak : 1;
        gain = Math.Min(LowestNeed(), gain + Release);
        // The mean over the look-ahead turns steps into slopes, and never lies above what the leaving sample needs.
        sum += gain - gains[at];
        gains[at] = gain;
        Gain = (float)(sum / LookAhead);
        var next = (at + 1) % LookAhead;
        var leaving = waiting[next];
        waiting[at] = (left, right);
        at = next;
        left = leaving.Left * Gain;
        right = leaving.Right * Gain;
    }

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
