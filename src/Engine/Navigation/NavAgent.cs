using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Walks its object over the mesh to a destination, round walls and whoever stands in its way. Its object's position is the ground
/// under its feet. It moves after the frame steps of all components.
/// </summary>
public sealed partial class NavAgent : Component
{
    private Vector3 destination;

    /// <summary>The ground it belongs to. Its object stays upright on a ceiling too: whoever hangs there turns itself over.</summary>
    public NavAreas Area { get; set; } = NavAreas.Floor;

    public float Radius { get; set; } = 0.3f;

    public float Height { get; set; } = 2f;

    /// <summary>0 goes first, 99 gives way to everybody.</summary>
    public int Priority { get; set; } = 50;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 3.5f;

    /// <summary>Units a second, each second.</summary>
    public float Acceleration { get; set; } = 8f;

    /// <summary>Degrees a second.</summary>
    public float AngularSpeed { get; set; } = 120f;

    /// <summary>It halts so far from the destination.</summary>
    public float StoppingDistance { get; set; }

    /// <summary>Turns the object towards where it walks.</summary>
    public bool UpdatesRotation { get; set; } = true;

    /// <summary>Where it goes. A new one asks for a path, which is found within this frame or the next few.</summary>
    public Vector3 Destination
    {
        get => destination;
        set
        {
            if (!HasDestination || Vector3.DistanceSquared(destination, value) > 1e-4f)
            {
                destination = value;
                HasDestination = true;
                PathPending = true;
            }
        }
    }

    /// <summary>Stands still and keeps its path.</summary>
    public bool IsStopped { get; set; }

    public Vector3 Velocity
    {
        get => new(PlanarVelocity.X, 0f, PlanarVelocity.Y);
        set => PlanarVelocity = new Vector2(value.X, value.Z);
    }

    /// <summary>The path to the destination is still being searched.</summary>
    public bool PathPending { get; internal set; }

    /// <summary>What came of the last search. Partial: the destination itself cannot be reached.</summary>
    public PathState Path { get; internal set; }

    public bool HasPath => Path != PathState.None;

    /// <summary>The corners still ahead, the end included.</summary>
    public IReadOnlyList<Vector3> Corners => corners;

    /// <summary>It stands on the mesh and can walk.</summary>
    public bool IsOnMesh => IsActiveAndEnabled && Navigation.State.Crowd.Locate(this);

    internal bool HasDestination { get; private set; }

    /// <summary>Puts it on the mesh near a point at once and looks for its path anew. False when no mesh is near.</summary>
    public bool Warp(Vector3 point)
    {
        Object.Position = point;
        PlanarVelocity = default;
        PathPending = HasDestination;
        return IsOnMesh;
    }

    /// <summary>Forgets the destination and stands.</summary>
    public void ResetPath()
    {
        HasDestination = PathPending = false;
        Path = PathState.None;
        corners.Clear();
    }

    protected internal override void Enabled() => Navigation.State.Crowd.Add(this);

    protected internal override void Disabled() => Navigation.State.Crowd.Remove(this);
}
