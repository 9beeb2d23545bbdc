/*
 * Walks from the start menu to the map as a player does, watching the progress in each frame, and
 * then loads the same scene again with a loading sign. The second part needs the scene and the
 * state that the first has reached.
 */
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Core;

public sealed class StartUpTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void Walks_from_the_start_menu_to_the_map_with_true_progress()
    {
        Scenes.Load((int)SceneID.Map);
        Assert.True(run.StepUntil(() => VSystem.instance?.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME, 5f));
        VSystem.instance.SuperMenuPlay();

        float last = 0f;
        int frames = 0;
        LoadingManager loading = LoadingManager.instance;
        Assert.True(
            run.StepUntil(
                () =>
                {
                    // Progress may fall back only while the loading is pending, which is when a
                    // new one starts from the beginning.
                    Assert.True(loading.GetProgress() >= last || loading.GetProgressStatus() == ProgressableStatus.Pending);
                    last = loading.GetProgress();
                    frames++;
                    return VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;
                },
                30f
            )
        );
        Assert.InRange(frames, 20, 90); // Steps without work cost no frame.
        Assert.Equal((int)SceneID.Map, Scenes.Current);
        Assert.Equal(SceneID.Map, VSystem.instance.curSceneID);

        SceneObject sign = new("Loading");
        new SceneObject("Scenes").Add<SceneManager>().uiLoading = sign;
        run.Step();
        // One frame is enough for the scene manager to hide its sign.
        Assert.False(sign.Active);
        SceneManager.LoadSceneWithLoading((int)SceneID.Map);
        // The map is loaded over the map, so its number cannot show that anything happened. The
        // old scene's sign being destroyed does.
        Assert.True(run.StepUntil(() => sign.IsDestroyed, 10f));
        Assert.Equal((int)SceneID.Map, SceneManager.GetCurrentScene());
    }
}
