using System.Numerics;

namespace SableFen.Art.HardSurface;

/// <summary>How a model is turned into a mesh, and what the years have done to it. Lengths are in model units.</summary>
/// <param name="Unit">Metres in one model unit.</param>
public sealed record Weathering(float Unit)
{
    /// <summary>Edges longer than this are halved where shade or wear changes along them. It decides the triangle count.</summary>
    public float Detail { get; init; } = 22;

    /// <summary>It stands at height 0, unless most of it is below that.</summary>
    public bool IsOnGround { get; init; }

    /// <summary>What gathers where no hand and no rain reaches.</summary>
    public Vector3 Dirt { get; init; } = new(0.075f, 0.062f, 0.048f);

    /// <summary>Wear away from the edges, 0 to 1, by position: rust along a sill.</summary>
    public Func<Vector3, float>? Wear { get; init; }

    /// <summary>Dirt in the open, 0 to 1, by position: spray from the road.</summary>
    public Func<Vector3, float>? Grime { get; init; }

    /// <summary>Where each point ends up after the crash.</summary>
    public Func<Vector3, Vector3>? Dents { get; init; }
}
