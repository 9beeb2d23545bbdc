using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

/// <summary>From wave to wave, with a boss and without.</summary>
public sealed class WaveCourseTests : BattleFixture
{
    private static ZombieBase[] Living =>
        [
            .. System.zombilePool.zombiesSpawned.Where(zombie =>
                zombie.livingState == ZombieLivingState.ZOMBIE_LIVING && zombie.IsRunning
            ),
        ];

    [Theory]
    [InlineData("", 5f)]
    [InlineData(" !", 8f)]
    public void The_rest_begins_when_the_last_body_has_gone(string alert, float seconds)
    {
        WriteBattle(rest: 5f);
        WriteWaves($"1 1 1010 0 0 0.1 9 | 2 1 1010 0 0 0.1 9{alert}");
        Gameplay battle = Begin(1);
        ZombieBase first = Await(1)[0];
        first.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        Assert.True(Run.Current.StepUntil(() => battle.currWaveBattle == 1, 10f));
        Assert.True(first.isDespawned);
        float ended = Clock.Time;
        Assert.True(Run.Current.StepUntil(() => battle.currZombieActive > 0, 12f));
        Assert.InRange(Clock.Time - ended, seconds, seconds + 0.3f);
    }

    [Fact]
    public void Servants_come_in_fresh_bodies_also_from_waves_that_were_fought()
    {
        WriteBattle();
        WriteWaves("1 2 1010 0 0 0.1 9 | 2 1 1230 1 0 0.1 9 | 2 2 1010 0 0 0.1 9");
        Gameplay battle = Begin(2);
        Array.ForEach(Await(2), zombie => zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal));
        Await(3);
        System.boss!.SetSlowMotion(0f);
        for (int howl = 0; howl < 3; howl++)
        {
            battle.TrollCallServant();
            Run.Current.StepFor(1f);
            Assert.Same(System.boss, Assert.Single(Living));
            Assert.All(Await(3), zombie => Assert.False(zombie.isDeadAlready));
            Assert.Equal((howl % 2, 3), (battle.currWaveBattle, battle.currZombieActive));
        }
    }

    [Fact]
    public void The_completed_line_goes_before_the_next_wave()
    {
        WriteBattle();
        WriteWaves("1 1 1010 0 0 0.1 9 | 2 1 1010 0 0 0.1 9");
        Gameplay battle = Begin(1);
        Await(1);
        GuiWaveCompletedController line = GuiManager.instance.WaveCompletedController;
        GuiManager.instance.Show(line, 1);
        battle.StartRoutine(battle.EndGuiWaveCompleted(1f));
        Assert.True(line.guiEvent!.IsOpen);
        Run.Current.StepFor(1.1f);
        Assert.Equal((false, 1), (line.guiEvent.IsOpen, battle.currWaveBattle));
    }

    [Fact]
    public void Who_is_highlighted_stands_in_the_row_of_the_wave()
    {
        WriteBattle();
        WriteWaves("1 1 1010 0 0 0.1 9 | 1 1 1016 0 0 0.1 9 #00FF00 | 2 1 1010 0 0 0.1 9 #FF0000");
        Begin(1);
        ZombieBase[] first = Await(2);
        Assert.Equal(
            [(1010, default), (1016, new(0f, 1f, 0f))],
            first.Select(zombie => (zombie.zombieConfig.zombieId, GlowOf(zombie))).Order()
        );

        Array.ForEach(first, zombie => zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal));
        Assert.Equal(new(1f, 0f, 0f), GlowOf(Await(1)[0]));
    }

    private static (float R, float G, float B) GlowOf(ZombieBase zombie)
    {
        Color glow = Assert.Single(zombie.Object.GetAllBelow<SkinnedRenderer>().Select(skin => skin.Highlight).Distinct());
        return (glow.R, glow.G, glow.B);
    }

    private static ZombieBase[] Await(int count)
    {
        Assert.True(Run.Current.StepUntil(() => Living.Length == count, 20f), $"{Living.Length} instead of {count}");
        return Living;
    }
}
