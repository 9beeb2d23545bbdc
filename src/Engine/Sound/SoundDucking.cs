using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// Everything else steps back while a shot sounds, as an ear does that a bang has deafened: so the shot stands out without being
/// louder, and what follows it is heard again at once.
/// </summary>
internal sealed class SoundDucking
{
    /// <summary>8 dB softer.</summary>
    private const float Least = 0.4f;

    /// <summary>The level of a shot from which others have stepped back as far as they do.</summary>
    private const float Loud = 0.12f;

    /// <summary>Shares per sample: down within 2 ms, back within a fifth of a second.</summary>
    private const float Attack = 1f / 90,
        Release = 1f / 5000;

    private readonly float[] gains = new float[RoomReverb.MaxFrames];
    private float level;

    /// <summary>Listens to the shots of a block.</summary>
    public void Follow(ReadOnlySpan<float> shots)
    {
        ReadOnlySpan<(float Left, float Right)> frames = MemoryMarshal.Cast<float, (float, float)>(shots);
        for (int i = 0; i < frames.Length; i++)
        {
            float peak = Math.Min(1f, Math.Max(Math.Abs(frames[i].Left), Math.Abs(frames[i].Right)) / Loud);
            level += (peak - level) * (peak > level ? Attack : Release);
            gains[i] = 1f - ((1f - Least) * level);
        }
    }

    public void Apply(Span<float> others)
    {
        for (int i = 0; i < others.Length; i++)
        {
            others[i] *= gains[i / 2];
        }
    }
}
