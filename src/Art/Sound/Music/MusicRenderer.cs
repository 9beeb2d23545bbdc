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

    /// <summary>
    /// A piece is as large as all else that the game holds, so its sections wait for their common gain as 16-bit samples. They are
    /// this much softer meanwhile: the loudest are played with peaks of 4.5.
    /// </summary>
    private const double Headroom = 8;

    public static byte[] Render(Piece piece)
    {
        var sections = new List<short[]>();
        int[][] score = [.. piece.Layers.Select(Play)];
        var loudness = Loudness.Measure(Enumerable.Range(0, 2).Select(channel => Mix(piece, score, sections, channel))).Integrated;
        var gain = Math.Pow(10, (piece.Loudness - loudness) / 20);
        var channels = piece.IsBackground ? 1 : 2;
        short[][] written = [.. sections.Select(section => Write(section, gain, channels))];
        return SoundTracks.PackMusic(channels, piece.SectionLength, score, written, [.. piece.Layers.Select(piece.RateOf)]);

        int[] Play(string layer)
        {
            Part[] parts = [.. piece.Parts.Where(part => part.Layer == layer)];
            string[][] bars = [.. Enumerable.Range(0, piece.Sections).Select(section => parts.Select(part => piece.BarsOf(part, section)).ToArray())];
            string[] names = [.. bars.Select(section => string.Join('/', section))];
            string[] different = [.. names.Distinct()];
            var first = sections.Count;
            foreach (var (left, right) in PlaySections(piece, parts, [.. different.Select(name => bars[Array.IndexOf(names, name)])]))
            {
                var (keptLeft, keptRight) = piece.RateOf(layer) == Signal.Rate ? (left, right) : (left.HalveRate(), right.HalveRate());
                sections.Add(keptLeft.Gain(1 / Headroom).ToSamples(keptRight.Gain(1 / Headroom)));
                ArtWorkers.CollectLargeArrays();
            }
            return [.. names.Select(name => first + Array.IndexOf(different, name))];
        }
    }

    /// <summary>In place where both channels are kept.</summary>
    private static short[] Write(short[] samples, double gain, int channels)
    {
        var result = channels == 2 ? samples : new short[samples.Length / 2];
        for (var i = 0; i < result.Length; i++)
        {
            var sample = channels == 2 ? samples[i] : (samples[2 * i] + samples[2 * i + 1]) / 2.0;
            result[i] = (short)(Math.Round(Math.Clamp(sample * gain, short.MinValue, short.MaxValue - Grain) / Grain) * Grain);
        }
        return result;
    }

    /// <summary>One channel of the piece as it sounds once it has come round, without ever laying it out as a whole.</summary>
    private static IEnumerable<float> Mix(Piece piece, int[][] score, List<short[]> sections, int channel)
    {
        var length = piece.SectionLength;
        var heard = new float[2 * length]; // One half is heard while the other one holds what rings on past it.
        foreach (var (i, step) in Enumerable.Range(0, piece.Sections).Prepend(piece.Sections - 1).Index())
        {
            var start = i % 2 * length;
            foreach (var (layer, steps) in piece.Layers.Zip(score))
            {
                AddWrapped(heard, start, sections[steps[step]], channel, Signal.Rate / piece.RateOf(layer));
            }
            for (var at = start; at < start + length && i > 0; at++)
            {
                yield return heard[at];
            }
            Array.Clear(heard, start, length);
        }
    }

    /// <param name="stretch">Samples of the sum for one of these. Straight lines between them are good enough to measure it.</param>
    private static void AddWrapped(float[] sum, int start, short[] samples, int channel, int stretch)
    {
        var last = samples.Length / 2 - 1;
        for (var i = 0; i <= last * stretch; i++)
        {
            var (from, to) = (i / stretch, (i + stretch - 1) / stretch);
            sum[(start + i) % sum.Length] += (samples[2 * from + channel] + samples[2 * to + channel]) / 65536f;
        }
    }

    /// <summary>A sound is let go with the last note that needs it: all of a layer are larger than a section.</summary>
    private static IEnumerable<(Signal Left, Signal Right)> PlaySections(Piece piece, Part[] parts, string[][] bars)
    {
        Stroke[][] sections = [.. bars.Select(section => parts.Zip(section, (part, score) => Strokes(piece, part, score)).SelectMany(part => part).ToArray())];
        var toCome = sections.SelectMany(section => section).CountBy(stroke => stroke.Sound).ToDictionary();
        var played = new Dictionary<Sound, Signal>();
        foreach (var section in sections)
        {
            var stage = new LayerMixer(piece.SectionSeconds);
            foreach (var (part, sound, at, place) in section)
            {
                if (!played.TryGetValue(sound, out var signal))
                {
                    played[sound] = signal = sound.Play(piece);
                    ArtWorkers.CollectLargeArrays();
                }
                stage.Add(signal, at, place, part.Level / Math.Sqrt(part.Players), part.Hall);
                if (--toCome[sound] == 0)
                {
                    played.Remove(sound);
                }
            }
            ArtWorkers.CollectLargeArrays();
            var (left, right) = stage.Finish();
            yield return piece.Loops ? (left, right) : (left.Cut(piece.Seconds).Fade(0, 0.8), right.Cut(piece.Seconds).Fade(0, 0.8));
        }
    }

    private static IEnumerable<Stroke> Strokes(Piece piece, Part part, string score) =>
        from note in Notation.Read(score).Index()
        from player in Enumerable.Range(0, part.Players)
        let late = new Random(player * 31 + (int)(note.Item.Start * 8)).Between(0, part.Players > 1 ? 0.018 : 0.004)
        let spread = part.Players > 1 ? 0.9 * (player / (part.Players - 1.0) - 0.5) : 0
        select new Stroke(
            part,
            new Sound(part.Instrument, note.Item.Pitch, note.Item.Beats, note.Item.Velocity, (note.Index + player) % Takes),
            note.Item.Start * piece.SecondsPerBeat + late,
            Math.Clamp(part.Place + spread, -1, 1)
        );

    /// <summary>A note of one player.</summary>
    /// <param name="At">Seconds from the beginning of the section.</param>
    private sealed record Stroke(Part Part, Sound Sound, double At, double Place);

    /// <summary>A note by itself, which may be played again and again.</summary>
    private sealed record Sound(Instrument Instrument, int Pitch, double Beats, double Velocity, int Take)
    {
        public Signal Play(Piece piece)
        {
            var note = new Note(0, Beats, Pitch, Velocity);
            return Instrument(note.Hertz, Beats * piece.SecondsPerBeat, Velocity, new Random(Take * 97 + Pitch * 13)).Gain(Velocity);
        }
    }
}
