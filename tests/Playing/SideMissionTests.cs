/*
 * Plays two side missions from their points on the map: a sniper mission, with a server in the
 * same process, and a gun trial that ends in buying the gun. Each test prepares the player's
 * progress by writing to the game's state, opens the point with the mouse and leaves the battle to
 * Win, which returns only when the map is back or an offer can be dealt with on the way.
 */
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Playing;

/// <summary>From the map's point to a sniper mission or a gun trial and back, with a real mouse.</summary>
[Takes(110)]
public sealed class SideMissionTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public SideMissionTests() => VirtualScreen.Start();

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// While a transition still covers the map, clicks on its points would come too early, so both
    /// conditions are needed.
    /// </summary>
    private static bool IsOnMap => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void A_sniper_mission_from_its_download_to_its_pay()
    {
        using var server = new GameServer(new ServerSettings(), waits: true);
        using var game = new GameDriver(home);
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        server.BeginServing();
        game.Click("BtnPlay");
        game.Click("BtnClaim"); // With a server, the day begins with its gift.
        Game.userData.level = 7;
        game.Click("PointSniper");
        game.Click("BtnDownload");
        Win(game);
        Assert.Equal(2, Game.userData.CurMissionSniper);
        game.CloseWindow();
    }

    /// <summary>The map has a point for the trial once the region screen has made it, which it does from main mission 13 on.</summary>
    [ScreenFact]
    public void A_gun_trial_ends_in_its_sale()
    {
        using var game = new GameDriver(home);
        game.Click("BtnPlay");
        game.Await(() => IsOnMap, "the map");
        Game.regionManager.curRegion.storeData.curmainmisson = 13;
        // Enough for the purchase, and a known sum to compare with: at the end the gold must be
        // between 0 and 999, so something was paid and no debt was made.
        Game.payMoney = 1000;
        Game.userData.playBatleTime = PopupController.BattlesWithoutOffers;
        ConfigManager.instance.configMissionV2.records.RemoveAll(row => row.Wave > 1); // The whole fight takes minutes to draw.
        game.Click("BtnQuickPlay");
        game.Click("BtnBack");
        // Noted before the trial is played and its gun bought, so that the gun equipped at the end
        // can be compared with the one that was on trial.
        int gun = Game.userData.MissionTrialId;
        game.Click("PointTrial");
        Win(game);
        game.Click("BtnBuyOffer", 120f);
        game.Click("BtnYes");
        game.Click("BtnEquipOffer");
        game.Await(() => Game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1] == gun, "the gun in hand");
        Assert.InRange(Game.payMoney, 0, 999);
        game.CloseWindow();
    }

    private static void Win(GameDriver game)
    {
        game.Click("BtnStartMission", 180f);
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        // These two calls stand in for the touch on the loading screen, and are made only once it
        // is holding for one.
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        game.Await(() => Game.isGameStarted, "the battle");
        Game.autoPlay.isAutoPlayBattle = true;
        game.FastForward(() => Gameplay.instance.IsDecided, "the end of the battle", 300f);
        // A lost battle is decided as well, so the wait above does not prove a victory.
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
        game.Click("BtnContinue", 120f);
        game.Await(() => IsOnMap, "the map", 120f);
    }
}
