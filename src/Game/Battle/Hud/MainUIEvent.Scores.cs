/*
 * Keeps the score and the clock of battles for points. SetUpWorldOps and SetUpTrials choose which
 * labels show and start the score at zero, and the two Add methods raise it and write it out.
 * World Ops ends through Battle.Win, either when AddWorldOpsScore reaches the maximum or when
 * StepWorldOps runs out of time. The trials only count here.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Hud;

/// <summary>Battles for points: World Ops, against the clock, and the crossbow's trials.</summary>
public sealed partial class MainUIEvent
{
    private const int YourScore = 5592;

    internal SceneObject goSpecialWeaponChallengeScore = null!;
    internal Label lbSpecialWeaponChallengeScore = null!,
        lbWorldOpsTime = null!;
    internal Sprite SpecialWeaponChallengeScoreIcon = null!;

    public int specialWeaponChallengeScore,
        worldOpsScore,
        worldOpsMaxScore;
    public float worldOpsTimeRemaining;

    private string yourscore = "";
    /// <summary>
    /// Starts at a value no clock shows, so the first step writes the time.
    /// </summary>
    private int shownSeconds = -1;

    private static bool IsBattleRunning => System.isGameStarted && !System.isGameEnded;

    public void AddWorldOpsScore(int score)
    {
        worldOpsScore += score;
        lbSpecialWeaponChallengeScore.Text = $"{worldOpsScore}/{worldOpsMaxScore}";
        // Checked at each call, even when nothing is added, so the maximum has to be known before
        // the first one.
        if (worldOpsScore >= worldOpsMaxScore)
        {
            Battle.Win("");
        }
    }

    public void AddSpecialWeaponTrialScore(int score)
    {
        // Looked up at the first score and then kept.
        yourscore = yourscore.Length > 0 ? yourscore : VUtil.GetString(YourScore);
        specialWeaponChallengeScore += score;
        Label words = lbSpecialWeaponChallengeScore;
        words.Text = $"{yourscore} {specialWeaponChallengeScore}";

        // Words and icon stand in the middle together.
        float icon = SpecialWeaponChallengeScoreIcon.Width,
            x = -icon / 2f;
        // The words move left by half the icon's width. With an icon 40 wide and a text of 100,
        // they stand at -20 and the icon at 54, which leaves a gap of 4 between them.
        words.Object.LocalPosition = new Vector3(x, words.Object.LocalPosition.Y, 0f);
        SpecialWeaponChallengeScoreIcon.Object.LocalPosition = new Vector3(
            x + words.TextWidth / 2f + icon / 2f + 4f,
            words.Object.LocalPosition.Y,
            0f
        );
    }

    private void SetUpWorldOps()
    {
        // The bullseye trial is not among these: SetUpTrials prepares it too, but its score stays
        // hidden.
        bool hasScore =
            IsWorldOps || System.missiontype is MissionType.CrossbowEventTrialTarget or MissionType.CrossbowEventTrialZombie;
        goSpecialWeaponChallengeScore.Active = hasScore;
        SpecialWeaponChallengeScoreIcon.Object.Active = hasScore && !IsWorldOps;
        lbWorldOpsTime.Object.Active = IsWorldOps;
        worldOpsScore = 0;
        if (IsWorldOps)
        {
            // Has to come before AddWorldOpsScore(0), which writes the label: against a maximum
            // still at zero, 0 points would win at once.
            worldOpsMaxScore = System.worldOpsManager.GetCurMaxScore();
            worldOpsTimeRemaining = System.worldOpsManager.GetCurBattleTime();
            AddWorldOpsScore(0);
            ShowMods();
        }
    }

    private void SetUpTrials()
    {
        if (
            System.missiontype
            is not (
                MissionType.CrossbowEventTrialTarget
                or MissionType.CrossbowEventTrialZombie
                or MissionType.CrossbowEventTrialBullseye
            )
        )
        {
            return;
        }

        if (System.missiontype == MissionType.CrossbowEventTrialZombie)
        {
            // Only this trial moves the score to the centre.
            HudTemplate.CentreScore(this);
        }

        SpecialWeaponChallengeScoreIcon.SpriteName = Art.Interface.Icons.SpriteName("crossbowScore");
        specialWeaponChallengeScore = 0;
        // Adding nothing writes the label and lays out words and icon.
        AddSpecialWeaponTrialScore(0);
        // All three trials are played without aid kits and grenades.
        btnAidKit.Active = btnGrenades.Active = false;
    }

    private void StepWorldOps()
    {
        // Who has fallen may think in peace whether to get up.
        if (!IsWorldOps || !IsBattleRunning || Battle.IsDecided || player.AlreadyDead())
        {
            return;
        }

        worldOpsTimeRemaining -= Clock.Delta;
        // Fractions are cut off and the label stops at zero: 125.9 seconds show as 2 minutes and 5
        // seconds.
        int seconds = Math.Max(0, (int)worldOpsTimeRemaining);
        if (seconds != shownSeconds)
        {
            shownSeconds = seconds;
            lbWorldOpsTime.Text = $"{PairOf(seconds / 60)}:{PairOf(seconds % 60)}";
        }

        // Tests the exact time, not the label, which already reads zero during the last second.
        // Running out counts as a win too, whatever the score, and hands on its own reason.
        if (worldOpsTimeRemaining < 0f)
        {
            Battle.Win("missionOverTime");
        }
    }
}
