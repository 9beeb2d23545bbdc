using SableFen.Art.Sound.Synthesis;
using SableFen.Engine;

namespace SableFen.Art.Sound.Mastering;

/// <summary>Packed sounds as signals again, for whoever measures or hears them by themselves.</summary>
public static class Unpacking
{
    public static Signal Take(this SoundTracks tracks, int take, int channel) => Channel(tracks, tracks[take], channel);

    /// <summary>A layer of music as it sounds once the piece has come round.</summary>
    public static Signal Layer(this SoundTracks tracks, int layer, int channel)
    {
        var whole = new Signal(new float[tracks.SectionLength * tracks.Steps]);
        for (var step = 0; step < tracks.Steps; step++)
        {
            whole.AddWrapped(Channel(tracks, tracks.Section(layer, step), channel).FromRate(tracks.RateOf(layer)), step * tracks.SectionLength);
        }
        return whole;
    }

    private static Signal Channel(SoundTracks tracks, ReadOnlySpan<short> samples, int channel)
    {
        var signal = new Signal(new float[samples.Length / tracks.Channels]);
        for (var i = 0; i < signal.Length; i++)
        {
            signal.Samples[i] = samples[i * tracks.Channels + channel] / 32768f;
        }
        return signal;
    }
}
