/*
 * Gives access to the offers made to players, family by family. The families share the types
 * ConfigRecommend, ConfigRecommendPack and ConfigRecommendPackItem, so the compiler does not
 * notice when an offer of one family is joined with packs of another; take the three tables from
 * the same family. Starter offers exist in two editions, and the properties ending in Starter,
 * with configPromoRule, choose between them on each read. Some families have setters, through
 * which other tables can be put in place; the rest can only be read.
 */
using System.Diagnostics.CodeAnalysis;

namespace SableFen.Game.Config;

/// <summary>The offer families: each has an offer table, a table of packs and one of what they hold.</summary>
public sealed partial class ConfigManager
{
    [Table("Config/Recommend/TriggerPack/ConfigTrigger")]
    public ConfigRecommend configRecommend_Trigger => Table<ConfigRecommend>();

    [Table("Config/Recommend/TriggerPack/ConfigTriggerPacks")]
    public ConfigRecommendPack configRecommendPack_Trigger => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/TriggerPack/ConfigTriggerPacksItems")]
    public ConfigRecommendPackItem configRecommendPackItem_Trigger => Table<ConfigRecommendPackItem>();

    /// <summary>
    /// Stands outside the three tables of the triggered family and has a type of its own, as
    /// configTriggerMission does.
    /// </summary>
    [Table("Config/Recommend/TriggerPack/ConfigTriggerRank")]
    public ConfigTriggerRank configTriggerRank => Table<ConfigTriggerRank>();

    [Table("Config/Recommend/TriggerPack/ConfigTriggerMission")]
    public ConfigTriggerMission configTriggerMission => Table<ConfigTriggerMission>();

    /// <summary>
    /// The three permanent tables are set one at a time. Whoever replaces one should replace the
    /// others too, or offers may point to packs and items that the old tables do not hold.
    /// </summary>
    [AllowNull, Table("Config/Recommend/PermanentPack/ConfigPermanent")]
    public ConfigRecommend configRecommend_Permanent
    {
        get => Table<ConfigRecommend>();
        set => Store(value);
    }

    [AllowNull, Table("Config/Recommend/PermanentPack/ConfigPermanentPacks")]
    public ConfigRecommendPack configRecommendPack_Permanent
    {
        get => Table<ConfigRecommendPack>();
        set => Store(value);
    }

    [AllowNull, Table("Config/Recommend/PermanentPack/ConfigPermanentPacksItems")]
    public ConfigRecommendPackItem configRecommendPackItem_Permanent
    {
        get => Table<ConfigRecommendPackItem>();
        set => Store(value);
    }

    /// <summary>
    /// The edition for players who count as not having paid. configRecommend_Starter leads here
    /// when userType is 0, and for a test account whatever its userType. Code that reads this
    /// property directly skips that choice.
    /// </summary>
    [AllowNull, Table("Config/Recommend/StarterPack_v2/ConfigPromoV2FUser")]
    public ConfigRecommend configRecommend_Starter_FUser
    {
        get => Table<ConfigRecommend>();
        set => Store(value);
    }

    [AllowNull, Table("Config/Recommend/StarterPack_v2/ConfigPromoV2FUserPacks")]
    public ConfigRecommendPack configRecommendPack_Starter_FUser
    {
        get => Table<ConfigRecommendPack>();
        set => Store(value);
    }

    [AllowNull, Table("Config/Recommend/StarterPack_v2/ConfigPromoV2FUserPacksItems")]
    public ConfigRecommendPackItem configRecommendPackItem_Starter_FUser
    {
        get => Table<ConfigRecommendPackItem>();
        set => Store(value);
    }

    /// <summary>
    /// The edition for players who have paid: configRecommend_Starter leads here only when userType
    /// is not 0 and the account is not a test account.
    /// </summary>
    [AllowNull, Table("Config/Recommend/StarterPack_v2/ConfigPromoV2PUser")]
    public ConfigRecommend configRecommend_Starter_PUser
    {
        get => Table<ConfigRecommend>();
        set => Store(value);
    }

    [AllowNull, Table("Config/Recommend/StarterPack_v2/ConfigPromoV2PUserPacks")]
    public ConfigRecommendPack configRecommendPack_Starter_PUser
    {
        get => Table<ConfigRecommendPack>();
        set => Store(value);
    }

    [AllowNull, Table("Config/Recommend/StarterPack_v2/ConfigPromoV2PUserPacksItems")]
    public ConfigRecommendPackItem configRecommendPackItem_Starter_PUser
    {
        get => Table<ConfigRecommendPackItem>();
        set => Store(value);
    }

    /// <summary>
    /// Read-only, like the triggered family: there is no setter for these three tables.
    /// </summary>
    [Table("Config/Recommend/ChallengePack/ConfigChallenge")]
    public ConfigRecommend configRecommend_Challenge => Table<ConfigRecommend>();

    [Table("Config/Recommend/ChallengePack/ConfigChallengePacks")]
    public ConfigRecommendPack configRecommendPack_Challenge => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/ChallengePack/ConfigChallengePacksItems")]
    public ConfigRecommendPackItem configRecommendPackItem_Challenge => Table<ConfigRecommendPackItem>();

    [AllowNull, Table("DataEvents/ConfigEvent")]
    public ConfigRecommend configRecommend_Event
    {
        get => Table<ConfigRecommend>();
        // Null may be assigned because of AllowNull, though a read is declared as never null.
        set => Store(value);
    }

    [AllowNull, Table("DataEvents/ConfigEventPacks")]
    public ConfigRecommendPack configRecommendPack_Event
    {
        get => Table<ConfigRecommendPack>();
        set => Store(value);
    }

    [AllowNull, Table("DataEvents/ConfigEventPacksItems")]
    public ConfigRecommendPackItem configRecommendPackItem_Event
    {
        get => Table<ConfigRecommendPackItem>();
        set => Store(value);
    }

    /// <summary>
    /// The only offers under DataEvents that have no setter, so code that swaps the event tables
    /// cannot treat this family like the others.
    /// </summary>
    [Table("DataEvents/ConfigMonkeyEvent")]
    public ConfigRecommend configRecommend_MonkeyEvent => Table<ConfigRecommend>();

    [Table("DataEvents/ConfigMonkeyEventPacks")]
    public ConfigRecommendPack configRecommendPack_MonkeyEvent => Table<ConfigRecommendPack>();

    [Table("DataEvents/ConfigMonkeyEventPacksItems")]
    public ConfigRecommendPackItem configRecommendPackItem_MonkeyEvent => Table<ConfigRecommendPackItem>();

    /// <summary>
    /// The skin offers keep their own packs and items, apart from those of configRecommend_Event.
    /// </summary>
    [AllowNull, Table("DataEvents/ConfigEventSkin")]
    public ConfigRecommend configRecommend_EventSkin
    {
        get => Table<ConfigRecommend>();
        set => Store(value);
    }

    [AllowNull, Table("DataEvents/ConfigEventSkinPacks")]
    public ConfigRecommendPack configRecommendPack_EventSkin
    {
        get => Table<ConfigRecommendPack>();
        set => Store(value);
    }

    [AllowNull, Table("DataEvents/ConfigEventSkinPacksItems")]
    public ConfigRecommendPackItem configRecommendPackItem_EventSkin
    {
        get => Table<ConfigRecommendPackItem>();
        set => Store(value);
    }

    /// <summary>
    /// A full family with its own packs and items. Nothing here ties it to the EventSkin tables, so
    /// a change to the one leaves the other as it was.
    /// </summary>
    [AllowNull, Table("DataEvents/ConfigEventSkinSaleOff")]
    public ConfigRecommend configRecommend_EventSkinSaleOff
    {
        get => Table<ConfigRecommend>();
        set => Store(value);
    }

    [AllowNull, Table("DataEvents/ConfigEventSkinSaleOffPacks")]
    public ConfigRecommendPack configRecommendPack_EventSkinSaleOff
    {
        get => Table<ConfigRecommendPack>();
        set => Store(value);
    }

    [AllowNull, Table("DataEvents/ConfigEventSkinSaleOffPacksItems")]
    public ConfigRecommendPackItem configRecommendPackItem_EventSkinSaleOff
    {
        get => Table<ConfigRecommendPackItem>();
        set => Store(value);
    }

    /// <summary>
    /// This family leaves the configRecommend naming, yet its three tables have the usual types and
    /// work together in the same way.
    /// </summary>
    [AllowNull, Table("DataEvents/ConfigEventEquipment")]
    public ConfigRecommend configEventEquipments
    {
        get => Table<ConfigRecommend>();
        set => Store(value);
    }

    [AllowNull, Table("DataEvents/ConfigEventEquipmentPacks")]
    public ConfigRecommendPack configEventEquipmentPack
    {
        get => Table<ConfigRecommendPack>();
        set => Store(value);
    }

    [AllowNull, Table("DataEvents/ConfigEventEquipmentPacksItems")]
    public ConfigRecommendPackItem configEventEquipmentPackItems
    {
        get => Table<ConfigRecommendPackItem>();
        set => Store(value);
    }

    /// <summary>
    /// The three battle chest tables are given by bare names without a directory, and they are
    /// read-only.
    /// </summary>
    [Table("ConfigEventBattleChest")]
    public ConfigRecommend configEventBattleChest => Table<ConfigRecommend>();

    [Table("ConfigEventBattleChestPacks")]
    public ConfigRecommendPack configEventBattleChestPack => Table<ConfigRecommendPack>();

    [Table("ConfigEventBattleChestPacksItems")]
    public ConfigRecommendPackItem configEventBattleChestPackItem => Table<ConfigRecommendPackItem>();

    /// <summary>
    /// Belongs to the FUser starter tables and is reached through configPromoRule under the same
    /// condition, so the rule and the offers are of one edition.
    /// </summary>
    [AllowNull, Table("Config/Recommend/StarterPack_v2/ConfigRomoRuleFUser")]
    public ConfigPromoRule configPromoRule_FUser
    {
        get => Table<ConfigPromoRule>();
        set => Store(value);
    }

    [AllowNull, Table("Config/Recommend/StarterPack_v2/ConfigRomoRulePUser")]
    public ConfigPromoRule configPromoRule_PUser
    {
        get => Table<ConfigPromoRule>();
        set => Store(value);
    }

    /// <summary>
    /// Decided anew on each read. With userType 2 and no test account this is the PUser table; with
    /// userType 0, or on a test account, it is the FUser table. A caller that keeps the result does
    /// not follow a later change of userType.
    /// </summary>
    public ConfigRecommend configRecommend_Starter => HasPaid ? configRecommend_Starter_PUser : configRecommend_Starter_FUser;

    /// <summary>
    /// Must use the same condition as configRecommend_Starter, since the offers of one edition go
    /// with the packs of that edition.
    /// </summary>
    public ConfigRecommendPack configRecommendPack_Starter =>
        HasPaid ? configRecommendPack_Starter_PUser : configRecommendPack_Starter_FUser;

    /// <summary>
    /// Third of the starter tables. If userType may change between the reads, fetch all three
    /// together, or the items may come from the other edition.
    /// </summary>
    public ConfigRecommendPackItem configRecommendPackItem_Starter =>
        HasPaid ? configRecommendPackItem_Starter_PUser : configRecommendPackItem_Starter_FUser;

    /// <summary>
    /// Switches with the starter tables, so the rule fits the offers that are shown.
    /// </summary>
    public ConfigPromoRule configPromoRule => HasPaid ? configPromoRule_PUser : configPromoRule_FUser;

    /// <summary>Test accounts see what players see who have never paid.</summary>
    private bool HasPaid => game.player.userType != 0 && !game.IsTestAccount;
}
