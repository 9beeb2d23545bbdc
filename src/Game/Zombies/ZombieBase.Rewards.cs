/*
 * Pays out a kill in two ways that do not call each other. Reward leaves things on the ground:
 * DropGifts joins the gifts of the table with the tokens of a running event and lays them out,
 * then the event score and the combo go up. CountKill turns part, skill and kind into steps for
 * quests, achievements and the tallies of the battle, and passes kills that count as the gun's on
 * to CountGunKill. The counters live in the managers and in the battle.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Progression;
using SableFen.Game.Ui;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies;

/// <summary>What a kill is worth: gifts on the ground, and a step for everybody who counts.</summary>
public abstract partial class ZombieBase
{
    /// <summary>
    /// Furthest offset along X and along Z, so later gifts fall in a square of 3 by 3 around the
    /// body.
    /// </summary>
    private const float GiftSpread = 1.5f;

    /// <summary>The battle pass's tiers whose guns have quests of their own.</summary>
    private static readonly int[] gunTiers = [20, 50];

    /// <summary>Its kills leave gifts.</summary>
    public bool giftDropEnabled = true;

    protected void Reward()
    {
        DropGifts();
        AddEventScore();
        // The combo belongs to the battle's screen: without that screen, or without a combo on it,
        // the kill still pays its gifts.
        if (MainUIEvent.Instance != null)
        {
            GuiManager.instance.comboController.combo?.PlusCombo();
        }
    }

    /// <summary>The first lies where it stood, the others around.</summary>
    private void DropGifts()
    {
        List<ConfigGiftRewardRecord> gifts = ConfigManager.instance.configGiftReward.GetRadomZombieGiftReward(
            zombieConfig.giftPercent
        );
        // Tokens go to the end of the list, so one lies exactly where the zombie stood only if the
        // table gave no gift.
        gifts.AddRange(TokensOfEvent());
        for (int i = 0; i < gifts.Count; i++)
        {
            Vector3 aside =
                i == 0 ? default : new Vector3(Rng.Range(-GiftSpread, GiftSpread), 0f, Rng.Range(-GiftSpread, GiftSpread));
            GuiManager.instance.giftController.gift?.CreateGift(
                gifts[i],
                Object.Position + aside,
                forceonground: Kind.DropsGiftsToGround
            );
        }

        // Drawn apart from the list above: an event item can appear even when there are no gifts.
        if (game.itemExchange.DropEventItem())
        {
            GuiManager.instance.giftController.gift?.ShowEventItem(Object.Position);
        }
    }

    /// <summary>Some events are paid for in tokens, which zombies leave.</summary>
    private List<ConfigGiftRewardRecord> TokensOfEvent()
    {
        if (!game.lazyEventController.IsCollectingTokens)
        {
            return [];
        }

        ConfigGiftReward gifts = ConfigManager.instance.configGiftReward;
        // A boss leaves the whole list. Others leave one record at most, and none if it is missing
        // or its value is 0 or less.
        return IsBoss() ? gifts.GetEventRewardBossClover()
            : gifts.GetEventRewardZombieClover() is { value: > 0 } tokens ? [tokens]
            : [];
    }

    private void CountKill(ZombiePart part, AnimSkill skill, Skill_Type skillType)
    {
        int kind = (int)ZOMBIE_TYPE;
        // Skill or shot, the kill also goes into the count for one reload below.
        if (skillType != Skill_Type.None)
        {
            battle.CountZBDeadAtOneSkill++;
        }
        else
        {
            battle.CountZBDeadAtOneShot++;
        }

        battle.CountZBDeadAtOneReload++;
        // Only the part decides here, so a skill that kills through any part but the head raises
        // deadByShotBody too.
        if (part == ZombiePart.Head)
        {
            game.questManager.Counter(QuestType.KillingZombie_Type_Head, kind);
        }
        else
        {
            battle.deadByShotBody++;
        }

        Battle.Hud.ARScoreUI.Instance?.SetAppendScore(baseScore);
        BattleTally.Current.zombieKilled++;
        game.questManager.Counter(QuestType.KillZombies);
        game.questManager.Counter(QuestType.KillingZombie_Type, kind);
        game.questManager.Counter(QuestType.BossKiller, kind);
        game.dailyQuestManager.Counter(DailyQuestType.KillZombies);
        game.achievementManager._Counter(AchievementType.KillZombie);
        // Steps only while the current achievement asks for this very kind; with no current
        // achievement the comparison is false.
        if (game.achievementManager.GetCurrAchievementByType(AchievementType.KillZBSeriesZBType)?.IdObject == kind)
        {
            game.achievementManager._Counter(AchievementType.KillZBSeriesZBType);
        }

        // While the event dresses zombies up, only those with a pumpkin count here. The count by
        // kind below takes every kill.
        if (hasPumpkin || !game.eventStatics.EVENT_EQUIP_FOR_ZOMBIE)
        {
            game.eventQuestManager.Counter(EventQuestType.KillEventZombies);
        }

        game.eventQuestManager.Counter(EventQuestType.KillEventZombies, 1, kind);
        if (game.player?.IsPow() == true)
        {
            game.questManager.Counter(QuestType.KillZombieInRageMode, kind);
        }

        if (skillType == Skill_Type.Fire)
        {
            game.questManager.Counter(QuestType.KillingFree_Boss_Grenades, kind);
        }

        if (battle.isPlayerLowHP)
        {
            game.questManager.Counter(QuestType.KillZB_LowHP, kind);
        }

        // AnimSkill.None is enough whatever the skill type. The fire animation counts only without
        // a skill type: Fire with Skill_Type.Fire is no gun kill.
        if (
            skill == AnimSkill.None
            || skillType == Skill_Type.FireMiniGrenade
            || (skill == AnimSkill.Fire && skillType == Skill_Type.None)
        )
        {
            CountGunKill();
        }
    }

    private void CountGunKill()
    {
        // With no gun in hand the kill is counted under 0.
        int gun = game.player?.gun?.gunID ?? 0;
        game.questManager.Counter(QuestType.KillingFree_ByGun, gun);
        if (game.lazyEventController.IsValidBattlePass)
        {
            // The quest is told the tier, 20 or 50, and not the id of the gun. A tier without a
            // reward matches nothing.
            foreach (int tier in gunTiers.Where(tier => game.lazyEventController.GetGunRewardTier(tier)?.itemId == gun))
            {
                game.questManager.Counter(QuestType.KillZombieByGunEventTier, tier);
            }
        }

        // Counts only if the saved health was the full total: of 200, a saved 200 counts and a
        // saved 150 does not.
        if (saveOldHPBulletHit == totalHP)
        {
            game.questManager.Counter(QuestType.OneShotKillZBCount);
        }
    }
}
