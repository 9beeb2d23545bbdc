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
    /// <summary>Bodies that one battle shows. Each has several heads, and each of those other clothes in turn.</summary>
    public const int CastSize = 6;

    /// <summary>By kind, look and guise.</summary>
    private static readonly WalkerBody[][][] people =
    [
        MakeAll(WalkerKind.Homeless, [.. Civilians.Looks, .. Tradespeople.Looks], [.. Civilians.Heads, .. Tradespeople.Heads]),
        MakeAll(WalkerKind.Policeman, Policemen.Looks, Policemen.Heads),
        MakeAll(WalkerKind.Machinist, Machinists.Looks, Machinists.Heads),
    ];

    private static readonly WalkerBody[][] looks = [.. people.Select(kind => kind.Select(guises => guises[0]).ToArray())];

    /// <summary>By kind, body, head and guise. In each kind's list, neighbours differ in sex, build and dress.</summary>
    private static readonly WalkerBody[][][][] bodies =
    [
        .. people.Select(kind => kind.GroupBy(guises => guises[0].Look.Body).Select(heads => heads.ToArray()).ToArray()),
    ];

    /// <summary>Nobody comes in clothes that one of so many before him wore. Of his own shirts he wears the one least like those of the last few.</summary>
    private const int Crowd = 14,
        Neighbours = Guise.Count - 1;

    /// <summary>Those who came last, of all kinds.</summary>
    private static readonly RunSlot<List<WalkerBody>> others = new(() => []);

    /// <summary>So far, by kind.</summary>
    private static readonly RunSlot<int[]> arrivals = new(() => new int[bodies.Length]);

    /// <summary>One of each look.</summary>
    public static IReadOnlyList<WalkerBody> Of(WalkerKind kind) => looks[(int)kind];

    /// <summary>Everybody, look by look.</summary>
    public static IEnumerable<WalkerBody> Everybody(WalkerKind kind) => people[(int)kind].SelectMany(guises => guises);

    /// <summary>Who comes next: the battle's bodies take turns, and come back with another head and in other clothes.</summary>
    /// <param name="battle">How many the player has fought before: each has other bodies than the last.</param>
    /// <param name="hasHat">Something is going to cover the head.</param>
    public static WalkerBody Pick(WalkerKind kind, int battle, bool hasHat)
    {
        WalkerBody[][][] cast = CastOf(kind, battle);
        hasHat &= cast.Any(heads => heads.Any(guises => guises[0].Look.TakesHats)); // Else it covers whoever comes.
        if (Showcase.IsOpen)
        {
            // Whoever is introduced without headgear wears none of his own either: next, the player learns that it stops a shot.
            WalkerBody[] fitting =
            [
                .. cast.SelectMany(heads => heads)
                    .Select(guises => guises[0])
                    .Where(body => hasHat ? body.Look.TakesHats : !body.Look.HasHeadgear)
                    .DefaultIfEmpty(cast[0][0][0]),
            ];
            return fitting[Rng.OfLooks.Range(0, fitting.Length)];
        }

        while (true)
        {
            (int round, int place) = Math.DivRem(arrivals.Value[(int)kind]++, cast.Length);
            WalkerBody[][] heads = cast[place];
            for (int i = 0; i < heads.Length; i++)
            {
                WalkerBody[] guises = heads[(round + i) % heads.Length];
                if (!hasHat || guises[0].Look.TakesHats)
                {
                    return Dressed(guises);
                }
            }
        }
    }

    /// <summary>Makes the meshes of a kind ahead of their first drawing. For loading screens; safe on any thread.</summary>
    public static void Prepare(WalkerKind kind, int battle)
    {
        Stump.Prepare();
        Parallel.ForEach(CastOf(kind, battle), heads =>
        {
            foreach (WalkerBody[] guises in heads)
            {
                DeadFace.Of(guises[0].Look.Face).Prepare();
                DeadFace.Of(guises[0].Look.Face.WithOtherMarks()).Prepare();
            }

            heads[0][0].Mesh.Prepare();
        });
    }

    /// <summary>One of somebody's guises: where few people make a crowd, it may be the one that he wore longest ago.</summary>
    public static WalkerBody Dressed(WalkerBody[] guises)
    {
        List<WalkerBody> last = others.Value;
        WalkerBody next = guises
            .Except(last)
            .DefaultIfEmpty(guises.MinBy(last.LastIndexOf)!)
            .MaxBy(one => last.TakeLast(Neighbours).Select(one.TopDistance).DefaultIfEmpty().Min())!;
        last.Add(next);
        last.RemoveRange(0, Math.Max(0, last.Count - Crowd));
        return next;
    }

    private static WalkerBody[][][] CastOf(WalkerKind kind, int battle)
    {
        WalkerBody[][][] all = bodies[(int)kind];
        int first = (int)((uint)battle * (long)CastSize % all.Length); // A damaged profile may count below 0.
        return [.. Enumerable.Range(first, Math.Min(CastSize, all.Length)).Select(place => all[place % all.Length])];
    }

    /// <param name="heads">More people for the bodies that are named there. They come after all looks.</param>
    private static WalkerBody[][] MakeAll(WalkerKind kind, IReadOnlyList<Look> looks, IReadOnlyList<OtherHead> heads)
    {
        Look[] everybody = [.. looks, .. heads.Select(head => looks.First(look => look.Name == head.Body).With(head))];
        var sharing = everybody.GroupBy(look => look.Body).ToDictionary(body => body.Key, body => body.ToArray());
        var meshes = sharing.ToDictionary(body => body.Key, body => WalkerBody.MeshOf($"{kind}-{body.Key}", body.Value));
        return
        [
            .. everybody.Select(
                (look, place) =>
                {
                    Look[] sharers = sharing[look.Body];
                    PartChoice head = FigureBuilder.HeadOf(Array.IndexOf(sharers, look), sharers.Length);
                    return Guise
                        .AllOf(look, place, kind == WalkerKind.Policeman)
                        .Select(guise => new WalkerBody(kind, look, meshes[look.Body], guise, head))
                        .ToArray();
                }
            ),
        ];
    }

    /// <summary>A zombie's surface with its clothes dyed.</summary>
    public static Material MakeCloth(Vector3 tint, Texture? face = null) =>
        FaceCanvas.Apply(Patterns.Painted().With("cloth", Color.Of(tint)), face ?? DeadFace.Texture);
}

/// <summary>One person: a mesh whose parts are the <see cref="BodyPart"/>s, clothes and habits.</summary>
public sealed class WalkerBody
{
    private const float Coarseness = 1.25f;

    /// <summary>The share of a body's triangles that each head takes which others wear.</summary>
    private const float HeadShare = 0.25f;

    private static readonly MirrorImage mirror = new(
        HumanSkeleton.Shared.Mirrored(Bip.Opposite),
        [((int)BodyPart.LeftArm, (int)BodyPart.RightArm), ((int)BodyPart.LeftLeg, (int)BodyPart.RightLeg)]
    );

    private readonly Guise guise;
    private readonly PartChoice? head;
    private readonly Stature? stature;
    private readonly Vector3 top;

    /// <param name="head">None where the mesh has only one.</param>
    internal WalkerBody(WalkerKind kind, Look look, Mesh mesh, Guise guise, PartChoice? head)
    {
        (Kind, Look, Mesh, this.guise, this.head) = (kind, look, mesh, guise, head);
        top = guise.TopOn(look);
        stature = HumanSkeleton.Grown(look.Height * guise.Height);
        Bias = guise.IsMirrored ? look.Bias.Mirrored() : look.Bias;
        Cloth = guise
            .Dye(Walkers.MakeCloth(Vector3.One, DeadFace.Of(guise.Marked(look.Face))), look.Waist)
            .With("detail", new Color(Patterns.OnFigures, look.Spots, 0f));
    }

    public WalkerKind Kind { get; }

    public Look Look { get; }

    public Mesh Mesh { get; }

    public Material Cloth { get; }

    public BodyBias Bias { get; }

    public bool IsMirrored => guise.IsMirrored;

    /// <summary>How little his shirt or coat looks like another's.</summary>
    public float TopDistance(WalkerBody other) => Guise.ColorDistance(top, other.top);

    /// <summary>The same person in another mesh with the same parts, and one head.</summary>
    public WalkerBody As(Mesh mesh) => new(Kind, Look, mesh, guise, head: null);

    internal static Mesh MeshOf(string name, params Look[] sharers) =>
        new(name, () => FigureBuilder.Build(sharers[0], Coarseness, sharers[1..])) { FaceBone = HumanSkeleton.Shared.Index(Bip.Head) };

    /// <summary>Puts this body on a drawer that follows the armature.</summary>
    public void Wear(SkinnedRenderer renderer, Armature armature, Material? cloth = null)
    {
        armature.Skeleton = HumanSkeleton.Shared;
        armature.Stature = stature;
        renderer.Armature = armature;
        renderer.Mesh = Mesh;
        renderer.Choice = head;
        renderer.LodBias = 1f + HeadShare * MathF.Max(0, BitOperations.PopCount(head?.All ?? 0) - 1);
        renderer.Mirror = guise.IsMirrored ? mirror : null;
        renderer.Material = cloth ?? Cloth;
        renderer.Feet = HumanSkeleton.Shade;
        renderer.ShowAllParts();
    }
}
