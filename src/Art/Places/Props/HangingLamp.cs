using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>A glass bulb under an enamelled shade, white inside. Players look up at it.</summary>
internal static class HangingLamp
{
    /// <summary>Metres from the middle of the bulb to the end of the neck, where it hangs.</summary>
    public const float Neck = 0.15f;

    private const int Sides = 10;

    /// <summary>The height and the radius of each ring, in metres, from below.</summary>
    private static readonly Vector2[] tip = [new(-0.085f, 0.012f), new(-0.077f, 0.034f), new(-0.055f, 0.052f)],
        belly = [new(-0.055f, 0.052f), new(-0.025f, 0.058f), new(0.005f, 0.050f)],
        socket = [new(0.005f, 0.050f), new(0.06f, 0.026f)],
        shade = [new(-0.01f, 0.215f), new(0.035f, 0.185f), new(0.08f, 0.11f), new(0.105f, 0.045f), new(Neck, 0.035f)];

    /// <param name="middle">Of its bulb, where the light comes from.</param>
    public static void Add(PlaceKit kit, Vector3 middle, Vector3 light)
    {
        Vector3 glow = Vector3.SquareRoot(light / MathF.Max(light.X, MathF.Max(light.Y, light.Z)));

        // White only where the wire glows: glass that is white all over has no shape.
        Turn(kit[Surface.Glow], middle, tip, glow * 0.42f);
        Turn(kit[Surface.Glow], middle, belly, glow);
        Turn(kit[Surface.Glow], middle, socket, glow * 0.30f);
        Turn(kit.Painted, middle, shade, new Vector3(0.20f, 0.27f, 0.25f));
        Turn(kit.Painted, middle, shade, new Vector3(0.80f, 0.78f, 0.70f), isInside: true);
    }

    /// <summary>In two halves, as a sheet needs two ends.</summary>
    private static void Turn(QuadBatch batch, Vector3 middle, Vector2[] rings, Vector3 tint, bool isInside = false)
    {
        for (int half = 0; half < 2; half++)
        {
            int first = half * Sides / 2;
            batch.AddNet(
                rings.Length - 1,
                Sides / 2,
                (row, column) =>
                {
                    (float sin, float cos) = MathF.SinCos(MathF.Tau * (first + column) / Sides * (isInside ? 1f : -1f));
                    return middle + new Vector3(sin * rings[row].Y, rings[row].X, cos * rings[row].Y);
                },
                tint
            );
        }
    }
}
