using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Whoever has fallen seems to hover wherever the ground is as bright beside a limb as around him.</summary>
internal sealed class LyingShade : RagdollShadow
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

    private LostLimbs lost;

    protected override bool Has(string bone) => !torn.TryGetValue(bone, out BodyPart limb) || !lost.Has(limb);

    protected override void LateStep()
    {
        base.LateStep();
        bool isHidden = Object.GetBelow<SkinnedRenderer>() == null;
        Darkness = isHidden ? 0f : 1f - (Object.Get<ZombieDissolve>()?.Gone ?? 0f);
        if (Object.Get<ZombieBase>() is { } zombie && ZombiePartModelData.CanLoseLimbs(zombie.ZOMBIE_TYPE))
        {
            lost = LostLimbs.From(zombie.misspart);
        }
    }
}
