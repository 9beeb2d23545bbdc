namespace SableFen.Art.Characters;

/// <summary>
/// What was done to a face, painted on it. Neighbours among the looks of a kind have others: one knows a scar again sooner than a face.
/// </summary>
public enum FaceMarks
{
    /// <summary>A gash over one brow, and both eyes have bled.</summary>
    Gashed,

    /// <summary>Four nails, from the temple down to the jaw.</summary>
    Clawed,

    /// <summary>A black eye, and the nose has bled over the mouth.</summary>
    Beaten,

    /// <summary>A ring of teeth in one cheek.</summary>
    Bitten,

    /// <summary>Raw and blistered on one side.</summary>
    Scalded,

    /// <summary>No wound: the veins have burst.</summary>
    Veined,
}
