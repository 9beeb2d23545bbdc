namespace SableFen.Art.Characters;

/// <summary>What makes one head differ from the next. 1 is the average, unless said otherwise.</summary>
public sealed record Face
{
    public Expression Expression { get; init; }

    public FaceMarks Marks { get; init; }

    public Gaze Gaze { get; init; }

    /// <summary>0.85 is skin on bones, 1.2 a double chin.</summary>
    public float Fullness { get; init; } = 0.94f;

    public float Jaw { get; init; } = 1;

    /// <summary>How far the chin stands out, in metres.</summary>
    public float Chin { get; init; }

    public float Brow { get; init; } = 1;

    public float Cheekbones { get; init; } = 1;

    public float NoseLength { get; init; } = 1;

    public float NoseWidth { get; init; } = 1;

    /// <summary>A nose that was broken: metres to the left.</summary>
    public float NoseBend { get; init; }

    /// <summary>How far the jaw hangs down.</summary>
    public float Mouth { get; init; } = 1;

    public float SkullWidth { get; init; } = 1;

    public float SkullHeight { get; init; } = 1;

    public float Ears { get; init; } = 1;

    /// <summary>How much further each upper lid has sunk, in metres.</summary>
    public float LeftLid { get; init; } = 0.0022f;

    public float RightLid { get; init; } = 0.0002f;

    /// <summary>An empty socket.</summary>
    public Side? LostEye { get; init; }

    /// <summary>Too young for wrinkles: the painted face leaves them out.</summary>
    public bool IsSmooth { get; init; }

    /// <summary>1 for full lips. Men's, and those of the old, hardly show.</summary>
    public float Lips { get; init; } = 0.6f;

    /// <summary>For somebody else with the same head.</summary>
    public Face WithOtherMarks() => this with { Marks = (FaceMarks)(((int)Marks + 3) % Enum.GetValues<FaceMarks>().Length) };

    internal ExpressionShape Shape => ExpressionShape.Of(Expression);

    internal float JawDrop => (Mouth - 1) * 0.017f + Shape.JawDrop;

    internal float LidOf(float side) => (side > 0 ? LeftLid : RightLid) + Shape.Lids;

    internal bool Lost(float side) => LostEye == (side > 0 ? Side.Left : Side.Right);
}
