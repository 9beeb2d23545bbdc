namespace SableFen.Art.Places;

/// <summary>
/// Where the Stevedore leaps to from the post's gate, in metres and degrees from the post. From any point of a row he reaches
/// any of the next. He is five metres tall, and nothing must hang between him and the player.
/// </summary>
/// <param name="Rows">At least three, the farthest first: he throws containers from the first and strikes from the last.</param>
public sealed record StevedoreStands(params (float Distance, float Bearing)[][] Rows) : PostFeature
{
    public static StevedoreStands Usual { get; } = new([(19f, 1f), (19f, -5f)], [(12f, -10f), (12f, 0f)], [(6f, 0f)]);
}
