/*
 * Turns combat events into progress for quests, daily quests, event quests and achievements. Count
 * picks at most one case for an event and hands headshots, lost limbs and deaths to methods of
 * their own; a death goes on to CountGunKill if IsByGun accepts it. Nothing is stored here:
 * streaks and totals per battle are read from BattleTally and Gameplay, and the results go to the
 * managers held by VSystem.
 */
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Progression;

/// <summary>What quests and achievements count of the zombies that the player hits and kills.</summary>
internal static class CombatCounting
{
    /// <summary>
    /// A set of flags, tested by overlap: one shared bit is enough to make a lost limb an arm.
    /// </summary>
    private const ZombiePart Arms =
        ZombiePart.LeftArmUpper | ZombiePart.LeftArmBelow | ZombiePart.RightArmUpper | ZombiePart.RightArmBelow;

    /// <summary>The battle pass's tiers whose guns have quests of their own.</summary>
    private static readonly int[] gunTiers = [20, 50];

    private static VSystem Game => VSystem.instance;

    private static QuestManager Quests => Game.questManager;

    public static void Count(CombatEvent happened)
    {
        // The first matching case wins, so a deadly headshot counts as a headshot and never
        // reaches the second Hit case. An event that fits no case is ignored.
        switch (happened.Type)
        {
            case CombatEventType.Hit when happened.IsHeadShot:
                CountHeadshot(happened);
                break;
            // This count hangs on the deadly hit, not on Died. A body shot that kills is still
            // left out if the zombie's isHeadshot is set.
            case CombatEventType.Hit when happened is { IsDead: true, IsByDrone: false } && !happened.Zombie.isHeadshot:
                Game.dailyQuestManager.Counter(DailyQuestType.KillZombieNoHeadshot);
                break;
            case CombatEventType.LimbLost:
                // Whatever has no bit in common with Arms is counted as a leg.
                CountLimb(isArm: (happened.Part & Arms) != 0);
                break;
            case CombatEventType.EquipmentLost when happened.Part == ZombiePart.Shield:
                Quests.Counter(QuestType.ShotOffShield);
                break;
            case CombatEventType.EquipmentLost when happened.Part == ZombiePart.Hat:
                Quests.Counter(QuestType.ShotOffHat);
                Game.eventQuestManager.Counter(EventQuestType.RemoveHat);
                break;
            case CombatEventType.Frozen:
                Quests.Counter(QuestType.FreezeZombie);
                Quests.CheckProperty(QuestType.FreezeZombieConc, 1);
                Game.dailyQuestManager.Counter(DailyQuestType.FreezeZombie);
                break;
            case CombatEventType.Died:
                CountKill(happened);
                break;
        }
    }

    private static void CountHeadshot(CombatEvent happened)
    {
        VAchievementManager achievements = Game.achievementManager;
        int inBattle = Gameplay.instance.CounterHeadShotPerBattle;
        achievements._Counter(AchievementType.Headshot);
        // A streak starts at two: 1 reports nothing, 3 reports 3. The value sent is the streak so
        // far, not an increase.
        if (BattleTally.Current.headShotContinuously > 1)
        {
            achievements.CheckProperty(AchievementType.HeadshotContinuously, BattleTally.Current.headShotContinuously);
        }

        achievements.CheckProperty(AchievementType.HeadShotXXXIn1Battle, inBattle);
        Quests.Counter(QuestType.Headshot);
        Quests.CheckProperty(QuestType.HeadshotPerBattle, inBattle);
        Quests.Counter(QuestType.HeadshotZBByGunId, happened.Gun);
        Game.dailyQuestManager.Counter(DailyQuestType.Headshot);
        // The event count is an extra: a headshot on any other zombie has already been counted
        // above.
        if (IsOfEvent(happened.Zombie))
        {
            Game.eventQuestManager.Counter(EventQuestType.HeadshotEventZombies);
        }
    }

    private static void CountLimb(bool isArm)
    {
        Quests.Counter(isArm ? QuestType.ZombieArms : QuestType.ZombieLegs);
        Game.dailyQuestManager.Counter(isArm ? DailyQuestType.KillZombieArm : DailyQuestType.KillZombieLeg);
        Game.achievementManager._Counter(isArm ? AchievementType.CollectXXXArm : AchievementType.CollectXXXLeg);
    }

    private static void CountKill(CombatEvent happened)
    {
        int kind = (int)happened.Zombie.ZOMBIE_TYPE;
        // Drone kills are kept out of this count only; the general kill counts below take them
        // too.
        if (happened is { Part: ZombiePart.Head, IsByDrone: false })
        {
            Quests.Counter(QuestType.KillingZombie_Type_Head, kind);
        }

        Quests.Counter(QuestType.KillZombies);
        Quests.Counter(QuestType.KillingZombie_Type, kind);
        Quests.Counter(QuestType.BossKiller, kind);
        Game.dailyQuestManager.Counter(DailyQuestType.KillZombies);
        Game.achievementManager._Counter(AchievementType.KillZombie);
        // Only the zombie type that the current achievement names counts. Without a current
        // achievement the comparison is with null and fails.
        if (Game.achievementManager.GetCurrAchievementByType(AchievementType.KillZBSeriesZBType)?.IdObject == kind)
        {
            Game.achievementManager._Counter(AchievementType.KillZBSeriesZBType);
        }

        if (happened.Zombie.IsBoss())
        {
            Game.achievementManager._Counter(AchievementType.KillBoss);
        }

        if (IsOfEvent(happened.Zombie))
        {
            Game.eventQuestManager.Counter(EventQuestType.KillEventZombies);
        }

        // A second report of the same event type, now with the zombie's type as its subject. It is
        // made for each kill, whether or not IsOfEvent accepts the zombie.
        Game.eventQuestManager.Counter(EventQuestType.KillEventZombies, 1, kind);
        // Without a player the result is null, which is not true, so the kill does not count as
        // one in rage.
        if (Game.player?.IsPow() == true)
        {
            Quests.Counter(QuestType.KillZombieInRageMode, kind);
        }

        if (happened.Ability == Skill_Type.Fire)
        {
            Quests.Counter(QuestType.KillingFree_Boss_Grenades, kind);
        }

        if (Gameplay.instance.isPlayerLowHP)
        {
            Quests.Counter(QuestType.KillZB_LowHP, kind);
        }

        // Comes on top of the counts above: a kill by gun has already been counted as a plain
        // kill.
        if (IsByGun(happened))
        {
            CountGunKill(happened);
        }
    }

    private static void CountGunKill(CombatEvent happened)
    {
        Quests.Counter(QuestType.KillingFree_ByGun, happened.Gun);
        if (Game.lazyEventController.IsValidBattlePass)
        {
            // The quest is told the tier, not the gun, because its objectId holds a tier. If tier
            // 20 pays item 7, a kill with gun 7 reports 20. Should both tiers pay the same gun,
            // both are reported.
            foreach (int tier in gunTiers.Where(tier => Game.lazyEventController.GetGunRewardTier(tier)?.itemId == happened.Gun))
            {
                Quests.Counter(QuestType.KillZombieByGunEventTier, tier);
            }
        }

        // The kill took one shot if the health kept in saveOldHPBulletHit equals the full health:
        // 100 of 100 counts, 60 of 100 does not.
        if (happened.Zombie.saveOldHPBulletHit == happened.Zombie.totalHP)
        {
            Quests.Counter(QuestType.OneShotKillZBCount);
        }
    }

    /// <summary>
    /// A drone's kill is refused first. Then any one of three will do: no skill at all, the mini
    /// grenade under whatever skill, or the Fire skill with no ability. Skill Fire together with
    /// ability Fire is therefore not a gun kill.
    /// </summary>
    private static bool IsByGun(CombatEvent kill) =>
        !kill.IsByDrone
        && (
            kill.Skill == AnimSkill.None
            || kill.Ability == Skill_Type.FireMiniGrenade
            || kill is { Skill: AnimSkill.Fire, Ability: Skill_Type.None }
        );

    /// <summary>While an event dresses zombies, only those who wear its items count for it.</summary>
    private static bool IsOfEvent(ZombieBase zombie) => zombie.hasPumpkin || !Game.EventStatics.EVENT_EQUIP_FOR_ZOMBIE;
}
