/*
 * Builds the figure's rigid bodies and joints, and carries poses between them and the armature's
 * bones. Build makes the bodies in the bind pose, moves them to the current pose and joins them.
 * PhysicsWorld then calls BeforeStep and AfterStep around each solver step: the first notes old
 * poses and holds a stopped figure, the second settles it, closes torn joints and pins the bones.
 * In slow motion, ShowBetweenSteps blends from the noted poses to the new ones. All arrays share
 * the part's index; part 0 is the root, and a parent must come before its children.
 */
using System.Numerics;
using Jitter2;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>Its bodies and joints.</summary>
public sealed partial class Ragdoll
{
    /// <summary>A joint torn further apart than this is put together again after the step.</summary>
    private const float LooseJoint = 0.03f;

    /// <summary>Degrees from <see cref="RagdollPart.Outwards"/> at most.</summary>
    private const float Inmost = 98f;

    private readonly RigidBody[] bodies = new RigidBody[plan.Parts.Count];

    /// <summary>From the bone's joint to its body's centre of mass, in the bone's axes.</summary>
    private readonly Vector3[] centresOfMass = new Vector3[plan.Parts.Count];

    /// <summary>The joint seen from the middle of the part that carries it, in that part's axes.</summary>
    private readonly Vector3[] sockets = new Vector3[plan.Parts.Count];

    /// <summary>Where the joints were before the last step, in slow motion only.</summary>
    private readonly (Vector3 Joint, Quaternion Turn)[] before = new (Vector3, Quaternion)[plan.Parts.Count];

    /// <summary>
    /// Filled while limits are built and emptied by WidenLimits. The twist limit is stored beside
    /// its joint because it is read from here; cone limits are read back from the constraint.
    /// </summary>
    private readonly List<(TwistAngle Joint, AngularLimit Limit)> twists = [];
    private readonly List<ConeLimit> swingLimits = [];

    /// <summary>
    /// Of the whole figure: the torque of muscles and flung limbs is measured by it.
    /// </summary>
    private readonly float mass = plan.Masses.Sum();
    private float size = 1f;
    private bool isSolid = true,
        isBetweenSteps;

    internal void BeforeStep()
    {
        foreach (RigidBody body in bodies)
        {
            body.LimitSpin();
        }

        // Also tells ShowBetweenSteps whether the noted poses belong to the last step; after a
        // step at full speed they would be old.
        isBetweenSteps = Clock.Speed < 1f;
        for (int i = 0; i < bodies.Length && isBetweenSteps; i++)
        {
            before[i] = (JointOf(i), bodies[i].Orientation.FromSolver());
        }

        Lighten();
        // Last, because it stores the velocities and then sets them to zero: a change made after
        // it would be overwritten by LetGo.
        Hold();
    }

    internal void ShowBetweenSteps(float share)
    {
        // A share of 0 gives the pose before the step, 1 the one after it: a joint that fell from
        // 1.0 to 0.8 is drawn at 0.95 for a share of 0.25. Held and sleeping figures keep their
        // last pins.
        for (int i = 0; i < bodies.Length && isBetweenSteps && !isHeld && !IsSleeping; i++)
        {
            Armature!.PinBone(
                plan.Bones[i],
                Vector3.Lerp(before[i].Joint, JointOf(i), share),
                Quaternion.Slerp(before[i].Turn, bodies[i].Orientation.FromSolver(), share)
            );
        }
    }

    internal void AfterStep()
    {
        if (!Armature.Exists())
        {
            Stop();
            return;
        }

        // LetGo undoes what the solver did, so there is nothing to settle or pin, and the settling
        // times stand still.
        if (isHeld)
        {
            LetGo();
            return;
        }

        if (!bodies[0].IsActive)
        {
            // Whoever wakes it moves it, or was what it lay on: it falls once more.
            seconds = stillFor = restingFor = 0f;
            return;
        }

        Settle();
        // Parents come first, so each joint is closed against a parent that has already been
        // moved, and the bone is pinned to the corrected place.
        for (int i = 0; i < bodies.Length; i++)
        {
            if (plan.Parents[i] >= 0)
            {
                ProjectJoint(i);
            }

            Armature.PinBone(plan.Bones[i], JointOf(i), bodies[i].Orientation.FromSolver());
        }
    }

    /// <summary>
    /// A body's position is its centre of mass, so the turned offset is taken off. With an offset
    /// of (0, -0.2, 0), no rotation and the body at height 1.0, the joint is at 1.2.
    /// </summary>
    private Vector3 JointOf(int part) =>
        (Vector3)bodies[part].Position - Vector3.Transform(centresOfMass[part], bodies[part].Orientation.FromSolver());

    /// <summary>
    /// Limits are set up in the bind pose, where they are known; then all is moved to the pose of death and joined there,
    /// since bones between the parts may have moved the joints.
    /// </summary>
    private void Build(Vector3 velocity)
    {
        World world = Physics.State.Simulation.World;
        // Muscles and flung limbs hold motors between the bodies of an earlier build, which the
        // loop below replaces.
        muscles.Clear();
        flung.Clear();
        isCarried = isStopped = isHeld = isBetweenSteps = false;
        pace = 1f;
        seconds = stillFor = restingFor = sunk = lain = 0f;
        size = Armature!.Size;
        for (int i = 0; i < bodies.Length; i++)
        {
            BuildBody(world, i, size);
        }

        // A second loop, since the limits of the first take the bind pose as their reference.
        // Here, too, a parent has its final pose before Join measures the socket in its axes.
        for (int i = 0; i < bodies.Length; i++)
        {
            Bone bone = new(Armature, plan.Bones[i]);
            bodies[i].Orientation = bone.Rotation.ToSolver();
            bodies[i].Position = bone.Position + Vector3.Transform(centresOfMass[i], bone.Rotation);
            bodies[i].Velocity = velocity;
            Armature.PinBone(plan.Bones[i], bone.Position, bone.Rotation);
            if (plan.Parents[i] >= 0)
            {
                Join(world, i, bone.Position);
            }
        }

        // Only now do the joints' angles show the pose of death; measured earlier, they would be
        // those of the bind pose.
        WidenLimits();
    }

    /// <summary>Clips bend limbs further than joints allow: the pose of death is always allowed, or the figure would burst apart.</summary>
    private void WidenLimits()
    {
        foreach ((TwistAngle joint, AngularLimit limit) in twists)
        {
            joint.Limit = Including(limit, joint.Angle);
        }

        foreach (ConeLimit swingLimit in swingLimits)
        {
            swingLimit.Limit = Including(swingLimit.Limit, swingLimit.Angle);
        }

        twists.Clear();
        swingLimits.Clear();
    }

    /// <summary>
    /// Moves just the end that the angle lies beyond: -20 to 40 degrees with an angle of 55 becomes
    /// -20 to 55, while 10 leaves it unchanged.
    /// </summary>
    private static AngularLimit Including(AngularLimit limit, JAngle angle) =>
        new(
            JAngle.FromRadian(MathF.Min(limit.From.Radian, angle.Radian)),
            JAngle.FromRadian(MathF.Max(limit.To.Radian, angle.Radian))
        );

    private void BuildBody(World world, int part, float scale)
    {
        SkeletonBone bone = plan.Skeleton.Bones[plan.Bones[part]];
        RoundedBox[] shapes = [.. plan.Shapes[part].Select(shape => shape.On(Vector3.Zero, Quaternion.Identity, scale))];
        centresOfMass[part] = Inertia.CentreOfMass(shapes);
        RigidBody body = world.CreateRigidBody();
        bodies[part] = body;
        for (int i = 0; i < shapes.Length; i++)
        {
            // Shifts the shapes so that their common centre of mass lies at the body's origin,
            // where the solver expects it. The offset is kept in centresOfMass to find the joint
            // again.
            shapes[i] = shapes[i].On(-centresOfMass[part], Quaternion.Identity);
            body.AddShape(new SolverShape(shapes[i], this, part), MassInertiaUpdateMode.Preserve);
        }

        // The shapes were added with Preserve and so brought no mass: it comes from the plan and
        // is spread over all of them here.
        Inertia.Apply(body, shapes, plan.Masses[part]);
        body.Damping = (0.002f, 0.02f);
        body.Friction = plan.Parts[part].IsTrunk ? Friction : LimbFriction;
        body.DeactivationTime = TimeSpan.FromSeconds(0.5);
        body.DeactivationThreshold = (0.5f, 0.1f);
        body.Orientation = bone.Rotation.ToSolver();
        // Only the bone's place is scaled; the centre of mass comes from shapes that are scaled
        // already.
        body.Position = bone.Position * scale + Vector3.Transform(centresOfMass[part], bone.Rotation);
        if (plan.Parents[part] >= 0)
        {
            BuildLimits(world, part);
        }
    }

    private void Join(World world, int part, Vector3 joint)
    {
        RigidBody parent = bodies[plan.Parents[part]];
        // Remembered in the parent's axes, so that ProjectJoint can tell after any step where the
        // joint belongs.
        sockets[part] = Vector3.Transform(
            joint - (Vector3)parent.Position,
            Quaternion.Conjugate(parent.Orientation.FromSolver())
        );
        world.CreateConstraint<BallSocket>(parent, bodies[part]).Initialize(joint);
    }

    private void BuildLimits(World world, int part)
    {
        RagdollPart table = plan.Parts[part];
        RigidBody parent = bodies[plan.Parents[part]];
        RigidBody body = bodies[part];
        Vector3 twist = Vector3.Normalize(table.TwistAxis);
        Vector3 swing = Vector3.Normalize(table.SwingAxis);
        TwistAngle turning = world.CreateConstraint<TwistAngle>(parent, body);
        // The signs are turned, so the ends change places to keep the lower one first: -20 to 70
        // becomes -70 to 20.
        AngularLimit limit = AngularLimit.FromDegree(-table.HighTwist, -table.LowTwist);
        turning.Initialize(twist, twist, limit);
        twists.Add((turning, limit));
        // Only parts with a slack get a muscle, and Stretch relies on that when it reads the
        // value. The axis given here is provisional: Stretch sets the real one whenever it
        // switches the motor on.
        if (table.Slack != null)
        {
            AngularMotor motor = world.CreateConstraint<AngularMotor>(parent, body);
            motor.Initialize(twist);
            motor.IsEnabled = false;
            muscles.Add((part, motor));
        }

        // Swinging about one axis tips the twist axis towards the other: each limit holds it near a right angle to its axis.
        AddSwingLimit(world, parent, body, twist, Vector3.Cross(twist, swing), table.Swing);
        AddSwingLimit(world, parent, body, twist, swing, table.SecondSwing);
        // Keeps the limb itself, not its twist axis, within a cone around the outward direction:
        // with 98 degrees it may pass the right angle by 8.
        if (table.Outwards is { } outwards)
        {
            Vector3 limb = Vector3.Transform(centresOfMass[part], plan.Skeleton.Bones[plan.Bones[part]].Rotation);
            AddLimit(world, parent, body, outwards, Vector3.Normalize(limb), AngularLimit.FromDegree(0f, Inmost));
        }
    }

    /// <summary>
    /// A swing of 30 degrees lets the angle between the two axes run from 60 to 120; a swing of 0
    /// would hold it at 90.
    /// </summary>
    private void AddSwingLimit(World world, RigidBody parent, RigidBody body, Vector3 twist, Vector3 towards, float limit) =>
        AddLimit(world, parent, body, towards, twist, AngularLimit.FromDegree(90f - limit, 90f + limit));

    private void AddLimit(World world, RigidBody parent, RigidBody body, Vector3 from, Vector3 axis, AngularLimit limit)
    {
        ConeLimit swingLimit = world.CreateConstraint<ConeLimit>(parent, body);
        swingLimit.Initialize(from, axis, limit);
        swingLimits.Add(swingLimit);
    }

    /// <summary>
    /// Pulls the part towards its socket until just the allowed gap is left: 0.05 apart, it moves
    /// by 0.02 and stays 0.03 away. Velocity and rotation are untouched. The division cannot meet a
    /// zero, as the distance is above LooseJoint there.
    /// </summary>
    private void ProjectJoint(int part)
    {
        RigidBody parent = bodies[plan.Parents[part]];
        Vector3 socket = (Vector3)parent.Position + Vector3.Transform(sockets[part], parent.Orientation.FromSolver());
        Vector3 gap = socket - JointOf(part);
        float distance = gap.Length();
        if (distance > LooseJoint)
        {
            bodies[part].Position = (Vector3)bodies[part].Position + gap * ((distance - LooseJoint) / distance);
        }
    }
}
