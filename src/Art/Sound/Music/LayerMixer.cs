using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Music;

/// <summary>
/// Collects the notes of one layer. In a loop, whatever rings on past the end sounds at the beginning, the hall included:
/// there is no seam to hide.
/// </summary>
public sealed class LayerMixer(double seconds, bool loops)
{
    private readonly Signal left = new(new float[(int)Math.Round(seconds * Signal.Rate)]);
    private readonly Signal right = new(new float[(int)Math.Round(seconds * Signal.Rate)]);
    private readonly Signal hall = new(new float[(int)Math.Round(seconds * Signal.Rate)]);

    public void Add(Signal note, double at, double place, double level, double hallLevel)
    {
        var angle = (place + 1) * Math.PI / 4;
        AddTo(left, note, at, level * Math.Cos(angle));
        AddTo(right, note, at, level * Math.Sin(angle));
        AddTo(hall, note, at, level * hallLevel);
    }

    public (Signal Left, Signal Right) Finish()
    {
        var (wetLeft, wetRight) = Reverb.Hall.Reverberate(hall);
        AddTo(left, wetLeft, 0, 1);
        AddTo(right, wetRight, 0, 1);
        return (left, right);
    }

    private void AddTo(Signal target, Signal source, double at, double level)
    {
        var position = (int)Math.Round(at * Signal.Rate);
        foreach (var sample in source.Samples)
        {
            if (position >= target.Length)
            {
                if (!loops)
                {
                    return;
                }
                position -= target.Length;
            }
            target.Samples[position++] += (float)(sample * level);
        }
    }
}
