using SableFen.Art.Sound.Mastering;
using SableFen.Art.Sound.Synthesis;
using SableFen.Engine;

namespace SableFen.Art.Sound.Music;

/// <summary>
/// Turns a piece into sound, layer by layer and section by section. A section that comes again is played once. All share one
/// gain, so the layers add up to the written balance.
/// </summary>
public static class MusicRenderer
{
    /// <summary>No note is played twice alike within so many.</summary>
    private const int Takes = 4;

    /// <summary>Its noise lies at -83 dB, 60 below the music.</summary>
    private const int Grain = 8;

    public static byte[] Render(Piece piece)
    {
        var sections = new List<(Signal Left, Signal Right)>();
        int[][] score = [.. piece.Layers.Select(Play)];
        var gain = Math.Pow(10, (piece.Loudness - LoudnessOf(piece, score, sections)) / 20);

        // A piece is as large as all else that the game holds, so each section is let go as soon as it is written.
        var unwritten = new Queue<(Signal Left, Signal Right)>(sections);
        sections.Clear();
        short[][] written = [.. Enumerable.Range(0, unwritten.Count).Select(_ => Write(unwritten.Dequeue()))];
        return SoundTracks.PackMusic(piece.IsBackground ? 1 : 2, piece.SectionLength, score, written, [.. piece.Layers.Select(piece.RateOf)]);

        short[] Write((Signal Left, Signal Right) section)
        {
            ArtWorkers.CollectLargeArrays();
            return piece.IsBackground
                ? section.Left.Add(section.Right).Gain(gain / 2).ToSamples(grain: Grain)
                : section.Left.Gain(gain).ToSamples(section.Right.Gain(gain), Grain);
        }

        int[] Play(string layer)
        {
            Part[] parts = [.. piece.Parts.Where(part => part.Layer == layer)];
            string[][] bars = [.. Enumerable.Range(0, piece.Sections).Select(section => parts.Select(part => piece.BarsOf(part, section)).ToArray())];
            string[] names = [.. bars.Select(section => string.Join('/', section))];
            string[] different = [.. names.Distinct()];
            var first = sections.Count;
            var played = PlaySections(piece, parts, [.. different.Select(name => bars[Array.IndexOf(names, name)])]);
            sections.AddRange(piece.RateOf(layer) == Signal.Rate ? played : played.Select(section => (section.Left.HalveRate(), section.Right.HalveRate())));
            return [.. names.Select(name => first + Array.IndexOf(different, name))];
        }
    }

    private static double LoudnessOf(Piece piece, int[][] score, List<(Signal Left, Signal Right)> sections)
    {
        var whole = new Signal(new float[piece.SectionLength * piece.Sections]); // So large that it has to serve both channels.
        Func<(Signal Left, Signal Right), Signal>[] channels = [section => section.Left, section => section.Right];
        return Loudness.Measure(channels.Select(Sum)).Integrated;

        Signal Sum(Func<(Signal Left, Signal Right), Signal> channel)
        {
            Array.Clear(whole.Samples);
            foreach (var (layer, steps) in piece.Layers.Zip(score))
            {
                foreach (var places in steps.Index().GroupBy(step => step.Item, step => step.Index * piece.SectionLength))
                {
                    var section = channel(sections[places.Key]).FromRate(piece.RateOf(layer));
                    Array.ForEach([.. places], place => whole.AddWrapped(section, place));
                    ArtWorkers.CollectLargeArrays();
                }
            }
            return whole;
        }
    }

    /// <summary>Part by part, since the notes of one alone are as large as a section.</summary>
    private static IEnumerable<(Signal Left, Signal Right)> PlaySections(Piece piece, Part[] parts, string[][] bars)
    {
        var stages = new Queue<LayerMixer>(bars.Select(_ => new LayerMixer(piece.SectionSeconds)));
        foreach (var (i, part) in parts.Index())
        {
            var played = new Dictionary<Stroke, Signal>();
            foreach (var (section, stage) in bars.Zip(stages))
            {
                PlayPart(piece, part, section[i], played, stage);
            }
        }
        while (stages.TryDequeue(out var stage))
        {
            var (left, right) = stage.Finish();
            ArtWorkers.CollectLargeArrays();
            yield return piece.Loops ? (left, right) : (left.Cut(piece.Seconds).Fade(0, 0.8), right.Cut(piece.Seconds).Fade(0, 0.8));
        }
    }

    private static void PlayPart(Piece piece, Part part, string score, Dictionary<Stroke, Signal> played, LayerMixer stage)
    {
        (Note Note, int Player, Stroke Stroke)[] strokes =
        [
            .. from note in Notation.Read(score).Index()
            from player in Enumerable.Range(0, part.Players)
            select (note.Item, player, new Stroke(part.Instrument, note.Item.Pitch, note.Item.Beats, note.Item.Velocity, (note.Index + player) % Takes)),
        ];
        var missing = strokes.Select(each => each.Stroke).Distinct().Where(stroke => !played.ContainsKey(stroke));
        foreach (var stroke in missing)
        {
            played[stroke] = stroke.Play(piece);
            ArtWorkers.CollectLargeArrays();
        }
        foreach (var (note, player, stroke) in strokes)
        {
            var late = new Random(player * 31 + (int)(note.Start * 8)).Between(0, part.Players > 1 ? 0.018 : 0.004);
            var spread = part.Players > 1 ? 0.9 * (player / (part.Players - 1.0) - 0.5) : 0;
            var place = Math.Clamp(part.Place + spread, -1, 1);
            stage.Add(played[stroke], note.Start * piece.SecondsPerBeat + late, place, part.Level / Math.Sqrt(part.Players), part.Hall);
        }
    }

    /// <summary>A note by itself, which may be played again and again.</summary>
    private sealed record Stroke(Instrument Instrument, int Pitch, double Beats, double Velocity, int Take)
    {
        public Signal Play(Piece piece)
        {
            var note = new Note(0, Beats, Pitch, Velocity);
            return Instrument(note.Hertz, Beats * piece.SecondsPerBeat, Velocity, new Random(Take * 97 + Pitch * 13)).Gain(Velocity);
        }
    }
}
