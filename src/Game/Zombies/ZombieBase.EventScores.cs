/*
 * Adds what a kill is worth to the battle's score and shows the number above the zombie.
 * AddEventScore chooses by mission: Frankenstein scores are collected as rewards, crossbow trial
 * scores go to the battle, and World Ops scores go to the HUD with a mod's bonus on top.
 * AddWorldScoreDelay reaches that same World Ops step after a wait.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Gifts;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Ui;

namespace SableFen.Game.Zombies;

/// <summary>What a kill scores in battles that are played for points.</summary>
public abstract partial class ZombieBase
{
    private static Gift? Texts => GuiManager.instance.giftController.gift;

    /// <summary>For a kill that scores only when its effect is over.</summary>
    public IEnumerator<Wait> AddWorldScoreDelay(int score, float delay)
    {
        yield return Wait.Seconds(delay);
        // The mod's bonus is rolled here, after the wait, so the score handed in must not contain
        // it.
        AddWorldOpsScore(score);
    }

    /// <summary>The mod works by chance, and then adds its second stat.</summary>
    private static int ScoreByMod(ModType type) =>
        ModManager.Instance.IsActiveMod(type, out float[] stats, checkWQ: true) && stats is [_, var bonus, ..] ? (int)bonus : 0;

    /// <summary>A reward of the battle, also among the things found on the way.</summary>
    private static void Collect(eTypeLuckyGift kind, int number)
    {
        battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = kind, number = number });
        battle.AddItemDrop(new ConfigLuckyMissionGiftRecord { typeGift = kind, number = number });
    }

    /// <summary>
    /// Measured from the head collider, or from the body's own position without one: a head at
    /// height 1.7 and 0.25 metres give 1.95.
    /// </summary>
    private Vector3 AboveHead(float metres) => (headCollider.OrNone()?.Object ?? Object).Position + Vector3.UnitY * metres;

    private void AddEventScore()
    {
        if (
            game.missiontype == MissionType.Frankenstein
            && game.eventStatics.EVENT_BOSS_CHALLENGE
            && game.lazyEventController.isValidEventTimeAndDownloadDone()
        )
        {
            AddFrankensteinScore();
        }

        if (game.missiontype == MissionType.CrossbowEventTrialZombie)
        {
            AddCrossbowTrialScoreStep2();
        }

        if (game.IsWorldOpsBattle)
        {
            AddWorldOpsScore(game.worldOpsManager.GetCurKillZombieScore());
        }
    }

    private void AddFrankensteinScore()
    {
        int score = LazyEventController.GetFrankensteinScoreByKillZombie(zombieConfig.zombieId);
        Collect(eTypeLuckyGift.FrankScore, score);
        Texts?.ShowTextFrankensteinScore(AboveHead(1f), score);
    }

    private void AddCrossbowTrialScoreStep2() =>
        battle.AddCrossbowScore(
            ConfigManager.instance.configCrossbowZombieScore.GetScoreByZombieId((int)ZOMBIE_TYPE),
            AboveHead(0.25f)
        );

    /// <summary>
    /// A base of 10 and a bonus of 3 send 13 to the HUD and the text, while the tally grows by the
    /// 3 alone. Without an active mod the bonus is 0.
    /// </summary>
    private void AddWorldOpsScore(int _score)
    {
        int bonus = ScoreByMod(ModType.MoreDNAWhenKillZombie),
            score = _score + bonus;
        BattleTally.Current.bonusZombieKilledByMod += bonus;
        MainUIEvent.Instance?.AddWorldOpsScore(score);
        Texts?.ShowTextWorldOpsScore(AboveHead(0.25f), score);
    }
}
