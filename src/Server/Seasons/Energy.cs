/*
 * Works out energy from a stored number of points and the time up to which refills have been
 * credited. The constructor credits the time since then in memory only; Spend and Add write the
 * result back, and WriteTo reports it.
 */
using SableFen.Protocol;

namespace SableFen.Server.Seasons;

/// <summary>An account's energy in one mode, brought up to the server's clock.</summary>
internal sealed class Energy
{
    private readonly SeasonCall call;
    private long checkpoint;
    private int points;

    public Energy(SeasonCall call)
    {
        // Set first, because Max reads it just below: an account without a row starts full.
        this.call = call;
        (points, checkpoint) = call
            .Db.Rows(
                "SELECT points, checkpoint FROM season_energy WHERE account = $1 AND mode = $2",
                row => (row.GetInt32(0), row.GetInt64(1)),
                call.Account,
                call.Mode
            )
            .FirstOrDefault((Max, call.Now));
        if (checkpoint > call.Now)
        {
            // The clock was ahead, and has been put right. No point would come back until it is so late again.
            checkpoint = call.Now;
            Store(points);
        }

        // In milliseconds. With 300 seconds per point, 750 seconds give 2 points and move the
        // checkpoint by 600, so the other 150 still count. The lower bound of 1 prevents a
        // division by zero.
        long period = Math.Max(1, call.Rules.SecondsPerPoint) * 1000L,
            periods = Math.Max(0, call.Now - checkpoint) / period;
        points = (int)Math.Min(Max, points + periods);
        checkpoint += periods * period;
    }

    private int Max => call.Rules.MaxEnergy;

    public bool Spend(int cost)
    {
        if (points < cost)
        {
            return false;
        }

        // Refilling starts anew when energy leaves its maximum; otherwise time spent full would
        // hasten the next point.
        checkpoint = points == Max ? call.Now : checkpoint;
        Store(points - cost);
        return true;
    }

    public void Add(int amount) => Store((int)Math.Min(Max, (long)points + amount));

    public void WriteTo(FBEncode reply)
    {
        reply.addInt(VKKeys.SF_RESP_CURRENT_AP, points);
        reply.addLong(VKKeys.SF_RESP_LASTIME_REFILL, checkpoint);
        reply.addLong(VKKeys.SF_RESP_SYSTEM_TIMER, call.Now);
    }

    private void Store(int left)
    {
        points = left;
        call.Db.Execute("REPLACE INTO season_energy VALUES ($1, $2, $3, $4)", call.Account, call.Mode, points, checkpoint);
    }
}
