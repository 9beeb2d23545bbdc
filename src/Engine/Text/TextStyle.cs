namespace SableFen.Engine;

public enum FontWeight
{
    Regular,
    Medium,
    SemiBold,
    Bold,
}

public enum TextAlign
{
    Left,
    Centre,
    Right,
}

/// <summary>How one kind of text is set. Sizes are interface units.</summary>
/// <param name="Tracking">Extra space after each letter, as a part of the size.</param>
/// <param name="TabularDigits">All digits equally wide, so that counting numbers stand still.</param>
/// <param name="LineHeight">As a part of the size.</param>
public sealed record TextStyle(
    FontWeight Weight,
    float Size,
    float Tracking = 0f,
    bool Capitals = false,
    bool TabularDigits = false,
    float LineHeight = 1.35f
)
{
    public static readonly TextStyle Plain = new(FontWeight.Medium, 14f, LineHeight: 1.45f);
}
