/*
 * Names the values that label a trade and its currency, and those used around the not-enough
 * dialog. The enums hold no logic, and the first two number their members by position from 0.
 */
namespace SableFen.Game.PlayerData;

/// <summary>Where in the game a trade took place. Only analytics asks.</summary>
public enum TradeFeature
{
    /// <summary>
    /// Being 0, this is also what an unset field or default value reads as. Members take their
    /// numbers from their order, so inserting one in the middle renumbers those after it; add new
    /// ones at the end.
    /// </summary>
    Unknown,
    UpgradeArmor,
    DropOnMap,
    Frankenstein,
    Event,
    Achievement,
    Gear,
    DailyBonus,
    Store,
    BuyAP,
    PVP,
    Revive,
    RepairGun,
    Quest,
    GunRecommend,
    UpgradeGun,
    Ads,
    OpenBattleChest,
    WorldOpt,
    Battle,
    ModSlot,
    SupplyDepot,
    GiftCode,
    RepairArmor,
    BuyBullet,
    DailyQuest,
    MainQuest,
    Respawn,
    Mailbox,
    Raidboss,
    MedalSystem,
    InBattle,
    EquipPreBattle,
    Expired,
    TrialMission,
    ModuleChest,
    TechChest,
    TechFusion,
    BuyGunInShop,
    BuySkinInShop,
    SeasonPass,
    P2PVault,
    P2PSeasonReward,
    LegacyCollection,
    WeaponView,
    OfferCampaign,
    PiggyBank,
    SaleOffEvent,
    DroneGacha,
    DiamondDealer,
    SegmentOffer,
    DialogCustomOffer,
    DialogTechOffer,
    DialogPromoOffer,
    DialogSpecialOffer,
    StreetVendor,
    DialogSkinOffer,
    DialogDroneSale,
    ProgressRoad,
    DialogBattlePassNewUserPack,
    EventTopup,
    ReviveBuyGold,
    ProgressionGunPack,
    InterstitialAds,
    MascotEvent,
    EventBP,
    EventBPLogin,
    EventBPQuest,
    Casino,
    CasinoMilestone,
}

/// <summary>What a trade was paid or rewarded in.</summary>
public enum VirtualCurrency
{
    GOLD,
    CASH,
    MEDAL,
    CONSUMABLE_ITEM,
    OTHER,
}

/// <summary>
/// Default is -1, so UpgradeWeapon follows as 0, and an unset value therefore reads as
/// UpgradeWeapon.
/// </summary>
public enum ePopupNotEnoughResourceOpenFrom
{
    Default = -1,
    UpgradeWeapon,
}

/// <summary>A currency that the not-enough dialog offers.</summary>
public enum eTypeMoney
{
    /// <summary>
    /// Numbers are explicit and leave a gap; 0 is no named member.
    /// </summary>
    PayMoney = 1,
    GameMoney = 2,
    PvPMedal = 10,
}
