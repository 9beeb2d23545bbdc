namespace SableFen.Engine;

/// <summary>How reading the preferences went. After anything but <see cref="Loaded"/> nothing is written.</summary>
public enum LoadOutcome
{
    /// <summary>The file was read, or there never was one.</summary>
    Loaded,

    /// <summary>The file is damaged or gone, and its previous copy was read. Writing waits for the player's consent.</summary>
    PreviousCopy,

    /// <summary>Every copy is damaged. Writing waits for the player's consent.</summary>
    Damaged,

    /// <summary>The system would not hand it out. It may be sound, and readable at the next start.</summary>
    Unreadable,
}
