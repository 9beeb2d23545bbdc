namespace SableFen.Game.Config;

/// <summary>Where a fighter wears a piece of gear.</summary>
public enum GearType
{
    Head = 1,
    Shouder,
    Shirt,
    Trousers,
    Arms,
    Legs,
    Total,
}
