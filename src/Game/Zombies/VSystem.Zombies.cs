using SableFen.Game.Config;
using SableFen.Game.Zombies;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    public ZombiePoolManager? zombilePool;

    /// <summary>The boss of this battle.</summary>
    public ZombieBase? boss;

    /// <summary>The zombies of this kind of mission.</summary>
    public ConfigZombie GetConfigZombie() =>
        missiontype == MissionType.RegionMission ? ConfigManager.instance.configZombieRegion : ConfigManager.instance.configZombie;
}
