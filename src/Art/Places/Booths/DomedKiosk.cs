/*
 * Puts a roof and columns on a shop booth. The columns stand in the site's own frame, while
 * cornice, dome and lantern use a second frame set back by half the depth. That lets the roof be
 * written in ranges that mirror about nought.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A promenade kiosk with corner columns, under a copper dome that ends in a lamp.</summary>
internal static class DomedKiosk
{
    private static readonly Vector3 copper = new(0.34f, 0.56f, 0.48f),
        brass = new(0.72f, 0.56f, 0.26f);

    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, Vector3 paint)
    {
        Site house = Booth.Build(kit, sill, facing, Surface.Timber, paint, isShop: true);
        Site middle = house.Within(0f, 0f, -Booth.Deep / 2f);
        middle.Box(Surface.Painted, (-2.15f, 2.15f), (Booth.High, Booth.High + 0.16f), (-1.65f, 1.65f), new(0.74f, 0.70f, 0.58f));
        middle.Box(Surface.Painted, (-1.95f, 1.95f), (Booth.High + 0.16f, Booth.High + 0.42f), (-1.5f, 1.5f), paint * 0.8f);
        // The dome stands on the upper box at 0.42 and rises 1.5, which gives the 1.92 at which
        // the lantern sits.
        middle.Dome(Surface.Painted, new(0f, Booth.High + 0.42f, 0f), 1.75f, 1.5f, 8, copper, copper * 0.6f);
        RoofLantern.Add(kit, middle.At(0f, Booth.High + 1.92f, 0f), new(2.4f, 1.6f, 0.8f), brass * 0.6f);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            house.Pipe(Surface.Painted, new(side * 1.76f, 0f, 0.16f), new(side * 1.76f, Booth.High, 0.16f), 0.1f, brass);
            // The foot is centred on its column: 1.63 and 1.89 lie evenly about 1.76.
            house.Box(Surface.Painted, (side * 1.63f, side * 1.89f), (0f, 0.3f), (0.03f, 0.29f), paint * 0.6f);
        }

        house.AddName(name, new SKColor(236, 220, 176), new SKColor(28, 54, 50));
    }
}
