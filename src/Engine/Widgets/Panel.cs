namespace SableFen.Engine;

/// <summary>A part of the interface that is shown, hidden and cut off as one. Switched off it hides all that is below it.</summary>
public class Panel : Widget
{
    /// <summary>Clips rendering and hit testing to its own rect.</summary>
    public bool Clips { get; set; }

    /// <summary>
    /// Above 0 it is drawn after everything of a lower sort order, wherever it is in the tree: hints, pointers, notices.
    /// </summary>
    public int SortOrder { get; set; }
}
