using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>
/// The two routes that the Old Troll takes in turn, seen from the post: x right, z ahead. They begin at one point, because he
/// changes routes where he stands, and end behind the player, because he strikes when he has gone four fifths of the way.
/// </summary>
public sealed record TrollRoutes : PostFeature
{
    public Vector3[] First { get; init; } = [new(0f, 0f, 32f), new(-1.5f, 0f, 20f), new(-1.2f, 0f, 9f), new(0f, 0f, -2.4f)];

    public Vector3[] Second { get; init; } = [new(0f, 0f, 32f), new(2f, 0f, 20f), new(1.8f, 0f, 9f), new(0f, 0f, -2.4f)];
}
