namespace SableFen.Game.Zombies;

/// <summary>How the battle brings a kind into the place.</summary>
public enum Entrance
{
    /// <summary>Out of its spawn area, in the way that the area names.</summary>
    Area,

    /// <summary>The same, and it follows the area's way point and the wave's script.</summary>
    ScriptedArea,

    /// <summary>In its spawn area; too big to climb out of anything.</summary>
    OpenArea,

    /// <summary>Along the crawl route with the number of the wave's position.</summary>
    CeilingRoute,

    /// <summary>Along the flight route with the number of the wave's position.</summary>
    FlightRoute,

    /// <summary>It places itself.</summary>
    OwnRoute,
}
