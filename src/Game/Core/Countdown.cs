using System.Globalization;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>
/// A wait, read from the moment that the profile keeps: its beginning or its end. One that would begin in the future, which a wrong
/// clock has left behind, begins now, and is saved so.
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
    public static Countdown Since(ref long begin, TimeSpan length, TimeForm? form = null)
    {
        form ??= TimeForm.Ticks;
        long now = form.Now;
        if (begin > now)
        {
            begin = now;
            VSystem.instance.isGameResourceChanged = true;
        }

        return new(length, TimeSpan.FromTicks((now - begin) * form.Unit));
    }

    /// <param name="end">0 for a wait that never began, which is over.</param>
    public static Countdown Until(ref long end, TimeSpan length, TimeForm? form = null)
    {
        long whole = length.Ticks / (form ?? TimeForm.Ticks).Unit,
            begin = end - whole;
        Countdown wait = Since(ref begin, length, form);
        end = begin + whole;
        return wait;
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
    public static long Begin(TimeForm? form = null) => (form ?? TimeForm.Ticks).Now;

    /// <summary>The end of a wait that begins now.</summary>
    public static long EndAfter(TimeSpan length, TimeForm? form = null) =>
        Begin(form) + length.Ticks / (form ?? TimeForm.Ticks).Unit;

    /// <summary>Until a date that the server has announced; negative after it.</summary>
    public static TimeSpan LeftUntil(DateTime date) => date - GameClock.Now;

    public static bool IsPast(DateTime date) => LeftUntil(date) <= TimeSpan.Zero;
}
