using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Colliders for a torn limb in the pose that it has.</summary>
internal static class LimbColliders
{
    private const float ArmThickness = 0.042f,
        LegThickness = 0.065f;

    /// <summary>From throat to crown, half the way from cheek to cheek, and from its middle towards the nose and towards the nape.</summary>
    private const float SkullHeight = 0.2f,
        SkullRadius = 0.07f,
        SkullDepth = 0.032f;

    /// <summary>Share of an upper arm, or a thigh, that stays on the body.</summary>
    public const float StumpShare = 0.42f;

    /// <summary>Gives the place where the limb was torn off, in its own space.</summary>
    public static Vector3 AddTo(SceneObject limb, Armature pose, BodyPart part)
    {
        switch (part)
        {
            case BodyPart.Head:
                Vector3 top = pose[Bip.HeadNub].LocalPosition,
                    neck = pose[Bip.Head].LocalPosition;
                var head = new SceneObject(Bip.Head, limb) { Layer = limb.Layer };
                Quaternion bind = pose.Skeleton[Bip.Head].Rotation;
                head.SetLocalPose((top + neck) * 0.5f, pose[Bip.Head].LocalRotation * Quaternion.Conjugate(bind));

                // Side by side, they are flat at the cheeks and round everywhere else: it comes to lie on one, and the face is seen.
                foreach (float depth in (ReadOnlySpan<float>)[SkullDepth, -SkullDepth])
                {
                    CapsuleCollider half = head.Add<CapsuleCollider>();
                    (half.Centre, half.Radius, half.Height) = (new Vector3(0f, 0f, depth), SkullRadius, SkullHeight);
                }

                return neck;
            case BodyPart.LeftArm or BodyPart.RightArm:
                Side arm = part == BodyPart.LeftArm ? Side.Left : Side.Right;
                return AddChain(limb, pose, ArmThickness, Bip.UpperArm(arm), Bip.Forearm(arm), Bip.Finger11(arm));
            case BodyPart.LeftLeg or BodyPart.RightLeg:
                Side leg = part == BodyPart.LeftLeg ? Side.Left : Side.Right;
                return AddChain(limb, pose, LegThickness, Bip.Thigh(leg), Bip.Calf(leg), Bip.Foot(leg), Bip.Toe(leg));
            default:
                return default;
        }
    }

    /// <summary>The limb was torn off below its first joint.</summary>
    private static Vector3 AddChain(SceneObject limb, Armature pose, float thickness, params ReadOnlySpan<string> joints)
    {
        Vector3 stump = Vector3.Lerp(pose[joints[0]].LocalPosition, pose[joints[1]].LocalPosition, StumpShare),
            from = stump;
        foreach (string joint in joints[1..])
        {
            Vector3 to = pose[joint].LocalPosition;
            var piece = new SceneObject(joint, limb) { Layer = limb.Layer };
            piece.SetLocalPose((from + to) * 0.5f, Angles.LookRotation(to - from));
            piece.Add<CapsuleCollider>(capsule =>
            {
                capsule.Axis = 2;
                capsule.Radius = thickness;
                capsule.Height = Vector3.Distance(from, to) + thickness;
            });
            from = to;
        }

        return stump;
    }
}
