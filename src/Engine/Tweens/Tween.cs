namespace SableFen.Engine;

public enum TweenStyle
{
    Once,
    Loop,
    PingPong,
}

/// <summary>
/// Moves something of its object from one value to another. It plays while it is on, switches itself off at the end, and can be
/// played again. Put it on a template and switch it on, or take it with <see cref="Of{T}"/> and play it.
/// </summary>
public abstract class Tween : Component
{
    private float waited;
    private float elapsed;
    private bool backwards;
    private bool begun;

    public float Delay { get; set; }

    public float Duration { get; set; } = 1f;

    public Ease Ease { get; set; }

    /// <summary>A custom curve instead of the ease: normalised time to progress.</summary>
    public Func<float, float>? Curve { get; set; }

    public TweenStyle Style { get; set; }

    /// <summary>Tweens that are played together bear the same number.</summary>
    public int Group { get; set; }

    /// <summary>Goes on while the game's time stands still. Menus move also in a paused battle.</summary>
    public bool IsRealTime { get; set; } = true;

    /// <summary>The one thing to do at the end; another replaces it, also while it plays.</summary>
    public Action? Ended { get; set; }

    /// <summary>A method called by name at the end: of this object when no other is given.</summary>
    public string EndMethod { get; set; } = "";

    public SceneObject? EndTarget { get; set; }

    public bool IsPlaying => IsActiveAndEnabled;

    /// <summary>0 at the beginning, 1 at the end.</summary>
    public float Progress => Duration <= 0f ? (backwards ? 0f : 1f) : Math.Clamp(elapsed / Duration, 0f, 1f);

    /// <summary>The object's tween of this kind, made when it has none, stopped and ready to be set.</summary>
    public static T Of<T>(SceneObject target)
        where T : Tween, new()
    {
        T tween = target.Get<T>() ?? target.Add<T>(made => made.On = false);
        tween.On = false;
        tween.Ended = null;
        return tween;
    }

    /// <summary>Plays every tween of the group below an object from its beginning.</summary>
    public static void PlayAll(SceneObject target, int group = 0)
    {
        foreach (Tween tween in target.GetAllBelow<Tween>(hidden: true))
        {
            if (tween.Group == group)
            {
                tween.ResetToBeginning();
                tween.PlayForward();
            }
        }
    }

    /// <summary>Back to the first value and the full delay, playing or not.</summary>
    public void ResetToBeginning()
    {
        waited = elapsed = 0f;
        backwards = false;
        begun = true;
        Apply(0f);
    }

    /// <summary>On towards the end, from where it is.</summary>
    public void PlayForward() => Play(towardsStart: false);

    /// <summary>Back towards the beginning, from where it is.</summary>
    public void PlayBack() => Play(towardsStart: true);

    /// <summary>Applies the value at eased progress t.</summary>
    protected abstract void Show(float t);

    protected internal override void Enabled()
    {
        if (!begun)
        {
            begun = true;
            Apply(0f);
        }
    }

    protected internal override void Step()
    {
        float time = IsRealTime ? Clock.RealDelta : Clock.Delta;
        if (waited < Delay)
        {
            waited += time;
            if (waited < Delay)
            {
                return;
            }

            time = waited - Delay;
        }

        elapsed += backwards ? -time : time;
        bool over = backwards ? elapsed <= 0f : elapsed >= Duration;
        if (over && Style == TweenStyle.Loop && Duration > 0f)
        {
            elapsed = (elapsed % Duration + Duration) % Duration;
            over = false;
        }
        else if (over && Style == TweenStyle.PingPong && Duration > 0f)
        {
            elapsed = backwards ? Math.Min(Duration, -elapsed) : Math.Max(0f, 2f * Duration - elapsed);
            backwards = !backwards;
            over = false;
        }

        Apply(Progress);
        if (over)
        {
            elapsed = backwards ? 0f : Duration;
            Finish();
        }
    }

    private void Play(bool towardsStart)
    {
        backwards = towardsStart;
        begun = true;
        On = true;
    }

    private void Apply(float time) => Show(Curve?.Invoke(time) ?? Ease.At(time));

    private void Finish()
    {
        On = false;
        Action? ended = Ended;
        ended?.Invoke();
        if (EndMethod.Length > 0)
        {
            (EndTarget.OrNone() ?? Object).Send(EndMethod);
        }
    }
}
