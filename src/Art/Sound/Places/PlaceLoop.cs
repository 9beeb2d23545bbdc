using SableFen.Art.Sound.Mastering;
using SableFen.Art.Sound.Synthesis;
using SableFen.Engine;

namespace SableFen.Art.Sound.Places;

/// <summary>What is always heard at a place. Its end leads into its beginning, and each ear has its own half, so it lies all around.</summary>
/// <param name="Make">One channel, as long as the loop.</param>
public sealed record PlaceLoop(string Path, Func<Random, Signal> Make)
{
    public const double Seconds = 20;

    /// <summary>In LUFS, which the mix makes 3 softer: to be missed when it is gone, and not to be noticed while it is there.</summary>
    public double Loudness { get; init; } = -35;

    /// <summary>Seconds over which the end of a rushing sound goes over into its beginning.</summary>
    private const double Seam = 2.5;

    /// <param name="make">Makes as many seconds as it is told.</param>
    public static Signal Seamless(Func<double, Signal> make) => Loop.Seamless(Seconds, Seam, make);

    /// <summary>Things that happen within the loop. What rings on past its end is heard at its beginning.</summary>
    public static Signal Wrap(Signal events) => new Signal(Seconds).AddWrapped(events);

    public byte[] Pack()
    {
        Signal[] ears = [.. Enumerable.Range(1, 2).Select(ear => Make(new Random(ear)))];
        var gain = Math.Pow(10, (Loudness - Mastering.Loudness.Measure(ears).Integrated) / 20);
        Array.ForEach(ears, ear => ear.Gain(gain));
        return SoundTracks.PackTakes(2, ears[0].ToSamples(ears[1]));
    }
}
