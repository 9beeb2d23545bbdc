/*
 * Plays single missions of the campaign and watches how zombies follow their scripted steps:
 * sleeping, walking to a target, running when hurt, escaping and leaping a hurdle. Begin enters a
 * mission, waits for its start and gives the player so much health that he outlasts the test.
 * Follow then clears away everybody else until a zombie with the wanted step appears, and Until
 * and UntilKilling step the run until a condition holds or the time is up. Distances are taken
 * from TargetPositionZombie by Away.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Battle;

/// <summary>The scripts and leaps of the Old Quay, with its own rows and in its own places.</summary>
public sealed class MissionScriptTests : CampaignBattle
{
    [Fact]
    public void Sleepers_stand_in_the_square_until_they_hear_shots()
    {
        Begin(1121);
        Run.Current.StepFor(2f);
        ZombieBase[] sleepers = [.. Living.Where(zombie => zombie.curBehavior == ZombieBehavior.Stand)];
        // Positions are copied as values, so the exact comparison two seconds later shows that
        // nobody has moved at all.
        Vector3[] places = [.. sleepers.Select(zombie => zombie.Object.Position)];
        Assert.Equal(6, sleepers.Length);
        Run.Current.StepFor(2f);
        Assert.Equal(places, sleepers.Select(zombie => zombie.Object.Position));
        Assert.All(sleepers, zombie => Assert.InRange(Away(zombie), 16f, 22f));
        // Each sleeper hears five shots without a step in between, and the change to Attack is
        // expected at once.
        for (int shot = 0; shot < 5; shot++)
        {
            Array.ForEach(sleepers, zombie => zombie.HearShot());
        }

        Assert.All(sleepers, zombie => Assert.Equal(ZombieBehavior.Attack, zombie.curBehavior));
        Until(() => sleepers.All(zombie => Away(zombie) < 5f));
    }

    [Theory]
    [InlineData(1106, "mill")]
    [InlineData(1105, "flank")]
    public void They_go_to_their_target_position_and_then_for_the_player(int mission, string script)
    {
        ZombieBase zombie = Follow(mission, step => step.Target.StartsWith(script, StringComparison.Ordinal));
        // Kept as a copy, because the zombie's own target may change once he goes for the player.
        Vector3 target = zombie.CurTargetPos;
        Until(() => Vector3.Distance(zombie.Object.Position, target) < 1.6f);
        Until(() => zombie.curBehavior == ZombieBehavior.Attack && Away(zombie) < 5f);
    }

    [Fact]
    public void A_stoker_runs_once_he_is_half_dead()
    {
        ZombieBase stoker = Follow(1109, step => step.Target == "Player");
        Run.Current.StepFor(1f);
        Assert.InRange(stoker.moveSpeed, 1f, 1.8f);
        // Half of his health is taken directly, without a hit. His speed must then rise from at
        // most 1.8 to over 2.3.
        stoker.curTotalHP = stoker.totalHP / 2;
        Until(() => stoker.moveSpeed > 2.3f && Away(stoker) < 3f);
    }

    [Fact]
    public void A_stray_escapes_and_its_wave_ends_without_it()
    {
        ZombieBase stray = Follow(1128, step => step.EndAction == (int)EndAction.Escape);
        int wave = Gameplay.instance.currWaveBattle;
        UntilKilling(() => stray.hasEscape, zombie => zombie != stray && Away(zombie) < 8f); // Beside him one may burst.
        // Now everybody in the street is killed at each poll; the wave must end although the stray
        // itself was not killed.
        UntilKilling(() => Gameplay.instance.currWaveBattle > wave, _ => true);
    }

    [Fact]
    public void A_mission_with_a_limit_is_lost_by_the_fifth_escape()
    {
        Begin(1306);
        // The player cannot die, so the battle is left to be lost by the escapes.
        System.isUseCheatPlayerImmortal = true;
        Until(
            () =>
            {
                // Those on their way to escape are spared, and the others are killed once they
                // come within 8 m.
                Living
                    .FindAll(zombie => zombie.curBehaviorDetail?.EndAction != (int)EndAction.Escape && Away(zombie) < 8f)
                    .ForEach(zombie => zombie.ReduceHPBySkill(AnimSkill.Fire, zombie.curTotalHP));
                return Gameplay.instance.IsDecided;
            },
            400f
        );
        Assert.Equal(
            (Gameplay.ZombiesEscaped, 0),
            (Gameplay.instance.LossReason, Gameplay.instance.challengeChecker!.failedParam)
        );
    }

    /// <summary>Shield carriers have no clip for it, and go round.</summary>
    [Theory]
    [InlineData(1102, 2, 1010, 4)]
    [InlineData(1105, 0, 1014, 2)]
    [InlineData(1102, 2, 1172, 0)]
    public void A_file_of_eight_gets_past_the_hurdle(int mission, int area, int id, int vaults)
    {
        // Written before Begin, so that the mission starts with this single row: eight zombies of
        // one kind from one area.
        Write(
            "ConfigMissionRegion_5.13",
            [
                string.Join('\t', new ConfigMission().ColumnNames),
                $"1\t{mission}\t1\t0\t{id}\t8\t{area}\t{(id == 1014 ? 3 : 1.7)}\t0\t9\t0.8\t0\t\t\t10\t0",
            ]
        );
        Begin(mission);
        // Sets, because a zombie stays in the same state or place for many frames and must be
        // counted once.
        HashSet<ZombieBase> leapt = [],
            past = [];
        Until(
            () =>
            {
                leapt.UnionWith(Living.Where(zombie => zombie.stateManager!.currentState == ZombieState.StepUpFenceAndJump));
                past.UnionWith(Living.Where(zombie => Away(zombie) < 6f));
                return past.Count == 8;
            },
            30f
        );
        // The wait ends only when all eight have been within 6 m. Of these, 4 of kind 1010 and 2
        // of kind 1014 have leapt, and none of kind 1172, the shield carriers.
        Assert.Equal(vaults, leapt.Count);
    }

    private static float Away(ZombieBase zombie) =>
        Vector3.Distance(zombie.Object.Position, TargetPositionZombie.instance.position);

    private static void Begin(int mission)
    {
        Enter(mission, plays: false);
        Until(() => System.isGameStarted);
        System.player!.maxHP = System.player.curHP = 100000;
    }

    /// <summary>Clears the street until the first comes who has such a step.</summary>
    private static ZombieBase Follow(int mission, Func<ConfigZombieBehaviorRecord, bool> isStep)
    {
        // A zombie without a current step has no details and is not wanted, so Follow kills him
        // like the others.
        bool IsWanted(ZombieBase zombie) => zombie.curBehaviorDetail is { } step && isStep(step);
        Begin(mission);
        UntilKilling(() => Living.Exists(IsWanted), zombie => !IsWanted(zombie));
        return Living.First(IsWanted);
    }

    /// <summary>
    /// The kills come before the condition in each poll, so it is judged on what they leave behind.
    /// FindAll returns a new list, which the deaths cannot disturb.
    /// </summary>
    private static void UntilKilling(Func<bool> condition, Predicate<ZombieBase> isInTheWay) =>
        Until(() =>
        {
            Living.FindAll(isInTheWay).ForEach(zombie => zombie.ReduceHPBySkill(AnimSkill.Fire, zombie.curTotalHP));
            return condition();
        });

    /// <summary>
    /// The arguments are evaluated in order, so the message lists the living as they are after the
    /// wait, with their behaviour, state and place.
    /// </summary>
    private static void Until(Func<bool> condition, float seconds = 60f) =>
        Assert.True(
            Run.Current.StepUntil(condition, seconds),
            string.Join(
                "\n",
                Living.Select(zombie => $"{zombie.curBehavior}, {zombie.stateManager?.currentState} at {zombie.Object.Position}")
            )
        );
}
