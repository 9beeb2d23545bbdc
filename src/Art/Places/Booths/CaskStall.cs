/*
 * Dresses a shop booth as a cask. Booth.Build returns the site, and the roof, hoops and tap are
 * then set in its own coordinates, where z grows towards the customer. House.At turns such a point
 * into one the kit can use for the bounce light.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A stall built into a great cask, with iron hoops, a brass tap and hooks for the meat.</summary>
internal static class CaskStall
{
    private static readonly Vector3 oak = new(0.62f, 0.42f, 0.26f),
        iron = new(0.13f),
        brass = new(0.80f, 0.60f, 0.26f);

    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name)
    {
        // Roof and hoops both take these sizes, so a change here keeps the iron on the cask.
        const float Rise = 1.15f,
            HalfCask = Booth.Half + 0.15f;
        Site house = Booth.Build(kit, sill, facing, Surface.Timber, oak, light: new(4f, 2f, 0.8f), isShop: true);
        house.BarrelRoof(Surface.Timber, HalfCask, Booth.High, Rise, (-Booth.Deep, 0.02f), oak);
        foreach (float z in (ReadOnlySpan<float>)[-2.5f, -1.4f, 0f])
        {
            // Half an ellipse, 0.03 clear of the roof: part 0 is its left end, 5 the top, 10 the
            // right end.
            Vector3 Hoop(int part) =>
                new(-MathF.Cos(part * MathF.PI / 10f) * (HalfCask + 0.03f), Booth.High + MathF.Sin(part * MathF.PI / 10f) * (Rise + 0.03f), z);
            for (int i = 0; i < 10; i++)
            {
                house.Bar(Surface.Painted, Hoop(i), Hoop(i + 1), 0.14f, iron);
            }

            // Straight legs take the arc's two ends from Booth.High down to the ground.
            foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
            {
                house.Bar(Surface.Painted, new(side * (HalfCask + 0.03f), 0f, z), new(side * (HalfCask + 0.03f), Booth.High, z), 0.14f, iron);
            }
        }

        house.Pipe(Surface.Painted, new(1.42f, 1.1f, 0f), new(1.42f, 1.1f, 0.36f), 0.07f, brass);
        house.Bar(Surface.Painted, new(1.42f, 1.1f, 0.3f), new(1.42f, 0.9f, 0.3f), 0.09f, brass);
        house.Bar(Surface.Painted, new(1.28f, 1.24f, 0.2f), new(1.56f, 1.24f, 0.2f), 0.06f, brass);
        kit.AddBounceLight(house.At(0f, 2.2f, 1.4f), new(3f, 1.5f, 0.7f));
        house.AddName(name, new SKColor(244, 226, 176), new SKColor(92, 26, 22), 0.42f, 2.72f, 0.1f);
    }
}
