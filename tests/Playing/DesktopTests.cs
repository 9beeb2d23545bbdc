/*
 * Plays the game while its window is resized, loses focus, fills the screen and is minimised, and
 * checks that the battle pauses and comes back. A second game on the same folder must then open at
 * the size the first was left with. The other test switches keyboard layouts and waits for a key's
 * label to follow.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>What a desktop does to a window while the game is played in it.</summary>
public sealed class DesktopTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public DesktopTests() => VirtualScreen.Start();

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void Every_control_is_there_in_a_window_of_any_shape()
    {
        // The block ends this game, and with it the window, before the next one opens on the same
        // folder.
        using (var game = new GameDriver(home))
        {
            // A small, a very wide and a tall window in turn. Click fails by itself if the button
            // cannot be reached, so no assertion is needed.
            game.Resize(320, 200);
            game.Click("BtnPlay");
            game.Resize(1900, 400);
            game.Click("BtnQuickPlay");
            game.Resize(500, 1100);
            game.Click("BtnStart");
            game.Resize(1000, 600);
            game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
            game.Await(
                () => Game.Ui.GuiManager.instance.Existing<Game.Battle.Preview.UiZombie3D>() is { IsOpen: true, IsReady: true },
                "the zombie preview"
            );
            game.ClickAt(Screen.Size / 2f);
            game.Await(() => VSystem.instance.isGameStarted, "the battle");
            // Makes sure of the focus first, so that losing it is a real change.
            game.Focus(true);
            game.Focus(false);
            // Losing focus opens the menu, stops the clock and lets the pointer go.
            Assert.Equal((GameState.GAME_STATE_IGM, 0f, false), (VSystem.instance.gameCurState, Clock.Scale, Pointer.IsCaptured));
            game.Focus(true);
            game.Click("FullScreen");
            // The window was 1000 wide, so a greater width shows that the switch has happened.
            game.Await(() => Screen.Width > 1000, "the whole screen");
            Assert.False(Raylib_cs.Raylib.IsWindowState(Raylib_cs.ConfigFlags.TopmostWindow));
            game.Click("FullScreen");
            game.Await(() => (Screen.Width, Screen.Height) == (1000, 600), "the window as it was");
            // The menu from the loss of focus is still open, and Escape leads back to the fight.
            game.PressKey("Escape");
            game.Await(
                () => VSystem.instance.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Clock.Scale > 0f,
                "the battle again"
            );
            game.MinimiseAndRestore();
            Assert.Equal((GameState.GAME_STATE_IGM, 0f), (VSystem.instance.gameCurState, Clock.Scale));
            game.CloseWindow();
        }

        using (var game = new GameDriver(home))
        {
            game.RunFor(0.1f);
            Assert.Equal((1000, 600), (Screen.Width, Screen.Height));
            game.CloseWindow();
        }
    }

    [ScreenFact]
    public void A_key_shows_its_letter_also_when_the_player_switches_the_layout()
    {
        using var game = new GameDriver(home);
        game.Await(() => Find.Named("BtnPlay") != null, "the menu");
        SceneObject place = new("Place");
        place.AddKey("Key", "Q", new Area(0f, 0f, 18f, 15f));
        // Fetched once, so this very label has to change its text.
        Label letter = place.GetBelow<Label>()!;
        game.RunFor(0.1f);
        // The key at Q's place on a US keyboard prints A on a French one. In "us+fr:2" the second
        // number picks the layout: 0 gives Q, 1 gives A. The expected letter changes with each
        // row, so a label that stands still times out.
        foreach (
            (string layouts, uint active, string shown) in new[]
            {
                ("fr", 0u, "A"),
                ("us+fr:2", 0u, "Q"),
                ("us+fr:2", 1u, "A"),
                ("us", 0u, "Q"),
            }
        )
        {
            game.SetLayout(layouts, active);
            game.Await(() => letter.Text == shown, $"{shown} on {layouts}, layout {active}", 10f);
        }
    }
}
