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
        MakeAll(WalkerKind.Homeless, [.. Civilians.Looks, .. Tradespeople.Looks]),
        MakeAll(WalkerKind.Policeman, Policemen.Looks),
        MakeAll(WalkerKind.Machinist, Machinists.Looks),
    ];

    private static readonly WalkerBody[][] looks = [.. bodies.Select(kind => kind.Select(people => people[0]).ToArray())];

    private static readonly RunSlot<Cast[]> casts = new(() => [.. bodies.Select(kind => new Cast(kind))]);

    /// <summary>One of each look.</summary>
    public static IReadOnlyList<WalkerBody> Of(WalkerKind kind) => looks[(int)kind];

    /// <summary>Everybody, look by look.</summary>
    public static IEnumerable<WalkerBody> Everybody(WalkerKind kind) => bodies[(int)kind].SelectMany(people => people);

    /// <summary>Who comes next: of those who have been away long enough, somebody who looks least like these others.</summary>
    /// <param name="headgear">The name of what is going to cover the head.</param>
    /// <param name="others">In the order in which they came.</param>
    public static WalkerBody Pick(WalkerKind kind, string? headgear = null, params IReadOnlyCollection<Bystander> others)
    {
        if (!Showcase.IsOpen)
        {
            return casts.Value[(int)kind].Next(headgear, others);
        }

        // Whoever is introduced without headgear wears none of his own either: next, the player learns that it stops a shot.
        WalkerBody[] fitting = [.. Of(kind).Where(body => headgear == null ? body.Look.Head < HeadOutline.Cap : body.Look.TakesHats)];
        return fitting[Rng.OfLooks.Range(0, fitting.Length)];
    }

    /// <summary>Makes the meshes of a kind ahead of their first drawing. For loading screens; safe on any thread.</summary>
    public static void Prepare(WalkerKind kind)
    {
        Stump.Prepare();
        Parallel.ForEach(Of(kind), body =>
        {
            DeadFace.Of(body.Look.Face).Prepare();
            DeadFace.Of(body.Look.Face.WithOtherMarks()).Prepare();
            body.Mesh.Prepare();
        });
    }

    private static WalkerBody[][] MakeAll(WalkerKind kind, IReadOnlyList<Look> looks) =>
        [
            .. looks.Select(
                (look, place) =>
                {
                    Mesh mesh = WalkerBody.MeshOf($"{kind}-{look.Name}", look);
                    return Guise.AllOf(look, place, kind == WalkerKind.Policeman).Select(guise => new WalkerBody(kind, look, mesh, guise)).ToArray();
                }
            ),
        ];

    /// <summary>A zombie's surface with its clothes dyed.</summary>
    public static Material MakeCloth(Vector3 tint, Texture? face = null) =>
        FaceCanvas.Apply(Patterns.Painted().With("cloth", Color.Of(tint)), face ?? DeadFace.Texture);

    /// <summary>Everybody of a kind, looks and people in the order in which they came last.</summary>
    private sealed class Cast
    {
        /// <summary>Between two who are equally unlike the others, chance decides.</summary>
        private const float Whim = 0.1f;

        /// <summary>Who comes next will stand beside those who came last, so these count twice.</summary>
        private const int Company = 4;

        private readonly List<List<WalkerBody>> looks = [];

        public Cast(WalkerBody[][] kind)
        {
            foreach (WalkerBody[] people in kind)
            {
                int first = Rng.OfCasting.Range(0, people.Length);
                looks.Insert(Rng.OfCasting.Range(0, looks.Count + 1), [.. people[first..], .. people[..first]]);
            }
        }

        /// <summary>
        /// Nobody comes while his like walks here, unless all looks do. Five sixths of those who are free rest, so that a face stays away
        /// until nearly all others have been here, whatever battle that was in. Of each look, half of its people rest.
        /// </summary>
        public WalkerBody Next(string? headgear, IReadOnlyCollection<Bystander> others)
        {
            Bystander[] counted = [.. others, .. others.Where(other => !other.IsLying).TakeLast(Company)];
            float Cost(WalkerBody body)
            {
                Impression seen = body.Seen(headgear);
                float cost = Rng.OfCasting.Range(0, Whim);
                foreach (Bystander other in counted)
                {
                    cost += other.Counts(seen);
                }

                return cost;
            }

            List<WalkerBody>[] free =
            [
                .. looks
                    .Where(people => headgear == null || people[0].Look.TakesHats)
                    .GroupBy(people => others.Count(other => !other.IsLying && other.Seen.Look == people[0].Look))
                    .MinBy(group => group.Key)!,
            ];
            WalkerBody next = free.Take(free.Length / 6 + 1).SelectMany(people => people.Take(people.Count / 2 + 1)).MinBy(Cost)!;
            List<WalkerBody> own = looks.Find(people => people.Contains(next))!;
            looks.Remove(own);
            looks.Add(own);
            own.Remove(next);
            own.Add(next);
            return next;
        }
    }
}

/// <summary>One person: a mesh whose parts are the <see cref="BodyPart"/>s, clothes and habits.</summary>
public sealed class WalkerBody
{
    private const float Coarseness = 1.25f;

    private static readonly MirrorImage mirror = new(
        [
            .. HumanSkeleton.Shared.Bones.Select(bone => HumanSkeleton.Shared.Index(Bip.Opposite(bone.Name))),
            HumanSkeleton.Lap(Side.Right),
            HumanSkeleton.Lap(Side.Left),
            HumanSkeleton.Gap.Taut,
            HumanSkeleton.Gap.Fallen,
        ],
        [((int)BodyPart.LeftArm, (int)BodyPart.RightArm), ((int)BodyPart.LeftLeg, (int)BodyPart.RightLeg)]
    );

    private readonly Guise guise;
    private readonly Stature? stature;
    private readonly Vector3 topColor;

    internal WalkerBody(WalkerKind kind, Look look, Mesh mesh, Guise guise)
    {
        (Kind, Look, Mesh, this.guise) = (kind, look, mesh, guise);
        stature = HumanSkeleton.Grown(look.Height * guise.Height);
        topColor = Impression.ToOklab(guise.TopOn(look));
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

    /// <summary>What one sees of this person from afar, with this on the head.</summary>
    public Impression Seen(string? headgear = null) => new(topColor, headgear, Look, guise.IsMirrored);

    /// <summary>The same person in another mesh with the same parts.</summary>
    public WalkerBody As(Mesh mesh) => new(Kind, Look, mesh, guise);

    internal static Mesh MeshOf(string name, Look look) =>
        new(name, () => FigureBuilder.Build(look, Coarseness)) { FaceBone = HumanSkeleton.Shared.Index(Bip.Head) };

    /// <summary>Puts this body on a drawer that follows the armature.</summary>
    public void Wear(SkinnedRenderer renderer, Armature armature, Material? cloth = null)
    {
        armature.Skeleton = HumanSkeleton.Shared;
        armature.Stature = stature;
        renderer.Armature = armature;
        renderer.Mesh = Mesh;
        renderer.Mirror = guise.IsMirrored ? mirror : null;
        renderer.Material = cloth ?? Cloth;
        renderer.Feet = HumanSkeleton.Soles;
        renderer.ShowAllParts();
    }
}
