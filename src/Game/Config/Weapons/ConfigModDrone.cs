namespace SableFen.Game.Config;

/// <summary>How a drone of one level flies and shoots.</summary>
public sealed class ModDroneRecord
{
    public int id,
        level;

    /// <summary>Seconds between two moves, and of one.</summary>
    public float idleTime,
        moveTime;
    public int bulletsPerMove,
        clipSize;

    /// <summary>Percent of what the player's gun does.</summary>
    public int damage;
    public float reloadTime,
        moveSpeed,
        RadaRange,
        AttackRange;
}

public sealed class ConfigModDrone() : GConfigDataTable<ModDroneRecord>("ConfigModDrone")
{
    /// <summary>A level that is not in the table flies like the drone's highest.</summary>
    public ModDroneRecord? GetModConfigByIdLevel(int id, int level) =>
        records.Find(drone => drone.id == id && drone.level == level)
        ?? records.Where(drone => drone.id == id).MaxBy(drone => drone.level);
}
