using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Zombies;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    private ZombiePoolManager? pool;

    /// <summary>Made on first use, below the system object.</summary>
    public ZombiePoolManager zombilePool =>
        pool.Exists() ? pool : pool = new SceneObject(nameof(ZombiePoolManager), Object).Add<ZombiePoolManager>();

    /// <summary>The boss of this battle.</summary>
    public ZombieBase? boss;

    /// <summary>Text id of the name of a <see cref="ZombieModel"/>, for tables.</summary>
    public static int ZombieNameId(int model) => ZombieBase.GetStringNameId((ZombieModel)model);

    /// <summary>The zombies of this kind of mission.</summary>
    public ConfigZombie GetConfigZombie() =>
        missiontype switch
        {
            MissionType.RegionMission => ConfigManager.instance.configZombieRegion,
            MissionType.Frankenstein when lazyEventController.configZombieFrankenstein is { } ofEvent => ofEvent,
            _ => ConfigManager.instance.configZombie,
        };

    /// <summary>Seconds that an appearance lasts.</summary>
    public static float TimePlayZombieAppear(AppearanceType type) =>
        type switch
        {
            AppearanceType.Normal => 1f,
            AppearanceType.ClimbUp or AppearanceType.Falldown => 4f,
            AppearanceType.Jump_Tube or AppearanceType.Jump_Container => 5f,
            AppearanceType.Angry => 0f,
            >= AppearanceType.Jump and <= AppearanceType.Jump_Lancan => 3.5f,
            _ => 0f,
        };
}
