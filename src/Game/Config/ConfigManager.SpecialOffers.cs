/*
 * Gives each set of special-offer files its own accessors, so that several sets can be in memory
 * together. The sets are the usual one, the five loops, and those for free and paid users, each
 * with offers, packs and items. They name the same files that FillSpecialOffers loads into the
 * fields for the offers on show, but a schedule change replaces those fields and leaves the tables
 * here alone. Held makes Table load a missing entry through the loader's by-reference form and
 * store it before Cached returns it.
 */
namespace SableFen.Game.Config;

/// <summary>Special offers. They stay for the whole run once read, whatever tables are dropped by name.</summary>
public sealed partial class ConfigManager
{
    /// <summary>
    /// With Held, a first load that yields null is stored as null; Cached then sees the null entry
    /// and tries the path again with its own loading call.
    /// </summary>
    [Table("Config/Recommend/EventPack/ConfigSpecialOffer", Held = true)]
    public ConfigRecommend configRecommend_SpecialOffers00 => Table<ConfigRecommend>();

    /// <summary>
    /// Shares its type with the packs of the other sets, so a mixed-up name still compiles and
    /// gives another set's packs.
    /// </summary>
    [Table("Config/Recommend/EventPack/ConfigSpecialOfferPacks", Held = true)]
    public ConfigRecommendPack configRecommendPack_SpecialOffers00 => Table<ConfigRecommendPack>();

    /// <summary>
    /// Like the rest of these tables it has no setter, so no caller can replace it through Store.
    /// </summary>
    [Table("Config/Recommend/EventPack/ConfigSpecialOfferPacksItems", Held = true)]
    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers00 => Table<ConfigRecommendPackItem>();

    /// <summary>
    /// The number matches the prefix that ReloadSpecialOfferConfigBySchedule builds from a pack id:
    /// id 1 gives "Loop1_". That method accepts ids 1 to 5, so a sixth loop needs its range widened
    /// as well as three accessors here.
    /// </summary>
    [Table("Config/Recommend/EventPack/Loop1_ConfigSpecialOffer", Held = true)]
    public ConfigRecommend configRecommend_SpecialOffers01 => Table<ConfigRecommend>();

    [Table("Config/Recommend/EventPack/Loop1_ConfigSpecialOfferPacks", Held = true)]
    public ConfigRecommendPack configRecommendPack_SpecialOffers01 => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/EventPack/Loop1_ConfigSpecialOfferPacksItems", Held = true)]
    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers01 => Table<ConfigRecommendPackItem>();

    [Table("Config/Recommend/EventPack/Loop2_ConfigSpecialOffer", Held = true)]
    public ConfigRecommend configRecommend_SpecialOffers02 => Table<ConfigRecommend>();

    [Table("Config/Recommend/EventPack/Loop2_ConfigSpecialOfferPacks", Held = true)]
    public ConfigRecommendPack configRecommendPack_SpecialOffers02 => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/EventPack/Loop2_ConfigSpecialOfferPacksItems", Held = true)]
    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers02 => Table<ConfigRecommendPackItem>();

    [Table("Config/Recommend/EventPack/Loop3_ConfigSpecialOffer", Held = true)]
    public ConfigRecommend configRecommend_SpecialOffers03 => Table<ConfigRecommend>();

    [Table("Config/Recommend/EventPack/Loop3_ConfigSpecialOfferPacks", Held = true)]
    public ConfigRecommendPack configRecommendPack_SpecialOffers03 => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/EventPack/Loop3_ConfigSpecialOfferPacksItems", Held = true)]
    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers03 => Table<ConfigRecommendPackItem>();

    [Table("Config/Recommend/EventPack/Loop4_ConfigSpecialOffer", Held = true)]
    public ConfigRecommend configRecommend_SpecialOffers04 => Table<ConfigRecommend>();

    [Table("Config/Recommend/EventPack/Loop4_ConfigSpecialOfferPacks", Held = true)]
    public ConfigRecommendPack configRecommendPack_SpecialOffers04 => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/EventPack/Loop4_ConfigSpecialOfferPacksItems", Held = true)]
    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers04 => Table<ConfigRecommendPackItem>();

    [Table("Config/Recommend/EventPack/Loop5_ConfigSpecialOffer", Held = true)]
    public ConfigRecommend configRecommend_SpecialOffers05 => Table<ConfigRecommend>();

    [Table("Config/Recommend/EventPack/Loop5_ConfigSpecialOfferPacks", Held = true)]
    public ConfigRecommendPack configRecommendPack_SpecialOffers05 => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/EventPack/Loop5_ConfigSpecialOfferPacksItems", Held = true)]
    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers05 => Table<ConfigRecommendPackItem>();

    /// <summary>
    /// The files that a schedule of form 1 with pack id 0 and a split by payment picks for a player
    /// whose purchasedmoney is not above 0.
    /// </summary>
    [Table("Config/Recommend/EventPack/FreeUser_ConfigSpecialOffer", Held = true)]
    public ConfigRecommend configRecommend_SpecialOffersFree => Table<ConfigRecommend>();

    [Table("Config/Recommend/EventPack/FreeUser_ConfigSpecialOfferPacks", Held = true)]
    public ConfigRecommendPack configRecommendPack_SpecialOffersFree => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/EventPack/FreeUser_ConfigSpecialOfferPacksItems", Held = true)]
    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffersFree => Table<ConfigRecommendPackItem>();

    /// <summary>
    /// Picked under the same schedule once purchasedmoney is above 0; at exactly 0 the free set
    /// applies.
    /// </summary>
    [Table("Config/Recommend/EventPack/PaidUser_ConfigSpecialOffer", Held = true)]
    public ConfigRecommend configRecommend_SpecialOffersPaid => Table<ConfigRecommend>();

    [Table("Config/Recommend/EventPack/PaidUser_ConfigSpecialOfferPacks", Held = true)]
    public ConfigRecommendPack configRecommendPack_SpecialOffersPaid => Table<ConfigRecommendPack>();

    [Table("Config/Recommend/EventPack/PaidUser_ConfigSpecialOfferPacksItems", Held = true)]
    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffersPaid => Table<ConfigRecommendPackItem>();
}
