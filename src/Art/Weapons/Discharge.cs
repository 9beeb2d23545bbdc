namespace SableFen.Art.Weapons;

/// <summary>What is seen at a gun's muzzle besides the flash that its row names.</summary>
public enum Discharge
{
    Plain,

    /// <summary>Jets to both sides.</summary>
    Brake,

    /// <summary>A breath of gas.</summary>
    Suppressed,

    /// <summary>A pilot light, and a gush at each shot.</summary>
    Flame,

    /// <summary>Thick smoke and embers.</summary>
    Launcher,

    /// <summary>Green sparks.</summary>
    Seeker,

    Arc,
    Rings,
    Frost,

    /// <summary>Dust off a bowstring.</summary>
    String,
}
