/*
 * Builds the sale tables of live events, family by family. Each family's method fills an
 * OfferSheet with promos, packs and goods, and Build joins their tables into one sequence. Sheet
 * methods hand back the pack record, on which price, purchase limit or label are set afterwards,
 * so a sheet's Tables are read only once its offers are complete. Product numbers and many of the
 * prices come from EventGoods, while the rest stand here.
 */
using SableFen.Balance.Design;
using SableFen.Game.Config;
using static SableFen.Game.Store.PurchaseItems;

namespace SableFen.Balance.Tables;

/// <summary>The offers of live events: battle passes, tokens, skins, gloves, tickets and event chests.</summary>
public static class EventOfferTables
{
    private const string Folder = "DataEvents/ConfigEvent";

    /// <summary>
    /// The three passes share their promo and pack files and differ in the path of the items. The
    /// first call therefore gives all its tables, and the other two only their last, so that the
    /// shared files are not listed again.
    /// </summary>
    public static IEnumerable<TableText> Build() =>
        [
            .. Passes("DataEvents/ConfigEventBattlePassPacksItems4_64", EventGoods.UsualPass),
            Passes("DataEvents/ConfigEventBattlePassPacksItems4_64_Frost", EventGoods.FrostPass)[^1],
            Passes("Config/Events/BPNU/ConfigEventBattlePassPacksItems4_64_NU1", EventGoods.FirstPass)[^1],
            .. Tokens().Tables,
            .. Skins("Skin", EventGoods.Skin, EventGoods.PaySkin, 4.99f, 9.99f).Tables,
            .. Skins("SkinSaleOff", EventGoods.SkinOnSale, EventGoods.PaySkinOnSale, 2.99f, 5.99f).Tables,
            .. Gloves().Tables,
            .. Tickets().Tables,
            .. Chests().Tables,
        ];

    /// <summary>Promo 0 is the pass and 1 the pass with tiers on top. Each pass has cards of its own for the same two products.</summary>
    private static TableText[] Passes(string items, (Pass Pass, string Gun, string Glove) pass)
    {
        var sheet = new OfferSheet(
            Schema.Of<RecommendRecord>("DataEvents/ConfigEventBattlePass4_64"),
            Schema.Of<RecommendPackRecord>("DataEvents/ConfigEventBattlePassPacks4_64"),
            Schema.Of<RecommendPackItemRecord>(items)
        );
        // Both products get this same list. The gold and cash in it are the totals of the pass's
        // paid tiers, so they follow the design of the pass.
        Good[] goods =
        [
            Good.Gun(pass.Gun) with
            {
                Event = "battlepass",
            },
            Good.Counted("GOLD", "pack.gold.4", Design.Passes.PaidTotal(pass.Pass, Design.Passes.Gold)),
            Good.FixedCash("pack.cash.4", Design.Passes.PaidTotal(pass.Pass, Design.Passes.Cash)),
            new("EQUIPMENT", pass.Glove, 1) { Caption = "Gloves" },
        ];
        // The order of these two calls decides the promo numbers, 0 for the pass and 1 for the
        // larger one.
        Add("BATTLE PASS", (int)BattlePass, EventGoods.PassPrice, "offer");
        Add("BATTLE PASS PLUS", (int)BattlePassPlus, EventGoods.PlusPrice, "rare").label1 = "+25 TIERS AT ONCE";
        return sheet.Tables;

        RecommendPackRecord Add(string name, int product, float price, string ground)
        {
            // Returned so that the caller can still put a label on the pack, as the larger pass
            // does.
            RecommendPackRecord pack = sheet.Single(name, product, ground, goods);
            sheet.Titled(name, "");
            (pack.price, pack.buyTimes) = (price, 1);
            return pack;
        }
    }

    private static OfferSheet Tokens()
    {
        OfferSheet sheet = OfferSheet.At("DataEvents/ConfigEvent");
        Priced(sheet.Single("Tokens", EventGoods.Tokens, "supply", Token(150)), 0.99f);
        Priced(sheet.Single("Tokens", EventGoods.ManyTokens, "supply", Token(900)), 4.99f);
        // Only this token offer is limited to one purchase. The two plain amounts above leave
        // buyTimes as the sheet set it.
        Priced(
            sheet.Single(
                "Double tokens",
                EventGoods.DoubleTokens,
                "rare",
                new Good("X2TOKEN", "EventToken", 2) { Caption = "x2" }
            ),
            2.99f
        ).buyTimes = 1;
        return sheet;

        static Good Token(int amount) => Good.Counted("EVENT", "EventToken", amount);
    }

    /// <summary>The skin that crates also hold, and the one that is only for sale.</summary>
    private static OfferSheet Skins(string family, int product, int payProduct, float price, float payPrice)
    {
        // The family ends the file name, so the usual and the reduced skins get separate files
        // with the same two skins but other products and prices.
        OfferSheet sheet = OfferSheet.At(Folder + family);
        Add("XM1014", "XM1014_4", product, price);
        Add("AK47", "AK47_4", payProduct, payPrice);
        return sheet;

        void Add(string gun, string skin, int purchase, float dollars)
        {
            Priced(sheet.Single("Exclusive", purchase, "gold", new Good("SKIN", skin, 1) { Item = gun }), dollars).buyTimes = 1;
            sheet.Titled("EXCLUSIVE OFFER", "");
        }
    }

    private static OfferSheet Gloves()
    {
        OfferSheet sheet = OfferSheet.At(Folder + "Equipment");
        Priced(
            sheet.Single("Gloves", EventGoods.Glove, "gold", new Good("EQUIPMENT", "HandHalloween", 1) { Caption = "Gloves" }),
            2.99f
        ).buyTimes = 1;
        return sheet;
    }

    private static OfferSheet Tickets()
    {
        OfferSheet sheet = OfferSheet.At("DataEvents/ConfigMonkeyEvent");
        // One promo holds several packs here, so its id is kept and handed to each pack, where the
        // other offers make promo and pack together with Single.
        foreach ((string picture, int[] sizes) in EventGoods.MiniEventPromos)
        {
            int promo = sheet.Promo("Tickets").id;
            foreach (int size in sizes)
            {
                (string name, int amount, float price) = EventGoods.MiniEvents[size];
                // The size is both the index into MiniEvents and the offset of the purchase id:
                // size 2 sells under Tickets + 2. Reordering MiniEvents would thus change what an
                // existing id sells.
                Good tickets = Good.Counted("MONKEYEVENT", picture, amount);
                Priced(sheet.Pack(promo, name, EventGoods.Tickets + size, "supply", tickets), price);
            }
        }

        return sheet;
    }

    /// <summary>For gold. A negative purchase id is the chest's.</summary>
    private static OfferSheet Chests()
    {
        OfferSheet sheet = OfferSheet.At("ConfigEventBattleChest");
        // Chest 6 gets purchase id -6 and keeps 6 in balanceUserType. Its 400 goes into the same
        // price field that holds dollars elsewhere, so the sign of the id matters.
        Add("TIDE CHEST", "Tide", 6, 400, "medal");
        Add("STORM CHEST", "Storm", 7, 900, "rare");
        return sheet;

        void Add(string name, string picture, int chest, int gold, string ground) =>
            Priced(
                sheet.Single(name, -chest, ground, new Good("NONE", $"chest.{picture}", 0) { Caption = "MODS", Fill = 0.38f }),
                gold
            ).balanceUserType = chest;
    }

    /// <summary>
    /// Changes the record it is given and returns that same one, which lets a caller set buyTimes
    /// or balanceUserType in the same statement.
    /// </summary>
    private static RecommendPackRecord Priced(RecommendPackRecord pack, float price)
    {
        pack.price = price;
        return pack;
    }
}
