using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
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

    /// <summary>Degrees, metres, and how high the middle of such a thing is.</summary>
    private const float WidestTurn = 40f,
        FarthestShot = 45f,
        MiddleHeight = 0.5f;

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
    public void CreateEnvironment() => Place(DrawInSight(ConfigManager.instance.configEnvironmentPosition));

    /// <summary>The thing of one row of the table.</summary>
    public void CreateEnvironment(ushort id) => Place(ConfigManager.instance.configEnvironmentPosition.GetConfigById(id));

    /// <summary>What a live event's quest wants shot, while there is such a quest.</summary>
    public void CreateEventObject()
    {
        LazyEventController live = VSystem.instance.lazyEventController;
        if (live.isValidEventTimeAndDownloadDone() && live.HaveQuestShotEventObject())
        {
            Place(DrawInSight(live.configEventObjectPos));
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
                SoundManager.instance.Explosion(environment.Position);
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

    /// <summary>Whether it can be shot from a stand point, without turning far.</summary>
    public static bool IsInSight(ConfigPlayerPositionRecord stand, Vector3 spot)
    {
        Vector3 eye = stand.position + (PlayerController.EyeHeight * Vector3.UnitY),
            middle = spot + (MiddleHeight * Vector3.UnitY),
            way = middle - eye;
        float turn = MathF.IEEERemainder((MathF.Atan2(way.X, way.Z) * 180f / MathF.PI) - stand.PlayerY, 360f);
        return MathF.Abs(turn) < WidestTurn && way.Length() < FarthestShot && LineOfSight.IsOpen(eye, middle);
    }

    /// <summary>The next spot that the player sees from where his battle begins. The place's other posts have theirs.</summary>
    private static ConfigEnvironmentPositionRecord? DrawInSight(ConfigEnvironmentPosition? spots)
    {
        VSystem game = VSystem.instance;
        var scene = (ushort)game.curSceneID;
        ConfigPlayerPositionRecord? stand = ConfigManager.instance.configPlayerPos.GetConfigBySceneId(
            scene,
            game.GetPlayerPosIndex()
        );

        // Within two rounds every spot has had its turn.
        for (int left = 2 * (spots?.GetMaxNumberEnvironmentInScence(scene) ?? 0); left > 0; left--)
        {
            if (spots!.GetRadomPosition(scene) is { } spot && (stand == null || IsInSight(stand, spot.position)))
            {
                return spot;
            }
        }

        return null;
    }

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
