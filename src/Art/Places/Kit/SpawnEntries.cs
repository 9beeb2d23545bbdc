using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>
/// Where zombies come from around one post. Waves name an entry by its number, so every post has these eight in this order;
/// where each lies and how it is entered is the plan's to say, by changing <see cref="Usual"/> with "with".
/// </summary>
public sealed record SpawnEntries
{
    public static SpawnEntries Usual { get; } = new();

    public SpawnEntry Street { get; init; } = new(26f, 0f, new Vector2(4f, 1.5f));
    public SpawnEntry LeftLane { get; init; } = new(21f, -38f, new Vector2(1.6f));
    public SpawnEntry RightLane { get; init; } = new(21f, 38f, new Vector2(1.6f));
    public SpawnEntry Hatch { get; init; } = new(15f, 8f, new Vector2(0.1f), Arrival.Hatch) { Throws = true };
    public SpawnEntry Window { get; init; } = new(15f, -30f, new Vector2(0.1f), Arrival.Window);
    public SpawnEntry Stack { get; init; } = new(16f, 28f, new Vector2(1.2f, 0.1f), Arrival.Container);
    public SpawnEntry Thrower { get; init; } = new(24f, -12f, new Vector2(1f)) { Throws = true };

    /// <summary>For bosses.</summary>
    public SpawnEntry Gate { get; init; } = new(32f, 0f, new Vector2(0.5f));

    /// <summary>Bearings of the two routes over the ceiling, and of the two through the air.</summary>
    public float[] RouteBearings { get; init; } = [-25f, 25f];

    /// <summary>Metres from the post at which those routes begin.</summary>
    public float RouteLength { get; init; } = 24f;

    /// <summary>In the order of their numbers.</summary>
    public SpawnEntry[] All => [Street, LeftLane, RightLane, Hatch, Window, Stack, Thrower, Gate];
}
