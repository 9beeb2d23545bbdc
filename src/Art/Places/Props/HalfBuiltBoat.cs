/*
 * Builds the boat straight into the kit's batches, one side after the other, with a keel beam and
 * a single collider for the whole. Every plank, rib and stem gets its points from At, which turns
 * a station along the boat and a strake up its side into a place on the hull. Changing At
 * therefore moves them all together.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A dinghy on trestles: clinker-built, and planked half way up its ribs.</summary>
internal static class HalfBuiltBoat
{
    private const float Long = 6f,
        HalfWide = 1.05f,
        High = 1f,
        PlankThickness = 0.02f,
        Lap = 0.03f,
        RibThickness = 0.05f;

    /// <summary>Planks and ribs share their points, so the ribs lie against the planks from within.</summary>
    private const int Stations = 12,
        Strakes = 6,
        Planked = 4,
        Primed = 2;

    private static readonly Vector3 primer = new(0.52f, 0.20f, 0.13f),
        larch = new(0.92f, 0.84f, 0.72f),
        oak = new(0.74f, 0.56f, 0.38f),
        old = new(0.50f, 0.41f, 0.32f);

    /// <param name="keel">The middle of its underside.</param>
    public static void Add(PlaceKit kit, Vector3 keel)
    {
        // The sign does double duty: for planks and ribs it picks the left or right side, for the
        // stem and the trestle it picks an end of the boat.
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            AddPlanks(kit, keel, side);
            AddRibs(kit.Timber, keel, side);
            AddStem(kit.Timber, keel, side);
            AddTrestle(kit.Timber, keel + Vector3.UnitZ * (side * Long * 0.27f));
        }

        kit.Timber.AddBox(keel + Vector3.UnitY * 0.03f, new Vector3(0.09f, 0.14f, Long * 0.9f), oak);
        // Its height is set from the ground and not from the keel: centred at 0.9 and 1.8 high, it
        // reaches down to y = 0, as the trestle legs do.
        kit.AddCollider(keel with { Y = 0.9f }, new Vector3(HalfWide * 2f, 1.8f, Long), matter: Matter.Wood);
    }

    private static void AddPlanks(PlaceKit kit, Vector3 keel, float side)
    {
        // Seen from outside, the bow of one side is to the left, and of the other to the right.
        Vector3 Outside(int column, float strake, float outwards) => At(keel, side, side > 0f ? column : Stations - column, strake, outwards);
        // Runs along the boat the other way from Outside, so that the sheet faces inwards.
        Vector3 Inside(int column, float strake, float outwards) => At(keel, side, side > 0f ? Stations - column : column, strake, outwards);
        for (int strake = 0; strake < Planked; strake++)
        {
            // A lambda captures the loop variable itself, which goes on changing; this copy keeps
            // each net on its own strake.
            int low = strake;
            (QuadBatch plank, Vector3 tint) = strake < Primed ? (kit.Painted, primer) : (kit.Timber, larch * (strake % 2 == 0 ? 1f : 0.9f));
            // The lower edge stands out by the lap of 3 cm and the upper edge lies on the hull
            // line, which makes the step between planks.
            plank.AddNet(1, Stations, (row, column) => Outside(column, low + row, Lap * (1 - row)), tint);
            plank.AddNet(1, Stations, (row, column) => Outside(column, low, Lap * row), tint * 0.6f); // the edge that laps over the plank below
        }

        kit.Timber.AddNet(Planked, Stations, (row, column) => Inside(column, row, -PlankThickness), larch * 0.8f);
        // Closes the gap of 2 cm between the outer and inner sheets along the top plank.
        kit.Timber.AddNet(1, Stations, (row, column) => Outside(column, Planked, -PlankThickness * row), larch);
    }

    private static void AddRibs(QuadBatch timber, Vector3 keel, float side)
    {
        // The middle of a rib, 4.5 cm within the hull line: 2 cm of plank and half the rib's 5 cm,
        // so the rib touches the plank.
        const float Within = -PlankThickness - RibThickness / 2f;
        for (int station = 0; station < Stations; station++)
        {
            timber.AddBar(At(keel, side, station, Strakes, 0f), At(keel, side, station + 1, Strakes, 0f), 0.05f, oak, 0.08f);
            // Station 0 gets no rib, and the loop ends before station 12, because the stems stand
            // there. The rail above still needs all twelve spans.
            for (int strake = 0; strake < Strakes && station > 0; strake++)
            {
                timber.AddBar(At(keel, side, station, strake, Within), At(keel, side, station, strake + 1, Within), RibThickness, oak);
            }
        }
    }

    private static void AddStem(QuadBatch timber, Vector3 keel, float end)
    {
        int station = end > 0f ? Stations : 0;
        timber.AddBar(At(keel, 1f, station, 0f, 0f), At(keel, 1f, station, Strakes, 0f) + Vector3.UnitY * 0.12f, 0.1f, oak);
    }

    private static void AddTrestle(QuadBatch timber, Vector3 top)
    {
        const float Beam = 0.14f;
        timber.AddBox(top - Vector3.UnitY * (0.04f + Beam / 2f), new Vector3(1.5f, Beam, 0.16f), old);
        foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(-1f, -1f), (-1f, 1f), (1f, -1f), (1f, 1f)])
        {
            Vector3 head = top + new Vector3(x * 0.55f, -0.1f, z * 0.04f);
            timber.AddBar(head with { Y = 0f } + new Vector3(x * 0.1f, 0f, z * 0.22f), head, 0.09f, old);
        }
    }

    /// <param name="strake">From the keel at 0 to the gunwale.</param>
    /// <param name="outwards">Metres from the line of the hull.</param>
    private static Vector3 At(Vector3 keel, float side, int station, float strake, float outwards)
    {
        // Runs from -1 at one end through 0 amidships to 1, so the width is 1.05 m in the middle,
        // about 0.79 m at station 3 and nothing at the ends.
        float along = 2f * station / Stations - 1f,
            wide = HalfWide * (1f - along * along);
        (float sin, float cos) = MathF.SinCos(MathF.PI / 2f * strake / Strakes);
        float high = High * (1f - cos) * (1f + 0.3f * along * along);
        // At right angles to the curve of the section. Without the floor of 0.2, the vector at the
        // keel of either end would be zero, and normalising it would give NaN.
        Vector2 away = Vector2.Normalize(new Vector2(sin * High, -cos * MathF.Max(wide, 0.2f))) * outwards;
        float x = MathF.Max(0f, wide * sin + away.X); // both sides meet in the middle
        // The length grows with height, so the ends lean outwards: 2.76 m from the middle at the
        // keel, 3 m at a height of 1 m.
        return keel + new Vector3(side * x, high + away.Y, along * Long / 2f * (0.92f + 0.08f * high));
    }
}
