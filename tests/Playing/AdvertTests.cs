/*
 * Plays one battle with the real window and mouse against a server of its own, and watches two
 * adverts on the way: one to revive the player, one to triple the reward. The driver waits for a
 * state of the game before each next step, and the nested Watch goes through the same clicks for
 * both adverts.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Preview;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Playing;

/// <summary>A battle holds the pointer; an advert in it needs the real mouse free, and must hand it back.</summary>
[Takes(45)]
public sealed class AdvertTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public AdvertTests() => VirtualScreen.Start();

    private static VSystem Sys => VSystem.instance;

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void A_video_revives_and_another_triples_the_reward()
    {
        // Declared before the game, so it is disposed after it and outlives the last frames.
        using var server = new GameServer(new ServerSettings(), waits: true);
        using var game = new GameDriver(home);
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        server.BeginServing();
        game.Click("BtnPlay");
        game.Click("BtnClaim");
        game.Click("BtnQuickPlay");
        game.Click("BtnStart");
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        game.Await(() => GuiManager.instance.Existing<UiZombie3D>() is { IsOpen: true, IsReady: true }, "the zombie preview");
        game.ClickAt(Screen.Size / 2f);
        game.Await(() => Sys.isGameStarted, "the battle");

        // With one health point left, the first bite is enough to bring up the offer to revive.
        Sys.player!.curHP = 1;
        game.FastForward(() => Sys.isGameAskRevive, "the first bite", 120f);
        Watch("BtnVideo");
        game.Await(() => !Sys.player.isDead() && Pointer.IsCaptured, "the battle to go on");

        // Read after the revival and before the automatic player takes over. With 100 here and 150
        // at the offer, the reward is 50 and the advert must bring the total to 250.
        int cash = Sys.gameMoney;
        Sys.autoPlay.isAutoPlayBattle = true;
        game.FastForward(() => GuiManager.instance.IsExtraRewardUIActiveSelf, "the result's offer", 300f);
        int reward = Sys.gameMoney - cash;
        Watch("BtnWatchAds");
        // Without reward > 0, a battle that earned nothing would pass, since cash + 3 * 0 is cash.
        game.Await(() => reward > 0 && Sys.gameMoney == cash + 3 * reward, "the tripled reward");
        game.CloseWindow();

        void Watch(string button)
        {
            game.Click(button);
            var house = (HouseAds)Sys.adsController.mediationManager.Sdk;
            game.Await(() => house.Advert != null, "the advert");
            // Played in fixed steps, so the limit is 6 seconds of game time, or 360 steps.
            game.FastForward(() => house.Advert!.IsOver, "the end of the advert", 6f);
            game.Click("BtnCloseAdvert");
        }
    }
}
