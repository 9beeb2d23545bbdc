/*
 * Builds lamp posts, rubble heaps and cars and hangs them under a parent scene object. Static
 * fields hold one mesh per variety, each a recipe that takes a cell size and turns a distance
 * field into triangles, coloured by a paint function. The public adders choose a mesh and a
 * material from these fields and pass them to a shared helper, so props of one variety share their
 * mesh. Prepare goes through the same meshes ahead of drawing.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Sculpted things that stand or lie in places. Each builds a scene object that faces +z.</summary>
public static class StreetProps
{
    private const float Coarser = 1.6f;
    /// <summary>
    /// Must stand above the mesh fields: static initialisers run from top to bottom, and Sculpted
    /// reads this while they run.
    /// </summary>
    private static readonly string[] sources = ["Places/", "Sculpting/"];
    /// <summary>
    /// Just under the lens of ShapeLampPost, whose underside is at 4.67 - 0.065 = 4.605; move both
    /// together.
    /// </summary>
    private static readonly Vector3 lampHead = new(0f, 4.60f, 1.27f);

    private static readonly Mesh lampPost = Sculpted("lamp-post", 0.026f, ShapeLampPost);
    private static readonly Mesh[] rubble = [Sculpted("rubble-4", 0.024f, cell => ShapeRubble(4, cell)), Sculpted("rubble-9", 0.024f, cell => ShapeRubble(9, cell))];
    private static readonly Mesh[] cars = [Car("red", new Vector3(0.44f, 0.13f, 0.11f)), Car("pale", new Vector3(0.50f, 0.55f, 0.54f)), Car("blue", new Vector3(0.16f, 0.25f, 0.36f))];
    private static readonly Material steel = Patterns.Painted(1f), stone = Patterns.Painted(1.5f), body = Patterns.Painted(0.7f);

    public static int CarCount => cars.Length;

    /// <summary>What the street needs before it can be drawn. Safe on any thread.</summary>
    public static void Prepare()
    {
        // A new mesh field has to be listed here too.
        foreach (Mesh mesh in (Mesh[])[lampPost, .. rubble, .. cars])
        {
            mesh.Prepare();
        }
    }

    public static SceneObject AddLampPost(SceneObject parent, Vector3 place, float yaw, bool isLit = true)
    {
        SceneObject post = Add(parent, "Lamp post", lampPost, steel, place, yaw);
        if (isLit)
        {
            // A child of the post, so the light turns with the arm, which reaches towards +z.
            new SceneObject("Light", post) { LocalPosition = lampHead }.Add<Lamp>(lamp =>
            {
                lamp.Color = new Color(7f, 4.9f, 2.9f);
                lamp.ShinesDown = true;
                lamp.Halo = 3f;
            });
        }

        return post;
    }

    /// <summary>
    /// Kinds wrap round, so 3 gives rubble[1]; a negative kind would index out of range.
    /// </summary>
    public static SceneObject AddRubble(SceneObject parent, Vector3 place, float yaw, int kind = 0) =>
        Add(parent, "Rubble", rubble[kind % rubble.Length], stone, place, yaw);

    public static SceneObject AddCar(SceneObject parent, Vector3 place, float yaw, int kind = 0) =>
        Add(parent, "Car", cars[kind % cars.Length], body, place, yaw);

    private static SceneObject Add(SceneObject parent, string name, Mesh mesh, Material material, Vector3 place, float yaw)
    {
        var thing = new SceneObject(name, parent) { LocalPosition = place, LocalAngles = new Vector3(0f, yaw, 0f) };
        thing.Add<MeshDrawer>(drawer => (drawer.Mesh, drawer.Material) = (mesh, material));
        return thing;
    }

    private static Mesh Car(string name, Vector3 paint) => Sculpted(
        $"car-{name}", 0.030f, cell => SurfaceNets.Build(CarShapes.Make(), CarShapes.Bounds, cell, new CarShapes(paint).PaintAt));

    /// <summary>
    /// Nothing is sculpted here: both lambdas wait until a mesh is built. A cell of 0.030 becomes
    /// 0.048 in the coarse one.
    /// </summary>
    private static Mesh Sculpted(string name, float cell, Func<float, MeshData> shape) =>
        new(typeof(StreetProps), $"prop/{name}", sources, () => shape(cell))
        {
            Coarse = new Mesh(typeof(StreetProps), $"prop/{name}-coarse", sources, () => shape(cell * Coarser)),
        };

    private static MeshData ShapeLampPost(float cell)
    {
        var post = new Sculpture();
        post.Add(new Drum(Vector3.Zero, new(0, 0.55f, 0), 0.115f, 0.03f), Matter.Steel, 0.03f);
        post.Add(new RoundCone(new(0, 0.4f, 0), new(0, 4.3f, 0), 0.068f, 0.046f), Matter.Steel, 0.05f);
        post.Add(new RoundCone(new(0, 4.3f, 0), new(0, 4.68f, 0.42f), 0.044f, 0.040f), Matter.Steel, 0.05f);
        post.Add(new RoundCone(new(0, 4.68f, 0.42f), new(0, 4.76f, 1.05f), 0.040f, 0.036f), Matter.Steel, 0.05f);
        post.Add(new Ellipsoid(new(0, 4.72f, 1.25f), new(0.15f, 0.075f, 0.34f)), Matter.Steel, 0.03f);
        // Hangs 4 cm below the housing, and the tiny blend keeps its border crisp.
        post.Add(new Ellipsoid(new(0, 4.67f, 1.27f), new(0.11f, 0.065f, 0.26f)), Matter.HeadLamp, 0.005f);
        return SurfaceNets.Build(post, new Bounds(new(-0.22f, -0.05f, -0.2f), new(0.22f, 4.9f, 1.7f)), cell, PaintAt);
    }

    /// <summary>A heap of bricks and broken concrete.</summary>
    private static MeshData ShapeRubble(int seed, float cell)
    {
        // A fixed seed repeats the same heap; an added or reordered draw below changes every later
        // piece.
        var random = new Random(seed);
        var heap = new Sculpture { Relief = p => (Noise.At(p * 30) - 0.5f) * 0.006f };
        // A low mound that closes the gaps between pieces; its matter falls to the default colour
        // in PaintAt.
        heap.Add(new Ellipsoid(new(0, -0.05f, 0), new(0.75f, 0.26f, 0.55f)), Matter.Rubber, 0.05f);
        for (int i = 0; i < 110; i++)
        {
            // The square root spreads pieces evenly over the area instead of crowding the middle:
            // a draw of 0.25 lands at 0.575.
            float angle = random.NextSingle() * MathF.Tau, distance = MathF.Sqrt(random.NextSingle()) * 1.15f;
            // Beyond a distance of 1 the profile turns negative, and the minimum keeps outlying
            // pieces at ground level.
            float height = MathF.Max(0.03f, 0.27f * (1 - distance * distance) * (0.75f + random.NextSingle() * 0.4f));
            var centre = new Vector3(MathF.Cos(angle) * distance, height, MathF.Sin(angle) * distance * 0.75f);
            var turn = Quaternion.CreateFromYawPitchRoll(
                random.NextSingle() * 6, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
            // Two in three are bricks, since the draw is 0, 1 or 2.
            bool isBrick = random.Next(3) > 0;
            Vector3 size = isBrick ? new(0.115f, 0.036f, 0.056f) : new Vector3(0.16f, 0.06f, 0.12f) * (0.6f + random.NextSingle());
            heap.Add(new RoundBox(centre, size, 0.012f, turn), isBrick ? Matter.Polymer : Matter.Stone, 0.002f);
        }

        // The widest stone reaches 1.15 + 0.33 = 1.48 along x and 0.86 + 0.33 = 1.19 along z, so
        // larger pieces or a wider scatter need larger bounds.
        return SurfaceNets.Build(heap, new Bounds(new(-1.5f, -0.03f, -1.2f), new(1.5f, 0.55f, 1.2f)), cell, PaintAt);
    }

    private static Paint PaintAt(SurfacePoint point)
    {
        // Darkens where the noise is high: 0.5 gives a factor of 0.95. The lens goes without it.
        float dirt = 1.2f - Noise.Layered(point.Position * 8) * 0.5f;
        return point.Matter switch
        {
            Matter.Steel => new Paint(new Vector3(0.26f, 0.29f, 0.30f) * dirt, Gloss: 0.45f, Wear: point.Edge * 0.2f),
            Matter.HeadLamp => new Paint(Vector3.One, Gloss: 0.9f),
            Matter.Polymer => new Paint(new Vector3(0.50f, 0.27f, 0.20f) * dirt, Gloss: 0.08f),
            Matter.Stone => new Paint(new Vector3(0.50f, 0.49f, 0.47f) * dirt, Gloss: 0.08f),
            _ => new Paint(new Vector3(0.24f, 0.22f, 0.20f) * dirt, Gloss: 0.05f),
        };
    }
}
