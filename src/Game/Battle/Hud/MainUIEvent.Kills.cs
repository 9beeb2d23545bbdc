using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Hud;

/// <summary>Rewards for killing several with one shot or one ability.</summary>
public sealed partial class MainUIEvent
{
    private const float SecondsToDie = 0.2f;

    private static readonly Vector3 besideAim = new(0.63f, -0.1f, 0f);

    /// <summary>The frames in which the kills of the last shot and of the last ability are counted.</summary>
    public int countFrameCheckShot,
        countFrameCheckSkill;

    /// <summary>Rewards so many zombies killed at once.</summary>
    public void CheckMultiKill(int kills)
    {
        if (kills > 3)
        {
            System.achievementManager._Counter(AchievementType.CountQuadraKill, kills / 4);
        }

        if (kills < 2)
        {
            return;
        }

        System.questManager.Counter(QuestType.MultiKillCount);
        System.eventQuestManager.Counter(EventQuestType.Multikill);
        player.countMultiMegaKill++;
        if (IsWorldOps)
        {
            int score = System.worldOpsManager.GetCurMultiKillScore();
            AddWorldOpsScore(score);
            BattleTally.Current.comboKillBonus++;
            Celebrate(ePopup.MultiKillWorldOps, score);
            return;
        }

        Battle.AddTotalReward(
            new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = VDefine.MULTI_KILL_CASH }
        );
        BattleTally.Current.comboKillBonus += VDefine.MULTI_KILL_CASH;
        Celebrate(ePopup.MultiKill, VDefine.MULTI_KILL_CASH);
    }

    private void UpdateCheckZombieDeadAtOneShot()
    {
        if (Clock.Frame == countFrameCheckShot)
        {
            StartRoutine(CheckZombieDeadAtOneShot());
        }
    }

    private void UpdateCheckZombieDeadAtOneSkill()
    {
        if (Clock.Frame == countFrameCheckSkill)
        {
            CheckMultiKill(Battle.CountZBDeadAtOneSkill);
            Battle.CountZBDeadAtOneSkill = 0;
        }
    }

    /// <summary>Waits until everybody whom the shot killed has been counted.</summary>
    private IEnumerator<Wait> CheckZombieDeadAtOneShot()
    {
        yield return Wait.Seconds(SecondsToDie);
        if (Battle.playingLastShotSniperStep != -1)
        {
            yield break;
        }

        GetSocialManager.Instance.CaptureTriggerZombieDead(Battle.CountZBDeadAtOneShot, Battle.CountZBHeadShotAtOneShot, false);
        CheckMultiKill(Battle.CountZBDeadAtOneShot);
        System.dailyQuestManager.Counter(DailyQuestType.MultiHeadshot, Battle.CountZBHeadShotAtOneShot);
        Battle.CountZBDeadAtOneShot = Battle.CountZBHeadShotAtOneShot = 0;
    }

    private void Celebrate(ePopup kind, int number) =>
        GuiManager.instance.shotPopupController.shotPopup?.CreateShotEffect(
            kind,
            targetPanel.Object.Position + besideAim,
            number
        );
}
