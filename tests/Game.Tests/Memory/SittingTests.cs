/*
 * Plays the same round of battles or screens again and again and counts, after each, the scene
 * objects and routines that can still be reached from the run. Sit leads both tests: it plays a
 * round, closes the screens, waits, collects garbage and takes a HeapCensus. The counts after the
 * warm-up are the measure, and the last round is judged by them. If objects have grown, the
 * destroyed ones among them are listed by what holds them.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Tests.Campaign.Careers;
using SableFen.Game.Ui;
using SableFen.Screens;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Memory;

/// <summary>
/// Somebody who plays all evening: what a battle or a screen has made must go with it. SABLE_FEN_SITTING sets the number of
/// rounds; the size of the heap says something when such a test runs alone.
/// </summary>
[Takes(30)]
public sealed class SittingTests(ITestOutputHelper output)
{
    /// <summary>Rounds in which pools fill and tables are read.</summary>
    private const int WarmUp = 2;

    /// <summary>
    /// Two rounds of warm-up and two in which growth can show.
    /// </summary>
    private const int ShortSitting = 4;

    /// <summary>One battle may end with a few more pooled things about than another.</summary>
    private const double MaxGrowth = 1.1;

    private const int Duel = 2001,
        Mp5 = 1,
        Shotgun = 9;

    private static VSystem Game => VSystem.instance;

    [Fact]
    public void Battles_leave_nothing_behind()
    {
        using var career = new Career(Hands.Average);
        // Fetched once before the rounds, so that no download falls into what is counted.
        FetchDuels();
        Sit(round =>
        {
            for (int region = 1; region <= 6; region++)
            {
                // The product is taken modulo 8 before 1 is added, so regions 1 to 6 get 4, 7, 2,
                // 5, 8 and 3: a different number for each.
                career.Try(region, RegionMissionType.Main, 1 + region * 3 % 8);
            }

            foreach (MissionType type in (MissionType[])[MissionType.Endless, MissionType.AR, MissionType.Sniper])
            {
                Game.missiontype = type;
                GuiManager.instance.bigMap.startBattleNotification.ShowMe();
                FightForAWhile(type);
            }

            Game.pvpManager.GenerateBots4Battle();
            Game.regionManager.StartMission(Duel, RegionMissionType.PvP);
            FightForAWhile(MissionType.RegionMission);
        });
    }

    [Fact]
    public void Screens_leave_nothing_behind()
    {
        using var run = new Run();
        ScreenCase.Arrive(isBeforeMap: false);
        Sit(_ =>
        {
            foreach (ScreenCase screen in ScreenCatalogue.All.Where(screen => !screen.IsBeforeMap))
            {
                screen.Open();
                ScreenCase.Pass(screen.Settles);
                CloseAll();
            }
        });
    }

    private static void FetchDuels()
    {
        GearManager.Instance.InitFirstGearForUser();
        Game.userData.equipedPVPItems = new() { [0] = Mp5, [1] = Shotgun };
        string[] files = [NetworkInfos.CDN_FILE_PVP_BUNDLE, BundleUtil.FileOf("EVR_ChinaTown")];
        Array.ForEach(files, file => DownloadManager.Instance.StartDownload(file));
        // The downloads get a second to begin, so that the question below is not asked before any
        // of them is under way.
        Run.Current.StepFor(1f);
        Assert.True(Run.Current.StepUntil(() => !files.Any(DownloadManager.Instance.IsDownloadBundle), 600f));
    }

    private static void FightForAWhile(MissionType type)
    {
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = true;
        Assert.True(Run.Current.StepUntil(() => Game.isGameStarted, 120f), $"{type} does not begin.");
        Run.Current.StepFor(25f);
        // A battle that is undecided after 25 s is left, while a decided one finds its own way
        // back to the map.
        if (!Gameplay.instance.IsDecided)
        {
            Game.LeaveBattle();
        }

        Assert.True(
            Run.Current.StepUntil(
                () => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle,
                200f
            ),
            $"{type} does not end."
        );
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = false;
    }

    private static void CloseAll()
    {
        // The list is copied first, because closing a screen may change the one that is being
        // walked through. Screens of the base layer stay open.
        foreach (
            GameScreen screen in GuiManager.instance.Screens.Open.Where(screen => screen.Layer != ScreenLayer.Base).ToArray()
        )
        {
            screen.Close();
        }
    }

    private void Sit(Action<int> play)
    {
        // A number asked for should be greater than WarmUp, as the counts to compare with are
        // taken in that round.
        int rounds = Environment.GetEnvironmentVariable("SABLE_FEN_SITTING") is { Length: > 0 } asked
            ? int.Parse(asked, CultureInfo.InvariantCulture)
            : ShortSitting;
        (int objects, int routines) = (0, 0);
        Dictionary<string, int> remains = [];
        for (int round = 1; round <= rounds; round++)
        {
            play(round);
            CloseAll();
            Run.Current.StepFor(5f); // Health bars and sounds end by themselves.
            // The heap is only printed. The verdict rests on the census, which other tests running
            // beside this one do not disturb.
            long heap = GC.GetTotalMemory(forceFullCollection: true);
            var census = new HeapCensus();
            output.WriteLine($"{round}: {census.Objects} objects, {census.Routines} routines, {heap >> 20} MB");
            if (round == WarmUp)
            {
                (objects, routines, remains) = (census.Objects, census.Routines, census.Remains());
            }
            else if (round > WarmUp && census.Objects > objects * MaxGrowth)
            {
                output.WriteLine(Growth(remains, census.Remains()));
            }

            if (round == rounds)
            {
                // Only the last round is judged, so a rise that has gone again by then is printed
                // but passes. With 1000 objects after the warm-up, 1100 are allowed.
                Assert.True(
                    census.Objects <= objects * MaxGrowth,
                    $"{objects} objects have become {census.Objects}.\n{Growth(remains, census.Remains())}"
                );
                // Routines get a fixed allowance of five and not a share.
                Assert.True(census.Routines <= routines + 5, $"{routines} routines have become {census.Routines}.");
            }
        }
    }

    /// <summary>
    /// A holder that was not there before counts from 0: 3 that became 10 give 7 more, and a new
    /// one with 4 gives 4. Holders with no more than before are dropped, and the twelve greatest
    /// remain.
    /// </summary>
    private static string Growth(Dictionary<string, int> before, Dictionary<string, int> after) =>
        string.Join(
            '\n',
            after
                .Select(held => (held.Key, More: held.Value - before.GetValueOrDefault(held.Key)))
                .Where(held => held.More > 0)
                .OrderByDescending(held => held.More)
                .Take(12)
                .Select(held => $"{held.More} more destroyed objects held by {held.Key}")
        );
}
