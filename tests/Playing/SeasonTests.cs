/*
 * Plays one World Ops season from its first battle to its prize against a server in the same
 * process. The mouse does most of the work, while direct writes to the game's state and tables
 * shorten the fights and make the chest's content sure. Fight runs twice, before and after a mod
 * is equipped, and the rounds it returns show whether the mod took effect. The server reads its
 * time from a ShiftedClock that the test keeps, so the season can be ended by moving that clock.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Playing;

/// <summary>From a season's introduction through a battle, a tier, a chest and its mod to the season's prize, with a real mouse.</summary>
[Takes(55)]
public sealed class SeasonTests : IDisposable
{
    /// <summary>
    /// A new folder for each test; it is deleted in Dispose, after the test's own using
    /// declarations have let go of the driver and the server.
    /// </summary>
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public SeasonTests() => VirtualScreen.Start();

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void A_World_Ops_season_is_played_from_its_first_battle_to_its_prize()
    {
        // The test and the server hold the same clock object, so a later change of Shift reaches
        // the running server.
        var clock = new ShiftedClock();
        using var server = new GameServer(new ServerSettings { Clock = clock }, waits: true);
        using var game = new GameDriver(home) { IntroducesSeasons = true };
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        server.BeginServing();
        game.Click("BtnPlay");
        game.Click("BtnClaim"); // With a server, the day begins with its gift.
        Game.regionManager.curRegion.storeData.curmainmisson = 11;
        game.Click("BtnQuickPlay");
        game.Click("BtnGoToWOps");

        // The whole fight takes minutes to draw: two kills reach this target.
        Game.worldOpsManager.GetCurDifficutyConfig()!.Row.KillZombieScore = 275;
        Fight(game);
        game.Click("BtnClaimReward", 120f);
        game.Await(() => Game.userData.curTierRanking == 9, "the first tier");
        Assert.Equal(1, Game.WorldOpsServer.Leaderboard.RankingData_User!.Rank);

        // With the other rows gone, the chest can only draw the mod whose effect Fight can count
        // in rounds.
        ConfigManager.instance.configGLootboxItemRate.records.RemoveAll(row => row.itemid != (int)ModType.MoreBullet);
        game.Click("Slot_0");
        game.Await(() => Gui.lootBoxOpeningUI.IsOpen, "the chest's opening");
        // The number of touches is not fixed, so the loop goes on until the screen closes, for at
        // most 60 touches, 1.5 seconds apart.
        for (int touch = 0; touch < 60 && Gui.lootBoxOpeningUI.IsOpen; touch++)
        {
            game.ClickAt(Screen.Size / 2f);
            game.RunFor(1.5f);
        }

        game.Click("BtnMods");
        game.Click("Mod0");
        game.Click("BtnEquip");
        game.RunFor(0.5f);
        game.PressKey("Escape");
        Assert.True(Fight(game) > 0, "the mod adds no rounds");
        game.Await(() => Gui.worldOps.IsOpen, "the World Ops screen", 120f);
        // Tier numbers fall as tiers are won, 9 being the first reached. Waiting for the fall
        // keeps CanClaim from being read again before the last claim has counted.
        while (Game.worldOpsManager.tierRanking.CanClaim)
        {
            int tier = Game.userData.curTierRanking;
            game.Click("BtnClaimReward");
            game.Await(() => Game.userData.curTierRanking < tier, "the next tier");
        }

        int gold = Game.payMoney;
        clock.Shift = TimeSpan.FromDays(7);
        // The shift changes the server's time alone; this request brings the news of it to the
        // game.
        Game.WorldOpsServer.Request_GetTimeAndConfigsUpdate();
        game.Click("BtnOK");
        game.Click("BtnCollect");
        game.Await(() => Game.payMoney > gold && !Game.worldOpsManager.IsClaimDue, "the season's prize");
        game.CloseWindow();
    }

    /// <summary>Gives the rounds that the magazine held beyond the gun's own.</summary>
    private static int Fight(GameDriver game)
    {
        game.Click("BtnPlay");
        Game.worldOpsManager.missionCounter = 10; // Past the battles that an offer follows.
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        game.Await(() => Game.isGameStarted, "the battle");
        // A gun with 30 rounds in its config and 36 in its magazine gives 6. The first fight's
        // result is ignored, and the second's must be above 0.
        int extra = Game.player!.gun.clipSize - Game.player.gun.gunConfig!.clipSize;
        Game.autoPlay.isAutoPlayBattle = true;
        game.FastForward(() => Gameplay.instance.IsDecided, "the end of the battle", 150f);
        Game.autoPlay.isAutoPlayBattle = false;
        game.Click("BtnContinue", 120f);
        return extra;
    }

    private sealed class ShiftedClock : TimeProvider
    {
        public TimeSpan Shift { get; set; }

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Shift;
    }
}
