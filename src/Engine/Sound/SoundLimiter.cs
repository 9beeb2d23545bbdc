namespace SableFen.Engine;

/// <summary>
/// Turns the volume down just before a peak and lets it come back slowly after it. Sound leaves 1.5 ms later than it came:
/// that is how the limiter knows what is about to happen.
/// </summary>
public sealed class SoundLimiter
{
    private const int Ahead = 64;
    private const float Ceiling = 0.89f;

    /// <summary>From silence back to full volume in a sixth of a second.</summary>
    private const float Recovery = 6f / SoundClip.Rate;

    private readonly (float Left, float Right)[] waiting = new (float, float)[Ahead];
    private readonly float[] needs = new float[Ahead];
    private readonly float[] gains = new float[Ahead];
    private int at;
    private int lowestAge = Ahead;
    private float lowest = 1;
    private float gain = 1;
    private double sum = Ahead;

    public SoundLimiter()
    {
        Array.Fill(needs, 1);
        Array.Fill(gains, 1);
    }

    public void Pass(ref float left, ref float right)
    {
        var peak = Math.Max(Math.Abs(left), Math.Abs(right));
        needs[at] = peak > Ceiling ? Ceiling / peak : 1;
        gain = Math.Min(LowestNeed(), gain + Recovery);
        // The mean over the look-ahead turns steps into slopes, and never lies above what the leaving sample needs.
        sum += gain - gains[at];
        gains[at] = gain;
        var volume = (float)(sum / Ahead);
        var next = (at + 1) % Ahead;
        var leaving = waiting[next];
        waiting[at] = (left, right);
        at = next;
        left = leaving.Left * volume;
        right = leaving.Right * volume;
    }

    /// <summary>Of the last samples. Looked for anew only when the lowest one has left.</summary>
    private float LowestNeed()
    {
        lowestAge++;
        if (needs[at] <= lowest)
        {
            (lowest, lowestAge) = (needs[at], 0);
        }
        else if (lowestAge >= Ahead)
        {
            lowest = 1;
            for (var age = 0; age < Ahead; age++)
            {
                var need = needs[(at - age + Ahead) % Ahead];
                if (need < lowest)
                {
                    (lowest, lowestAge) = (need, age);
                }
            }

            lowestAge = lowest == 1 ? 0 : lowestAge;
        }

        return lowest;
    }
}
