using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

/// <summary>What a new day has handed out for a mini event.</summary>
public sealed class TicketDay
{
    /// <summary>Of the mini event.</summary>
    public int week;

    /// <summary>In ticks; read it as a <see cref="GameDay"/>.</summary>
    public long day;

    public int given;

    /// <summary>More than was given when some had come too early.</summary>
    public int due;

    public static TicketDay Today(int week, int given, int due) =>
        new()
        {
            week = week,
            day = GameDay.Saved.Date.Ticks,
            given = given,
            due = due,
        };

    /// <summary>
    /// Tickets whose day is still to come. A true day is later than all before it; what came under any other date came too early, as
    /// the clock was ahead.
    /// </summary>
    public static int CountEarly(IEnumerable<TicketDay> days)
    {
        int early = 0,
            last = int.MaxValue;
        foreach (TicketDay day in days)
        {
            int since = GameDay.Since(ref day.day);
            early += day.given - (since < last ? day.due : 0);
            last = Math.Min(last, since);
        }

        return early;
    }

    /// <summary>Takes in the day before it in the list, which then needn't be kept. What came too early stays the same.</summary>
    public void Absorb(TicketDay former)
    {
        bool isLater = GameDay.Since(ref day) < GameDay.Since(ref former.day);
        (day, given, due) = (isLater ? day : former.day, given + former.given, former.due + (isLater ? due : 0));
    }
}
