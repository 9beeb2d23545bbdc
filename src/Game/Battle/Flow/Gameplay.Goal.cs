/*
 * Holds the goal in one ChallengeChecker and calls Win or Lose once it is decided.
 * SetupChallengeChecker has to create it; until then the rest does nothing. Kills arrive from
 * ReallyDead through CountForGoal, escapes through ZombieEscape, and Step lets the time run
 * through UpdateChallengeObjective.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>The goal of the battle, and what loses it.</summary>
public sealed partial class Gameplay
{
    public ChallengeChecker? challengeChecker { get; private set; }

    public ChallengeChecker? GetCurChallenge() => challengeChecker;

    /// <summary>Sets the goal; 0 takes that of the chosen challenge. A goal that is not in the table asks to clear the place.</summary>
    public void SetupChallengeChecker(ushort challengeid)
    {
        // Replaced before the table is asked, so an unknown id leaves a blank goal and not the
        // previous one.
        challengeChecker = new ChallengeChecker();
        int id = challengeid == 0 ? game.GetCurChallenge()?.challengeid ?? 0 : challengeid;
        if (tables.configChallengeMission.GetConfigByID(id) is not { } row)
        {
            return;
        }

        challengeChecker.Init(row, isPvP());
        if (challengeChecker.challengeType == ChallengeType.Protect)
        {
            InitVictimData(challengeChecker.npcid);
        }
    }

    /// <summary>A zombie got away.</summary>
    public void ZombieEscape()
    {
        if (challengeChecker is { failedCondition: ChallengeFailedCondtion.ZombieEscape } goal)
        {
            // Counts the escapes still allowed. From 2, the second escape brings it to 0, and the
            // next UpdateChallengeObjective loses the battle.
            goal.failedParam--;
        }
    }

    /// <summary>Every frame: clocks run out and limits are passed.</summary>
    public void UpdateChallengeObjective()
    {
        if (challengeChecker is not { } goal)
        {
            return;
        }

        // Between players the clock runs until the battle is won; otherwise only for a survival
        // goal, and only while a living player exists.
        if (goal.isPvP ? !game.isWin : goal.challengeType == ChallengeType.Survive && game.player?.isDead() == false)
        {
            CountDown(goal);
        }

        if (goal is { failedCondition: ChallengeFailedCondtion.ZombieEscape, failedParam: <= 0 } && !showlosegame)
        {
            Lose(ZombiesEscaped);
        }
    }

    private void ReadChallengeMode()
    {
        ChallengeBiasHealth = game.GetCurChallengeBiasHealth();
        SetupChallengeChecker(0);
        hud?.UpdateChallengeStatus();
    }

    private void CountDown(ChallengeChecker goal)
    {
        // Between players the win comes here, one call after the clock ran out. Otherwise it came
        // below in the call that crossed zero: 0.01 left less a frame of 0.02 wins at once, and
        // later calls stop here.
        if (goal.SurviveTime <= 0f)
        {
            if (goal.isPvP)
            {
                Win("Survive");
            }

            return;
        }

        goal.SurviveTime -= Clock.Delta;
        hud?.UpdateChallengeStatus();
        if (goal.SurviveTime <= 0f && !goal.isPvP)
        {
            Win("Survive");
        }
    }

    private void CountForGoal(ZombieBase zombie)
    {
        // Count stands last because it changes the goal: kills outside a challenge must not reach
        // it.
        if (
            challengeChecker is not { } goal
            || !(UseChallenge || game.missiontype == MissionType.Challenge)
            || !goal.Count(zombie)
        )
        {
            return;
        }

        hud?.UpdateChallengeStatus();
        if (goal.IsReached)
        {
            Win("");
        }
    }
}
