/*
 * Serves the tables of zombies, their behavior, victims and equipment. Table passes the current
 * mission type to FileFor, so an accessor that names a WorldOps file can return a different table
 * from one mission to the next. Code that keeps a result across a change of mission may therefore
 * hold the other variant.
 */
using System.Diagnostics.CodeAnalysis;

namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    /// <summary>Zombies of every battle outside the regions.</summary>
    [AllowNull, Table("Config/Zombie/ConfigZombie")]
    public ConfigZombie configZombie
    {
        get => Table<ConfigZombie>();
        // UnloadRankSystemConfig assigns null here, so the next read loads the file again.
        set => Store(value);
    }

    /// <summary>Zombies of region missions.</summary>
    [Table("Config/Regions/ConfigZombieRegion", WorldOps = "Config/WorldOps/ConfigZombieRegionWO")]
    public ConfigZombie configZombieRegion => Table<ConfigZombie>();

    /// <summary>
    /// The World Ops copy goes under "zombiebehaviorwo", without the Config of its file name.
    /// Dropping it by name needs that key, and dropping the usual table leaves this copy cached.
    /// </summary>
    [Table(
        "Config/ZombieBehavior/ZombieBehavior",
        WorldOps = "Config/WorldOps/ConfigZombieBehaviorWO",
        WorldOpsKey = "zombiebehaviorwo"
    )]
    public ConfigZombieBehavior configZombieBehavior => Table<ConfigZombieBehavior>();

    [Table(
        "Config/ZombieBehavior/ZombieChangeBehaviorCondition",
        WorldOps = "Config/WorldOps/ConfigZombieChangeBehaviorConditionWO",
        WorldOpsKey = "zombiechangebehaviorconditionwo"
    )]
    public ConfigBehaviorTrigger configBehaviorTrigger => Table<ConfigBehaviorTrigger>();

    [Table(
        "Config/ZombieBehavior/ZombieTargetPositionOnMap",
        WorldOps = "Config/WorldOps/ConfigZombieTargetPositionOnMapWO",
        WorldOpsKey = "zombietargetpositiononmapwo"
    )]
    public ConfigZombieTargetPos configZombieTargetPos => Table<ConfigZombieTargetPos>();

    [Table("Config/ZombieBehavior/ConfigVictim", WorldOps = "Config/WorldOps/ConfigVictimWO")]
    public ConfigVictim configVictim => Table<ConfigVictim>();

    [Table("Config/Map/ConfigVictimOnMap", WorldOps = "Config/WorldOps/ConfigVictimOnMapWO")]
    public ConfigVictimOnMap configVictimOnMap => Table<ConfigVictimOnMap>();

    [Table("Config/ConfigEquipment")]
    public ConfigEquipment configEquipment => Table<ConfigEquipment>();

    [Table("Config/ConfigSkillSpAb")]
    public ConfigSkillSpAb configSkillSpAb => Table<ConfigSkillSpAb>();

    [Table("Config/ConfigSkillSpAbEff")]
    public ConfigSkillSpAbEff configSkillSpAbEff => Table<ConfigSkillSpAbEff>();

    [Table("Config/ConfigInfoZB")]
    public ConfigInfoZB configInfoZB => Table<ConfigInfoZB>();
}
