using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>What runs while the screen is covered.</summary>
public interface TransitionActionDelegate
{
    void Begin();

    bool IsFinished();

    void End();
}

/// <summary>
/// The one layer that covers the screen: fades out, lets an action run, fades back in. In real time, so that it also ends while the game
/// stands still.
/// </summary>
public sealed partial class TransitionManager : ManualSingletonMono<TransitionManager>
{
    /// <summary>Half the length of a full fade, in seconds.</summary>
    public float SplashScreenFadingTime = 0.18f;

    private TransitionActionDelegate? action;
    private bool actionRuns;
    private bool fadingOut;
    private bool fadingIn;
    private double coveredUntil;

    /// <summary>How much the layer covers: 0 nothing, 1 everything.</summary>
    public float Cover { get; set; }

    /// <summary>Nothing is fading and nothing runs behind the layer.</summary>
    public bool IsIdle => !IsBusy && !fadingIn;

    /// <summary>Something runs behind the layer, or will as soon as it covers the screen.</summary>
    public bool IsBusy => action != null || fadingOut;

    /// <summary>This frame's share of a full fade. A frame that loads a scene is long; the fade should be seen all the same.</summary>
    private float FadeStep => Math.Min(Clock.RealDelta, 1f / 20f) / (2f * SplashScreenFadingTime);

    public void DoAction(TransitionActionDelegate newAction, bool fadeOutFirst)
    {
        action = newAction;
        actionRuns = false;
        fadingIn = false;
        fadingOut = fadeOutFirst;
        coveredUntil = 0;
        if (!fadeOutFirst)
        {
            BeginAction();
        }
    }

    /// <summary>Puts off the next fade-in, for an action that others will follow at once.</summary>
    public void StayCovered(float seconds) => coveredUntil = Clock.RealTime + seconds;

    protected override void Created()
    {
        base.Created();
        if (instance != this)
        {
            Object.Destroy();
            return;
        }

        Object.Root.SurvivesScenes = true;
    }

    protected override void Step()
    {
        StepPause();
        float part = FadeStep;
        if (fadingOut)
        {
            Cover = Math.Min(1f, Cover + part);
            if (Cover >= 1f)
            {
                fadingOut = false;
                BeginAction();
            }
        }
        else if (action != null && actionRuns)
        {
            if (action.IsFinished())
            {
                TransitionActionDelegate finished = action;
                action = null;
                fadingIn = true;
                finished.End();
            }
        }
        else if (fadingIn && Clock.RealTime >= coveredUntil)
        {
            Cover = Math.Max(0f, Cover - part);
            fadingIn = Cover > 0f;
        }
    }

    private void BeginAction()
    {
        if (action == null)
        {
            fadingIn = true;
            return;
        }

        actionRuns = true;
        action.Begin();
    }
}
