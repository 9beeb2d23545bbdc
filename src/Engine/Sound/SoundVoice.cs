using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// One playing sound. The game's thread fills a free voice and hands it over by declaring it busy;
/// from then on it only sets parameters, until the audio thread gives the voice back.
/// </summary>
/// <param name="isOffline">Waits for samples, however long it takes.</param>
/// <param name="memory">Of whoever hears it.</param>
internal sealed class SoundVoice(bool isOffline, TakeMemory memory)
{
    /// <summary>A one-shot that cannot start within so many milliseconds is no longer worth playing.</summary>
    private const int MaxStartDelay = 120;

    /// <summary>One-pole smoothing of the level, per sample: 5 ms, too fast to hear and too slow to click.</summary>
    public const float LevelStep = 1f / 220;

    private const float Inaudible = 0.0001f;

    private readonly float[] levels = new float[SoundTracks.MaxLayers];
    private volatile bool isBusy;
    private SoundClip clip = null!;
    private Task<TakeOrder[]> speakers = null!;
    private TakeForm form;
    private double ownPitch = 1,
        bend = 1;
    private int delay;
    private long latestStart;
    private double position;
    private bool hasBegun;
    private bool hasComeRound;

    /// <summary>Two low-passes in a row for each ear.</summary>
    private (float First, float Second) dullLeft,
        dullRight;

    // The parameters. Each is one machine word, and the audio thread reads it once a block.
    public float Volume;
    public float Pitch;
    public float Intensity;
    public bool IsLoop;
    public bool IsPaused;
    public bool IsStopped;
    public bool KeepsVolume;
    public bool IsInFront;

    /// <summary>Of the low-passes that make it dull: 1 lets everything through.</summary>
    public float Openness;

    /// <summary>What the room gets of it, against its own volume.</summary>
    public float Room;

    /// <summary>Whose takes are played, where a clip has several speakers.</summary>
    public int Speaker;

    /// <summary>So much higher or lower a take may be than the last time, as a share.</summary>
    public float PitchVaries;

    /// <summary>Seconds in which a stopped sound dies away. Without any it ends at once, only not with a click.</summary>
    public float Release;

    public bool IsBusy => isBusy;

    public SoundClip Clip => clip;

    /// <summary>Counts the sounds that used this voice, so that a source notices when its own has been replaced.</summary>
    public int Generation { get; private set; }

    /// <summary>Where this voice was before the block that is mixed now, and how far it goes in a second.</summary>
    private (double Position, bool HasComeRound, double Speed) before;

    private SoundVoice? leader;
    private int leaderGeneration;
    private double ownSpeed;

    /// <summary>
    /// Before any voice is mixed: those that follow this one ask for it, whoever's turn comes first. One that starts while others are
    /// mixed has done it itself.
    /// </summary>
    public void BeginBlock() => before = (position, hasComeRound, Speed);

    /// <summary>Before it starts: its music runs beside that of another voice, bar by bar, and ends with it.</summary>
    public void Follow(SoundVoice? other)
    {
        leader = other;
        leaderGeneration = other?.Generation ?? 0;
    }

    /// <summary>On the game's thread, and only while the voice is free.</summary>
    public void Start(SoundClip newClip, float delaySeconds, float fromSeconds)
    {
        Generation++;
        clip = newClip;
        speakers = memory.Of(newClip);
        position = (int)(fromSeconds * SoundClip.Rate);
        hasComeRound = false;
        delay = (int)(delaySeconds * SoundClip.Rate);
        latestStart = Environment.TickCount64 + (long)(delaySeconds * 1000) + MaxStartDelay;
        hasBegun = false;
        ownPitch = bend = 1;
        IsPaused = false;
        IsStopped = false;
        Release = 0;
        dullLeft = dullRight = default;
        BeginBlock();
        isBusy = true;
    }

    /// <summary>On the audio thread: adds this sound to the block of left and right samples.</summary>
    /// <param name="room">One sample for each two of the block: what the room hears.</param>
    public void Mix(Span<float> block, Span<float> room)
    {
        if (leader != null && (!leader.IsBusy || leader.Generation != leaderGeneration))
        {
            IsStopped = true;
        }

        IsPaused = leader?.IsPaused ?? IsPaused;
        var isSilent = !hasBegun || levels[0] < Inaudible;
        if (isSilent && (IsStopped || IsPaused))
        {
            isBusy = !IsStopped;
            return;
        }

        var tracks = isOffline ? clip.Load() : clip.LoadedTracks;
        if (!hasBegun && !IsLoop && !isOffline && Environment.TickCount64 > latestStart)
        {
            isBusy = false;
            return;
        }

        var wait = Math.Min(delay, block.Length / 2);
        delay -= wait;
        if (delay == 0 && tracks != null && (isOffline || speakers.IsCompletedSuccessfully))
        {
            Begin(tracks);
            isBusy = Play(tracks, block[(wait * 2)..], room[wait..]);
        }
    }

    /// <summary>At full level from the first sample on: the attack is the character of a sound.</summary>
    private void Begin(SoundTracks tracks)
    {
        if (hasBegun)
        {
            return;
        }

        hasBegun = true;
        form = tracks.Layers > 0 ? new(0, Pitch, 0) : memory.Next(speakers.Result, Speaker, Pitch, PitchVaries);
        ownPitch = form.Speed / Pitch;
        for (var layer = 0; layer < levels.Length; layer++)
        {
            levels[layer] = Volume * Share(layer, tracks.Layers);
        }
    }

    private bool Play(SoundTracks tracks, Span<float> block, Span<float> room)
    {
        var wanted = IsPaused || IsStopped ? 0 : Volume;
        if (tracks.Layers > 0)
        {
            return PlayMusic(tracks, wanted, block);
        }

        ReadOnlySpan<short> samples = tracks[form.Take];
        bend = IsLoop ? 1 : 1 + (form.Bend * (1 - (2 * position * tracks.Channels / Math.Max(1, samples.Length))));
        return Read(samples, tracks.Channels, Speed, ref levels[0], wanted, block, room, ref position, IsLoop);
    }

    /// <summary>Section by section, each under the end of the one before it.</summary>
    private bool PlayMusic(SoundTracks tracks, float wanted, Span<float> block)
    {
        if (leader != null)
        {
            if (!leader.hasBegun)
            {
                return true;
            }

            (position, hasComeRound, ownSpeed) = leader.before;
        }

        while (block.Length > 0)
        {
            if (position >= (double)tracks.SectionLength * tracks.Steps)
            {
                if (!IsLoop)
                {
                    return false;
                }

                position -= (double)tracks.SectionLength * tracks.Steps;
                hasComeRound = true;
            }

            var step = (int)(position / tracks.SectionLength);
            var inside = position - ((double)step * tracks.SectionLength);
            var frames = Math.Min(block.Length / 2, (int)Math.Ceiling((tracks.SectionLength - inside) / Speed));
            var part = block[..(frames * 2)];
            for (var layer = 0; layer < tracks.Layers; layer++)
            {
                var share = wanted * Share(layer, tracks.Layers);
                var rate = (double)tracks.RateOf(layer) / SoundClip.Rate;
                if (step > 0 || hasComeRound)
                {
                    var before = tracks.Section(layer, step > 0 ? step - 1 : tracks.Steps - 1);
                    var (level, rest) = (levels[layer], (inside + tracks.SectionLength) * rate);
                    Read(before, tracks.Channels, Speed * rate, ref level, share, part, [], ref rest, loops: false);
                }

                var at = inside * rate;
                Read(
                    tracks.Section(layer, step),
                    tracks.Channels,
                    Speed * rate,
                    ref levels[layer],
                    share,
                    part,
                    [],
                    ref at,
                    loops: false
                );
            }

            position += frames * Speed;
            block = block[(frames * 2)..];
        }

        return true;
    }

    /// <summary>What has begun: for measuring.</summary>
    public TakeForm? Form => hasBegun ? form : null;

    private double Speed => leader != null ? ownSpeed : Math.Max(0.01, Pitch * ownPitch * bend);

    private float LevelStepNow =>
        IsStopped && Release > 0 ? Math.Min(LevelStep, -MathF.Log(Inaudible) / (Release * SoundClip.Rate)) : LevelStep;

    /// <summary>
    /// Layers join one after the other as the intensity grows from 0 to 1; the first always plays. Few are as loud as all of them, or
    /// a calm beginning would seem to come from next door.
    /// </summary>
    private float Share(int layer, int layers)
    {
        float power = 1;
        for (var other = 1; other < layers; other++)
        {
            power += Presence(other, layers) * Presence(other, layers);
        }

        return Presence(layer, layers) * MathF.Sqrt(Math.Max(1, layers) / power);
    }

    private float Presence(int layer, int layers) => layer == 0 ? 1 : Math.Clamp((Intensity * (layers - 1)) - layer + 1, 0, 1);

    /// <param name="room">Empty for music, which is in no room.</param>
    private bool Read(
        ReadOnlySpan<short> samples,
        int channels,
        double step,
        ref float level,
        float wanted,
        Span<float> block,
        Span<float> room,
        ref double position,
        bool loops
    )
    {
        const float scale = SoundMixer.Headroom / 32768;
        var length = samples.Length / channels;
        var levelStep = LevelStepNow;
        var openness = room.Length > 0 ? Openness : 1;
        var toRoom = Room / 2;
        var frames = MemoryMarshal.Cast<float, (float Left, float Right)>(block);
        for (var i = 0; i < frames.Length; i++)
        {
            if (position >= length)
            {
                if (!loops || length == 0)
                {
                    return false;
                }

                position -= length;
            }

            var index = (int)position;
            var part = (float)(position - index);
            level += (wanted - level) * levelStep;
            var left = At(samples, index, channels, 0, length, part) * level * scale;
            var right = channels == 1 ? left : At(samples, index, channels, 1, length, part) * level * scale;
            if (openness < 1)
            {
                left = Dull(left, ref dullLeft, openness);
                right = Dull(right, ref dullRight, openness);
            }

            frames[i].Left += left;
            frames[i].Right += right;
            if (i < room.Length)
            {
                room[i] += (left + right) * toRoom;
            }

            position += step;
        }

        return true;
    }

    private static float Dull(float sample, ref (float First, float Second) state, float openness)
    {
        state.First += (sample - state.First) * openness;
        state.Second += (state.First - state.Second) * openness;
        return state.Second;
    }

    /// <summary>Catmull-Rom interpolation over four samples: linear interpolation would dull bright sounds.</summary>
    private static float At(ReadOnlySpan<short> samples, int index, int channels, int channel, int length, float part)
    {
        float from = samples[(index * channels) + channel];
        if (part == 0)
        {
            return from;
        }

        float before = samples[(Math.Max(index - 1, 0) * channels) + channel];
        float to = samples[((index + 1 < length ? index + 1 : 0) * channels) + channel];
        float after = samples[((index + 2 < length ? index + 2 : 0) * channels) + channel];
        var slope = (to - before) * 0.5f;
        var bend = before - (2.5f * from) + (2 * to) - (0.5f * after);
        var twist = ((after - before) * 0.5f) + (1.5f * (from - to));
        return (((((twist * part) + bend) * part) + slope) * part) + from;
    }
}
