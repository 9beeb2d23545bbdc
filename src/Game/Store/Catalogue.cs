using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Store;

/// <summary>How a product is granted.</summary>
public enum ProductFamily
{
    /// <summary>Valid, and gives nothing.</summary>
    Empty,
    Gold,
    Cash,
    OfferPack,
    PocketOfGold,
    LootBox,
    ModSlot,

    /// <summary>Gives what the live event's settings say.</summary>
    Event,

    /// <summary>Never sold: it shows a dollar amount in the local currency.</summary>
    Template,
}

/// <param name="Cents">Its price; 0 for what the tables or a live event's settings price.</param>
/// <param name="Spend">Dollars that it adds to the player's lifetime spend.</param>
public sealed record Product(string Id, ProductFamily Family, int Cents = 0, int Spend = 0, TYPE Offer = TYPE.OTHER);

/// <summary>The store products of this build. A product's position is its purchase id, for ever.</summary>
public static class Catalogue
{
    public const string Prefix = "com.qel.k4.a.zombie.";

    public static readonly float[] TemplatePrices =
    [
        0.99f,
        1.99f,
        2.99f,
        3.99f,
        4.99f,
        7.99f,
        9.99f,
        11.99f,
        14.99f,
        19.99f,
        27.99f,
        29.99f,
        34.99f,
        39.99f,
        49.99f,
        89.99f,
        99.99f,
    ];

    /// <summary>0 to 47 are <see cref="PurchaseItems"/>, 48 to 64 the templates; the timed offers follow.</summary>
    public static readonly IReadOnlyList<Product> All =
    [
        Own("001item", ProductFamily.Empty, 99, 0),
        Gold("002paymoney", 199, 5),
        Gold("005paymoney", 499, 10),
        Gold("020paymoney", 1999, 30),
        Gold("050paymoney", 4999),
        Gold("100paymoney", 9999),
        Cash("002gamemoney", 199, 5),
        Cash("005gamemoney", 499, 10),
        Cash("020gamemoney", 1999, 30),
        Cash("050gamemoney", 4999),
        Cash("100gamemoney", 9999),
        Gold("goldpack10", 999, 20),
        Cash("cashpack", 999, 20),
        Gold("001paymoney", 99),
        Cash("001gamemoney", 99),
        Gold("001dailypaymoney", 99),
        Cash("001dailygamemoney", 99),
        Pack("recommendpack2.starterpack", TYPE.STARTER, 299, 5),
        Pack("recommendpack2.permanentzombiehunter", TYPE.PERMANENT, 1999),
        Pack("recommendpack2.permanentrampagekiller", TYPE.PERMANENT, 4999),
        Pack("recommendpack2.permanentsupporting", TYPE.PERMANENT, 499, 3),
        Pack("itemresupply.grenade", TYPE.ITEMOFFERS, 199),
        Pack("itemresupply.aid", TYPE.ITEMOFFERS, 199),
        Pack("piggybank1", TYPE.PIGGYBANK, 299),
        Pack("piggybank2", TYPE.PIGGYBANK, 2999),
        Own("pocketofgold", ProductFamily.PocketOfGold, 499),
        Own("lootbox.silver", ProductFamily.LootBox, 499),
        Own("lootbox.gold", ProductFamily.LootBox, 999),
        Own("lootbox.platinum", ProductFamily.LootBox, 1999),
        Own("lootbox.diamond", ProductFamily.LootBox, 4999),
        Own("modunlockslot_rare", ProductFamily.ModSlot, 499, 0),
        Own("modunlockslot_epic", ProductFamily.ModSlot, 999, 0),
        Own("modunlockslot_lg", ProductFamily.ModSlot, 1499, 0),
        Pack("pvpmedal.small", TYPE.PVP_MEDAL, 499),
        Pack("pvpmedal.medium", TYPE.PVP_MEDAL, 999),
        Pack("pvpmedal.large", TYPE.PVP_MEDAL, 1999),
        Pack("pvpmedal.deluxe", TYPE.PVP_MEDAL, 2999),
        Pack("pvpmedal.xlarge", TYPE.PVP_MEDAL, 4999),
        Pack("pvpmedal.huge", TYPE.PVP_MEDAL, 9999),
        Gold("subscription.goldpack1", 0, 5),
        Gold("subscription.goldpack2", 0, 10),
        Gold("subscription.goldpack3", 0, 30),
        Cash("subscription.cashpack1", 0, 3),
        Cash("subscription.cashpack2", 0, 7),
        Cash("subscription.cashpack3", 0, 20),
        Pack("permanentpack.removeads", TYPE.PERMANENT, 99),
        new("sf.event.form4.battlepass", ProductFamily.Event),
        new("sf.event.form4.battlepassplus", ProductFamily.Event),
        .. TemplatePrices.Select(price => new Product(TemplateOf(price), ProductFamily.Template)),
        // 65 to 78: two for each class of gun.
        .. "cs5 m249 mgl minigun as50 tesla soundbreaker"
            .Split(' ')
            .SelectMany(gun => Timed(TYPE.SPEICAL_CASH, ($"specialcashpack.{gun}.p1", 199), ($"specialcashpack.{gun}.p2", 499))),
        // 79 to 83
        .. Timed(TYPE.SPECIALOFFERS, ("specialoffer.small", 299), ("specialoffer.normal", 999)),
        .. Timed(TYPE.SPECIALOFFERSFORM2, ("specialoffer.form2.small", 499), ("specialoffer.form2.normal", 4999)),
        .. Timed(TYPE.CHALLENGE, ("challenge.soundbreaker", 4999)),
        // 84 to 97
        .. Timed(TYPE.SPECIALOFFERS01, ("specialoffer.small.01", 499), ("specialoffer.normal.01", 1999)),
        .. Timed(TYPE.SPECIALOFFERS02, ("specialoffer.small.02", 499), ("specialoffer.normal.02", 1999)),
        .. Timed(TYPE.SPECIALOFFERS03, ("specialoffer.small.03", 299), ("specialoffer.normal.03", 999)),
        .. Timed(TYPE.SPECIALOFFERS04, ("specialoffer.small.04", 499), ("specialoffer.normal.04", 999)),
        .. Timed(TYPE.SPECIALOFFERS05, ("specialoffer.small.05.v2", 299), ("specialoffer.normal.05.v2", 999)),
        .. Timed(TYPE.SPECIALOFFERSFREE, ("specialoffer.freeuser.small", 499), ("specialoffer.freeuser.normal", 999)),
        .. Timed(TYPE.SPECIALOFFERSPAID, ("specialoffer.paiduser.small", 499), ("specialoffer.paiduser.normal", 1999)),
        // 98 to 105: what live events sell. A skin on sale comes two after its full price.
        .. "tokens tokens.large tokens.double skin skin.pay skin.sale skin.pay.sale glove"
            .Split(' ')
            .Select(goods => new Product($"sf.event.{goods}", ProductFamily.Event)),
        // 106 and 107: the dated sale, for those who have never paid and those who have.
        Gold("augustevent.fu", 99),
        Gold("augustevent.pu", 999),
        // 108 to 110: the crossbow mini events' tickets, which run beside the live event.
        .. "tickets tickets.medium tickets.large"
            .Split(' ')
            .Select(goods => new Product($"sf.event.{goods}", ProductFamily.Event)),
    ];

    public static string TemplateOf(float price) => $"{Prefix}template.{(int)MathF.Ceiling(price)}usd";

    /// <summary>US cents; 0 for what has no fixed value.</summary>
    public static int CentsOf(int purchaseId) => All.ElementAtOrDefault(purchaseId)?.Cents ?? 0;

    /// <summary>-1 for an unknown id. Later versions of the recommended packs and mod slots count as the first.</summary>
    public static int IndexOf(string productId)
    {
        bool isVersion = (Is("recommendpack2.") && (Ends(".v2") || Ends(".v3"))) || (Is("modunlockslot_") && Ends(".v2"));
        string id = isVersion ? productId[..^3] : productId;
        return All.Index().FirstOrDefault(entry => entry.Item.Id == id, (-1, null!)).Index;

        bool Is(string start) => productId.StartsWith(Prefix + start, StringComparison.Ordinal);
        bool Ends(string end) => productId.EndsWith(end, StringComparison.Ordinal);
    }

    private static Product Own(string ending, ProductFamily family, int cents, int? spend = null, TYPE offer = TYPE.OTHER) =>
        new(Prefix + ending, family, cents, spend ?? (cents + 1) / 100, offer);

    private static Product Gold(string ending, int cents, int? spend = null) => Own(ending, ProductFamily.Gold, cents, spend);

    private static Product Cash(string ending, int cents, int? spend = null) => Own(ending, ProductFamily.Cash, cents, spend);

    private static Product Pack(string ending, TYPE offer, int cents, int? spend = null) =>
        Own(ending, ProductFamily.OfferPack, cents, spend, offer);

    private static IEnumerable<Product> Timed(TYPE offer, params (string Ending, int Cents)[] packs) =>
        packs.Select(pack => Pack(pack.Ending, offer, pack.Cents));
}
