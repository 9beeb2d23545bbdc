/*
 * Roofs a shop booth with an upturned hull worked out by formula. Point gives a place on the hull
 * for a side, strake and frame, and the planking, gunwale and keel all ask it, so they meet
 * without gaps. The hull's frame sits just above the booth at half its depth; props, pipe and lamp
 * use the booth's own frame.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A hut whose roof is a fishing boat turned keel up, as the marsh people have always built.</summary>
internal static class HullHut
{
    private static readonly Vector3 tar = new(0.20f, 0.18f, 0.16f);

    /// <param name="paint">Of the strakes under her gunwale.</param>
    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, Vector3 paint)
    {
        const int Strakes = 5,
            Frames = 12;
        const float HalfLength = 3.7f,
            HalfBeam = 1.95f,
            Depth = 1.9f;
        Site house = Booth.Build(kit, sill, facing, Surface.Timber, new(0.56f, 0.48f, 0.38f), isShop: true);
        Site hull = house.Within(0f, Booth.High + 0.02f, -Booth.Deep / 2f);

        // From the gunwale below to the keel above; she is fuller aft than ahead, and her ends rise less.
        Vector3 Point(float side, int strake, int frame)
        {
            // Frames 0, 6 and 12 give along -1, 0 and 1. The beam factor is 1 amidships and 0 at
            // the ends: frame 3 gives about 0.96 and frame 9 about 0.88. Max keeps a rounding
            // error from putting a negative number under the root.
            float along = frame * 2f / Frames - 1f,
                full = MathF.Sqrt(MathF.Max(0f, 1f - MathF.Pow(MathF.Abs(along), along > 0f ? 2.2f : 3.6f))),
                round = strake * MathF.PI / 2f / Strakes;
            // At the gunwale the ends dip by 0.28; at the keel they reach 0.72 of the depth. The
            // cosine may fall a hair below zero at the keel, and a fractional power of that would
            // be NaN, hence the Max.
            return new Vector3(
                along * HalfLength * (1f - 0.12f * MathF.Sin(round)),
                -0.28f * MathF.Abs(along) * (1f - MathF.Sin(round)) + Depth * MathF.Sin(round) * (0.72f + 0.28f * full),
                side * HalfBeam * full * MathF.Pow(MathF.Max(0f, MathF.Cos(round)), 0.8f)
            );
        }

        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // Strakes 0 and 1 take the paint; 2 to 4 take tar at 2.0, 1.8 and 1.6 times its
            // strength.
            hull.Skin(
                Surface.Timber,
                Strakes,
                Frames,
                (strake, frame) => Point(side, strake, frame),
                strake => strake < 2 ? paint * (1f - strake * 0.15f) : tar * (2.4f - strake * 0.2f)
            );
            for (int frame = 0; frame < Frames; frame++)
            {
                hull.Bar(Surface.Timber, Point(side, 0, frame), Point(side, 0, frame + 1), 0.13f, paint * 0.7f);
            }
        }

        // Both sides meet at z 0 on the last strake, so one pass draws the keel.
        for (int frame = 0; frame < Frames; frame++)
        {
            hull.Bar(Surface.Timber, Point(1f, Strakes, frame), Point(1f, Strakes, frame + 1), 0.14f, tar, 0.24f);
        }

        // A plain box serves for collision and stops well short of the pointed ends.
        hull.Collider((-2.6f, 2.6f), (0f, 1.5f), (-1.2f, 1.2f));
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            house.Pole(Surface.Timber, new(side * 2.9f, 0f, 0.1f), new(side * 2.7f, 2.75f, -0.7f), 0.14f, new(0.4f, 0.34f, 0.26f));
        }

        house.Pipe(Surface.Painted, new(1.2f, 4f, -1.5f), new(1.2f, 5.2f, -1.5f), 0.11f, tar);
        house.Lamp(-2.2f, 2.15f, 0.45f, new(2.8f, 1.8f, 0.8f), 0.4f);
        house.AddName(name, new SKColor(232, 222, 190), new SKColor(46, 58, 50));
    }
}
