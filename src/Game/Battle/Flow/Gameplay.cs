using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// One battle, from its tables to its end. It stands in every place where battles are fought; each concern has a file of
/// its own.
/// </summary>
public sealed partial class Gameplay : SingletonMono<Gameplay>
{
    /// <summary>Where zombies wait until they are called.</summary>
    public static readonly Vector3 ZOMBIE_HIDDEN_PLACE = new(1000f, 1000f, 1000f);

    /// <summary>The areas that zombies come from; each carries a <c>ZombiePlacement</c>.</summary>
    public SceneObject[] zombieSpawnPoints = [];

    /// <summary>Templates that the place wants beside its own objects.</summary>
    public string[] missingComponent = [];

    /// <summary>Fog over the spawn areas; only the AR place has it.</summary>
    public SceneObject? Smoke3;

    public MisssionInfo? currMission;
    public BattleConfig? currBattle;

    /// <summary>Whose waves are fought.</summary>
    public int missionID;

    protected override void Created()
    {
        foreach (string path in missingComponent)
        {
            if (path.Length > 0)
            {
                Templates.Create(path);
            }
        }

        AddListeners();
        VSystem.instance?.Init();
        if (
            VSystem.instance is { EventStatics.EVENT_DECOR_FOR_MAP: true }
            && game.lazyEventController.isValidEventTimeAndDownloadDone()
            && !IsWeakDevice
        )
        {
            BundleUtil.LoadDecorConfig();
            LoadDecor((int)game.curSceneID);
        }
    }

    protected override void Destroyed()
    {
        if (VSystem.IsInstanceValid())
        {
            VSystem.instance.boss = null;
        }
    }

    /// <summary>What the live event hangs up in this place.</summary>
    public void LoadDecor(int mapID)
    {
        foreach (DecorRecord row in tables.configDecor?.GetDecorByMapID(mapID) ?? [])
        {
            if (
                BundleUtil.LoadGameObject("DataEvents/" + row.decorName) is { } template
                && Templates.Create(template) is { } decoration
            )
            {
                decoration.Position = new Vector3(row.posX, row.posY, row.posZ);
            }
        }
    }

    public BattleConfig? GetBattleConfig() => currBattle;

    public int GetBiasReward() => currBattle?.biasReward ?? 0;

    /// <summary>Above 0 the player may rage.</summary>
    public int GetPowDamageReceived() => currBattle?.powDamageReceived ?? 0;

    public int GetHealthStone() => currBattle?.HealthStone ?? 0;

    public bool isPvP() => VSystem.instance.isInPvpBattle();
}
