namespace SableFen.Game.Ui;

/// <summary>Which queued popups wait while a screen is open.</summary>
public enum PopupHold
{
    None,

    /// <summary>Those of the world map and the region screen.</summary>
    MapPopups,

    /// <summary>Also those that may open anywhere.</summary>
    All,
}
