/*
 * Computes the transform in steps rather than by recursion: Reorder puts the samples into
 * bit-mirrored order, then Combine joins neighbouring transforms of 1, 2, 4 and more values until
 * one spans the whole length. Inverse runs the same path with the arrays swapped. The tables of
 * turns are filled by the constructor and only read afterwards, while the caller's arrays are
 * overwritten.
 */
using System.Numerics;

namespace SableFen.Art.Sound.Synthesis;

/// <summary>
/// The fast Fourier transform of complex numbers, in place, for lengths that are powers of two. Its errors stay 120 dB below
/// the signal.
/// </summary>
public sealed class Fft
{
    private readonly int length;

    // The turns of each step lie together, from the index that is half of its width.
    private readonly float[] cosines;
    private readonly float[] sines;

    public Fft(int length)
    {
        this.length = length;
        cosines = new float[length];
        sines = new float[length];
        for (var half = 1; half < length; half *= 2)
        {
            for (var k = 0; k < half; k++)
            {
                // A step with half 4 fills slots 4 to 7 with turns of 0, -45, -90 and -135
                // degrees. Slot 0 stays unused.
                var (sine, cosine) = Math.SinCos(-Math.PI * k / half);
                (sines[half + k], cosines[half + k]) = ((float)sine, (float)cosine);
            }
        }
    }

    public void Forward(float[] real, float[] imaginary)
    {
        Reorder(real, imaginary);
        for (var half = 1; half < length; half *= 2)
        {
            Combine(real, imaginary, half);
        }
    }

    /// <summary>Swapping the two parts before and after turns the forward transform into its inverse.</summary>
    public void Inverse(float[] real, float[] imaginary)
    {
        Forward(imaginary, real);
        for (var i = 0; i < length; i++)
        {
            // Forward only sums, so a round trip comes back length times too large.
            real[i] /= length;
            imaginary[i] /= length;
        }
    }

    private void Combine(float[] real, float[] imaginary, int half)
    {
        for (var start = 0; start < length; start += 2 * half)
        {
            var k = 0;
            // With eight floats to a vector, the steps with half 1, 2 and 4 fall wholly to the
            // loop below; from 8 on, this one leaves it nothing.
            for (; k <= half - Vector<float>.Count; k += Vector<float>.Count)
            {
                var (cosine, sine) = (new Vector<float>(cosines, half + k), new Vector<float>(sines, half + k));
                var (low, high) = (start + k, start + k + half);
                var (lowReal, lowImaginary) = (new Vector<float>(real, low), new Vector<float>(imaginary, low));
                var (highReal, highImaginary) = (new Vector<float>(real, high), new Vector<float>(imaginary, high));
                var turnedReal = highReal * cosine - highImaginary * sine;
                var turnedImaginary = highReal * sine + highImaginary * cosine;
                (lowReal - turnedReal).CopyTo(real, high);
                (lowImaginary - turnedImaginary).CopyTo(imaginary, high);
                (lowReal + turnedReal).CopyTo(real, low);
                (lowImaginary + turnedImaginary).CopyTo(imaginary, low);
            }
            for (; k < half; k++)
            {
                var (cosine, sine) = (cosines[half + k], sines[half + k]);
                var (low, high) = (start + k, start + k + half);
                var turnedReal = real[high] * cosine - imaginary[high] * sine;
                var turnedImaginary = real[high] * sine + imaginary[high] * cosine;
                // The high half goes first, since it needs the low value that the sums below
                // overwrite.
                real[high] = real[low] - turnedReal;
                imaginary[high] = imaginary[low] - turnedImaginary;
                real[low] += turnedReal;
                imaginary[low] += turnedImaginary;
            }
        }
    }

    private void Reorder(float[] real, float[] imaginary)
    {
        // Counts in mirrored binary, carrying from the top bit down. For length 8, i = 1, 2, 3, 4
        // gives 4, 2, 6, 1.
        for (int i = 1, mirrored = 0; i < length; i++)
        {
            var bit = length >> 1;
            while ((mirrored & bit) != 0)
            {
                mirrored ^= bit;
                bit >>= 1;
            }
            mirrored |= bit;
            // Swaps each pair once; without this test, the second visit would undo the first.
            if (i < mirrored)
            {
                (real[i], real[mirrored]) = (real[mirrored], real[i]);
                (imaginary[i], imaginary[mirrored]) = (imaginary[mirrored], imaginary[i]);
            }
        }
    }
}
