namespace SableFen.Engine;

/// <summary>
/// Which of a speaker's takes is played next, and in which form: one not heard for long, so that neither an order is heard nor the
/// same sound again. It has its own random numbers, since the game's must not depend on who listens.
/// </summary>
internal sealed class TakeOrder(int count, uint seed)
{
    /// <summary>Seconds after which a form counts as new.</summary>
    private const double Remembered = 30;

    /// <summary>From one speed to the next: a third of a semitone. Closer ones sound like one.</summary>
    private const double SpeedStep = 1.022;

    /// <summary>Speeds that are told apart, from half to twice as fast.</summary>
    private const int Speeds = 65;

    private readonly int[] plays = new int[count];
    private readonly double[] heard = [.. Enumerable.Repeat(double.NegativeInfinity, count * Speeds)];
    private readonly int[] bends = new int[count];
    private int allPlays;
    private uint state = seed + 1;

    /// <param name="speed">Of the sound as such.</param>
    /// <param name="varies">How far its takes may be from that, as a share. Without it, each sounds as recorded.</param>
    /// <param name="now">Seconds, on the clock of whoever hears it.</param>
    public TakeForm Next(double speed, double varies, double now)
    {
        int skipped = Draw((count + 1) / 2),
            take = Unheard(skipped);
        if (varies <= 0)
        {
            Count(take);
            return new(take, speed, 0);
        }

        int slowest = SpeedAt(speed * (1 - varies), Math.Ceiling),
            fastest = Math.Max(slowest, SpeedAt(speed * (1 + varies), Math.Floor)),
            chosen = -1;
        for (int i = 0; i < count && chosen < 0; i++)
        {
            take = Unheard((skipped + i) % count);
            chosen = NewSpeed(take, slowest, fastest, now);
        }

        if (chosen < 0)
        {
            take = Unheard(skipped);
            chosen = OldestSpeed(take, slowest, fastest);
        }

        Count(take);
        heard[(take * Speeds) + chosen] = now;
        bends[take] = (bends[take] + 1 + Draw(2)) % 3;
        return new(take, Math.Pow(SpeedStep, chosen - (Speeds / 2)), (bends[take] - 1) * varies);
    }

    private static int SpeedAt(double speed, Func<double, double> round) =>
        Math.Clamp((int)round(Math.Log(speed) / Math.Log(SpeedStep)) + (Speeds / 2), 0, Speeds - 1);

    private void Count(int take) => plays[take] = ++allPlays;

    /// <summary>The take that has not been heard for longest, or the one so many after it.</summary>
    private int Unheard(int skipped)
    {
        for (int take = 0; take < count; take++)
        {
            int older = 0;
            for (int other = 0; other < count; other++)
            {
                older += plays[other] < plays[take] || (plays[other] == plays[take] && other < take) ? 1 : 0;
            }

            if (older == skipped)
            {
                return take;
            }
        }

        return 0;
    }

    /// <summary>The one furthest from all that were heard lately, or -1 when all were.</summary>
    private int NewSpeed(int take, int slowest, int fastest, double now)
    {
        ReadOnlySpan<double> times = heard.AsSpan(take * Speeds, Speeds);
        int choices = fastest - slowest + 1,
            first = Draw(choices),
            best = -1,
            furthest = 0;
        for (int i = 0; i < choices; i++)
        {
            int speed = slowest + ((first + i) % choices),
                distance = 0;
            while (distance < choices && !IsRecent(times, speed - distance, now) && !IsRecent(times, speed + distance, now))
            {
                distance++;
            }

            (best, furthest) = distance > furthest ? (speed, distance) : (best, furthest);
        }

        return best;
    }

    private static bool IsRecent(ReadOnlySpan<double> times, int speed, double now) =>
        speed >= 0 && speed < Speeds && now - times[speed] < Remembered;

    private int OldestSpeed(int take, int slowest, int fastest)
    {
        int oldest = slowest;
        for (int speed = slowest; speed <= fastest; speed++)
        {
            oldest = heard[(take * Speeds) + speed] < heard[(take * Speeds) + oldest] ? speed : oldest;
        }

        return oldest;
    }

    private int Draw(int below)
    {
        state = (state * 1664525) + 1013904223;
        return (int)((state >> 8) % (uint)below);
    }
}
