using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// The samples of a clip, left where they were read from disk. Its tracks are takes, or sections of music: then a score says
/// for each layer which section follows which, so that one that comes again is kept once, and at which rate: few have treble.
/// Two channels lie interleaved.
/// Takes may have several speakers, who come in turn: of two speakers, the second has every other take.
/// </summary>
public sealed class SoundTracks
{
    public const int MaxLayers = 4;

    /// <summary>Channels, layers, samples from one section to the next, steps of the score, and tracks.</summary>
    private const int IntegersBeforeLengths = 5;

    private readonly byte[] bytes;
    private readonly int[] starts;
    private readonly int scoreStart;

    public SoundTracks(byte[] bytes)
    {
        this.bytes = bytes;
        ReadOnlySpan<int> header = Integers;
        Channels = header[0];
        Layers = header[1];
        SectionLength = header[2];
        Steps = header[3];
        starts = new int[header[4] + 1];
        scoreStart = IntegersBeforeLengths + Count;
        starts[0] = (scoreStart + (Layers * (Steps + 1))) * 2;
        for (int track = 0; track < Count; track++)
        {
            int samples = header[IntegersBeforeLengths + track];
            starts[track + 1] = starts[track] + samples;
            Length = Math.Max(Length, (float)samples / Channels / SoundClip.Rate);
        }

        if (starts[^1] * 2 != bytes.Length)
        {
            throw new InvalidDataException("The samples of a sound are not complete.");
        }

        if (Layers > 0)
        {
            Length = (float)SectionLength * Steps / SoundClip.Rate;
        }
    }

    public int Channels { get; }

    /// <summary>Layers of a piece of music, which run side by side. 0 when the tracks are takes.</summary>
    public int Layers { get; }

    /// <summary>
    /// Samples at <see cref="SoundClip.Rate"/> after which the next section begins. What a section has beyond them rings on over that
    /// one.
    /// </summary>
    public int SectionLength { get; }

    /// <summary>Sections that a layer plays one after the other. For takes: their speakers.</summary>
    public int Steps { get; }

    public int Count => starts.Length - 1;

    /// <summary>Seconds of the longest take, or of the whole piece.</summary>
    public float Length { get; }

    public ReadOnlySpan<short> this[int track] => MemoryMarshal.Cast<byte, short>(bytes)[starts[track]..starts[track + 1]];

    public ReadOnlySpan<short> Section(int layer, int step) => this[Integers[scoreStart + (layer * Steps) + step]];

    /// <summary>Samples of a layer in a second.</summary>
    public int RateOf(int layer) => Integers[scoreStart + (Layers * Steps) + layer];

    private ReadOnlySpan<int> Integers => MemoryMarshal.Cast<byte, int>(bytes);

    public static byte[] PackTakes(int channels, params IReadOnlyList<short[]> takes) => PackSpeakers(channels, 1, takes);

    /// <param name="speakers">Each has as many takes as the others.</param>
    public static byte[] PackSpeakers(int channels, int speakers, IReadOnlyList<short[]> takes) =>
        takes.Count % speakers == 0
            ? Pack(channels, 0, speakers, [], takes, [])
            : throw new ArgumentException($"{takes.Count} takes of {speakers} speakers.");

    /// <param name="score">For each layer, the sections that it plays.</param>
    /// <param name="rates">Of each layer, unless all are kept at <see cref="SoundClip.Rate"/>.</param>
    public static byte[] PackMusic(
        int channels,
        int sectionLength,
        int[][] score,
        IReadOnlyList<short[]> sections,
        int[]? rates = null
    ) => Pack(channels, sectionLength, score[0].Length, score, sections, rates ?? [.. score.Select(_ => SoundClip.Rate)]);

    private static byte[] Pack(
        int channels,
        int sectionLength,
        int steps,
        int[][] score,
        IReadOnlyList<short[]> tracks,
        int[] rates
    )
    {
        int[] header =
        [
            channels,
            score.Length,
            sectionLength,
            steps,
            tracks.Count,
            .. tracks.Select(track => track.Length),
            .. score.SelectMany(layer => layer),
            .. rates,
        ];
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
