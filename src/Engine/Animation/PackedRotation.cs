/*
 * Packs a unit quaternion into three ushorts and back. Write puts the index of the omitted
 * component into the top bits of the first two; Read rebuilds that component from the unit length.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace SableFen.Engine;

/// <summary>
/// A quaternion in 6 bytes ("smallest three"). The largest component is left out, since it follows from the others;
/// the other three keep 15 bits each. The error stays below 0.005 degrees.
/// </summary>
internal static class PackedRotation
{
    public const int Size = 3;

    /// <summary>
    /// Square root of a half, the most a component can be beside a larger one.
    /// </summary>
    private const float Reach = 0.70710678f;
    private const float Steps = 32767;
    private const float Scale = 2 * Reach / Steps;

    public static void Write(Quaternion rotation, Span<ushort> target)
    {
        int largest = 0;
        for (int i = 1; i < 4; i++)
        {
            largest = MathF.Abs(rotation[i]) > MathF.Abs(rotation[largest]) ? i : largest;
        }

        // A quaternion and its negative are the same rotation, so the omitted component can be
        // made positive, as Read's root is.
        float sign = rotation[largest] < 0 ? -1 : 1;
        for (int i = 0; i < Size; i++)
        {
            // Starts after the largest and wraps: with Z left out, the order is W, X, Y.
            float value = rotation[(largest + 1 + i) & 3] * sign;
            target[i] = (ushort)MathF.Round((Math.Clamp(value, -Reach, Reach) + Reach) / Scale);
        }

        target[0] |= (ushort)((largest & 1) << 15);
        target[1] |= (ushort)((largest >> 1) << 15);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Quaternion Read(ReadOnlySpan<ushort> source)
    {
        float a = (source[0] & 0x7fff) * Scale - Reach;
        float b = (source[1] & 0x7fff) * Scale - Reach;
        float c = source[2] * Scale - Reach;
        // Rounding can push the squares past 1, and a negative root would give NaN.
        float left = MathF.Sqrt(MathF.Max(0, 1 - a * a - b * b - c * c));
        int largest = (source[0] >> 15) | ((source[1] >> 15) << 1);
        return largest switch
        {
            0 => new Quaternion(left, a, b, c),
            1 => new Quaternion(c, left, a, b),
            2 => new Quaternion(b, c, left, a),
            _ => new Quaternion(a, b, c, left),
        };
    }
}
