using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// Makes mipmaps on the thread that makes the texture. A software renderer would need a tenth of a second of the drawing thread
/// for a large one.
/// </summary>
public static class MipChain
{
    /// <summary>Each channel of a pixel has room to add up four of them.</summary>
    private const ulong Channels = 0x00FF00FF00FF00FF,
        Half = 0x0002000200020002;

    public static int LevelsOf(TextureData picture) => BitOperations.Log2((uint)Math.Max(picture.Width, picture.Height)) + 1;

    /// <summary>The picture with its smaller levels behind it, each half as large as the one before.</summary>
    public static TextureData Append(TextureData picture)
    {
        int all = 0;
        for (int level = 0; level < LevelsOf(picture); level++)
        {
            all += SizeAt(picture.Width, level) * SizeAt(picture.Height, level);
        }

        if (picture.Pixels.Length == all * sizeof(uint))
        {
            return picture;
        }

        byte[] pixels = GC.AllocateUninitializedArray<byte>(all * sizeof(uint));
        picture.Pixels.CopyTo(pixels, 0);
        Span<uint> rest = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (int level = 1; level < LevelsOf(picture); level++)
        {
            (int width, int height) = (SizeAt(picture.Width, level - 1), SizeAt(picture.Height, level - 1));
            Span<uint> smaller = rest[(width * height)..];
            Halve(rest, width, height, smaller);
            rest = smaller;
        }

        return picture with
        {
            Pixels = pixels,
        };
    }

    private static int SizeAt(int size, int level) => Math.Max(1, size >> level);

    private static void Halve(ReadOnlySpan<uint> from, int width, int height, Span<uint> to)
    {
        int across = SizeAt(width, 1),
            right = Math.Min(1, width - 1);
        for (int y = 0; y < SizeAt(height, 1); y++)
        {
            ReadOnlySpan<uint> upper = from.Slice(y * 2 * width, width),
                lower = from.Slice(Math.Min(y * 2 + 1, height - 1) * width, width);
            for (int x = 0; x < across; x++)
            {
                int left = x * 2;
                ulong sum = Spread(upper[left]) + Spread(upper[left + right]) + Spread(lower[left]) + Spread(lower[left + right]);
                sum = ((sum + Half) >> 2) & Channels;
                to[y * across + x] = (uint)sum | (uint)(sum >> 24);
            }
        }
    }

    /// <summary>Channels 0 and 2 into the lower half, 1 and 3 into the upper.</summary>
    private static ulong Spread(uint pixel) => (pixel & 0x00FF00FF) | ((ulong)(pixel & 0xFF00FF00) << 24);
}
