using System.Text;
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

    /// <summary>A voice of the harmony, watched by the rules of voice leading.</summary>
    public bool IsHarmony { get; init; }
}

public sealed record Piece(string Name, double BeatsPerMinute, int Bars, double Loudness, string Form, Part[] Parts)
{
    public double SecondsPerBeat => 60 / BeatsPerMinute;

    public double Seconds => Bars * Notation.BeatsPerBar * SecondsPerBeat;

    public string[] Layers => [.. Parts.Select(part => part.Layer).Distinct()];

    public string Print()
    {
        const int barsPerLine = 4;
        var text = new StringBuilder();
        text.AppendLine($"{Name}: {BeatsPerMinute} beats a minute, {Bars} bars, {Seconds:0.0} s. {Form}");
        for (var first = 0; first < Bars; first += barsPerLine)
        {
            text.AppendLine().AppendLine($"  bars {first + 1} to {Math.Min(Bars, first + barsPerLine)}");
            var lines = Parts.Select(part => Notation.Bars(part.Score).Skip(first).Take(barsPerLine).ToArray()).ToArray();
            var widths = Enumerable.Range(0, lines[0].Length).Select(bar => lines.Max(line => line[bar].Length)).ToArray();
            for (var i = 0; i < Parts.Length; i++)
            {
                var bars = lines[i].Select((bar, index) => bar.PadRight(widths[index]));
                text.AppendLine($"  {Parts[i].Name,-12} | {string.Join(" | ", bars)} |");
            }
        }
        return text.ToString();
    }
}
