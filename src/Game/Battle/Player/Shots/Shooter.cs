using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Battle.Player;

/// <summary>Who fires: the player, his drone, or a fighter in a battle against other players.</summary>
public sealed class Shooter
{
    /// <summary>The stats of the gun: reach, spread, pellets, penetration.</summary>
    public UpgradeWeaponRecord? Weapon { get; set; }

    /// <summary>Where the tracers start, and what the hits name as their source. None for the player.</summary>
    public SceneObject? Source { get; set; }

    /// <summary>What one bullet does. None for the player, whose gun rolls it for each hit.</summary>
    public int? Damage { get; set; }
}
