using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>Damage of the player that is no bullet: it reaches everybody around a point.</summary>
/// <param name="type">What it does to them.</param>
/// <param name="strength">The player's levels of it.</param>
public abstract class SpAb(Skill_Type type, Func<VSystem, SkillSpAbConfig> strength)
{
    protected readonly List<ZombieSkillAffect> zombiesAffected = [];

    private int usedInFrame = -1;

    /// <summary>It has struck so many.</summary>
    public event Action<int>? onfinishedUserSpAb;

    public Skill_Type skilltype => type;

    public SkillSpAbConfig fireSpABConfig { get; private set; } = new();

    /// <summary>An ability without damage is not offered. It costs no mana, and cools down within the frame.</summary>
    public bool IsReady => fireSpABConfig.totalDam != 0 && usedInFrame != Clock.Frame;

    public void Initialize() => fireSpABConfig = strength(VSystem.instance);

    public void BeginCooldown() => usedInFrame = Clock.Frame;

    /// <summary>Whom the last use reached, the nearest first.</summary>
    public IReadOnlyList<ZombieSkillAffect> GetListZombieAffected() => zombiesAffected;

    /// <param name="behitZombie">Whom it struck directly: he is reached wherever he stands.</param>
    public void OnFirstHit(Vector3 pointHit, ZombieBase? behitZombie = null)
    {
        FindZombies(behitZombie, pointHit);
        Strike(pointHit);
        onfinishedUserSpAb?.Invoke(zombiesAffected.Count);
    }

    protected abstract void Strike(Vector3 pointHit);

    /// <summary>By how much the ability's radius grows for this zombie.</summary>
    protected virtual float ReachOf(ZombieBase zombie) => 1;

    private void FindZombies(ZombieBase? behitZombie, Vector3 pointHit)
    {
        zombiesAffected.Clear();
        foreach (ZombieBase zombie in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (!zombie.Exists() || !zombie.IsInitialized() || zombie.isDead())
            {
                continue;
            }

            float distance = zombie == behitZombie ? 0 : Vector3.Distance(zombie.Object.Position, pointHit);
            if (distance < fireSpABConfig.areaOfEffect * ReachOf(zombie))
            {
                zombiesAffected.Add(new ZombieSkillAffect(distance, zombie));
            }
        }

        zombiesAffected.Sort(static (a, b) => a.distance.CompareTo(b.distance));
    }
}
