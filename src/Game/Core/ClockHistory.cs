using SableFen.Engine;
using SableFen.Game.Services;
using SableFen.Protocol;

namespace SableFen.Game.Core;

/// <summary>
/// What the clock has shown from run to run, and what that says about saved moments. Waits keep to a count that never goes back: it is
/// the clock, unless that stands before the latest time it has shown and what has passed since (<see cref="SavedClock.Away"/>). Such a
/// clock is behind now or was ahead then, and at first nobody can know which. Meanwhile no saved moment is changed, and what begins is
/// saved by the count. A clock that was behind has reached the count once it is right again: then everything stands as it was saved. If
/// it was ahead, what was saved by the count goes back by the gap as soon as that is certain: a server elsewhere has told the time, or
/// the clock has gone on like this for a day or, over a small gap, until the next run.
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

    private readonly SavedClock saved = SavedClock.Read();
    private readonly bool isRestart;

    /// <summary>It is certain that the clock was ahead.</summary>
    private bool isProven;

    /// <param name="clock">At the start of the run.</param>
    /// <param name="isRestart">In place: that is no further sign of a right clock.</param>
    public ClockHistory(DateTime clock, bool isRestart)
    {
        this.isRestart = isRestart;
        if (saved == default && Run.Current.Settings.Built is { Year: > 2000 } built)
        {
            DateTime first = ServerTime.WallClock(built);
            saved = new(first, TimeSpan.Zero, first, first, TimeSpan.Zero, Computer: 0);
        }

        Begin(clock);
    }

    /// <summary>The clock is behind, or was ahead.</summary>
    public bool IsInDoubt => Gap > TimeSpan.Zero && !IsMending;

    /// <summary>How far the count is before the clock.</summary>
    public TimeSpan Gap { get; private set; }

    /// <summary>Moments from here on were saved by the count, and are <see cref="Gap"/> ahead of the clock.</summary>
    public DateTime First { get; private set; }

    /// <summary>
    /// When the clock showed the latest time, by the clock that was then found to be before it. Days after this one were saved by the
    /// count.
    /// </summary>
    public DateTime Since { get; private set; }

    /// <summary>The clock was ahead, and what was saved by the count is being read, once each, to go back.</summary>
    public bool IsMending { get; private set; }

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
    public DateTime Count(DateTime clock) => clock + Gap;

    /// <summary>The server has told the time for the first time in this run: its clock counts from the start on, not the device's.</summary>
    /// <param name="isTrue">It is not this computer's clock again.</param>
    public void Correct(DateTime device, DateTime clock, TimeSpan run, bool isTrue)
    {
        (DateTime count, bool wasInDoubt) = (Count(device), IsInDoubt);
        Begin(clock);
        isProven |= isTrue;
        Move(wasInDoubt && !IsInDoubt && saved.Gap > TimeSpan.Zero ? saved.First + saved.Gap : count - run, count, Count(clock));
    }

    /// <summary>The server tells the time again. A step forward is time that has passed, as in a sleep.</summary>
    public void Follow(DateTime before, DateTime clock, bool isTrue)
    {
        Compare(before, TimeSpan.Zero, clock);
        isProven |= isTrue;
    }

    /// <summary>All waits are about to be read, which mends them: what is certain now is saved with them.</summary>
    public void Settle() => IsMending = isProven && IsInDoubt;

    /// <summary>They have been.</summary>
    public void EndMending()
    {
        if (IsMending)
        {
            (Gap, IsMending) = (TimeSpan.Zero, false);
        }
    }

    public void Save(DateTime clock) => new SavedClock(clock, Gap, Since, First, Clock.Uptime, MachineId.Number).Write();

    private void Begin(DateTime clock)
    {
        (Gap, Since, First, isProven) = (saved.Gap, saved.Since, saved.First, false);
        if (saved == default)
        {
            (Since, First) = (clock, clock);
        }
        else if (!Compare(saved.Latest, saved.Away, clock))
        {
            isProven = !isRestart && (Gap < usualPause || clock - First >= trial);
        }
    }

    /// <summary>False when the clock has gone on in doubt.</summary>
    /// <param name="away">What has passed since it showed <paramref name="latest"/>, at least.</param>
    private bool Compare(DateTime latest, TimeSpan away, DateTime clock)
    {
        DateTime count = Count(latest + away);
        if (clock >= count - slack)
        {
            if (IsInDoubt)
            {
                // Nobody knows how long the player was away. What he had just begun is not over for that. By less, clocks are
                // mostly set back because they were ahead; then he has waited.
                Move(First + Gap, count, clock, onlyGood: Gap < usualPause);
            }

            // After a longer time the clock may have been set as well.
            (First, Gap) = (clock > count + slack ? clock : First + Gap, TimeSpan.Zero);
            return true;
        }

        if (!IsInDoubt || clock < latest + away - slack)
        {
            (Gap, Since, First, isProven) = (count + step - clock, clock - away, First < clock ? First : clock, false);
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
