namespace SableFen.Engine;

/// <summary>How one clip plays on one figure.</summary>
public sealed class ClipState
{
    internal ClipState(string name, Clip clip, ClipPlayer player)
    {
        Name = name;
        Clip = clip;
        Player = player;
    }

    public string Name { get; }

    public Clip Clip { get; }

    /// <summary>Higher layers cover lower ones, as far as their weight goes.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Player.LayersChanged();
            }
        }
    }

    public WrapMode Wrap { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>Game seconds since its beginning. Loops go on counting.</summary>
    public float Time { get; set; }

    public float NormalizedTime
    {
        get => Time / Length;
        set => Time = value * Length;
    }

    public float Length => Clip.Seconds;

    /// <summary>0 does not show, 1 shows fully.</summary>
    public float Weight { get; set; }

    public bool IsPlaying { get; set; }

    /// <summary>The bones it moves; none means all.</summary>
    public BoneMask? Mask { get; set; }

    internal ClipPlayer Player { get; }

    /// <summary>Queued clips play on a copy, so that a clip can follow itself. Copies go when they end.</summary>
    internal bool IsCopy { get; init; }

    internal float TargetWeight { get; set; }

    /// <summary>Weight a second; 0 when it does not change.</summary>
    internal float FadeSpeed { get; set; }

    internal WrapMode EffectiveWrap =>
        Wrap != WrapMode.Default ? Wrap
        : Clip.Wrap != WrapMode.Default ? Clip.Wrap
        : Player.Wrap != WrapMode.Default ? Player.Wrap
        : WrapMode.Once;

    /// <summary>Its time, wrapped into the clip.</summary>
    internal float ClipTime
    {
        get
        {
            float length = Length;
            switch (EffectiveWrap)
            {
                case WrapMode.Loop:
                    return Time - MathF.Floor(Time / length) * length;
                case WrapMode.PingPong:
                    float there = Time - MathF.Floor(Time / (length * 2)) * length * 2;
                    return there <= length ? there : length * 2 - there;
                default:
                    return Math.Clamp(Time, 0, length);
            }
        }
    }

    internal void FadeTo(float weight, float seconds)
    {
        TargetWeight = weight;
        if (seconds <= 0 || Weight == weight)
        {
            FadeSpeed = 0;
            Weight = weight;
            return;
        }

        FadeSpeed = MathF.Abs(weight - Weight) / seconds;
    }

    internal void Stop()
    {
        IsPlaying = false;
        Time = 0;
        Weight = 0;
        FadeSpeed = 0;
    }
}
