namespace SableFen.Engine;

/// <summary>
/// Plays one clip at a time, equally loud from everywhere. Keeps its own time by the run's real clock, so that it starts,
/// ends and answers the same with an audio device, without one and in headless runs.
/// </summary>
public sealed class SoundSource : Component
{
    private SoundClip? clip;
    private float volume = 1;
    private float pitch = 1;
    private float intensity = 1;
    private bool loop;
    private SoundVoice? voice;
    private int generation;
    private bool isStarted;
    private bool isPaused;
    private double position;
    private double delay;
    private double lastUpdate;

    /// <summary>Another clip ends the one that plays.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (clip != value)
            {
                Stop();
                clip = value;
            }
        }
    }

    /// <summary>0 is silent, 1 as recorded.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            ApplyParameters();
        }
    }

    /// <summary>It plays on unheard, and keeps its volume for later.</summary>
    public bool IsMuted
    {
        get;
        set
        {
            field = value;
            ApplyParameters();
        }
    }

    /// <summary>It stays as loud as it is while <see cref="SoundOutput.Volume"/> fades all others.</summary>
    public bool KeepsVolume
    {
        get;
        set
        {
            field = value;
            ApplyParameters();
        }
    }

    /// <summary>Others step back while it sounds, as they do for any <see cref="SoundClip.IsInFront"/>.</summary>
    public bool IsInFront
    {
        get;
        set
        {
            field = value;
            ApplyParameters();
        }
    }

    /// <summary>2 is twice as fast and an octave higher.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            CatchUp();
            pitch = Math.Clamp(value, 0.1f, 4);
            ApplyParameters();
        }
    }

    /// <summary>How many layers of a layered clip are heard: from the first alone at 0 to all at 1.</summary>
    public float Intensity
    {
        get => intensity;
        set
        {
            intensity = Math.Clamp(value, 0, 1);
            ApplyParameters();
        }
    }

    /// <summary>In hertz: higher tones are lost on the way from far away. None are unless it is set.</summary>
    public float Cutoff
    {
        get;
        set
        {
            field = value;
            ApplyParameters();
        }
    } = float.PositiveInfinity;

    /// <summary>How much of it the room gets, against its volume.</summary>
    public float Room
    {
        get;
        set
        {
            field = value;
            ApplyParameters();
        }
    }

    /// <summary>Its music runs beside that of another source, from the same bar on, and ends with it. Set it before it is played.</summary>
    public SoundSource? Follows { get; set; }

    /// <summary>Whose takes are played, where the clip has several speakers. Set it before it is played.</summary>
    public int Speaker { get; set; }

    /// <summary>
    /// By so much, as a share, its takes are played faster or slower each time, so that none comes back as it was. Its own time doesn't
    /// follow that: it is not for sounds whose end somebody waits for.
    /// </summary>
    public float PitchVaries { get; set; }

    public bool Loop
    {
        get => loop;
        set
        {
            CatchUp();
            loop = value;
            ApplyParameters();
        }
    }

    /// <summary>True from the start, its delay included, to the end of the clip; false while paused.</summary>
    public bool IsPlaying
    {
        get
        {
            CatchUp();
            return isStarted && !isPaused;
        }
    }

    /// <summary>Seconds of the clip that have been played.</summary>
    public float PlayedSeconds
    {
        get
        {
            CatchUp();
            return (float)position;
        }
    }

    /// <summary>From the beginning or a later moment, or on from where it was paused.</summary>
    public void Play(float delaySeconds = 0, float fromSeconds = 0)
    {
        if (clip == null || !IsActiveAndEnabled)
        {
            return;
        }

        if (isPaused)
        {
            Resume();
            return;
        }

        Stop();
        isStarted = true;
        position = fromSeconds;
        delay = Math.Max(0, delaySeconds);
        lastUpdate = Clock.AwakeTime;
        voice = SoundOutput.Mixer?.FreeVoice();
        if (voice != null)
        {
            clip.Prepare();
            ApplyParameters(voice);
            voice.Follow(Follows?.OwnVoice);
            voice.Start(clip, (float)delay, fromSeconds);
            generation = voice.Generation;
        }
    }

    public void Pause()
    {
        CatchUp();
        isPaused = isStarted;
        if (OwnVoice is { } own)
        {
            own.IsPaused = true;
        }
    }

    /// <summary>Does nothing unless it is paused.</summary>
    public void Resume()
    {
        CatchUp();
        isPaused = false;
        if (OwnVoice is { } own)
        {
            own.IsPaused = false;
        }
    }

    /// <param name="fadeSeconds">It dies away by itself, while this source may already play something else.</param>
    public void Stop(float fadeSeconds = 0)
    {
        isStarted = false;
        isPaused = false;
        position = 0;
        if (OwnVoice is { } own)
        {
            own.Release = fadeSeconds;
            own.IsStopped = true;
        }

        voice = null;
    }

    protected internal override void Disabled() => Stop();

    /// <summary>The mixer may have given the voice to another source after this one's sound ended.</summary>
    private SoundVoice? OwnVoice => voice != null && voice.Generation == generation && voice.IsBusy ? voice : null;

    private void ApplyParameters()
    {
        if (OwnVoice is { } own)
        {
            ApplyParameters(own);
        }
    }

    private void ApplyParameters(SoundVoice own)
    {
        own.Volume = IsMuted ? 0f : volume;
        own.Pitch = pitch;
        own.Intensity = intensity;
        own.IsLoop = loop;
        own.KeepsVolume = KeepsVolume;
        own.IsInFront = IsInFront || clip!.IsInFront;
        own.Openness = 1f - MathF.Exp(-MathF.Tau * Cutoff / SoundClip.Rate);
        own.Room = Room;
        own.Speaker = Speaker;
        own.PitchVaries = PitchVaries;
    }

    /// <summary>Moves on by the time since somebody last asked.</summary>
    private void CatchUp()
    {
        var now = Clock.AwakeTime;
        var passed = now - lastUpdate;
        lastUpdate = now;
        if (!isStarted || isPaused)
        {
            return;
        }

        var waited = Math.Min(delay, passed);
        delay -= waited;
        position += (passed - waited) * pitch;
        if (!loop && position > 0 && clip!.LengthSoFar is > 0 and var length && position >= length)
        {
            isStarted = false;
            position = 0;
        }
    }
}
