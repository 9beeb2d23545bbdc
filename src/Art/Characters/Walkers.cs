using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>The kinds that walk upright on the shared human skeleton.</summary>
public enum WalkerKind
{
    Homeless,
    Policeman,
    Machinist,
}

/// <summary>All bodies of the walkers. They are sculpted once, on several threads, and cached on disk.</summary>
public static class Walkers
{
    private static readonly WalkerBody[][] bodies =
    [
        MakeAll(WalkerKind.Homeless, Civilians.Looks),
        MakeAll(WalkerKind.Policeman, Policemen.Looks),
        MakeAll(WalkerKind.Machinist, Machinists.Looks),
    ];

    // Sun, rain and years: the same clothes on another person have another colour.
    private static readonly Vector3[] tints = [new(1), new(0.78f, 0.80f, 0.92f), new(0.95f, 0.84f, 0.70f), new(0.66f, 0.68f, 0.64f)];

    private static readonly Dictionary<Texture, Material[]> cloths = bodies
        .SelectMany(kind => kind)
        .Select(body => DeadFace.Of(body.Look.Face))
        .Distinct()
        .ToDictionary(face => face, face => tints.Select(tint => MakeCloth(tint, face)).ToArray());

    private static readonly RunSlot<ShuffleBag[]> decks = new(() => [.. bodies.Select(kind => new ShuffleBag(kind.Length))]);
    private static readonly RunSlot<Dictionary<string, int>> worn = new(() => []);

    public static IReadOnlyList<WalkerBody> Of(WalkerKind kind) => bodies[(int)kind];

    /// <summary>Bodies are dealt like cards: all looks of a kind come by before one comes again, each time in other colours.</summary>
    public static WalkerBody Pick(WalkerKind kind) => bodies[(int)kind][decks.Value[(int)kind].Next()];

    /// <summary>The dye for a body that is dealt now, with that body's face. Never the one that this look wore last.</summary>
    public static Material PickCloth(Look look)
    {
        int dye = worn.Value.TryGetValue(look.Name, out int last) ? (last + Rng.Range(1, tints.Length)) % tints.Length : Rng.Range(0, tints.Length);
        worn.Value[look.Name] = dye;
        return cloths[DeadFace.Of(look.Face)][dye];
    }

    /// <summary>Makes the meshes of a kind ahead of their first drawing. For loading screens; safe on any thread.</summary>
    public static void Prepare(WalkerKind kind)
    {
        Stump.Prepare();
        Parallel.ForEach(Of(kind), body =>
        {
            DeadFace.Of(body.Look.Face).Prepare();
            body.Mesh.Prepare();
        });
    }

    private static WalkerBody[] MakeAll(WalkerKind kind, IReadOnlyList<Look> looks) => [.. looks.Select(look => new WalkerBody(kind, look))];

    /// <summary>A zombie's surface with its clothes dyed.</summary>
    public static Material MakeCloth(Vector3 tint, Texture? face = null) =>
        FaceCanvas.Apply(Patterns.Painted().With("cloth", Color.Of(tint)), face ?? DeadFace.Texture);

    /// <summary>Between two of the same card lies at least half of the deck, or twins would walk side by side.</summary>
    private sealed class ShuffleBag(int count)
    {
        private int[] order = [.. Enumerable.Range(0, count)];
        private int next = count;

        public int Next()
        {
            if (next == order.Length)
            {
                order = Shuffle();
                next = 0;
            }

            return order[next++];
        }

        /// <summary>Each card is one of those that have been away longest.</summary>
        private int[] Shuffle()
        {
            List<int> left = [.. order];
            int[] shuffled = new int[order.Length];
            for (int i = 0; i < shuffled.Length; i++)
            {
                int card = Rng.Range(0, Math.Clamp(order.Length / 2, 1, left.Count));
                shuffled[i] = left[card];
                left.RemoveAt(card);
            }

            return shuffled;
        }
    }
}

/// <summary>One zombie: its mesh, whose parts are the <see cref="BodyPart"/>s, and its habits.</summary>
public sealed class WalkerBody
{
    private const float Coarseness = 1.25f;

    private static readonly Foot[] soles = [.. Sides.Both.Select(HumanSkeleton.Sole)];

    private readonly Stature? stature;

    internal WalkerBody(WalkerKind kind, Look look)
        : this(kind, look, MeshOf($"{kind}-{look.Name}", look), HumanSkeleton.Grown(look.Height)) { }

    private WalkerBody(WalkerKind kind, Look look, Mesh mesh, Stature? stature) => (Kind, Look, Mesh, this.stature) = (kind, look, mesh, stature);

    public WalkerKind Kind { get; }

    public Look Look { get; }

    public Mesh Mesh { get; }

    /// <summary>The same person in another mesh with the same parts.</summary>
    public WalkerBody As(Mesh mesh) => new(Kind, Look, mesh, stature);

    internal static Mesh MeshOf(string name, Look look) => new(name, () => FigureBuilder.Build(look, Coarseness));

    /// <summary>Puts this body on a drawer that follows the armature.</summary>
    public void Wear(SkinnedRenderer renderer, Armature armature, Material? cloth = null)
    {
        armature.Skeleton = HumanSkeleton.Shared;
        armature.Stature = stature;
        renderer.Armature = armature;
        renderer.Mesh = Mesh;
        renderer.Material = cloth ?? Walkers.PickCloth(Look);
        renderer.Feet = soles;
        renderer.ShowAllParts();
    }
}
