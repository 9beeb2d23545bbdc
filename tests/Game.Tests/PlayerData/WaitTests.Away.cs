using SableFen.Engine;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>The clock was set while the game was closed. How long that was, or at least a part of it, the computer's uptime tells.</summary>
public sealed partial class WaitTests
{
    private static readonly TimeSpan minute = TimeSpan.FromMinutes(1),
        night = TimeSpan.FromHours(14),
        uptime = TimeSpan.FromHours(5);

    /// <summary>What the computer did while the player was away.</summary>
    public enum Power
    {
        /// <summary>Or it slept.</summary>
        StayedOn,

        /// <summary>It was started two hours before the player came back.</summary>
        WasOff,

        /// <summary>The player came back at once.</summary>
        JustStarted,
    }

    /// <summary>Hours that the clock was ahead. It may as well be behind by as much when the player comes back.</summary>
    public static TheoryData<int, Power> Nights()
    {
        var nights = new TheoryData<int, Power>();
        foreach (int hours in (int[])[3, 10, 24, 40, 168, 8760])
        {
            Array.ForEach(Enum.GetValues<Power>(), power => nights.Add(hours, power));
        }

        return nights;
    }

    [Theory]
    [MemberData(nameof(Nights))]
    public void A_wait_goes_on_while_the_player_is_away_whatever_the_clock_shows(int hours, Power power)
    {
        DateTime ahead = noon.AddHours(hours);
        (TimeSpan known, TimeSpan before) = power switch
        {
            Power.StayedOn => (night, uptime),
            Power.WasOff => (TimeSpan.FromHours(2), TimeSpan.Zero),
            _ => (TimeSpan.Zero, TimeSpan.Zero),
        };
        Play(ahead - tenMinutes, _ => { }, uptime: uptime - tenMinutes);
        Play(ahead, BeginAll, uptime: uptime);
        foreach (TimeSpan later in (TimeSpan[])[TimeSpan.Zero, tenMinutes, TimeSpan.FromDays(1), TimeSpan.FromDays(5)])
        {
            Play(
                noon + night + later,
                game => CheckPassed(game, known + later - minute, night + later),
                uptime: before + known + later
            );
        }
    }

    [Theory]
    [InlineData(3)]
    [InlineData(10)]
    [InlineData(24)]
    [InlineData(40)]
    [InlineData(168)]
    [InlineData(8760)]
    public void A_day_begins_while_the_player_is_away_whatever_the_clock_shows(int hours)
    {
        Play(noon.AddHours(hours), TakeAll, uptime: uptime);
        foreach (int day in (int[])[0, 1, 2])
        {
            TimeSpan away = night + TimeSpan.FromDays(day);
            Play(
                noon + away,
                game =>
                {
                    CheckDays(game, isDue: true);
                    TakeAll(game);
                },
                uptime: uptime + away
            );
            Play(noon + away + tenMinutes, game => CheckDays(game, isDue: false), uptime: uptime + away + tenMinutes);
        }
    }

    /// <summary>The player took his folder with him, or an earlier build has written it.</summary>
    [Theory]
    [InlineData(5, "1")]
    [InlineData(3, "")]
    public void The_uptime_of_another_computer_tells_nothing(int cells, string computer)
    {
        Play(noon, BeginAll, uptime: uptime);
        Play(
            noon + tenMinutes,
            game => CheckPassed(game, tenMinutes, tenMinutes),
            before: () =>
                Preferences.SetText(
                    "clockHistory",
                    string.Join(' ', [.. Preferences.GetText("clockHistory").Split(' ')[..cells], computer]).Trim()
                ),
            uptime: TimeSpan.FromDays(300)
        );
    }

    /// <summary>No date can go back by so much.</summary>
    [Theory]
    [InlineData(3000, 0)]
    [InlineData(0, 2500)]
    public void A_saved_clock_that_cannot_be_right_tells_nothing(int years, int yearsOfGap)
    {
        Play(noon, BeginAll);
        string damaged =
            $"{noon.AddYears(years).Ticks} {TimeSpan.FromDays(365 * yearsOfGap).Ticks} {noon.Ticks} {noon.Ticks} 0 0";
        Play(
            noon + tenMinutes,
            game => CheckPassed(game, tenMinutes, tenMinutes),
            before: () => Preferences.SetText("clockHistory", damaged)
        );
    }
}
