using System.Numerics;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>Fire: grenades, tanks, zombies that burst, and the fire ball.</summary>
public sealed class SpAbArea(Skill_Type type, Func<VSystem, SkillSpAbConfig> strength) : SpAb(type, strength)
{
    private const int ImpactStep = 3;

    /// <summary>The fire that it leaves on the ground is seen.</summary>
    public bool ShowsImpact { get; set; } = true;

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

        ConfigSkillSpAbEff effects = ConfigManager.instance.configSkillSpAbEff;
        if (ShowsImpact && effects.count > 0 && effects.GetSkillSpAbEff((int)skilltype, ImpactStep) is { Length: > 0 } impact)
        {
            Fx.EffectPoolManager.instance.SpawnEff(impact)?.Position = GroundLevel.Below(pointHit);
        }
    }

    protected override float ReachOf(ZombieBase zombie) => zombie.BlastReach;
}
