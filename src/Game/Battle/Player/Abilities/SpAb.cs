using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>A zombie that an ability reaches, and how far it stood from the middle.</summary>
public readonly record struct ZombieSkillAffect(float distance, ZombieBase zombie);

/// <summary>Damage of the player that is no bullet: it reaches everybody around a point.</summary>
/// <param name="type">What it does to them.</param>
/// <param name="strength">The player's levels of it.</param>
public abstract class SpAb(Skill_Type type, Func<VSystem, SkillSpAbConfig> strength)
{
    protected readonly List<ZombieSkillAffect> zombiesAffected = [];

    public Skill_Type skilltype => type;

    public SkillSpAbConfig fireSpABConfig { get; private set; } = new();

    /// <summary>It has struck so many.</summary>
    public event Action<int>? onfinishedUserSpAb;

    public void Initialize() => fireSpABConfig = strength(VSystem.instance);

    /// <summary>Whom the last use reached.</summary>
    public IReadOnlyList<ZombieSkillAffect> GetListZombieAffected() => zombiesAffected;

    public void OnFirstHit(Vector3 pointHit)
    {
        FindZombies(pointHit);
        Strike(pointHit);
        onfinishedUserSpAb?.Invoke(zombiesAffected.Count);
    }

    protected abstract void Strike(Vector3 pointHit);

    /// <summary>Where a zombie stands, and how much of him there is to be reached.</summary>
    protected abstract (Vector3 Place, float Reach) Measure(ZombieBase zombie);

    private void FindZombies(Vector3 pointHit)
    {
        zombiesAffected.Clear();
        foreach (ZombieBase zombie in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (!zombie.Exists() || !zombie.IsInitialized() || zombie.isDead() || zombie.isDeadAlready)
            {
                continue;
            }

            (Vector3 place, float reach) = Measure(zombie);
            float distance = Vector3.Distance(place, pointHit);
            if (distance < fireSpABConfig.areaOfEffect * reach)
            {
                zombiesAffected.Add(new ZombieSkillAffect(distance, zombie));
            }
        }

        zombiesAffected.Sort(static (a, b) => a.distance.CompareTo(b.distance));
    }
}

/// <summary>Fire: grenades, tanks, and zombies that burst.</summary>
public sealed class SpAbArea(Skill_Type type, Func<VSystem, SkillSpAbConfig> strength) : SpAb(type, strength)
{
    protected override void Strike(Vector3 pointHit)
    {
        // Only the nearest are thrown about: flying bodies cost time.
        int thrown = DeviceInfo.instance.performanceLevel switch
        {
            PerformanceLevel.High => 3,
            PerformanceLevel.Medium => 1,
            _ => 0,
        };
        for (int i = 0; i < zombiesAffected.Count; i++)
        {
            zombiesAffected[i].zombie.zombieSbApEffControl?.InitializeSpAb(fireSpABConfig, pointHit, skilltype, i < thrown, 0);
        }

        string impact =
            ConfigManager.instance.configSkillSpAbEff.count > 0
                ? ConfigManager.instance.configSkillSpAbEff.GetSkillSpAbEff((int)skilltype, 3)
                : "";
        if (impact.Length > 0 && Fx.EffectPoolManager.instance.SpawnEff(impact) is { } effect)
        {
            effect.Position = pointHit;
        }
    }

    protected override (Vector3 Place, float Reach) Measure(ZombieBase zombie) => (zombie.Object.Position, zombie.BlastReach);
}

/// <summary>Frost bursts out and holds everybody.</summary>
public sealed class SpAbIce() : SpAb(Skill_Type.Ice, game => game.GetTotalIceSkill())
{
    protected override void Strike(Vector3 pointHit)
    {
        foreach (ZombieSkillAffect reached in zombiesAffected)
        {
            reached.zombie.zombieSbApEffControl?.InitializeSpAb(fireSpABConfig, pointHit, Skill_Type.Ice, true, 0);
        }
    }

    protected override (Vector3 Place, float Reach) Measure(ZombieBase zombie) => (zombie.Object.Position, 1);
}
