/*
 * Gives numbers to what quests and achievements count, and to how far daily and event quests have
 * got. QuestManager casts the questType of a table row straight to QuestType, so those numbers are
 * a contract with the table: a name put in the middle would shift the ones after it and give old
 * rows another meaning. The enums are independent of each other, and a shared name can have
 * different numbers: Headshot is 13 for main quests and 48 for daily ones.
 */
namespace SableFen.Game.Progression;

/// <summary>What a main quest or a weekly battle-pass quest counts.</summary>
public enum QuestType
{
    /// <summary>
    /// Numbering starts at 1, so the default value 0 has no name here.
    /// </summary>
    Payment = 1, Draw, LuckyDraw, FreeGold, GunAcquired, GunUp, AmmoGun, GameMoney, TakeBattle, WinBattle, Rampage,
    KillZombies, Headshot, Combo, Accuracy, ZombieArms, ZombieLegs, KillingZombie_Type, KillingZombie_Type_Head,
    KillingFree_ByGun, KillingFree_ByGrenades, KillingFree_Boss_Grenades, BossKiller, LordOfWard, Reload, ChangeGun,
    UpgradeArmor, RepairArmor, Bonus, ConsWin, KillZombieInRageMode, KillZombieByDrumExplosed, FreezeZombie,
    /// <summary>
    /// QuestManager clears an unfinished HeadshotPerBattle when a battle is prepared: with an
    /// objective of 10, a count of 9 falls back to 0, while 10 stays.
    /// </summary>
    KillZombieConcByDrumExplosed, FreezeZombieConc, WinWithoutZombieAttacked, HeadshotZBByGunId, HeadshotPerBattle,
    KillZombieConcByGenerades, KillZB_LowHP, MultiKillCount, WinOnlyUseGrenades, WinWithoutHeadShot, WinOnlyHeadShot,
    OneShotKillZBCount, WinWithXXBullet, UseBoostCount, ShotOffShield, ShotOffHat, UseAID, ReachMission, VideoInCasino,
    ReachLevel, VideoX2Reward, CashFromMission, GoldFromMission, UseGrenade, LoginEvent, PlayBattleScene, HeadShotZombieType,
    PlayEvent, UpgradeFreeGun, Revive, RankUp, KillingZombie_Type_Gun, UpgradeGunToLevel, ClearWaveByGun,
    KillZombieInRageMode_Gun, WinBattleAtTheFirstTime, UseRage, WinGunTrialMission, PlayBattleEvent, CompletedDailyQuest,
    GetDropItemFromZombie, ReachTierBP, GunHeadkill, ReloadInOneMission, KillZombieWithSkill, KillZombieModeEndless,
    OpenBattlePassBox, JoinSpinEvent, BuyItemInStore, ActiveMedal, PlayRaidBoss, PlayVideo, ReachWaveEndlessMission,
    ReachTopRaidBoss, ReviveUseGold, SpendGold, SpendCash, KillZombieHasHat, KillZombieHasShield, UseAIDWhenLessHalfHP,
    KillZombieUseDoubleCrit, ShotHat, ShotShield, KillZombieByGunEventTier, GetGold, KillZombieByHandEvent, GunSkinAcquired,
}

/// <summary>What a daily quest counts.</summary>
public enum DailyQuestType
{
    MakeGold = 1, BuyBulletInBattle, KillZombieNoHeadshot, KillZombieLeg, KillZombieArm, NoShootBeforeRage, NoShootWhileRage,
    EnterBattleWithSomeBullets, EnterStore, Recommend, RepairArmor, Critical, BuyBulletInShop, PlayGame, Sensitive,
    BurstZombie, FreezeZombie, PlayCasino, RepairGun, Multikill, ContinuousWin, WinHard, WinNormal, WinEasy,
    MakeGoldFromCasino, CompleteAnyMission, NotLostHealth, MultiHeadshot, NotBuyBullet, Megakill, UseBoostDamage,
    UseBoostFirerate, UseBoostX2Money, UseBoostX2Critical, WinBattle, PlayVideo, KillBoss, UpgradeGun, UseGrenade,
    RestoreHealth, RestoreLife, ShareAchievement, WinWithoutHeadshot, InviteFriend, FreeGold, UpRank, KillZombies, Headshot,
    /// <summary>
    /// PlayMission is 51 and the next name jumps to 100, so 52 to 99 are free.
    /// </summary>
    WinNightmare, WinHell, PlayMission, CollectEventItem = 100,
}

/// <summary>What an event quest counts.</summary>
public enum EventQuestType
{
    /// <summary>
    /// Starts at 0, unlike the other quest types, so a value that was not set reads as
    /// HeadshotEventZombies.
    /// </summary>
    HeadshotEventZombies, KillEventZombies, Complete2EventQuest, Destroy, GetGoldInCasino, Multikill, RemoveHat,
}

/// <summary>What an achievement counts. The last twenty are the levels of single guns.</summary>
public enum AchievementType
{
    KillZombie = 1, KillBoss, UnlockBoost, UnlockGun, Headshot, Combo, FinishMission, HeadshotContinuously, Accuracy,
    ShotBullet, KillZBSeriesZBType, WinSeriesFullHP, KillBossWithGun, CountQuadraKill, KillBossWithoutGun,
    KillZBSeriesNoReload, WinBattle0amTo1am, BehitCount, UpgradeGunID, ReachRank, HeadShotXXXIn1Battle, CollectXXXArm,
    /// <summary>
    /// From here the value is 100 plus the number in the name: UpgradeGun_07_ToLevel is 107.
    /// </summary>
    CollectXXXLeg, GrenadesKillXXX, UpgradeGun_01_ToLevel = 101, UpgradeGun_02_ToLevel, UpgradeGun_03_ToLevel,
    UpgradeGun_04_ToLevel, UpgradeGun_05_ToLevel, UpgradeGun_06_ToLevel, UpgradeGun_07_ToLevel, UpgradeGun_08_ToLevel,
    UpgradeGun_09_ToLevel, UpgradeGun_10_ToLevel, UpgradeGun_11_ToLevel, UpgradeGun_12_ToLevel, UpgradeGun_13_ToLevel,
    UpgradeGun_14_ToLevel, UpgradeGun_15_ToLevel, UpgradeGun_16_ToLevel, UpgradeGun_17_ToLevel, UpgradeGun_18_ToLevel,
    UpgradeGun_19_ToLevel, UpgradeGun_20_ToLevel,
}

/// <summary>
/// The task list passes the number on to its sort key, so a new order here can also reorder the
/// list.
/// </summary>
public enum DailyQuestStatus { NEW, DONE, CLAIMED }

public enum EventQuestStatus { NEW, DONE, CLAIMED }

/// <summary>
/// TOTAL is 4, the number of entries before it with DEFAULT included.
/// </summary>
public enum DailyQuestDifficulty { DEFAULT, EASY, NORMAL, HARD, TOTAL }

public enum EventQuestDifficulty { DEFAULT, EASY, NORMAL, HARD, TOTAL }
