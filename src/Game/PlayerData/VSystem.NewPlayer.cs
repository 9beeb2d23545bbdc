/*
 * Resets the player to a beginner's state, in the live profile and in the stored preferences.
 * ClearDataLocal deletes the listed keys and then calls InitDataPlayerDefault, which assigns fixed
 * starting values to userData and to VSystem's own members. GiveDefaultArsenal, called from there,
 * rebuilds guns, ammunition, skins and boosts from the config tables, so ConfigManager must be
 * loaded first. Nothing here asks for a save: the new values reach the store when PutProfile next
 * runs, and SaveGame only gets that far if isGameResourceChanged is set.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>What a new player begins with, and how a player becomes new again.</summary>
public sealed partial class VSystem
{
    /// <summary>Values that clearing the profile removes at once. The others follow with the next save.</summary>
    private static readonly string[] clearedKeys =
    [
        "udid",
        "fbid",
        "twid",
        "ggid",
        "purchasedMoney",
        "userType",
        "isLoginGoogle",
        "isSynchonized",
        "gameMoney",
        "payMoney",
        "tapjoyMoney",
        "level",
        "XP",
        "grenadesCount",
        "aidKitCount",
        "curLevelBossMission",
        "inventory",
        "equipedItems",
        "dicMission",
        "armor",
        "_curArmor",
        "inventoryBoostItem",
        "listAchievementId",
        "currAchievementData",
        "currAchievementActive",
        "currQuestMission",
        "levelQuestMission",
        "questMissionData",
        "currSkull",
        "questReceivedStatus",
        "questLoopCount",
        "achievementLoopCount",
        "lastTimeOpenPromoPack",
        "lastTimeWaitPromoPack",
        "lastTimeOpenSpecialPack",
        "lastTimeFreeSpin",
        "remainFreeSpinTime",
        "playBatleTime",
        "isShowingPromoPack",
        "curPromo",
        "watchedVideoCount",
        "boughtPromoPack",
        "boughtMoneyCount",
        "boughtLimitedPacks",
        "serverTimeStartDailyPacks",
        "localTimeStartDailyPacks",
        "localTimeLastDailyPacks",
        "isFirstPurchase",
        "playFreeSpinTime",
        "langUse2",
        "countryCode2",
        "dayFirstGetGift",
        "curGiftGot",
        "isRate5OK",
        "isReceiveGoldLiked",
        "isFirstInvited",
        "isReceiveGoldInvited",
        "numPeopleInvited",
        "dayGetFreeFB",
        "usedGiftCode",
        "SessionId",
        "IsFirstIAPSession",
        "NumberOf100Pack",
        "NumberOf50Pack",
        "SkipTracking",
        "playingTimeInMin",
        "playingTimeInDay",
        "playingSession",
        "playingFailed",
        "enterGiftCodeFailed",
        "realTimeLockGiftCode",
        "triggerInterstitialAdsStart",
    ];

    /// <summary>Fills the profile with the new player's values. Doing it twice changes nothing.</summary>
    public void InitDataPlayerDefault()
    {
        UserData u = userData;
        u.udid = VUtil.UDID.deviceUniqueID;
        u.fbid = u.twid = u.woid = "";
        // A null user id from the games service is stored as an empty string, like the other
        // account ids above.
        u.ggid = gPGSManager.GetUserID() ?? "";
        u.isLoginGoogle = u.isSynchonized = false;
        level = DataPlayerDefault.Default_Level;
        XP = DataPlayerDefault.Default_XP;
        level_pvp = DataPlayerDefault.Default_Level_PvP;
        XP_pvp = DataPlayerDefault.Default_XP_PvP;
        gameMoney = DataPlayerDefault.Default_GameMoney;
        payMoney = DataPlayerDefault.Default_PayMoney;
        pvpMedal = DataPlayerDefault.Default_PvPMedal;
        grenadesCount = DataPlayerDefault.Default_Grenades_Count;
        aidKitCount = DataPlayerDefault.Default_AidKit_Count;
        // Has to come after the level is set above, because each default gun's unlock entry is
        // stamped with u.level.
        GiveDefaultArsenal(u);

        u.curLevelBossMission = DataPlayerDefault.Default_LevelBossMission;
        u.curIndexMission = u.playBatleTime = 0;
        u.countBattleInit = DataPlayerDefault.Default_CountBattleInit;
        // Collections are replaced and not emptied, here and below. Code that still holds the old
        // object goes on seeing the old contents, so it must fetch the collection from the profile
        // again.
        u.dicMission = [];
        u.dataEvent = u.dataPreviewZombie = "";
        u.eventItems = [];
        u.isPlayedSpecOps1 = u.isPlayedMainMission5 = u.isRate5OK = false;
        u.pvpPainPoint = VDefine.PVP_DEFAULT_PAIN_POINT;

        u.sensitivity = 1f;
        u.isEnableSoundBG = u.isEnableSoundEffect = u.isAutoBuyAmmo = true;
        u.showDamageType = 0;
        u.isUseNotification = u.isNotifyGunRepaired = u.isNotifyPromoPack = true;
        u.isNotifyDailyQuest = u.isNotifyDaily = u.isNotifyEvent = true;
        u.DailyRecallRewardLevel = -1;
        u.isGet3DayOffReward = u.isGet7DayOffReward = u.isGet14DayOffReward = false;
        u.lastLocalTimePlaying = 0;

        // These three arrays and the two counters below have three entries each. Whole arrays are
        // assigned, so no entry of the former player is left over.
        u.numOfFreeSpin = [1, 1, 1];
        u.lastTimeFreeSpin = [0, 0, 0];
        u.remainFreeSpinTime = [0, 0, 0];
        Array.Fill(lastRealTimeFreeSpin, (float)Clock.RealTime); // The run may have begun long ago, and this be a restart in place.
        u.playFreeSpinTime = u.playGoldSpinTime = 0;
        u.playFreeSpinCounter = [0, 0, 0];
        u.playGoldSpinCounter = [0, 0, 0];
        u.OwedSpinPrizes = [];

        u.lastTimeOpenPromoPack = u.lastTimeWaitPromoPack = u.lastTimeOpenSpecialCashPack = 0;
        u.curPromo = u.curPromoRepeat = 0;
        u.isShowingPromoPack = u.isShowingPromoPackIntro = u.isFirstPurchase = false;
        u.watchedVideoCount = 0;
        u.boughtPromoPack = [];
        u.boughtMoneyCount = [];
        ResetFreeBoxTime();
    }

    /// <summary>
    /// Holds the ids 0 to 7, each exactly once. A repeated id would make ToDictionary throw, and an
    /// id left out would have no entry at all in a new player's counts, not an entry of 0.
    /// </summary>
    private static readonly int[] boostsInSavedOrder = [6, 4, 5, 2, 3, 1, 0, 7];

    /// <summary>The count of every boost is known, and 0.</summary>
    public static Dictionary<int, int> InitDefaultBoost() => boostsInSavedOrder.ToDictionary(boost => boost, _ => 0);

    /// <summary>Takes all boosts away, and notes that in their traces.</summary>
    public void InitDefaultBoost(ref Dictionary<int, int> inventoryBoost)
    {
        // The caller's variable is pointed at a new dictionary, and the former one keeps its
        // counts.
        inventoryBoost = InitDefaultBoost();
        // Only the boosts in tracedBoosts get a trace of 0, while the dictionary above covers
        // every id in boostsInSavedOrder.
        Array.ForEach(tracedBoosts, boost => SetValueBoostItemToTracker("D0", boost, 0));
    }

    /// <summary>Every gun in its own look, with no part of any skin collected.</summary>
    public static Dictionary<string, SkinData> InitDefaultGunSkin()
    {
        // Keyed by the gun's picName, not by its id. The id goes into the SkinData, and the same
        // picName finds the gun's skins.
        Dictionary<string, SkinData> skins = [];
        // Goes through the whole gun table, not just the guns a beginner owns, so a gun obtained
        // later already has its entry.
        foreach (ItemConfig gun in ConfigManager.instance.configItem.GetAllConfig())
        {
            // The indexer overwrites, so of two guns that share a picName the later one would win.
            skins[gun.picName] = new SkinData(gun.idItem);
            // Enters every known skin with 0 parts. A gun whose skin records have the keys 1 and 2
            // gets AddPart(1, 0) and AddPart(2, 0).
            foreach (int skin in ConfigManager.instance.configItemSkin.GetSkinRecords(gun.picName).Keys)
            {
                skins[gun.picName].AddPart(skin, 0);
            }
        }

        return skins;
    }

    /// <summary>Gives the player a new one's balances, arsenal and settings. What he reached and bought stays.</summary>
    public void ClearDataLocal()
    {
        // This works on the stored keys alone. The live profile still has the old values until the
        // next call, and a save in between would write them back.
        Array.ForEach(clearedKeys, Preferences.Delete);
        InitDataPlayerDefault();
    }

    public void ClearData() => ClearDataLocal();

    private void GiveDefaultArsenal(UserData u)
    {
        u.armor = [];
        u.inventory = [];
        u.unlockinventory = [];
        u.ammoInventory = [];
        u.inventoryOverHeat = [];
        u.equipedPVPItems = [];
        // Both slots exist as keys from the start and hold -1. The guns handed out below go into
        // the inventory only; none is put into a slot here.
        u.equipedItems = new() { [DataPlayerDefault.Default_SlotEqui1] = -1, [DataPlayerDefault.Default_SlotEqui2] = -1 };
        // The three dictionaries are filled together under the same idItem, so each default gun
        // has a level, an unlock entry and ammunition.
        foreach (ItemConfig gun in ConfigManager.instance.configItem.GetAllConfigDefault())
        {
            u.inventory[gun.idItem] = DataPlayerDefault.Default_LevelGun;
            u.unlockinventory[gun.idItem] = u.level;
            u.ammoInventory[gun.idItem] = DataPlayerDefault.Default_Ammo;
        }

        u.gunSkinData = InitDefaultGunSkin();
        // Passed by ref because the method replaces the dictionary; it also resets the boost
        // traces.
        InitDefaultBoost(ref u.inventoryBoostItem);
    }
}
