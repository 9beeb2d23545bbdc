namespace SableFen.Game.Battle.Player;

/// <summary>What a gun does to a limb that it shoots off.</summary>
public enum GunEffect
{
    None = 0,

    /// <summary>Throws it off.</summary>
    DropPart = 3,

    /// <summary>Bursts it.</summary>
    ExplosePart = 4,

    CritDropPart = 5,
    CritExplosePart = 6,
}
