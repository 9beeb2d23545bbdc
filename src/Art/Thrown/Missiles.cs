/*
 * Sculpts a flask, a clot and a rock in metres by adding and carving simple solids, and gives each
 * a painter that picks colour and gloss from the material and some noise. Build turns the
 * sculpture into a mesh and mirrors it as the last step, so coordinates in the Make methods are
 * those before mirroring. The rock's box is also published as a size and a turn, the turn already
 * converted to match the mirrored mesh. Two materials, one glowing and one not, go with the
 * meshes.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Thrown;

/// <summary>What zombies throw, each around its own middle. Larger than life, so that it can be seen coming and shot down.</summary>
public static class Missiles
{
    /// <summary>
    /// Clot and rock are measured to their farthest tips: the clot's tail ends about 0.20 from the
    /// middle, the rock's iron bars about 0.42.
    /// </summary>
    public const float FlaskRadius = 0.17f,
        ClotRadius = 0.20f,
        RockRadius = 0.42f;

    private static readonly Vector3 brew = new(0.42f, 0.78f, 0.10f),
        bile = new(0.36f, 0.42f, 0.10f);

    /// <summary>
    /// Must stay above RockTurn, whose initializer reads it: static initializers run in textual
    /// order, and a later one would still be all zeros here.
    /// </summary>
    private static readonly Quaternion rockTurn = Quaternion.CreateFromYawPitchRoll(0.3f, 0.2f, 0.5f);

    /// <summary>A flask of something that still works.</summary>
    public static Mesh Flask { get; } = new("missile/flask", MakeFlask);

    /// <summary>Coughed up: a gland with its juice.</summary>
    public static Mesh Clot { get; } = new("missile/clot", MakeClot);

    /// <summary>A piece of a wall, with the iron still in it.</summary>
    public static Mesh Rock { get; } = new("missile/rock", MakeRock);

    /// <summary>The box that is the rock without its iron, in metres, and how it is turned: the mesh is mirrored.</summary>
    public static Vector3 RockSize { get; } = new(0.58f, 0.42f, 0.52f);

    /// <summary>
    /// Mirroring in x keeps a turn about the x axis but reverses turns about y and z, hence the two
    /// changed signs. Without them the box would lean the other way from the visible rock.
    /// </summary>
    public static Quaternion RockTurn { get; } = new(rockTurn.X, -rockTurn.Y, -rockTurn.Z, rockTurn.W);

    /// <summary>Its own faint light makes poison stand out at night.</summary>
    public static Material Poison { get; } =
        new Material(ShaderKind.Painted).With("cloth", Color.White).With("detail", 3f).With("flash", new Color(0.35f, 0.75f, 0.08f, 0.45f));

    public static Material Stone { get; } = new Material(ShaderKind.Painted).With("cloth", Color.White).With("detail", 1.4f);

    /// <summary>
    /// Belly, neck, lip and stopper are stacked along y, each starting at the height where the one
    /// below ends (0.135, then 0.150). Moving one means moving those above it.
    /// </summary>
    private static MeshData MakeFlask()
    {
        var glass = new Sculpture();
        glass.Add(new Ellipsoid(new(0, -0.035f, 0), new(0.118f, 0.105f, 0.118f)), MaterialId.Visor, 0.01f);
        glass.Add(new RoundCone(new(0, 0.02f, 0), new(0, 0.135f, 0), 0.060f, 0.030f), MaterialId.Glass, 0.04f);
        glass.Add(new RoundCylinder(new(0, 0.135f, 0), new(0, 0.150f, 0), 0.042f, 0.006f), MaterialId.Glass, 0.004f);
        glass.Add(new RoundCone(new(0, 0.150f, 0), new(0, 0.178f, 0), 0.026f, 0.030f), MaterialId.Leather, 0.002f);
        return Build(glass, 0.2f, 0.0075f, point =>
        {
            // Noise up to 0.62 leaves plain brew; from there bubbles fade in and are full at about
            // 0.76.
            float bubbles = Math.Clamp((Noise.At(point.Position * 55) - 0.62f) * 7, 0, 1);
            // The belly, marked Visor, takes the last case. Its brightness is 0.75 up to the
            // middle and climbs above it, to about 0.9 at a height of 0.07.
            return point.MaterialId switch
            {
                MaterialId.Leather => new Paint(new Vector3(0.36f, 0.25f, 0.15f) * (0.7f + Noise.At(point.Position * 90) * 0.6f)),
                MaterialId.Glass => new Paint(new Vector3(0.50f, 0.58f, 0.50f), Gloss: 0.95f),
                _ => new Paint(Vector3.Lerp(brew, new Vector3(0.80f, 0.95f, 0.45f), bubbles) * (0.75f + 2.2f * MathF.Max(point.Position.Y, 0)), Gloss: 0.95f),
            };
        });
    }

    private static MeshData MakeClot()
    {
        // Noise centred on zero pushes the surface in or out by at most 8 mm.
        var clot = new Sculpture { Displacement = p => (Noise.At(p * 28) - 0.5f) * 0.016f };
        clot.Add(new Ellipsoid(default, new(0.115f, 0.100f, 0.125f)), MaterialId.Gore, 0.03f);
        for (int i = 0; i < 9; i++)
        {
            // A turn of 2.4 radians, close to the golden angle, spreads the lumps without rows.
            // Heights step evenly from 0.89 through 0 to -0.89, and out1 is the matching radius,
            // which makes side a unit vector.
            float angle = i * 2.4f,
                height = 1 - (i + 0.5f) / 4.5f,
                out1 = MathF.Sqrt(1 - height * height);
            Vector3 side = new(MathF.Cos(angle) * out1, height, MathF.Sin(angle) * out1);
            // Radii cycle through 4, 5 and 6 cm, while even lumps take Skin and odd ones Gore, so
            // size and colour do not repeat together.
            clot.Add(new Ellipsoid(side * 0.098f, new(0.040f + i % 3 * 0.010f)), i % 2 == 0 ? MaterialId.Skin : MaterialId.Gore, 0.030f);
        }

        clot.Add(new RoundCone(new(0, 0.02f, -0.08f), new(0.02f, 0.05f, -0.185f), 0.040f, 0.010f), MaterialId.Gore, 0.03f);
        return Build(clot, 0.23f, 0.009f, point =>
        {
            float wet = Noise.Fbm(point.Position * 18);
            return point.MaterialId == MaterialId.Skin
                ? new Paint(Vector3.Lerp(bile * 1.7f, bile * 0.7f, wet), Gloss: 0.9f)
                : new Paint(Vector3.Lerp(new(0.34f, 0.10f, 0.07f), bile, Math.Clamp(wet * 2 - 0.5f, 0, 1)), Gloss: 0.85f);
        });
    }

    private static MeshData MakeRock()
    {
        var rock = new Sculpture { Displacement = p => (Noise.Fbm(p * 9) - 0.5f) * 0.06f };
        // Half sizes, so the box measures 0.60 by 0.44 by 0.54. RockSize is 2 cm smaller each way;
        // keep them in step.
        rock.Add(new RoundBox(default, new(0.30f, 0.22f, 0.27f), 0.05f, rockTurn), MaterialId.Stone, 0.02f);
        rock.Carve(new HalfSpace(new(0.17f, 0.14f, 0), Vector3.Normalize(new(1, 0.8f, 0.2f))), MaterialId.Stone, 0.02f);
        rock.Carve(new HalfSpace(new(-0.12f, -0.12f, 0.16f), Vector3.Normalize(new(-0.5f, -0.6f, 1))), MaterialId.Stone, 0.02f);
        // The bars come after the two cuts, so the cuts shape the stone and leave the iron whole.
        // Both start inside the stone.
        rock.Add(new RoundCone(new(-0.1f, 0.05f, -0.1f), new(-0.36f, 0.14f, -0.17f), 0.013f, 0.013f), MaterialId.Steel, 0.004f);
        rock.Add(new RoundCone(new(0.05f, 0, -0.1f), new(0.08f, 0.15f, -0.38f), 0.013f, 0.013f), MaterialId.Steel, 0.004f);
        return Build(rock, 0.46f, 0.018f, point =>
        {
            float grain = Noise.Fbm(point.Position * 14);
            // Convexity lightens the stone where it is positive, which brings out the broken
            // edges.
            return point.MaterialId == MaterialId.Steel
                ? new Paint(new Vector3(0.30f, 0.17f, 0.10f) * (0.6f + grain), Gloss: 0.3f)
                : new Paint(Vector3.Lerp(new(0.50f, 0.47f, 0.43f), new(0.28f, 0.26f, 0.25f), grain) * (1 + point.Convexity * 0.35f), Gloss: 0.05f);
        });
    }

    /// <summary>
    /// Half is the reach of the cube that is meshed, and must enclose the shape. Cell sets the
    /// detail: each missile has a little over 50 cells along a side, and halving the cell gives
    /// eight times as many.
    /// </summary>
    private static MeshData Build(Sculpture sculpture, float half, float cell, Func<SurfacePoint, Paint> painter) =>
        SurfaceNets.Build(sculpture, new Bounds(new(-half), new(half)), cell, painter).Mirrored();
}
