/*
 * Builds the tables behind the bank: the currency shelves, supplies, boosts, chests, permanent
 * packs, special cash and piggy banks. Build makes an OfferSheet for each family, which is filled
 * through Single or Pack; the caller then changes the record that comes back. The gold and cash
 * shelves also add rows to a shared list, basic, which becomes the basic pack table together with
 * the single boosts and the sale's gold. The order in which that list is filled decides its rows'
 * numbers, so the steps in Build cannot be swapped freely.
 */
using SableFen.Balance.Design;
using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using static SableFen.Game.Store.PurchaseItems;

namespace SableFen.Balance.Tables;

/// <summary>The bank's shelves, the permanent packs, the special cash packs and the piggy bank.</summary>
public static class PackTables
{
    /// <summary>A limit that nobody reaches: daily packs count their purchases too.</summary>
    private const int Unlimited = 9999;
    /// <summary>
    /// Two products in a row belong to each entry of Packs.SpecialCashDistricts: 65 and 66 to the
    /// first, 67 and 68 to the second.
    /// </summary>
    private const int FirstSpecialCashProduct = 65;

    public static IEnumerable<TableText> Build()
    {
        List<PackConfig> basic = [];
        OfferSheet gold = OfferSheet.Of(game => game.configGold);
        OfferSheet cash = OfferSheet.Of(game => game.configGameMoney);
        OfferSheet medals = OfferSheet.Of(game => game.configPvPMedal);
        // Each call writes cards into the sheet and, in the same step, rows into basic, so the
        // order of the chain is the order in both: trial, sizes, daily.
        new Shelf(gold, "gold", Packs.GoldPerDollar, basic).Trial(TinyGoldPack).Sizes(Packs.Gold).Daily(Packs.DailyGold);
        new Shelf(cash, "cash", Packs.CashPerDollar(), basic).Trial(TinyCashPack).Sizes(Packs.Cash).Daily(Packs.DailyCash);
        // The medal shelf gets a list of its own that is dropped afterwards, so medals have cards
        // but no rows in the basic pack table.
        new Shelf(medals, "medal", Packs.MedalsPerDollar, []).Sizes(Packs.Medals);
        basic.AddRange(SingleBoosts().Concat(Packs.SaleOff.Select(SaleOffGold)));
        // Numbering waits until the list is complete: indexes run from 1 without gaps, in the
        // order of filling. A row put in further up moves the numbers of those after it.
        foreach ((int place, PackConfig pack) in basic.Index())
        {
            pack.index = place + 1;
        }

        OfferSheet[] sheets =
        [
            gold,
            cash,
            medals,
            Supplies(),
            Boosts(),
            Resupplies(),
            Permanent(),
            SpecialCash(),
            Pigs(),
            Chests(),
        ];
        return
        [
            .. sheets.SelectMany(sheet => sheet.Tables),
            TableText.Of(Schema.Of(game => game.configBasicGamePack), basic),
            PigLevels(),
            FirstPurchase(),
        ];
    }

    /// <summary>The sale's popup compares with these prices. They carry the numbers of the bank's own cards.</summary>
    private static IEnumerable<PackConfig> SingleBoosts() =>
        Packs.Boosts.Select(boost => new PackConfig
        {
            _value = boost.Value.Amount,
            typeA = VSystem.FirstBoostItemId + (int)boost.Key,
            Price = boost.Value.Gold,
            newPrice = boost.Value.Gold,
            priceType = 1,
            paymentIdx = (short)-(VSystem.FirstBoostItemId + (int)boost.Key),
            icon = BoostLook.IconOf(boost.Key),
            tagIndex = (int)BankShopTab.Extra,
            idText = boost.Value.Text,
        });

    /// <summary>
    /// Finds the product by its full catalogue name, prefix included, and takes the price from
    /// there. The amount comes from Packs.SaleOff itself and does not follow the shelf's rate.
    /// </summary>
    private static PackConfig SaleOffGold((string Product, int Gold) pack)
    {
        int product = Catalogue.IndexOf(Catalogue.Prefix + pack.Product);
        return new PackConfig
        {
            _value = pack.Gold,
            _iOSValue = pack.Gold,
            wp8Value = pack.Gold,
            typeA = PackConfig.Gold,
            tagIndex = (int)BankShopTab.PayMoney,
            Price = OfferSheet.PriceOf(product),
            newPrice = OfferSheet.PriceOf(product),
            paymentIdx = (short)product,
            icon = "pack.gold.4",
        };
    }

    /// <summary>
    /// Rounds up to whole dollars, so a price of 4.99 counts as 5 when a rate per dollar is applied
    /// to it.
    /// </summary>
    private static int DollarsOf(int purchaseId) => (int)MathF.Ceiling(OfferSheet.PriceOf(purchaseId));

    /// <summary>
    /// Zero means no ribbon and an empty text. Otherwise the sign is written out: 25 gives "+25%"
    /// and -50 gives "-50%".
    /// </summary>
    private static void Ribbon(RecommendPackRecord pack, int percent) =>
        (pack.hasOffer, pack.offerStr) = (percent != 0, percent == 0 ? "" : percent.ToString("+0;-0") + "%");

    /// <summary>
    /// PromoTables builds its boosts with this too, so a change of caption shows there as well. The
    /// kind must have an entry in Packs.Boosts, which supplies the text id.
    /// </summary>
    internal static Good Boost(BoostItems kind, int amount) =>
        new("BOOST", BoostLook.IconOf(kind), amount)
        {
            Item = PromoBoost.WordOf(kind),
            Caption = VSystem.IsPermanent(kind) ? "For good" : $"×{amount}",
            NameText = Packs.Boosts[kind].Text,
        };

    private static OfferSheet Supplies()
    {
        OfferSheet sheet = OfferSheet.Of(game => game.configSupportItem);
        Add("Grenade", "GRENADE", "grenade", GuiPayment.GrenadeItem, Packs.Grenades);
        Add("Aid kit", "AIDKID", "aidKit", GuiPayment.AidKitItem, Packs.AidKits);
        return sheet;

        void Add(string name, string type, string icon, int item, (int Amount, int Gold)[] sizes)
        {
            foreach ((int size, (int amount, int price)) in sizes.Index())
            {
                // The item's number is negated, as for the boosts, because these cards are paid in
                // gold and not through a product for money.
                RecommendPackRecord pack = sheet.Single(
                    name,
                    -item,
                    "supply",
                    new Good(type, $"pack.{icon}.{size + 1}", amount) { Caption = $"×{amount}" }
                );
                // Single has already filled in a price by purchase id, so the gold price has to be
                // set after it.
                pack.price = price;
                // Compares the amount per gold with that of the first size. If 10 cost 20 gold
                // there, 50 for 80 gives 50 * 20 * 100 / (80 * 10) - 100 = 25, so "+25%". The
                // first size comes to 0 and has no ribbon. Integer division drops the fraction,
                // which is why the multiplication stands first.
                Ribbon(pack, amount * sizes[0].Gold * 100 / (price * sizes[0].Amount) - 100);
            }
        }
    }

    private static OfferSheet Boosts()
    {
        OfferSheet sheet = OfferSheet.Of(game => game.configSupportBoost);
        foreach ((BoostItems kind, (string name, string hint, _, int amount, int gold)) in Packs.Boosts)
        {
            string ground = VSystem.IsPermanent(kind) ? "rare" : "boost";
            // SingleBoosts uses the same formula for paymentIdx; that is how card and basic row
            // carry the same number. Change both together.
            RecommendPackRecord pack = sheet.Single(name, -(VSystem.FirstBoostItemId + (int)kind), ground, Boost(kind, amount));
            (pack.price, pack.label1, pack.size1) = (gold, hint, 14);
        }

        return sheet;
    }

    /// <summary>The two best chests of the chest shop, by their ids there.</summary>
    private static OfferSheet Chests()
    {
        OfferSheet sheet = OfferSheet.Of(game => game.configBattleChest);
        sheet.Single("PLATINUM CHEST", (int)LootBoxPlatinum, "medal", Picture("Platinum")).balanceUserType = 4;
        sheet.Single("DIAMOND CHEST", (int)LootBoxDiamond, "rare", Picture("Diamond")).balanceUserType = 5;
        return sheet;

        // The icon's name does not start with "pack.", so Tile measures it as a small icon of 52
        // by 52 and would enlarge it 3.54 times. Fill brings that down: 184 / 52 * 0.38 gives a
        // scale of 1.34.
        static Good Picture(string name) => new("NONE", $"chest.{name}", 0) { Caption = "MODS", Fill = 0.38f };
    }

    /// <summary>
    /// The price comes from the catalogue by product, while the amounts are fixed here and follow
    /// no rate.
    /// </summary>
    private static OfferSheet Resupplies()
    {
        OfferSheet sheet = OfferSheet.Of(game => game.configOfferBoost);
        sheet.Single("Grenade", (int)ResupplyGrenadePack, "supply", Good.Counted("GRENADE", "pack.grenade.3", 60));
        sheet.Single("Aid kit", (int)ResupplyAIDKit, "supply", Good.Counted("AIDKID", "pack.aidKit.3", 50));
        return sheet;
    }

    /// <summary>
    /// Pack puts guns in the upper row and the rest below, each in the order given here; a kit
    /// without guns gets a single row. Cash goes through FixedCash, so the region's scale leaves
    /// these amounts alone.
    /// </summary>
    private static OfferSheet Permanent()
    {
        OfferSheet sheet = OfferSheet.Of(game => game.configRecommend_Permanent);
        Once(
            "Warden's kit",
            PermanentZombieHunter,
            "offer",
            "34.99",
            Good.Gun("AK47"),
            Good.Gun("XM1014"),
            Good.Counted("GOLD", "pack.gold.3", 900),
            Good.FixedCash("pack.cash.3", 30_000),
            Good.Counted("GRENADE", "pack.grenade.2", 20)
        );
        Once(
            "Marshal's arsenal",
            PermanentRampageKiller,
            "rare",
            "89.99",
            Good.Gun("Minigun"),
            Good.Gun("AC12"),
            Good.Counted("GOLD", "pack.gold.5", 3100),
            Good.FixedCash("pack.cash.4", 120_000)
        );
        Once(
            "Night shift kit",
            PermanentSupportingPack,
            "supply",
            "9.99",
            Good.Counted("GRENADE", "pack.grenade.3", 40),
            Good.Counted("GOLD", "pack.gold.2", 200),
            Good.Counted("AIDKID", "pack.aidKit.3", 40)
        );
        Once("No ads", PermanentPack_RemoveAds, "boost", "", new Good("NONE", "pack.noAds", 0) { Caption = "For good" });
        // Without goods the card gets no item rows, and as it does not go through Once, its
        // buyTimes keeps the default.
        sheet.Single("Restore purchases", (int)RestorePurchase, "boost");
        return sheet;

        // Single creates the record, so limit and comparison price can only be set after it. worth
        // is plain text and is not checked against the real price.
        void Once(string name, PurchaseItems item, string ground, string worth, params Good[] goods)
        {
            RecommendPackRecord pack = sheet.Single(name, (int)item, ground, goods);
            (pack.buyTimes, pack.fakePrice) = (1, worth);
        }
    }

    /// <summary>Two packs, at twice the shelf's rate, for each tier of the strongest gun. A pack's time is that of the promo with its index.</summary>
    private static OfferSheet SpecialCash()
    {
        OfferSheet sheet = OfferSheet.Of(game => game.configSuggestionCash);
        // index / 2 is the tier, and index % 2 tells its first pack from its second. The count
        // follows Guns.All, so one more gun brings one more tier with two packs.
        for (int index = 0; index < 2 * (Guns.All.Length - 8); index++)
        {
            sheet.Promo("Special cash pack").lifeTime_ = Packs.SpecialCashSeconds;
            // Tiers beyond the last district go on using its pair of products. With three
            // districts, index 9 is tier 4, pair 2 and product 65 + 2 * 2 + 1 = 70.
            int pair = Math.Min(index / 2, Packs.SpecialCashDistricts.Length - 1);
            int product = FirstSpecialCashProduct + 2 * pair + index % 2;
            int amount = 2 * DollarsOf(product) * Packs.CashPerDollar(Packs.SpecialCashDistricts[pair]);
            // Pack is called directly because promoType is the tier counted from 1, not the id of
            // the promo just added, which Single would use. The -50 matches the factor 2 in
            // amount: twice the cash for the money is half the price. Change the two together.
            Ribbon(
                sheet.Pack(
                    index / 2 + 1,
                    "Special",
                    product,
                    "offer",
                    Good.FixedCash($"pack.cash.{3 + index % 2}", amount) with
                    {
                        Fill = 0.8f,
                    }
                ),
                -50
            );
        }

        return sheet;
    }

    private static OfferSheet Pigs()
    {
        OfferSheet sheet = OfferSheet.Of(game => game.configPiggyBank);
        foreach ((PurchaseItems item, _, int most) in Packs.Pigs)
        {
            // The card shows what a full pig holds, the same figure that PigLevels writes as its
            // limit.
            sheet.Single("PIGGY BANK", (int)item, "gold", Good.Counted("GOLD", "pack.piggy.full", most));
        }

        return sheet;
    }

    private static TableText PigLevels()
    {
        var table = new TableText(Schema.Of(game => game.configPiggyBankInfo));
        foreach ((int level, (PurchaseItems item, int perWin, int most)) in Packs.Pigs.Index())
        {
            // Counted in wins: a pig of 1000 at 30 a win gives 1000 / 30 = 33, then 33 / 2 = 16.
            // Both divisions drop the remainder, and perWin must not be 0.
            int half = most / perWin / 2; // Its popup comes with the first gold, and when it can be bought.
            table.Add(level + 1, perWin, most, "1", half, 1, (int)item, OfferSheet.PriceOf((int)item));
        }

        return table;
    }

    private static TableText FirstPurchase()
    {
        var table = new TableText(Schema.Of(game => game.configFirstPurchaseItem));
        table.Add(0, "Magnum", "GUN", "Magnum", 1, 1);
        // One dollar's worth at the shelf's rate, so this amount moves with GoldPerDollar while
        // the others stay fixed.
        table.Add(1, "GOLD", "GOLD", "pack.gold.1", Packs.GoldPerDollar, 0.5);
        table.Add(2, "GRENADE", "GRENADE", "pack.grenade.1", 5, 0.5);
        table.Add(3, "AIDKID", "AIDKID", "pack.aidKit.1", 5, 0.5);
        return table;
    }

    /// <summary>The packs of one currency, and their rows in the basic pack table.</summary>
    private sealed class Shelf(OfferSheet sheet, string currency, int perDollar, List<PackConfig> basic)
    {
        /// <summary>
        /// currency is kept in lower case because it also names icons and the card's ground; goods
        /// need capitals, such as "GOLD". Shelf cash therefore has the item "CASH", not the
        /// "CASH_1" of FixedCash.
        /// </summary>
        private string Type => currency.ToUpperInvariant();

        /// <summary>Once only, and double.</summary>
        public Shelf Trial(PurchaseItems item)
        {
            // The amount is two dollars' worth whatever the product costs, so "double" holds for a
            // product that DollarsOf counts as 1.
            var good = Good.Counted(Type, $"pack.{currency}.2", 2 * perDollar) with { Fill = 0.9f };
            RecommendPackRecord pack = sheet.Single("Special", (int)item, "offer", good);
            (pack.label1, pack.buyTimes) = ("ONE TIME OFFER!", 1);
            Ribbon(pack, -50);
            Basic(pack, good, paymentType: 1, pack.buyTimes);
            return this;
        }

        /// <summary>
        /// A size's position in Packs.Sizes picks its product, so products needs at least as many
        /// entries; a shorter array fails with an index error.
        /// </summary>
        public Shelf Sizes(PurchaseItems[] products)
        {
            foreach ((int size, (string name, int bonus)) in Packs.Sizes.Index())
            {
                // At 100 a dollar, 4.99 counts as 5 dollars and plain is 500; a bonus of 15 adds
                // 500 * 15 / 100 = 75. The good holds 575, shown as "500" with "+75" as its note.
                int plain = DollarsOf((int)products[size]) * perDollar;
                int extra = plain * bonus / 100;
                var good = new Good(Type, $"pack.{currency}.{size + 1}", plain + extra)
                {
                    Caption = $"{plain}",
                    Note = extra > 0 ? FormattableString.Invariant($"+{extra:N0}") : "",
                    Fill = size == 0 ? 0.8f : 0.85f + size * 0.03f,
                };
                RecommendPackRecord pack = sheet.Single(name, (int)products[size], currency, good);
                Ribbon(pack, bonus);
                (pack.hasBandroll, pack.bandrollText) = size is 2 or 5
                    ? (true, size == 2 ? "seal.popular" : "seal.best")
                    : (false, "");
                // Basic hands back the row that it has added, so the bonus can be set on it here.
                Basic(pack, good, paymentType: 0, 0).bonus = (short)bonus;
            }

            return this;
        }

        public void Daily((PurchaseItems Item, int Dollars, int Days, double Share)[] packs)
        {
            foreach ((int size, (PurchaseItems item, int dollars, int days, double share)) in packs.Index())
            {
                // The caption is not interpolated: its {0} goes into the table as it stands.
                // Math.Round takes halves to the even number, so 12.5 becomes 12.
                var good = new Good(Type, $"pack.{currency}.daily{size + 1}", (int)Math.Round(perDollar * share))
                {
                    Caption = "+{0} Daily",
                    Fill = 0.92f,
                };
                RecommendPackRecord pack = sheet.Single("Daily rewards", (int)item, "rare", good);
                (pack.price, pack.label1, pack.buyTimes) = (MathF.Round(dollars - 0.01f, 2), "Daily rewards", Unlimited);
                // Basic copies the pack's price, so it must follow the line that replaces the
                // catalogue's price with dollars less a cent, such as 4.99 for 5. The days go into
                // the row's parameter.
                Basic(pack, good, paymentType: 2, days);
            }
        }

        /// <summary>
        /// Copies price, product and icon at the moment of the call, so changes to the pack have to
        /// come before it. Any currency but cash is entered as gold; the medal shelf's rows go to a
        /// list that is dropped and do not reach the table.
        /// </summary>
        private PackConfig Basic(RecommendPackRecord pack, Good good, short paymentType, int parameter)
        {
            int kind = currency == "cash" ? PackConfig.Cash : PackConfig.Gold;
            basic.Add(
                new PackConfig
                {
                    _value = good.Amount,
                    _iOSValue = good.Amount,
                    wp8Value = good.Amount,
                    typeA = kind,
                    tagIndex = kind,
                    Price = pack.price,
                    newPrice = pack.price,
                    paymentType = paymentType,
                    paymentParam = parameter,
                    paymentIdx = pack.purchaseId,
                    icon = good.Icon,
                }
            );
            return basic[^1];
        }
    }
}
