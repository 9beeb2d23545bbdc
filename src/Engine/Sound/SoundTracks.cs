using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// The samples of a clip, left where they were read from disk. Before them stand the number of channels, whether the tracks
/// are layers, the number of tracks, and the samples of each. Two channels lie interleaved.
/// </summary>
public sealed class SoundTracks
{
    public const int MaxLayers = 4;

    private const int IntegersBeforeLengths = 3;

    private readonly byte[] bytes;
    private readonly int[] starts;

    public SoundTracks(byte[] bytes)
    {
        this.bytes = bytes;
        ReadOnlySpan<int> header = MemoryMarshal.Cast<byte, int>(bytes.AsSpan(0, bytes.Length / 4 * 4));
        Channels = header[0];
        IsLayered = header[1] != 0;
        starts = new int[header[2] + 1];
        starts[0] = (IntegersBeforeLengths + Count) * 2;
        for (int track = 0; track < Count; track++)
        {
            starts[track + 1] = starts[track] + header[IntegersBeforeLengths + track];
            Length = Math.Max(Length, (float)header[IntegersBeforeLengths + track] / Channels / SoundClip.Rate);
        }

        if (starts[^1] * 2 != bytes.Length)
        {
            throw new InvalidDataException("The samples of a sound are not complete.");
        }
    }

    public int Channels { get; }

    /// <summary>Whether the tracks run side by side; otherwise they are takes.</summary>
    public bool IsLayered { get; }

    public int Count => starts.Length - 1;

    /// <summary>Seconds of the longest track.</summary>
    public float Length { get; }

    public ReadOnlySpan<short> this[int track] => MemoryMarshal.Cast<byte, short>(bytes)[starts[track]..starts[track + 1]];

    public static byte[] Pack(int channels, bool areLayers, params IReadOnlyList<short[]> tracks)
    {
        int[] header = [channels, areLayers ? 1 : 0, tracks.Count, .. tracks.Select(track => track.Length)];
        byte[] bytes = new byte[(header.Length * 4) + (tracks.Sum(track => track.Length) * 2)];
        MemoryMarshal.AsBytes<int>(header).CopyTo(bytes);
        int start = header.Length * 4;
        foreach (short[] track in tracks)
        {
            MemoryMarshal.AsBytes<short>(track).CopyTo(bytes.AsSpan(start));
            start += track.Length * 2;
        }

        return bytes;
    }
}
