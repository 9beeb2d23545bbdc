/*
 * Estimates how high a signal swings between its samples by rebuilding three points in the gap
 * after a sample from the sixteen samples around it. Measure begins with the signal's own Peak and
 * then lets Between weigh the neighbours of the louder samples with a row of Weights. WeightsFor
 * fills those rows once, when the type is first used. Decibels turns the largest result among the
 * channels into a level.
 */
using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Mastering;

/// <summary>The highest point of the curve between the samples, found on a grid four times as fine.</summary>
public static class TruePeak
{
    private const int Parts = 4;
    private const int Reach = 8;

    /// <summary>
    /// One row for each quarter of the gap: row 1 belongs to the point 0.25 of a sample after the
    /// centre, row 3 to the one at 0.75.
    /// </summary>
    private static readonly double[][] Weights = [.. Enumerable.Range(0, Parts).Select(WeightsFor)];

    /// <summary>
    /// The small addend keeps the logarithm finite: a measure of 0 gives -180 dB. At least one
    /// channel is needed, since Max throws on an empty array.
    /// </summary>
    public static double Decibels(params Signal[] channels) => 20 * Math.Log10(channels.Max(Measure) + 1e-9);

    public static double Measure(Signal signal)
    {
        var samples = signal.Samples;
        var highest = signal.Peak();
        var worthALook = highest * 0.5;
        // Between reads from i - 7 to i + 8, and these bounds keep that inside the array. With 16
        // samples or fewer the loop does not run and the plain peak is the answer.
        for (var i = Reach; i < samples.Length - Reach; i++)
        {
            // The threshold stays at half of the first peak even when highest grows: with a peak
            // of 0.8, samples below 0.4 are passed over, which saves three sums of sixteen
            // products each.
            if (Math.Abs(samples[i]) < worthALook)
            {
                continue;
            }
            // Starts at 1 because part 0 would only give back the sample itself.
            for (var part = 1; part < Parts; part++)
            {
                highest = Math.Max(highest, Math.Abs(Between(samples, i, Weights[part])));
            }
        }
        return highest;
    }

    private static double Between(float[] samples, int centre, double[] weights)
    {
        var sum = 0.0;
        for (var i = 0; i < weights.Length; i++)
        {
            sum += samples[centre - Reach + 1 + i] * weights[i];
        }
        return sum;
    }

    private static double[] WeightsFor(int part)
    {
        var weights = new double[2 * Reach];
        for (var i = 0; i < weights.Length; i++)
        {
            // Counted in samples from the wanted point, with the same offset as in Between: for
            // part 1, i = 7 is the centre at -0.25 and i = 8 its right neighbour at 0.75.
            var distance = i - Reach + 1 - (double)part / Parts;
            // Part 0 meets a distance of exactly 0, where the quotient would be 0 / 0 and put NaN
            // in the row; its limit there is 1.
            var wave = distance == 0 ? 1 : Math.Sin(Math.PI * distance) / (Math.PI * distance);
            // Falls from 1 at the point to 0 at a distance of 8, so the endless sine wave can be
            // cut off there without a jump.
            var window = 0.5 + 0.5 * Math.Cos(Math.PI * distance / Reach);
            weights[i] = wave * window;
        }
        return weights;
    }
}
