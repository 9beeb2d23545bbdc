using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Where most of a body is: a ragdoll leaves its object behind.</summary>
internal static class BodyTrunk
{
    public static Vector3 Of(SceneObject body) =>
        body.Get<Armature>() is { } armature && armature.Skeleton.Find(Bip.Spine) >= 0
            ? armature[Bip.Spine].Position
            : body.Position;
}
