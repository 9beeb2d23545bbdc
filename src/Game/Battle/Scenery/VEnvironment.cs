using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Fx;
using SableFen.Game.Progression;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Scenery;

/// <summary>The tanks and other things of a place that burst when they are shot.</summary>
public sealed class VEnvironment : SingletonMono<VEnvironment>
{
    private const float FireworkSeconds = 4.25f;

    /// <summary>Templates by <see cref="eEnvironment"/>.</summary>
    public string[] itemPrefabs =
    [
        "Prefab/Environment/FuelTank",
        "Prefab/Environment/LiquidNitrogen",
        "Prefab/Environment/EventObject",
    ];

    /// <summary>What shots can hit of the things that stand.</summary>
    public List<FastCollider> fastColliderSpawned = [];

    private readonly List<SceneObject> standing = [];

    private static ObjectPool environmentPool => ObjectPool.Named("Environment");

    /// <summary>One thing at a spot of this place; none comes twice before all have had their turn.</summary>
    public void CreateEnvironment() =>
        Place(ConfigManager.instance.configEnvironmentPosition.GetRadomPosition((ushort)VSystem.instance.curSceneID));

    /// <summary>The thing of one row of the table.</summary>
    public void CreateEnvironment(ushort id) => Place(ConfigManager.instance.configEnvironmentPosition.GetConfigById(id));

    /// <summary>What a live event's quest wants shot, while there is such a quest.</summary>
    public void CreateEventObject()
    {
        LazyEventController live = VSystem.instance.lazyEventController;
        if (live.isValidEventTimeAndDownloadDone() && live.HaveQuestShotEventObject())
        {
            Place(live.configEventObjectPos?.GetRadomPosition((ushort)VSystem.instance.curSceneID));
        }
    }

    public void CreateEnvironment(eEnvironment value, Vector3 pos)
    {
        if (environmentPool.Spawn(itemPrefabs[(int)value], Object) is not { } thing)
        {
            return;
        }

        thing.SetPose(pos, Angles.ToRotation(0f, Rng.Range(0, 360)));
        standing.Add(thing);
        if (thing.Get<ZombiePartDetectOnHit>() is { } receiver)
        {
            receiver.Init();
            if (receiver.fastCollider != null)
            {
                fastColliderSpawned.Add(receiver.fastCollider);
            }
        }

        thing.Get<ControlDynamicObject>()?.Init(eDynamicObject.Environment);
    }

    /// <summary>It has burst: what it held comes out.</summary>
    public void DestroyEnvironment(SceneObject environment, eTypeDynamicObject typeDynamicObject)
    {
        VSystem.instance.eventQuestManager.Counter(EventQuestType.Destroy, 1, (int)typeDynamicObject);
        switch (typeDynamicObject)
        {
            case eTypeDynamicObject.EventObject:
                SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(EffectID.Firework_Lunarnewyear));
                StartRoutine(DespawnLater(environment));
                break;
            case eTypeDynamicObject.LiquidNitrogen:
                VSystem.instance.player?.UseNovaSpAb(environment.Position);
                Despawn(environment);
                break;
            case eTypeDynamicObject.FuelTank:
                SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(EffectID.Grenades_Explose));
                VSystem.instance.player?.UseFireEnvirSpAb(environment.Position);
                Despawn(environment);
                break;
        }
    }

    public void DespawnAll()
    {
        foreach (SceneObject thing in standing.ToArray())
        {
            Despawn(thing);
        }
    }

    public bool StillHaveObjectOnMap() => standing.Exists(thing => thing.Exists() && thing.ActiveInScene);

    protected override void Destroyed() => DespawnAll();

    private void Place(ConfigEnvironmentPositionRecord? spot)
    {
        if (spot != null)
        {
            CreateEnvironment(spot.typeEnviroment, spot.position);
        }
    }

    private void Despawn(SceneObject thing)
    {
        standing.Remove(thing);
        if (thing.Get<ZombiePartDetectOnHit>()?.fastCollider is { } collider)
        {
            fastColliderSpawned.Remove(collider);
        }

        environmentPool.Despawn(thing);
    }

    private IEnumerator<Wait> DespawnLater(SceneObject thing)
    {
        yield return Wait.Seconds(FireworkSeconds);
        Despawn(thing);
    }
}
