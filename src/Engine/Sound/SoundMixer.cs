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
    private float[] alone = [];
    private float level = 1f,
        muting = 1f;

    /// <summary>
    /// Of everything but the sources that keep their volume. It is reached within some milliseconds, so that no step is heard.
    /// </summary>
    public float Volume { get; set; } = 1f;

    /// <summary>Plays on silently, as while the window is minimized.</summary>
    public bool IsMuted { get; set; }

    /// <summary>The lowest gain of the limiter within the last block; 1 when it had nothing to do.</summary>
    public float LimiterGain { get; private set; } = 1f;

    /// <summary>Told what each voice adds to a block, before the limiter: for measuring.</summary>
    public event Action<SoundClip, ReadOnlySpan<float>>? VoiceMixed;

    /// <param name="isOffline">
    /// Whoever renders does it at his own pace: voices wait for samples that are still being made, and no sound comes too late.
    /// </param>
    public SoundMixer(bool isOffline = false)
    {
        for (var i = 0; i < Voices; i++)
        {
            voices[i] = new SoundVoice(isOffline);
        }
    }

    /// <summary>Fills the block with left and right samples between -1 and 1.</summary>
    public void Render(Span<float> block)
    {
        block.Clear();
        Mix(block, keepingVolume: false);
        Scale(block, ref level, Volume);
        Mix(block, keepingVolume: true);
        Scale(block, ref muting, IsMuted ? 0f : 1f);
        LimiterGain = 1f;
        foreach (ref var frame in MemoryMarshal.Cast<float, (float Left, float Right)>(block))
        {
            limiter.Process(ref frame.Left, ref frame.Right);
            LimiterGain = Math.Min(LimiterGain, limiter.Gain);
        }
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

    private void Mix(Span<float> block, bool keepingVolume)
    {
        foreach (var voice in voices)
        {
            if (!voice.IsBusy || voice.KeepsVolume != keepingVolume)
            {
                continue;
            }

            if (VoiceMixed == null)
            {
                voice.Mix(block);
            }
            else
            {
                MixAlone(voice, block);
            }
        }
    }

    private void MixAlone(SoundVoice voice, Span<float> block)
    {
        if (alone.Length < block.Length)
        {
            alone = new float[block.Length];
        }

        Span<float> own = alone.AsSpan(0, block.Length);
        own.Clear();
        SoundClip clip = voice.Clip;
        voice.Mix(own);
        for (int i = 0; i < own.Length; i++)
        {
            block[i] += own[i];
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

    public void StopAll()
    {
        foreach (var voice in voices)
        {
            voice.IsStopped = true;
        }
    }
}
