/*
 * Changes the quality from the menu of a paused battle and counts the shaders made in each frame
 * until the fight goes on. No frame may make too many, and the fight itself may make none. The
 * counts rely on Shaders being called once per frame, since each call takes what has gathered
 * since the last.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Preview;
using SableFen.Game.Core;
using SableFen.Game.Settings;
using SableFen.Game.Ui;
using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>What the settings do to a battle that is under way.</summary>
[Takes(45)]
public sealed class GraphicsTests : IDisposable
{
    /// <summary>Those of a renderer are linked together, which is quick. The rest come one by one, each when it is first drawn.</summary>
    private const int MaxShadersAFrame = 11;

    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public GraphicsTests() => VirtualScreen.Start();

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void Another_quality_neither_halts_the_menu_nor_the_fight_after_it()
    {
        using var firstUses = new FirstUseListener();
        int Shaders() => firstUses.Take().Count(made => made == "shader");
        using var game = new GameDriver(home);
        game.Click("BtnPlay");
        game.Click("BtnQuickPlay");
        game.Click("BtnStart");
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        game.Await(() => GuiManager.instance.Existing<UiZombie3D>() is { IsOpen: true, IsReady: true }, "the zombie preview");
        game.ClickAt(Screen.Size / 2f);
        game.Await(() => VSystem.instance.isGameStarted, "the battle");
        // Focus is gained, lost and gained again: the loss opens the menu, and its return must not
        // close it.
        game.Focus(true);
        game.Focus(false);
        game.Focus(true);
        Assert.Equal(GameState.GAME_STATE_IGM, VSystem.instance.gameCurState);

        Quality old = Renderer.Quality;
        // Throws away what the loading has made, so the counts begin with the change.
        _ = Shaders();
        // Goes to the far side of the present quality, so there is a change wherever the machine
        // starts.
        DeviceInfo.instance.performanceLevel = old == Quality.High ? PerformanceLevel.Low : PerformanceLevel.High;
        GuiManager.instance.Get<OptionController>().OnResumeClick();
        List<int> shaders = [];
        game.Await(
            () =>
            {
                // Await asks before each frame, so the first entry holds what the resume itself
                // made, and each later one a single frame's.
                shaders.Add(Shaders());
                return VSystem.instance.gameCurState == GameState.GAME_STATE_ACTION_PHRASE;
            },
            "the battle again"
        );
        Assert.NotEqual(old, Renderer.Quality);
        // The lower bound of 1 proves that the change did make shaders; without it, the limit
        // would mean nothing.
        Assert.InRange(shaders.Max(), 1, MaxShadersAFrame);
        game.RunFor(2f);
        Assert.Equal(0, Shaders());
        game.CloseWindow();
    }
}
