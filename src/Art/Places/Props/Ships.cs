/*
 * Defines two ships, each a sculpted hull painted by a PropPainter with a second prop, its Rig,
 * for masts and ropes. Hulls are in metres and rigs in centimetres, so a point on deck at 1.85 is
 * at 185 in the rig. Mast and Spar build the schooner's rig, and the boat uses Spar alone.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Places;

/// <summary>Ships at anchor. A hull is sculpted; spars and ropes are too thin for that.</summary>
public static class Ships
{
    private static readonly Finish pine = new(new(0.33f, 0.25f, 0.17f), 0, 0.2f, 0, Grain.Wood, 240),
        canvas = new(new(0.40f, 0.37f, 0.30f), 0, 0.05f, 0, GrainSize: 120),
        rope = canvas with { Color = new(0.20f, 0.17f, 0.13f) };

    /// <summary>Two-masted, 17 metres long.</summary>
    public static readonly Prop Schooner = new(
        "schooner",
        new Bounds(new(-2.7f, -1.2f, -9.4f), new(2.7f, 3.6f, 9.4f)),
        0.13f,
        () =>
        {
            var ship = new Sculpture();
            // The order matters. The carving slices the hull off flat at 3.2 - 1.35 = 1.85 to make
            // the deck, and the cabin is added afterwards, or it would be sliced off too. The
            // cabin starts at 1.3, well inside the hull.
            ship.Add(new Ellipsoid(new(0, 0.8f, 0), new(2.3f, 1.9f, 9f)), MaterialId.CarPaint, 0.05f);
            ship.Carve(new RoundBox(new(0, 3.2f, 0), new(3f, 1.35f, 10f), 0.05f), MaterialId.Strap, 0.05f);
            ship.Add(new RoundBox(new(0, 2.1f, -4.6f), new(1.2f, 0.8f, 1.7f), 0.1f), MaterialId.CarPaint, 0.04f);
            return ship;
        },
        new PropPainter(0.2f) { Main = new Vector3(0.15f, 0.17f, 0.18f) }.At,
        0.5f
    )
    {
        // The last two ropes are tied to fixed points on the masts, such as (0, 1440, -348) on the
        // second. Whoever moves a mast or changes its height must move them as well.
        Rig = Rigging("schooner-rig", () =>
            [
                Mast(280, 1620),
                Mast(-300, 1480),
                Spar(pine, new(0, 190, 780, 17), new(0, 330, 1220, 8)),
                Wire(rope, 0.9f, "0,328,1215 0,1400,240"),
                Wire(rope, 0.9f, "0,1600,230 0,1440,-348"),
            ]
        ),
    };

    /// <summary>A fishing boat of 7 metres.</summary>
    public static readonly Prop Boat = new(
        "boat",
        new Bounds(new(-1.7f, -0.8f, -4.1f), new(1.7f, 2.2f, 4.3f)),
        0.06f,
        () =>
        {
            // Dents the hull by noise about its middle value: 0.5 moves nothing, 0.7 moves the
            // surface by 0.01.
            var hull = new Sculpture { Displacement = p => (Noise.Fbm(p * 2f) - 0.5f) * 0.05f };
            hull.Add(new Ellipsoid(new(0, 0.35f, 0), new(1.45f, 1.0f, 4.0f)), MaterialId.CarPaint, 0.02f);
            hull.Carve(new RoundBox(new(0, 1.35f, 0), new(2f, 0.6f, 5f), 0.02f), MaterialId.Strap, 0.02f);
            // Hollows the boat down to 0.95 - 0.55 = 0.4, below the rim that the box cut at 0.75.
            // The wheelhouse has to come after this.
            hull.Carve(new Ellipsoid(new(0, 0.95f, -0.6f), new(1.15f, 0.55f, 2.9f)), MaterialId.Strap, 0.03f);
            hull.Add(new RoundBox(new(0, 1.25f, 1.1f), new(0.72f, 0.75f, 0.85f), 0.08f), MaterialId.CarPaint, 0.02f);
            // The cut is wider than the wheelhouse, 0.9 against 0.72, but shorter, so it opens
            // both sides and leaves the front and back walls standing.
            hull.Carve(new RoundBox(new(0, 1.55f, 1.1f), new(0.9f, 0.2f, 0.55f), 0.04f), MaterialId.Glass, 0.01f);
            return hull;
        },
        new PropPainter(0.5f)
        {
            Main = new Vector3(0.20f, 0.30f, 0.34f),
            Lower = new Vector3(0.35f, 0.12f, 0.10f),
            LowerTop = 0.2f,
        }.At,
        0.8f
    )
    {
        Rig = Rigging("boat-rig", () =>
            [
                Spar(pine, new(0, 50, -60, 6), new(0, 440, -70, 3.5f)),
                Spar(pine, new(0, 160, -65, 4.5f), new(0, 330, -340, 3)),
                Wire(rope, 0.6f, "0,435,-70 0,328,-338"),
                Wire(rope, 0.6f, "0,435,-70 0,80,370"),
            ]
        ),
    };

    /// <summary>
    /// Wraps thin parts as a prop of their own, with no trim and a material for slender things.
    /// </summary>
    private static Prop Rigging(string name, Func<Part[]> parts) =>
        new(name, parts, () => [], new Weathering(0.01f) { Detail = 200 }) { Material = HardMaterial.OutdoorsSlender };

    /// <summary>A mast with its yard, its boom, the sail that is furled on it, and its shrouds.</summary>
    private static Part Mast(float z, float top) =>
        Group(
            Spar(pine, new(0, 100, z, 19), new(0, top, z - 50, 9)),
            Spar(pine, new(0, 320, z - 20, 12), new(0, 390, z - 460, 9)),
            Spar(canvas, new(0, 360, z - 30, 20), new(0, 395, z - 420, 16)),
            Spar(pine, new(-210, top * 0.72f, z - 20, 9), new(210, top * 0.72f + 30, z - 20, 9)),
            Wire(rope, 0.9f, [new(205, 170, z + 60), new(4, top * 0.86f, z - 42)]).Pair(),
            Wire(rope, 0.9f, [new(205, 170, z - 70), new(4, top * 0.86f, z - 44)]).Pair()
        );

    /// <param name="from">W is the radius there.</param>
    private static Part Spar(Finish finish, Vector4 from, Vector4 to) => Loft(finish, Sweep([from, to]), sides: 7);
}
