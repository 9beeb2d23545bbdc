/*
 * Replays days on which the clock is wrong as a chain of runs over one save folder: each run
 * starts from what the run before it saved, so the order of the calls is the story under test.
 * Play makes a run with little more than the game's system in it, while Visit makes one with the
 * screens and a minute on the map. Within a run the checks compare what is left of the waits, and
 * which daily things are due, with what the true time allows.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Store;
using SableFen.Screens;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>The game was opened with its clock ahead, and the player did nothing but look at the map.</summary>
public sealed partial class WaitTests
{
    private const int Rank = 9;

    /// <summary>
    /// Several numbers in one row are several visits in turn: 9, 10 opens the game nine days ahead,
    /// then ten days ahead, and only then at the right time.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    [InlineData(365)]
    [InlineData(9, 10)]
    public void A_visit_with_the_clock_ahead_changes_nothing_that_was_begun_or_taken_before(params int[] days)
    {
        Play(noon, game =>
        {
            game.level = Rank;
            BeginAll(game);
            TakeAll(game);
        });
        Array.ForEach(days, day => Visit(noon.AddDays(day)));
        foreach (TimeSpan passed in (TimeSpan[])[tenMinutes, 2 * tenMinutes])
        {
            Visit(noon + passed, game =>
            {
                // At ten past noon a wait must have lost ten minutes and no more, whatever the
                // visits ahead showed. Check takes zero for a wait that would be over by then, and
                // tolerates two seconds.
                Check(game, wait => wait.LengthIn(game) - passed);
                CheckDays(game, isDue: false);
                Assert.Equal(1, game.CalendarDay);
            });
        }

        // The true next day is still the second, so the visits ahead used up no day of the
        // calendar.
        Visit(noon.AddDays(1), game =>
        {
            CheckDays(game, isDue: true);
            Assert.Equal(2, game.CalendarDay);
        });
    }

    /// <summary>
    /// With one day taken at noon and another ahead, two are used and tomorrow is the third. If the
    /// first run only looked, the day taken ahead is the first and tomorrow the second.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(9, false)]
    [InlineData(1, true)]
    [InlineData(9, true)]
    public void What_was_taken_while_the_clock_was_ahead_was_taken_today(int days, bool isTakenBefore)
    {
        Play(noon, isTakenBefore ? TakeAll : Look);
        Play(noon.AddDays(days), TakeAll);
        Play(noon + tenMinutes, game => CheckDays(game, isDue: false));
        // The run before has saved under the right clock, so a second one shows that this save did
        // not make the day due again.
        Play(noon + 2 * tenMinutes, game => CheckDays(game, isDue: false));
        Play(noon.AddDays(1), game =>
        {
            CheckDays(game, isDue: true);
            Assert.Equal(isTakenBefore ? 3 : 2, game.CalendarDay);
        });
    }

    /// <summary>It was closed at the start menu, or before the calendar had its turn.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(365)]
    public void A_day_does_not_begin_again_after_a_run_ahead_that_began_none(int days)
    {
        Play(noon, TakeAll);
        // Neither Look nor TakeAll is called, so the later date is set and saved without a day
        // having begun under it.
        Play(noon.AddDays(days), _ => { });
        Play(noon + tenMinutes, game => CheckDays(game, isDue: false));
        foreach (int day in (int[])[1, 2, 3])
        {
            Play(noon.AddDays(day), game =>
            {
                CheckDays(game, isDue: true);
                // Noon was day 1, so the three days after it are 2, 3 and 4, with none skipped.
                Assert.Equal(day + 1, game.CalendarDay);
                TakeAll(game);
                CheckDays(game, isDue: false);
            });
        }
    }

    /// <summary>It was made while the clock was ahead, and is loaded when it is right again.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    [InlineData(365)]
    public void A_cloud_copy_of_the_future_changes_neither_waits_nor_days(int days)
    {
        Play(noon, game =>
        {
            BeginAll(game);
            TakeAll(game);
        });
        Play(noon.AddDays(days), game =>
        {
            TakeAll(game);
            cloudCopy = game.userData.ToBinayData();
        });
        // The copy is only loaded here and saved when the run ends; the checks come in the next
        // run, after it has been through the save.
        Play(noon + tenMinutes, game => Assert.True(game.userData.ToThisByBinaryData(cloudCopy)));
        Play(noon + 2 * tenMinutes, game =>
        {
            CheckPassed(game, TimeSpan.Zero, 2 * tenMinutes);
            CheckDays(game, isDue: false);
        });
        Play(noon.AddDays(1), game => CheckDays(game, isDue: true));
    }

    /// <summary>The clock shows yesterday for one run.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_date_that_comes_again_neither_gives_nor_takes_anything(bool isTaken)
    {
        Play(noon.AddDays(-1), TakeAll);
        Play(noon, game =>
        {
            Look(game);
            if (isTaken)
            {
                TakeAll(game);
            }
        });
        Play(noon.AddDays(-1) + tenMinutes, game => CheckDays(game, isDue: false));
        Play(noon + tenMinutes, game =>
        {
            // What today still owed is owed after the detour, and what was taken stays taken.
            // Either way it is day 2, since yesterday's return began no day.
            CheckDays(game, isDue: !isTaken);
            Assert.Equal(2, game.CalendarDay);
            TakeAll(game);
        });
        Play(noon + 2 * tenMinutes, game => CheckDays(game, isDue: false));
        Play(noon.AddDays(1), game =>
        {
            CheckDays(game, isDue: true);
            Assert.Equal(3, game.CalendarDay);
        });
    }

    /// <summary>An older save has the date of a daily pack's first share in place of the days that are owed.</summary>
    [Fact]
    public void An_older_pack_that_was_paid_for_outlives_a_visit_with_the_clock_ahead()
    {
        const int Pack = (int)PurchaseItems.DailyGoldPack;
        // Filled in the first run and read in the later ones, which works because Play calls its
        // action before it returns.
        PackConfig row = null!;
        Play(noon, game =>
        {
            row = ConfigManager.instance.configBasicGamePack.GetConfigByPaymentIdx(Pack)!;
            game.userData.serverTimeStartDailyPacks[Pack] = Countdown.Begin(TimeForm.FileTicks);
            game.userData.localTimeStartDailyPacks[Pack] = TimeForm.FileTicks.Of(GameDay.Today);
            game.userData.TakeShareOf(Pack);
        });
        Visit(noon.AddYears(1), game => Assert.False(game.isSubscriptionPackOnGoing(Pack)));
        // The first share was taken today, so nothing is due; tomorrow brings share 2, although
        // the visit a year ahead saw the pack as over.
        Play(noon + tenMinutes, _ => Assert.Null(DialogDailyPack.DayDue(row)));
        Play(noon.AddDays(1), _ => Assert.Equal(2, DialogDailyPack.DayDue(row)));
    }

    /// <summary>What showing the map and the calendar does to the day.</summary>
    private static void Look(VSystem game)
    {
        // Play does not show the map, so a test that needs a day to begin without taking anything
        // calls this itself.
        game.CheckNewDayLocal();
        game.guntrainManager.CheckRefreshMissionByNewDay();
        game.CheckNewDay();
        game.ProcessGetGoldFacebook();
    }

    /// <summary>One run of the whole game, with a minute on the map.</summary>
    private void Visit(DateTime clock, Action<VSystem>? look = null)
    {
        using var run = new Run(
            new RunSettings
            {
                DataFolder = folder,
                Zone = TimeSpan.FromHours(7),
                StartDate = clock,
            }
        );
        ScreenCase.Arrive(isBeforeMap: false);
        // Must follow the arrival, because SetClock needs the game's system to exist.
        SetClock(clock);
        VSystem game = VSystem.instance;
        game.MendWaits();
        Look(game);
        run.StepFor(60f);
        // The minute on the map is far more than the two seconds that Check tolerates, so the
        // clock is set back before anything is measured.
        SetClock(clock);
        look?.Invoke(game);
        // Saved after the action, so that what it changes reaches the next run.
        game.SaveGameLocal(true);
    }
}
