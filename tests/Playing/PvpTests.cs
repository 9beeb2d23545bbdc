/*
 * Plays one match against a server that runs inside the test. The server's settings are put in
 * place before the first click, progress and inventory are set directly, and then the way leads
 * through lobby, loading, match and result back to the lobby. Pictures are saved at four stops
 * along the way.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Playing;

/// <summary>A match against other players' records, from the region screen to the result and back, with a real mouse.</summary>
public sealed class PvpTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public PvpTests() => VirtualScreen.Start();

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void A_match_is_played_from_the_region_screen_to_its_medals()
    {
        // Declared before the game, so it is disposed after it and outlives the game's last
        // frames.
        using var server = new GameServer(new ServerSettings(), waits: true);
        using var game = new GameDriver(home);
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        server.BeginServing();
        game.Click("BtnPlay");
        game.Click("BtnClaim"); // With a server, the day begins with its gift.
        var progress = Game.regionManager.curRegion.storeData;
        (progress.curmainmisson, progress.curspecialmission) = (11, 2);
        Game.InventoryUpdate(1, 0);
        Game.InventoryUpdate(9, 0);
        game.Click("BtnQuickPlay");
        game.Click("IconPvP");
        // The same name as on the start menu, but pressed after the PvP icon. It gets 120 seconds
        // instead of the usual time.
        game.Click("BtnPlay", 120f);
        game.SavePicture("pvp-lobby");

        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        // The loading holds at its prompt until it is told to go on; these calls do that without a
        // click.
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        game.Await(() => Game.isGameStarted, "the match");
        Gameplay.instance.challengeChecker!._challenge!.count = 40; // The whole match takes minutes to draw.

        // Two seconds of the game's clock, not of the machine's.
        float start = Clock.Time + 2f;
        game.Await(() => Clock.Time > start, "the end of the opening lines");
        BattlePlayer own = Game.player!.battlePlayer!;
        // Remembered before the key is struck, because currentWeapon is read anew afterwards and
        // must then have another number.
        int gun = own.currentWeapon!.rec.idItem;
        game.PressKey("q");
        game.Await(() => own.currentWeapon!.rec.idItem != gun, "the other gun");
        // Counted after the change, so that both counts belong to the gun that fires.
        int clip = own.currentWeapon.bullets;
        game.HoldButton(2f);
        game.SavePicture("pvp-match");
        Assert.True(own.currentWeapon.bullets < clip, "He does not fire.");
        game.Await(() => Gui.pvpResultUI.IsOpen, "the end of the match", 120f); // Its time runs by the device's clock.
        game.RunFor(2.5f);
        game.SavePicture("pvp-result");
        game.Click("BtnNext");
        game.Await(() => Gui.pvpUI.IsOpen, "the lobby", 120f);
        game.RunFor(2f);
        game.SavePicture("pvp-lobby-after");
        // Read only back in the lobby, once the result has been left.
        Assert.True(Game.pvpMedal > 0);
        game.CloseWindow();
    }
}
