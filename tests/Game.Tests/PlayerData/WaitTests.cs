using System.Globalization;
using System.Text.RegularExpressions;
using SableFen.Engine;
using SableFen.Game.Core;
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
    private static readonly DateTime noon = new(2026, 5, 4, 12, 0, 0),
        evening = noon.AddHours(9),
        released = noon.AddDays(-30);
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
        "copyWriter", // Chance makes it, and may draw the digits of a time.
    ];

    private readonly string folder = Directory.CreateTempSubdirectory("waits").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>The clock is wrong for one run at noon, and right again in the evening.</summary>
    /// <returns>
    /// How many days it is ahead; whether everything began and was taken in that run, or just before it; how many hours of each wait
    /// have passed by the evening; whether the day's things can then be taken once more.
    /// </returns>
    public static TheoryData<int, bool, int, bool> WrongClocks =>
        new()
        {
            { 1, true, 0, false },
            { 7, true, 0, false },
            { 365, true, 0, false },
            { 1, false, 9, false },
            { 365, false, 9, false },
            { -1, true, 24 + 9, true },
            { -1, false, 24 + 9, true },
            { -7, true, 7 * 24 + 9, true },
            { -7, false, 7 * 24 + 9, true },
            // The battery was empty: it shows a date from before the game's release.
            { -20_000, true, 9, false },
            { -9000, false, 9, false },
        };

    [Theory]
    [MemberData(nameof(WrongClocks))]
    public void A_wrong_clock_neither_prolongs_a_wait_nor_takes_the_next_day(int ahead, bool isThen, int passed, bool isDueAgain)
    {
        Play(noon, isThen ? _ => { } : Begin);
        Play(noon.AddDays(ahead), game =>
        {
            if (isThen)
            {
                Begin(game);
            }

            if (isThen || ahead < 0)
            {
                Check(game, wait => wait.LengthIn(game));
                CheckDays(game, isDue: false);
            }
        });
        Play(evening, game =>
        {
            Check(game, wait => wait.LengthIn(game) - TimeSpan.FromHours(passed));
            CheckDays(game, isDueAgain);
            TakeAll(game);
            CheckDays(game, isDue: false);
        });
        Play(evening.AddDays(1), game => CheckDays(game, isDue: true));

        static void Begin(VSystem game)
        {
            TakeAll(game); // A new day's first video needn't be waited for.
            BeginAll(game);
        }
    }

    /// <summary>Nothing was ever written, so the release date is the latest that is known.</summary>
    [Fact]
    public void A_first_run_with_a_lost_clock_plays_on_the_release_date()
    {
        Play(noon.AddYears(-26), game =>
        {
            TakeAll(game);
            Assert.Equal(released, GameClock.Now);
        });
        Play(noon, game => CheckDays(game, isDue: true));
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
    public void Sleep_counts_as_waiting()
    {
        Play(noon, game =>
        {
            BeginAll(game);
            GameWindow.WakeAfter(tenMinutes.TotalSeconds);
            Check(game, wait => wait.LengthIn(game) - tenMinutes);
        });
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

    private static void CheckDays(VSystem game, bool isDue) =>
        Assert.Empty(
            SavedDay.All.Where(day => day.IsDue(game) != isDue).Select(day => $"{day.Name} is {(isDue ? "not " : "")}due")
        );

    private static void SetClock(DateTime serverTime)
    {
        Assert.True(ServerConfigManager.instance.GetServerTimeOnly(ServerTime.ToText(serverTime), ServerTime.Format));
        VSystem.instance.InitWithServerTime(ServerConfigManager.instance.servertime);
    }

    /// <summary>One run of the game, saved at its end.</summary>
    /// <param name="clock">In the server's zone.</param>
    /// <param name="zone">The device's, in hours.</param>
    private void Play(DateTime clock, Action<VSystem> play, int zone = 7, bool isOnline = true)
    {
        var settings = new RunSettings
        {
            DataFolder = folder,
            Zone = TimeSpan.FromHours(zone),
            StartDate = clock.AddHours(zone - 7),
            ReleaseDate = released,
        };
        using var run = new Run(settings);
        VSystem game = new SceneObject("System").Add<VSystem>();
        if (isOnline)
        {
            SetClock(clock);
        }

        play(game);
        game.SaveGameLocal(true);
    }

    [GeneratedRegex(@"\d{7,18}")]
    private static partial Regex Number();
}
