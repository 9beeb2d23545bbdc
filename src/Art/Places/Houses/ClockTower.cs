/*
 * Builds a brick tower with ledges, a spire and a lit clock. The clock face is a texture computed
 * pixel by pixel when the class is set up, with Hand deciding which pixels belong to a hand. Build
 * then places the parts through its local At, which turns tower coordinates into world ones; the
 * rotation is also passed to the boxes, since At moves points only.
 */
using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>The harbour clock. It stopped on the first night, but its face is still lit.</summary>
internal static class ClockTower
{
    private const float Wide = 6.4f,
        High = 21f;

    private static readonly Texture face = TextureRecipe.Make(
        "clock",
        256,
        256,
        (u, v) =>
        {
            // Moves the origin to the middle of the face, with both axes from -1 to 1 and y
            // growing downwards.
            Vector2 at = new Vector2(u, v) * 2f - Vector2.One;
            // The angle is counted in hours, clockwise from the top: a point straight to the right
            // gives 3. The left half comes out negative, which does no harm to the distance from
            // the nearest hour.
            float away = at.Length(),
                angle = MathF.Atan2(at.X, -at.Y) / MathF.Tau * 12f;
            // Multiplying by the distance from the centre keeps a mark equally wide along its
            // length, not wedge-shaped.
            float nearHour = MathF.Abs(angle - MathF.Round(angle)) * away;
            bool isMark = away is > 0.70f and < 0.86f && nearHour < 0.075f;
            // The hands agree: 4.6 is 36 minutes past four, and 7.1 on the dial is about 35 and a
            // half minutes.
            bool isHand = Hand(at, 4.6f, 0.48f, 0.055f) || Hand(at, 7.1f, 0.74f, 0.035f);
            bool isRim = away is > 0.90f and < 0.97f;
            // The first match wins: dark beyond the rim, then the markings, then the cream, which
            // fades towards the edge.
            return new Texel(
                away > 0.97f ? new Vector3(0.05f)
                    : isMark || isHand || isRim ? new Vector3(0.07f, 0.06f, 0.05f)
                    : new Vector3(0.92f, 0.80f, 0.56f) * (1f - away * 0.25f),
                0.5f
            );
        },
        repeats: false
    );

    public static void Build(PlaceKit kit, Vector2 middle, float facing)
    {
        Quaternion rotation = Angles.ToRotation(0f, facing);
        Vector3 At(float x, float y, float z) => new Vector3(middle.X, 0f, middle.Y) + Vector3.Transform(new Vector3(x, y, z), rotation);
        Vector3 brick = new(0.62f, 0.52f, 0.48f),
            stone = new(0.60f, 0.59f, 0.57f);
        kit.Brick.AddBox(At(0f, High / 2f, 0f), new Vector3(Wide, High, Wide), brick, rotation);
        // Ledges are centred on y, and half of the extra width shows on each side: 0.15 for the
        // lower two, 0.45 at the top.
        foreach ((float y, float more, float thick) in ((float, float, float)[])[(6f, 0.3f, 0.3f), (12.2f, 0.3f, 0.3f), (High, 0.9f, 0.5f)])
        {
            kit.Concrete.AddBox(At(0f, y, 0f), new Vector3(Wide + more, thick, Wide + more), stone, rotation);
        }

        foreach (float x in (ReadOnlySpan<float>)[-1f, 1f])
        {
            kit.Concrete.AddBox(At(x * Wide / 2f, High / 2f, Wide / 2f), new Vector3(0.7f, High, 0.4f), stone * 0.9f, rotation);
            kit[Surface.Glass].AddBox(At(x * 1.2f, 9f, Wide / 2f), new Vector3(0.8f, 2.4f, 0.1f), new Vector3(0.2f, 0.25f, 0.31f), rotation);
        }

        // A spire of four slopes.
        float half = Wide / 2f + 0.3f;
        Vector3 top = At(0f, High + 9.5f, 0f);
        // The spire starts at 0.2 above High, just inside the top ledge, which reaches 0.25, so no
        // gap shows.
        Vector3[] corners = [At(half, High + 0.2f, half), At(-half, High + 0.2f, half), At(-half, High + 0.2f, -half), At(half, High + 0.2f, -half)];
        for (int i = 0; i < 4; i++)
        {
            kit[Surface.Slate].AddTriangle(corners[i], corners[(i + 1) % 4], top, new Vector3(0.55f, 0.60f, 0.66f));
        }

        kit.Add(face, At(0f, 16.6f, Wide / 2f + 0.12f), facing, 4.4f, 4.4f, 2.2f);
        kit.AddLight(At(0f, 16.4f, Wide / 2f + 2.2f), new Vector3(3.6f, 2.6f, 1.4f), 0f);
        // Covers the shaft up to High; the spire is left out.
        kit.AddCollider(At(0f, High / 2f, 0f), new Vector3(Wide, High, Wide), facing);
    }

    private static bool Hand(Vector2 at, float hour, float length, float width)
    {
        (float sin, float cos) = MathF.SinCos(hour / 12f * MathF.Tau);
        // Turns the point into the hand's own axes: distance towards its tip, and distance to its
        // side. At hour 3 these are simply x and y.
        float along = at.X * sin - at.Y * cos,
            across = at.X * cos + at.Y * sin;
        // The hand has a tail of 0.12 behind the centre and narrows from 1.2 times the width there
        // to 0.5 at the tip. The width is counted to either side, so the full breadth is double.
        return along > -0.12f && along < length && MathF.Abs(across) < width * (1.2f - along / length * 0.7f);
    }
}
