/*
 * Raises a watch room and a pointed roof over a stone booth, and adds a barrier if asked. The room
 * and roof are placed from a frame at half the booth's depth; the barrier and name use the booth's
 * own. Roof and flag are handed to the kit as bare triangles, so their points must first pass
 * through middle.At.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A square stone tower with a lit watch room over the hatch, a steep slate roof and a barred road beside it.</summary>
internal static class TollTower
{
    private static readonly Vector3 stone = new(0.60f, 0.60f, 0.56f),
        slate = new(0.34f, 0.40f, 0.44f);

    /// <param name="barrier">On which side the pole stands; 0 for none.</param>
    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, float barrier)
    {
        const float Eaves = 4.9f,
            Top = 6.9f;
        Site house = Booth.Build(kit, sill, facing, Surface.Stone, stone);
        Site middle = house.Within(0f, 0f, -Booth.Deep / 2f);
        middle.Box(Surface.Concrete, (-1.95f, 1.95f), (Booth.High, Booth.High + 0.2f), (-1.45f, 1.45f), stone);
        middle.Block(Surface.Stone, (-1.6f, 1.6f), (Booth.High + 0.2f, Eaves), (-1.15f, 1.15f), stone * 0.95f);
        for (int i = -1; i <= 1; i++)
        {
            middle.Window((i * 0.98f - 0.34f, i * 0.98f + 0.34f), (3.3f, 4.45f), 1.15f, new(0.95f, 0.66f, 0.34f), new(0.22f, 0.20f, 0.17f), stone * 1.15f);
        }

        Vector3 peak = middle.At(0f, Top, 0f);
        // The corners go round in order, which the loop needs: it joins each to the next, and the
        // remainder by 4 leads the last back to the first.
        Vector3[] eaves = [middle.At(2f, Eaves, 1.5f), middle.At(-2f, Eaves, 1.5f), middle.At(-2f, Eaves, -1.5f), middle.At(2f, Eaves, -1.5f)];
        for (int side = 0; side < 4; side++)
        {
            kit[Surface.Slate].AddTriangle(eaves[side], eaves[(side + 1) % 4], peak, slate);
            // The underside, in darker slate: the two corners are swapped so that this face looks
            // the other way from the slope above.
            kit[Surface.Slate].AddTriangle(eaves[(side + 1) % 4], eaves[side], middle.At(0f, Eaves, 0f), slate * 0.5f);
        }

        middle.Bar(Surface.Painted, new(0f, Top - 0.1f, 0f), new(0f, Top + 1.3f, 0f), 0.06f, new(0.2f));
        kit[Surface.Painted].AddTriangle(middle.At(0f, Top + 1.25f, 0f), middle.At(0.9f, Top + 1f, 0f), middle.At(0f, Top + 0.7f, 0f), new(0.7f, 0.16f, 0.12f));
        // The same flag with two corners swapped, which gives it a face on both sides.
        kit[Surface.Painted].AddTriangle(middle.At(0.9f, Top + 1f, 0f), middle.At(0f, Top + 1.25f, 0f), middle.At(0f, Top + 0.7f, 0f), new(0.7f, 0.16f, 0.12f));
        kit.AddBounceLight(middle.At(0f, 3.8f, 2.6f), new(0.9f, 0.55f, 0.25f));
        house.AddName(name, new SKColor(240, 230, 200), new SKColor(120, 34, 28), 0.4f);
        // The number also scales the sideways offsets, so 1 and -1 give mirrored poles, while
        // another size would shift the post and change the slant.
        if (barrier != 0f)
        {
            // The pole stands half open, as it was left.
            Vector3 pivot = new(barrier * 2.3f, 1.05f, 0.2f),
                along = new(barrier * 0.55f, 0.83f, 0f);
            house.Box(Surface.Painted, (pivot.X - 0.18f, pivot.X + 0.18f), (0f, 1.2f), (0.02f, 0.38f), new(0.3f));
            // The direction is very nearly of length 1, so 4.2 is about the pole's true length.
            house.Kit.AddPole(house.At(pivot), house.At(pivot + along * 4.2f), 0.1f, SolidKind.Wood);
            // Starting at -1 gives a short tail of 0.6 behind the pivot; the seven bars after it
            // end at 4.2, level with the pole. The remainder of -1 is -1, not 0, so the tail is
            // red and the colours still alternate.
            for (int i = -1; i < 7; i++)
            {
                house.Bar(
                    Surface.Painted,
                    pivot + along * (i * 0.6f),
                    pivot + along * ((i + 1) * 0.6f),
                    0.1f,
                    i % 2 == 0 ? new(0.85f, 0.83f, 0.76f) : new(0.72f, 0.14f, 0.1f)
                );
            }
        }
    }
}
