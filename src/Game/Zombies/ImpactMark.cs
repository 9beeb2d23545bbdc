namespace SableFen.Game.Zombies;

/// <summary>What a kind's missile or burst does to the player's view.</summary>
public enum ImpactMark
{
    None,

    Claw,

    /// <summary>Claws, and the view shakes.</summary>
    Heavy,

    OrangeSplash,

    GreenSplash,

    Slime,
}
