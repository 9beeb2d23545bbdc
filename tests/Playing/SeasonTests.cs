using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Playing;

/// <summary>From a season's introduction through a battle to its first tier, with a real mouse.</summary>
public sealed class SeasonTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public SeasonTests() => VirtualScreen.Start();

    private static VSystem Game => VSystem.instance;

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void A_World_Ops_battle_reaches_the_board_and_a_tier()
    {
        using var server = new GameServer(new ServerSettings(), waits: true);
        using var game = new GameDriver(home);
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        server.BeginServing();
        game.Click("BtnPlay");
        game.Click("BtnClaim"); // With a server, the day begins with its gift.
        Game.regionManager.curRegion.storeData.curmainmisson = 11;
        game.Click("BtnQuickPlay");
        game.Click("BtnGoToWOps");

        // The whole fight takes minutes to draw: two kills reach this target.
        Game.worldOpsManager.GetCurDifficutyConfig()!.Row.KillZombieScore = 275;
        game.Click("BtnPlay");
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        game.Await(() => Game.isGameStarted, "the battle");
        Game.autoPlay.isAutoPlayBattle = true;
        game.FastForward(() => Gameplay.instance.IsDecided, "the end of the battle", 150f);
        game.Click("BtnContinue", 120f);
        game.Click("BtnClaimReward", 120f);
        game.Await(() => Game.userData.curTierRanking == 9, "the first tier");
        Assert.Equal(1, Game.worldOpsServer.leaderboard.RankingData_User!.Rank);
        game.CloseWindow();
    }
}
