using System.Numerics;

namespace SableFen.Engine;

/// <param name="Path">Names from the root down, "a/b/c", as meshes and templates note their bones.</param>
/// <param name="Position">Where the joint lies in the bind pose, seen from the root.</param>
/// <param name="Rotation">The bone's own axes in the bind pose, seen from the root.</param>
/// <param name="Offset">The joint seen from its parent, in the parent's axes.</param>
public sealed record SkeletonBone(string Name, string Path, int Parent, Vector3 Position, Quaternion Rotation, Vector3 Offset);

/// <summary>Named bones, parents before children, in the pose they were modelled in. Shared by all figures of a kind.</summary>
public sealed class Skeleton
{
    /// <summary>For clips that only carry events and a length.</summary>
    public static readonly Skeleton None = new();

    /// <summary>How much of its distance from a level bone draped cloth loses.</summary>
    internal const float Fall = 0.4f;

    /// <summary>Matrices for each <see cref="Span"/>: two for its middle and for either bone.</summary>
    private const int SpanMatrices = 6;

    /// <summary>Matrices for each <see cref="Round"/>.</summary>
    private const int RoundMatrices = 4;

    private readonly List<SkeletonBone> bones = [];
    private readonly Dictionary<string, int> indices = [];
    private readonly List<int> draped = [];
    private readonly List<(int One, int Other)> spanned = [];
    private readonly List<int> rounded = [];
    private BoneMask? everything;

    public IReadOnlyList<SkeletonBone> Bones => bones;

    public int Count => bones.Count;

    /// <summary>Bones that also carry cloth which falls over them.</summary>
    internal IReadOnlyList<int> Draped => draped;

    /// <summary>Pairs of bones between which cloth is spread.</summary>
    internal IReadOnlyList<(int One, int Other)> Spanned => spanned;

    /// <summary>Bones whose skin turns in steps.</summary>
    internal IReadOnlyList<int> Rounded => rounded;

    /// <summary>
    /// How many matrices move a skin: one for each bone, then one for each <see cref="Drape"/>, then those of each <see cref="Span"/> and of
    /// each <see cref="Round"/>.
    /// </summary>
    internal int SkinCount => FirstRounded + RoundMatrices * rounded.Count;

    private int FirstRounded => bones.Count + draped.Count + SpanMatrices * spanned.Count;

    /// <summary>Of each bone; -1 for a root.</summary>
    internal int[] Parents { get; private set; } = [];

    public SkeletonBone this[string name] => bones[Index(name)];

    internal BoneMask Everything => everything ??= BoneMask.All(this);

    /// <summary>The bone index, by name or by path.</summary>
    public int Index(string name) =>
        Find(name) is var found and >= 0 ? found : throw new ArgumentException($"The skeleton has no bone \"{name}\".");

    /// <summary>As <see cref="Index"/>, or -1 when there is none.</summary>
    public int Find(string name) => indices.GetValueOrDefault(name[(name.LastIndexOf('/') + 1)..], -1);

    /// <summary>Adds a bone by its position and axes in the bind pose, both seen from the root.</summary>
    public Skeleton Add(string name, string? parent, Vector3 position, Quaternion rotation)
    {
        if (SkinCount > bones.Count)
        {
            throw new InvalidOperationException($"\"{name}\" would take the place of what cloth follows.");
        }

        int parentIndex = parent is null ? -1 : Index(parent);
        Vector3 offset = position;
        string path = name;
        if (parentIndex >= 0)
        {
            SkeletonBone above = bones[parentIndex];
            offset = Vector3.Transform(position - above.Position, Quaternion.Conjugate(above.Rotation));
            path = $"{above.Path}/{name}";
        }

        indices.Add(name, bones.Count);
        bones.Add(new SkeletonBone(name, path, parentIndex, position, rotation, offset));
        Parents = [.. Parents, parentIndex];
        everything = null;
        return this;
    }

    /// <summary>
    /// Lets cloth hang on some bones: where these lie, it falls on them instead of standing off as it did in the bind pose.
    /// Comes after all bones.
    /// </summary>
    public Skeleton Drape(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
        {
            draped.Add(Index(name));
        }

        return this;
    }

    /// <summary>
    /// Spreads cloth around two bones: its middle points halfway between them, however far they lie apart. Mixing the two bones' own
    /// matrices would pull it up to where they meet. All of it faces as the parent does: legs turn about themselves, and no skirt
    /// follows them there. Comes after all drapes.
    /// </summary>
    public Skeleton Span(string one, string other)
    {
        spanned.Add((Index(one), Index(other)));
        return this;
    }

    /// <summary>What the cloth of a span names as its bones.</summary>
    public SpannedCloth SpanAt(int span)
    {
        int first = bones.Count + draped.Count + SpanMatrices * span;
        return new SpannedCloth((first, first + 1), (first + 2, first + 3), (first + 4, first + 5));
    }

    /// <summary>
    /// Keeps the skin of a limb round, however far it is lifted and turned about itself: mixing the matrices of the bone and its parent would
    /// draw it in towards the joint, or wring it like a sweet's wrapper. Comes after all spans.
    /// </summary>
    public Skeleton Round(string name)
    {
        rounded.Add(Index(name));
        return this;
    }

    /// <summary>What the skin of a rounded limb names as its bones.</summary>
    public RoundedLimb RoundedAt(string name) => RoundedAt(rounded.IndexOf(Index(name)));

    internal RoundedLimb RoundedAt(int place)
    {
        int first = FirstRounded + RoundMatrices * place;
        return new RoundedLimb(first, first + 1, first + 2, first + 3);
    }

    /// <summary>For each matrix of a skin, the one on the other side.</summary>
    /// <param name="opposite">The name of a bone's counterpart; its own for those in the middle.</param>
    public int[] Mirrored(Func<string, string> opposite)
    {
        int Other(int bone) => Index(opposite(bones[bone].Name));
        List<int> others = [.. Enumerable.Range(0, bones.Count).Select(Other), .. draped.Select(bone => DrapeOf(Other(bone)))];
        foreach ((int i, (int one, _)) in spanned.Index())
        {
            (int Taut, int Fallen)[] cloth = [SpanAt(i).Gap, SpanAt(i).One, SpanAt(i).Other];
            int[] order = Other(one) == one ? [0, 1, 2] : [0, 2, 1];
            others.AddRange(order.SelectMany(at => (int[])[cloth[at].Taut, cloth[at].Fallen]));
        }

        foreach (int bone in rounded)
        {
            others.AddRange(Enumerable.Range(RoundedAt(rounded.IndexOf(Other(bone))).Joint, RoundMatrices));
        }

        return [.. others];
    }

    /// <summary>What cloth that hangs on a bone names as its own; the bone itself where nothing does.</summary>
    public int DrapeOf(int bone) => draped.IndexOf(bone) is var drape and >= 0 ? bones.Count + drape : bone;

    /// <summary>
    /// Axes for a bone: the next bone lies on local -x, and a positive rotation about local z
    /// bends the bone towards <paramref name="bend"/>. Limbs bend where they should with one rule for all.
    /// </summary>
    public static Quaternion Axes(Vector3 along, Vector3 bend)
    {
        Vector3 x = -Vector3.Normalize(along);
        Vector3 z = Vector3.Normalize(Vector3.Cross(along, bend));
        Vector3 y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(
            new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)
        );
    }
}

/// <summary>The bones that a layer moves.</summary>
public sealed class BoneMask
{
    private BoneMask(Skeleton skeleton, int[] bones)
    {
        Bones = bones;
        IsWhole = bones.Length == skeleton.Count;
    }

    internal int[] Bones { get; }

    internal bool IsWhole { get; }

    public static BoneMask All(Skeleton skeleton) => new(skeleton, [.. Enumerable.Range(0, skeleton.Count)]);

    /// <summary>Some bones and everything that hangs on them.</summary>
    public static BoneMask From(Skeleton skeleton, params ReadOnlySpan<string> names)
    {
        var included = new HashSet<int>();
        foreach (string name in names)
        {
            included.Add(skeleton.Index(name));
        }

        for (int i = 0; i < skeleton.Count; i++)
        {
            if (included.Contains(skeleton.Parents[i]))
            {
                included.Add(i);
            }
        }

        return new BoneMask(skeleton, [.. included.Order()]);
    }
}
