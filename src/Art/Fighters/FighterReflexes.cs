using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Weapons;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Fighters;

/// <summary>
/// What no clip can know: where this gun's forend is, and from where a bullet comes. It moves the left hand on to the forend while
/// the clip has it near the usual one, and lets the trunk give way to hits on a damped spring.
/// </summary>
public sealed class FighterReflexes : Component, IPoseModifier
{
    /// <summary>Within the first distance from the usual forend the hand is the gun's, beyond the second it is the clip's.</summary>
    private const float Holding = 0.015f,
        Free = 0.10f;

    private const float SpringHertz = 3.4f,
        SpringDamping = 0.42f,
        Recoil = 210,
        Still = 0.05f;

    private static readonly Skeleton bones = HumanSkeleton.Shared;
    private static readonly int rightHand = bones.Index(Bip.Hand(Side.Right));
    private static readonly (int Bone, float Share)[] trunk =
    [
        (bones.Index(Bip.Spine1), 0.4f),
        (bones.Index(Bip.Spine2), 0.45f),
        (bones.Index(Bip.Head), -0.5f),
    ];

    private readonly ArmReach left = new(Side.Left);
    private Armature armature = null!;
    private CarriedGun? carried;
    private GunDesign? held;
    private Vector3 forend;
    private Vector2 bend,
        speed;

    /// <summary>The holder of the guns; the one that shows is in his hands.</summary>
    public SceneObject? Guns { get; set; }

    /// <summary>He was hit.</summary>
    /// <param name="direction">In which the bullet flew, in the world.</param>
    /// <param name="strength">1 for a rifle bullet.</param>
    public void Flinch(Vector3 direction, float strength = 1)
    {
        Vector3 local = Vector3.Transform(direction, Quaternion.Conjugate(Object.Rotation));
        var across = new Vector2(local.X, local.Z);
        speed += (across.LengthSquared() > 1e-6f ? Vector2.Normalize(across) : new Vector2(0, -1)) * (Recoil * strength);
    }

    protected override void Enabled()
    {
        armature = Object.GetOrAdd<Armature>();
        armature.Add(this);
    }

    protected override void Disabled() => armature.Remove(this);

    protected override void Step()
    {
        if (speed.LengthSquared() + bend.LengthSquared() < Still)
        {
            (bend, speed) = (default, default);
            return;
        }

        // Substeps keep the spring stable through a slow frame.
        const int Steps = 4;
        float seconds = MathF.Min(Clock.Delta, 0.1f) / Steps,
            pull = MathF.Tau * SpringHertz;
        for (int i = 0; i < Steps; i++)
        {
            speed -= (bend * (pull * pull) + speed * (2 * SpringDamping * pull)) * seconds;
            bend += speed * seconds;
        }
    }

    void IPoseModifier.Modify(SkeletonPose pose)
    {
        if (bend != default)
        {
            foreach ((int bone, float share) in trunk)
            {
                Vector2 angle = bend * (share * MathF.PI / 180);
                pose.Rotate(bone, Quaternion.CreateFromAxisAngle(Vector3.UnitX, angle.Y) * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -angle.X));
                pose.Resolve();
            }
        }

        if (Shown() is { } gun)
        {
            if (held != gun)
            {
                (held, forend) = (gun, GunGrasp.ForendOf(gun));
            }

            HoldForend(pose);
        }
    }

    private void HoldForend(SkeletonPose pose)
    {
        Quaternion aim = pose.RotationOf(rightHand) * GunGrasp.GunInHand;
        Vector3 grip = pose.PositionOf(rightHand) + Vector3.Transform(GunGrasp.GripInHand, pose.RotationOf(rightHand));
        Vector3 usual = grip + Vector3.Transform(GunGrasp.UsualForend + GunGrasp.LeftWrist, aim),
            wrist = left.WristOf(pose);
        float share = 1 - Math.Clamp((Vector3.Distance(wrist, usual) - Holding) / (Free - Holding), 0, 1);
        if (share > 0)
        {
            Vector3 own = Vector3.Transform(forend - GunGrasp.UsualForend, aim);
            left.Reach(pose, wrist + own * share, left.HandOf(pose), left.ElbowOf(pose));
        }
    }

    private GunDesign? Shown()
    {
        if (!carried.Exists() || !carried.IsActiveAndEnabled)
        {
            carried = Guns.Exists() ? Guns.GetBelow<CarriedGun>() : null;
        }

        return carried?.Design;
    }
}
