/*
 * Turns one frame of a hound clip's curves into a skeleton pose. Pose rotates the trunk, then
 * passes the hip and chest rotations to the head, tail and leg methods, which write into the same
 * PoseBuilder. Parents come before children, because the legs read joint positions back from the
 * builder. For a leg, Find gives the paw's place and pitch, and TwoBoneIk bends the two upper
 * bones to meet it.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>From channels to bones: the back first, then the head, then each leg from its paw upwards.</summary>
public sealed partial class HoundMotion
{
    /// <summary>Degrees by which shoulder blade and hind foot swing with each metre that the paw is ahead or behind.</summary>
    private const float BladeSwing = 55f,
        HockSwing = 70f;

    /// <summary>Degrees by which the toes of a raised foreleg droop below its pastern: from the front one would see only their tips.</summary>
    private const float ToesHang = 35f;

    private static readonly Skeleton Bones = HoundSkeleton.Shared;

    protected override SkeletonPose Pose(int frame, float time)
    {
        var body = new PoseBuilder(Bones);
        body.SetRotation(Bip.Root, Quaternion.Identity);
        body.SetRotation(Bip.Footsteps, Quaternion.Identity);
        Vector3 spine = Spine[frame];
        Quaternion back = FromEuler(HipsRotation[frame]);
        // The spine's bend is split evenly about the back's own rotation: an arch of 20 degrees
        // turns the hips by -10 and the chest by 10.
        Quaternion hips = back * FromEuler(spine.X * -0.5f, spine.Y * -0.5f, spine.Z * -0.5f),
            chest = back * FromEuler(spine * 0.5f);
        body.Rotate(Bip.Pelvis, hips, Hips[frame]);
        body.Rotate(Bip.Spine, Quaternion.Slerp(hips, chest, 0.30f));
        body.Rotate(Bip.Spine1, Quaternion.Slerp(hips, chest, 0.70f));
        body.Rotate(Bip.Spine2, chest);
        PlaceHead(body, chest, frame);
        PlaceTail(body, hips, frame);
        foreach (Side side in Sides.Both)
        {
            PlaceForeleg(body, side, chest, frame, time);
            PlaceHindleg(body, side, hips, frame, time);
        }

        return body.Pose;
    }

    private void PlaceHead(PoseBuilder body, Quaternion chest, int frame)
    {
        // The neck sheds half of the chest's rotation before its own keys apply, while the head
        // takes none: a chest leaning 20 degrees leaves the neck 10.
        Quaternion neck = Quaternion.Slerp(chest, Quaternion.Identity, 0.5f) * FromEuler(Neck[frame]),
            head = FromEuler(Head[frame]);
        body.Rotate(Bip.Neck, neck);
        body.Rotate(HoundSkeleton.Neck1, Quaternion.Slerp(neck, head, 0.35f));
        body.Rotate(Bip.Head, head);
        body.Rotate(Bip.HeadNub, head);
        body.Rotate(HoundSkeleton.Jaw, head * FromEuler(Mouth[frame].X));
    }

    /// <summary>Each piece bends a little more than the one before.</summary>
    private void PlaceTail(PoseBuilder body, Quaternion hips, int frame)
    {
        Quaternion piece = hips;
        foreach (string bone in HoundSkeleton.Tail)
        {
            // Turns add up from bone to bone, so a lift of 8 degrees gives 8, 16 and 24 against
            // the hips.
            piece *= FromEuler(Tail[frame].X, Tail[frame].Y);
            body.Rotate(bone, piece);
        }
    }

    private void PlaceForeleg(PoseBuilder body, Side side, Quaternion chest, int frame, float time)
    {
        HoundPaw paw = Fore(side);
        string blade = Bip.Clavicle(side),
            upper = Bip.UpperArm(side),
            lower = Bip.Forearm(side),
            hand = Bip.Hand(side),
            claw = HoundSkeleton.Claw(side);
        // The blade starts unswung, so that the paw's lead is measured from a shoulder that does
        // not yet depend on the swing.
        body.Rotate(blade, chest);
        body.Rotate(upper, chest);
        (Vector3 place, float pitch) = Find(paw, side, body[upper], chest, frame, time);
        float ahead = Vector3.Dot(place - body[upper], Vector3.Transform(Vector3.UnitZ, chest));
        // A paw 0.2 m ahead tilts the blade by -11 degrees, and the limit is met at about 0.47 m.
        // The upper arm is then placed again, because its joint moves with the blade and the
        // solver starts there.
        body.Rotate(blade, chest * FromEuler(Math.Clamp(ahead * -BladeSwing, -26f, 26f)));
        body.Rotate(upper, chest);
        Quaternion pastern = FromEuler(pitch);
        // The solver aims at the wrist, so the bind offset from claw to hand, 0.12 m up and 0.025
        // m back, turns with the pastern.
        Vector3 wrist = place + Vector3.Transform(Bones[hand].Position - Bones[claw].Position, pastern);
        (Quaternion first, Quaternion second) = TwoBoneIk.Solve(
            body[upper],
            wrist,
            Vector3.Transform(new(0.04f * side.Sign(), -0.6f, -1f), chest),
            Length(upper, lower),
            Length(lower, hand)
        );
        body.SetRotation(upper, first);
        body.SetRotation(lower, second);
        body.Rotate(hand, pastern);
        // A planted paw pitched 30 degrees keeps its toes flat, and one at 60 tips them by the
        // remaining 15. Fully raised at -50, they come to -15.
        Quaternion toes = FromEuler(pitch - Math.Clamp(pitch, -ToesHang * paw.Air[frame].X, 45f));
        body.Rotate(claw, toes);
        body.Rotate(HoundSkeleton.ClawMiddle(side), toes);
        body.Rotate(HoundSkeleton.ClawTip(side), toes);
    }

    private void PlaceHindleg(PoseBuilder body, Side side, Quaternion hips, int frame, float time)
    {
        HoundPaw paw = Hind(side);
        string thigh = Bip.Thigh(side),
            calf = Bip.Calf(side),
            hock = HoundSkeleton.Hock(side),
            foot = Bip.Foot(side);
        body.Rotate(thigh, hips);
        (Vector3 place, float pitch) = Find(paw, side, body[thigh], hips, frame, time);
        // In the bind pose the foot lies 0.05 m behind the hip joint, so standing gives no swing.
        // A further 0.2 m back lifts the heel by 14 degrees, fading out as the paw rises.
        float behind = body[thigh].Z - place.Z - 0.05f;
        Quaternion heel = FromEuler(pitch + Math.Clamp(behind * HockSwing, -30f, 30f) * (1f - paw.Air[frame].X));
        Vector3 ankle = place + Vector3.Transform(Bones[hock].Position - Bones[foot].Position, heel);
        (Quaternion first, Quaternion second) = TwoBoneIk.Solve(
            body[thigh],
            ankle,
            Vector3.Transform(new(0.12f * side.Sign(), 0.5f, 1f), hips),
            Length(thigh, calf),
            Length(calf, hock)
        );
        body.SetRotation(thigh, first);
        body.SetRotation(calf, second);
        body.Rotate(hock, heel);
        Quaternion toes = FromEuler(pitch - Math.Clamp(pitch, 0f, 45f));
        body.Rotate(foot, toes);
        body.Rotate(Bip.Toe(side), toes);
    }

    /// <summary>Where the joint above the toes is now, and how far the heel is up.</summary>
    private (Vector3 Place, float Pitch) Find(HoundPaw paw, Side side, Vector3 joint, Quaternion trunk, int frame, float time)
    {
        FootPose foot = paw.Steps.At(time);
        // Steps lie on fixed ground while the clip stays in place, so a planted paw must drift
        // back under the body at Speed.
        var travelled = new Vector3(0f, 0f, Speed * time);
        Vector3 ground = foot.Ball - travelled + new Vector3(0f, PawHeight, 0f),
            reach = paw.Reach[frame];
        Vector3 atmosphere = joint + Vector3.Transform(reach with { X = reach.X * side.Sign() }, trunk);
        Vector3 share = paw.Air[frame];
        Vector3 place = Vector3.Lerp(ground, atmosphere, share.X);
        // Even a hanging paw stays at least 0.0315 m high, which keeps a low reach out of the
        // ground.
        return (place with { Y = MathF.Max(place.Y, PawHeight * 0.7f) }, float.Lerp(foot.Pitch, share.Y, share.X));
    }

    /// <summary>
    /// Matches the height of the claw and foot joints in HoundSkeleton; change them together.
    /// </summary>
    private const float PawHeight = 0.045f;

    private static float Length(string from, string to) => Vector3.Distance(Bones[from].Position, Bones[to].Position);
}
