namespace SableFen.Engine;

/// <summary>The physics of the run under way.</summary>
internal sealed class PhysicsState : IDisposable
{
    private int numbers;

    public PhysicsState()
    {
        Casts = new Casts(this);
        Triggers = new Triggers(this);
        Solids = new SolidWorld(this);
        Run.Current.Join(FramePhase.Fixed, Step);
    }

    public BoundsTable Bounds { get; } = new();

    public List<Collider> Moved { get; } = [];

    public LayerPairs Layers { get; } = new();

    public Casts Casts { get; }

    public Triggers Triggers { get; }

    public SolidWorld Solids { get; }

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

    /// <summary>Brings the table of bounds up to date with what moved.</summary>
    public void Settle()
    {
        for (int i = 0; i < Moved.Count; i++)
        {
            Collider collider = Moved[i];
            if (collider.Slot >= 0)
            {
                collider.Settle();
                Bounds.Update(collider);
            }
            else
            {
                collider.Tracking &= ~ColliderState.Moved;
            }
        }

        Moved.Clear();
    }

    public void Dispose() => Solids.Dispose();

    private void Step()
    {
        Solids.Step(Clock.FixedDelta);
        Settle();
        Triggers.Step();
        Solids.TellCollisions();
    }
}
