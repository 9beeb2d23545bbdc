namespace SableFen.Game.Zombies;

/// <summary>What a kind's blow does to the player's view.</summary>
public enum BlowMark
{
    /// <summary>Claws from the side it stands on.</summary>
    Claw,

    FromAbove,

    FromBelow,

    /// <summary>Claws, and the view is knocked aside.</summary>
    Heavy,

    /// <summary>From above, with a camera animation for each attack.</summary>
    Crushing,

    /// <summary>A slash from above, or a splash when it was thrown.</summary>
    SlashOrPoison,

    /// <summary>Its <see cref="ImpactMark"/>.</summary>
    Impact,
}
