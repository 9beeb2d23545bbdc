/*
 * Puts a mono signal into a stereo room by multiplying spectra. The constructor transforms both
 * impulse responses once, and Apply then takes the dry signal block by block, reusing that
 * spectrum and adding up the overlapping results. Apply writes only to arrays of its own.
 */
namespace SableFen.Art.Sound.Synthesis;

/// <summary>FFT convolution (overlap-add) of one signal with two impulse responses at once.</summary>
public sealed class Convolution
{
    private readonly int filterLength;
    private readonly int size;
    private readonly Fft fft;
    private readonly float[] filterReal;
    private readonly float[] filterImaginary;

    public Convolution(Signal left, Signal right)
    {
        filterLength = Math.Max(left.Length, right.Length);
        // Leaves room for a block and its tail, which would otherwise wrap round onto the block's
        // start. A filter of 3000 samples gives 8192, and so blocks of 5192.
        size = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)(2 * filterLength));
        fft = new Fft(size);
        filterReal = new float[size];
        filterImaginary = new float[size];
        left.Samples.CopyTo(filterReal, 0);
        // Left is the real and right the imaginary part. As the dry signal is real, the ears come
        // out apart again.
        right.Samples.CopyTo(filterImaginary, 0);
        fft.Forward(filterReal, filterImaginary);
    }

    public (Signal Left, Signal Right) Apply(Signal dry)
    {
        var left = new float[dry.Length + filterLength];
        var right = new float[dry.Length + filterLength];
        var block = size - filterLength;
        var real = new float[size];
        var imaginary = new float[size];
        for (var start = 0; start < dry.Length; start += block)
        {
            Array.Clear(real);
            // Still holds the right ear of the previous block.
            Array.Clear(imaginary);
            dry.Samples.AsSpan(start, Math.Min(block, dry.Length - start)).CopyTo(real);
            fft.Forward(real, imaginary);
            Multiply(real, imaginary);
            fft.Inverse(real, imaginary);
            // The last block may reach past the output, but only silence is cut off there.
            var used = Math.Min(size, left.Length - start);
            for (var i = 0; i < used; i++)
            {
                left[start + i] += real[i];
                right[start + i] += imaginary[i];
            }
        }
        return (new Signal(left), new Signal(right));
    }

    private void Multiply(float[] real, float[] imaginary)
    {
        for (var i = 0; i < size; i++)
        {
            var product = real[i] * filterReal[i] - imaginary[i] * filterImaginary[i];
            imaginary[i] = real[i] * filterImaginary[i] + imaginary[i] * filterReal[i];
            real[i] = product;
        }
    }
}
