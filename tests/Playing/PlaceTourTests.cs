using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;
using Xunit.Abstractions;

namespace SableFen.Playing;

/// <summary>One sitting that downloads and visits every place of the campaign. Its figures tell most when it runs alone.</summary>
[Takes(90)]
public sealed class PlaceTourTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>The aim is 1.2. The margin is for the collector and the driver, which move the figure by some per cent between runs.</summary>
    private const double MaxGrowth = 1.3;

    /// <summary>CPU time of the whole process, so that a busy machine does not fail it. Five are wanted, frames included.</summary>
    private const double MaxSeconds = 30;

    /// <summary>A main mission at each place, and the first one again.</summary>
    private static readonly int[] battles = [1103, 1115, 2112, 3110, 4106, 5112, 5107, 6108, 6101, 1103];

    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    private static VSystem Game => VSystem.instance;

    private static RegionMap Region => GuiManager.instance.Get<RegionMap>();

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void Places_load_quickly_and_do_not_pile_up_in_memory()
    {
        VirtualScreen.Start();
        using var server = new GameServer(new ServerSettings(), waits: true);
        using var game = new GameDriver(home);
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        server.BeginServing();
        game.Click("BtnPlay");
        game.Click("BtnClaim");
        Game.regionManager.UnlockAllRegion();

        List<Visit> visits = [.. battles.Select(battle => Play(game, battle))];
        game.CloseWindow();

        // The two places that need no download are made at their first visit.
        Assert.All(visits.Skip(2), visit => Assert.InRange(visit.Seconds, 0, MaxSeconds));
        Assert.InRange(visits[^1].Heap, 0, visits[0].Heap * MaxGrowth);
        Assert.InRange(visits[^1].Process, 0, visits[0].Process * MaxGrowth);
    }

    private static void Choose(GameDriver game, int battle)
    {
        RegionMissionConfig mission = ConfigManager.instance.configRegionMission.records.Find(row => row.BattleId == battle)!;
        game.Await(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle, "the map");
        GuiManager.instance.bigMap.EnterRegion();
        game.RunFor(0.5f);
        Region.ChangeRegion(mission.RegionId, true);
        if (Region.CDNStatus == RegionMap.UI_CDNStatus.REQUEST_DOWNLOAD)
        {
            Region.DownloadCDNClick();
        }

        game.Await(() => Region.CDNStatus == RegionMap.UI_CDNStatus.READY_TO_PLAY, "the download", 300f);
        Region.ChangeMissionType(RegionMissionType.Main, true, true);
        Region.ChangeMissionId(mission.MissionId, true);
        Game.IncreaseAP(mission.Energy);
        game.RunFor(1f);
    }

    private Visit Play(GameDriver game, int battle)
    {
        Choose(game, battle);
        double start = GameDriver.CpuSeconds;
        Region.StartMissionOk();
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        double seconds = GameDriver.CpuSeconds - start;

        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        game.Await(() => Game.isGameStarted, "the battle");
        float end = Clock.Time + 3f;
        game.FastForward(() => Clock.Time >= end, "the first seconds", 10f);

        long uncollected = Environment.WorkingSet;
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        game.RunFor(0.7f); // Up to 85 MB that the loading needed go only with a second collection, some frames later.
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        var visit = new Visit(seconds, GC.GetTotalMemory(forceFullCollection: true), Environment.WorkingSet);
        output.WriteLine(
            $"{battle} {Game.curSceneID}: {seconds:0.0} s of CPU time from Start to the prompt; heap {visit.Heap >> 20} MB, process {visit.Process >> 20} MB ({uncollected >> 20} before collecting)"
        );
        Game.LeaveBattle();
        return visit;
    }

    /// <param name="Heap">Bytes, like the resident memory of the process.</param>
    private sealed record Visit(double Seconds, long Heap, long Process);
}
