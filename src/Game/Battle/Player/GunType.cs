namespace SableFen.Game.Battle.Player;

/// <summary>How a shot is resolved.</summary>
public enum GunType
{
    Unknown,
    Normal,
    ShotGun,
    AutoAim,
    MiniGun,
    MiniGrenades,
    Lightning,
    ShockWave,
    Flame,
    Sniper,
    Crossbow,
}
