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

/// <param name="Spend">Dollars that it adds to the player's lifetime spend.</param>
public sealed record Product(string Id, ProductFamily Family, int Spend = 0, TYPE Offer = TYPE.OTHER);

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
        Own("001item", ProductFamily.Empty),
        Gold("002paymoney", 5),
        Gold("005paymoney", 10),
        Gold("020paymoney", 30),
        Gold("050paymoney", 50),
        Gold("100paymoney", 100),
        Cash("002gamemoney", 5),
        Cash("005gamemoney", 10),
        Cash("020gamemoney", 30),
        Cash("050gamemoney", 50),
        Cash("100gamemoney", 100),
        Gold("goldpack10", 20),
        Cash("cashpack", 20),
        Gold("001paymoney", 1),
        Cash("001gamemoney", 1),
        Gold("001dailypaymoney", 1),
        Cash("001dailygamemoney", 1),
        Pack("recommendpack2.starterpack", TYPE.STARTER, 5),
        Pack("recommendpack2.permanentzombiehunter", TYPE.PERMANENT, 20),
        Pack("recommendpack2.permanentrampagekiller", TYPE.PERMANENT, 50),
        Pack("recommendpack2.permanentsupporting", TYPE.PERMANENT, 3),
        Pack("itemresupply.grenade", TYPE.ITEMOFFERS, 2),
        Pack("itemresupply.aid", TYPE.ITEMOFFERS, 2),
        Pack("piggybank1", TYPE.PIGGYBANK, 3),
        Pack("piggybank2", TYPE.PIGGYBANK, 30),
        Own("pocketofgold", ProductFamily.PocketOfGold, 5),
        Own("lootbox.silver", ProductFamily.LootBox, 5),
        Own("lootbox.gold", ProductFamily.LootBox, 10),
        Own("lootbox.platinum", ProductFamily.LootBox, 20),
        Own("lootbox.diamond", ProductFamily.LootBox, 50),
        Own("modunlockslot_rare", ProductFamily.ModSlot),
        Own("modunlockslot_epic", ProductFamily.ModSlot),
        Own("modunlockslot_lg", ProductFamily.ModSlot),
        Pack("pvpmedal.small", TYPE.PVP_MEDAL, 5),
        Pack("pvpmedal.medium", TYPE.PVP_MEDAL, 10),
        Pack("pvpmedal.large", TYPE.PVP_MEDAL, 20),
        Pack("pvpmedal.deluxe", TYPE.PVP_MEDAL, 30),
        Pack("pvpmedal.xlarge", TYPE.PVP_MEDAL, 50),
        Pack("pvpmedal.huge", TYPE.PVP_MEDAL, 100),
        Gold("subscription.goldpack1", 5),
        Gold("subscription.goldpack2", 10),
        Gold("subscription.goldpack3", 30),
        Cash("subscription.cashpack1", 3),
        Cash("subscription.cashpack2", 7),
        Cash("subscription.cashpack3", 20),
        Pack("permanentpack.removeads", TYPE.PERMANENT, 1),
        new("sf.event.form4.battlepass", ProductFamily.Event),
        new("sf.event.form4.battlepassplus", ProductFamily.Event),
        .. TemplatePrices.Select(price => new Product(TemplateOf(price), ProductFamily.Template)),
        // 65 to 78: two for each class of gun.
        .. "cs5 m249 mgl minigun as50 tesla soundbreaker"
            .Split(' ')
            .SelectMany(gun => Timed(TYPE.SPEICAL_CASH, $"specialcashpack.{gun}.p1", $"specialcashpack.{gun}.p2")),
        // 79 to 83
        .. Timed(TYPE.SPECIALOFFERS, "specialoffer.small", "specialoffer.normal"),
        .. Timed(TYPE.SPECIALOFFERSFORM2, "specialoffer.form2.small", "specialoffer.form2.normal"),
        .. Timed(TYPE.CHALLENGE, "challenge.soundbreaker"),
        // 84 to 97
        .. Timed(TYPE.SPECIALOFFERS01, "specialoffer.small.01", "specialoffer.normal.01"),
        .. Timed(TYPE.SPECIALOFFERS02, "specialoffer.small.02", "specialoffer.normal.02"),
        .. Timed(TYPE.SPECIALOFFERS03, "specialoffer.small.03", "specialoffer.normal.03"),
        .. Timed(TYPE.SPECIALOFFERS04, "specialoffer.small.04", "specialoffer.normal.04"),
        .. Timed(TYPE.SPECIALOFFERS05, "specialoffer.small.05.v2", "specialoffer.normal.05.v2"),
        .. Timed(TYPE.SPECIALOFFERSFREE, "specialoffer.freeuser.small", "specialoffer.freeuser.normal"),
        .. Timed(TYPE.SPECIALOFFERSPAID, "specialoffer.paiduser.small", "specialoffer.paiduser.normal"),
        // 98 to 105: what live events sell. A skin on sale comes two after its full price.
        .. "tokens tokens.large tokens.double skin skin.pay skin.sale skin.pay.sale glove"
            .Split(' ')
            .Select(goods => new Product($"sf.event.{goods}", ProductFamily.Event)),
        // 106 and 107: the dated sale, for those who have never paid and those who have.
        Gold("augustevent.fu", 1),
        Gold("augustevent.pu", 10),
        // 108 to 110: the crossbow mini events' tickets, which run beside the live event.
        .. "tickets tickets.medium tickets.large"
            .Split(' ')
            .Select(goods => new Product($"sf.event.{goods}", ProductFamily.Event)),
    ];

    public static string TemplateOf(float price) => $"{Prefix}template.{(int)MathF.Ceiling(price)}usd";

    /// <summary>US cents; 0 for what has no fixed value.</summary>
    public static int CentsOf(int purchaseId) =>
        DollarValues.Cents.GetValueOrDefault(All.ElementAtOrDefault(purchaseId)?.Id ?? "");

    /// <summary>-1 for an unknown id. Later versions of the recommended packs and mod slots count as the first.</summary>
    public static int IndexOf(string productId)
    {
        bool isVersion = (Is("recommendpack2.") && (Ends(".v2") || Ends(".v3"))) || (Is("modunlockslot_") && Ends(".v2"));
        string id = isVersion ? productId[..^3] : productId;
        return All.Index().FirstOrDefault(entry => entry.Item.Id == id, (-1, null!)).Index;

        bool Is(string start) => productId.StartsWith(Prefix + start, StringComparison.Ordinal);
        bool Ends(string end) => productId.EndsWith(end, StringComparison.Ordinal);
    }

    private static Product Own(string ending, ProductFamily family, int spend = 0) => new(Prefix + ending, family, spend);

    private static Product Gold(string ending, int spend) => Own(ending, ProductFamily.Gold, spend);

    private static Product Cash(string ending, int spend) => Own(ending, ProductFamily.Cash, spend);

    private static Product Pack(string ending, TYPE offer, int spend) =>
        new(Prefix + ending, ProductFamily.OfferPack, spend, offer);

    private static IEnumerable<Product> Timed(TYPE offer, params string[] endings) =>
        endings.Select(ending => Pack(ending, offer, (DollarValues.Cents[Prefix + ending] + 1) / 100));
}
