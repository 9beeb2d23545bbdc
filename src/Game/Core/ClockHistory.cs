using System.Globalization;
using SableFen.Engine;
using SableFen.Protocol;

namespace SableFen.Game.Core;

/// <summary>
/// What the clock has shown from run to run, and what that says about saved moments. A clock that stands before the latest time it has
/// shown is behind now or was ahead then, and at first nobody can know which. Meanwhile no saved moment is changed, and what begins is
/// saved by a count that runs on from that latest time. A clock that was behind has passed the count once it is right again: then
/// everything stands as it was saved. If it was ahead, what lies in the future goes back by the gap as soon as that is certain: a
/// server elsewhere has told the time, or the clock has gone on like this for a day.
/// </summary>
internal sealed class ClockHistory
{
    public const string Key = "clockHistory";

    /// <summary>The server's text has whole seconds, and a device that asks for the time is set by a little.</summary>
    private static readonly TimeSpan slack = TimeSpan.FromMinutes(1);

    /// <summary>The count goes on after the last moment that was saved, in whole seconds as some are.</summary>
    private static readonly TimeSpan step = TimeSpan.FromSeconds(1);

    /// <summary>A clock that is behind is mostly set right within a day.</summary>
    private static readonly TimeSpan trial = TimeSpan.FromDays(1);

    /// <summary>
    /// Over a smaller gap a later start tells nothing, as players are often away for so long. There the next run decides.
    /// </summary>
    private static readonly TimeSpan usualPause = TimeSpan.FromDays(2);

    private readonly (DateTime Last, TimeSpan Gap, DateTime Since) saved;
    private readonly bool isRestart;

    /// <summary>How far the count is before the clock while that is in doubt.</summary>
    private TimeSpan gap;

    /// <summary>How far the clock was ahead, now that this is certain.</summary>
    private TimeSpan ahead;

    /// <summary>The clock has gone on for long enough: it was ahead.</summary>
    private bool isProven;

    /// <param name="clock">At the start of the run.</param>
    /// <param name="isRestart">In place: that is no further sign of a right clock.</param>
    public ClockHistory(DateTime clock, bool isRestart)
    {
        this.isRestart = isRestart;
        long[] ticks = Array.ConvertAll(Preferences.GetText(Key).Split(' '), number =>
            long.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out long value) ? value : -1
        );
        if (ticks is [var last, 0, _] && IsTime(last))
        {
            saved.Last = new(last);
        }
        else if (
            ticks is [var latest, > 0 and var before, var since]
            && IsTime(latest)
            && IsTime(latest + before)
            && IsTime(since)
        )
        {
            saved = (new(latest), new(before), new(since));
        }
        else if (Run.Current.Settings.Built is { Year: > 2000 } built)
        {
            saved.Last = ServerTime.WallClock(built);
        }

        Begin(clock);
    }

    /// <summary>The clock is behind, or was ahead.</summary>
    public bool IsInDoubt => gap > TimeSpan.Zero;

    /// <summary>When the clock was found to be before the latest time. What is saved as later than this is <see cref="Gap"/> ahead of it.</summary>
    public DateTime Since { get; private set; }

    /// <summary>
    /// By now the clock has proved that it was ahead, and what was saved before is being read for the first time since. Days may have
    /// caught up with it.
    /// </summary>
    public bool IsMending { get; private set; }

    public TimeSpan Gap => gap + ahead;

    /// <summary>The same for what is counted in days, which change at the clock's midnight.</summary>
    public int Days => ((Since + Gap).Date - Since.Date).Days;

    /// <summary>What is added to a day while it is saved like that.</summary>
    public int DaysInDoubt => IsInDoubt ? Days : 0;

    /// <summary>
    /// What was saved between these two moments by a clock that is now corrected moves with it: everything, or only what the player
    /// would lose if it did not.
    /// </summary>
    public (DateTime From, DateTime To, TimeSpan By, bool OnlyGood) Corrected { get; private set; }

    /// <summary>The time by which a beginning is saved.</summary>
    public DateTime Count(DateTime clock) => clock + gap;

    /// <summary>The server has told the time for the first time in this run: its clock counts from the start on, not the device's.</summary>
    /// <param name="isTrue">It is not this computer's clock again.</param>
    public void Correct(DateTime device, DateTime clock, TimeSpan run, bool isTrue)
    {
        (DateTime count, bool wasInDoubt) = (Count(device), IsInDoubt);
        Begin(clock);
        Settle(isTrue);
        Move(wasInDoubt && !IsInDoubt && saved.Gap > TimeSpan.Zero ? saved.Since + saved.Gap : count - run, count, Count(clock));
    }

    /// <summary>The server tells the time again. A step forward is time that has passed, as in a sleep.</summary>
    public void Follow(DateTime before, DateTime clock, bool isTrue)
    {
        Compare(before, clock);
        Settle(isTrue);
    }

    /// <summary>All waits are about to be read, which mends them: what is certain now is saved with them.</summary>
    public void Settle()
    {
        IsMending = isProven && IsInDoubt;
        Settle(isProven);
    }

    /// <summary>They have been.</summary>
    public void EndMending() => IsMending = false;

    public void Save(DateTime clock) => Preferences.SetText(Key, $"{clock.Ticks} {gap.Ticks} {Since.Ticks}");

    /// <summary>No clock is more wrong than that.</summary>
    private static bool IsTime(long ticks) => ticks > new DateTime(2000, 1, 1).Ticks && ticks < new DateTime(8000, 1, 1).Ticks;

    private void Settle(bool isCertain)
    {
        if (isCertain && IsInDoubt)
        {
            (gap, ahead) = (TimeSpan.Zero, gap);
        }
    }

    private void Begin(DateTime clock)
    {
        (gap, ahead, Since, isProven) = (saved.Gap, TimeSpan.Zero, saved.Since, false);
        if (saved.Last != default && !Compare(saved.Last, clock))
        {
            // Later, what was saved by the count would not lie in the future any more.
            isProven = !isRestart && clock < Since + gap && (gap < usualPause || clock - Since >= trial);
        }
    }

    /// <summary>False when the clock has gone on in doubt.</summary>
    private bool Compare(DateTime before, DateTime clock)
    {
        DateTime count = Count(before);
        if (clock >= count - slack)
        {
            if (IsInDoubt)
            {
                // Nobody knows how long the player was away. What he had just begun is not over for that. By less, clocks are
                // mostly set back because they were ahead; then he has waited.
                Move(Since + gap, count, clock, onlyGood: gap < usualPause);
            }

            gap = TimeSpan.Zero;
            return true;
        }

        if (!IsInDoubt || clock < before - slack)
        {
            (gap, Since, isProven) = (count + step - clock, clock, false);
            return true;
        }

        return false;
    }

    /// <summary>A smaller step would leave open which clock a moment was read from.</summary>
    private void Move(DateTime from, DateTime to, DateTime clock, bool onlyGood = false)
    {
        TimeSpan by = clock - to;
        if (by.Duration() > slack && by.Duration() > to - from)
        {
            Corrected = (from, to, by, onlyGood);
        }
    }
}
