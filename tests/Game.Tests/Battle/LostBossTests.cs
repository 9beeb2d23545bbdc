/*
 * Fights a small battle of two written waves whose second row names area 7, while the place has
 * one area or none. Every zombie that can be hurt is killed at each poll, so the battle should be
 * decided within 60 seconds. With one area the boss comes, the battle is won and a warning is
 * logged; with none he stays away, it is lost and an error is logged.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>A boss whose gate the place does not have: an error is logged, and the battle still ends.</summary>
public sealed class LostBossTests : BattleFixture
{
    /// <param name="areas">With none at all he cannot come; with others he takes one of them.</param>
    [Theory]
    [InlineData(1, true, "should come from area 7")]
    [InlineData(0, false, "no way in")]
    public void The_battle_ends_without_his_gate(int areas, bool comes, string told)
    {
        // The battle and its waves are written before Begin, which starts with them.
        WriteBattle();
        WriteWaves("1 1 1016 0 0 0.1 9 | 2 1 1230 7 0 0.1 9");
        Gameplay battle = Begin(areas);
        bool hasCome = false;
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    // Walks a copy, because killing may change the list of spawned zombies.
                    foreach (
                        ZombieBase zombie in System
                            .zombilePool.zombiesSpawned.Where(zombie =>
                                zombie is { livingState: ZombieLivingState.ZOMBIE_LIVING, isDeadAlready: false }
                                && !zombie.isImmune()
                            )
                            .ToArray()
                    )
                    {
                        // Noted before the kill and kept from then on, since the boss is gone
                        // again by the time the battle is decided.
                        hasCome |= zombie is ZombieChief;
                        zombie.Dead(ZombiePart.BodyBelow, AnimSkill.None, AnimStrength.Normal);
                    }

                    return battle.IsDecided;
                },
                60f
            ),
            $"wave {battle.currWaveBattle}, {battle.currZombieActive} about"
        );
        Assert.Equal((comes ? Gameplay.Outcome.Won : Gameplay.Outcome.Lost, comes), (battle.Result, hasCome));
        if (comes)
        {
            Assert.Contains(TestLog.Warnings, text => text.Contains(told));
        }
        else
        {
            // An error is announced to the log as expected, whereas the warning above is looked up
            // among those collected.
            TestLog.ExpectError(told);
        }
    }
}
