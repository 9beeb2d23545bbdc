/*
 * Fights short battles made of written rows to check how waves end, rest and follow each other,
 * with servants of a boss and highlighted zombies too. WriteBattle and WriteWaves come before
 * Begin, which builds the battle from them. A test then kills or removes zombies, waits with Await
 * for a number of Living ones, and reads currWaveBattle, which counts from 0. In a row stand wave,
 * number, zombie, entry, first delay, interval and cap, then perhaps an alert sign or a colour.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

/// <summary>From wave to wave, with a boss and without.</summary>
public sealed class WaveCourseTests : BattleFixture
{
    /// <summary>
    /// A fresh array at each call, so zombies may be killed while it is gone through. It does not
    /// look at isDeadAlready; whoever wants only those still standing must filter for that.
    /// </summary>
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
        // The index moves on only when the body is gone, which the next check confirms, and the
        // rest is timed from here.
        Assert.True(Run.Current.StepUntil(() => battle.currWaveBattle == 1, 10f));
        Assert.True(first.isDespawned);
        float ended = Clock.Time;
        Assert.True(Run.Current.StepUntil(() => battle.currZombieActive > 0, 12f));
        // The rest is 5 seconds, and an alert makes it 8. The next zombie may come up to 0.3
        // seconds late but not early.
        Assert.InRange(Clock.Time - ended, seconds, seconds + 0.3f);
    }

    /// <summary>Before anybody has come, while the first comes, or when he is there. The second area's come first.</summary>
    [Theory]
    [InlineData("taken out", 0f)]
    [InlineData("taken out", 1.02f)]
    [InlineData("taken out", 2f)]
    [InlineData("killed", 1.02f)]
    [InlineData("killed", 2f)]
    [InlineData("torn apart", 1.02f)]
    [InlineData("torn apart", 2f)]
    [InlineData("gone", 1.02f)]
    [InlineData("gone", 2f)]
    public void Whenever_one_is_lost_all_others_come_and_then_the_next_wave(string how, float after)
    {
        WriteBattle();
        // The first row sends four at 4, 4.5, 5 and 5.5 seconds, the second four at 1, 1.5, 2 and
        // 2.5. So 1.02 falls just after the first arrival, and the wave has eight in all.
        WriteWaves("1 4 1010 0 4 0.5 3 | 1 4 1010 1 1 0.5 3 | 2 1 1016 0 0 0.1 9");
        Gameplay battle = Begin(2);
        Run.Current.StepFor(after);
        ZombieBase? lost = System.zombilePool.zombiesSpawned.Find(zombie => zombie.isStartedAction || zombie.willStartAction);
        // Makes sure that the chosen moment is the intended one: nobody at 0 seconds, somebody at
        // the later ones.
        Assert.Equal(after > 0f, lost != null);
        switch (how)
        {
            case "taken out":
                // Names no zombie, unlike the other cases, so the battle itself settles whom it
                // loses.
                battle.RemoveZombie();
                break;
            case "killed":
                lost!.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
                break;
            case "torn apart":
                lost!.DeadImmediate(lost.Object.Position, ZombiePart.BodyBelow);
                break;
            default:
                lost!.ZombieDisappear();
                break;
        }

        int killed = 0;
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    ZombieBase[] standing = Array.FindAll(Living, zombie => !zombie.isDeadAlready);
                    // Each is counted and killed in the same check and is then dead already, so
                    // nobody counts twice. The killing must go on, because the cap of 3 holds back
                    // the rest until there is room.
                    killed += standing.Length;
                    Array.ForEach(standing, zombie => zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal));
                    return battle.currWaveBattle == 1;
                },
                60f
            ),
            $"{battle.currZombieActive} count as out, {battle.gamePlayWaves[0].remainZombie} as still to come."
        );
        // One of eight is lost, which leaves 7 to kill. All 8 remain when nobody had come yet, or
        // when one was taken out at 1.02 seconds, while the first was still coming.
        Assert.Equal(lost == null || (how == "taken out" && after < 2f) ? 8 : 7, killed); // Who still comes stays.
    }

    [Fact]
    public void Servants_come_in_fresh_bodies_also_from_waves_that_were_fought()
    {
        WriteBattle();
        WriteWaves("1 2 1010 0 0 0.1 9 | 2 1 1230 1 0 0.1 9 | 2 2 1010 0 0 0.1 9");
        Gameplay battle = Begin(2);
        Array.ForEach(Await(2), zombie => zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal));
        Await(3);
        // Holds the boss still, so that the calls come from the loop alone.
        System.boss!.SetSlowMotion(0f);
        for (int howl = 0; howl < 3; howl++)
        {
            battle.TrollCallServant();
            Run.Current.StepFor(1f);
            Assert.Same(System.boss, Assert.Single(Living));
            Assert.All(Await(3), zombie => Assert.False(zombie.isDeadAlready));
            // The three howls give index 0, 1 and 0, so the calls take turns between the two
            // waves. The count stays at 3, the boss and two servants, and he is not called a
            // second time.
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
        // The one zombie still lives, so it is this routine, and no kill, that closes the line and
        // moves to the next wave.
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
        // Sorted by zombie number first, so the order of arrival does not matter. A row without a
        // colour gives no glow.
        Assert.Equal(
            [(1010, default), (1016, new(0f, 1f, 0f))],
            first.Select(zombie => (zombie.zombieConfig.zombieId, GlowOf(zombie))).Order()
        );

        Array.ForEach(first, zombie => zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal));
        Assert.Equal(new(1f, 0f, 0f), GlowOf(Await(1)[0]));
    }

    private static (float R, float G, float B) GlowOf(ZombieBase zombie)
    {
        // Every skin of the body must have the same highlight. Two different ones fail here, and
        // so does a body without a skin.
        Color glow = Assert.Single(zombie.Object.GetAllBelow<SkinnedRenderer>().Select(skin => skin.Highlight).Distinct());
        return (glow.R, glow.G, glow.B);
    }

    /// <summary>
    /// Waits for exactly this number, not for at least as many. No step lies between the check and
    /// the return, so the array has that length.
    /// </summary>
    private static ZombieBase[] Await(int count)
    {
        Assert.True(Run.Current.StepUntil(() => Living.Length == count, 20f), $"{Living.Length} instead of {count}");
        return Living;
    }
}
