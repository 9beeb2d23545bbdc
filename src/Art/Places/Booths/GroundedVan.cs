/*
 * Lengthens a plain booth into a van body. Blocks at both ends reach past the booth's walls, and
 * sleepers, ironwork, roof and stove pipe are fitted to that longer shape. The half length of 3.1
 * is written into several calls, so they have to change together.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>An old goods van without its wheels, set on sleepers and lived in: a stove pipe, a lamp, snow on its round roof.</summary>
internal static class GroundedVan
{
    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, Vector3 paint)
    {
        Site house = Booth.Build(kit, sill, facing, Surface.Timber, paint);
        Vector3 iron = new(0.14f);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // The van is longer than the room in it.
            house.Block(Surface.Timber, (side * Booth.Half, side * 3.1f), (0.3f, Booth.High), (-Booth.Deep, -0.02f), paint * 0.94f);
            // For side -1 the range arrives as -1.9 to -2.3, with the larger number first.
            house.Box(Surface.Timber, (side * 1.9f, side * 2.3f), (0f, 0.3f), (-2.8f, 0.25f), new(0.34f, 0.26f, 0.2f));
            house.Bar(Surface.Painted, new(side * 3.05f, 0.4f, 0.03f), new(side * 1.9f, Booth.High - 0.1f, 0.03f), 0.09f, iron);
            house.Bar(Surface.Painted, new(side * 1.84f, 0.3f, 0.03f), new(side * 1.84f, Booth.High, 0.03f), 0.12f, iron);
            house.Bar(Surface.Painted, new(side * 3.06f, 0.3f, 0.03f), new(side * 3.06f, Booth.High, 0.03f), 0.12f, iron);
        }

        house.Bar(Surface.Painted, new(-3.1f, 0.36f, 0.04f), new(3.1f, 0.36f, 0.04f), 0.14f, iron);
        // A quarter turn lays the barrel along the van, so the roof's length range runs across the
        // front and passes the 3.1 ends by 0.15.
        Site roof = house.Within(0f, 0f, -Booth.Deep / 2f, 90f);
        roof.BarrelRoof(Surface.Snow, 1.55f, Booth.High, 0.62f, (-3.25f, 3.25f), Vector3.One);
        house.Pipe(Surface.Painted, new(-2.3f, 2.9f, -1.1f), new(-2.3f, 4.3f, -1.1f), 0.1f, iron);
        // The cap starts at 4.3, where the pipe ends, and is centred on it.
        house.Box(Surface.Painted, (-2.46f, -2.14f), (4.3f, 4.36f), (-1.26f, -0.94f), iron);
        house.Lamp(2.4f, 2.1f, 0.3f, new(3f, 1.7f, 0.7f));
        house.Bar(Surface.Painted, new(2.4f, 2.2f, 0f), new(2.4f, 2.2f, 0.32f), 0.03f, iron);
        house.AddName(name, new SKColor(236, 226, 200), new SKColor(40, 30, 28), 0.38f);
    }
}
