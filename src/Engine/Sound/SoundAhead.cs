namespace SableFen.Engine;

/// <summary>
/// Stands between mixer and device. Before a moment in which no managed thread can run, it takes sound out of the mixer ahead of
/// time. The device plays that from native memory, and the mixer fades in where it ends.
/// </summary>
public sealed class SoundAhead
{
    private const int Channels = 2,
        CrossFade = SoundClip.Rate / 20;

    /// <summary>More than such a moment takes on a slow machine.</summary>
    public const int Frames = SoundClip.Rate * 6 / 10;

    private readonly float[] samples = new float[Frames * Channels];
    private volatile bool isWanted;
    private int position = Frames * Channels;

    /// <summary>Has the audio thread take sound the next time that it asks, which sets this back.</summary>
    public bool IsWanted
    {
        get => isWanted;
        set => isWanted = value;
    }

    /// <summary>On the audio thread.</summary>
    public void Fill(SoundMixer mixer, Span<float> block)
    {
        if (isWanted && position == samples.Length)
        {
            mixer.Render(samples);
            position = 0;
            isWanted = false;
        }

        int count = Math.Min(block.Length, samples.Length - position);
        samples.AsSpan(position, count).CopyTo(block);
        position += count;
        mixer.Render(block[count..]);
    }

    /// <summary>While the audio thread does not ask: what is to be played without it. Its end fades out, as <see cref="Fill"/> fades in.</summary>
    public float[] Split()
    {
        float[] first = samples[position..];
        for (int i = Math.Max(position, samples.Length - (CrossFade * Channels)); i < samples.Length; i++)
        {
            first[i - position] *= (float)(samples.Length - i) / (CrossFade * Channels);
        }

        for (int i = 0; i < first.Length; i++)
        {
            samples[position + i] -= first[i];
        }

        return first;
    }

    /// <summary>While the audio thread does not ask: so much has been heard without it.</summary>
    public void Skip(double seconds) =>
        position = Math.Min(samples.Length, position + ((int)(seconds * SoundClip.Rate) * Channels));
}
