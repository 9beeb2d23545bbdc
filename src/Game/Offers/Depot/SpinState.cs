namespace SableFen.Game.Offers;

public enum SpinState
{
    None,

    /// <summary>Draws back, then gathers speed.</summary>
    Start,

    /// <summary>Runs at full speed.</summary>
    Up,

    /// <summary>Slows down towards its prize.</summary>
    Down,

    /// <summary>Has reached the prize and rocks into place.</summary>
    End,
}
