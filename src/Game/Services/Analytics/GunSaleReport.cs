using SableFen.Game.Config;

namespace SableFen.Game.Services;

/// <summary>A gun's price, currency and place of sale, as both dashboards want them.</summary>
internal readonly record struct GunSaleReport(float Price, string Currency, string Source)
{
    public static GunSaleReport Of(float price, PriceType type, string place, bool isOnSale) =>
        type switch
        {
            PriceType.PriceCanNotBuy => new(price / 100f, "$", place),
            PriceType.PriceTypeGame => new(price, "Cash", place),
            _ => new(price, "Gold", isOnSale && type == PriceType.PriceTypePay ? "GunTrial" : place),
        };
}
