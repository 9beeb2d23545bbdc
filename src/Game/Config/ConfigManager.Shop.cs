/*
 * Exposes the tables behind the shop: gold, cash, medals, items, boosts, piggy bank and battle
 * chest. A family usually has three accessors, for offers, packs and the packs' items, each cached
 * apart. Table receives the accessor's own name from the compiler, looks up the file by it and
 * loads that file on first use. Accessors with a setter can also be dropped by assigning null; the
 * rest are dropped by key.
 */
using System.Diagnostics.CodeAnalysis;

namespace SableFen.Game.Config;

/// <summary>The shop's own families of packs, each in three tables like the offers.</summary>
public sealed partial class ConfigManager
{
    /// <summary>
    /// AllowNull lets callers assign null although the getter returns a table: Store turns null
    /// into a drop. UnLoad drops this table by name instead.
    /// </summary>
    [AllowNull, Table("Config/Recommend/Payment/ConfigBasicGamePack")]
    public ConfigBasicGamePack configBasicGamePack
    {
        get => Table<ConfigBasicGamePack>();
        set => Store(value);
    }

    [Table("Config/PiggyBank/ConfigPiggyBankInfo")]
    public ConfigPiggyBankInfo configPiggyBankInfo => Table<ConfigPiggyBankInfo>();

    [Table("Config/PromoPack/ConfigFirstPurchaseItems")]
    public ConfigFirstPurchaseItem configFirstPurchaseItem => Table<ConfigFirstPurchaseItem>();

    /// <summary>
    /// The families share the types ConfigRecommend, ConfigRecommendPack and
    /// ConfigRecommendPackItem, so the compiler cannot catch a mix-up between them; the property
    /// name picks the file.
    /// </summary>
    [Table("Config/Recommend/Payment/1_Gold/ConfigGold")]
    public ConfigRecommend configGold => Table<ConfigRecommend>();

    [Table("Config/Recommend/Payment/1_Gold/ConfigGoldPacks")]
    public ConfigRecommendPack configGoldPack => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/Payment/1_Gold/ConfigGoldPacksItems")]
    public ConfigRecommendPackItem configGoldPackItem => Table<ConfigRecommendPackItem>();

    /// <summary>
    /// Cash goes by GameMoney in these names; the suggested cash packs below share its folder but
    /// are tables of their own.
    /// </summary>
    [Table("Config/Recommend/Payment/2_Cash/ConfigGameMoney")]
    public ConfigRecommend configGameMoney => Table<ConfigRecommend>();

    [Table("Config/Recommend/Payment/2_Cash/ConfigGameMoneyPacks")]
    public ConfigRecommendPack configGameMoneyPack => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/Payment/2_Cash/ConfigGameMoneyPacksItems")]
    public ConfigRecommendPackItem configGameMoneyPackItem => Table<ConfigRecommendPackItem>();

    [Table("Config/Recommend/Payment/5_Medal/ConfigPvPMedal")]
    public ConfigRecommend configPvPMedal => Table<ConfigRecommend>();

    [Table("Config/Recommend/Payment/5_Medal/ConfigPvPMedalPacks")]
    public ConfigRecommendPack configPvPMedalPack => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/Payment/5_Medal/ConfigPvPMedalPacksItems")]
    public ConfigRecommendPackItem configPvPMedalPackItem => Table<ConfigRecommendPackItem>();

    /// <summary>
    /// Reads the file ConfigItem, whereas the accessor configItem holds the weapons, so
    /// GetConfigByName with "configItem" does not give this table. UnloadSupportItemConfig drops it
    /// together with its two companions.
    /// </summary>
    [AllowNull, Table("Config/Recommend/Payment/3_Item/ConfigItem")]
    public ConfigRecommend configSupportItem
    {
        get => Table<ConfigRecommend>();
        set => Store(value);
    }

    [AllowNull, Table("Config/Recommend/Payment/3_Item/ConfigItemPacks")]
    public ConfigRecommendPack configSupportItemPack
    {
        get => Table<ConfigRecommendPack>();
        set => Store(value);
    }

    [AllowNull, Table("Config/Recommend/Payment/3_Item/ConfigItemPacksItems")]
    public ConfigRecommendPackItem configSupportItemPackItem
    {
        get => Table<ConfigRecommendPackItem>();
        set => Store(value);
    }

    [Table("Config/Recommend/Payment/4_Boost/ConfigBoost")]
    public ConfigRecommend configSupportBoost => Table<ConfigRecommend>();

    [Table("Config/Recommend/Payment/4_Boost/ConfigBoostPacks")]
    public ConfigRecommendPack configSupportBoostPack => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/Payment/4_Boost/ConfigBoostPacksItems")]
    public ConfigRecommendPackItem configSupportBoostPackItem => Table<ConfigRecommendPackItem>();

    /// <summary>
    /// A second boost family beside the three tables above: the files of both lie in 4_Boost and
    /// differ by the word Offer.
    /// </summary>
    [Table("Config/Recommend/Payment/4_Boost/ConfigBoostOffer")]
    public ConfigRecommend configOfferBoost => Table<ConfigRecommend>();

    [Table("Config/Recommend/Payment/4_Boost/ConfigBoostOfferPacks")]
    public ConfigRecommendPack configOfferBoostPack => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/Payment/4_Boost/ConfigBoostOfferPacksItems")]
    public ConfigRecommendPackItem configOfferBoostPackItem => Table<ConfigRecommendPackItem>();

    /// <summary>
    /// LoadConstSpecialCashPack takes the lifetime of special cash packs from the row with id 0, so
    /// without that row it becomes 0. The value is copied into a property, so reading this table
    /// again changes nothing there until that method runs again.
    /// </summary>
    [Table("Config/Recommend/Payment/2_Cash/ConfigSuggestionCash")]
    public ConfigRecommend configSuggestionCash => Table<ConfigRecommend>();

    [Table("Config/Recommend/Payment/2_Cash/ConfigSuggestionCashPacks")]
    public ConfigRecommendPack configSuggestionCashPack => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/Payment/2_Cash/ConfigSuggestionCashPacksItems")]
    public ConfigRecommendPackItem configSuggestionCashPackItem => Table<ConfigRecommendPackItem>();

    [Table("Config/Recommend/PiggyBank/ConfigPiggyBank")]
    public ConfigRecommend configPiggyBank => Table<ConfigRecommend>();

    [Table("Config/Recommend/PiggyBank/ConfigPiggyBankPacks")]
    public ConfigRecommendPack configPiggyBankPack => Table<ConfigRecommendPack>();

    /// <summary>
    /// The explicit key lacks the final s of the file name, so dropping by name must ask for
    /// "configpiggybankpacksitem".
    /// </summary>
    [Table("Config/Recommend/PiggyBank/ConfigPiggyBankPacksItems", Key = "configpiggybankpacksitem")]
    public ConfigRecommendPackItem configPiggyBankPackItem => Table<ConfigRecommendPackItem>();

    [Table("Config/Recommend/BattleChest/ConfigBattleChest")]
    public ConfigRecommend configBattleChest => Table<ConfigRecommend>();

    [Table("Config/Recommend/BattleChest/ConfigBattleChestPacks")]
    public ConfigRecommendPack configBattleChestPack => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/BattleChest/ConfigBattleChestPacksItems")]
    public ConfigRecommendPackItem configBattleChestPackItem => Table<ConfigRecommendPackItem>();
}
