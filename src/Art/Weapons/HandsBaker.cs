/*
 * Turns an authored hands motion into a clip for the shared hands skeleton. Bake samples the
 * motion's curves at evenly spaced keys and builds a pose for each: gun, hands, magazine, shell
 * and slide are worked out as a Piece, a rotation with an offset, and Place writes it to the bone.
 * The magazine follows the left hand from where that took hold, so keys must be walked in order. A
 * left-handed design is mirrored once its whole pose stands.
 */
using System.Numerics;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

public static class HandsBaker
{
    private static readonly Vector3 OutOfSight = new(0, -8, 0);

    private static readonly Piece AtRest = new(Quaternion.Identity, Vector3.Zero);

    public static Clip Bake(HandsMotion motion, GunDesign design)
    {
        int last = (int)MathF.Round(motion.Seconds * Clip.KeysPerSecond);
        Vector3[] Read(KeyChannel curve) => curve.Bake(last, motion.Seconds, motion.Loops);
        Vector3[] gun = Read(motion.Gun),
            gunRotation = Read(motion.GunRotation);
        Vector3[] hand = Read(motion.LeftHand),
            handRotation = Read(motion.LeftRotation);
        var poses = new SkeletonPose[last + 1];
        HandPose support = motion.IsOneHanded ? Grenade.Hand : design.SupportHand;
        Vector3[] right = Read(motion.RightHand),
            slide = Read(motion.Slide),
            slideRotation = Read(motion.SlideRotation);
        Vector3 pivot = design.SlidePivot * GunDesign.Millimetre;
        Vector3 point = design.HeldRotation * (MathF.PI / 180);
        var readiness = new Piece(Quaternion.CreateFromYawPitchRoll(-point.Y, -point.X, -point.Z), design.Held);
        Piece? grip = null;
        float pumpedFrom = 0;
        for (int i = 0; i <= last; i++)
        {
            float time = motion.Seconds * i / last;
            Piece left = LeftArm(support, hand[i], handRotation[i]);
            bool carries = Within(motion.CarriesMagazine, time);
            // Must come before the next line: a null grip marks the first key of a carry, when the
            // hand's starting place is noted.
            pumpedFrom = carries && grip == null ? hand[i].Z : pumpedFrom;
            grip = carries ? grip ?? left : null;
            poses[i] = new SkeletonPose(HandsSkeleton.Shared);
            var piece = new Piece(BodySolver.FromEuler(gunRotation[i]), gun[i]);
            Place(poses[i], HandsSkeleton.Gun, piece.In(readiness));
            Place(poses[i], HandsSkeleton.LeftHand, left);
            Place(poses[i], HandsSkeleton.RightHand, AtRest with { Offset = motion.IsOneHanded ? OutOfSight : right[i] });
            // Absence wins over carrying. At the first carried key the hand has not moved since
            // its grip, so the magazine leaves its rest without a jump. On a pump it only shifts
            // along Z: a hand going from 0.02 to -0.06 moves it by -0.08.
            Piece carried =
                Within(motion.LacksMagazine, time) ? AtRest with { Offset = OutOfSight }
                : grip is not { } held ? AtRest
                : design.Action == GunAction.Pump ? AtRest with { Offset = new(0, 0, hand[i].Z - pumpedFrom) }
                : left.Since(held);
            Place(poses[i], HandsSkeleton.Magazine, carried);
            bool isArmed = motion.Holds.Exists(span => Within(span, time));
            Place(poses[i], HandsSkeleton.Shell, isArmed ? AtRest : AtRest with { Offset = OutOfSight });
            // The speed changes evenly, so the angle is time multiplied by the mean speed so far,
            // hence the half: 0 to 900 over 0.4 seconds ends at 0.4 * 450 = 180 degrees.
            float spun = time * float.Lerp(motion.Spin.From, motion.Spin.To, time / motion.Seconds / 2);
            Quaternion turned = BodySolver.FromEuler(slideRotation[i] + new Vector3(0, 0, spun));
            // This offset keeps the pivot in place under the turn, so a cover swings on its hinge
            // and not about the bone's origin.
            Place(poses[i], HandsSkeleton.Slide, new Piece(turned, slide[i] + pivot - Vector3.Transform(pivot, turned)));
            if (design.IsLeftHanded)
            {
                Mirror(poses[i]);
            }
        }

        return new Clip(motion.Name, motion.Seconds, motion.Loops ? WrapMode.Loop : WrapMode.Default, poses);
    }

    /// <summary>
    /// The forearm swings towards an elbow outside the view.
    /// So a hand can be sent anywhere and still hangs on a body.
    /// </summary>
    private static Piece LeftArm(HandPose arm, Vector3 offset, Vector3 angles)
    {
        Vector3 atRest = arm.Centre * GunDesign.Millimetre,
            elbow = arm.Elbow * GunDesign.Millimetre,
            palm = atRest + offset;
        // The arm takes only 45 percent of the swing about the elbow; the offset below still puts
        // the palm exactly where the curve wants it.
        Quaternion follow = Quaternion.Slerp(Quaternion.Identity, Angles.Between(atRest - elbow, palm - elbow), 0.45f);
        Quaternion rotation = follow * BodySolver.FromEuler(angles);
        return new Piece(rotation, palm - Vector3.Transform(atRest, rotation));
    }

    private static void Mirror(SkeletonPose pose)
    {
        for (int bone = 0; bone < pose.Rotations.Length; bone++)
        {
            Quaternion turn = pose.Rotations[bone];
            // Reflected in X, a turn about X stays as it is while turns about Y and Z reverse.
            pose.Rotations[bone] = new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W);
            pose.Offsets[bone] *= new Vector3(-1, 1, 1);
        }
    }

    private static bool Within((float From, float To)? span, float time) => span is { } s && time >= s.From && time <= s.To;

    private static void Place(SkeletonPose pose, string bone, Piece piece)
    {
        int index = pose.Skeleton.Index(bone);
        pose.Rotations[index] = piece.Rotation;
        pose.Offsets[index] = piece.Offset;
    }

    private readonly record struct Piece(Quaternion Rotation, Vector3 Offset)
    {
        public Piece In(Piece outer) => new(outer.Rotation * Rotation, outer.Offset + Vector3.Transform(Offset, outer.Rotation));

        /// <summary>The movement since an earlier moment.</summary>
        public Piece Since(Piece earlier)
        {
            // Chosen so that this movement, applied after the earlier piece, gives the present
            // one.
            Quaternion rotation = Rotation * Quaternion.Inverse(earlier.Rotation);
            return new Piece(rotation, Offset - Vector3.Transform(earlier.Offset, rotation));
        }
    }
}
