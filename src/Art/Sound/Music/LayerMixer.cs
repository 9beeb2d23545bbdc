using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Music;

/// <summary>Collects the notes of one layer. They ring on past its end, and the hall with them.</summary>
public sealed class LayerMixer(double seconds)
{
    /// <summary>16-bit samples know nothing softer.</summary>
    private const float Silence = 0.0001f;

    /// <summary>Seconds of room for what rings on. A signal that has to grow is copied each time.</summary>
    private const double Room = 2;

    private readonly Signal left = new(seconds + Room);
    private readonly Signal right = new(seconds + Room);
    private readonly Signal hall = new(seconds + Room);

    public void Add(Signal note, double at, double place, double level, double hallLevel)
    {
        var angle = (place + 1) * Math.PI / 4;
        left.Add(note, at, level * Math.Cos(angle));
        right.Add(note, at, level * Math.Sin(angle));
        hall.Add(note, at, level * hallLevel);
    }

    public (Signal Left, Signal Right) Finish()
    {
        var (heardLeft, heardRight) = Reverb.Hall.Reverberate(hall); // Longer than what is added, so neither is copied.
        heardLeft.Add(left);
        heardRight.Add(right);
        var end = Math.Max(EndOf(heardLeft), EndOf(heardRight));
        return (heardLeft.Cut(end).Fade(0, 0.05), heardRight.Cut(end).Fade(0, 0.05));
    }

    private double EndOf(Signal channel) => Math.Max(seconds, (Array.FindLastIndex(channel.Samples, sample => Math.Abs(sample) > Silence) + 1.0) / Signal.Rate);
}
