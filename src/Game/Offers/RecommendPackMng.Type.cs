/*
 * Names the families that an offer can belong to; the family selects the config tables and,
 * together with a promo id, identifies an offer.
 */
namespace SableFen.Game.Offers;

public sealed partial class RecommendPackMng
{
    /// <summary>The offer families. Saved packs are filed under them.</summary>
    public enum TYPE
    {
        OTHER,
        STARTER,
        TRIGGER,
        PERMANENT,
        EVENT_TOKEN,
        EVENT_SKIN,
        SPECIALOFFERS,
        SPEICAL_CASH,
        SPECIALOFFERSFORM2,
        EVENT_EQUIPMENT,
        CHALLENGE,
        EVENT_SKIN_SALEOFF,
        STARTER_PAYUSER,
        /// <summary>
        /// From here to SPECIALOFFERSPAID the values must stay together, as
        /// GetRecommendPackFullForCheat takes them as a range.
        /// </summary>
        SPECIALOFFERS00,
        SPECIALOFFERS01,
        SPECIALOFFERS02,
        SPECIALOFFERS03,
        SPECIALOFFERS04,
        SPECIALOFFERS05,
        SPECIALOFFERSFREE,
        SPECIALOFFERSPAID,
        MONKEY_EVENT_TOKEN,
        ITEMOFFERS,
        PIGGYBANK,
        BATTLECHEST,
        BATTLECHEST_EVENT,
        PVP_MEDAL,
        EVENT_BATTLE_PASS,
    }
}
