using SableFen.Engine;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Core;

/// <summary>
/// Every change of scene that the player waits for: fades out, runs one step of the loading a frame behind the progress
/// screen, and fades back in. A loading that only passes through the map shares its bar with the one that follows.
/// </summary>
public sealed partial class LoadingManager : SingletonMono<LoadingManager>, TransitionActionDelegate, IProgressable
{
    /// <summary>What the way through the map takes of the bar that leads on to a battle.</summary>
    private const float PassingShare = 0.2f;

    /// <summary>A story leaves the map within a few frames; the cover stays until then.</summary>
    private const float PassingSeconds = 1f;

    private Loading? currentLoading;
    private int step = -1;
    private SceneID loadScene = SceneID.End;
    private string sceneName = "";
    private bool endLoading;

    /// <summary>A loading begins. The scene it leads to is already known.</summary>
    public event Action? LoadingSceneStart;

    /// <summary>A loading has ended and its screen is gone.</summary>
    public event Action? LoadingSceneEnd;

    /// <summary>The battle may begin. Each battle loading subscribes anew; subscribers are cleared afterwards.</summary>
    public event Action? OnLoadedBattle;

    /// <summary>What the steps write below the bar.</summary>
    public string Caption { get; set; } = "";

    /// <summary>The map that loads is left at once for a battle.</summary>
    public bool IsPassingMap { get; private set; }

    /// <summary>This loading takes up the bar of the one before it.</summary>
    public bool IsContinued { get; private set; }

    public void LoadToScene(SceneID scene, string inputSceneName = "")
    {
        loadScene = scene;
        sceneName = inputSceneName;
        VSystem.instance.curSceneID = scene;
        endLoading = false;
        IsContinued = IsPassingMap && scene != SceneID.Map && TransitionManager.instance is { Cover: 1f };
        IsPassingMap = scene == SceneID.Map && TutorialManager.LeavesMapAtOnce;
        if (TransitionManager.instance is { } transition)
        {
            transition.DoAction(this, fadeOutFirst: true);
        }

        LoadingSceneStart?.Invoke();
    }

    public void Begin()
    {
        if (loadScene == SceneID.End)
        {
            return;
        }

        Caption = "";
        ResetReadiness();
        currentLoading = Choose(loadScene);
        step = currentLoading == null ? -1 : 0;
    }

    public bool IsFinished() => loadScene == SceneID.End || endLoading;

    public void End()
    {
        Loading? finished = currentLoading;
        ResetReadiness();
        if (IsPassingMap)
        {
            TransitionManager.instance?.StayCovered(PassingSeconds);
        }

        Raise(LoadingSceneEnd);
        if (finished is BattleLoading)
        {
            Action? ready = OnLoadedBattle;
            OnLoadedBattle = null;
            Raise(ready);
        }

        currentLoading = null;
    }

    public float GetProgress() => ProgressAt(step);

    /// <summary>What the progress will be when the running step is over.</summary>
    public float GetNextProgress() => ProgressAt(step + 1);

    public ProgressableStatus GetProgressStatus() =>
        step < 0 || currentLoading == null ? ProgressableStatus.Pending
        : step < currentLoading.numberLoadingSteps ? ProgressableStatus.Running
        : ProgressableStatus.Finished;

    /// <summary>It leads from one scene to the next, so it belongs to none.</summary>
    protected override void Created() => Object.Root.SurvivesScenes = true;

    protected override void Step()
    {
        if (currentLoading == null || step < 0)
        {
            return;
        }

        if (step >= currentLoading.numberLoadingSteps)
        {
            endLoading = true;
            step = -1;
            loadScene = SceneID.End;
            return;
        }

        if (currentLoading.currentStep < step)
        {
            currentLoading.Update(step);
        }
        else
        {
            currentLoading.Continue();
        }

        if (!currentLoading.IsBusy && !HoldsForPlayer())
        {
            step = currentLoading.StepAfter(step);
        }
    }

    /// <summary>A listener that throws must not block the others, or the end of the loading.</summary>
    private static void Raise(Action? listeners)
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
    }

    private float ProgressAt(int at)
    {
        if (step < 0 || currentLoading == null)
        {
            return 0f;
        }

        float own = IsHolding ? 1f : currentLoading.ProgressAt(at);
        return IsPassingMap ? own * PassingShare
            : IsContinued ? PassingShare + own * (1f - PassingShare)
            : own;
    }

    private Loading? Choose(SceneID scene)
    {
        if (scene != SceneID.Map)
        {
            return VSystem.instance.gameNextState == GameState.GAME_STATE_FASTLOGIN
                ? new FastLoginLoading(this)
                : BattleLoading.For(this, scene, sceneName);
        }

        if (Scenes.Current == (int)SceneID.Splash)
        {
            return new FirstLoading(this);
        }

        VSystem.instance.SaveGame();
        return new MapLoading(this);
    }
}
