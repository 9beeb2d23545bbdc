using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies;

/// <summary>Where zombies come from and go back to. One serves the whole run, on the child of its name of the object "System".</summary>
public sealed partial class ZombiePoolManager : Component
{
    /// <summary>Everybody handed out and not yet back, in order: living, dying, and the bodies that lie about.</summary>
    public List<ZombieBase> zombiesSpawned { get; } = [];

    /// <summary>Makes the templates that the battle needs.</summary>
    public void LoadZombiePrefabs(bool checkAvailable)
    {
    }

    public void ClearZombiePrefabs()
    {
    }

    /// <summary>A zombie at this place, or nothing when its kind or its id is unknown: then the log tells.</summary>
    public SceneObject? SpawnZombieType(ZombieModel zombieType, int zombieId, Vector3 position, bool needInit, float biasHealth) => null;

    public void DeSpawnZombie(SceneObject transform)
    {
    }

    /// <summary>Destroys all that are out.</summary>
    public void DeSpawnAll()
    {
    }

    public void ClearPool()
    {
    }

    public int NumOfActiveZombie() => 0;

    public bool IsZombieNearThisPos(Vector3 pos, float distance) => false;

    public void ZombieHearShot()
    {
    }

    public void AllZombiesAngry()
    {
    }

    public void KillAllActiveZombies()
    {
    }

    /// <summary>Called by all whose hit geometry changes.</summary>
    public void CacheActiveColliders()
    {
    }

    public List<FastCollider> GetActiveFastColliders() => [];

    /// <summary>The parts that a lightning strikes one after another. The list is used again.</summary>
    public List<ZombiePartDetectOnHit> GetListColliderLighting(ZombiePartDetectOnHit firstHit, int numberHit, float distance) => [];
}
