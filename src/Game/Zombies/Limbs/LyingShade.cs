using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Whoever lies or crawls seems to hover wherever the ground is as bright beside a limb as around him.</summary>
public sealed class LyingShade : BodyShadow
{
    /// <summary>The parts that go with each limb, and how much of them stays: it is torn off in the middle of its first bone.</summary>
    private static readonly Dictionary<string, (BodyPart Limb, float Share)> torn = new()
    {
        [Bip.Head] = (BodyPart.Head, 0f),
        [Bip.UpperArm(Side.Left)] = (BodyPart.LeftArm, LimbColliders.StumpShare),
        [Bip.Forearm(Side.Left)] = (BodyPart.LeftArm, 0f),
        [Bip.Hand(Side.Left)] = (BodyPart.LeftArm, 0f),
        [Bip.UpperArm(Side.Right)] = (BodyPart.RightArm, LimbColliders.StumpShare),
        [Bip.Forearm(Side.Right)] = (BodyPart.RightArm, 0f),
        [Bip.Hand(Side.Right)] = (BodyPart.RightArm, 0f),
        [Bip.Thigh(Side.Left)] = (BodyPart.LeftLeg, LimbColliders.StumpShare),
        [Bip.Calf(Side.Left)] = (BodyPart.LeftLeg, 0f),
        [Bip.Foot(Side.Left)] = (BodyPart.LeftLeg, 0f),
        [Bip.Thigh(Side.Right)] = (BodyPart.RightLeg, LimbColliders.StumpShare),
        [Bip.Calf(Side.Right)] = (BodyPart.RightLeg, 0f),
        [Bip.Foot(Side.Right)] = (BodyPart.RightLeg, 0f),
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

    protected override float ShareLeft(string bone) =>
        IsHalved && !lowerHalf.Contains(bone) ? 0f
        : torn.TryGetValue(bone, out (BodyPart Limb, float Share) loss) && lost.Has(loss.Limb) ? loss.Share
        : 1f;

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
