namespace SableFen.Engine;

/// <summary>
/// A short scene over time: calls at moments, and values driven over spans. It plays once, or again and again,
/// and says when it has ended.
/// </summary>
public sealed class Timeline : Component, IAnimated
{
    private readonly List<Cue> cues = [];
    private float duration;

    /// <summary>In seconds. Unless set, it reaches to the end of the last cue.</summary>
    public float Duration
    {
        get =>
            duration > 0 ? duration
            : cues.Count == 0 ? 0
            : cues.Max(static cue => cue.To);
        set => duration = value;
    }

    public float Time { get; private set; }

    public float Speed { get; set; } = 1;

    public bool Loops { get; set; }

    public bool PlaysAtStart { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Calls once when playing passes this moment.</summary>
    public Timeline At(float time, Action call)
    {
        cues.Add(new Cue(time, time, _ => call()));
        return this;
    }

    /// <summary>Calls in every frame of the span, with 0 at its beginning and 1 at its end.</summary>
    public Timeline During(float from, float to, Action<float> apply)
    {
        cues.Add(new Cue(from, to, apply));
        return this;
    }

    public void Play(float from = 0)
    {
        Time = from;
        IsPlaying = true;
    }

    protected internal override void Enabled()
    {
        AnimationClock.Current.Add(this);
        if (PlaysAtStart)
        {
            Play();
        }
    }

    protected internal override void Disabled() => AnimationClock.Current.Remove(this);

    void IAnimated.Advance(float seconds)
    {
        if (!IsPlaying)
        {
            return;
        }

        float before = Time,
            end = Duration;
        Time = MathF.Min(Time + seconds * Speed, end);
        bool ends = Time >= end;
        for (int i = 0; i < cues.Count && IsPlaying; i++)
        {
            Cue cue = cues[i];
            if (cue.From < Time || (ends && cue.From <= Time))
            {
                if (cue.To > before || (cue.To == before && cue.From == before))
                {
                    cue.Apply(cue.To > cue.From ? Math.Clamp((Time - cue.From) / (cue.To - cue.From), 0, 1) : 1);
                }
            }
        }

        if (ends && IsPlaying)
        {
            Time = Loops ? 0 : end;
            IsPlaying = Loops && end > 0;
        }
    }

    private readonly record struct Cue(float From, float To, Action<float> Apply);
}
