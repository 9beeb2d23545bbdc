using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>The ragdoll of a zombie, or of one whom they killed: physics takes the bones over in the pose that it died in.</summary>
public sealed partial class ZombieRagdoll
{
    /// <summary>A blow of this force twists in full; a weaker one less.</summary>
    private const float TwistingForce = 2000f;

    /// <summary>Radians a second about the upright axis: onto the back, either side or the face.</summary>
    private static readonly float[] twists = [0f, 6f, -11f, -6f, 11f];

    /// <summary>Degrees above the shoulders at which the arms fly out, of the left and the right.</summary>
    private static readonly (float Left, float Right)[] reaches =
    [
        (35f, -35f),
        (-50f, 20f),
        (5f, -15f),
        (-25f, 40f),
        (30f, 15f),
        (-10f, -60f),
    ];

    /// <summary>Degrees by which their elbows stay bent.</summary>
    private static readonly (float Left, float Right)[] bends = [(10f, 60f), (55f, 0f), (30f, 45f), (0f, 25f), (65f, 15f)];

    /// <summary>How strongly elbows open as the arms fly out, against the arms themselves.</summary>
    private const float Unfolding = 0.5f;

    /// <summary>
    /// What rolls a beast over: radians a second, and metres a second upwards that take its weight off the legs. It needs them while it
    /// is upright.
    /// </summary>
    private const float Roll = 8f,
        Hop = 1f;

    /// <summary>Who stands, a beast on its legs too: the root's upright axis still points upwards by this share.</summary>
    private const float Upright = 0.6f;

    /// <summary>The share of its weight that water leaves to a body.</summary>
    private const float Sinking = 0.05f;

    /// <summary>How firmly a body that slides is held to its speed, per second.</summary>
    private const float SlideGrip = 12f;

    private readonly Ragdoll? ragdoll;
    private readonly Armature? armature;

    public ZombieRagdoll(ZombieBase mOwner, RagdollBoneType btype)
        : this(mOwner.Object, mOwner.Kind.RagdollMass, btype) { }

    public ZombieRagdoll(SceneObject body, float mass, RagdollBoneType btype)
    {
        boneType = btype;
        totalMass = mass;
        armature = body.Get<Armature>();
        if (armature is { Skeleton.Count: > 0 })
        {
            ragdoll = new Ragdoll(RagdollPlans.PlanFor(armature.Skeleton, btype, totalMass));
        }
    }

    public RagdollBoneType boneType { get; }

    public float totalMass { get; }

    /// <summary>How fast time runs for it, from the fall on. At 0 it hangs in the air as it is.</summary>
    public float Pace
    {
        set
        {
            if (ragdoll != null)
            {
                ragdoll.Pace = value;
            }
        }
    }

    /// <summary>It lies still.</summary>
    public bool IsResting => ragdoll is { IsSleeping: true };

    internal Vector3 Trunk => armature![RagdollBones.Of(boneType).Root].Position;

    public void CreateRagdoll()
    {
        Cleanup();
        if (ragdoll == null)
        {
            return;
        }

        ragdoll.IsSolid = true;
        ragdoll.Start(armature!, GlobalLayers.Bip);
    }

    /// <summary>The throw of the killing blow.</summary>
    public void ApplyRagdollEffect(RagdollEffect? rdEffect)
    {
        if (rdEffect == null || ragdoll == null)
        {
            return;
        }

        FlingArms(rdEffect.type == RagdollEffectType.Explosion ? rdEffect.explosionPoint : rdEffect.forcePoint);
        if (rdEffect.type is RagdollEffectType.Force or RagdollEffectType.Mix)
        {
            ragdoll.AddForce(rdEffect.force, rdEffect.forcePoint);
            Twist(rdEffect);
        }

        if (rdEffect.type is RagdollEffectType.Explosion or RagdollEffectType.Mix)
        {
            ragdoll.AddExplosion(rdEffect.explosionForce, rdEffect.explosionPoint, rdEffect.explosionRadius);
        }
    }

    /// <summary>Rolls a beast onto its side, unless it lies there: on its belly it would look as if it sat.</summary>
    public void TipOver()
    {
        if (ragdoll == null)
        {
            return;
        }

        if (IsUpright(out Quaternion turned))
        {
            float side = (int)((MathF.Abs(Trunk.X) + MathF.Abs(Trunk.Z)) * 31.3f) % 2 == 0 ? Roll : -Roll;
            ragdoll.Accelerate(Vector3.UnitY * (Hop / Clock.FixedDelta));
            ragdoll.AddSpin(Vector3.Transform(Vector3.UnitZ, turned) * side);
        }
    }

    /// <summary>For one physics step, lets it fall with this share of the usual weight.</summary>
    public void BalanceGraviy(float gr) => ragdoll?.Accelerate(new Vector3(0f, -Physics.Gravity.Y * (1f - gr), 0f));

    /// <summary>For one physics step: water carries most of its weight, and closes over it.</summary>
    public void Sink()
    {
        LeaveGround();
        BalanceGraviy(Sinking);
    }

    /// <summary>The ground takes it away, lying as it does: so many metres so far.</summary>
    public void SinkTo(float depth)
    {
        armature?.Sunk = depth;
        ragdoll?.SinkTo(depth);
    }

    /// <summary>For one physics step: slides towards a hole, and through the floor once it is over it.</summary>
    /// <param name="slide">Its speed along the floor.</param>
    public void Drop(Vector3 slide, bool isOver)
    {
        if (isOver)
        {
            LeaveGround();
        }

        Vector3 speed = (ragdoll?.VelocityOf() ?? default) with { Y = 0f };
        ragdoll?.Accelerate((slide - speed) * SlideGrip);
    }

    /// <summary>Switches the colliders of all its parts on.</summary>
    public void EnableRagdoll() => SetSolid(true);

    public void DisableRagdoll() => SetSolid(false);

    /// <summary>Gives the bones back to the clips.</summary>
    public void Cleanup() => ragdoll?.Stop();

    /// <summary>
    /// Every shot comes from the front, so without a twist every body would land on its back. The point of the hit picks it,
    /// which leaves the battle's random numbers alone. Who crawls lies already, and would turn on the ground like a clock's hand.
    /// </summary>
    private void Twist(RagdollEffect blow)
    {
        if (boneType == RagdollBoneType.HumanBone && IsUpright(out _))
        {
            int pick = (int)(MathF.Abs(blow.forcePoint.X * 61.7f + blow.forcePoint.Z * 37.3f) % twists.Length);
            ragdoll!.AddSpin(Vector3.UnitY * (twists[pick] * MathF.Min(1f, blow.force.Length() / TwistingForce)));
        }
    }

    private void FlingArms(Vector3 hit)
    {
        if (boneType == RagdollBoneType.HumanBone && IsUpright(out _))
        {
            float pick = MathF.Abs(hit.X * 43.3f + hit.Z * 71.9f);
            (float left, float right) = reaches[(int)(pick % reaches.Length)];
            (float leftBend, float rightBend) = bends[(int)(pick * 10f % bends.Length)];
            FlingArm(Side.Left, left, leftBend);
            FlingArm(Side.Right, right, rightBend);
        }
    }

    private void FlingArm(Side side, float up, float bend)
    {
        SkeletonBone elbow = armature!.Skeleton[Bip.Forearm(side)];
        Vector3 straight = armature.Skeleton[Bip.Hand(side)].Position - elbow.Position,
            hinge = Vector3.Transform(Vector3.UnitZ, elbow.Rotation);
        ragdoll!.Fling(Bip.UpperArm(side), Out(side, up));
        ragdoll.Fling(
            elbow.Name,
            Vector3.Transform(straight, Quaternion.CreateFromAxisAngle(hinge, bend * MathF.PI / 180f)),
            Unfolding
        );
    }

    private static Vector3 Out(Side side, float up)
    {
        (float sin, float cos) = MathF.SinCos(up * MathF.PI / 180f);
        return new Vector3(cos * side.Sign(), sin, 0f);
    }

    /// <param name="turned">How its root is turned from where it stands in the bind pose.</param>
    private bool IsUpright(out Quaternion turned)
    {
        string root = RagdollBones.Of(boneType).Root;
        turned = armature![root].Rotation * Quaternion.Conjugate(armature.Skeleton[root].Rotation);
        return Vector3.Transform(Vector3.UnitY, turned).Y > Upright;
    }

    /// <summary>Nothing holds it any more.</summary>
    private void LeaveGround()
    {
        if (ragdoll is { IsSolid: true })
        {
            SetSolid(false);
        }
    }

    private void SetSolid(bool value)
    {
        if (ragdoll != null)
        {
            ragdoll.IsSolid = value;
        }
    }
}
