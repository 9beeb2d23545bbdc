using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>
/// Another lighting of a place. The bake keeps lamp light, moon shadow and sky occlusion in separate vertex channels, so a
/// light map is a gain for each of them, and needs no bake of its own.
/// </summary>
public sealed record LightMap(float Lamps, Vector3 Moon, Vector3 Sky)
{
    public static LightMap FailingLamps { get; } = new(0.3f, new(0.8f, 0.9f, 1.1f), new(0.7f, 0.8f, 1.05f));

    public static LightMap FirstLight { get; } = new(0.6f, new(2.9f, 1.7f, 0.9f), new(2.1f, 1.7f, 1.45f));
}
