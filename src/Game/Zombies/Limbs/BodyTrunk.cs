using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Where most of a body is, and where it bleeds: a ragdoll leaves its object behind, and of a torn limb there is no trunk.</summary>
internal static class BodyTrunk
{
    /// <summary>The worst wound first.</summary>
    private static readonly BodyPart[] losses =
    [
        BodyPart.Head,
        BodyPart.LeftLeg,
        BodyPart.RightLeg,
        BodyPart.LeftArm,
        BodyPart.RightArm,
    ];

    public static Vector3 Of(SceneObject body) =>
        body.Get<DropPart>() != null ? body.Get<Body>()?.CentreOfMass ?? body.Position
        : body.Get<Armature>() is { } armature && armature.Skeleton.Find(Bip.Spine) >= 0 ? armature[Bip.Spine].Position
        : body.Position;

    /// <summary>Where a limb was torn off, for the limb as for the body. Who is whole bleeds under his trunk.</summary>
    public static Vector3 WoundOf(SceneObject body)
    {
        if (body.Get<Armature>() is { } armature && armature.Skeleton == HumanSkeleton.Shared)
        {
            if (body.Get<DropPart>() is { } limb)
            {
                return LimbColliders.StumpOf(armature, limb.Part);
            }

            LostLimbs lost = LostLimbs.From(body.Get<ZombieBase>()?.misspart ?? ZombiePart.None);
            foreach (BodyPart part in losses)
            {
                if (lost.Has(part))
                {
                    return LimbColliders.StumpOf(armature, part);
                }
            }
        }

        return Of(body);
    }
}
