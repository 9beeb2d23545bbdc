/*
 * Builds the tables for offers that appear for a time or on a condition. Each family fills an
 * OfferSheet: Single adds a promo with one pack, and Titled then writes the headings of the promo
 * added last, so the calls go in that order. The starter chain is written once for each of two
 * user types, and its rules refer to its promos by their position in Promos.Starter. Special and
 * FormTwo add their packs through Add and size gold and supplies by the product's price.
 */
using System.Globalization;
using SableFen.Balance.Design;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using static SableFen.Game.Store.PurchaseItems;

namespace SableFen.Balance.Tables;

/// <summary>The offers that come and go: the starter chain with its rules, the server's special offers, triggers and challenges.</summary>
public static class PromoTables
{
    /// <summary>
    /// FormTwo sells this product and the one after it, 81 and 82, so the challenge's number must
    /// stay clear of both.
    /// </summary>
    private const int FirstFormTwoProduct = 81,
        ChallengeProduct = 83,
        LastRank = 999;

    /// <summary>A special offer gives so much more than the shelf does for the same money.</summary>
    private const float SpecialFactor = 2f;

    /// <summary>
    /// Both Rules tables get the same rows. Row n names promo n, which works because Starter also
    /// adds one promo for each entry of Promos.Starter, in the same order. After the first row, a
    /// step's ranks end one below the next step's start: if two later steps start at 5 and 12, the
    /// former ends at 11. The last step runs to LastRank.
    /// </summary>
    public static IEnumerable<TableText> Build() =>
        [
            .. Starter(OfferSheet.Of(game => game.configRecommend_Starter_FUser), offer => offer.Gun, userType: 0),
            .. Starter(OfferSheet.Of(game => game.configRecommend_Starter_PUser), offer => offer.PayersGun, userType: 1),
            Rules(Schema.Of(game => game.configPromoRule_FUser)),
            Rules(Schema.Of(game => game.configPromoRule_PUser)),
            .. Promos.Special.SelectMany(Special),
            .. FormTwo().Tables,
            .. Challenge().Tables,
            .. Triggers(),
        ];

    private static TableText[] Starter(OfferSheet sheet, Func<StarterOffer, string> gun, int userType)
    {
        foreach ((int step, StarterOffer offer) in Promos.Starter.Index())
        {
            string name = step == 0 ? "Starter Pack" : "Patrol kit";
            RecommendPackRecord pack = sheet.Single(
                name,
                (int)StarterPack,
                step == 0 ? "offer" : "rare",
                Good.Gun(gun(offer)),
                Good.Counted("GOLD", "pack.gold.2", offer.Gold),
                Good.Counted("GRENADE", "pack.grenade.1", offer.Supplies),
                Good.Counted("AIDKID", "pack.aidKit.1", offer.Supplies)
            );
            (pack.buyTimes, pack.fakePrice) = (1, offer.Worth);
            // This is the promo that Single has just added; its time and repeats are set through
            // it. Step 0 is titled with its own name, the later ones with that of their district.
            RecommendRecord promo = sheet.Titled(
                step == 0 ? name : Districts.Get(offer.District).Name,
                step == 0 ? "ONE TIME SPECIAL OFFER" : "EXCLUSIVE OFFER"
            );
            (promo.name, promo.curUserType) = ("Special", userType); // Short enough for a button of the map.
            promo.lifeTime_ = step == 0 ? Promos.FirstSeconds : Promos.Seconds;

            // Who misses an offer gets it once more.
            (promo.repeat, promo.timePerRepeat) =
                step == 0 ? (0, "") : (1, Promos.Seconds.ToString(CultureInfo.InvariantCulture));
        }

        return sheet.Tables;
    }

    /// <summary>By rank only. The first row says so with its -1.</summary>
    private static TableText Rules(Schema schema) =>
        TableText.Of(
            schema,
            Promos.Starter.Select(
                (offer, step) =>
                    new ConfigPromoRuleRecord
                    {
                        promoID = (byte)step,
                        rankMin = offer.FromRank,
                        rankMax = step == 0 ? 0 : Promos.Starter.ElementAtOrDefault(step + 1)?.FromRank - 1 ?? LastRank,
                        nextID_Bought = -1,
                        nextID_Ignored = -1,
                    }
            )
        );

    private static TableText[] Special(SpecialOffer offer)
    {
        // The offer's product buys the small pack and the number after it the large one, so each
        // offer takes up two products in a row.
        OfferSheet sheet = OfferSheet.At($"Config/Recommend/EventPack/{offer.File}ConfigSpecialOffer");
        (int small, int large) = (offer.Product, offer.Product + 1);
        Add(sheet, small, "Supplies", "supply", Gold(small, 0.6f), Supply("GRENADE", small, 3), NamedBoost(offer.Boost, 5));
        Add(
            sheet,
            large,
            "Weapon locker",
            "offer",
            Good.Gun(offer.Gun),
            Gold(large, 0.8f),
            Supply("GRENADE", large, 1),
            Supply("AIDKID", large, 1)
        );
        return sheet.Tables;
    }

    /// <summary>For collectors: what is kept for good.</summary>
    private static OfferSheet FormTwo()
    {
        // The path is built like those in Special, with "Form2" as the file part, so no entry of
        // Promos.Special may use that name as its File.
        OfferSheet sheet = OfferSheet.At("Config/Recommend/EventPack/Form2ConfigSpecialOffer");
        Add(
            sheet,
            FirstFormTwoProduct,
            "Weapon locker",
            "medal",
            Good.Gun("FlameThrower"),
            Gold(FirstFormTwoProduct, 0.8f),
            Supply("AIDKID", FirstFormTwoProduct, 2)
        );
        Add(
            sheet,
            FirstFormTwoProduct + 1,
            "Exclusive",
            "rare",
            Good.Gun("Sound Breaker"),
            Good.Gun("Laser"),
            NamedBoost(BoostItems.NeverReload, 1),
            Gold(FirstFormTwoProduct + 1, 0.5f)
        ).fakePrice = Promos.PermanentWorth;
        return sheet;
    }

    /// <summary>In a pack that is not called after it.</summary>
    private static Good NamedBoost(BoostItems kind, int amount)
    {
        string name = Packs.Boosts[kind].Name;
        Good boost = Boost(kind, amount);
        // Boost has put "For good" or a count in the caption. A permanent boost gives that up for
        // its name; the others keep the count, such as ×5, and carry the name as their note.
        return VSystem.IsPermanent(kind) ? boost with { Caption = name } : boost with { Note = name };
    }

    private static OfferSheet Challenge()
    {
        OfferSheet sheet = OfferSheet.Of(game => game.configRecommend_Challenge);
        // The layout treats SKIN_ONLY as a gun, so these pictures are measured as guns. Add is
        // passed by, because it would set buyTimes and, finding no "GUN", put on the SALE ribbon.
        sheet.Single(
            "Exclusive",
            ChallengeProduct,
            "gold",
            [.. Promos.GoldenGuns.Select(gun => new Good("SKIN_ONLY", $"{gun}_1", 1) { Item = gun })]
        );
        sheet.Titled("EXCLUSIVE OFFER", "");
        return sheet;
    }

    private static IEnumerable<TableText> Triggers()
    {
        OfferSheet sheet = OfferSheet.Of(game => game.configRecommend_Trigger);
        var ranks = new TableText(Schema.Of(game => game.configTriggerRank));
        var missions = new TableText(Schema.Of(game => game.configTriggerMission));
        foreach ((int index, (string item, int amount, int gold, int rank, int mission)) in Promos.Triggers.Index())
        {
            // This runs for "GRENADE" and "AIDKID" too, though their cases below ignore the
            // result, so KindOf has to accept those words.
            BoostItems boost = PromoBoost.KindOf(item);
            (string name, int id, Good good) = item switch
            {
                "GRENADE" => ("Grenade", GuiPayment.GrenadeItem, new Good(item, "pack.grenade.1", amount)),
                "AIDKID" => ("Aid kit", GuiPayment.AidKitItem, new Good(item, "pack.aidKit.1", amount)),
                _ => (Packs.Boosts[boost].Name, VSystem.FirstBoostItemId + (int)boost, Boost(boost, amount)),
            };
            // The new caption replaces the one from Boost, so even a permanent boost shows its
            // count here. The price is set last because Single fills in one of its own.
            sheet.Single(name, -id, "supply", good with { Caption = $"×{amount}" }).price = gold;
            sheet.Titled("SALE", "");
            // index equals the ids that the sheet gave to this turn's promo and pack, as each turn
            // adds one of both. A second Single in the loop would break that match.
            ranks.Add(index, name, rank, index, 0);
            // The mission columns lie five apart: a trigger at mission 12 writes 12 and 17.
            missions.Add(index, name, mission, mission + 5, index, 0);
        }

        return [.. sheet.Tables, ranks, missions];
    }

    private static RecommendPackRecord Add(OfferSheet sheet, int product, string name, string ground, params Good[] goods)
    {
        RecommendPackRecord pack = sheet.Single(name, product, ground, goods);
        sheet.Titled("EXCLUSIVE OFFER", ""); // It comes round again for who did not buy it.
        pack.buyTimes = 1;
        if (!Array.Exists(goods, good => good.Type == "GUN"))
        {
            (pack.hasOffer, pack.offerStr) = (true, "SALE"); // A gun needs the ribbon's place.
        }

        return pack;
    }

    /// <summary>
    /// share is the part of the doubled shelf value that is paid out in gold. At 100 gold a dollar,
    /// a product of 9.99 with a share of 0.6 gives 9.99 * 100 * 2 * 0.6 = 1198.8, rounded up to
    /// 1200.
    /// </summary>
    private static Good Gold(int product, float share) =>
        Good.Counted("GOLD", "pack.gold.3", Rounded(OfferSheet.PriceOf(product) * Packs.GoldPerDollar * SpecialFactor * share));

    /// <summary>
    /// Counts by the exact price, not by whole dollars: 3 a dollar at 9.99 is 29.97, which becomes
    /// 30. Any type but "GRENADE" gets the aid kit's picture.
    /// </summary>
    private static Good Supply(string type, int product, int perDollar) =>
        Good.Counted(
            type,
            type == "GRENADE" ? "pack.grenade.2" : "pack.aidKit.2",
            Rounded(OfferSheet.PriceOf(product) * perDollar)
        );

    private static Good Boost(BoostItems kind, int amount) => PackTables.Boost(kind, amount);

    /// <summary>
    /// Goes up to the next multiple of 5: 30 stays 30, but 30.5 becomes 35.
    /// </summary>
    private static int Rounded(float amount) => (int)MathF.Ceiling(amount / 5f) * 5;
}
