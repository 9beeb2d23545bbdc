/*
 * Gives access to the tables of positions, movement and directions on the maps. Season modes can
 * have their own path in the attribute of a property, while configDecor is a plain field that is
 * null whenever no one has filled it.
 */
namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    /// <summary>Decorations of the live event under way; the content service fills and empties it.</summary>
    public ConfigDecor? configDecor;

    [Table("Config/Map/ConfigPosition")]
    public ConfigPosition configPosition => Table<ConfigPosition>();

    /// <summary>
    /// Both season modes have their own player positions.
    /// </summary>
    [Table(
        "Config/Map/ConfigPlayerPosition",
        WorldOps = "Config/WorldOps/ConfigPlayerPositionWO",
        PvP = "Config/PvP/ConfigPlayerPositionPvP"
    )]
    public ConfigPlayerPosition configPlayerPos => Table<ConfigPlayerPosition>();

    /// <summary>
    /// Key is "configplayermoving", while the file is ConfigPlayerMoveInBattle; the two names are
    /// not interchangeable.
    /// </summary>
    [Table("Config/Regions/ConfigPlayerMoveInBattle", Key = "configplayermoving")]
    public ConfigPlayerMoving configPlayerMoving => Table<ConfigPlayerMoving>();

    /// <summary>
    /// Has a path for WorldOps but none for PvP, unlike configPlayerPos.
    /// </summary>
    [Table("Config/Map/ConfigEnvironmentPosition", WorldOps = "Config/WorldOps/ConfigEnvironmentPositionWO")]
    public ConfigEnvironmentPosition configEnvironmentPosition => Table<ConfigEnvironmentPosition>();

    [Table("Config/Map/ConfigSwitchDirection")]
    public ConfigSwitchDirection configSwitchDirection => Table<ConfigSwitchDirection>();

    [Table("Config/Map/ConfigSceneRotate")]
    public ConfigSceneRotate configSceneRotate => Table<ConfigSceneRotate>();
}
