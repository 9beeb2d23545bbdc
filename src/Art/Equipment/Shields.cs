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

    private static readonly Vector3 hatchMiddle = new(0, -0.12f, 0.090f);

    private ShieldDesign(string name, Vector3 middle, Vector2 halfSize, EquipmentPainter painter, Func<ShieldDesign, Sculpture[]> pieces)
    {
        Middle = middle;
        HalfSize = halfSize;
        Mesh = new Mesh($"Shield-{name}", () => Build(pieces(this), painter));
    }

    /// <summary>The middle of the board, seen from the hand.</summary>
    public Vector3 Middle { get; }

    public Vector2 HalfSize { get; }

    public Mesh Mesh { get; }

    /// <summary>Printed on the board.</summary>
    private string Lettering { get; init; } = "";

    /// <summary>Black, scratched, with a window and the word that nobody obeys any more.</summary>
    public static ShieldDesign Riot { get; } =
        new(
            "Riot",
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
                new Stain(new Vector3(0.14f, -0.28f, 0.09f), 0.20f),
                new Stain(new Vector3(-0.20f, 0.20f, 0.05f), 0.10f)
            ),
            RiotPieces
        )
        {
            Lettering = "POLICE",
        };

    /// <summary>Torn off a boat: planks, two battens and a loop of rope.</summary>
    public static ShieldDesign HatchCover { get; } =
        new(
            "HatchCover",
            hatchMiddle,
            new Vector2(0.315f, 0.43f),
            new EquipmentPainter(
                new Dictionary<MaterialId, Dye>
                {
                    [MaterialId.Trousers] = Dye.Of(0.46f, 0.36f, 0.24f) with { Gloss = 0.12f, Stripes = 0.02f, Second = new Vector3(0.23f, 0.17f, 0.11f) },
                    [MaterialId.CarPaint] = Dye.Of(0.36f, 0.49f, 0.47f) with { Gloss = 0.2f, Stripes = 0.03f, Second = new Vector3(0.30f, 0.24f, 0.17f) },
                    [MaterialId.Steel] = Dye.Of(0.42f, 0.30f, 0.21f) with { Gloss = 0.35f },
                    [MaterialId.Strap] = Dye.Of(0.62f, 0.54f, 0.38f),
                },
                new Stain(new Vector3(-0.12f, 0.10f, 0.10f), 0.16f)
            ),
            HatchPieces
        );

    /// <summary>Makes all meshes ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare() => Parallel.ForEach([Riot, HatchCover], shield => shield.Mesh.Prepare());

    /// <param name="pieces">The board first.</param>
    private MeshData Build(Sculpture[] pieces, EquipmentPainter painter)
    {
        var shield = new MeshData();
        foreach (Sculpture piece in pieces)
        {
            shield.Append(SurfaceNets.Build(piece, new Bounds(new(-0.36f, -0.64f, -0.09f), new(0.36f, 0.44f, 0.16f)), Cell, painter.PaintAt));
        }

        foreach (Shell stroke in StrokeLetters.Print(pieces[0], Lettering, new Vector2(0, Middle.Y + 0.125f), 0.082f, MaterialId.Stripe))
        {
            shield.Append(stroke.Build(painter.PaintAt));
        }

        return shield.Mirrored();
    }

    private static Sculpture[] RiotPieces(ShieldDesign shield)
    {
        const float Bend = 0.55f;
        Vector3 middle = shield.Middle;
        var board = new Sculpture();
        board.Add(new BentBoard(middle, shield.HalfSize, 0.0060f, 0.060f, Bend), MaterialId.Rubber);
        board.Add(new BentBoard(middle, shield.HalfSize - new Vector2(0.016f), 0.0095f, 0.046f, Bend), MaterialId.Polymer, 0.001f);
        Vector3 window = middle + new Vector3(0, 0.315f, 0);
        board.Add(new BentBoard(window, new(0.195f, 0.075f), 0.0135f, 0.020f, Bend), MaterialId.Rubber, 0.001f);
        board.Carve(new BentBoard(window + new Vector3(0, 0, 0.014f), new(0.180f, 0.060f), 0.0080f, 0.012f, Bend), MaterialId.Rubber, 0.001f);
        board.Add(new BentBoard(window, new(0.178f, 0.058f), 0.0070f, 0.012f, Bend), MaterialId.Glass, 0.0005f);
        foreach ((float x, float y, float size) in ((float, float, float)[])[(0.13f, -0.02f, 0.013f), (-0.16f, -0.22f, 0.010f), (0.05f, -0.40f, 0.012f)])
        {
            // Somebody has shot at it before.
            Vector3 hole = middle + new Vector3(x, y, -Bend * x * x);
            board.Carve(new RoundCylinder(hole - new Vector3(0, 0, 0.03f), hole + new Vector3(0, 0, 0.03f), size * 0.6f, 0.001f), MaterialId.Steel, 0.004f);
        }

        return [board, Grip(middle)];
    }

    private static Sculpture[] HatchPieces(ShieldDesign shield)
    {
        Vector3 middle = shield.Middle;
        Vector2 half = shield.HalfSize;
        const int Planks = 5;
        float width = half.X * 2 / Planks;
        var planks = new Sculpture { Displacement = p => (Noise.At(p * new Vector3(60, 4, 60)) - 0.5f) * 0.005f };
        for (int i = 0; i < Planks; i++)
        {
            float ragged = Noise.At(new Vector3(i * 7.7f, 3, 1)) * 0.060f;
            Vector3 centre = middle + new Vector3((i + 0.5f) * width - half.X, -ragged * 0.5f, (i % 2) * 0.004f);
            planks.Add(
                new RoundBox(centre, new(width * 0.5f - 0.0035f, half.Y - ragged * 0.5f, 0.0125f), 0.004f),
                i is 1 or 2 ? MaterialId.CarPaint : MaterialId.Trousers,
                0.0005f
            );
        }

        var battens = new Sculpture();
        foreach (float height in (ReadOnlySpan<float>)[0.27f, -0.25f])
        {
            Quaternion slant = Quaternion.CreateFromYawPitchRoll(0, 0, height * 0.12f);
            battens.Add(
                new RoundBox(middle + new Vector3(0, height, 0.022f), new(half.X - 0.012f, 0.038f, 0.011f), 0.004f, slant),
                MaterialId.Trousers,
                0.001f
            );
            for (int i = 0; i < Planks; i++)
            {
                battens.Add(
                    new Ellipsoid(middle + new Vector3((i + 0.5f) * width - half.X, height + (i % 2 - 0.5f) * 0.030f, 0.034f), new(0.0095f, 0.0095f, 0.005f)),
                    MaterialId.Steel,
                    0.0005f
                );
            }
        }

        var rope = new Sculpture { Displacement = p => MathF.Sin((p.X + p.Y) * 420) * 0.0012f };
        for (int i = 0; i < 10; i++)
        {
            rope.Add(new RoundCone(Loop(i), Loop(i + 1), 0.0105f, 0.0105f), MaterialId.Strap, 0.004f);
        }

        return [planks, battens, rope, Grip(middle)];
    }

    /// <summary>It hangs between two holes, as rope does.</summary>
    private static Vector3 Loop(int knot)
    {
        float along = knot / 5f - 1;
        return hatchMiddle + new Vector3(along * 0.115f, 0.115f * (along * along * along * along) - 0.075f, 0.034f - along * along * 0.020f);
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
