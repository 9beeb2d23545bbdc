/*
 * Turns a finished recording into lines of text and a count of faults. The constructor does all
 * the work: it finds the frames of the shots, lets two Audibility objects measure each SoundKind,
 * one of them without the low tones, and then measures how far lone shots fall away. Every figure
 * ends in the last Add, which writes the line and raises Faults, so both are complete once the
 * constructor returns.
 */
using System.Globalization;
using SableFen.Art.Sound.Synthesis;

namespace SableFen.Game.Tests.Battle.Mix;

/// <summary>How well a battle's player heard what he must hear.</summary>
internal sealed class AudibleFigures
{
    /// <summary>In hertz.</summary>
    private const double SmallLoudspeaker = 250;

    /// <summary>In dB, from a shot's first 50 ms to what is left after 0.1 s. Without a tail, a gun sounds like a toy.</summary>
    private const double MostFall = 12;

    /// <summary>A shot that no other follows for so many frames is the last.</summary>
    private const int Pause = 15;

    /// <summary>Of fewer sounds, a median tells nothing.</summary>
    private const int Enough = 5;

    private readonly List<string> lines = [];

    public AudibleFigures(MixRecording heard)
    {
        int[] shots = [.. heard.Sounds.Where(sound => MixRecording.StemOf(sound.Path) == "Shots").Select(sound => sound.Frame)];
        // pauses[i] is the wait from shots[i] to shots[i + 1], so there is one pause fewer than
        // there are shots.
        int[] pauses = [.. shots.Skip(1).Zip(shots, (next, shot) => next - shot)];
        Audibility all = new(heard),
            small = new(heard, SmallLoudspeaker);
        foreach (SoundKind kind in SoundKind.All)
        {
            foreach (
                var sounds in heard
                    .Sounds.Where(kind.IsOne)
                    .GroupBy(sound => (sound.IsBesideBoss, IsUnderFire: IsUnderFire(kind, sound)))
            )
            {
                double least = sounds.Key.IsUnderFire ? kind.LeastUnderFire!.Value : kind.Least;
                string name =
                    kind.Path
                    + (sounds.Key.IsBesideBoss ? " beside a boss" : "")
                    + (sounds.Key.IsUnderFire ? " under the next shot" : "");
                Add(name, all.Of(kind, sounds), least, kind.MostCovered);
                if (kind.IsForSmallLoudspeakers)
                {
                    Add(name + ", small loudspeakers", small.Of(kind, sounds), least, kind.MostCovered);
                }
            }
        }

        // The very last shot has no pause after it and is skipped, or the index would run past the
        // end of pauses. Shots at frames 0, 5 and 40 give pauses of 5 and 35, so only the one at 5
        // is taken.
        double fall = FallAfter(heard, [.. shots.SkipLast(1).Where((_, i) => pauses[i] > Pause)]);
        Add($"shots fall by {fall:0.0} dB", fall > MostFall);

        // Shots before and after the sound count alike. A kind of 0.1 s lasts 6 frames, so a shot
        // up to 5 frames away puts it under fire.
        bool IsUnderFire(SoundKind kind, HeardSound sound) =>
            kind.LeastUnderFire != null
            && Array.Exists(shots, shot => Math.Abs(shot - sound.Frame) < MixRecording.FramesOf((float)kind.Seconds));
    }

    /// <summary>Figures beyond their limits.</summary>
    public int Faults { get; private set; }

    public override string ToString() => string.Join(Environment.NewLine, lines);

    /// <summary>From the first moment of each last shot to 0.1 s later, with what the room answers; the median.</summary>
    private static double FallAfter(MixRecording heard, int[] lastShots)
    {
        float[] own = heard.Stem("Shots", ..)[0].Add(heard.Stem(MixRecording.Room, ..)[0]).Samples;
        return Median(lastShots.Select(frame => Level(frame, 0, 0.05) - Level(frame, 0.1, 0.2)));

        double Level(int frame, double from, double to)
        {
            int start = frame * (Signal.Rate / 60);
            float[] part = own[(start + (int)(from * Signal.Rate))..(start + (int)(to * Signal.Rate))];
            // The small addend keeps silence at -120 dB, where the logarithm of zero would be
            // minus infinity.
            return 10 * Math.Log10(part.Average(sample => (double)sample * sample) + 1e-12);
        }
    }

    /// <summary>
    /// Of an even count, the upper of the two middle values: 1, 2, 3 and 4 give 3. No values give
    /// 0, so a recording without a lone shot has no fault in its fall.
    /// </summary>
    private static double Median(IEnumerable<double> values)
    {
        double[] sorted = [.. values.Order()];
        return sorted.Length == 0 ? 0 : sorted[sorted.Length / 2];
    }

    private void Add(string name, (double StandsOut, bool IsCovered)[] sounds, double least, double mostCovered)
    {
        if (sounds.Length > 0)
        {
            double median = Median(sounds.Select(sound => sound.StandsOut)),
                covered = sounds.Average(sound => sound.IsCovered ? 1.0 : 0.0);
            // Fewer than Enough are still printed, but are no fault.
            Add(
                $"{sounds.Length, 4} {name}: {median:0.0} dB, {covered:0%} covered",
                sounds.Length >= Enough && (median < least || covered > mostCovered)
            );
        }
    }

    /// <summary>
    /// A FormattableString keeps its numbers unformatted until here, so the decimal point is the
    /// same on every machine.
    /// </summary>
    private void Add(FormattableString line, bool isFault)
    {
        Faults += isFault ? 1 : 0;
        lines.Add((isFault ? "  ! " : "    ") + line.ToString(CultureInfo.InvariantCulture));
    }
}
