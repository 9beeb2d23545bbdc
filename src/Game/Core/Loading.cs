using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>
/// A transition between two scenes: a hundred numbered steps, one a frame. What a step does is marked with
/// <see cref="LoadingStepAttribute"/>; a step that takes longer is waited for, and one without work costs no frame.
/// </summary>
public abstract class Loading
{
    /// <summary>The last step begun.</summary>
    public int currentStep;

    public readonly int numberLoadingSteps = 100;

    private readonly ILookup<int, LoadingStep> steps;
    private readonly float[] weightUpTo;
    private readonly Queue<LoadingStep> waiting = [];
    private Routine? routine;
    private float partDone = 1f;

    protected Loading(LoadingManager manager)
    {
        this.manager = manager;
        steps = LoadingSteps.Of(GetType());
        weightUpTo = new float[numberLoadingSteps];
        float sum = 0f;
        for (int i = 0; i < numberLoadingSteps; i++)
        {
            weightUpTo[i] = sum += steps[i].Select(step => step.Mark.Weight).DefaultIfEmpty(0f).Max();
        }
    }

    public LoadingManager manager { get; }

    /// <summary>A step is still at work; the loading stands at it.</summary>
    public bool IsBusy => routine is { IsOver: false } || waiting.Count > 0;

    /// <summary>Reported by a long step: its progress, 0 to 1.</summary>
    public float Part
    {
        get => partDone;
        set => partDone = Math.Clamp(value, 0f, 1f);
    }

    protected virtual bool HasCaptions => true;

    /// <summary>
    /// For long steps: the loading waits while the work runs in the background and rendering goes on. Without a
    /// window it runs synchronously.
    /// </summary>
    public static IEnumerator<Wait> Beside(Action work)
    {
        if (Run.Current.Settings.Headless)
        {
            work();
            yield break;
        }

        Task task = Task.Run(work);
        while (!task.IsCompleted)
        {
            yield return Wait.Frame;
        }

        if (task.Exception != null)
        {
            Log.Error(task.Exception);
        }
    }

    public virtual void Update(int step)
    {
        currentStep = step;
        foreach (LoadingStep next in steps[step])
        {
            waiting.Enqueue(next);
        }

        Continue();
    }

    /// <summary>Runs what is left of the step at hand, up to the next long work.</summary>
    public void Continue()
    {
        while (waiting.Count > 0 && routine is not { IsOver: false })
        {
            LoadingStep next = waiting.Dequeue();
            if (HasCaptions && next.Mark.Caption != null)
            {
                manager.Caption = next.Mark.Caption;
            }

            routine = Begin(next);
        }

        if (!IsBusy)
        {
            partDone = 1f;
        }
    }

    /// <summary>The next step with any work, or the last, at which a battle waits for the player.</summary>
    public int StepAfter(int step)
    {
        do
        {
            step++;
        } while (step < numberLoadingSteps - 1 && !steps.Contains(step));

        return step;
    }

    /// <summary>How much is done while the loading stands at a step. One at work counts by its own progress.</summary>
    public float ProgressAt(int step)
    {
        if (step >= numberLoadingSteps)
        {
            return 1f;
        }

        float before = step == 0 ? 0f : weightUpTo[step - 1],
            part = currentStep == step ? partDone : 0f;
        return (before + (weightUpTo[step] - before) * part) / weightUpTo[^1];
    }

    /// <summary>One failing step leaves its effect undone; the loading goes on.</summary>
    private Routine? Begin(LoadingStep step)
    {
        try
        {
            if (step.Begin(this) is { } body)
            {
                partDone = 0f;
                return manager.StartRoutine(body, step.Mark.Caption ?? "loading step");
            }
        }
        catch (Exception error)
        {
            Log.Error($"Loading step {step.Mark.Step} ({step.Mark.Caption}): {error}");
        }

        return null;
    }
}
