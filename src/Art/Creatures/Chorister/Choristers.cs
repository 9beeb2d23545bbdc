/*
 * Dresses a renderer and its armature as one of five singers who share a single mesh. The singers'
 * table is the source: materials and statures are built from it once, in the same order, so one
 * number picks a matching set. WearNext has the deal choose that number and hands it to Wear,
 * which sets everything that differs between singers.
 */
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>The choir: one body that is dyed, mirrored and lengthened into many.</summary>
public static class Choristers
{
    /// <summary>Metres in the bind pose: cassocks show below it, stoles above.</summary>
    private const float Hem = 0.72f;

    private static readonly Mesh body = new("chorister", () => ChoristerBody.Build()) { PartNames = [ChoristerBody.Robed, ChoristerBody.Hair] };

    private static readonly MirrorImage mirror = new(ChoristerSkeleton.Shared.Mirrored(Bip.Opposite), []);

    /// <summary>
    /// A singer's place here is its number. The first keeps all defaults and so wears the colours
    /// as painted. Static fields are set in the order they are written, so this table must stay
    /// above robes, statures and deal, which read it.
    /// </summary>
    private static readonly Singer[] singers =
    [
        new(),
        new()
        {
            Cassock = new(0.50f, 0.50f, 0.58f, 0.9f),
            Stole = new(2.40f, 1.75f, 0.65f, 0.9f),
            Linen = new(0.82f, 0.80f, 0.74f),
            Skin = new(0.78f, 0.62f, 0.47f, 0.8f),
            Hair = new(0.75f, 0.72f, 0.72f, 1f),
            Size = 1.06f,
            IsMirrored = true,
        },
        new()
        {
            Cassock = new(0.70f, 1.00f, 1.55f, 0.9f),
            Stole = new(2.20f, 0.45f, 0.50f, 0.9f),
            Linen = new(1.08f, 0.96f, 0.70f),
            Skin = new(1.20f, 0.98f, 0.70f, 0.7f),
            Size = 0.94f,
            Spots = 0.37f,
        },
        new()
        {
            Cassock = new(1.25f, 0.70f, 1.50f, 0.9f),
            Stole = new(2.60f, 2.50f, 2.20f, 0.9f),
            Linen = new(0.80f, 0.92f, 1.00f),
            Skin = new(0.90f, 1.00f, 1.08f, 0.7f),
            Hair = new(2.10f, 1.95f, 1.75f, 1f),
            Size = 1.02f,
            Spots = 0.71f,
        },
        new()
        {
            Cassock = new(0.62f, 1.12f, 0.72f, 0.9f),
            Stole = new(0.50f, 0.50f, 0.55f, 0.9f),
            Linen = new(0.92f, 0.98f, 0.78f),
            Skin = new(1.00f, 1.04f, 0.80f, 0.8f),
            Hair = new(1.60f, 0.80f, 0.42f, 1f),
            Size = 0.97f,
            Spots = 0.19f,
            IsMirrored = true,
        },
    ];

    /// <summary>
    /// One material for each singer, shared by all renderers that wear the number; changing it on
    /// one would show on the others.
    /// </summary>
    private static readonly Material[] robes = [.. singers.Select(singer => singer.Dye())];

    private static readonly Stature[] statures = [.. singers.Select(singer => new Stature(ChoristerSkeleton.Shared, singer.Size, Bip.Footsteps, Bip.Head))];

    private static readonly LookDeal deal = new(singers.Length);

    public static void Prepare() => body.Prepare();

    public static void Wear(SkinnedRenderer renderer, Armature armature) => Wear(renderer, armature, 0);

    /// <param name="number">Which of the choir.</param>
    public static void Wear(SkinnedRenderer renderer, Armature armature, int number)
    {
        // Wraps numbers past the end, so 7 becomes 2. The number must not be negative, because the
        // remainder would be negative too and fail as an index.
        number %= singers.Length;
        Singer singer = singers[number];
        renderer.Armature = armature;
        armature.Stature = statures[number];
        renderer.Mesh = body;
        // Null is assigned as well, so a renderer that is dressed again does not keep the mirror
        // of its last singer. The hair below is likewise switched both ways.
        renderer.Mirror = singer.IsMirrored ? mirror : null;
        renderer.Material = robes[number];
        renderer.ShowPart(ChoristerBody.Hair, singer.Hair.A > 0f);
        renderer.Feet = HumanSkeleton.Shade; // His bones begin with a man's.
        // Fixed, and not worked out from the pose, so it has to hold every clip. It reaches
        // further forward than back, and Death moves the hips 0.62 forward as the body falls on
        // its face.
        renderer.LocalBounds = new Bounds(new(-1.2f, -0.3f, -1.2f), new(1.2f, 2.5f, 2f));
    }

    /// <summary>Neighbours differ.</summary>
    public static void WearNext(SkinnedRenderer renderer, Armature armature) => Wear(renderer, armature, deal.For(armature.Object));

    /// <summary>Dyes colour the brightness that is painted; their alpha is how much they cover.</summary>
    private sealed class Singer
    {
        public Color Cassock { get; init; }

        public Color Stole { get; init; }

        /// <summary>Multiplies all cloth.</summary>
        public Color Linen { get; init; } = Color.White;

        public Color Skin { get; init; }

        /// <summary>Bald without it.</summary>
        public Color Hair { get; init; }

        /// <summary>
        /// Scales the stature, so it has to start at 1; the dyes can stay unset, since an alpha of
        /// 0 covers nothing.
        /// </summary>
        public float Size { get; init; } = 1f;

        /// <summary>Moves dirt and blood about.</summary>
        public float Spots { get; init; }

        public bool IsMirrored { get; init; }

        /// <summary>
        /// Hem divides the two cloth dyes: the shader values for legs take the cassock's colour and
        /// those for the top the stole's.
        /// </summary>
        public Material Dye() =>
            Patterns
                .Painted()
                .With("outline", 0.35f)
                .With("detail", new Color(Patterns.OnFigures, Spots, 0f))
                .With("cloth", Linen)
                .With("waist", Hem)
                .With("dyedLegs", Cassock)
                .With("dyedTop", Stole)
                .With("dyedSkin", Skin)
                .With("dyedHair", Hair);
    }
}
