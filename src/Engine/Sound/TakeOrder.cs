namespace SableFen.Engine;

/// <summary>
/// Which of several takes is played next, and how fast. It is one of those not heard for longest, so that no order is heard either.
/// It has its own random numbers, since the game's must not depend on who listens, and allocates nothing.
/// </summary>
internal sealed class TakeOrder(int count, uint seed)
{
    /// <summary>So many earlier speeds of each take are kept away from.</summary>
    private const int Remembered = 6;

    private const int Speeds = 15;

    private readonly int[] heard = new int[count];
    private readonly double[] speeds = new double[count * Remembered];
    private int plays;
    private uint state = seed + 1;

    public int Next()
    {
        plays++;
        int skipped = Draw((count + 1) / 2),
            next = 0;
        for (int take = 0; take < count; take++)
        {
            // As many takes lie longer back than this one as are to be skipped.
            int older = 0;
            for (int other = 0; other < count; other++)
            {
                older += heard[other] < heard[take] || (heard[other] == heard[take] && other < take) ? 1 : 0;
            }

            next = older == skipped ? take : next;
        }

        heard[next] = plays;
        return next;
    }

    /// <summary>Of all speeds around this one, that which is least like those at which the take was last heard.</summary>
    /// <param name="range">How far around, as a share.</param>
    public double SpeedOf(int take, double speed, double range)
    {
        if (range <= 0)
        {
            return speed;
        }

        Span<double> before = speeds.AsSpan(take * Remembered, Remembered);
        int first = Draw(Speeds);
        double best = speed,
            furthest = -1;
        for (int i = 0; i < Speeds; i++)
        {
            double tried = speed * (1 + (range * (((first + i) % Speeds * 2.0 / (Speeds - 1)) - 1))),
                nearest = double.MaxValue;
            foreach (double other in before)
            {
                nearest = Math.Min(nearest, Math.Abs(tried - other));
            }

            (best, furthest) = nearest > furthest ? (tried, nearest) : (best, furthest);
        }

        before[1..].CopyTo(before);
        before[^1] = best;
        return best;
    }

    private int Draw(int below)
    {
        state = (state * 1664525) + 1013904223;
        return (int)((state >> 8) % (uint)below);
    }
}
