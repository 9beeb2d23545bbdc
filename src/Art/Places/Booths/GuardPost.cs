/*
 * Adds buttresses, a roof slab, a railing and a searchlight to a concrete booth. The fixed parts
 * use the booth's site; the searchlight has a frame of its own, turned by beamYaw, from which its
 * drum, glass and beam are all placed. The slab follows Booth.High, but what stands on it starts
 * from a written height of 3, so a new booth height means moving those numbers too.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A guard post of poured concrete with firing slits, and a searchlight on its roof.</summary>
internal static class GuardPost
{
    private static readonly Vector3 concrete = new(0.66f, 0.67f, 0.66f),
        steel = new(0.30f, 0.36f, 0.42f);

    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, float beamYaw)
    {
        Site house = Booth.Build(kit, sill, facing, Surface.Concrete, concrete, steel);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            house.Box(Surface.Concrete, (side * 1.65f, side * 2.05f), (0f, Booth.High), (-0.5f, 0.2f), concrete * 0.9f);
            house.Box(Surface.Painted, (side * 1.15f, side * 1.6f), (1.5f, 1.66f), (0f, 0.02f), new(0.03f));
        }

        house.Stripes(-1.65f, 1.65f, 0.06f, 0.3f, 0.02f);
        house.Box(Surface.Concrete, (-2.35f, 2.35f), (Booth.High, Booth.High + 0.3f), (-2.95f, 0.55f), concrete);
        house.Bar(Surface.Painted, new(-2.25f, 3.9f, 0.45f), new(2.25f, 3.9f, 0.45f), 0.06f, steel);
        // Five posts at steps of 1.125 run from -2.25 to 2.25, just the length of the rail.
        for (int i = 0; i <= 4; i++)
        {
            house.Bar(Surface.Painted, new(-2.25f + i * 1.125f, 3f, 0.45f), new(-2.25f + i * 1.125f, 3.9f, 0.45f), 0.05f, steel);
        }

        // Anything placed through this frame swings with beamYaw, so the beam cannot part from its
        // lamp.
        Site lamp = house.Within(0.7f, 3f, -0.9f, beamYaw);
        lamp.Pipe(Surface.Painted, default, new(0f, 0.85f, 0f), 0.12f, steel);
        lamp.Pipe(Surface.Painted, new(0f, 1.15f, -0.35f), new(0f, 1.1f, 0.4f), 0.46f, steel * 0.8f);
        lamp.Pipe(Surface.Glow, new(0f, 1.11f, 0.3f), new(0f, 1.1f, 0.42f), 0.4f, new(0.95f, 0.97f, 1f));
        lamp.Box(Surface.Glow, (-0.28f, 0.28f), (0.84f, 1.38f), (0.38f, 0.41f), new(0.95f, 0.97f, 1f));
        // The beam starts at z 0.5, just ahead of the glass, and climbs from 1.1 to 3.2 by z 15.
        kit.Beams.Add(new Beam(lamp.At(0f, 1.1f, 0.5f), lamp.At(0f, 3.2f, 15f), 0.5f, 3.6f, new(0.30f, 0.33f, 0.36f)));
        house.Pipe(Surface.Painted, new(-1.2f, 3f, -1.2f), new(-1.2f, 4.6f, -1.2f), 0.05f, steel);
        house.Box(Surface.Painted, (-1.5f, -0.9f), (4.5f, 4.75f), (-1.3f, -1.1f), new(0.5f, 0.48f, 0.3f));
        house.AddName(name, new SKColor(236, 232, 216), new SKColor(34, 44, 62));
    }
}
