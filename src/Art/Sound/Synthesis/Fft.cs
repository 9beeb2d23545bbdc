namespace SableFen.Art.Sound.Synthesis;

/// <summary>The fast Fourier transform of complex numbers, in place, for lengths that are powers of two.</summary>
public sealed class Fft
{
    private readonly int length;
    private readonly double[] cosines;
    private readonly double[] sines;

    public Fft(int length)
    {
        this.length = length;
        cosines = new double[length / 2];
        sines = new double[length / 2];
        for (var i = 0; i < length / 2; i++)
        {
            (sines[i], cosines[i]) = Math.SinCos(-Math.Tau * i / length);
        }
    }

    public void Forward(double[] real, double[] imaginary)
    {
        Reorder(real, imaginary);
        for (var half = 1; half < length; half *= 2)
        {
            Combine(real, imaginary, half);
        }
    }

    /// <summary>Swapping the two parts before and after turns the forward transform into its inverse.</summary>
    public void Inverse(double[] real, double[] imaginary)
    {
        Forward(imaginary, real);
        for (var i = 0; i < length; i++)
        {
            real[i] /= length;
            imaginary[i] /= length;
        }
    }

    private void Combine(double[] real, double[] imaginary, int half)
    {
        var stride = length / (2 * half);
        for (var start = 0; start < length; start += 2 * half)
        {
            for (var k = 0; k < half; k++)
            {
                var (cosine, sine) = (cosines[k * stride], sines[k * stride]);
                var (low, high) = (start + k, start + k + half);
                var turnedReal = real[high] * cosine - imaginary[high] * sine;
                var turnedImaginary = real[high] * sine + imaginary[high] * cosine;
                real[high] = real[low] - turnedReal;
                imaginary[high] = imaginary[low] - turnedImaginary;
                real[low] += turnedReal;
                imaginary[low] += turnedImaginary;
            }
        }
    }

    private void Reorder(double[] real, double[] imaginary)
    {
        for (int i = 1, mirrored = 0; i < length; i++)
        {
            var bit = length >> 1;
            while ((mirrored & bit) != 0)
            {
                mirrored ^= bit;
                bit >>= 1;
            }
            mirrored |= bit;
            if (i < mirrored)
            {
                (real[i], real[mirrored]) = (real[mirrored], real[i]);
                (imaginary[i], imaginary[mirrored]) = (imaginary[mirrored], imaginary[i]);
            }
        }
    }
}
