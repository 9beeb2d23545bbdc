/*
 * Hammers a key through the loading of a battle, or of the map after one, and checks that nothing
 * behind the loading screen could have been reached. The polled condition calls Watch, which
 * gathers the names of reachable objects in the reached set; the test expects that set to be empty
 * and energy and both currencies to be unchanged. Load takes the game to the battle's start,
 * either quietly or under hammering.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Ui;

/// <summary>Whoever loads takes the input: nothing behind the loading screen hears a key or a click.</summary>
[Takes(15)]
public sealed class PressesWhileLoadingTests : IDisposable
{
    private readonly Run run = new();
    private readonly HashSet<string> reached = [];

    /// <summary>
    /// The test framework makes a new instance for each row, so every row has its own run and an
    /// empty set. Field initialisers come first, so the run exists before Arrive needs it.
    /// </summary>
    public PressesWhileLoadingTests() => ScreenCase.Arrive(isBeforeMap: false);

    public static TheoryData<string, Key?> Ways
    {
        get
        {
            var ways = new TheoryData<string, Key?>();
            foreach (string way in (string[])["first", "again", "back"])
            {
                // Three ways by four entries make twelve rows; null is a row of its own and goes
                // to Hammer as it is.
                Array.ForEach<Key?>([Key.Enter, Key.Space, Key.Escape, null], key => ways.Add(way, key));
            }

            return ways;
        }
    }

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    public void Dispose() => run.Dispose();

    [Theory]
    [MemberData(nameof(Ways))]
    public void Reach_nothing_behind_it(string way, Key? key)
    {
        Click("BtnQuickPlay");
        Click("BtnStart");
        // Both later ways need a battle already lost. This first load passes waits: true, so Watch
        // doesn't run and nothing is noted yet.
        if (way != "first")
        {
            Load(null, waits: true);
            Gameplay.instance.Lose("");
            Until(() => Gui.Screens.Open.Any(screen => screen.Layer == ScreenLayer.Outcome));
            run.StepFor(5f);
            Gui.uiResultControl.GetControlResult()!.Close();
        }

        if (way == "again")
        {
            Until(() => Game.gameCurState == GameState.GAME_STATE_MAP);
            run.StepFor(3f);
            Click("BtnStart");
        }

        (int energy, int cash, int gold) = (Game.GetCurAP(), Game.gameMoney, Game.payMoney);
        if (way == "back")
        {
            int ended = 0;
            LoadingManager.instance.LoadingSceneEnd += () => ended++;
            // Watch stands left of the && so that it runs at every poll, even while ended is still
            // 0.
            Assert.True(Hammer.UntilTrue(key, () => Watch() && ended > 0), "No way back.");
            Assert.Equal((GameState.GAME_STATE_MAP, SceneID.Map), (Game.gameNextState, Game.curSceneID));
            Assert.False(VMessageBox.instance.isMessageBoxShowing);
        }
        else
        {
            Load(key, waits: false);
            Assert.Equal(1101, Game.curRegionBattleId);
        }

        Assert.Empty(reached);
        // The amounts were noted after the last click on BtnStart, so only the hammered stretch is
        // compared.
        Assert.Equal((energy, cash, gold), (Game.GetCurAP(), Game.gameMoney, Game.payMoney));
    }

    /// <summary>Notes what a press would reach in this frame, but for the loading screen and the lock below it.</summary>
    private bool Watch()
    {
        if (TransitionManager.instance!.IsBusy && !LoadingManager.instance.IsHolding)
        {
            SceneObject?[] found =
            [
                ContinueKeys.Target,
                .. Find.All<Button>().Select(button => button.Object).Where(Touches.CanReach),
            ];
            // OfType drops a null continue target. An object with no UiRoot above it yields null,
            // which differs from "LoadingScreen", so it counts as reached.
            reached.UnionWith(
                found
                    .OfType<SceneObject>()
                    .Where(thing => thing.GetAbove<UiRoot>()?.Object.Name != "LoadingScreen")
                    .Select(thing => thing.Name)
            );
        }

        // The constant result lets callers chain the call in front of their real condition.
        return true;
    }

    /// <summary>Up to the battle's first frame.</summary>
    private void Load(Key? key, bool waits)
    {
        if (waits)
        {
            Until(() => LoadingManager.instance.IsHolding);
        }
        else
        {
            // A hammered key may already have carried the game past the hold, so a started battle
            // ends the wait too.
            Assert.True(
                Hammer.UntilTrue(key, () => Watch() && (LoadingManager.instance.IsHolding || Game.isGameStarted)),
                "No battle is loaded."
            );
        }

        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted);
    }

    private void Click(string name)
    {
        // Waiting until the button can be reached makes a covered one fail at the limit instead of
        // losing the click.
        Until(() => Find.Named(name) is { } button && Touches.CanReach(button));
        ScriptedPointer.Take().Click(Find.Named(name)!);
        ScriptedPointer.Take().Finish();
    }

    private void Until(Func<bool> condition) => Assert.True(run.StepUntil(condition, 120f));
}
