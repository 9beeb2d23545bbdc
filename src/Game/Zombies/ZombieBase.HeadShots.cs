/*
 * Works out what a head shot takes, counts it for achievements and quests, and rewards the kill.
 * SubHeadHP leads: it counts the shot, lowers the head pool and total health, and only then asks
 * isDead, which decides between a plain popup and RewardHeadKill. Popups and the loss of head
 * items go through AfterShot, so they appear once the shot has been played out.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Ui;

namespace SableFen.Game.Zombies;

/// <summary>Head shots take more, are counted by everybody, and are celebrated.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Takes a head shot. True when it has killed.</summary>
    private bool SubHeadHP(int damage)
    {
        CountHeadshot();
        if (!HeadIsMultiplier && curHeadHP > 0)
        {
            // In a special state the pool stops at 1 instead of 0, so the head item stays on.
            Empty(Pool.Head, damage, isSpecicalState());
            if (curHeadHP < 1)
            {
                StartRoutine(AfterShot(DropHeadItem));
            }
        }

        // Outside the campaign a shot takes half as much again, rounded down: 25 gives 75 / 2 =
        // 37. In the campaign headHP is a percentage, so 150 turns 40 into 60. The long keeps a
        // huge damage from overflowing.
        long lost = HeadIsMultiplier ? (long)(zombieConfig.headHP / 100f * damage) : 3L * damage / 2;
        curTotalHP = (int)Math.Max(0, curTotalHP - lost);
        bool isKill = isDead();
        int reward = 0;
        ePopup popup = ePopup.HeadShort10;
        if (isKill)
        {
            // The campaign leaves the head pool untouched until now; emptying it makes isExplore
            // report the head as lost.
            curHeadHP = HeadIsMultiplier ? 0 : curHeadHP;
            (popup, reward) = RewardHeadKill();
        }

        // Given for each head shot, deadly or not, once a region from REGION_UNLOCK_RAGE on is
        // stored.
        if (game.userData.regionStoreDatas.Exists(region => region.region >= VDefine.REGION_UNLOCK_RAGE))
        {
            MainUIEvent.Instance?.GiveBonusRage(VDefine.HEAD_KILL_RAGE_BONUS);
        }

        ShowPopup(popup, reward);
        return isKill;
    }

    private void CountHeadshot()
    {
        game.achievementManager._Counter(AchievementType.Headshot);
        // The first head shot of a streak only raises the tally to 1; the second is the first to
        // be reported, as 2.
        if (++BattleTally.Current.headShotContinuously > 1)
        {
            game.achievementManager.CheckProperty(AchievementType.HeadshotContinuously, BattleTally.Current.headShotContinuously);
        }

        battle.CounterHeadShotPerBattle++;
        game.achievementManager.CheckProperty(AchievementType.HeadShotXXXIn1Battle, battle.CounterHeadShotPerBattle);
        game.questManager.Counter(QuestType.Headshot);
        game.questManager.CheckProperty(QuestType.HeadshotPerBattle, battle.CounterHeadShotPerBattle);
        game.questManager.Counter(QuestType.HeadshotZBByGunId, game.player?.gun?.gunID ?? 0);
        game.dailyQuestManager.Counter(DailyQuestType.Headshot);
        // While event equipment is on, only a zombie wearing its item counts; otherwise all do.
        if (hasPumpkin || !game.eventStatics.EVENT_EQUIP_FOR_ZOMBIE)
        {
            game.eventQuestManager.Counter(EventQuestType.HeadshotEventZombies);
        }
    }

    /// <summary>Cash, or score where the mission is played for score.</summary>
    private static (ePopup Popup, int Amount) RewardHeadKill()
    {
        if (game.IsWorldOpsBattle)
        {
            int bonus = ScoreByMod(ModType.MoreDNAWhenHeadKill),
                score = game.worldOpsManager.GetCurHeadKillScore() + bonus;
            BattleTally.Current.bonusHeadShotsByMod += bonus;
            BattleTally.Current.headShots++;
            MainUIEvent.Instance?.AddWorldOpsScore(score);
            return (ePopup.HeadKillWorldOps, score);
        }

        battle.AddTotalReward(
            new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = VDefine.HEAD_KILL_CASH }
        );
        // Here the tally grows by the cash paid, in World Ops by one for each kill.
        BattleTally.Current.headShots += VDefine.HEAD_KILL_CASH;
        return (ePopup.HeadKill, VDefine.HEAD_KILL_CASH);
    }

    /// <summary>Shown where the player aims, as the aim was at the shot.</summary>
    private void ShowPopup(ePopup popup, int number)
    {
        if (MainUIEvent.Instance is { } hud)
        {
            // Read now, because the aim may have moved by the time the popup appears. The routine
            // belongs to the battle, so a despawn does not cut it off.
            Vector3 place = hud.Object.Position;
            StartLastingRoutine(
                AfterShot(() => GuiManager.instance.shotPopupController.shotPopup?.CreateShotEffect(popup, place, number))
            );
        }
    }

    /// <summary>The big rifle tells where it has hit.</summary>
    private void ShowPartForSniper(Pool pool)
    {
        if (game.player?.gun?.gunID == GUNID.Sniper_AWM)
        {
            ShowPopup(
                pool switch
                {
                    Pool.Body => ePopup.BodyShot,
                    Pool.LArm or Pool.RArm => ePopup.ArmShot,
                    _ => ePopup.LegShot,
                },
                0
            );
        }
    }

    /// <summary>Waits until the shot is over, and for the sniper's bullet to arrive.</summary>
    private static IEnumerator<Wait> AfterShot(Action act)
    {
        yield return Wait.EndOfFrame;
        while (battle.playingLastShotSniperStep == 1)
        {
            yield return Wait.Frame;
        }

        // Checked after the wait: if the action phase has ended by then, the act is dropped, not
        // postponed.
        if (game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
        {
            act();
        }
    }
}
