using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Fighters;

/// <summary>
/// A motion with a gun. The gun is animated first and the hands are put on it. Where a hand lets go, it is where the body's own
/// channels have it.
/// </summary>
internal sealed class ArmedMotion(string name, float seconds, bool loops = false)
{
    private static readonly Skeleton bones = HumanSkeleton.Shared;
    private static readonly int chest = bones.Index(Bip.Spine2);

    private readonly List<ClipEvent> events = [];

    public BodyMotion Body { get; } = new(name, seconds, loops);

    /// <summary>The butt: right, up and ahead of the chest's joint, along the chest's axes.</summary>
    public KeyChannel Butt { get; } = new(new(0.13f, 0.17f, 0.08f));

    /// <summary>Degrees by which the muzzle points down, right, and the gun leans right.</summary>
    public KeyChannel Aim { get; } = new();

    /// <summary>X: how far the gun turns with the chest, instead of pointing where the figure faces.</summary>
    public KeyChannel Follow { get; } = new();

    /// <summary>Where the left hand is on the gun, from its forend.</summary>
    public KeyChannel LeftPlace { get; } = new();

    /// <summary>X and Y: how far the right and the left hand hold the gun.</summary>
    public KeyChannel Grips { get; } = new(new(1, 1, 0));

    /// <summary>X: how far the gun has come to lie flat on the ground, in a hand that no longer holds it up.</summary>
    public KeyChannel Lying { get; } = new();

    public ArmedMotion Event(float time, string method)
    {
        events.Add(new ClipEvent(time, method));
        return this;
    }

    public Clip Bake()
    {
        SkeletonPose[] poses = ClipBaker.Poses(Body);
        int last = poses.Length - 1;
        Vector3[] Read(KeyChannel channel) => channel.Bake(last, Body.Seconds, Body.Loops);
        Vector3[] butt = Read(Butt),
            aim = Read(Aim),
            follow = Read(Follow),
            place = Read(LeftPlace),
            grips = Read(Grips),
            lying = Read(Lying);
        var right = new ArmReach(Side.Right);
        var left = new ArmReach(Side.Left);
        for (int i = 0; i <= last; i++)
        {
            SkeletonPose pose = poses[i];
            pose.Resolve();
            Quaternion trunk = pose.RotationOf(chest) * Quaternion.Conjugate(bones[Bip.Spine2].Rotation);
            Quaternion gun = Quaternion.Slerp(Quaternion.Identity, trunk, follow[i].X) * BodySolver.FromEuler(aim[i]);
            Vector3 grip = pose.PositionOf(chest) + Vector3.Transform(butt[i], trunk) + Vector3.Transform(ButtToGrip, gun);
            Place(pose, right, gun * GunGrasp.RightHand, grip + Vector3.Transform(GunGrasp.RightWrist, gun), new(0.75f, -0.85f, -0.35f), trunk, grips[i].X, 50);
            LayDown(pose, right, lying[i].X);
            Vector3 forend = GunGrasp.UsualForend + place[i] + GunGrasp.LeftWrist;
            Place(pose, left, gun * GunGrasp.LeftHand, grip + Vector3.Transform(forend, gun), new(-0.35f, -1, -0.05f), trunk, grips[i].Y, 54);
        }

        var clip = new Clip(name, seconds, loops ? WrapMode.Loop : WrapMode.Clamp, poses) { GroundSpeed = Body.Speed };
        events.ForEach(sent => clip.AddEvent(sent));
        return clip;
    }

    /// <summary>The stocks of most guns, from the shoulder to the hand.</summary>
    private static readonly Vector3 ButtToGrip = new(0, -0.050f, 0.250f);

    /// <summary>Turns the gun on its side and lifts it out of the ground.</summary>
    private static void LayDown(SkeletonPose pose, ArmReach arm, float share)
    {
        const float HalfGun = 0.035f;
        if (share <= 0)
        {
            return;
        }

        Quaternion held = arm.HandOf(pose) * GunGrasp.GunInHand;
        Vector3 muzzle = Vector3.Transform(Vector3.UnitZ, held),
            grip = arm.WristOf(pose) + Vector3.Transform(GunGrasp.GripInHand, arm.HandOf(pose));
        Quaternion flat = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(muzzle.X, muzzle.Z), 0, MathF.PI / 2);
        Quaternion gun = Quaternion.Slerp(held, flat, share);
        grip.Y = MathF.Max(grip.Y, float.Lerp(grip.Y, HalfGun, share));
        arm.Reach(pose, grip + Vector3.Transform(GunGrasp.RightWrist, gun), gun * GunGrasp.RightHand, arm.ElbowOf(pose));
    }

    private static void Place(SkeletonPose pose, ArmReach arm, Quaternion hand, Vector3 wrist, Vector3 elbow, Quaternion trunk, float grip, float fingers)
    {
        grip = Math.Clamp(grip, 0, 1);
        if (grip <= 0)
        {
            return;
        }

        Vector3 pole = Vector3.Lerp(Vector3.Normalize(arm.ElbowOf(pose)), Vector3.Transform(elbow, trunk), grip);
        arm.Reach(pose, Vector3.Lerp(arm.WristOf(pose), wrist, grip), Quaternion.Slerp(arm.HandOf(pose), hand, grip), pole);
        arm.Close(pose, fingers * grip);
        pose.Resolve();
    }
}
