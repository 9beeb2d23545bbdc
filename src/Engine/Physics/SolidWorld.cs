/*
 * Runs the physics world and decides which colliders take part in it. Moved and Changed only mark
 * a collider as stale; Step then gives it a static twin, hands it to its free body, or leaves it
 * out. After that the bodies and ragdolls prepare, and the world is stepped only if something has
 * stirred. Strikes noted through NoteStrike wait in a list until TellCollisions passes them on.
 */
using System.Numerics;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>
/// The solver for what flies, falls and tumbles. Colliders without a free body enter it only once something free
/// is about that their layer meets: a battle without tumbling things costs nothing here.
/// </summary>
internal sealed class SolidWorld(PhysicsState state) : IBroadPhaseFilter, IDisposable
{
    private readonly List<Collider> stale = [];
    private readonly List<Body> bodies = [];
    private readonly List<Ragdoll> ragdolls = [];
    private readonly List<Strike> strikes = [];
    private World? world;
    private Vector3 gravity = new(0f, -9.81f, 0f);
    /// <summary>
    /// One bit for each layer on which a body or ragdoll has been seen: layer 3 adds 8. Bits are
    /// only added, so colliders brought in are not sent out when the last free thing leaves.
    /// </summary>
    private int freeLayers;
    private bool stirred;

    public Vector3 Gravity
    {
        get => gravity;
        set
        {
            // Kept here as well, since the world may not exist yet; MakeWorld takes it over then.
            gravity = value;
            if (world != null)
            {
                world.Gravity = value;
                Stir();
            }
        }
    }

    public World World => world ??= MakeWorld();

    /// <summary>Something changed: while all lies still and nobody says so, the solver is left alone.</summary>
    public void Stir() => stirred = true;

    public void Add(Body body) => bodies.Add(body);

    public void Remove(Body body) => bodies.Remove(body);

    public void Add(Ragdoll ragdoll) => ragdolls.Add(ragdoll);

    public void Remove(Ragdoll ragdoll) => ragdolls.Remove(ragdoll);

    /// <summary>A collider came, went or changed its form.</summary>
    public void Changed(Collider collider)
    {
        // The carrier is told and forgotten, so Match finds it changed and tells it again even
        // when it is the same body.
        collider.Carrier?.FormsChanged();
        collider.Carrier = null;
        Moved(collider);
    }

    public void Moved(Collider collider)
    {
        // The flag mirrors membership in the list, so a collider moved many times between steps is
        // matched once.
        if ((collider.Tracking & ColliderState.TwinStale) == 0)
        {
            collider.Tracking |= ColliderState.TwinStale;
            stale.Add(collider);
        }
    }

    public void Step(float seconds)
    {
        // Comes first, because a new layer marks colliders stale that must be in place for this
        // very step.
        NoticeLayers();
        foreach (Collider collider in stale)
        {
            // Has to go together with the list entry, or Moved would ignore the collider from then
            // on.
            collider.Tracking &= ~ColliderState.TwinStale;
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

        // Checked only after matching, as placing or dropping a twin stirs. With nothing free
        // about, the flag stays set for the first thing that comes.
        if (!stirred || bodies.Count + ragdolls.Count == 0)
        {
            return;
        }

        World.Step(seconds, multiThread: false);
        // Set anew below: a single body or ragdoll that is not resting keeps the solver running
        // for the next step.
        stirred = false;
        for (int i = 0; i < bodies.Count; i++)
        {
            bodies[i].AfterStep();
            stirred |= !bodies[i].IsResting;
        }

        // From the end, so that a ragdoll leaving the list in its own AfterStep makes the loop
        // skip no other. Its rest is read before that call.
        for (int i = ragdolls.Count - 1; i >= 0; i--)
        {
            stirred |= !ragdolls[i].IsResting;
            ragdolls[i].AfterStep();
        }
    }

    /// <summary>Told after the triggers, when all poses of the step are in place.</summary>
    public void TellCollisions()
    {
        // By index, so a strike noted while telling is told in the same round; a foreach would
        // throw.
        for (int i = 0; i < strikes.Count; i++)
        {
            strikes[i].Tell();
        }

        strikes.Clear();
    }

    public void NoteStrike(Arbiter arbiter) => strikes.Add(Strike.From(arbiter));

    /// <summary>
    /// True lets the pair go on to the contact test. Ignored pairs are kept between colliders, so a
    /// ragdoll's part, having no source, skips that question.
    /// </summary>
    public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b)
    {
        if (a is not SolidShape one || b is not SolidShape two || !state.Layers.Meet(one.Layer, two.Layer) || !one.MayTouch(two))
        {
            return false;
        }

        return one.Source == null || two.Source == null || !state.Layers.AreIgnored(one.Source, two.Source);
    }

    public void Dispose() => world?.Dispose();

    private World MakeWorld() => new()
    {
        Gravity = gravity,
        BroadPhaseFilter = this,
        SolveMode = SolveMode.Deterministic,

        // Many small steps hold joints together far better than many rounds of one step.
        SubstepCount = 4,
        SolverIterations = (4, 2),
    };

    /// <summary>The first free thing on a layer brings in all that this layer meets.</summary>
    private void NoticeLayers()
    {
        int layers = freeLayers;
        foreach (Body body in bodies)
        {
            layers |= 1 << body.Object.Layer;
        }

        foreach (Ragdoll ragdoll in ragdolls)
        {
            layers |= 1 << ragdoll.Layer;
        }

        // All colliders are gone through only when a new layer appears, not at every step.
        if (layers != freeLayers)
        {
            freeLayers = layers;
            foreach (Collider collider in state.Bounds.All)
            {
                Moved(collider);
            }
        }
    }

    private void Match(Collider collider)
    {
        bool solid = collider.IsWorking && !collider.IsTrigger;
        // Both are layer masks: if this layer meets 6 (layers 1 and 2) and only 8 (layer 3) is
        // free, nothing is shared and no twin is needed.
        if (!solid || (state.Layers.With(collider.Object.Layer) & freeLayers) == 0)
        {
            DropTwin(collider);
            return;
        }

        Body? body = collider.Body;
        // A free body carries the form itself; a twin left behind would stand in its way. The old
        // carrier and the new one are both told, since each has other forms now.
        if (body is { IsKinematic: false })
        {
            DropTwin(collider);
            if (collider.Carrier != body)
            {
                collider.Carrier?.FormsChanged();
                collider.Carrier = body;
                body.FormsChanged();
            }

            return;
        }

        // Without a body, or on a kinematic one, the collider is represented by a twin instead.
        if (collider.Carrier != null)
        {
            collider.Carrier.FormsChanged();
            collider.Carrier = null;
        }

        PlaceTwin(collider);
    }

    private void PlaceTwin(Collider collider)
    {
        RoundedBox form = collider.Form;
        // The form sits at the origin, unturned, because the twin's body takes the pose; otherwise
        // it would be applied twice.
        var own = new RoundedBox(default, Quaternion.Identity, form.Half, form.Round);
        Stir();
        if (collider.Twin == null)
        {
            collider.Twin = World.CreateRigidBody();
            collider.Twin.MotionType = MotionType.Static;
            collider.Twin.Position = form.Centre;
            collider.Twin.Orientation = form.Turn.ToSolver();
            collider.Twin.AddShape(new SolidShape(own, collider), MassInertiaUpdateMode.Preserve);
            return;
        }

        var shape = (SolidShape)collider.Twin.Shapes[0];
        // A mere move leaves the shape alone and only sets the pose below.
        if (shape.Form.Half != form.Half || shape.Form.Round != form.Round)
        {
            shape.Form = own;
        }

        collider.Twin.Position = form.Centre;
        collider.Twin.Orientation = form.Turn.ToSolver();
    }

    private void DropTwin(Collider collider)
    {
        if (collider.Twin != null)
        {
            // What rested on the twin has to be stepped again to notice that it is gone.
            Stir();
            World.Remove(collider.Twin);
            collider.Twin = null;
        }
    }
}

/// <summary>
/// Both quaternion types hold the same four parts, so they are copied one by one and a turn
/// survives the way there and back unchanged.
/// </summary>
internal static class SolverTurns
{
    public static JQuaternion ToSolver(this Quaternion turn) => new(turn.X, turn.Y, turn.Z, turn.W);

    public static Quaternion FromSolver(this JQuaternion turn) => new(turn.X, turn.Y, turn.Z, turn.W);
}
