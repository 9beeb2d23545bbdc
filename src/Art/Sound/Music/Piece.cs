using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Music;

public delegate Signal Instrument(double hertz, double seconds, double force, Random random);

/// <summary>One line of a score and who plays it. Several players spread over the stage and never quite agree.</summary>
public sealed record Part(string Name, string Layer, Instrument Instrument, string Score)
{
    public double Level { get; init; } = 1;

    /// <summary>-1 is left, 1 is right.</summary>
    public double Place { get; init; }

    public int Players { get; init; } = 1;

    public double Hall { get; init; } = 0.3;

    /// <summary>Has tones above 9 kHz, for which its layer is kept at the full rate.</summary>
    public bool IsBright { get; init; }

    /// <summary>A voice of the harmony, watched by the rules of voice leading.</summary>
    public bool IsHarmony { get; init; }
}

/// <summary>A piece of music under the resource path that the game asks for.</summary>
public sealed record Piece(string Path, double BeatsPerMinute, int Bars, double Loudness, Part[] Parts)
{
    /// <summary>Whether the end leads back to the beginning; otherwise the last notes ring out.</summary>
    public bool Loops { get; init; } = true;

    /// <summary>One channel is enough for what only joins another piece.</summary>
    public bool IsBackground { get; init; }

    /// <summary>
    /// Long pieces are written in sections of so many bars, and only different ones are made and kept. No note is held from one
    /// section into the next.
    /// </summary>
    public int SectionBars { get; init; } = Bars;

    public int Sections => Bars / SectionBars;

    public double SecondsPerBeat => 60 / BeatsPerMinute;

    public double SectionSeconds => SectionBars * Notation.BeatsPerBar * SecondsPerBeat;

    /// <summary>In samples.</summary>
    public int SectionLength => (int)Math.Round(SectionSeconds * Signal.Rate);

    public double Seconds => Bars * Notation.BeatsPerBar * SecondsPerBeat;

    public string BarsOf(Part part, int section) => string.Join(" | ", Notation.Bars(part.Score).Skip(section * SectionBars).Take(SectionBars));

    /// <summary>Samples of a layer in a second: without treble, it needs half as many.</summary>
    public int RateOf(string layer) => Parts.Any(part => part.Layer == layer && part.IsBright) ? Signal.Rate : Signal.Rate / 2;

    public string[] Layers => [.. Parts.Select(part => part.Layer).Distinct()];
}
