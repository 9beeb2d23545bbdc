/*
 * Stacks a glazed upper room, a roof and a stair on a brick booth. Heights above the booth come
 * from Floor, Eaves and Ridge, so the storey moves as one. The front is glazed in the booth's
 * frame, and the other three walls reuse one loop through frames of their own. The bounce light
 * alone has a written height.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A signal box: a brick foot, and over it the glazed room of the levers under a snowed-up roof.</summary>
internal static class SignalBox
{
    private static readonly Vector3 timber = new(0.62f, 0.56f, 0.42f),
        green = new(0.16f, 0.30f, 0.24f);

    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, Vector3 brick)
    {
        // Each height rests on the one before it, so a change to Booth.High carries up to the
        // ridge.
        const float Floor = Booth.High + 0.15f,
            Eaves = Floor + 2.1f,
            Ridge = Eaves + 1.1f;
        Site house = Booth.Build(kit, sill, facing, Surface.Brick, brick);
        house.Box(Surface.Timber, (-2.15f, 2.15f), (Booth.High, Floor), (-2.95f, 0.35f), green);
        house.Box(Surface.Timber, (-1.95f, 1.95f), (Floor, Floor + 0.7f), (-2.7f, 0.1f), timber);
        house.LitRoom((-1.9f, 1.9f), (Floor + 0.7f, Eaves), (-2.65f, 0.06f), new(0.96f, 0.70f, 0.36f));
        // The collider takes in the timber band as well as the lit room above it.
        house.Collider((-1.95f, 1.95f), (Floor, Eaves), (-2.7f, 0.1f));
        for (int i = 0; i <= 6; i++)
        {
            float x = -1.95f + i * 0.65f;
            // Bars 0, 3 and 6 are the thick ones: both corners and the middle.
            house.Bar(Surface.Painted, new(x, Floor + 0.7f, 0.1f), new(x, Eaves, 0.1f), i % 3 == 0 ? 0.12f : 0.05f, timber * 1.2f);
            // Levers stand at the five inner bars; at the corners they would run into the walls.
            if (i is > 0 and < 6)
            {
                house.Bar(Surface.Painted, new(x, Floor + 0.5f, -0.3f), new(x + 0.05f, Floor + 1.25f, -0.1f), 0.05f, new(0.2f));
            }
        }

        house.Bar(Surface.Painted, new(-1.95f, Floor + 1.35f, 0.1f), new(1.95f, Floor + 1.35f, 0.1f), 0.05f, timber * 1.2f);

        // The other three sides are seen from the posts beyond it.
        foreach (
            (Site side, float half) in (ReadOnlySpan<(Site, float)>)
                [(house.Within(0f, 0f, -2.69f), 1.95f), (house.Within(-1.94f, 0f, -1.3f, 90f), 1.4f), (house.Within(1.94f, 0f, -1.3f, 90f), 1.4f)]
        )
        {
            for (int i = 0; i <= 4; i++)
            {
                // Five bars spread over the wall's own half width: for 1.4 they fall at -1.4,
                // -0.7, 0, 0.7 and 1.4.
                float x = (i - 2) * half / 2f;
                side.Bar(Surface.Painted, new(x, Floor + 0.7f, 0f), new(x, Eaves, 0f), i % 4 == 0 ? 0.12f : 0.06f, timber * 1.2f);
            }

            side.Bar(Surface.Painted, new(-half, Floor + 1.35f, 0f), new(half, Floor + 1.35f, 0f), 0.06f, timber * 1.2f);
        }

        Site gable = house.Within(0f, 0f, 0.12f);
        gable.Gable(Surface.Timber, 2f, Eaves, Ridge - 0.1f, timber);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // One row and one column make a single slope from four corners. Row 0 is the eave,
            // 0.25 below Eaves, and row 1 the ridge at x 0, where both slopes meet.
            house.Skin(
                Surface.Snow,
                1,
                1,
                (row, column) => new(row == 0 ? side * 2.5f : 0f, row == 0 ? Eaves - 0.25f : Ridge, column == 0 ? 0.55f : -3.1f),
                _ => Vector3.One
            );
            house.Bar(Surface.Painted, new(side * 2.5f, Eaves - 0.3f, 0.56f), new(0f, Ridge - 0.05f, 0.56f), 0.14f, green);
        }

        // The stair up its side.
        house.Bar(Surface.Timber, new(2.3f, 0f, -2.6f), new(2.3f, Floor, 0f), 0.1f, timber, 0.22f);
        house.Bar(Surface.Timber, new(3f, 0f, -2.6f), new(3f, Floor, 0f), 0.1f, timber, 0.22f);
        // Eleven treads, since the twelfth would be the floor itself. Step 6 lies at half of
        // Floor; the 0.217 going brings twelve steps to the 2.6 that the stringers cover.
        for (int step = 1; step < 12; step++)
        {
            house.Box(Surface.Timber, (2.3f, 3f), (step * Floor / 12f, step * Floor / 12f + 0.05f), (-2.6f + step * 0.217f, -2.35f + step * 0.217f), timber);
        }

        kit.AddBounceLight(house.At(0f, 4.2f, 1.7f), new(3.4f, 2.2f, 1f));
        house.AddName(name, new SKColor(240, 236, 220), new SKColor(20, 52, 44), 0.4f, Floor + 0.36f, 0.14f);
    }
}
