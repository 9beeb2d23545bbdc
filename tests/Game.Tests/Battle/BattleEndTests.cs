/*
 * Runs short battles under different goals, plays a scripted list of events into each and checks
 * that exactly one outcome is reported. Every case writes its own battle, wave and challenge
 * tables, waits until all three zombies are out, and then hands the words to Happen one at a time.
 * The outcomes come from the Ended event and are compared as text.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

/// <summary>A battle ends once, whatever happens together.</summary>
public sealed class BattleEndTests : BattleFixture
{
    /// <summary>
    /// These are the ids of the challenge rows written in the test; the battle is given one of them
    /// as its goal.
    /// </summary>
    private const int ClearTheMap = 1,
        HoldOut = 91,
        OnlyTwo = 92,
        NobodyEscapes = 93,
        Stokers = 94;

    [Theory]
    [InlineData(ClearTheMap, "kill kill kill", "Won")]
    [InlineData(ClearTheMap, "kill kill", "Open")]
    [InlineData(OnlyTwo, "kill kill", "Won")]
    [InlineData(Stokers, "kill kill", "Open")]
    [InlineData(HoldOut, "wait", "Won Survive")]
    [InlineData(NobodyEscapes, "escape", "Open")]
    [InlineData(NobodyEscapes, "escape escape", "Lost ZombieEscape")]
    [InlineData(ClearTheMap, "lose kill kill kill", "Lost VictimDead")] // The last of them burns on after the loss.
    [InlineData(ClearTheMap, "kill kill kill lose", "Won")]
    [InlineData(OnlyTwo, "kill kill lose", "Won")]
    [InlineData(HoldOut, "lose wait", "Lost VictimDead")]
    public void The_first_outcome_stands(int goal, string events, string end)
    {
        WriteBattle(goal);
        // Three zombies of kind 1016 come, so three kills clear the map. The Stokers goal asks for
        // 14, and two kills of these leave it open.
        WriteWaves("1 3 1016 0 0 0.1 9");
        Write(
            "ConfigChallengeMission",
            "ID\tchallengetype\tcount\tzombie\tnpcid\tfailedcondition\tfailedconditionparam",
            "1\t1\t0\t0\t0\t0\t0",
            $"{HoldOut}\t2\t5\t0\t0\t0\t0",
            $"{OnlyTwo}\t4\t2\t0\t0\t0\t0",
            $"{NobodyEscapes}\t1\t0\t0\t0\t1\t2",
            $"{Stokers}\t3\t1\t14\t0\t0\t0"
        );
        Gameplay battle = Begin(areas: 1);
        List<string> ends = [];
        // Every call is recorded, so a second outcome would show after a comma and fail the
        // comparison. A win without a reason leaves a trailing blank, which is trimmed.
        battle.Ended += (outcome, reason) => ends.Add($"{outcome} {reason}".TrimEnd());
        Run.Current.StepUntil(() => battle.currZombieActive == 3, 20f);
        foreach (string what in events.Split(' '))
        {
            Happen(battle, what);
            Run.Current.StepFor(1f);
        }

        // Twelve more seconds give a late outcome, such as one from a zombie that is still
        // burning, time to show up.
        Run.Current.StepFor(12f);
        Assert.Equal(end, ends.Count == 0 ? "Open" : string.Join(", ", ends));
        Assert.Equal(end.StartsWith("Won", StringComparison.Ordinal), System.isWin);
    }

    private static void Happen(Gameplay battle, string what)
    {
        switch (what)
        {
            case "kill":
                // The first zombie not yet dead is taken. First throws when none is left, so a
                // case can hold at most three kills.
                ZombieBase next = battle
                    .gamePlayWaves[0]
                    .zombieList.Select(slot => slot.zombieBase!)
                    .First(zombie => !zombie.isDeadAlready);
                next.Dead(ZombiePart.BodyBelow, AnimSkill.None, AnimStrength.Normal);
                break;
            case "escape":
                battle.ZombieEscape();
                break;
            case "lose":
                battle.Lose("VictimDead");
                break;
            case "wait":
                // Six seconds outlast the count of 5 in the HoldOut row.
                Run.Current.StepFor(6f);
                break;
        }
    }
}
