namespace SableFen.Engine;

/// <summary>A part of the interface that is shown, hidden and cut off as one. Switched off it hides all that is below it.</summary>
public class Panel : Widget
{
    /// <summary>Shows and touches nothing outside its own room.</summary>
    public bool Clips { get; set; }

    /// <summary>
    /// Above 0 it is drawn after everything of a lower front, wherever in the tree it hangs: hints, fingers, notices.
    /// </summary>
    public int Front { get; set; }
}
