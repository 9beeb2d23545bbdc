using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>One spot that zombies come from, as seen from its post.</summary>
/// <param name="Distance">Metres.</param>
/// <param name="Bearing">Degrees to the right of the post's view.</param>
/// <param name="Size">Of the area, across and along the zombies' path.</param>
public sealed record SpawnEntry(float Distance, float Bearing, Vector2 Size, Arrival Arrival = Arrival.Walk)
{
    /// <summary>Of the ground there.</summary>
    public float Height { get; init; }

    /// <summary>The post can be hit from here with something thrown.</summary>
    public bool Throws { get; init; }

    /// <summary>Walkers from here are dealt out over these in turn, one point each, before they make for the post.</summary>
    public WayPoint[] WayPoints { get; init; } = [];
}
