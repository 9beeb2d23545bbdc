/*
 * Puts the battle's goal into words and keeps them up to date. UpdateChallengeStatus boils the
 * current challenge down to one number and has Describe write the label only when the type or that
 * number changes. ShowOpening borrows the label's text for the large opening lines, so the label
 * should be filled before it is called. ShowLargeWave uses the same lines for an alert.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Hud;

/// <summary>What the battle asks for, in words.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>The last seconds of a match flash.</summary>
    private const float LastSeconds = 10f;

    /// <summary>
    /// Ids for VUtil.GetString: the heading over the seconds of a Survive goal, the second one in
    /// battles against other players.
    /// </summary>
    private const int HoldOut = 5329,
        TimeLeft = 10546;

    internal Label ChallengeObjective = null!;
    internal TweenColor objectiveFlash = null!;
    internal OpeningLines opening = null!;

    /// <summary>
    /// The goal the label was last written for. It spares building the same text again.
    /// </summary>
    private (ChallengeType Type, int Count) shownGoal;

    /// <summary>
    /// Without an argument the battle's current challenge is used; if there is none either, the
    /// label stays as it is.
    /// </summary>
    public void UpdateChallengeStatus(ChallengeChecker? status = null)
    {
        status ??= Battle.GetCurChallenge();
        if (status == null)
        {
            return;
        }

        // Survive gives whole seconds and kills by type count upwards, but the rest count down: a
        // target of 20 with 5 killed gives 15.
        int count = status.challengeType switch
        {
            ChallengeType.Survive => (int)status.SurviveTime,
            ChallengeType.KillZombieByType => status.KillZombieByType,
            _ => (int)(status.CountTarget - status.KillZombie),
        };
        if (shownGoal != (status.challengeType, count))
        {
            shownGoal = (status.challengeType, count);
            // Describe returns null for a goal without words, and the label then keeps its text.
            ChallengeObjective.Text = Describe(status, count) ?? ChallengeObjective.Text;
        }

        // The comparison with LastSeconds is made first, so this holds only when the flash is not
        // what the time demands. It switches once on crossing 10 seconds, and the tween is not
        // rewound at each update.
        if (
            status.challengeType == ChallengeType.Survive
            && RegionKind == RegionMissionType.PvP
            && objectiveFlash.On != status.SurviveTime <= LastSeconds
        )
        {
            objectiveFlash.ResetToBeginning();
            objectiveFlash.On = !objectiveFlash.On;
        }
    }

    /// <summary>The battle's place and its goal, in large letters for a moment.</summary>
    public void ShowOpening()
    {
        // Endless and AR battles borrow the record of the first map mission, whose place and goal are not theirs.
        string place = System.missiontype switch
        {
            MissionType.Endless => PlaceName(VSystem.EndlessPosition),
            MissionType.AR => Ui.UiScreen.Say("Room sweep"),
            _ => PlaceName(Battle.currBattle?.idPosition ?? 0),
        };
        // The first match wins, so the mission types go before the broader tests for World Ops and
        // PvP. World Ops needs worldOpsMaxScore, which SetUpWorldOps reads. The last case falls
        // back to a general text when the label is empty.
        string goal = System.missiontype switch
        {
            MissionType.Endless or MissionType.AR => Ui.UiScreen.Say("Hold out as long as you can"),
            MissionType.CrossbowEventTrialTarget => LazyEventController.GetMiniGameName(MiniEventGameplay.ShotTarget),
            MissionType.CrossbowEventTrialBullseye => LazyEventController.GetMiniGameName(MiniEventGameplay.ShotBullEye),
            _ when IsWorldOps => Ui.UiScreen.Pair(Ui.UiScreen.Say("Score for a better chest"), worldOpsMaxScore),
            _ when System.isInPvpBattle() => Ui.UiScreen.Say("Score the most points before time runs out"),
            _ => ChallengeObjective.Text.Length > 0 ? ChallengeObjective.Text : VUtil.GetString(5317),
        };
        // Describe may break a goal into two lines; here it has to fit on one.
        opening.Show(place, goal.Replace('\n', ' '), Battle.victims.Exists());
    }

    /// <summary>What an alert is about, below it.</summary>
    public void ShowLargeWave()
    {
        // Goes first because the wave label is read right after it.
        ShowWave();
        opening.Show(lbWave.Text, Ui.UiScreen.Say("A large wave is coming"), Battle.victims.Exists());
    }

    /// <summary>
    /// An id the table does not know gives an empty name, not an error.
    /// </summary>
    private static string PlaceName(byte id) =>
        ConfigManager.instance.configPosition.GetConfigByID(id) is { } position ? VUtil.GetString(position.nameIDAtPos) : "";

    /// <summary>Nothing for a goal that needs no words.</summary>
    private static string? Describe(ChallengeChecker goal, int count) =>
        goal.challengeType switch
        {
            ChallengeType.ClearTheMap when System.missiontype == MissionType.Sniper => VUtil.GetString(5317),
            ChallengeType.Survive =>
                $"{VUtil.GetString(System.isInPvpBattle() ? TimeLeft : HoldOut)}\n{VUtil.SecondToShortString(count)}",
            ChallengeType.KillZombieByType =>
                $"{VUtil.GetString(5328)}\n{Ui.UiScreen.Pair(VUtil.GetString(ZombieBase.GetStringNameId(goal.killZombieType)), $"{count}/{(int)goal.CountTarget}")}",
            ChallengeType.KillAnyZombie => With(2101, count),
            ChallengeType.FindAndKill => With(5501, count),
            ChallengeType.Protect => With(5500, VictimName(goal.npcid)),
            ChallengeType.KillZombieAsMostAsPossible => VUtil.GetString(5604),
            _ => null,
        };

    /// <summary>
    /// The text must carry a {0}, where the part is put in.
    /// </summary>
    private static string With(int text, object part) => string.Format(CultureInfo.InvariantCulture, VUtil.GetString(text), part);

    /// <summary>
    /// Two steps: the id leads to a place on the map, and that to the victim who stands there. If
    /// either record is missing, the name is empty.
    /// </summary>
    private static string VictimName(int npc)
    {
        ConfigManager tables = ConfigManager.instance;
        return
            tables.configVictimOnMap.GetRecordById(npc) is { } place
            && tables.configVictim.GetRecordById(place.VictimId) is { } victim
            ? VUtil.GetString(victim.NameDisplayId)
            : "";
    }
}
