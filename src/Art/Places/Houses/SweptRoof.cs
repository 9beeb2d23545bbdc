/*
 * Computes a curved hipped roof from a small grid on each of its four sides. A point is found from
 * its place along the side and its ring, 0 at the eaves and Rings at the ridge; LevelAt gives the
 * plan and the corner sweep, At adds the rise, and EdgeAt shifts points of the eaves for the
 * border. Build goes round the corners and lays tiles, underside, border, seams and ridge for each
 * side. Neighbouring sides agree at their common corner, which keeps the roof closed.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A hipped roof of glazed tiles whose slopes are hollow and whose corners sweep upwards.</summary>
internal static class SweptRoof
{
    private const int Across = 8,
        Rings = 3;

    private static readonly Vector3 tiles = new(0.36f, 0.56f, 0.48f),
        rafters = new(0.42f, 0.13f, 0.09f),
        ridge = new(0.72f, 0.56f, 0.22f);

    /// <param name="eaves">The middle of the roof at the height of its eaves.</param>
    /// <param name="size">Width, rise and depth. The ridge runs along the width, which must not be the shorter side.</param>
    /// <param name="isHalf">It leans on a wall through its middle, and has no slopes behind that.</param>
    public static void Build(PlaceKit kit, Vector3 eaves, Vector3 size, float yaw = 0f, bool isHalf = false)
    {
        Quaternion rotation = Angles.ToRotation(0f, yaw);
        // Both axes shrink by 0.96 of half the depth, so hips run at 45 degrees in plan. Size 10
        // by 6 gives outer (5, 3) and inner (2.12, 0.12). With a width below the depth, inner.X
        // could turn negative and the slopes would cross.
        Vector2 outer = new Vector2(size.X, size.Z) / 2f,
            inner = new(outer.X - outer.Y * 0.96f, outer.Y * 0.04f);
        Vector2[] corners = [new(1f, 1f), new(-1f, 1f), new(-1f, -1f), new(1f, -1f)];
        for (int side = 0; side < corners.Length; side++)
        {
            Vector2 corner = corners[side],
                next = corners[(side + 1) % 4];
            // A power above 1 makes the slope hollow: a third of the way in, it has climbed only
            // 0.17 of the rise.
            float RiseOf(float v) => size.Y * MathF.Pow(v, 1.6f);

            Vector3 LevelAt(int along, int ring)
            {
                float u = (float)along / Across,
                    v = (float)ring / Rings;
                Vector2 flat = Vector2.Lerp(corner, next, u) * Vector2.Lerp(outer, inner, v);
                // Lifts the eaves by 0.45 of the rise at the corners and by nothing in mid-side.
                // The fourth power keeps it near the corners: one column in, 0.14 is left. It
                // fades to zero at the ridge.
                float sweep = 0.45f * MathF.Pow(2f * u - 1f, 4f) * (1f - v) * (1f - v);
                return eaves + Vector3.Transform(new Vector3(flat.X, size.Y * sweep, flat.Y), rotation);
            }

            Vector3 At(int along, int ring) => LevelAt(along, ring) + Vector3.UnitY * RiseOf((float)ring / Rings);

            // Around the line of the eaves, mitred at the corners.
            Vector3 EdgeAt(int along, float outwards, float upwards)
            {
                // A corner moves along both axes at once, other points only square to their side,
                // so two sides reach the same mitred point.
                Vector2 aside =
                    along == 0 ? corner
                    : along == Across ? next
                    : (corner + next) / 2f;
                return At(along, 0) + Vector3.Transform(new Vector3(aside.X * outwards, upwards, aside.Y * outwards), rotation);
            }

            (int from, int to) = (side, isHalf) switch
            {
                (1, true) => (0, Across / 2),
                (2, true) => (0, 0),
                (3, true) => (Across / 2, Across),
                _ => (0, Across),
            };
            // In a half roof the side at -z is dropped whole, and its neighbours keep just the
            // half towards +z.
            if (from == to)
            {
                continue;
            }

            void AddStrip(Func<int, Vector3> low, Func<int, Vector3> high, Vector3 tint) =>
                kit.Painted.AddNet(1, to - from, (row, column) => (row == 0 ? low : high)(from + column), tint);

            kit.Painted.AddNet(Rings, to - from, (ring, column) => At(from + column, ring), tiles);
            // The underside uses LevelAt without the rise, so it stays low and spans from the
            // border to below the ridge.
            AddStrip(along => LevelAt(along, Rings) - Vector3.UnitY * 0.05f, along => EdgeAt(along, 0f, -0.05f), rafters);
            AddStrip(along => EdgeAt(along, 0.06f, -0.06f), along => EdgeAt(along, 0.06f, 0.06f), ridge * 0.8f);
            AddStrip(along => EdgeAt(along, 0.06f, 0.06f), along => EdgeAt(along, -0.06f, 0f), ridge * 0.8f);
            AddStrip(along => EdgeAt(along, -0.06f, -0.05f), along => EdgeAt(along, 0.06f, -0.06f), ridge * 0.8f);
            // The last column is left out: it is the next side's column 0, which draws the hip
            // there, thicker and in the ridge's colour.
            for (int along = from; along < to; along++)
            {
                Vector3[] seam = [.. Enumerable.Range(0, Rings + 1).Select(ring => At(along, ring))];
                kit.Painted.AddSeam(seam, along == 0 ? 0.18f : 0.08f, along == 0 ? ridge : tiles * 0.6f);
            }

            kit.Painted.AddBar(At(from, Rings), At(to, Rings), 0.22f, ridge);
        }
    }
}
