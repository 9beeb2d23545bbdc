namespace SableFen.Engine;

/// <summary>Where a service joins the frame. The order here is the order of the frame.</summary>
public enum FramePhase
{
    /// <summary>Pointer, keys, finished web requests.</summary>
    Input,

    /// <summary>After the objects' fixed steps: physics. Zero to several times a frame.</summary>
    Fixed,

    /// <summary>After the objects' frame steps: navigation, tweens.</summary>
    Frame,

    /// <summary>After the routines: clips, controllers and the events on them.</summary>
    Animation,

    /// <summary>After the objects' late steps: what follows animated things.</summary>
    Late,

    /// <summary>After the removals: rendering of the finished frame.</summary>
    Drawing,
}

public sealed partial class Run
{
    private readonly List<Action>[] phases =
    [
        [],
        [],
        [],
        [],
        [],
        [],
    ];

    /// <summary>Lets a service take part in every frame of this run.</summary>
    public void Join(FramePhase phase, Action step) => phases[(int)phase].Add(step);

    /// <summary>One frame of the game. Headless callers say how much time passes; the window passes the true one.</summary>
    public void Step(float seconds = 1f / 60f)
    {
        Clock.BeginFrame(seconds);
        RunPosted();
        StepServices(FramePhase.Input);

        while (Clock.TakeFixedStep())
        {
            Objects.StartPending();
            Objects.StepFixed();
            StepServices(FramePhase.Fixed);
        }

        Objects.StartPending();
        Objects.StepFrame();
        StepServices(FramePhase.Frame);
        Routines.StepDue();
        StepServices(FramePhase.Animation);
        Objects.StepLate();
        StepServices(FramePhase.Late);
        Routines.StepEndOfFrame();
        Objects.FlushDestroyQueue();
        Preferences.EndFrame();
        StepServices(FramePhase.Drawing);
        StepRestart();
    }

    /// <summary>Steps on until so much game time has passed.</summary>
    public void StepFor(float seconds, float frame = 1f / 60f)
    {
        for (int steps = StepsIn(seconds, frame); steps > 0; steps--)
        {
            Step(frame);
        }
    }

    /// <summary>Steps on until the condition holds. False when it did not within so much game time.</summary>
    public bool StepUntil(Func<bool> condition, float atMost = 60f, float frame = 1f / 60f)
    {
        for (int steps = StepsIn(atMost, frame); steps > 0; steps--)
        {
            if (condition())
            {
                return true;
            }

            Step(frame);
        }

        return condition();
    }

    private static int StepsIn(float seconds, float frame) => (int)MathF.Ceiling(seconds / frame - 0.001f);

    /// <summary>One faulty call must not end the frame for everybody else.</summary>
    internal static void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }

    private void StepServices(FramePhase phase)
    {
        List<Action> steps = phases[(int)phase];
        for (int i = 0; i < steps.Count; i++)
        {
            try
            {
                steps[i]();
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
    }
}
