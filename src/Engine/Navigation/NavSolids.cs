using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// The floors and walls that a mesh is built from. A scene's plan can list them itself and bake on another thread,
/// before any object stands.
/// </summary>
public sealed class NavSolids
{
    internal List<(RoundedBox Form, bool Walkable)> Solids { get; } = [];

    /// <summary>The colliders that stand in the scene now; triggers and what free or kinematic bodies carry are left out.</summary>
    public static NavSolids FromScene(int walkable, int blocking = 0)
    {
        var solids = new NavSolids();
        foreach (Collider collider in Physics.State.Bounds.All)
        {
            int layer = 1 << collider.Object.Layer;
            if (((walkable | blocking) & layer) != 0 && !collider.IsTrigger && collider.Body == null)
            {
                solids.Solids.Add((collider.Shape, (walkable & layer) != 0));
            }
        }

        return solids;
    }

    /// <summary>A box to stand on, or under; it is also in the way of whoever walks beside it.</summary>
    public void AddFloor(Vector3 centre, Vector3 size, Quaternion rotation) =>
        Solids.Add((new RoundedBox(centre, rotation, size * 0.5f, 0f), true));

    /// <summary>A box that is only in the way.</summary>
    public void AddWall(Vector3 centre, Vector3 size, Quaternion rotation) =>
        Solids.Add((new RoundedBox(centre, rotation, size * 0.5f, 0f), false));
}
