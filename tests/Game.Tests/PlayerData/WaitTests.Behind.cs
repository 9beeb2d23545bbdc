using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Protocol;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>The clock stands before a time that it has shown already: nobody can know whether it is behind now, or was ahead then.</summary>
public sealed partial class WaitTests
{
    /// <summary>What else happens in or around the run in which the clock is behind.</summary>
    public enum Meanwhile
    {
        Nothing,
        NobodyLooks,
        AnotherZone,
        Sleep,

        /// <summary>Half an hour after the last write.</summary>
        Kill,

        RestartInPlace,

        /// <summary>It was made while the clock was right.</summary>
        CloudCopyLoaded,
        AnotherRun,

        /// <summary>The device has asked a time server, and the player comes back from another window.</summary>
        CorrectionInTheRun,

        /// <summary>It went back once more.</summary>
        AnotherRunFurtherBehind,
        ServerElsewhereTellsTheTime,
    }

    private byte[] cloudCopy = [];

    public static TheoryData<int, Meanwhile> ClocksBehind(bool isLookedAt)
    {
        var cases = new TheoryData<int, Meanwhile>();
        foreach (int days in (int[])[1, 7, 365])
        {
            foreach (Meanwhile what in Enum.GetValues<Meanwhile>())
            {
                // Two runs a day back are the usual sign of a clock that was a day ahead.
                if (
                    (days, what) != (1, Meanwhile.AnotherRun)
                    && !(isLookedAt && what is Meanwhile.NobodyLooks or Meanwhile.CloudCopyLoaded)
                )
                {
                    cases.Add(days, what);
                }
            }
        }

        return cases;
    }

    [Theory]
    [MemberData(nameof(ClocksBehind), false)]
    public void What_began_before_a_run_with_a_clock_behind_goes_on_as_if_there_had_been_none(int days, Meanwhile what)
    {
        Play(noon, game =>
        {
            BeginAll(game);
            TakeAll(game);
            cloudCopy = game.userData.ToBinayData();
            Pass(tenMinutes);
        });
        TimeSpan passed = PlayBehind(days, what, game =>
        {
            CheckPassed(game, TimeSpan.Zero, 2 * tenMinutes);
            CheckDays(game, isDue: false);
        });
        Play(noon + passed, game =>
        {
            CheckPassed(game, passed, passed);
            CheckDays(game, isDue: false);
        });
        Play(noon.AddDays(1), game => CheckDays(game, isDue: true));
    }

    /// <summary>How long the player was away before or after that run, nobody knows: what began in it may wait for that as well.</summary>
    [Theory]
    [MemberData(nameof(ClocksBehind), true)]
    public void What_began_in_a_run_with_a_clock_behind_goes_on_when_it_is_right(int days, Meanwhile what)
    {
        bool hasBegun = false;
        Play(noon, _ => Pass(tenMinutes));
        TimeSpan passed = PlayBehind(days, what, game =>
        {
            if (!hasBegun)
            {
                hasBegun = true;
                BeginAll(game);
                TakeAll(game);
            }

            CheckPassed(game, TimeSpan.Zero, TimeSpan.FromHours(1));
            CheckDays(game, isDue: false);
        });
        Play(noon + passed, game =>
        {
            CheckPassed(game, TimeSpan.Zero, passed - tenMinutes);
            CheckDays(game, isDue: false);
        });
        Play(noon.AddDays(1), game => CheckDays(game, isDue: true));
    }

    /// <summary>Nobody knows an earlier time, but the program was not made in the future.</summary>
    [Fact]
    public void What_began_in_the_first_run_ever_with_a_clock_behind_goes_on_when_it_is_right()
    {
        DateTime built = noon.AddDays(-30);
        Play(
            noon.AddYears(-10),
            game =>
            {
                TakeAll(game);
                BeginAll(game);
                Check(game, wait => wait.LengthIn(game));
                CheckDays(game, isDue: false);
            },
            built: built
        );
        Play(
            noon,
            game =>
            {
                Check(game, wait => wait.LengthIn(game));
                CheckDays(game, isDue: true);
            },
            built: built
        );
    }

    /// <summary>Once it has gone on for a day it is right, and what was saved in the meantime is settled.</summary>
    [Theory]
    [InlineData(7)]
    [InlineData(365)]
    public void After_a_clock_that_was_ahead_a_wait_ends_in_time_and_each_day_brings_its_own(int days)
    {
        DateTime ahead = noon.AddDays(days).AddHours(5);
        int[] visits = [0, 1, 2, 3, 12, 13, 400, 401];
        Play(ahead, BeginAll);
        foreach (int day in visits)
        {
            Play(noon.AddDays(day), game => CheckPassed(game, TimeSpan.FromDays(day), TimeSpan.FromDays(day)));
        }

        Play(ahead.AddYears(2), TakeAll);
        foreach (int day in visits)
        {
            Play(noon.AddYears(2).AddDays(day), game =>
            {
                CheckDays(game, isDue: day > 0);
                TakeAll(game);
                CheckDays(game, isDue: false);
            });
        }
    }

    /// <summary>It was set right between two runs: by minutes as it mostly is, by hours, or by a day.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(120)]
    [InlineData(1440)]
    public void After_a_clock_that_was_a_little_ahead_the_time_away_counts_as_waiting(int minutes)
    {
        TimeSpan away = TimeSpan.FromDays(2);
        Play(noon.AddMinutes(minutes), _ => { });
        Play(noon, BeginAll);
        Play(noon + away, game => CheckPassed(game, away - TimeSpan.FromMinutes(minutes + 1), away, isGood: false));
    }

    /// <summary>By some hours, as where two systems of a computer set its clock by different zones.</summary>
    [Fact]
    public void What_the_player_got_while_the_clock_was_a_little_behind_is_not_over_when_it_is_right()
    {
        Play(noon, _ => Pass(tenMinutes));
        Play(noon.AddHours(6 - 7), BeginAll);
        Play(noon.AddHours(6) + tenMinutes, game => CheckPassed(game, TimeSpan.Zero, tenMinutes, isGood: true));
        Play(noon.AddHours(6) + 2 * tenMinutes, game => CheckPassed(game, tenMinutes, 2 * tenMinutes, isGood: true));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(20)]
    [InlineData(1440)]
    public void After_a_clock_that_was_ahead_a_video_takes_off_what_it_says(int minutes)
    {
        Play(noon.AddMinutes(minutes), _ => { });
        Play(noon, game =>
        {
            SavedWait chest = SavedWait.All.First(wait => wait.Key == "lootBoxData");
            chest.Begin(game);
            LootBoxManager.instance.ReduceTime(0);
            Assert.Equal(chest.LengthIn(game) / 2, chest.Left(game));
        });
    }

    /// <summary>That it was ahead is certain after a while, or at once when a server elsewhere tells the time.</summary>
    [Theory]
    [InlineData(1, 3, false)]
    [InlineData(7, 30, false)]
    [InlineData(365, 30, false)]
    [InlineData(1, 3, true)]
    [InlineData(7, 3, true)]
    [InlineData(365, 30, true)]
    public void What_began_after_a_clock_was_set_back_goes_on_once_that_is_certain(int days, int hours, bool isElsewhere)
    {
        TimeSpan away = TimeSpan.FromHours(hours);
        Play(noon.AddDays(days), _ => { });
        Play(noon - tenMinutes, game =>
        {
            Pass(tenMinutes);
            BeginAll(game);
        });
        Play(noon + away, game => CheckPassed(game, away, away), before: () => UseServer(isElsewhere));
        Play(noon + away + tenMinutes, game => CheckPassed(game, away + tenMinutes, away + tenMinutes));
    }

    /// <summary>The server's first reply begins a new player's pass, before anything else is read.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(365)]
    public void What_begins_as_a_server_elsewhere_sets_the_clock_back_takes_its_length(int days)
    {
        Play(noon.AddDays(days), _ => { });
        Play(
            noon,
            game =>
            {
                SetClock(noon);
                Pass(second);
                BeginAll(game);
                game.MendWaits();
                Check(game, wait => wait.LengthIn(game));
            },
            isOnline: false,
            before: () => UseServer(isElsewhere: true)
        );
    }

    /// <summary>The next day is further on by the calendar, but not by the clock: that proves that it was ahead.</summary>
    [Fact]
    public void After_a_clock_that_was_a_day_ahead_the_next_morning_brings_its_own()
    {
        Play(noon.AddDays(1), TakeAll);
        Play(noon + tenMinutes, game => CheckDays(game, isDue: false));
        Play(noon.AddDays(1).AddHours(-3), game =>
        {
            CheckDays(game, isDue: true);
            TakeAll(game);
            CheckDays(game, isDue: false);
        });
        Play(noon.AddDays(1), game => CheckDays(game, isDue: false));
        Play(noon.AddDays(2), game => CheckDays(game, isDue: true));
    }

    /// <summary>The clock comes once more by the moments at which the run began before it was corrected.</summary>
    [Fact]
    public void What_begins_long_after_the_server_has_set_the_clock_back_takes_its_length()
    {
        Play(
            noon.AddHours(2),
            game =>
            {
                ServerConfigManager.instance.IsTimeAwaited = true;
                Pass(tenMinutes);
                SetClock(noon + tenMinutes);
                game.MendWaits();
                Pass(TimeSpan.FromHours(2) - tenMinutes / 2);
                BeginAll(game);
                Check(game, wait => wait.LengthIn(game));
            },
            isOnline: false,
            before: () => NetworkInfos.Use(new NetworkSettings { GameServer = "fen.example" })
        );
    }

    /// <summary>Plays from 20 minutes past noon, and says how long after noon the clock is right again.</summary>
    private TimeSpan PlayBehind(int days, Meanwhile what, Action<VSystem> play)
    {
        DateTime behind = noon + 2 * tenMinutes - TimeSpan.FromDays(days);
        switch (what)
        {
            case Meanwhile.NobodyLooks:
                Play(behind, _ => { });
                return 3 * tenMinutes;
            case Meanwhile.AnotherZone:
                Play(behind, play, zone: -8);
                return 3 * tenMinutes;
            case Meanwhile.Sleep:
                Play(behind, game =>
                {
                    play(game);
                    Pass(TimeSpan.FromHours(3));
                });
                return TimeSpan.FromHours(4);
            case Meanwhile.Kill:
                Play(
                    behind,
                    game =>
                    {
                        play(game);
                        game.SaveGameLocal(true);
                        Assert.True(Preferences.SaveNow());
                        Pass(3 * tenMinutes);
                    },
                    isKilled: true
                );
                return TimeSpan.FromHours(1);
            case Meanwhile.RestartInPlace or Meanwhile.CloudCopyLoaded:
                Play(
                    behind,
                    game =>
                    {
                        play(game);
                        game.SaveGameLocal(true);
                        Assert.True(what == Meanwhile.RestartInPlace || game.userData.ToThisByBinaryData(cloudCopy));
                        Run.Current.Restart(() => VSystem.s_isRestartSession = true);
                        Run.Current.Step(1f);
                        VSystem next = new SceneObject("System").Add<VSystem>();
                        next.MendWaits();
                        play(next);
                        next.SaveGameLocal(true);
                    },
                    isKilled: true
                );
                return 3 * tenMinutes;
            case Meanwhile.CorrectionInTheRun:
                Play(behind, game =>
                {
                    play(game);
                    SetClock(noon + 3 * tenMinutes);
                    game.MendWaits();
                });
                return 4 * tenMinutes;
            case Meanwhile.AnotherRun:
                Play(behind, play);
                Play(behind + tenMinutes, play);
                return 4 * tenMinutes;
            case Meanwhile.AnotherRunFurtherBehind:
                Play(behind, play);
                Play(behind.AddDays(-days), play);
                return 4 * tenMinutes;
            case Meanwhile.ServerElsewhereTellsTheTime:
                Play(
                    behind,
                    game =>
                    {
                        SetClock(noon + 2 * tenMinutes);
                        game.MendWaits();
                        play(game);
                    },
                    isOnline: false,
                    before: () => NetworkInfos.Use(new NetworkSettings { GameServer = "fen.example" })
                );
                return 3 * tenMinutes;
            default:
                Play(behind, play);
                return 3 * tenMinutes;
        }
    }

    private static void UseServer(bool isElsewhere) =>
        NetworkInfos.Use(new NetworkSettings { GameServer = isElsewhere ? "fen.example" : "" });

    private static void Pass(TimeSpan time) => GameWindow.WakeAfter(time.TotalSeconds);

    /// <param name="isGood">Only such waits, or only the others.</param>
    private static void CheckPassed(VSystem game, TimeSpan atLeast, TimeSpan atMost, bool? isGood = null) =>
        Assert.Empty(
            SavedWait
                .All.Where(wait => wait.IsGood == (isGood ?? wait.IsGood))
                .Select(wait => (wait.Name, Left: wait.Left(game), Length: wait.LengthIn(game)))
                .Where(wait =>
                    wait.Left > wait.Length - atLeast + second + second && wait.Left > TimeSpan.Zero
                    || wait.Left < wait.Length - atMost - second - second
                )
                .Select(wait => $"{wait.Name}: {wait.Left} of {wait.Length} left, after {atLeast} to {atMost}")
        );
}
