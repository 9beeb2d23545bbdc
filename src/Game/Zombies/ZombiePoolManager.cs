using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Net;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies;

/// <summary>
/// Where zombies come from and go back to. One serves the whole run, on the child of its name of the system object; zombies
/// live below it, and so do the things they throw.
/// </summary>
public sealed partial class ZombiePoolManager : Component
{
    /// <summary>The Eel has as many heads.</summary>
    private const int Missiles = 5;

    /// <summary>The template of each kind whose bodies were made ahead.</summary>
    private readonly Dictionary<ZombieModel, string> loaded = [];

    private static ObjectPool pool => ObjectPool.Named("Zombie");

    /// <summary>Everybody handed out and not yet back, in order: waiting, living, dying, and the bodies that lie about.</summary>
    public List<ZombieBase> zombiesSpawned { get; } = [];

    /// <summary>Makes bodies ahead, as many as the coming battle has out at once.</summary>
    /// <param name="checkAvailable">Only kinds that the battle asks for.</param>
    public void LoadZombiePrefabs(bool checkAvailable)
    {
        foreach (ZombieKind kind in ZombieKinds.All)
        {
            LoadZombiePrefab(kind, checkAvailable);
        }
    }

    /// <summary>Drops the bodies of kinds that the coming battle does without.</summary>
    public void ClearZombiePrefabs()
    {
        foreach (ZombieKind kind in ZombieKinds.All)
        {
            if (!Gameplay.instance.MayBring(kind) && loaded.Remove(kind.Model, out string? template))
            {
                pool.Forget(template);
            }
        }
    }

    /// <summary>
    /// A zombie at this place, set up from its row when asked to. Nothing when its kind or its row is unknown: the log tells,
    /// and the battle does without it.
    /// </summary>
    public SceneObject? SpawnZombieType(ZombieModel zombieType, int zombieId, Vector3 position, bool needInit, float biasHealth)
    {
        if (ZombieKinds.Of(zombieType) is not { } kind || TemplateOf(kind) is not { } template)
        {
            Log.Error($"Zombie {zombieId} cannot come: there is no body of the kind {zombieType}.");
            return null;
        }

        if (needInit && VSystem.instance.GetConfigZombie().GetZombieRecord(zombieId) == null)
        {
            Log.Error($"Zombie {zombieId} cannot come: the table of zombies has no such row.");
            return null;
        }

        if (Take(template) is not { } zombie)
        {
            return null;
        }

        zombie.Object.Position = position;
        if (needInit)
        {
            zombie.Init(zombieId, biasHealth);
            zombiesSpawned.Add(zombie);
        }

        return zombie.Object;
    }

    /// <summary>Takes one back. Nothing happens to what did not come from here.</summary>
    public void DeSpawnZombie(SceneObject transform)
    {
        if (pool.Owns(transform))
        {
            zombiesSpawned.Remove(transform.Get<ZombieBase>()!);
            pool.Despawn(transform);
        }
    }

    /// <summary>Takes everybody back at once, dead or alive.</summary>
    public void DeSpawnAllZombie()
    {
        zombiesSpawned.Clear();
        foreach (SceneObject body in pool.Busy.ToArray())
        {
            pool.Despawn(body);
        }
    }

    /// <summary>Destroys all that are out: a battle begins again.</summary>
    public void DeSpawnAll()
    {
        SceneObject[] bodies = [.. pool.Busy];
        DeSpawnAllZombie();
        foreach (SceneObject body in bodies)
        {
            body.DestroyNow();
        }
    }

    public void ClearPool()
    {
        zombiesSpawned.Clear();
        pool.Clear();
        loaded.Clear();
        ClearOther();
    }

    /// <summary>Destroys all but the dead who lie there, before the player's eyes.</summary>
    public void ClearAllButFallen()
    {
        zombiesSpawned.RemoveAll(static zombie => !zombie.IsLying);
        foreach (SceneObject body in pool.Busy.Except(zombiesSpawned.Select(static zombie => zombie.Object)).ToArray())
        {
            pool.Despawn(body);
        }

        pool.ForgetIdle();
        loaded.Clear();
        ClearOther();
    }

    /// <summary>Removes the poison that still flies or lies about.</summary>
    public void ClearOther()
    {
        foreach (SceneObject thrown in Object.Children.ToArray())
        {
            if (thrown.Name.Contains("Poison", StringComparison.Ordinal))
            {
                thrown.Get<OBThrowByZombie>()?.DestroyMe();
            }
        }
    }

    [LoadingStep(typeof(BattleLoading), 71, "Clear unused zombie prefabs")]
    private static void ClearUnused() => VSystem.instance.zombilePool.ClearZombiePrefabs();

    [LoadingStep(typeof(BattleLoading), 90, "Load zombie prefabs", Weight = 3)]
    private static void LoadNeeded() => VSystem.instance.zombilePool.LoadZombiePrefabs(true);

    [LoadingStep(typeof(MapLoading), 2, "Zombie Pool clear")]
    private static void ClearAll() => VSystem.instance.zombilePool.ClearPool();

    /// <summary>A kind that comes in a bundle has none until that has arrived.</summary>
    internal static string? TemplateOf(ZombieKind kind) =>
        kind.Bundle.Length > 0 ? BundleUtil.LoadRegionZombie(kind.Bundle, Path.GetFileName(kind.Path))
        : Templates.Has(kind.Path) ? kind.Path
        : null;

    private void LoadZombiePrefab(ZombieKind kind, bool checkAvailable)
    {
        if (
            loaded.ContainsKey(kind.Model)
            || (checkAvailable && !Gameplay.instance.MayBring(kind))
            || TemplateOf(kind) is not { } template
        )
        {
            return;
        }

        loaded[kind.Model] = template;
        if (kind.Throws.Length > 0)
        {
            EffectPoolManager.instance.InitEff(kind.Throws, Missiles);
        }

        var spawned = new List<SceneObject>();
        for (int i = 0; i < Math.Max(Gameplay.instance.MaxZombieSpawnInBattle(kind.Model), 1); i++)
        {
            if (Take(template) is { } zombie)
            {
                spawned.Add(zombie.Object);
            }
        }

        spawned.ForEach(body => pool.Despawn(body));
    }

    private ZombieBase? Take(string template)
    {
        if (pool.Spawn(template, Object) is not { } body)
        {
            return null;
        }

        if (body.Get<ZombieBase>() is not { } zombie)
        {
            Log.Error($"{template} is no zombie.");
            pool.Despawn(body);
            return null;
        }

        zombie.PrepareMeshes();
        return zombie;
    }
}
