using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// Adds up everything that sounds, sample by sample, and keeps the sum below clipping. The game's thread starts voices,
/// the audio thread asks for blocks; neither ever waits for the other.
/// </summary>
public sealed class SoundMixer
{
    /// <summary>Each sound is mastered close to full scale. 3 dB leave room for what sounds together.</summary>
    public const float Headroom = 0.71f;

    private const int Voices = 96;

    private readonly SoundVoice[] voices = new SoundVoice[Voices];
    private readonly SoundLimiter limiter = new();
    private readonly float[] sent = new float[RoomReverb.MaxFrames],
        answer = new float[RoomReverb.MaxFrames * 2],
        behind = new float[RoomReverb.MaxFrames * 2],
        alone = new float[RoomReverb.MaxFrames * 2];
    private readonly SoundDucking ducking = new();
    private readonly TakeMemory memory = new();
    private readonly bool isOffline;
    private RoomReverb? heardRoom;
    private float level = 1f,
        muting = 1f;

    /// <summary>
    /// Of everything but the sources that keep their volume. It is reached within some milliseconds, so that no step is heard.
    /// </summary>
    public float Volume { get; set; } = 1f;

    /// <summary>Answers to what its sources send there, as soon as it is made; none in most menus.</summary>
    public Task<RoomReverb>? Room { get; set; }

    /// <summary>Plays on silently, as while the window is minimized.</summary>
    public bool IsMuted { get; set; }

    /// <summary>The lowest gain of the limiter within the last block; 1 when it had nothing to do.</summary>
    public float LimiterGain { get; private set; } = 1f;

    /// <summary>Told what each voice adds to a block, before the limiter: for measuring.</summary>
    public event Action<SoundClip, ReadOnlySpan<float>>? VoiceMixed;

    /// <summary>Told of what begins, while somebody asks for <see cref="VoiceMixed"/>.</summary>
    public event Action<SoundClip, TakeForm>? VoiceBegan;

    /// <summary>The same of the room's answer.</summary>
    public event Action<ReadOnlySpan<float>>? RoomMixed;

    /// <param name="isOffline">
    /// Whoever renders does it at his own pace: voices wait for samples that are still being made, and no sound comes too late.
    /// </param>
    public SoundMixer(bool isOffline = false)
    {
        this.isOffline = isOffline;
        for (var i = 0; i < Voices; i++)
        {
            voices[i] = new SoundVoice(isOffline, memory);
        }
    }

    /// <summary>Fills the block with left and right samples between -1 and 1.</summary>
    public void Render(Span<float> block)
    {
        block.Clear();
        LimiterGain = 1f;
        for (int start = 0; start < block.Length; start += RoomReverb.MaxFrames * 2)
        {
            RenderPart(block.Slice(start, Math.Min(RoomReverb.MaxFrames * 2, block.Length - start)));
        }
    }

    private void RenderPart(Span<float> block)
    {
        Span<float> toRoom = sent.AsSpan(0, block.Length / 2);
        toRoom.Clear();
        foreach (SoundVoice voice in voices)
        {
            if (voice.IsBusy)
            {
                voice.BeginBlock();
            }
        }

        Span<float> others = behind.AsSpan(0, block.Length);
        others.Clear();
        Mix(block, toRoom, voice => voice.IsInFront);
        ducking.Follow(block);
        Mix(others, toRoom, voice => !voice.IsInFront && !voice.KeepsVolume);
        ducking.Apply(others);
        for (int i = 0; i < block.Length; i++)
        {
            block[i] += others[i];
        }

        AddRoom(toRoom, block);
        Scale(block, ref level, Volume);
        Mix(block, toRoom, voice => voice.KeepsVolume);
        Scale(block, ref muting, IsMuted ? 0f : 1f);
        foreach (ref var frame in MemoryMarshal.Cast<float, (float Left, float Right)>(block))
        {
            limiter.Process(ref frame.Left, ref frame.Right);
            LimiterGain = Math.Min(LimiterGain, limiter.Gain);
        }

        memory.Pass(block.Length / 2);
    }

    /// <summary>A room that is left rings out within this block, so that no step is heard.</summary>
    private void AddRoom(Span<float> toRoom, Span<float> block)
    {
        RoomReverb? wanted = Room is { } room && (isOffline || room.IsCompletedSuccessfully) ? room.Result : null;
        if (heardRoom != null)
        {
            Span<float> heard = answer.AsSpan(0, block.Length);
            heard.Clear();
            heardRoom.Process(toRoom, heard);
            float fade = heardRoom == wanted ? 0f : 1f / heard.Length;
            for (int i = 0; i < heard.Length; i++)
            {
                heard[i] *= 1f - (fade * i);
                block[i] += heard[i];
            }

            RoomMixed?.Invoke(heard);
        }

        heardRoom = wanted;
    }

    private static void Scale(Span<float> block, ref float level, float wanted)
    {
        foreach (ref var frame in MemoryMarshal.Cast<float, (float Left, float Right)>(block))
        {
            level += (wanted - level) * SoundVoice.LevelStep;
            frame.Left *= level;
            frame.Right *= level;
        }
    }

    private void Mix(Span<float> block, Span<float> toRoom, Predicate<SoundVoice> which)
    {
        foreach (var voice in voices)
        {
            if (!voice.IsBusy || !which(voice))
            {
                continue;
            }

            if (VoiceMixed == null)
            {
                voice.Mix(block, toRoom);
            }
            else
            {
                MixAlone(voice, block, toRoom);
            }
        }
    }

    private void MixAlone(SoundVoice voice, Span<float> block, Span<float> toRoom)
    {
        Span<float> own = alone.AsSpan(0, block.Length);
        own.Clear();
        SoundClip clip = voice.Clip;
        bool hadBegun = voice.Form != null;
        voice.Mix(own, toRoom);
        for (int i = 0; i < own.Length; i++)
        {
            block[i] += own[i];
        }

        if (!hadBegun && voice.Form is { } form)
        {
            VoiceBegan?.Invoke(clip, form);
        }

        if (voice is { IsInFront: false, KeepsVolume: false })
        {
            ducking.Apply(own);
        }

        VoiceMixed!(clip, own);
    }

    /// <summary>No device will ever ask for a block, so no voice comes to its end.</summary>
    internal bool IsUnheard { get; set; }

    internal bool Plays(SoundClip clip) => !IsUnheard && Array.Exists(voices, voice => voice.IsBusy && voice.Clip == clip);

    /// <summary>A voice nobody uses, or null when all sound: one more would hardly be heard.</summary>
    internal SoundVoice? FreeVoice()
    {
        foreach (var voice in voices)
        {
            if (!voice.IsBusy)
            {
                return voice;
            }
        }

        return null;
    }
}
