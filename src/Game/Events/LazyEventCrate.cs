namespace SableFen.Game.Events;

/// <summary>The crates of a crate event, by their rows' places.</summary>
public enum LazyEventCrate
{
    CHEAP,
    EPIC,
}
