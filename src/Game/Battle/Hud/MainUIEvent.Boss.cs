/*
 * Draws the boss's name, health and armour from the enemy that System.boss holds, and leaves them
 * untouched while there is none. StepBoss does the work frame by frame: it rewrites the name only
 * for a new boss, and resizes the plate only when armour comes or goes. The health shown trails
 * the real health downwards but follows it upwards at once.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Hud;

/// <summary>The boss: health, and the armour that grows back.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>Share of the whole that the bar falls in a second.</summary>
    private const float BossFall = 0.5f;

    internal SceneObject boss = null!;
    internal Meter bossHP = null!,
        bossAP = null!;
    internal Label lbBossName = null!;
    internal Sprite bossPlate = null!;

    private float valueCurrentBossHeath;
    private ZombieBase? named;

    private void StepBoss()
    {
        if (System.boss.OrNone() is not { } enemy)
        {
            return;
        }

        if (named != enemy)
        {
            named = enemy;
            lbBossName.Text = VUtil.GetString(enemy.Kind.NameId);
        }

        bossAP.Value = ArmourOf(enemy);
        bool isArmoured = enemy.protector != null;
        if (bossAP.Object.Active != isArmoured)
        {
            bossAP.Object.Active = isArmoured;
            bossPlate.Rect = HudTemplate.BossPlate(boss, isArmoured);
        }

        ExplainArmour(enemy);
        // With 1000 in all, a drop from 1000 to 600 takes 0.8 seconds at 500 a second. A dead
        // boss's bar runs on to zero.
        if (valueCurrentBossHeath > (enemy.isDead() ? 0 : enemy.curTotalHP))
        {
            valueCurrentBossHeath -= BossFall * enemy.totalHP * Clock.Delta;
        }
        else if (!enemy.isDead())
        {
            valueCurrentBossHeath = enemy.curTotalHP;
        }

        // Math.Clamp throws if its upper bound is below the lower, hence the Max.
        valueCurrentBossHeath = Math.Clamp(valueCurrentBossHeath, 0f, Math.Max(0, enemy.totalHP));
        bossHP.Value = enemy.totalHP == 0 ? 0f : valueCurrentBossHeath / enemy.totalHP;
    }

    /// <summary>
    /// While the armour regenerates the meter shows the part of the cooldown already served: 0.25
    /// left gives 0.75.
    /// </summary>
    private static float ArmourOf(ZombieBase enemy) =>
        enemy.protector is not { } armour || enemy.isDead() ? 0f
        : armour.sm.IsCurrentState(ZombieBase.Protector.STATE_REGEN) ? 1f - armour.getKooldownPercent()
        : armour.getHpPercent();
}
