namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    /// <summary>Decorations of the live event under way; the content service fills and empties it.</summary>
    public ConfigDecor? configDecor;

    [Table("Config/Map/ConfigPosition")]
    public ConfigPosition configPosition => Table<ConfigPosition>();

    [Table(
        "Config/Map/ConfigPlayerPosition",
        WorldOps = "Config/WorldOps/ConfigPlayerPositionWO",
        PvP = "Config/PvP/ConfigPlayerPositionPvP"
    )]
    public ConfigPlayerPosition configPlayerPos => Table<ConfigPlayerPosition>();

    [Table("Config/Regions/ConfigPlayerMoveInBattle", Key = "configplayermoving")]
    public ConfigPlayerMoving configPlayerMoving => Table<ConfigPlayerMoving>();

    [Table("Config/Map/ConfigEnvironmentPosition", WorldOps = "Config/WorldOps/ConfigEnvironmentPositionWO")]
    public ConfigEnvironmentPosition configEnvironmentPosition => Table<ConfigEnvironmentPosition>();
}
