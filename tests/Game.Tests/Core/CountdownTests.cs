/*
 * Checks the rules that waits, day counts and the game clock keep when time passes or a saved
 * moment lies ahead of the clock. The first two tests let a profile's run pass game time, then ask
 * Countdown or GameDay again about the same variables. Those go in by ref, so a correction made by
 * one call is what the next one reads. The last test sets up runs in different time zones, since
 * the game's time must not depend on the player's.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Tests.PlayerData;

namespace SableFen.Game.Tests.Core;

public sealed class CountdownTests
{
    /// <summary>
    /// These are names of static TimeForm fields, which the test fetches by reflection; a renamed
    /// field fails only when the test runs.
    /// </summary>
    public static TheoryData<string> Forms =>
        ["Ticks", "FileTicks", "FileSeconds", "MilestoneSeconds", "UtcTicks", "UtcFileTicks"];

    [Theory]
    [MemberData(nameof(Forms))]
    public void A_wait_passes_as_the_clock_does_and_never_outlasts_its_length(string name)
    {
        using var run = new ProfileFixture();
        var form = (TimeForm)typeof(TimeForm).GetField(name)!.GetValue(null)!;
        var hour = TimeSpan.FromHours(1);
        (long begin, long end) = (form.Now, Countdown.EndAfter(hour, form));
        run.Pass(600f);
        Assert.Equal(50, Math.Round(Countdown.Since(ref begin, hour, form).Left.TotalMinutes, 1));
        Assert.Equal(50, Math.Round(Countdown.Until(ref end, hour, form).Left.TotalMinutes, 1));

        // A clock that was a year ahead has gone.
        (begin, end) = (form.Of(GameClock.Now.AddYears(1)), form.Of(GameClock.Now.AddYears(1)));
        // Each call must also pull its variable back to the present. If the moments stayed a year
        // ahead, the 3601 seconds below would not bring the hour to zero.
        Assert.Equal(hour, Countdown.Since(ref begin, hour, form).Left);
        Assert.Equal(hour, Countdown.Until(ref end, hour, form).Left);
        run.Pass(3601f);
        Assert.Equal(
            (TimeSpan.Zero, TimeSpan.Zero),
            (Countdown.Since(ref begin, hour, form).Left, Countdown.Until(ref end, hour, form).Left)
        );
        // Zero stands for a wait that was never begun, and it counts as over.
        long never = 0;
        Assert.True(Countdown.Since(ref never, hour, form).IsOver && Countdown.Until(ref never, hour, form).IsOver);
    }

    [Theory]
    [InlineData(-30, 1)]
    [InlineData(-10, 0)]
    [InlineData(24 * 365, 0)]
    public void A_day_in_the_future_is_today(int hours, int days)
    {
        using var run = new ProfileFixture();
        long moment = GameClock.Now.AddHours(hours).Ticks;
        Assert.Equal(days, GameDay.Since(ref moment));
        // The extra second carries the clock past midnight despite the rounding to float. The
        // moment a year ahead then counts as one day ago, so the first call must have moved it to
        // today.
        run.Pass((float)GameDay.LeftOfToday.TotalSeconds + 1f);
        Assert.Equal(days + 1, GameDay.Since(ref moment));
    }

    [Theory]
    [InlineData(-8)]
    [InlineData(0)]
    [InlineData(9)]
    public void The_clock_is_the_same_in_every_zone(int hours)
    {
        var utc = new DateTime(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);
        using var run = new Run(new RunSettings { StartDate = utc.AddHours(hours), Zone = TimeSpan.FromHours(hours) });
        new SceneObject("System").Add<VSystem>();
        // Noon UTC reads 19:00 in the game, seven hours ahead, whatever the zone of the computer.
        Assert.Equal(new DateTime(2026, 5, 4, 19, 0, 0), GameClock.Now);
        ServerConfigManager.instance.GetServerTimeOnly("2026/05/04 19:00:00", "yyyy/MM/dd HH:mm:ss");
        Assert.Equal(new DateTime(2026, 5, 4, 19, 0, 0), GameClock.Now);
    }
}
