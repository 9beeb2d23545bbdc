/*
 * Hands out what each finished shot has earned. ShotCounter gives up shots one at a time, and
 * CountShots judges each for accuracy and, unless a sniper ride is playing, for its kills.
 * StepShotsUnderWay takes only shots that are over, while EndShots takes the rest when the battle
 * ends. CheckMultiKill then feeds quests and achievements and pays in points or in cash, and
 * Celebrate shows the sum beside the crosshair.
 */
using System.Numerics;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Hud;

/// <summary>Rewards for killing several with one shot or one ability.</summary>
public sealed partial class MainUIEvent
{
    private static readonly Vector3 besideAim = new(0.63f, -0.1f, 0f);

    public ShotCounter ShotCounter { get; } = new();

    /// <summary>Rewards so many zombies killed at once.</summary>
    public void CheckMultiKill(int kills)
    {
        if (kills > 3)
        {
            // Whole fours count: 4 to 7 kills add 1, and 8 add 2.
            System.achievementManager._Counter(AchievementType.CountQuadraKill, kills / 4);
        }

        if (kills < 2)
        {
            return;
        }

        System.questManager.Counter(QuestType.MultiKillCount);
        System.eventQuestManager.Counter(EventQuestType.Multikill);
        player.countMultiMegaKill++;
        // World Ops pays in score and its tally counts the number of multi-kills; elsewhere the
        // tally sums the cash that AddCash returns.
        if (IsWorldOps)
        {
            int score = System.worldOpsManager.GetCurMultiKillScore();
            AddWorldOpsScore(score);
            BattleTally.Current.comboKillBonus++;
            Celebrate(ePopup.MultiKillWorldOps, score);
            return;
        }

        int cash = Battle.AddCash(VDefine.MULTI_KILL_CASH);
        BattleTally.Current.comboKillBonus += cash;
        Celebrate(ePopup.MultiKill, cash);
    }

    /// <summary>The battle is over: shots that are under way count for what they have hit by now.</summary>
    public void EndShots() => CountShots(hasToBeOver: false);

    private void StepShotsUnderWay() => CountShots(hasToBeOver: true);

    private void CountShots(bool hasToBeOver)
    {
        while (ShotCounter.Take(hasToBeOver) is { } shot)
        {
            // One bullet that struck nothing clears the flag, and no later shot here can set it
            // again. Blasts do not count against it.
            Battle.IsFullAccuracy &= shot.IsBlast || shot.HasStruck;
            // The shot has already left the counter, so during a ride its rewards are skipped here
            // for good, though its accuracy has counted.
            if (Battle.playingLastShotSniperStep != SniperBullet.NoRide)
            {
                continue;
            }

            CheckMultiKill(shot.Kills);
            if (!shot.IsBlast)
            {
                GetSocialManager.Instance.CaptureTriggerZombieDead(shot.Kills, shot.HeadShots, false);
                System.dailyQuestManager.Counter(DailyQuestType.MultiHeadshot, shot.HeadShots);
            }
        }
    }

    private void Celebrate(ePopup kind, int number) =>
        GuiManager.instance.shotPopupController.shotPopup?.CreateShotEffect(
            kind,
            targetPanel.Object.Position + besideAim,
            number
        );
}
