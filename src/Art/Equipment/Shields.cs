using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Equipment;

/// <summary>
/// What stands between a shot and zombies. Sculpted around the hand that holds it, facing ahead. High enough to hide a
/// chest; feet and brow stay open.
/// </summary>
public sealed class ShieldDesign
{
    private const float Cell = 0.0075f;

    internal ShieldDesign(string name, Vector3 middle, Vector2 halfSize, EquipmentPainter painter, Func<ShieldDesign, Sculpture[]> pieces)
    {
        Middle = middle;
        HalfSize = halfSize;
        Mesh = new Mesh($"Shield-{name}", () => Build(pieces(this), painter));
    }

    /// <summary>The middle of the board, seen from the hand.</summary>
    public Vector3 Middle { get; }

    public Vector2 HalfSize { get; }

    /// <summary>How far its sides stand behind its middle, in metres.</summary>
    public float Sagitta => Bend * HalfSize.X * HalfSize.X;

    public Mesh Mesh { get; }

    /// <summary>Printed on the board.</summary>
    internal string Lettering { get; init; } = "";

    /// <summary>Of a board that is bent around its bearer.</summary>
    private float Bend { get; init; }

    /// <summary>Of those who guarded the town. Each has been shot at and bled on in places of its own.</summary>
    public static IReadOnlyList<ShieldDesign> Riots { get; } =
    [
        Riot(
            "Riot",
            [(0.13f, -0.02f, 0.013f), (-0.16f, -0.22f, 0.010f), (0.05f, -0.40f, 0.012f)],
            new Stain(new(0.14f, -0.28f, 0.09f), 0.20f),
            new Stain(new(-0.20f, 0.20f, 0.05f), 0.10f)
        ),
        Riot("Riot-2", [(-0.08f, 0.02f, 0.012f), (-0.12f, -0.01f, 0.011f), (-0.05f, -0.04f, 0.013f)], new Stain(new(-0.10f, 0.10f, 0.09f), 0.15f)),
        Riot("Riot-3", [(0.17f, -0.30f, 0.012f)], new Stain(new(-0.12f, -0.52f, 0.09f), 0.24f), new Stain(new(0.18f, 0.02f, 0.07f), 0.09f)),
    ];

    /// <summary>Makes all meshes ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare() => Parallel.ForEach([.. Riots, .. HatchCovers.All], shield => shield.Mesh.Prepare());

    /// <summary>Black, scratched, with a window and the word that nobody obeys any more.</summary>
    /// <param name="holes">Where on the board, and how wide.</param>
    private static ShieldDesign Riot(string name, (float X, float Y, float Size)[] holes, params Stain[] stains) =>
        new(
            name,
            new Vector3(0, -0.10f, 0.085f),
            new Vector2(0.275f, 0.48f),
            new EquipmentPainter(
                new Dictionary<MaterialId, Dye>
                {
                    [MaterialId.Polymer] = Dye.Of(0.105f, 0.115f, 0.135f) with { Gloss = 0.45f },
                    [MaterialId.Rubber] = Dye.Of(0.05f, 0.05f, 0.05f) with { Gloss = 0.15f },
                    [MaterialId.Glass] = Dye.Of(0.46f, 0.54f, 0.56f) with { Gloss = 0.95f },
                    [MaterialId.Stripe] = Dye.Of(0.86f, 0.86f, 0.82f) with { Gloss = 0.3f },
                    [MaterialId.Steel] = Dye.Of(0.40f, 0.40f, 0.40f) with { Gloss = 0.6f },
                },
                stains
            ),
            shield => RiotPieces(shield, holes)
        )
        {
            Lettering = "POLICE",
            Bend = 0.55f,
        };

    /// <param name="pieces">The board first.</param>
    private MeshData Build(Sculpture[] pieces, EquipmentPainter painter)
    {
        var shield = new MeshData();
        foreach (Sculpture piece in pieces.Append(Grip(Middle)))
        {
            shield.Append(SurfaceNets.Build(piece, new Bounds(new(-0.36f, -0.64f, -0.09f), new(0.36f, 0.44f, 0.16f)), Cell, painter.PaintAt));
        }

        foreach (Shell stroke in StrokeLetters.Print(pieces[0], Lettering, new Vector2(0, Middle.Y + 0.125f), 0.082f, MaterialId.Stripe))
        {
            shield.Append(stroke.Build(painter.PaintAt));
        }

        return shield.Mirrored();
    }

    private static Sculpture[] RiotPieces(ShieldDesign shield, (float X, float Y, float Size)[] holes)
    {
        float bend = shield.Bend;
        Vector3 middle = shield.Middle;
        var board = new Sculpture();
        board.Add(new BentBoard(middle, shield.HalfSize, 0.0060f, 0.060f, bend), MaterialId.Rubber);
        board.Add(new BentBoard(middle, shield.HalfSize - new Vector2(0.016f), 0.0095f, 0.046f, bend), MaterialId.Polymer, 0.001f);
        Vector3 window = middle + new Vector3(0, 0.315f, 0);
        board.Add(new BentBoard(window, new(0.195f, 0.075f), 0.0135f, 0.020f, bend), MaterialId.Rubber, 0.001f);
        board.Carve(new BentBoard(window + new Vector3(0, 0, 0.014f), new(0.180f, 0.060f), 0.0080f, 0.012f, bend), MaterialId.Rubber, 0.001f);
        board.Add(new BentBoard(window, new(0.178f, 0.058f), 0.0070f, 0.012f, bend), MaterialId.Glass, 0.0005f);
        foreach ((float x, float y, float size) in holes)
        {
            // Somebody has shot at it before.
            Vector3 hole = middle + new Vector3(x, y, -bend * x * x);
            board.Carve(new RoundCylinder(hole - new Vector3(0, 0, 0.03f), hole + new Vector3(0, 0, 0.03f), size * 0.6f, 0.001f), MaterialId.Steel, 0.004f);
        }

        return [board];
    }

    /// <summary>A bar for the fist and a strap for the forearm.</summary>
    private static Sculpture Grip(Vector3 middle)
    {
        var grip = new Sculpture();
        grip.Add(new RoundCone(new(-0.02f, 0.07f, 0), new(-0.02f, -0.07f, 0), 0.012f, 0.012f), MaterialId.Rubber);
        foreach (float end in (ReadOnlySpan<float>)[0.07f, -0.07f])
        {
            grip.Add(new RoundCone(new(-0.02f, end, 0), new(-0.02f, end, middle.Z - 0.004f), 0.011f, 0.013f), MaterialId.Rubber, 0.01f);
        }

        return grip;
    }
}
