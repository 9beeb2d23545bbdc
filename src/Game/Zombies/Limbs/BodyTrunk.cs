using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Where most of a body is: a ragdoll leaves its object behind, and of a torn limb there is no trunk.</summary>
internal static class BodyTrunk
{
    public static Vector3 Of(SceneObject body) =>
        body.Get<DropPart>() != null ? body.Get<Body>()?.CentreOfMass ?? body.Position
        : body.Get<Armature>() is { } armature && armature.Skeleton.Find(Bip.Spine) >= 0 ? armature[Bip.Spine].Position
        : body.Position;
}
