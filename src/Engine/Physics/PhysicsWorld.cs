/*
 * Mirrors colliders into the solver's world and steps it. Changes to colliders are only queued;
 * Step first updates the layer mask, then has Match give each queued collider a static body, hand
 * it to its dynamic body or take it out. Bodies, ragdolls and joints then prepare, the solver runs
 * if something is awake, and bodies and ragdolls take over the result. Contacts pile up through
 * RecordContact until DispatchCollisions empties the list, which belongs after Step. The solver's
 * world is made on first use, so a scene without dynamic bodies need not have one.
 */
using System.Numerics;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>
/// The rigid body simulation. Colliders without a dynamic body enter it only once there is a dynamic body
/// that their layer collides with: a battle without any costs nothing here.
/// </summary>
internal sealed class PhysicsWorld(PhysicsState state) : IBroadPhaseFilter, IDisposable
{
    /// <summary>
    /// Colliders to be matched in the next Step. The StaticBodyStale flag on each says that it is
    /// in here, which keeps out duplicates without a search.
    /// </summary>
    private readonly List<Collider> stale = [];
    private readonly List<Body> bodies = [];
    private readonly List<Ragdoll> ragdolls = [];
    private readonly List<Joint> joints = [];
    private readonly List<Contact> contacts = [];
    private World? world;
    private Vector3 gravity = new(0f, -9.81f, 0f);
    /// <summary>
    /// One bit for each layer on which a dynamic body or ragdoll has been seen. Bits are added and
    /// not taken away, so static bodies stay when the last dynamic one leaves.
    /// </summary>
    private int freeLayers;
    private bool awake;

    public Vector3 Gravity
    {
        get => gravity;
        set
        {
            // Kept here as well as in the solver, so that it can be set before there is a world;
            // MakeWorld hands it on.
            gravity = value;
            if (world != null)
            {
                world.Gravity = value;
                Wake();
            }
        }
    }

    public World World => world ??= MakeWorld();

    /// <summary>Call after any change: while all bodies sleep, the solver is not stepped.</summary>
    public void Wake() => awake = true;

    public void Add(Body body) => bodies.Add(body);

    public void Remove(Body body) => bodies.Remove(body);

    public void Add(Joint joint) => joints.Add(joint);

    public void Remove(Joint joint) => joints.Remove(joint);

    public void Add(Ragdoll ragdoll) => ragdolls.Add(ragdoll);

    public void Remove(Ragdoll ragdoll) => ragdolls.Remove(ragdoll);

    /// <summary>A collider came, went or changed its shape.</summary>
    public void Changed(Collider collider)
    {
        collider.AttachedBody?.ShapesChanged();
        // Forgotten even if the collider stays with the same body: Match then sees a difference
        // and tells that body again.
        collider.AttachedBody = null;
        Moved(collider);
    }

    public void Moved(Collider collider)
    {
        if ((collider.Tracking & ColliderState.StaticBodyStale) == 0)
        {
            collider.Tracking |= ColliderState.StaticBodyStale;
            stale.Add(collider);
        }
    }

    public void Step(float seconds)
    {
        // Has to come before the loop, since a new layer queues more colliders, and the list must
        // not grow while it is enumerated.
        NoticeLayers();
        foreach (Collider collider in stale)
        {
            collider.Tracking &= ~ColliderState.StaticBodyStale;
            Match(collider);
        }

        stale.Clear();
        for (int i = 0; i < bodies.Count; i++)
        {
            bodies[i].BeforeStep();
        }

        for (int i = 0; i < ragdolls.Count; i++)
        {
            ragdolls[i].BeforeStep();
        }

        for (int i = 0; i < joints.Count; i++)
        {
            joints[i].BeforeStep(seconds);
        }

        // Tested only after all the BeforeStep calls, so a Wake from one of them still counts for
        // this step. With nothing dynamic, awake is left as it is and the first body finds it set.
        if (!awake || bodies.Count + ragdolls.Count == 0)
        {
            return;
        }

        World.Step(seconds, multiThread: false);
        // Cleared after the solver and before the AfterStep calls: a Wake from one of those lasts
        // into the next step, as does any body that is not asleep.
        awake = false;
        for (int i = 0; i < bodies.Count; i++)
        {
            bodies[i].AfterStep();
            awake |= !bodies[i].IsSleeping;
        }

        // Backwards, because a ragdoll whose armature is gone stops itself in AfterStep, and the
        // current entry may leave the list without another being skipped.
        for (int i = ragdolls.Count - 1; i >= 0; i--)
        {
            awake |= !ragdolls[i].IsSleeping;
            ragdolls[i].AfterStep();
        }
    }

    /// <summary>
    /// Interpolation: in slow motion there are several frames to each step, and whatever falls would jerk. It is drawn up to one step late.
    /// </summary>
    public void ShowBetweenSteps()
    {
        if (Clock.Speed >= 1f || !awake)
        {
            return;
        }

        foreach (Body body in bodies)
        {
            body.ShowBetweenSteps(Clock.StepShare);
        }

        foreach (Ragdoll ragdoll in ragdolls)
        {
            ragdoll.ShowBetweenSteps(Clock.StepShare);
        }
    }

    /// <summary>Dispatched after the triggers, when all poses of the step are in place.</summary>
    public void DispatchCollisions()
    {
        // By index and with Count read anew each time: a contact recorded while another is
        // dispatched is still handled before the list is cleared.
        for (int i = 0; i < contacts.Count; i++)
        {
            contacts[i].Dispatch();
        }

        contacts.Clear();
    }

    public void RecordContact(Arbiter arbiter) => contacts.Add(Contact.From(arbiter));

    /// <summary>
    /// False drops the pair before any contact is computed. Ignored pairs are kept by collider, so
    /// a shape without a source is judged by its layer and MayTouch alone.
    /// </summary>
    public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b)
    {
        if (
            a is not SolverShape one
            || b is not SolverShape two
            || !state.Layers.Collide(one.Layer, two.Layer)
            || !one.MayTouch(two)
        )
        {
            return false;
        }

        return one.Source == null || two.Source == null || !state.Layers.AreIgnored(one.Source, two.Source);
    }

    /// <summary>
    /// Asks the field and not the property, which would make a world only to dispose of it.
    /// </summary>
    public void Dispose() => world?.Dispose();

    private World MakeWorld() =>
        new()
        {
            Gravity = gravity,
            BroadPhaseFilter = this,
            SolveMode = SolveMode.Deterministic,

            // Substeps hold joints together far better than more iterations of one step.
            SubstepCount = 4,
            SolverIterations = (4, 2),
        };

    /// <summary>The first dynamic body on a layer brings in all colliders that this layer collides with.</summary>
    private void NoticeLayers()
    {
        // Starts from the known layers, so the mask can only grow. With 0b0001 known and a first
        // body on layer 3, it becomes 0b1001, and all colliders are queued again, as any of them
        // may collide with layer 3.
        int layers = freeLayers;
        foreach (Body body in bodies)
        {
            layers |= 1 << body.Object.Layer;
        }

        foreach (Ragdoll ragdoll in ragdolls)
        {
            layers |= 1 << ragdoll.Layer;
        }

        if (layers != freeLayers)
        {
            freeLayers = layers;
            foreach (Collider collider in state.Bounds.All)
            {
                Moved(collider);
            }
        }
    }

    /// <summary>
    /// Ends in one of three states: out of the simulation, part of a dynamic body, or a static body
    /// of its own. Colliders of kinematic bodies take the last way.
    /// </summary>
    private void Match(Collider collider)
    {
        bool solid = collider.IsActiveAndEnabled && !collider.IsTrigger;
        if (!solid || (state.Layers.With(collider.Object.Layer) & freeLayers) == 0)
        {
            RemoveStaticBody(collider);
            return;
        }

        Body? body = collider.Body;
        if (body is { IsKinematic: false })
        {
            // The static twin has to go first, or the dynamic body would collide with its own
            // collider's old place.
            RemoveStaticBody(collider);
            if (collider.AttachedBody != body)
            {
                collider.AttachedBody?.ShapesChanged();
                collider.AttachedBody = body;
                body.ShapesChanged();
            }

            return;
        }

        if (collider.AttachedBody != null)
        {
            collider.AttachedBody.ShapesChanged();
            collider.AttachedBody = null;
        }

        UpdateStaticBody(collider);
    }

    private void UpdateStaticBody(Collider collider)
    {
        RoundedBox box = collider.Shape;
        // What sleeps on this collider must be stepped again, or it would hang where the collider
        // was.
        Wake();
        if (collider.StaticBody == null)
        {
            collider.StaticBody = World.CreateRigidBody();
            collider.StaticBody.MotionType = MotionType.Static;
            collider.StaticBody.Position = box.Centre;
            collider.StaticBody.Orientation = box.Rotation.ToSolver();
            foreach (RoundedBox solid in collider.Solids)
            {
                collider.StaticBody.AddShape(new SolverShape(solid, collider), MassInertiaUpdateMode.Preserve);
            }

            return;
        }

        // A new shape is set only if the size differs; a collider that merely moved needs just the
        // new pose below. The shape is centred and unturned because the body carries place and
        // rotation.
        if (
            collider.StaticBody.Shapes is [SolverShape shape]
            && (shape.Shape.HalfExtents != box.HalfExtents || shape.Shape.Radius != box.Radius)
        )
        {
            shape.Shape = new RoundedBox(default, Quaternion.Identity, box.HalfExtents, box.Radius);
        }

        collider.StaticBody.Position = box.Centre;
        collider.StaticBody.Orientation = box.Rotation.ToSolver();
    }

    private void RemoveStaticBody(Collider collider)
    {
        if (collider.StaticBody != null)
        {
            Wake();
            World.Remove(collider.StaticBody);
            collider.StaticBody = null;
        }
    }
}

internal static class SolverConversions
{
    public static JQuaternion ToSolver(this Quaternion rotation) => new(rotation.X, rotation.Y, rotation.Z, rotation.W);

    public static Quaternion FromSolver(this JQuaternion rotation) => new(rotation.X, rotation.Y, rotation.Z, rotation.W);
}
