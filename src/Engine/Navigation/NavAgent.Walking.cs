using System.Numerics;

namespace SableFen.Engine;

/// <summary>What the crowd keeps about it from frame to frame.</summary>
public sealed partial class NavAgent
{
    private readonly List<Vector3> corners = [];

    /// <summary>Seen from above: where it is, how it moves and how it would like to.</summary>
    internal Vector2 At;
    internal Vector2 Flow;
    internal Vector2 Wish;
    internal Vector2 Next;
    internal Vector2 Before;

    /// <summary>Its place on the mesh; -1 off it.</summary>
    internal int Place = -1;

    internal NavGround? Ground { get; set; }

    /// <summary>The object's pose that the crowd knows or has written.</summary>
    internal int PoseVersion { get; set; } = -1;

    /// <summary>The state of the mesh that its way was found on.</summary>
    internal int WayVersion { get; set; }

    /// <summary>Game time at which its way is looked at again, as others push it about.</summary>
    internal float NextLook { get; set; }

    internal List<Vector3> Way => corners;

    /// <summary>Holds its ground: others go round it.</summary>
    internal bool IsStanding => IsStopped || Wish == Vector2.Zero;

    private float Remaining()
    {
        if (!HasPath || PathPending)
        {
            return float.PositiveInfinity;
        }

        float sum = 0f;
        Vector3 from = Object.Position;
        foreach (Vector3 corner in corners)
        {
            sum += Vector3.Distance(from, corner);
            from = corner;
        }

        return sum;
    }
}
