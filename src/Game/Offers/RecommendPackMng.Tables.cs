/*
 * Finds the config tables of an offer family: its promos, the packs in them and the items in the
 * packs. A single switch does the work, steered by the type and, for event skins, by a flag from
 * the server. The rest of the class starts here when it lists a family's promos, asks whether the
 * player wants an offer or collects the items of a pack, so a change in one arm reaches all of
 * these at once.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Offers;

public sealed partial class RecommendPackMng
{
    /// <summary>Three absent tables for a type that has none.</summary>
    public OfferTables GetConfigRecommendSet(TYPE type)
    {
        // Fetched on each call and not kept, so the answer reflects the tables that the manager
        // holds at that moment. GetRecommendPackFullForCheat counts on this, as it has the manager
        // load its cheat config just before it lists the families.
        ConfigManager c = ConfigManager.instance;
        // The arms are tried from the top, so the guarded EVENT_SKIN arm must stay above the plain
        // one. While the sale flag is on, EVENT_SKIN gets the tables of EVENT_SKIN_SALEOFF; that
        // second call ends at once, as its arm has no guard. All still labels such offers
        // EVENT_SKIN, the type it was asked for. OTHER has no arm and falls through to the
        // default, whose tables are null, so a caller that reads them directly must allow for
        // that, as ItemsByPosition does. A new family needs an arm here, or it silently counts as
        // one without tables.
        return type switch
        {
            TYPE.EVENT_SKIN when Server.isSpecEventSkinPackSaleOff => GetConfigRecommendSet(TYPE.EVENT_SKIN_SALEOFF),
            TYPE.EVENT_SKIN => new(
                c.configRecommend_EventSkin,
                c.configRecommendPack_EventSkin,
                c.configRecommendPackItem_EventSkin
            ),
            TYPE.STARTER => new(c.configRecommend_Starter, c.configRecommendPack_Starter, c.configRecommendPackItem_Starter),
            TYPE.TRIGGER => new(c.configRecommend_Trigger, c.configRecommendPack_Trigger, c.configRecommendPackItem_Trigger),
            TYPE.PERMANENT => new(
                c.configRecommend_Permanent,
                c.configRecommendPack_Permanent,
                c.configRecommendPackItem_Permanent
            ),
            TYPE.EVENT_TOKEN => new(c.configRecommend_Event, c.configRecommendPack_Event, c.configRecommendPackItem_Event),
            TYPE.SPECIALOFFERS => new(
                c.configRecommend_SpecialOffers,
                c.configRecommendPack_SpecialOffers,
                c.configRecommendPackItem_SpecialOffers
            ),
            TYPE.SPEICAL_CASH => new(c.configSuggestionCash, c.configSuggestionCashPack, c.configSuggestionCashPackItem),
            TYPE.SPECIALOFFERSFORM2 => new(
                c.configRecommend_SpecialOffersForm2,
                c.configRecommendPack_SpecialOffersForm2,
                c.configRecommendPackItem_SpecialOffersForm2
            ),
            TYPE.EVENT_EQUIPMENT => new(c.configEventEquipments, c.configEventEquipmentPack, c.configEventEquipmentPackItems),
            TYPE.CHALLENGE => new(
                c.configRecommend_Challenge,
                c.configRecommendPack_Challenge,
                c.configRecommendPackItem_Challenge
            ),
            TYPE.EVENT_SKIN_SALEOFF => new(
                c.configRecommend_EventSkinSaleOff,
                c.configRecommendPack_EventSkinSaleOff,
                c.configRecommendPackItem_EventSkinSaleOff
            ),
            TYPE.STARTER_PAYUSER => new(
                c.configRecommend_Starter_PUser,
                c.configRecommendPack_Starter_PUser,
                c.configRecommendPackItem_Starter_PUser
            ),
            TYPE.SPECIALOFFERS00 => new(
                c.configRecommend_SpecialOffers00,
                c.configRecommendPack_SpecialOffers00,
                c.configRecommendPackItem_SpecialOffers00
            ),
            TYPE.SPECIALOFFERS01 => new(
                c.configRecommend_SpecialOffers01,
                c.configRecommendPack_SpecialOffers01,
                c.configRecommendPackItem_SpecialOffers01
            ),
            TYPE.SPECIALOFFERS02 => new(
                c.configRecommend_SpecialOffers02,
                c.configRecommendPack_SpecialOffers02,
                c.configRecommendPackItem_SpecialOffers02
            ),
            TYPE.SPECIALOFFERS03 => new(
                c.configRecommend_SpecialOffers03,
                c.configRecommendPack_SpecialOffers03,
                c.configRecommendPackItem_SpecialOffers03
            ),
            TYPE.SPECIALOFFERS04 => new(
                c.configRecommend_SpecialOffers04,
                c.configRecommendPack_SpecialOffers04,
                c.configRecommendPackItem_SpecialOffers04
            ),
            TYPE.SPECIALOFFERS05 => new(
                c.configRecommend_SpecialOffers05,
                c.configRecommendPack_SpecialOffers05,
                c.configRecommendPackItem_SpecialOffers05
            ),
            TYPE.SPECIALOFFERSFREE => new(
                c.configRecommend_SpecialOffersFree,
                c.configRecommendPack_SpecialOffersFree,
                c.configRecommendPackItem_SpecialOffersFree
            ),
            TYPE.SPECIALOFFERSPAID => new(
                c.configRecommend_SpecialOffersPaid,
                c.configRecommendPack_SpecialOffersPaid,
                c.configRecommendPackItem_SpecialOffersPaid
            ),
            TYPE.MONKEY_EVENT_TOKEN => new(
                c.configRecommend_MonkeyEvent,
                c.configRecommendPack_MonkeyEvent,
                c.configRecommendPackItem_MonkeyEvent
            ),
            TYPE.ITEMOFFERS => new(c.configOfferBoost, c.configOfferBoostPack, c.configOfferBoostPackItem),
            TYPE.PIGGYBANK => new(c.configPiggyBank, c.configPiggyBankPack, c.configPiggyBankPackItem),
            TYPE.BATTLECHEST => new(c.configBattleChest, c.configBattleChestPack, c.configBattleChestPackItem),
            TYPE.BATTLECHEST_EVENT => new(
                c.configEventBattleChest,
                c.configEventBattleChestPack,
                c.configEventBattleChestPackItem
            ),
            TYPE.PVP_MEDAL => new(c.configPvPMedal, c.configPvPMedalPack, c.configPvPMedalPackItem),
            TYPE.EVENT_BATTLE_PASS => new(
                c.configRecommend_Event_BattlePass,
                c.configRecommendPack_Event_BattlePass,
                c.configRecommendPackItem_Event_BattlePass
            ),
            _ => default,
        };
    }
}
