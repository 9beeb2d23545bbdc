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
    /// <summary>By kind, look and guise.</summary>
    private static readonly WalkerBody[][][] bodies =
    [
        MakeAll(WalkerKind.Homeless, Civilians.Looks),
        MakeAll(WalkerKind.Policeman, Policemen.Looks),
        MakeAll(WalkerKind.Machinist, Machinists.Looks),
    ];

    private static readonly WalkerBody[][] looks = [.. bodies.Select(kind => kind.Select(people => people[0]).ToArray())];

    private static readonly RunSlot<ShuffleBag[]> decks = new(() => [.. bodies.Select(kind => new ShuffleBag(kind.Length))]);

    /// <summary>The people of each look, the latest at the end.</summary>
    private static readonly RunSlot<Dictionary<Look, List<WalkerBody>>> away = new(() => []);

    /// <summary>One of each look.</summary>
    public static IReadOnlyList<WalkerBody> Of(WalkerKind kind) => looks[(int)kind];

    /// <summary>
    /// Bodies are dealt like cards: all looks of a kind come by before one comes again, each time as another person. Of the people who
    /// have been away longest, it is the one whose clothes stand out most among these others.
    /// </summary>
    public static WalkerBody Pick(WalkerKind kind, params IReadOnlyCollection<WalkerBody> others)
    {
        WalkerBody[] all = bodies[(int)kind][decks.Value[(int)kind].Next()];
        if (!away.Value.TryGetValue(all[0].Look, out List<WalkerBody>? people))
        {
            int first = Rng.Range(0, all.Length);
            away.Value[all[0].Look] = people = [.. all[first..], .. all[..first]];
        }

        WalkerBody next = people.Take(all.Length / 2 + 1).MaxBy(person => others.Select(person.Unlike).DefaultIfEmpty().Min())!;
        people.Remove(next);
        people.Add(next);
        return next;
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

    private static WalkerBody[][] MakeAll(WalkerKind kind, IReadOnlyList<Look> looks) =>
        [
            .. looks.Select(
                (look, place) =>
                {
                    Mesh mesh = WalkerBody.MeshOf($"{kind}-{look.Name}", look);
                    return Enumerable
                        .Range(0, Guise.Count)
                        .Select(number => new WalkerBody(kind, look, mesh, Guise.Of(look, place, number, kind == WalkerKind.Policeman)))
                        .ToArray();
                }
            ),
        ];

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

/// <summary>One person: a mesh whose parts are the <see cref="BodyPart"/>s, clothes and habits.</summary>
public sealed class WalkerBody
{
    private const float Coarseness = 1.25f;

    private static readonly Foot[] soles = [.. Sides.Both.Select(HumanSkeleton.Sole)];

    private readonly Guise guise;
    private readonly Stature? stature;

    internal WalkerBody(WalkerKind kind, Look look, Mesh mesh, Guise guise)
    {
        (Kind, Look, Mesh, this.guise) = (kind, look, mesh, guise);
        stature = HumanSkeleton.Grown(look.Height * guise.Height);
        Cloth = guise.Dye(Walkers.MakeCloth(Vector3.One, DeadFace.Of(look.Face)), look.Waist);
    }

    public WalkerKind Kind { get; }

    public Look Look { get; }

    public Mesh Mesh { get; }

    public Material Cloth { get; }

    /// <summary>How easily one tells the two apart from afar: by hue and brightness of what they wear above the waist.</summary>
    public float Unlike(WalkerBody other) => Guise.Contrast(guise.TopOn(Look), other.guise.TopOn(other.Look));

    /// <summary>The same person in another mesh with the same parts.</summary>
    public WalkerBody As(Mesh mesh) => new(Kind, Look, mesh, guise);

    internal static Mesh MeshOf(string name, Look look) => new(name, () => FigureBuilder.Build(look, Coarseness));

    /// <summary>Puts this body on a drawer that follows the armature.</summary>
    public void Wear(SkinnedRenderer renderer, Armature armature, Material? cloth = null)
    {
        armature.Skeleton = HumanSkeleton.Shared;
        armature.Stature = stature;
        renderer.Armature = armature;
        renderer.Mesh = Mesh;
        renderer.Material = cloth ?? Cloth;
        renderer.Feet = soles;
        renderer.ShowAllParts();
    }
}
