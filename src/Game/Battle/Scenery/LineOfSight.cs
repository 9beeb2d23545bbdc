using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Scenery;

/// <summary>What the walls and the ground of a place hide.</summary>
public static class LineOfSight
{
    /// <summary>Nothing of the place stands between these points.</summary>
    public static bool IsOpen(Vector3 from, Vector3 to) =>
        !Physics.RayCast(from, to - from, Vector3.Distance(from, to), GlobalLayersMask.GroundMask);
}
