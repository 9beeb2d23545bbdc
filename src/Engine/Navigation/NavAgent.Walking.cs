using System.Numerics;

namespace SableFen.Engine;

/// <summary>What the crowd keeps about it from frame to frame.</summary>
public sealed partial class NavAgent
{
    private readonly List<Vector3> corners = [];

    /// <summary>In the XZ plane: position, velocity and preferred velocity.</summary>
    internal Vector2 PlanarPosition;
    internal Vector2 PlanarVelocity;
    internal Vector2 PreferredVelocity;
    internal Vector2 PreviousPosition;

    /// <summary>Its node on the mesh; -1 off it.</summary>
    internal int Node = -1;

    internal NavGround? Ground { get; set; }

    /// <summary>The object's pose that the crowd knows or has written.</summary>
    internal int PoseVersion { get; set; } = -1;

    /// <summary>The state of the mesh that its path was found on.</summary>
    internal int PathVersion { get; set; }

    /// <summary>Game time at which its path is recomputed, as others push it about.</summary>
    internal float NextRepathTime { get; set; }

    internal List<Vector3> Waypoints => corners;

    /// <summary>Seconds for which it has hardly got on, and the game time until which it squeezes past others for that.</summary>
    internal float Held { get; set; }

    internal float SqueezesUntil { get; set; }

    /// <summary>Holds its ground: whoever walks into it is pushed back.</summary>
    internal bool IsStanding => IsStopped || PreferredVelocity == Vector2.Zero;
}
