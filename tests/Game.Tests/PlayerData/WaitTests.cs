using System.Globalization;
using System.Text.RegularExpressions;
using SableFen.Balance;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Protocol;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>
/// Everything that a player waits for or gets once a day, crossed with what clocks do. <see cref="SavedWait"/> and
/// <see cref="SavedDay"/> list it; each test plays several runs of the game, each under a clock of its own.
/// </summary>
public sealed partial class WaitTests : IDisposable
{
    private static readonly DateTime noon = new(2026, 5, 4, 12, 0, 0);
    private static readonly TimeSpan tenMinutes = TimeSpan.FromMinutes(10),
        second = TimeSpan.FromSeconds(1);

    /// <summary>Saved times that hold nothing back.</summary>
    private static readonly string[] noWaits =
    [
        "FirstStartTime", // Counts the days since; see the days' tests.
        "lastLocalTimePlaying",
        "serverTimeStartPlayingGame",
        "timerecordToPlayingGame",
        "trk_timeSpanToEnterGame",
        "TimeServerRefreshRewardEndless", // Nothing reads when; a day brings new rewards.
        "TimeDetectUserViewAds", // The longer ago, the more a video multiplies.
        "lastTimeWaitPromoPack",
        "sessionDate",
        "inventoryBoostItemTrialTime", // A timed trial becomes trial battles when the map first shows.
        "clockHistory",
        "formerDay",
        "returnedDay",
        "formerDay.ads",
        "laterDay.ads",
        "passedPromoBegan",
        "dayOfWonTrial",
        "dayOfSkippedPopup",
    ];

    private readonly string folder = Directory.CreateTempSubdirectory("waits").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(365)]
    public void What_began_while_the_clock_was_ahead_takes_its_length_and_no_longer(int days)
    {
        Play(noon.AddDays(days), BeginAll);
        Play(noon, game =>
        {
            Check(game, wait => wait.LengthIn(game));
            foreach (SavedWait wait in SavedWait.All.OrderBy(wait => wait.LengthIn(game)))
            {
                Pass(noon + wait.LengthIn(game) + second - GameClock.Now);
                Assert.True(wait.Left(game) == TimeSpan.Zero, $"{wait.Name} lasts longer than its length");
            }
        });
    }

    [Theory]
    [InlineData(7, true)]
    [InlineData(-8, true)]
    [InlineData(9, true)]
    [InlineData(7, false)]
    [InlineData(-8, false)]
    [InlineData(9, false)]
    public void Neither_a_journey_nor_a_missing_server_changes_a_wait(int zone, bool isOnline)
    {
        Play(noon, BeginAll);
        Play(noon + tenMinutes, game => Check(game, wait => wait.LengthIn(game) - tenMinutes), zone, isOnline);
    }

    [Fact]
    public void A_day_back_neither_ends_a_wait_nor_makes_it_longer()
    {
        Play(noon, BeginAll);
        Play(noon.AddDays(-1), game => Check(game, wait => wait.LengthIn(game)));
    }

    [Fact]
    public void Sleep_counts_as_waiting()
    {
        Play(noon, game =>
        {
            BeginAll(game);
            GameWindow.WakeAfter(tenMinutes.TotalSeconds);
            Check(game, wait => wait.LengthIn(game) - tenMinutes);
        });
    }

    /// <summary>The game was opened for a moment with its clock right again, and nobody looked at anything.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(365)]
    public void A_wait_goes_on_from_the_first_start_with_the_right_time(int days)
    {
        Play(noon.AddDays(days), BeginAll);
        Play(noon, _ => { });
        Play(noon + tenMinutes, game => Check(game, wait => wait.LengthIn(game) - tenMinutes));
    }

    [Theory]
    [InlineData(365)]
    [InlineData(1)]
    [InlineData(-1)]
    [InlineData(-365)]
    public void What_began_before_the_server_told_the_time_takes_its_length(int days)
    {
        Play(
            noon.AddDays(days),
            game =>
            {
                ServerConfigManager.instance.IsTimeAwaited = true;
                BeginAll(game);
                SetClock(noon);
                game.MendWaits();
                Check(game, wait => wait.LengthIn(game));
            },
            isOnline: false
        );
    }

    /// <summary>The pass was bought, and its week seemed over while the clock was ahead.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(365)]
    public void Nothing_of_a_pass_is_lost_to_a_clock_that_was_ahead(int days)
    {
        Play(noon, game =>
        {
            BeginAll(game);
            game.userData.isLazyEventPaidUser = true;
        });
        Play(noon.AddDays(days), game =>
        {
            game.userData.CheckBattlePassNewUser();
            Assert.False(game.userData.IsNewUserBP());
        });
        Play(noon + tenMinutes, game =>
        {
            game.userData.CheckBattlePassNewUser();
            Assert.Equal((true, 7 * 24 * 60 - 10), (game.userData.IsNewUserBP(), (int)game.userData.PassWait.Left.TotalMinutes));
        });
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(365)]
    public void What_a_day_brings_comes_once_that_day_and_again_the_next(int daysAhead)
    {
        Play(noon.AddDays(daysAhead), TakeAll);
        foreach (int zone in (int[])[7, -8, 9])
        {
            Play(noon + tenMinutes, game => CheckDays(game, isDue: false), zone);
        }

        Play(noon.AddDays(1), game => CheckDays(game, isDue: true));
    }

    /// <summary>Videos are offered some days after the first start.</summary>
    [Fact]
    public void A_first_start_in_the_future_was_today()
    {
        Play(noon.AddYears(1), game => Assert.Equal(0, game.InstallDay));
        Play(noon, game => Assert.Equal(0, game.InstallDay));
        Play(noon.AddDays(3), game => Assert.Equal(3, game.InstallDay));
    }

    [Fact]
    public void A_day_back_brings_nothing_twice()
    {
        Play(noon, TakeAll);
        Play(noon.AddDays(-1), game => CheckDays(game, isDue: false));
    }

    [Fact]
    public void Midnight_comes_while_the_game_is_open()
    {
        Play(noon, game =>
        {
            TakeAll(game);
            SetClock(noon.Date.AddDays(1) - second);
            CheckDays(game, isDue: false);
            SetClock(noon.Date.AddDays(1) + second);
            CheckDays(game, isDue: true);
        });
    }

    /// <summary>
    /// Saved by build 92b90710 at noon by the server, on devices in these zones, with all of the waits begun and the day's things taken.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    [InlineData(-7)]
    public void Older_saves_keep_their_waits(int zone)
    {
        string[] save = File.ReadAllLines(Path.Combine(RepoPaths.Root, $"tests/Game.Tests/PlayerData/Saves/Zone{zone}.txt"));
        Play(
            noon + tenMinutes,
            game =>
            {
                Check(game, wait => wait.EndedWithRun ? TimeSpan.Zero : wait.LengthIn(game) - tenMinutes);
                BattlePassEvent.CountLogin(); // Nobody had looked at the pass that day.
                CheckDays(game, isDue: false, isOld: true);
            },
            zone,
            before: () => Array.ForEach(save, Store)
        );
        Play(
            noon + tenMinutes + tenMinutes,
            game => Check(game, wait => wait.EndedWithRun ? TimeSpan.Zero : wait.LengthIn(game) - 2 * tenMinutes),
            zone: 3
        );
        Play(noon.AddDays(1), game => CheckDays(game, isDue: true), zone);

        static void Store(string line)
        {
            string[] cells = line.Split('\t');
            switch (cells[1])
            {
                case "Int32":
                    Preferences.SetInt(cells[0], int.Parse(cells[2], CultureInfo.InvariantCulture));
                    break;
                case "Single":
                    Preferences.SetFloat(cells[0], float.Parse(cells[2], CultureInfo.InvariantCulture));
                    break;
                default:
                    Preferences.SetText(cells[0], cells[2]);
                    break;
            }
        }
    }

    /// <summary>A new feature's time would be missing in the tables above.</summary>
    [Fact]
    public void Every_time_that_is_saved_is_known_here()
    {
        Play(noon, game =>
        {
            TakeAll(game);
            BeginAll(game);
            game.SaveGameLocal(true);
            string[] known = [.. noWaits, .. SavedWait.All.Select(wait => wait.Key), .. SavedDay.All.Select(day => day.Key)];
            string[] found =
            [
                .. Preferences
                    .Store.Values.Where(pair =>
                        pair.Value is string or float && HoldsTime(FormattableString.Invariant($"{pair.Value}"))
                    )
                    .Select(pair => pair.Key),
            ];
            Assert.Empty(found.Except(known));
            Assert.Empty(SavedWait.All.Select(wait => wait.Key).Except(found).Except(noWaits));
        });
    }

    private static bool HoldsTime(string text) =>
        Number().Matches(text).Any(number => IsTime(long.Parse(number.Value, CultureInfo.InvariantCulture)));

    private static bool IsTime(long number) =>
        (
            (TimeForm[])
                [TimeForm.Ticks, TimeForm.FileTicks, TimeForm.FileSeconds, TimeForm.MilestoneSeconds, TimeForm.MilestoneMinutes]
        ).Any(form => Math.Abs((form.Read(number) - noon).TotalDays) < 400);

    private static void BeginAll(VSystem game) => Array.ForEach(SavedWait.All, wait => wait.Begin(game));

    private static void TakeAll(VSystem game) => Array.ForEach(SavedDay.All, day => day.Take(game));

    private static void Check(VSystem game, Func<SavedWait, TimeSpan> expected) =>
        Assert.Empty(
            SavedWait
                .All.Select(wait =>
                    (wait.Name, Left: wait.Left(game), Expected: TimeSpan.FromTicks(Math.Max(0, expected(wait).Ticks)))
                )
                .Where(wait => (wait.Left - wait.Expected).Duration() > second + second)
                .Select(wait => $"{wait.Name}: {wait.Left} left instead of {wait.Expected}")
        );

    /// <param name="isOld">Only what the older saves have taken.</param>
    private static void CheckDays(VSystem game, bool isDue, bool isOld = false) =>
        Assert.Empty(
            SavedDay
                .All.Where(day => (day.IsInOlderSaves || !isOld) && day.IsDue(game) != isDue)
                .Select(day => $"{day.Name} is {(isDue ? "not " : "")}due")
        );

    private static void SetClock(DateTime serverTime)
    {
        Assert.True(ServerConfigManager.instance.GetServerTimeOnly(ServerTime.ToText(serverTime), ServerTime.Format));
        VSystem.instance.InitWithServerTime(serverTime.ToString("s", CultureInfo.InvariantCulture));
    }

    /// <summary>One run of the game, saved at its end.</summary>
    /// <param name="clock">In the server's zone.</param>
    /// <param name="zone">The device's, in hours.</param>
    /// <param name="built">In the server's zone.</param>
    /// <param name="isKilled">Only what the run itself has written is kept.</param>
    /// <param name="uptime">For how long the computer has been on.</param>
    private void Play(
        DateTime clock,
        Action<VSystem> play,
        int zone = 7,
        bool isOnline = true,
        Action? before = null,
        bool isKilled = false,
        DateTime built = default,
        TimeSpan uptime = default
    )
    {
        var settings = new RunSettings
        {
            DataFolder = folder,
            Zone = TimeSpan.FromHours(zone),
            StartDate = clock.AddHours(zone - 7),
            Built = built,
            Uptime = uptime,
        };
        using var run = new Run(settings);
        before?.Invoke();
        VSystem game = new SceneObject("System").Add<VSystem>();
        if (isOnline)
        {
            SetClock(clock);
        }

        game.MendWaits();
        play(game);
        if (!isKilled)
        {
            game.SaveGameLocal(true);
        }
    }

    [GeneratedRegex(@"\d{7,18}")]
    private static partial Regex Number();
}
