namespace SableFen.Engine;

/// <summary>
/// Which of several takes is played next, and how fast. It is one of those not heard for longest, so that no order is heard either.
/// It has its own random numbers, since the game's must not depend on who listens, and allocates nothing.
/// </summary>
internal sealed class TakeOrder(int count, uint seed)
{
    /// <summary>So many earlier speeds of each take are kept away from.</summary>
    private const int Remembered = 12;

    private const int Speeds = 33;

    /// <summary>As a share: a third of a semitone. Closer speeds sound like one.</summary>
    private const double Alike = 0.0205;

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

    /// <summary>
    /// Of all speeds around this one, that at which the take has not been heard for longest; among several, the one furthest from all
    /// since.
    /// </summary>
    /// <param name="range">How far around, as a share.</param>
    public double SpeedOf(int take, double speed, double range)
    {
        if (range <= 0)
        {
            return speed;
        }

        Span<double> before = speeds.AsSpan(take * Remembered, Remembered);
        int first = Draw(Speeds);
        var best = (Since: -1, Nearest: 0.0, Speed: speed);
        for (int i = 0; i < Speeds; i++)
        {
            double tried = speed * (1 + (range * (((first + i) % Speeds * 2.0 / (Speeds - 1)) - 1))),
                nearest = double.MaxValue;
            int since = 0;
            while (since < Remembered && Math.Abs(tried - before[^(since + 1)]) is var distance && distance > tried * Alike)
            {
                nearest = Math.Min(nearest, distance);
                since++;
            }

            best = (since, nearest).CompareTo((best.Since, best.Nearest)) > 0 ? (since, nearest, tried) : best;
        }

        before[1..].CopyTo(before);
        before[^1] = best.Speed;
        return best.Speed;
    }

    private int Draw(int below)
    {
        state = (state * 1664525) + 1013904223;
        return (int)((state >> 8) % (uint)below);
    }
}
