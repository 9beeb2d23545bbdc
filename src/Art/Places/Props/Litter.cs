using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>Papers and splinters on the ground.</summary>
internal static class Litter
{
    public static void Scatter(PlaceKit kit, Vector2 low, Vector2 high, int count)
    {
        var random = new Random(count);
        for (int i = 0; i < count; i++)
        {
            var site = new Site(
                kit,
                new(float.Lerp(low.X, high.X, random.NextSingle()), 0.012f, float.Lerp(low.Y, high.Y, random.NextSingle())),
                random.Next(360)
            );
            if (i % 6 == 0)
            {
                float length = 0.6f + random.NextSingle() * 0.6f;
                if (!kit.HasPitAt(site.At(length / 2f, 0f, 0f), length / 2f))
                {
                    site.Box(Surface.Painted, (0f, length), (0f, 0.03f), (0f, 0.11f), new(0.46f, 0.37f, 0.27f));
                    site.Lying((0f, length), (0f, 0.03f), (0f, 0.11f));
                }
            }
            else
            {
                AddPaper(site, new Vector3(0.72f, 0.70f, 0.62f) * (0.7f + random.NextSingle() * 0.3f));
            }
        }
    }

    /// <summary>A sheet without edges of its own: thinner than a pixel, they would be a row of dots.</summary>
    public static void AddPaper(Site at, Vector3 tint)
    {
        if (!at.Kit.HasPitAt(at.Origin, 0.3f))
        {
            at.Face(Surface.Painted, default, Vector3.UnitX * 0.21f, new(0f, 0.008f, 0.29f), tint);
        }
    }
}
