namespace SableFen.Engine;

/// <summary>What parts a text from the picture behind it.</summary>
public enum TextBacking
{
    None,

    /// <summary>A dark edge around each letter.</summary>
    Outline,

    /// <summary>The same on a soft dark ground, for pictures that have letters and lights of their own.</summary>
    Ground,
}
