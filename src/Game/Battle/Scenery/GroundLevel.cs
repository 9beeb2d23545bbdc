using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Scenery;

/// <summary>The floor of a place, for what burns or lies on it.</summary>
public static class GroundLevel
{
    private const float Farthest = 20f;

    /// <summary>Straight below a point; at the height of the streets where nothing is below.</summary>
    public static Vector3 Below(Vector3 point) =>
        Physics.RayCast(point + 0.2f * Vector3.UnitY, -Vector3.UnitY, out RayHit hit, Farthest, GlobalLayersMask.GroundMask)
            ? hit.Point
            : point with
            {
                Y = 0f,
            };
}
