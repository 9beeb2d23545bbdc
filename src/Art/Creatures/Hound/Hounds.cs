using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>The pack: a few bodies in many coats.</summary>
public static class Hounds
{
    private static readonly HoundLook[] looks =
    [
        new("Guard") { Bulk = 1.08f },
        new("Grey")
        {
            Wound = Side.Left,
            Grin = Side.Right,
            HasCollar = false,
            LostEar = Side.Left,
            Bulk = 0.96f,
            Coat = new(0.43f, 0.42f, 0.40f),
            Belly = new(0.62f, 0.58f, 0.50f),
        },
    ];

    private static readonly Mesh[] bodies = [.. looks.Select(MakeMesh)];

    private static readonly Vector3[] tints = [new(1f), new(1.18f, 0.92f, 0.66f), new(0.70f, 0.72f, 0.80f)];

    private static readonly Hides coats = new(0.35f, tints);

    private static readonly LookDeal deal = new(looks.Length * tints.Length, looks.Length);

    /// <summary>Makes the bodies ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare() => Parallel.ForEach(bodies, body => body.Prepare());

    /// <summary>Puts one of the pack on a drawer that follows the armature.</summary>
    public static void Wear(SkinnedRenderer renderer, Armature armature, int body, int coat)
    {
        renderer.Armature = armature;
        renderer.Mesh = bodies[body % bodies.Length];
        renderer.Material = coats[coat];
        renderer.Feet = shade;
        renderer.LocalBounds = new Bounds(new(-0.8f, -0.3f, -1.2f), new(0.8f, 1.8f, 2.4f));
    }

    /// <summary>Another one of them in each life. Neighbours differ.</summary>
    public static void WearNext(SkinnedRenderer renderer, Armature armature)
    {
        int look = deal.For(armature.Object);
        Wear(renderer, armature, look, look / bodies.Length);
    }

    /// <summary>Not the paws': the body's shadow grows with it, and a hound's trunk is long and near the ground.</summary>
    private const float Size = 0.9f;

    private static readonly Foot[] shade = GroundShade.Of(
        HoundSkeleton.Shared,
        Size,
        Sides.Both.SelectMany(side => new[] { Sole(HoundSkeleton.Claw(side)), Sole(Bip.Foot(side)) })
    );

    private static Foot Sole(string bone) =>
        new(HoundSkeleton.Shared.Index(bone), HoundSkeleton.Shared[bone].Position with { Y = 0f } + new Vector3(0f, 0f, 0.03f), Size);

    private static Mesh MakeMesh(HoundLook look) => new($"hound-{look.Name}", () => HoundBody.Build(look));
}
