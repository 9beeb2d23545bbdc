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
        MakeAll(WalkerKind.Homeless, [.. Civilians.Looks, .. Tradespeople.Looks], [.. Civilians.Heads, .. Tradespeople.Heads]),
        MakeAll(WalkerKind.Policeman, Policemen.Looks, Policemen.Heads),
        MakeAll(WalkerKind.Machinist, Machinists.Looks, Machinists.Heads),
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
            if (body.Look.Name == body.Look.Body)
            {
                body.Mesh.Prepare();
            }
        });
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

    /// <summary>Everybody of a kind, in the order in which they came last.</summary>
    private sealed class Cast
    {
        /// <summary>Between two who are equally unlike the others, chance decides.</summary>
        private const float Whim = 0.1f;

        /// <summary>Who comes next will stand beside those who came last, so these count twice.</summary>
        private const int Company = 4;

        /// <summary>By body and head. Who came last is at the end, and so is his head, and his body.</summary>
        private readonly List<List<List<WalkerBody>>> bodies = [];

        public Cast(WalkerBody[][] kind)
        {
            foreach (IGrouping<string, WalkerBody[]> sharers in kind.GroupBy(people => people[0].Look.Body))
            {
                int first = Rng.OfCasting.Range(0, Guise.Count);
                List<WalkerBody>[] heads = [.. sharers.Select(people => people[first..].Concat(people[..first]).ToList())];
                int head = first % heads.Length;
                bodies.Insert(Rng.OfCasting.Range(0, bodies.Count + 1), [.. heads[head..], .. heads[..head]]);
            }
        }

        /// <summary>
        /// Nobody comes while his like walks here, unless all looks do, nor anybody with that body while others are free. Five sixths of the
        /// bodies that are free rest, and each comes with another head in turn, so that a face stays away until nearly all others have been
        /// here, whatever battle that was in. Of each look, half of its people rest.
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

            int Walking(Func<Impression, bool> isHisLike) => others.Count(other => !other.IsLying && isHisLike(other.Seen));
            int Alike(List<WalkerBody> people) => Walking(other => other.Look == people[0].Look);
            List<WalkerBody>[] free =
            [
                .. bodies
                    .Select(heads => heads.Where(people => headgear == null || people[0].Look.TakesHats).MinBy(Alike))
                    .OfType<List<WalkerBody>>()
                    .GroupBy(people => (Alike(people), Walking(other => other.Look.Body == people[0].Look.Body)))
                    .MinBy(group => group.Key)!,
            ];
            WalkerBody next = free.Take(free.Length / 6 + 1).SelectMany(people => people.Take(people.Count / 2 + 1)).MinBy(Cost)!;
            List<List<WalkerBody>> sharers = bodies.Find(heads => heads[0][0].Look.Body == next.Look.Body)!;
            List<WalkerBody> own = sharers.Find(people => people.Contains(next))!;
            MoveToEnd(bodies, sharers);
            MoveToEnd(sharers, own);
            MoveToEnd(own, next);
            return next;
        }

        private static void MoveToEnd<T>(List<T> queue, T one)
        {
            queue.Remove(one);
            queue.Add(one);
        }
    }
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
    private readonly Vector3 topColor;

    /// <param name="head">None where the mesh has only one.</param>
    internal WalkerBody(WalkerKind kind, Look look, Mesh mesh, Guise guise, PartChoice? head)
    {
        (Kind, Look, Mesh, this.guise, this.head) = (kind, look, mesh, guise, head);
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
        renderer.Feet = HumanSkeleton.Soles;
        renderer.ShowAllParts();
    }
}
