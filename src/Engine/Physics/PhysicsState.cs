namespace SableFen.Engine;

/// <summary>The physics of the current run.</summary>
internal sealed class PhysicsState : IDisposable
{
    private int numbers;

    public PhysicsState()
    {
        Casts = new Casts(this);
        Triggers = new Triggers(this);
        Simulation = new PhysicsWorld(this);
        Run.Current.Join(FramePhase.Fixed, Step);
        Run.Current.Join(FramePhase.Frame, ShowBetweenSteps);
    }

    public Broadphase Bounds { get; } = new();

    public List<Collider> Moved { get; } = [];

    public CollisionMatrix Layers { get; } = new();

    public Casts Casts { get; }

    public Triggers Triggers { get; }

    public PhysicsWorld Simulation { get; }

    public int Add(Collider collider)
    {
        Bounds.Add(collider);
        if ((collider.Tracking & ColliderState.Moved) == 0)
        {
            collider.Tracking |= ColliderState.Moved;
            Moved.Add(collider);
        }

        return ++numbers;
    }

    public void Remove(Collider collider) => Bounds.Remove(collider);

    /// <summary>Brings the bounds table up to date with what moved.</summary>
    public void Sync()
    {
        for (int i = 0; i < Moved.Count; i++)
        {
            Collider collider = Moved[i];
            if (collider.Slot >= 0)
            {
                collider.Sync();
                Bounds.Update(collider);
            }
            else
            {
                collider.Tracking &= ~ColliderState.Moved;
            }
        }

        Moved.Clear();
    }

    public void Dispose() => Simulation.Dispose();

    /// <summary>A method of its own: a restart takes out the steps of the states that it ends, not those of what they hold.</summary>
    private void ShowBetweenSteps() => Simulation.ShowBetweenSteps();

    private void Step()
    {
        Simulation.Step(Clock.FixedDelta);
        Sync();
        Triggers.Step();
        Simulation.DispatchCollisions();
    }
}
