/*
 * Follows the loading bar from the start menu into a battle and back to the map. Each test
 * triggers a loading and then calls Watch, which waits for the transition to begin, collects the
 * bar's values and checks them. Watch has to come right after the trigger, since it waits only ten
 * seconds for the transition.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Ui;

/// <summary>What the player sees of a loading: one bar that only grows, and ends full.</summary>
public sealed class LoadingBarTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_new_player_sees_one_bar_from_the_start_menu_into_his_first_battle()
    {
        InitGame.Begin(isFirstPlay: true);
        Assert.True(run.StepUntil(() => VSystem.instance?.goSuperMenu != null, 60f));
        VSystem.instance.SuperMenuPlay();
        Watch(() => LoadingManager.instance.IsHolding);
        Assert.NotEqual(SceneID.Map, VSystem.instance.curSceneID);
    }

    [Fact]
    public void Each_later_loading_has_a_bar_of_its_own()
    {
        InitGame.Begin();
        Assert.True(run.StepUntil(() => VSystem.instance?.goSuperMenu != null, 60f));
        VSystem.instance.SuperMenuPlay();
        Watch(() => TransitionManager.instance!.IsIdle);

        VSystem.instance.regionManager.StartMission(1, RegionMissionType.Main);
        Watch(() => LoadingManager.instance.IsHolding);

        // The loading screen holds until the player touches it. These two calls stand for that
        // touch, and without them the battle would not start.
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Assert.True(run.StepUntil(() => VSystem.instance.isGameStarted, 10f));
        VSystem.instance.gameNextState = GameState.GAME_STATE_LOADING_MAP;
        // Ends early if a Title turns up on the loading screen. The next line then finds the
        // transition still busy and fails with the reason.
        Watch(() => TransitionManager.instance!.IsIdle || Find.Named("LoadingScreen")!.Below("Title") != null);
        Assert.True(TransitionManager.instance!.IsIdle, "The start menu's picture flashes on the way back.");
    }

    /// <summary>Follows the bar through a loading that is about to begin.</summary>
    private void Watch(Func<bool> isOver)
    {
        Assert.True(run.StepUntil(() => TransitionManager.instance!.IsBusy, 10f));
        // The leading zero keeps the list from being empty, so a bar that was never shown fails at
        // the check for 1 and not on the index.
        var seen = new List<float> { 0f };
        Assert.True(
            run.StepUntil(
                () =>
                {
                    if (Find.Named("LoadingScreen")!.Below("Bar") is { ActiveInScene: true } bar)
                    {
                        seen.Add(bar.Get<Meter>()!.Value);
                    }

                    return isOver();
                },
                60f
            )
        );
        // Sorting must change nothing: 0, 0.4, 0.4, 1 passes, while 0, 0.6, 0.5, 1 fails.
        Assert.Equal(seen.Order(), seen);
        Assert.Equal(1f, seen[^1]);
    }
}
