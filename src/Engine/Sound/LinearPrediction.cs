using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// Packed sounds for storage: of each sample only its distance from the straight line through the two before it, which a zip file
/// takes into half the room. Nothing is lost, and both ways work in place.
/// </summary>
public static class LinearPrediction
{
    public static byte[] Encode(byte[] tracks)
    {
        Span<short> samples = MemoryMarshal.Cast<byte, short>(tracks.AsSpan());
        int channels = ChannelsOf(samples);
        for (int i = samples.Length - 1; i >= 2 * channels; i--)
        {
            int distance = (short)(samples[i] - Next(samples, i, channels));
            samples[i] = (short)((distance << 1) ^ (distance >> 15)); // Small ones of either sign have an empty upper byte.
        }

        return tracks;
    }

    public static byte[] Decode(byte[] stored)
    {
        Span<short> samples = MemoryMarshal.Cast<byte, short>(stored.AsSpan());
        int channels = ChannelsOf(samples);
        for (int i = 2 * channels; i < samples.Length; i++)
        {
            int distance = ((ushort)samples[i] >> 1) ^ -(samples[i] & 1);
            samples[i] = (short)(distance + Next(samples, i, channels));
        }

        return stored;
    }

    /// <summary>The first number of <see cref="SoundTracks"/>, which stays as it is.</summary>
    private static int ChannelsOf(ReadOnlySpan<short> samples) => samples[0];

    private static int Next(ReadOnlySpan<short> samples, int i, int channels) =>
        2 * samples[i - channels] - samples[i - 2 * channels];
}
