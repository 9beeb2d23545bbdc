/*
 * Holds the finishes and the larger building blocks that QuayCovers combines into covers. Case,
 * Shard, OilDrum and Sack each return a finished Part, in centimetres, whereas the sizes of a
 * Cover are in metres. The pieces are shaped around the origin first and moved last, because turns
 * made after a move would swing them out of place.
 */
using SableFen.Art.HardSurface;
using SableFen.Art.Places;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Fighters;

/// <summary>What the covers are put together from, in centimetres.</summary>
internal static class Joinery
{
    /// <summary>
    /// Must stay above Grey, Dark and Splinters: static fields are set from top to bottom, and
    /// those three copy this one. A new GrainSize here reaches them all, a new Gloss only Grey and
    /// Dark.
    /// </summary>
    public static readonly Finish Planks = Finish.Walnut with { Color = new(0.50f, 0.40f, 0.28f), Gloss = 0.12f, GrainSize = 90 };
    public static readonly Finish Grey = Planks with { Color = new(0.42f, 0.41f, 0.37f) };
    public static readonly Finish Dark = Planks with { Color = new(0.27f, 0.20f, 0.14f) };
    public static readonly Finish Splinters = Planks with { Color = new(0.66f, 0.55f, 0.40f), Gloss = 0.05f };
    public static readonly Finish Lacquer = Coachwork.Lacquer(new(0.40f, 0.105f, 0.08f)) with { Gloss = 0.5f };
    public static readonly Finish Sacking = new(new(0.50f, 0.43f, 0.31f), 0, 0.05f, 0, Grain.Mesh, 60);
    public static readonly Finish Rope = new(new(0.46f, 0.38f, 0.26f), 0, 0.05f, 0, Grain.Mesh, 30);

    public static Finish Enamel(float r, float g, float b) => Coachwork.Lacquer(new(r, g, b)) with { Gloss = 0.45f };

    public static readonly Weathering Worn = Coachwork.Abandoned(0.35f);

    /// <summary>A packing case: boards between a frame, standing on its middle.</summary>
    /// <param name="missing">Boards of the front and back that were shot out, counted from below.</param>
    public static Part Case(Finish boards, Finish frame, float width, float height, float depth, params int[] missing)
    {
        const float Board = 13,
            Frame = 7.5f;
        float half = depth / 2;
        // Rounds down, then stretches the boards to fill the height: for 114, 110 / 13 gives 8
        // boards, 13.75 apart. Below a height of 17 there are no boards at all.
        int count = (int)((height - 4) / Board);
        float pitch = (height - 4) / count;
        // A dark core, 4 cm behind the front and back boards, so that gaps and missing boards show
        // blackness and not the far side.
        List<Part> parts = [Box(Finish.Soot, width - 10, (-half + 8, half - 8), (3, height - 6), 0)];
        for (int i = 0; i < count; i++)
        {
            float y = 2 + i * pitch;
            // Counts from 0, and numbers beyond the last board have no effect. The boards at the
            // two ends stay in any case.
            if (!missing.Contains(i))
            {
                parts.Add(Box(boards, width - 3, (half - 4, half - 1.5f), (y + 0.5f, y + pitch - 0.5f), 0.5f));
                parts.Add(Box(boards, width - 3, (-half + 1.5f, -half + 4), (y + 0.5f, y + pitch - 0.5f), 0.5f));
            }

            parts.Add(Box(boards, 2.5f, (-half + 2, half - 2), (y + 0.5f, y + pitch - 0.5f), 0.5f).Pair(width / 2 - 2.7f));
        }

        // Upright, rail and brace stand out by 0.5, 0.3 and 0.2, so that their faces don't
        // coincide where they overlap.
        Part upright = Box(frame, Frame, (half - 2, half + 0.5f), (0, height), 0.8f).Pair(width / 2 - Frame / 2);
        Part rail = Box(frame, width - 2 * Frame, (half - 2, half + 0.3f), (0, Frame), 0.8f);
        // Stands at the origin, is tilted about its foot and only then moved to the lower corner.
        // A case of 112 by 114 gets a brace 128 long, tilted by 42 degrees.
        Part brace = Box(frame, 6, (half - 2, half + 0.2f), (0, MathF.Sqrt(width * width + height * height) * 0.80f), 0.8f)
            .Roll(MathF.Atan2(width - 20, height - 12) * 180 / MathF.PI)
            .Move(-width / 2 + 9, 6);
        Part side = Group(upright, rail, rail.Move(y: height - Frame), brace);
        parts.Add(side);
        parts.Add(side.Yaw(180));
        parts.Add(Box(boards, width, (-half, half), (height - 2.5f, height), 0.8f));
        return Group([.. parts]);
    }

    /// <summary>A broken board, lying or leaning.</summary>
    public static Part Shard(float length, float x, float y, float z, float pitch, float yaw, float roll) =>
        Slab(Splinters, 2.2f, FormattableString.Invariant($"0,0 {length},1 {length * 0.86f},5 {length + 7},8 {length * 0.9f},12 0,12 5,7 -4,4"), 0.3f)
            .Roll(roll)
            .Pitch(pitch)
            .Yaw(yaw)
            .Move(x, y, z);

    /// <summary>An upright oil drum.</summary>
    public static Part OilDrum(Finish paint, float x, float z, float yaw = 0) =>
        Group(
                Lathe(paint, "0,28 1.5,29 29,29 31,30.2 33,29 58,29 60,30.2 62,29 88,29 89.5,28", sides: 18),
                Ring(paint, "87,26 92,26 92,29.5 87,29.5", sides: 18),
                Rod(Coachwork.Iron, 3.5f, (88, 91)).Move(12),
                Rod(Coachwork.Iron, 2, (88, 90.5f)).Move(-14, 4)
            )
            .Pitch(90)
            .Yaw(yaw)
            .Move(x, 0, z);

    /// <summary>A filled sack lying down.</summary>
    public static Part Sack(Finish cloth, float length, float x, float y, float z, float yaw) =>
        Loft(cloth, FormattableString.Invariant($"0:7,12,14 5:1,20,27 {length * 0.5f}:0,23,33 {length - 5}:1,20,27 {length}:7,12,14"))
            .Move(z: -length / 2)
            .Yaw(yaw)
            .Move(x, y, z);
}
