using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Playing;

/// <summary>From the map's point to a sniper mission and back, with a real mouse.</summary>
public sealed class SideMissionTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public SideMissionTests() => VirtualScreen.Start();

    private static VSystem Game => VSystem.instance;

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void A_sniper_mission_from_its_download_to_its_pay()
    {
        using var server = new GameServer(new ServerSettings(), waits: true);
        using var game = new GameDriver(home);
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        server.BeginServing();
        game.Click("BtnPlay");
        Game.userData.level = 7;
        game.Click("PointSniper");
        game.Click("BtnDownload");
        Win(game);
        Assert.Equal(2, Game.userData.CurMissionSniper);
        game.CloseWindow();
    }

    private static void Win(GameDriver game)
    {
        game.Click("BtnStartMission", 180f);
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        game.Await(() => Game.isGameStarted, "the battle");
        Game.autoPlay.isAutoPlayBattle = true;
        game.FastForward(() => Gameplay.instance.IsDecided, "the end of the battle", 300f);
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
        game.Click("BtnContinue", 120f);
        game.Await(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle, "the map", 120f);
    }
}
