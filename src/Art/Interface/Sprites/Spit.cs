/*
 * Computes slime pictures pixel by pixel as 256 by 256 images with four bytes a pixel. Splash and
 * Run each fill a field of heights, Splash by summing the round lobes that Burst scatters and Run
 * from a formula. Shade then turns either field into grey and alpha. Board and Pixel convert
 * between pixels and the -1 to 1 square in which shapes are laid out.
 */
using System.Numerics;

namespace SableFen.Art.Interface;

/// <summary>
/// Slime on the player's eyes: a thick, translucent liquid, lit from above. Like any drop it is dark where the light enters and bright
/// on the other side. Grey, for whoever shows it to colour.
/// </summary>
internal static class Spit
{
    public const int Kinds = 5,
        Size = 256;

    /// <summary>What counts as wet of the sum of all lobes.</summary>
    private const float Edge = 0.2f;

    /// <summary>
    /// Adds 1 at its middle and nothing from Radius outwards. Alone it passes Edge only within
    /// about 0.74 of Radius, so it looks smaller than its number; overlapping lobes add up and melt
    /// together.
    /// </summary>
    private readonly record struct Lobe(Vector2 Middle, float Radius);

    /// <summary>A thick middle, fingers that it threw out as it hit, and drops beyond them.</summary>
    public static byte[] Splash(int kind)
    {
        // The seed depends on kind alone, so a kind keeps its shape; changing the number or order
        // of draws in Burst reshapes it.
        Lobe[] lobes = [.. Burst(new Random(kind * 31 + 5))];
        var heights = new float[Size * Size];
        foreach (Lobe lobe in lobes)
        {
            (int Low, int High) Reach(float middle) => (Math.Max(0, Pixel(middle - lobe.Radius)), Math.Min(Size - 1, Pixel(middle + lobe.Radius) + 1));
            (int top, int bottom) = Reach(lobe.Middle.Y);
            (int left, int right) = Reach(lobe.Middle.X);
            for (int y = top; y <= bottom; y++)
            {
                for (int x = left; x <= right; x++)
                {
                    float near = 1f - Vector2.DistanceSquared(Board(x, y), lobe.Middle) / (lobe.Radius * lobe.Radius);
                    // The test matters in the corners of the lobe's box, where near is negative
                    // and squaring would turn it into height.
                    heights[y * Size + x] += near > 0f ? near * near : 0f;
                }
            }
        }

        return Shade(heights);
    }

    /// <summary>What a drop leaves as it runs down: a film that thins upwards, and a bead at its lower end.</summary>
    public static byte[] Run()
    {
        var heights = new float[Size * Size];
        for (int i = 0; i < heights.Length; i++)
        {
            Vector2 at = Board(i % Size, i / Size);
            // down runs from 0 at the top to 1 at the bottom. The bead swells from 0.62 on and is
            // widest near 0.91, while end rounds it off between 0.87 and 0.99.
            float down = (at.Y + 1f) / 2f,
                bead = Math.Clamp((down - 0.62f) / 0.36f, 0f, 1f),
                wide = 0.34f + 0.56f * MathF.Sin(bead * MathF.PI * 0.62f),
                end = Math.Clamp((0.99f - down) / 0.12f, 0f, 1f);
            wide *= MathF.Sqrt(1f - (1f - end) * (1f - end));
            float across = MathF.Abs(at.X) / MathF.Max(wide, 0.01f);
            // An arched cross-section, thinner towards the top and faded out over the upper third.
            // On the centre line at down 0.1 the height is about 0.1, too low to show.
            heights[i] = MathF.Max(0f, 1f - across * across) * (0.25f + 0.75f * down) * Math.Clamp(down * 3f, 0f, 1f);
        }

        return Shade(heights);
    }

    private static IEnumerable<Lobe> Burst(Random random)
    {
        float Between(float low, float high) => low + (high - low) * random.NextSingle();
        Vector2 Way(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));
        for (int i = 0; i < 7; i++)
        {
            yield return new Lobe(Way(Between(0f, MathF.Tau)) * Between(0.05f, 0.26f), Between(0.22f, 0.40f));
        }

        // 13 to 18 fingers, each jittered by at most 0.35 of its slot, so neighbours keep their
        // order.
        int fingers = random.Next(13, 19);
        for (int i = 0; i < fingers; i++)
        {
            // The power favours short fingers: a draw of 0.5 gives about 0.46. Length is at least
            // 0.36, so the division by length - 0.25 below stays well above zero.
            float angle = (i + Between(-0.35f, 0.35f)) / fingers * MathF.Tau,
                length = 0.36f + 0.48f * MathF.Pow(random.NextSingle(), 2.2f),
                root = Between(0.12f, 0.21f),
                bends = Between(-0.3f, 0.3f);
            for (float along = 0.25f; along < length; along += 0.025f)
            {
                float share = (along - 0.25f) / (length - 0.25f);
                // Closely spaced lobes merge into one finger. The squared share keeps its root
                // straight and bends the tip; the square root thins it soon after the root.
                yield return new Lobe(Way(angle + bends * share * share) * along, float.Lerp(root, 0.035f, MathF.Sqrt(share)));
            }

            yield return new Lobe(Way(angle + bends) * length, Between(0.035f, 0.065f));
            if (i % 2 == 0)
            {
                // Every second finger throws a drop further along its curve. The cap of 0.92 plus
                // the largest radius, 0.06, keeps it inside the picture.
                yield return new Lobe(Way(angle + bends * 1.2f) * MathF.Min(0.92f, length + Between(0.10f, 0.24f)), Between(0.025f, 0.06f));
            }
        }
    }

    private static byte[] Shade(float[] heights)
    {
        var pixels = new byte[heights.Length * 4];
        // Light comes from the upper left and in front. glint lies halfway between light and
        // viewer, where a surface must face to shine.
        Vector3 light = Vector3.Normalize(new Vector3(-0.35f, -0.8f, 0.75f)),
            glint = Vector3.Normalize(light + Vector3.UnitZ);
        float Dome(int x, int y)
        {
            float wet = heights[Math.Clamp(y, 0, Size - 1) * Size + Math.Clamp(x, 0, Size - 1)] - Edge;
            // The square root makes the rim rise steeply and the exponential flattens the top, as
            // on a thick drop.
            return wet > 0f ? 1f - MathF.Exp(-1.1f * MathF.Sqrt(wet)) : 0f;
        }

        for (int i = 0; i < heights.Length; i++)
        {
            (int x, int y) = (i % Size, i / Size);
            var slope = new Vector2(Dome(x + 2, y) - Dome(x - 2, y), Dome(x, y + 2) - Dome(x, y - 2));
            Vector3 normal = Vector3.Normalize(new Vector3(-slope * 9f, 1f));
            // Slopes facing away from the light turn brighter, as in a translucent drop; flat
            // liquid gets 0.5 here and ends near grey 140.
            float through = 0.5f - 0.5f * Vector3.Dot(normal with { Z = 0f }, light),
                shine = MathF.Pow(MathF.Max(0f, Vector3.Dot(normal, glint)), 60f) * 0.5f,
                wet = Math.Clamp((heights[i] - Edge * 0.55f) / (Edge * 0.9f), 0f, 1f),
                value = Math.Clamp(0.2f + 0.7f * through + shine, 0f, 1f);
            pixels[i * 4] = pixels[i * 4 + 1] = pixels[i * 4 + 2] = (byte)(value * 255f);
            // Alpha eases in from 0.11 to 0.29 around Edge, which softens the outline; at exactly
            // 0.2 it is 0.35 of full. Thicker liquid is more opaque. The grey is not multiplied by
            // alpha.
            pixels[i * 4 + 3] = (byte)(wet * wet * (3f - 2f * wet) * float.Lerp(0.7f, 1f, Dome(x, y)) * 255f);
        }

        return pixels;
    }

    /// <summary>From -1 to 1, y down.</summary>
    private static Vector2 Board(int x, int y) => new Vector2(x + 0.5f, y + 0.5f) * (2f / Size) - Vector2.One;

    /// <summary>
    /// The board's right or lower edge gives 256, one past the last pixel, so callers must clamp.
    /// </summary>
    private static int Pixel(float board) => (int)((board + 1f) * 0.5f * Size);
}
