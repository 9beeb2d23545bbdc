using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>A six-sided glass lantern under a pointed hood, on top of a roof.</summary>
internal static class RoofLantern
{
    private const int Sides = 6;

    private const float Foot = 0.16f, // Metres to the glass.
        Glass = 0.36f,
        Low = 0.12f, // Radii.
        High = 0.17f;

    /// <param name="place">The middle of its foot.</param>
    public static void Add(PlaceKit kit, Vector3 place, Vector3 light, Vector3 brass)
    {
        Vector3 glow = Vector3.SquareRoot(light / MathF.Max(light.X, MathF.Max(light.Y, light.Z))),
            glass = place + Vector3.UnitY * Foot,
            flame = glass + Vector3.UnitY * (Glass * 0.45f),
            hood = glass + Vector3.UnitY * Glass;
        Drum.Add(kit.Painted, place - Vector3.UnitY * 0.08f, 0.2f, 0.13f, brass);
        Drum.Add(kit.Painted, place, 0.07f, Foot, brass);
        Drum.Add(kit.Painted, glass - Vector3.UnitY * 0.03f, Low + 0.03f, 0.04f, brass, Sides);

        // White only at the height of the flame: glass that is white all over has no shape.
        for (int side = 0; side < Sides; side++)
        {
            Vector3 Edge(int corner, float share) => Vector3.Lerp(Corner(glass, Low, corner), Corner(hood, High, corner), share);
            void Pane(float from, float to, float low, float high) =>
                kit[Surface.Glow]
                    .AddFace(
                        Edge(side + 1, from),
                        Edge(side, from) - Edge(side + 1, from),
                        Edge(side, to) - Edge(side, from),
                        glow * low,
                        highTint: glow * high
                    );

            Pane(0f, 0.4f, 0.3f, 0.95f);
            Pane(0.4f, 1f, 0.95f, 0.25f);
            kit.Painted.AddBar(Corner(glass, Low + 0.008f, side), Corner(hood, High + 0.008f, side), 0.022f, brass);
        }

        Drum.AddCone(kit.Painted, hood, High + 0.07f, 0.24f, brass * 0.5f, Sides);
        Drum.AddCone(kit.Painted, hood, High + 0.07f, -0.01f, brass * 0.6f, Sides);
        kit.Painted.AddBar(hood + Vector3.UnitY * 0.2f, hood + Vector3.UnitY * 0.42f, 0.03f, brass);
        kit.AddLight(flame, light * 0.08f, 1.8f);

        // Its light comes from higher up, or the roof right under it would burn white.
        kit.AddBounceLight(place + Vector3.UnitY * 1.4f, light);
    }

    private static Vector3 Corner(Vector3 middle, float radius, int side)
    {
        (float sin, float cos) = MathF.SinCos(MathF.Tau * side / Sides);
        return middle + new Vector3(sin, 0f, cos) * radius;
    }
}
