/*
 * Turns the curves and footsteps of a two-legged, swelling body into a skeleton pose for each
 * frame. A clip is first described by setting keys on the curves and by calling Walk or Step;
 * baking then calls Pose frame by frame, with the curves already baked. Pose sets the trunk and
 * head first, then belly, arms and legs, because Puppet works out each bone from the turn and
 * place its parent already has. Curves are read by frame number, footwork by time in seconds.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Beasts;

/// <summary>What one of the drowned does, in metres and degrees. Turns are always lean forward, turn right, tilt right.</summary>
public sealed class DrownedMotion : BeastMotion
{
    /// <summary>How far the belly can push itself out.</summary>
    private const float MostSwollen = 0.115f;

    private static readonly Skeleton Bones = DrownedSkeleton.Shared;

    /// <summary>
    /// Both arrays are indexed by the number of the Side, so they must be filled in that order.
    /// </summary>
    private readonly Curve[] arms;
    private readonly Footwork[] feet;

    /// <summary>
    /// The starting values are the resting pose: mouth open by 6 degrees, elbows bent by 12, and
    /// feet 0.17 m out to either side.
    /// </summary>
    public DrownedMotion(string name, float seconds, bool loops = false) : base(name, seconds, loops)
    {
        (Hips, HipsTurn, Chest, Head, Mouth, Swell, Slosh) = (Add(), Add(), Add(), Add(), Add(6f), Add(), Add());
        arms = [.. Sides.Both.Select(_ => Add(0f, 0f, 12f))];
        feet = [.. Sides.Both.Select(side => new Footwork(new FootPlace(new Vector3(0.170f * side.Sign(), 0f, 0.115f), 14f)))];

        // Water has a will of its own.
        Slosh.Keys.Follow(2.3f, 0.30f);
        Head.Keys.Follow(3.2f, 0.5f);
    }

    /// <summary>Right, up, forward from where the hips are when he stands.</summary>
    public Curve Hips { get; }

    public Curve HipsTurn { get; }

    public Curve Chest { get; }

    /// <summary>Against the horizon.</summary>
    public Curve Head { get; }

    /// <summary>X: how far it is open.</summary>
    public Curve Mouth { get; }

    /// <summary>X: 0 as he came out of the water, 1 about to burst.</summary>
    public Curve Swell { get; }

    /// <summary>Where the belly hangs against the rest of him: right, up, forward.</summary>
    public Curve Slosh { get; }

    /// <summary>Lift, swing forward, bend at the elbow.</summary>
    public Curve Arm(Side side) => arms[(int)side];

    /// <summary>
    /// Replaces the footwork of both feet, so a Step made earlier is lost; call Walk first. Speed
    /// is kept because PlaceLeg needs it to carry the feet backwards.
    /// </summary>
    public void Walk(float speed, Stride left, Stride right)
    {
        Speed = speed;
        feet[(int)Side.Left] = left.Lay(Side.Left, speed, Seconds);
        feet[(int)Side.Right] = right.Lay(Side.Right, speed, Seconds);
    }

    /// <summary>
    /// The sign of the side mirrors aside, so a positive value is outwards for either foot.
    /// </summary>
    public void Step(Side side, float from, float to, float aside, float ahead, float lift = 0.08f) =>
        feet[(int)side].StepTo(new FootPlace(new Vector3(aside * side.Sign(), 0f, ahead), 16f), from, to, new StepStyle(Lift: lift));

    protected override SkeletonPose Pose(int frame, float time)
    {
        var body = new Puppet(Bones);
        body.Put(Bip.Root, Quaternion.Identity);
        body.Put(Bip.Footsteps, Quaternion.Identity);
        // The chest is turned on top of the hips, but the head is not turned on top of the chest.
        // With hips leaning 10 degrees and chest 20, the chest stands at 30, Spine at 16 and
        // Spine1 at 22, while a head of 0 stays level.
        Quaternion hips = Turn(HipsTurn[frame]), chest = hips * Turn(Chest[frame]), head = Turn(Head[frame]);
        body.Turn(Bip.Pelvis, hips, Hips[frame]);
        body.Turn(Bip.Spine, Quaternion.Slerp(hips, chest, 0.3f));
        body.Turn(Bip.Spine1, Quaternion.Slerp(hips, chest, 0.6f));
        body.Turn(Bip.Spine2, chest);
        body.Turn(Bip.Neck, Quaternion.Slerp(chest, head, 0.4f));
        body.Turn(Bip.Head, head);
        body.Turn(Bip.HeadNub, head);
        body.Turn(DrownedSkeleton.Jaw, head * Turn(Mouth[frame].X));
        PlaceBelly(body, Quaternion.Slerp(hips, chest, 0.5f), frame);
        foreach (Side side in Sides.Both)
        {
            PlaceArm(body, side, chest, Arm(side)[frame]);
            PlaceLeg(body, side, hips, feet[(int)side].At(time), time);
        }

        return body.Pose;
    }

    private void PlaceBelly(Puppet body, Quaternion trunk, int frame)
    {
        Vector3 slosh = Slosh[frame];
        // Besides moving, the belly tips with its slosh: 0.05 m to the right or forward gives 3
        // degrees of tilt or lean. Upward slosh only moves it.
        body.Turn(DrownedSkeleton.Belly, trunk * Turn(slosh.Z * 60f, 0f, slosh.X * 60f), Vector3.Transform(slosh, trunk));
        foreach ((string bone, Vector3 way) in DrownedSkeleton.Swellings)
        {
            // A full swell pushes the bone 0.115 times its own direction outwards; half the slosh
            // is added, so the skin lags between trunk and belly.
            body.Turn(bone, trunk, Vector3.Transform(way * (MostSwollen * Swell[frame].X) + slosh * 0.5f, trunk));
        }
    }

    private static void PlaceArm(Puppet body, Side side, Quaternion chest, Vector3 arm)
    {
        float s = side.Sign();
        // Reckoned from the chest, not from the collarbone, so the quarter of the lift that the
        // collarbone takes below is not added to the arm's own.
        Quaternion upper = chest * Turn(0f, -arm.Y * s, -arm.X * s) * Bones[Bip.UpperArm(side)].Turn;
        // Multiplied on the right, so the elbow bends about the upper arm's own Z axis wherever
        // the arm points. The hand bends on by 0.3 of it: 30 degrees at the elbow give 9 more.
        Quaternion lower = upper * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, arm.Z * MathF.PI / 180f);
        body.Turn(Bip.Clavicle(side), chest * Turn(0f, 0f, -arm.X * s * 0.25f));
        body.Put(Bip.UpperArm(side), upper);
        body.Put(Bip.Forearm(side), lower);
        body.Put(Bip.Hand(side), lower * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, arm.Z * 0.3f * MathF.PI / 180f));
    }

    private void PlaceLeg(Puppet body, Side side, Quaternion hips, FootPlace foot, float time)
    {
        string thigh = Bip.Thigh(side), calf = Bip.Calf(side), ankle = Bip.Foot(side), toe = Bip.Toe(side);
        float s = side.Sign();
        // A first turn only to learn where the hip joint lies; that place does not depend on the
        // thigh's own turn, so it still holds when the solved turn is put.
        body.Turn(thigh, hips);
        Quaternion sole = Turn(foot.Pitch, foot.Turn * s);
        // The figure stays in place and the ground runs under it: at 1 m/s a planted foot is 0.5 m
        // further back after half a second. The ankle is then found by swinging it about the ball
        // of the foot.
        Vector3 ball = foot.Ball - new Vector3(0f, 0f, Speed * time) + new Vector3(0f, Bones[toe].Place.Y, 0f);
        (Quaternion upper, Quaternion lower) = LimbSolver.Solve(
            body[thigh], ball + Vector3.Transform(Bones[ankle].Place - Bones[toe].Place, sole), Vector3.Transform(new(0.35f * s, 0f, 1f), hips),
            Vector3.Distance(Bones[thigh].Place, Bones[calf].Place), Vector3.Distance(Bones[calf].Place, Bones[ankle].Place));
        body.Put(thigh, upper);
        body.Put(calf, lower);
        body.Turn(ankle, sole);
        // Toes stay flat while the heel rises up to 50 degrees and take only the rest: a pitch of
        // 30 gives 0, 60 gives 10. A negative pitch passes through whole, so raised toes stay in
        // line with the sole.
        body.Turn(toe, Turn(foot.Pitch - Math.Clamp(foot.Pitch, 0f, 50f), foot.Turn * s));
    }
}
