using System.Globalization;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>
/// A wait, read from the moment that the profile keeps: its beginning or its end. It never lasts longer than its length. What a wrong
/// clock has left is mended as <see cref="ClockHistory"/> says.
/// </summary>
/// <param name="Passed">Since it began; goes on after its end.</param>
public readonly record struct Countdown(TimeSpan Length, TimeSpan Passed)
{
    public TimeSpan Left => Passed < Length ? Length - Passed : TimeSpan.Zero;

    public bool IsOver => Passed >= Length;

    public DateTime Began => GameClock.Now - Passed;

    /// <summary>How much of it has passed, from 0 to 1.</summary>
    public float Share => IsOver ? 1f : (float)(Passed / Length);

    /// <param name="begin">0 for a wait that never began, which is over.</param>
    /// <param name="isGood">The player has something until then. Where a clock leaves it open, he keeps it for longer.</param>
    public static Countdown Since(ref long begin, TimeSpan length, TimeForm? form = null, bool isGood = false)
    {
        form ??= TimeForm.Ticks;
        return new(length, TimeSpan.FromTicks(Math.Max(0, form.Now - Read(ref begin, form, isGood)) * form.Unit));
    }

    /// <param name="end">0 for a wait that never began, which is over.</param>
    /// <param name="isGood">As above.</param>
    public static Countdown Until(ref long end, TimeSpan length, TimeForm? form = null, bool isGood = false)
    {
        form ??= TimeForm.Ticks;
        long whole = length.Ticks / form.Unit,
            begin = end - whole;
        TimeSpan passed = TimeSpan.FromTicks(Math.Max(0, form.Now - Read(ref begin, form, isGood)) * form.Unit);
        end = begin + whole;
        return new(length, passed);
    }

    /// <summary>A wait whose beginning lies in the preferences, beside the profile.</summary>
    public static Countdown Since(string key, TimeSpan length)
    {
        long saved = long.TryParse(Preferences.GetText(key), NumberStyles.None, CultureInfo.InvariantCulture, out long ticks)
            ? ticks
            : 0;
        long begin = saved;
        Countdown wait = Since(ref begin, length);
        if (begin != saved)
        {
            Preferences.SetText(key, $"{begin}");
        }

        return wait;
    }

    /// <summary>Begins such a wait.</summary>
    public static void Begin(string key) => Preferences.SetText(key, $"{Begin()}");

    /// <summary>A wait of this run.</summary>
    public static Countdown Since(DateTime begin, TimeSpan length)
    {
        long moment = begin.Ticks;
        return Since(ref moment, length);
    }

    /// <summary>The beginning of a wait that begins now.</summary>
    public static long Begin(TimeForm? form = null) => (form ?? TimeForm.Ticks).Of(GameClock.History.Count(GameClock.Now));

    /// <summary>The end of a wait that begins now.</summary>
    public static long EndAfter(TimeSpan length, TimeForm? form = null) =>
        Begin(form) + length.Ticks / (form ?? TimeForm.Ticks).Unit;

    /// <summary>Until a date that the server has announced; negative after it.</summary>
    public static TimeSpan LeftUntil(DateTime date) => date - GameClock.Now;

    public static bool IsPast(DateTime date) => LeftUntil(date) <= TimeSpan.Zero;

    /// <summary>When a wait began by the clock of now. That is saved as soon as the clock is sure.</summary>
    private static long Read(ref long begin, TimeForm form, bool isGood)
    {
        ClockHistory history = GameClock.History;
        (DateTime from, DateTime to, TimeSpan by, bool onlyGood) = history.Corrected;
        long saved = begin;
        bool isOfThen = by > TimeSpan.Zero || begin > form.Now; // A clock set back comes by those moments once more.
        if (by != TimeSpan.Zero && (isGood || !onlyGood) && isOfThen && begin >= form.Of(from) && begin <= form.Of(to))
        {
            begin += form.Of(by);
        }

        long read = begin;
        if (history.Gap > TimeSpan.Zero ? begin >= form.Of(history.First) : begin > form.Now)
        {
            read = Math.Min(begin - form.Of(history.Gap), form.Now);
            begin = GameClock.IsSure ? read : begin;
        }

        if (begin != saved)
        {
            VSystem.instance.isGameResourceChanged = true;
        }

        return read;
    }
}
