/*
 * Picks the packs that the dialog suggests, titles them and sets them in a row. ShowCards chooses
 * the configuration tables for the current page, then takes packs out of those same tables; for
 * gold, medals and ordinary cash it does so through Covering, which weighs them against
 * currentMoney. For cash missing at a weapon upgrade, ShowMe calls OpenSpecialCashOffer before the
 * dialog opens, so the gun's offer is already chosen when the cards are drawn. FixedStep closes
 * the dialog once that offer has run out.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Offers;

/// <summary>Which packs each page suggests.</summary>
public sealed partial class DialogNotEnough
{
    /// <summary>
    /// Title of the first suggested pack; Titled adds the pack's position, so the second one takes
    /// text 5205.
    /// </summary>
    private const int TextJustEnough = 5204;
    private const int TicketPromo = 2,
        BullseyePromo = 3;

    /// <summary>The cash page shows the offer for the player's strongest gun.</summary>
    private bool IsSpecialCashOpenning;

    private static UserData Player => Game.userData;

    /// <summary>
    /// At most one pack. ShowMe tests it to decide whether to open, and ShowCards shows it, so both
    /// must read it from here.
    /// </summary>
    private IEnumerable<RecommendPackRecord> BoostPacks =>
        Game.recommendPackManager.GetConfigRecommendSet(TYPE.ITEMOFFERS).PacksOf(IsGrenadePage ? 0 : 1).Take(1);

    protected override void FixedStep()
    {
        // A start time of 0 means that no gun had an offer; such a page has no time limit and
        // stays open.
        if (IsSpecialCashOpenning && Player.lastTimeOpenSpecialCashPack != 0 && !Game.IsSpecialCashPackVisible())
        {
            IsSpecialCashOpenning = false;
            BtnCancel();
        }
    }

    private static void OpenSpecialCashOffer()
    {
        // An offer that is still visible is kept, so opening the dialog again does not restart its
        // countdown. With no offer for the gun, both the id and the start time end as 0 or less.
        if (Player.curIdSpecialCashPackByGun < 1 || !Game.IsSpecialCashPackVisible())
        {
            Player.curIdSpecialCashPackByGun = Game.GetCashOfferTypeForStrongestGunInStock();
            Player.lastTimeOpenSpecialCashPack = Player.curIdSpecialCashPackByGun > 0 ? Countdown.Begin() : 0;
            Game.SaveChange();
        }
    }

    private void ShowCards()
    {
        ConfigManager c = ConfigManager.instance;
        bool isTimed = IsSpecialCashOpenning && Player.curIdSpecialCashPackByGun > 0;
        TYPE type = currentTypeMoney switch
        {
            eTypeMoney.Pumpkin => TYPE.EVENT_TOKEN,
            eTypeMoney.Ticket or eTypeMoney.BullseyeTicket => TYPE.MONKEY_EVENT_TOKEN,
            _ => TYPE.OTHER,
        };
        OfferTables tables = currentTypeMoney switch
        {
            eTypeMoney.PayMoney => new(c.configGold, c.configGoldPack, c.configGoldPackItem),
            eTypeMoney.GameMoney when !isTimed => new(c.configGameMoney, c.configGameMoneyPack, c.configGameMoneyPackItem),
            eTypeMoney.GameMoney => Game.recommendPackManager.GetConfigRecommendSet(TYPE.SPEICAL_CASH),
            eTypeMoney.PvPMedal => Game.recommendPackManager.GetConfigRecommendSet(TYPE.PVP_MEDAL),
            _ => Game.recommendPackManager.GetConfigRecommendSet(IsBoostPage ? TYPE.ITEMOFFERS : type),
        };
        // The order of the arms matters: the special cash cases must come before GameMoney, which
        // would otherwise send them to Covering. FreeGold matches no arm and gets no cards.
        List<RecommendPackRecord> packs = currentTypeMoney switch
        {
            _ when isTimed => tables.PacksOf(Player.curIdSpecialCashPackByGun),
            _ when IsSpecialCashOpenning => [.. tables.PacksOf(2), .. tables.PacksOf(3)],
            _ when IsBoostPage => [.. BoostPacks],
            eTypeMoney.PayMoney or eTypeMoney.GameMoney or eTypeMoney.PvPMedal => Covering(tables),
            eTypeMoney.Pumpkin => [.. tables.Packs!.records.Take(2)],
            eTypeMoney.Ticket => [.. tables.PacksOf(TicketPromo).Take(2)],
            eTypeMoney.BullseyeTicket => [.. tables.PacksOf(BullseyePromo).Take(1)],
            _ => [],
        };
        int places = IsBoostPage || currentTypeMoney == eTypeMoney.Ticket ? 2 : packs.Count;
        cards.Show(packs.Index(), (card, entry) =>
        {
            card.InitInfo(
                entry.Item,
                tables.ItemsOf(entry.Item.index),
                type,
                isTimed ? Game.SpecialCashTicksLeft(entry.Item) : 0
            );
            // Centres the row on 0: two places lie at -165 and 165, three at -330, 0 and 330. A
            // boost page counts two places for its one pack, which leaves 165 to the video card.
            card.PlaceAt((entry.Index + (1 - places) / 2f) * CardStep);
        });
    }

    /// <summary>The first plain pack that covers the shortfall and the one after it, or else the largest.</summary>
    private List<RecommendPackRecord> Covering(OfferTables tables)
    {
        List<RecommendPackRecord> plain = tables.Packs!.records.FindAll(pack => pack.label1 == "");
        // Relies on the records running from small to large. With packs of 100, 500 and 1200, a
        // shortfall of 300 suggests 500 and 1200, and one of 1000 only 1200. At 2000 none is
        // enough: gold then takes the pack with the largest single item, the other pages the last
        // pack.
        IEnumerable<RecommendPackRecord> chosen =
            plain.FindIndex(pack => AmountOf(pack) >= currentMoney) is >= 0 and var first ? plain.Skip(first).Take(2)
            : currentTypeMoney == eTypeMoney.PayMoney ? plain.OrderByDescending(LargestItem).Take(1)
            : plain.TakeLast(1);
        return [.. chosen.Select(Titled)];

        int AmountOf(RecommendPackRecord pack) =>
            currentTypeMoney == eTypeMoney.GameMoney
                ? ConfigManager
                    .instance.configBasicGamePack.GetConfigByPaymentIdx(pack.purchaseId)
                    ?.getValueWithStore(Game.paymentStore)
                    ?? 0
                : tables.ItemsOf(pack.index).Sum(item => item.amount);

        // The cast to int? makes Max give null for a pack without items, where a plain int would
        // throw.
        int LargestItem(RecommendPackRecord pack) => tables.ItemsOf(pack.index).Max(item => (int?)item.amount) ?? 0;

        RecommendPackRecord Titled(RecommendPackRecord pack, int position)
        {
            // The record belongs to the configuration, so the new title goes on a copy; otherwise
            // it would stay there for later readers.
            RecommendPackRecord copy = pack.Clone();

            // "Just enough" would be untrue of a pack that falls short.
            copy.name = AmountOf(pack) >= currentMoney ? VUtil.GetString(TextJustEnough + position) : pack.name;
            return copy;
        }
    }
}
