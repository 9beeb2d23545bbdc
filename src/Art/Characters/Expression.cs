namespace SableFen.Art.Characters;

/// <summary>What a face was doing when it stopped. Shapes and paint both follow it.</summary>
public enum Expression
{
    /// <summary>The jaw hangs, and nobody minds.</summary>
    Slack,

    /// <summary>Teeth bared under drawn brows.</summary>
    Snarl,

    /// <summary>Wide open: mouth, eyes, brows.</summary>
    Scream,

    /// <summary>Closed lips whose corners sink, below worried brows.</summary>
    Sorrow,

    /// <summary>Closed lips, half-closed eyes: on the way to work.</summary>
    Blank,
}

/// <summary>The measures of an <see cref="Expression"/>, in metres.</summary>
/// <param name="MouthWidth">Half the opening.</param>
/// <param name="MouthHeight">Half the opening; 0 for closed lips.</param>
/// <param name="Corners">How far the corners of closed lips lie above their middle.</param>
/// <param name="JawDrop">Added to the jaw's own.</param>
/// <param name="InnerBrow">How far the brows are raised beside the nose.</param>
/// <param name="OuterBrow">And at the temples.</param>
/// <param name="Lids">How much further the upper lids have sunk.</param>
internal readonly record struct ExpressionShape(
    float MouthWidth,
    float MouthHeight,
    float Corners = 0,
    float JawDrop = 0,
    float InnerBrow = 0,
    float OuterBrow = 0,
    float Lids = 0
)
{
    public bool IsClosed => MouthHeight == 0;

    public static ExpressionShape Of(Expression expression) =>
        expression switch
        {
            Expression.Snarl => new(0.0290f, 0.0135f, JawDrop: -0.003f, InnerBrow: -0.005f, OuterBrow: 0.004f, Lids: 0.0008f),
            Expression.Scream => new(0.0225f, 0.0230f, JawDrop: 0.010f, InnerBrow: 0.004f, OuterBrow: 0.003f, Lids: -0.0024f),
            Expression.Sorrow => new(0.0220f, 0, Corners: -0.0055f, JawDrop: -0.007f, InnerBrow: 0.005f, OuterBrow: -0.004f, Lids: 0.0006f),
            Expression.Blank => new(0.0235f, 0, Corners: -0.0010f, JawDrop: -0.008f, Lids: 0.0020f),
            _ => new(0.0235f, 0.0165f),
        };
}
