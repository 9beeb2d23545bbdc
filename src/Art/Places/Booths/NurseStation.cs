using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A nurses' station of glass bricks that shine from within, under a canopy of light with the ward's cross on it.</summary>
internal static class NurseStation
{
    private static readonly Vector3 white = new(0.84f, 0.88f, 0.84f);

    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, Vector3 glow)
    {
        Site house = Booth.Build(kit, sill, facing, Surface.Tiles, white, white, glow * 2.4f);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // Glass bricks in front of the tiles beside the hatch, and round both corners.
            for (int row = 0; row < 6; row++)
            {
                for (int column = 0; column < 3; column++)
                {
                    float x = side * (1.2f + column * 0.25f),
                        y = 0.95f + row * 0.24f;
                    house.Box(Surface.LitGlass, (x - 0.11f, x + 0.11f), (y, y + 0.21f), (0f, 0.05f), glow * (0.62f + (row * 3 + column) % 4 * 0.12f));
                }
            }

            house.Pipe(Surface.Painted, new(side * Booth.Half, 0f, 0f), new(side * Booth.Half, 2.9f, 0f), 0.12f, new(0.62f, 0.66f, 0.66f));
        }

        house.Box(Surface.Painted, (-1.82f, 1.82f), (0.3f, 0.46f), (0f, 0.03f), glow * 0.8f);
        house.Box(Surface.Painted, (-2.1f, 2.1f), (2.72f, 3.14f), (-2.7f, 0.5f), white);
        house.Box(Surface.Glow, (-2.06f, 2.06f), (2.68f, 2.72f), (0.06f, 0.46f), Vector3.Min(glow * 1.2f, Vector3.One));
        house.AddName(name, new SKColor(246, 250, 244), new SKColor(24, 88, 84), 0.36f, 2.93f, 0.53f);

        // The cross hangs out over the aisle, so that it is seen from both ends.
        Vector3 lit = Vector3.Min(glow * 1.3f, Vector3.One);
        house.Box(Surface.Glow, (2.14f, 2.22f), (2.1f, 2.8f), (0.14f, 0.36f), lit);
        house.Box(Surface.Glow, (2.13f, 2.23f), (2.34f, 2.56f), (-0.1f, 0.6f), lit);
        kit.AddBounceLight(house.At(0f, 2.3f, 1.6f), glow * 2.6f);
    }
}
