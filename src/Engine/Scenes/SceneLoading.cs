/*
 * Carries one scene from preparation, on a pool thread unless headless, to activation on the
 * game's thread, which Scenes triggers from its Input step or directly after waiting.
 */
namespace SableFen.Engine;

/// <summary>A scene being loaded.</summary>
public sealed class SceneLoading
{
    private readonly int number;
    private readonly ScenePlan plan;
    /// <summary>
    /// Written by the preparing thread and read through Progress on another, hence volatile.
    /// </summary>
    private volatile float prepared;

    internal SceneLoading(int number, ScenePlan plan)
    {
        this.number = number;
        this.plan = plan;
        if (!Run.Current.Settings.Headless)
        {
            Work = Task.Run(() => plan.Prepare(share => prepared = share));
        }
    }

    /// <summary>0 to 0.9 while it is prepared, 1 when it is active.</summary>
    public float Progress =>
        IsDone ? 1f
        : IsPrepared ? 0.9f
        : prepared * 0.9f;

    public bool IsDone { get; private set; }

    /// <summary>
    /// A failed task also counts as completed, so the scene is still built after Activate logs the
    /// error.
    /// </summary>
    public bool IsPrepared => Work == null || Work.IsCompleted;

    /// <summary>Held at 0.9 until this is set.</summary>
    public bool MayActivate { get; set; }

    internal Task? Work { get; }

    internal void Activate()
    {
        // Scenes.Load activates at once but leaves the loading listed, so the next Input step
        // calls this again.
        if (IsDone)
        {
            return;
        }

        IsDone = true;
        if (Work?.Exception is { } error)
        {
            Log.Error($"Scene {number} could not be prepared: {error.InnerException}");
        }

        Run.Current.Objects.ClearScene();
        Scenes.SetCurrent(number);
        Run.Current.Objects.Build(() =>
        {
            plan.Build();
            return true;
        });
    }
}
