using SableFen.Engine;

namespace SableFen.Game.Zombies.Routes;

public enum WayPointAction
{
    /// <summary>Down from a ledge.</summary>
    JumNow = 0,

    /// <summary>Over a fence.</summary>
    StepUpFence = 1,

    /// <summary>Up a step.</summary>
    StepUp = 2,

    /// <summary>Only a point to pass.</summary>
    None = 3,
}

/// <summary>A point on a walker's path where it leaves the ground. It jumps towards where the point faces.</summary>
public sealed class ZombieWayPoint : Component
{
    public WayPointAction ActionType;
}
