/*
 * Turns one recorded battle into a row of figures and counts those beyond their limits. The
 * constructor cuts the recording by the run's frame ranges, measures each part, and adds the cells
 * in the order of Header; Add marks and counts the faults. AboveAllElse, LongestHole and the check
 * for silence all work on Levels, which gives the loudness of short steps in dB. AudibleFigures
 * contributes its own text and faults, and ToString joins both.
 */
using System.Globalization;
using SableFen.Art.Sound.Mastering;
using SableFen.Art.Sound.Synthesis;
using SableFen.Game.Tests.Battle.Mix;

namespace SableFen.Benchmarks.Mix;

/// <summary>One battle's mix in numbers. Loudness is in LUFS after ITU-R BS.1770.</summary>
internal sealed class MixFigures
{
    /// <summary>
    /// Both texts are kept by hand: the heads must follow the order in which the constructor adds
    /// cells, and Limits repeats the constants below in words.
    /// </summary>
    public const string Header =
            "gun             time   shots impacts   below   above   voices limited    peak   hole silence | opening  battle loudest    lull  result     map  (LUFS, dB, ms)",
        Limits =
            "impacts and everything else 6 dB below the shots, the limiter over 3 dB in 0.05 % of the frames, true peaks at 0 dB, no hole in a held sound, no silence before the result, 5 LU between map, opening, battle and result, no 3 s before the result 12 LU below it";

    /// <summary>
    /// MinBelow serves two figures, the distance to the impacts and that to everything else.
    /// MaxLimited is a share of frames: 0.0005 is 0.05 %.
    /// </summary>
    private const double MinBelow = 6,
        LimitedBy = 3,
        MaxLimited = 0.0005,
        MaxStep = 5,
        MaxLull = 12;

    /// <summary>So far below its middle level, a held sound seems to have stopped.</summary>
    private const double HoleDecibels = 12;

    /// <summary>In hertz.</summary>
    private const double HeardFrom = 200;

    /// <summary>In dBFS. A quiet place lies above it.</summary>
    private const double Silent = -70;

    /// <summary>In milliseconds.</summary>
    private const int MaxSilence = 50,
        HoleStep = 5,
        ShotStep = 100;

    private readonly List<string> cells = [];
    private readonly AudibleFigures audible;

    public MixFigures(MixRun run)
    {
        MixRecording heard = run.Recording;
        var shots = Loudness.Measure(heard.Stem("Shots", run.Battle));
        var impacts = Loudness.Measure(heard.Stem("Impacts", run.Battle));
        // The smaller of two distances counts, at the loudest moment and over the whole battle.
        // Shots at -14 and -20 against impacts at -21 and -25 are 7 and 5 dB apart, which gives 5,
        // a fault.
        double below = Math.Min(shots.Loudest - impacts.Loudest, shots.Integrated - impacts.Integrated);
        double above = AboveAllElse(run);
        double voices = Loudness.Measure(heard.Stem("Zombies", run.Battle)).Loudest;
        // The average of ones and zeros is the share of limited frames. A gain of 0.70 is -3.1 dB
        // and counts, 0.71 is -2.97 dB and does not. Of 6000 frames, 3 may be limited.
        double limited = heard.LimiterGains.Take(run.Battle).Average(gain => Decibels(gain) < -LimitedBy ? 1.0 : 0.0);
        double peak = TruePeak.Decibels(heard.Mix(..));
        // Without a held sound, pauses between shots are no holes, so the figure stays 0.
        int hole = run.HoldsSound ? LongestHole(run) : 0;
        // Measured in one piece on the first channel, so a silence across the change from battle
        // to result is seen whole. Ten steps of 5 ms are allowed; the eleventh is a fault.
        int silence = LongestBelow(Levels(heard.Mix(run.Battle.Start..run.Result.End)[0]), Silent);
        double opening = Loudness.Measure(heard.Mix(run.Opening)).Integrated;
        double battle = Loudness.Measure(heard.Mix(run.Battle)).Integrated;
        double loudest = Loudness.ShortTerm(heard.Mix(run.Battle)).Max();
        double lull = Loudness.ShortTerm(heard.Mix(run.Ending)).Min();
        double result = Loudness.Measure(heard.Mix(run.Result)).Integrated;
        double map = Loudness.Measure(heard.Mix(run.Map)).Integrated;

        cells.Add($"{run.Gun, -14}");
        Add($"{MixRecording.SecondsOf(run.Battle):0} s");
        Add($"{shots.Loudest:0.0}");
        Add($"{impacts.Loudest:0.0}");
        Add($"{below:0.0}", below < MinBelow);
        Add($"{above:0.0}", above < MinBelow);
        Add($"{voices:0.0}");
        Add($"{limited:0.0%}", limited > MaxLimited);
        Add($"{peak:0.0}", peak >= 0);
        Add($"{hole}", hole > 0);
        Add($"{silence}", silence > MaxSilence);
        cells.Add(" |");
        Add($"{opening:0.0}", Math.Abs(map - opening) > MaxStep);
        Add($"{battle:0.0}");
        Add($"{loudest:0.0}");
        Add($"{lull:0.0}", result - lull > MaxLull);
        Add($"{result:0.0}", Math.Abs(result - battle) > MaxStep);
        Add($"{map:0.0}", Math.Abs(map - battle) > MaxStep || Math.Abs(map - result) > MaxStep);
        audible = new AudibleFigures(heard);
        Faults += audible.Faults;
    }

    /// <summary>Figures beyond their limits.</summary>
    public int Faults { get; private set; }

    public override string ToString() => string.Concat(cells) + Environment.NewLine + audible;

    /// <summary>How far shots stand out of what sounds with them: in the middle of all 0.1 s in which the trigger is held, in dB.</summary>
    private static double AboveAllElse(MixRun run)
    {
        MixRecording heard = run.Recording;
        Signal shots = heard.Stem("Shots", run.Battle)[0];
        Signal others = heard.Stem("", run.Battle)[0];
        // Adding with a gain of -1 takes these stems out again, so that shots are not compared
        // with themselves, their room or explosions.
        foreach (string stem in (string[])["Shots", MixRecording.Room, MixRecording.Explosions])
        {
            others.Add(heard.Stem(stem, run.Battle)[0], gain: -1);
        }

        // An ear hardly notices the depth that drums have.
        double[] own = Levels(shots.HighPass(HeardFrom), ShotStep),
            rest = Levels(others.HighPass(HeardFrom), ShotStep);
        // For each 0.1 s of a burst, the louder of that step and the next is compared with the
        // rest at the same time, since a report may fall into the following step. The filter on
        // the length keeps step + 1 within the array. Sorting prepares the median.
        double[] differences =
        [
            .. run
                .Bursts.SelectMany(burst => Enumerable.Range(StepOf(burst.Start), StepOf(burst.End) - StepOf(burst.Start) + 1))
                .Where(step => step < own.Length - 1)
                .Select(step => own[step] > own[step + 1] ? step : step + 1)
                .Select(step => own[step] - rest[step])
                .Order(),
        ];
        // Of an even number, the upper middle is taken: the third of four. Without any burst the
        // result is 0, which lies under MinBelow and so counts as a fault.
        return differences.Length == 0 ? 0 : differences[differences.Length / 2];

        // Counts from the start of the battle and multiplies before the whole-number divisions: 90
        // frames are 1500 ms, step 15. Value ignores whether an index counts from the end, so
        // bursts must count from the start.
        int StepOf(Index frame) => (frame.Value - run.Battle.Start.Value) * 1000 / 60 / ShotStep;
    }

    /// <summary>In milliseconds, while the trigger was held.</summary>
    private static int LongestHole(MixRun run)
    {
        int longest = 0;
        foreach (Range burst in run.Bursts)
        {
            double[] levels = Levels(run.Recording.Stem("Shots", burst)[0]);
            // The median belongs to this burst alone. At -20 dB, steps under -32 dB count as a
            // hole.
            double middle = levels.Order().ElementAt(levels.Length / 2);
            longest = Math.Max(longest, LongestBelow(levels, middle - HoleDecibels));
        }

        return longest;
    }

    /// <summary>
    /// Root mean square of each stretch of so many milliseconds, in dB; the last may be shorter.
    /// Inside the lambda, step is the samples of one stretch, not the length.
    /// </summary>
    private static double[] Levels(Signal signal, int step = HoleStep) =>
        [
            .. signal
                .Samples.Chunk(Signal.Rate * step / 1000)
                .Select(step => Decibels(Math.Sqrt(step.Average(sample => (double)sample * sample)))),
        ];

    /// <summary>
    /// Adds HoleStep for each level, so the levels must come from Levels with its default step.
    /// Three low ones in a row make 15 ms; one at or above the bound starts again from 0.
    /// </summary>
    private static int LongestBelow(double[] levels, double least)
    {
        int longest = 0,
            length = 0;
        foreach (double level in levels)
        {
            length = level < least ? length + HoleStep : 0;
            longest = Math.Max(longest, length);
        }

        return longest;
    }

    /// <summary>
    /// The tiny addend keeps the logarithm finite: a gain of 0 gives -180 dB.
    /// </summary>
    private static double Decibels(double gain) => 20 * Math.Log10(gain + 1e-9);

    /// <summary>
    /// The mark takes the place of a blank, so columns stay aligned with or without a fault.
    /// </summary>
    private void Add(FormattableString figure, bool isFault = false)
    {
        Faults += isFault ? 1 : 0;
        cells.Add((figure.ToString(CultureInfo.InvariantCulture) + (isFault ? "!" : " ")).PadLeft(8));
    }
}
