using System.Linq.Expressions;
using SableFen.Game.Config;
using SableFen.Game.Store;

namespace SableFen.Balance.Tables;

/// <summary>One thing in a pack. Caption and Note are its two labels; no caption lets the tile name or count it.</summary>
public sealed record Good(string Type, string Icon, int Amount)
{
    public string Item { get; init; } = Type;

    public string Caption { get; init; } = "";

    public string Note { get; init; } = "";

    /// <summary>The event that it belongs to, such as "battlepass".</summary>
    public string Event { get; init; } = "";

    /// <summary>Text id of its name in the bank's question.</summary>
    public int NameText { get; init; }

    /// <summary>Part of the room for its picture that it fills.</summary>
    public float Fill { get; init; } = 1f;

    public static Good Gun(string name) => new("GUN", name, 1) { Item = name };

    public static Good Counted(string type, string icon, int amount) => new(type, icon, amount) { Caption = $"{amount}" };

    /// <summary>Cash of a fixed amount: the region's scale does not apply to it.</summary>
    public static Good FixedCash(string icon, int amount) => Counted("CASH", icon, amount) with { Item = "CASH_1" };
}

/// <summary>
/// Writes an offer family's three tables and lays its cards out: one good fills a narrow card; several share a wide one, guns
/// above and the rest below. Cards are 300 or 600 by 400, measured from their centre.
/// </summary>
public sealed class OfferSheet(Schema promoSchema, Schema packSchema, Schema itemSchema)
{
    private const string Bone = "EBE4D1",
        Ash = "A7B1A3",
        Amber = "F0A63A";

    private readonly List<RecommendRecord> promos = [];
    private readonly List<RecommendPackRecord> packs = [];
    private readonly List<RecommendPackItemRecord> items = [];

    public TableText[] Tables =>
        [TableText.Of(promoSchema, promos), TableText.Of(packSchema, packs), TableText.Of(itemSchema, items)];

    /// <summary>The family whose offer table has this accessor.</summary>
    public static OfferSheet Of(Expression<Func<ConfigManager, GConfigDataTable<RecommendRecord>>> accessor) =>
        At(Schema.Of(accessor).Path);

    /// <summary>The family whose offer table is this file; the others' names end in "Packs" and "PacksItems".</summary>
    public static OfferSheet At(string path) =>
        new(
            Schema.Of<RecommendRecord>(path),
            Schema.Of<RecommendPackRecord>(path + "Packs"),
            Schema.Of<RecommendPackItemRecord>(path + "PacksItems")
        );

    public static float PriceOf(int purchaseId) => Catalogue.CentsOf(purchaseId) / 100f;

    /// <summary>Ids count up from 0.</summary>
    public RecommendRecord Promo(string name)
    {
        promos.Add(new RecommendRecord { id = promos.Count, name = name });
        return promos[^1];
    }

    /// <summary>The lines above the cards in the dialog of the promo that was added last.</summary>
    public RecommendRecord Titled(string title, string subtitle)
    {
        RecommendRecord promo = promos[^1];
        (promo.title1, promo.posY1, promo.color1, promo.size1) = (title, subtitle == "" ? 220f : 234f, Bone, 34);
        (promo.title2, promo.posY2, promo.color2, promo.size2) = (subtitle, 196f, Amber, 18);
        return promo;
    }

    /// <summary>A promo with this one pack.</summary>
    public RecommendPackRecord Single(string name, int purchaseId, string ground, params Good[] goods) =>
        Pack(Promo(name).id, name, purchaseId, ground, goods);

    /// <summary>Indexes count up from 0. Change the record that comes back for ribbons, labels, limits and gold prices.</summary>
    /// <param name="ground">gold, cash, medal, supply, boost, offer or rare.</param>
    public RecommendPackRecord Pack(int promo, string name, int purchaseId, string ground, params Good[] goods)
    {
        bool isWide = goods.Length > 1;
        var pack = new RecommendPackRecord
        {
            index = packs.Count,
            promoType = promo,
            name = name,
            purchaseId = (short)purchaseId,
            price = PriceOf(purchaseId),
            bgExt = $"{(isWide ? "bg2" : "bg1")}.{ground}",
            sizeX = isWide ? 600 : 300,
            sizeY = 400,
            priceY = -156f,
            priceSize = 26,
            fPosX = isWide ? -200f : 88f,
            fPosY = isWide ? -156f : -116f,
            fColor = Ash,
            fSize = isWide ? 22 : 17,
            dim1 = "0:24",
            posY1 = -108f,
            color1 = Ash,
            size1 = 16,
            dim2 = "0:24",
            color2 = Bone,
            size2 = 16,
            timerColor = Bone,
            timerX = isWide ? 205f : 1f,
            timerY = isWide ? -156f : 132f,
            timerSize = 20,
        };
        packs.Add(pack);
        Good[] guns = Array.FindAll(goods, IsGun);
        Good[] rest = Array.FindAll(goods, good => !IsGun(good));
        if (!isWide)
        {
            Array.ForEach(goods, good => Tile(pack, good, 0f, 46f, 246f, 184f, 36));
        }
        else if (guns.Length == 0 || rest.Length == 0)
        {
            Row(pack, goods, 36f, 150f, goods.Length > 3 ? 16 : 28);
        }
        else
        {
            Row(pack, guns, 92f, 88f, 19);
            Row(pack, rest, -34f, 68f, 19);
        }

        return pack;
    }

    private static bool IsGun(Good good) => good.Type is "GUN" or "SKIN" or "SKIN_ONLY";

    private void Row(RecommendPackRecord pack, Good[] goods, float y, float height, int fontSize)
    {
        float step = Math.Min(540f / goods.Length, IsGun(goods[0]) ? 270f : 180f);
        for (int i = 0; i < goods.Length; i++)
        {
            Tile(pack, goods[i], (i - (goods.Length - 1) / 2f) * step, y, step - 10f, height, fontSize);
        }
    }

    private void Tile(RecommendPackRecord pack, Good good, float x, float y, float width, float height, int fontSize)
    {
        (float across, float down) =
            IsGun(good) ? (146f, 52f)
            : good.Type == "EQUIPMENT" ? (360f, 300f)
            : good.Icon.StartsWith("pack.", StringComparison.Ordinal) ? (240f, 180f)
            : (52f, 52f); // Icons of 40, with air around them.
        float below = -(height / 2f + fontSize * 0.55f);
        var item = new RecommendPackItemRecord
        {
            index = items.Count,
            packID = pack.index,
            type = good.Type,
            item = good.Item,
            icon = good.Icon,
            amount = good.Amount,
            totalGold = good.NameText,
            scale = MathF.Round(MathF.Min(width / across, height / down) * good.Fill, 2),
            posX = x,
            posY = y,
            label1 = good.Caption,
            eventName = good.Event,
            posY1 = MathF.Round(below),
            color1 = Bone,
            size1 = fontSize,
            label2 = good.Note,
            posY2 = MathF.Round(below - fontSize * 1.15f),
            color2 = Amber,
            size2 = fontSize * 6 / 10,
            exScale = 1f,
            exDimW = -1,
            exDimH = -1,
            desScale = 1f,
            isShow = true,
            label1FontStyle = -1,
            label2FontStyle = -1,
        };
        if (good.Type == "SKIN")
        {
            // What the look does stands below its name, in several lines.
            (item.posY1, item.size1, item.posY2, item.color2, item.size2) = (-66f, 30, -120f, Bone, 16);
        }

        items.Add(item);
    }
}
