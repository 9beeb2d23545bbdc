using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>
/// What comes once a day. Days begin at midnight of the server's clock, wherever the player is. A day in the future, which a wrong
/// clock has left behind, is today, and is saved so.
/// </summary>
public static class GameDay
{
    /// <summary>Developers turn their own clock.</summary>
    public static DateTime Now => VSystem.instance.isUseCheat ? Clock.Now : GameClock.Now;

    public static DateTime Today => Now.Date;

    public static TimeSpan LeftOfToday => Today.AddDays(1) - Now;

    /// <summary>Midnights since a saved moment; 0 on its own day.</summary>
    public static int Since(ref long moment, TimeForm? form = null)
    {
        form ??= TimeForm.Ticks;
        DateTime day = form.Read(moment).Date;
        if (day > Today)
        {
            day = Today;
            moment = form.Of(day);
            VSystem.instance.isGameResourceChanged = true;
        }

        return (Today - day).Days;
    }
}
