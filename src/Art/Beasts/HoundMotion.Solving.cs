/*
 * Builds the pose of a four-legged body for one frame out of its baked curves and the steps of its
 * paws. Pose sets trunk, head and tail, then goes through both sides, and Puppet needs this order
 * because a bone is placed from its parent. For each leg, Find decides where the paw is, between a
 * spot on the moving ground and one hung from the trunk, and LimbSolver turns the two long bones
 * to reach it. Lengths and joint offsets come from the modelling pose in Bones.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Beasts;

/// <summary>From intentions to bones: the back first, then the head, then each leg from its paw upwards.</summary>
public sealed partial class HoundMotion
{
    /// <summary>Degrees by which shoulder blade and hind foot swing with each metre that the paw is ahead or behind.</summary>
    private const float BladeSwing = 55f, HockSwing = 70f;

    private static readonly Skeleton Bones = HoundSkeleton.Shared;

    protected override SkeletonPose Pose(int frame, float time)
    {
        var body = new Puppet(Bones);
        body.Put(Bip.Root, Quaternion.Identity);
        body.Put(Bip.Footsteps, Quaternion.Identity);
        Vector3 spine = Spine[frame];
        Quaternion back = Turn(HipsTurn[frame]);
        // The bend of the spine is shared between its ends: with a level back, a bend of 40
        // degrees turns the hips by -20 and the chest by 20. Spine and Spine1 then come to -8 and
        // 8.
        Quaternion hips = back * Turn(spine.X * -0.5f, spine.Y * -0.5f, spine.Z * -0.5f), chest = back * Turn(spine * 0.5f);
        body.Turn(Bip.Pelvis, hips, Hips[frame]);
        body.Turn(Bip.Spine, Quaternion.Slerp(hips, chest, 0.30f));
        body.Turn(Bip.Spine1, Quaternion.Slerp(hips, chest, 0.70f));
        body.Turn(Bip.Spine2, chest);
        PlaceHead(body, chest, frame);
        PlaceTail(body, hips, frame);
        foreach (Side side in Sides.Both)
        {
            PlaceForeleg(body, side, chest, frame, time);
            PlaceHindleg(body, side, hips, frame, time);
        }

        return body.Pose;
    }

    private void PlaceHead(Puppet body, Quaternion chest, int frame)
    {
        // The neck takes up half of the chest's turn before its own curve is added, while the head
        // is set against the root. A chest leaning 30 degrees thus tips the neck by 15 and leaves
        // the head where its curve says.
        Quaternion neck = Quaternion.Slerp(chest, Quaternion.Identity, 0.5f) * Turn(Neck[frame]), head = Turn(Head[frame]);
        body.Turn(Bip.Neck, neck);
        body.Turn(HoundSkeleton.Neck1, Quaternion.Slerp(neck, head, 0.35f));
        body.Turn(Bip.Head, head);
        body.Turn(Bip.HeadNub, head);
        body.Turn(HoundSkeleton.Jaw, head * Turn(Mouth[frame].X));
    }

    /// <summary>Each piece bends a little more than the one before.</summary>
    private void PlaceTail(Puppet body, Quaternion hips, int frame)
    {
        Quaternion piece = hips;
        foreach (string bone in HoundSkeleton.Tail)
        {
            // The same turn is added again for each piece, so a lean of 10 degrees gives 10, 20,
            // 30 and so on, counted from the hips.
            piece *= Turn(Tail[frame].X, Tail[frame].Y);
            body.Turn(bone, piece);
        }
    }

    private void PlaceForeleg(Puppet body, Side side, Quaternion chest, int frame, float time)
    {
        Paw paw = Fore(side);
        string blade = Bip.Clavicle(side), upper = Bip.UpperArm(side), lower = Bip.Forearm(side), hand = Bip.Hand(side), claw = HoundSkeleton.Claw(side);
        // Blade and upper arm are set provisionally, to find the shoulder joint from which the
        // paw's reach is measured.
        body.Turn(blade, chest);
        body.Turn(upper, chest);
        (Vector3 place, float pitch) = Find(paw, side, body[upper], chest, frame, time);
        float ahead = Vector3.Dot(place - body[upper], Vector3.Transform(Vector3.UnitZ, chest));
        // A paw 0.2 m ahead turns the blade by -11 degrees; the limit of 26 is met at about 0.47
        // m.
        body.Turn(blade, chest * Turn(Math.Clamp(ahead * -BladeSwing, -26f, 26f)));
        // Turning the blade may have moved the joint, so the upper arm is placed again before the
        // solver reads its position.
        body.Turn(upper, chest);
        Quaternion pastern = Turn(pitch);
        Vector3 wrist = place + Vector3.Transform(Bones[hand].Place - Bones[claw].Place, pastern);
        (Quaternion first, Quaternion second) = LimbSolver.Solve(
            body[upper], wrist, Vector3.Transform(new(0.04f * side.Sign(), -0.6f, -1f), chest), Length(upper, lower), Length(lower, hand));
        body.Put(upper, first);
        body.Put(lower, second);
        body.Turn(hand, pastern);
        // The toes stay flat until the pitch passes 45 degrees: 30 gives 0, 60 gives 15. Negative
        // pitch is kept.
        Quaternion toes = Turn(pitch - Math.Clamp(pitch, 0f, 45f));
        body.Turn(claw, toes);
        body.Turn(HoundSkeleton.ClawMiddle(side), toes);
        body.Turn(HoundSkeleton.ClawTip(side), toes);
    }

    private void PlaceHindleg(Puppet body, Side side, Quaternion hips, int frame, float time)
    {
        Paw paw = Hind(side);
        string thigh = Bip.Thigh(side), calf = Bip.Calf(side), hock = HoundSkeleton.Hock(side), foot = Bip.Foot(side);
        body.Turn(thigh, hips);
        (Vector3 place, float pitch) = Find(paw, side, body[thigh], hips, frame, time);
        // Positive when the paw is behind the hip, less 0.05 m. A paw 0.25 m behind gives 0.2,
        // hence 14 degrees of extra heel; this fades out as the paw passes into the air, where the
        // curve alone sets the pitch.
        float behind = body[thigh].Z - place.Z - 0.05f;
        Quaternion heel = Turn(pitch + Math.Clamp(behind * HockSwing, -30f, 30f) * (1f - paw.Air[frame].X));
        Vector3 ankle = place + Vector3.Transform(Bones[hock].Place - Bones[foot].Place, heel);
        (Quaternion first, Quaternion second) = LimbSolver.Solve(
            body[thigh], ankle, Vector3.Transform(new(0.12f * side.Sign(), 0.5f, 1f), hips), Length(thigh, calf), Length(calf, hock));
        body.Put(thigh, first);
        body.Put(calf, second);
        body.Turn(hock, heel);
        // Taken from the pitch without the hock's swing, so that swing lifts the heel and leaves
        // the toes as they are.
        Quaternion toes = Turn(pitch - Math.Clamp(pitch, 0f, 45f));
        body.Turn(foot, toes);
        body.Turn(Bip.Toe(side), toes);
    }

    /// <summary>Where the joint above the toes is now, and how far the heel is up.</summary>
    private (Vector3 Place, float Pitch) Find(Paw paw, Side side, Vector3 joint, Quaternion trunk, int frame, float time)
    {
        FootPlace foot = paw.Steps.At(time);
        var travelled = new Vector3(0f, 0f, Speed * time);
        // The body does not travel, so a planted paw slides back by speed times time. The reach is
        // measured from the joint and turns with the trunk, its X mirrored so that both sides can
        // share one sign.
        Vector3 ground = foot.Ball - travelled + new Vector3(0f, PawHeight, 0f), reach = paw.Reach[frame];
        Vector3 air = joint + Vector3.Transform(reach with { X = reach.X * side.Sign() }, trunk);
        // X blends from ground at 0 to air at 1, and Y is the pitch in the air. With a ground
        // pitch of 20, a Y of 40 and an X of 0.5 the result is 30.
        Vector3 share = paw.Air[frame];
        Vector3 place = Vector3.Lerp(ground, air, share.X);
        // Holds the joint at least 0.0315 m up, so a low reach or a leaning trunk cannot push the
        // paw through the ground.
        return (place with { Y = MathF.Max(place.Y, PawHeight * 0.7f) }, float.Lerp(foot.Pitch, share.Y, share.X));
    }

    private const float PawHeight = 0.045f;

    private static float Length(string from, string to) => Vector3.Distance(Bones[from].Place, Bones[to].Place);
}
