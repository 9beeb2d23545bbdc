using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Whoever lies or crawls seems to hover wherever the ground is as bright beside a limb as around him.</summary>
public sealed class LyingShade : BodyShadow
{
    /// <summary>What goes with each limb. It is torn off in the middle of its first bone.</summary>
    private static readonly Dictionary<string, BodyPart> torn = new()
    {
        [Bip.Head] = BodyPart.Head,
        [Bip.Forearm(Side.Left)] = BodyPart.LeftArm,
        [Bip.Hand(Side.Left)] = BodyPart.LeftArm,
        [Bip.Forearm(Side.Right)] = BodyPart.RightArm,
        [Bip.Hand(Side.Right)] = BodyPart.RightArm,
        [Bip.Calf(Side.Left)] = BodyPart.LeftLeg,
        [Bip.Foot(Side.Left)] = BodyPart.LeftLeg,
        [Bip.Calf(Side.Right)] = BodyPart.RightLeg,
        [Bip.Foot(Side.Right)] = BodyPart.RightLeg,
    };

    private static readonly HashSet<string> lowerHalf =
    [
        Bip.Pelvis,
        .. Sides.Both.Select(Bip.Thigh),
        .. Sides.Both.Select(Bip.Calf),
        .. Sides.Both.Select(Bip.Foot),
    ];

    /// <summary>Any would do: the shapes are the same.</summary>
    private const float UsualMass = 20f;

    private LostLimbs lost;

    /// <summary>Only hips and legs are left.</summary>
    public bool IsHalved { get; set; }

    /// <summary>Nothing is below what falls through the ground.</summary>
    public bool IsHeld { get; set; } = true;

    /// <summary>From now on the figure darkens the ground under all of its body, wherever that comes near, and not under its feet.</summary>
    public static LyingShade Under(SceneObject figure, RagdollBoneType bones) =>
        figure.Get<LyingShade>()
        ?? figure.Add<LyingShade>(added =>
            (added.Plan, added.Layer) = (
                RagdollPlans.PlanFor(figure.Get<Armature>()!.Skeleton, bones, UsualMass),
                GlobalLayers.Bip
            )
        );

    protected override bool Has(string bone) =>
        (!torn.TryGetValue(bone, out BodyPart limb) || !lost.Has(limb)) && (!IsHalved || lowerHalf.Contains(bone));

    protected override void LateStep()
    {
        base.LateStep();
        bool isThere = IsHeld && Object.GetBelow<SkinnedRenderer>() != null;
        Darkness = isThere ? 1f - (Object.Get<ZombieDissolve>()?.Gone ?? 0f) : 0f;
        if (Object.Get<ZombieBase>() is { } zombie && ZombiePartModelData.CanLoseLimbs(zombie.ZOMBIE_TYPE))
        {
            lost = LostLimbs.From(zombie.misspart);
        }
    }
}
