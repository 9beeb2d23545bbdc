using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>The Mire Queen's stump and the air around it, seen from the post: x right, y up, z ahead. It needs open sky, and ground at y = 0.</summary>
public sealed record QueenRoot : PostFeature
{
    public Vector3 Stump { get; init; } = new(0f, 0f, 13f);

    /// <summary>Where the tips of her roots hang. She howls at the first, and strikes from the others; beneath those she lies when she falls.</summary>
    public Vector3[] FlightPoints { get; init; } = [new(0f, 2f, 10.5f), new(-3.2f, 1.2f, 10f), new(3.2f, 1.2f, 10f), new(-1.8f, 2f, 9f), new(2f, 1.8f, 9.5f)];

    /// <summary>The lantern that raises the shield when it is shot. Its stalk rises half a metre to the left, and needs level ground, too.</summary>
    public Vector3 Lantern { get; init; } = new(-2.8f, 1.7f, 6f);

    /// <summary>The middle of the shield: across every line from her head to the player's, and above his shots at the ground.</summary>
    public Vector3 Shield { get; init; } = new(0f, 3.2f, 4.5f);
}
