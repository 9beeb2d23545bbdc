namespace SableFen.Art.Places;

/// <summary>A goods lift with a post in it, by the middle of its threshold. Its facing looks out of the car.</summary>
public sealed record LiftCar(float X, float Z, float Facing)
{
    public const float Width = 3.6f,
        Height = 3.9f,
        Depth = 3.6f;
}
