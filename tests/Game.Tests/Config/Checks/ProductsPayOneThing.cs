/*
 * Gathers what each product pays, from the pack tables and from the event settings, as Good
 * records, and looks for products with more than one payment. Cards and event products are tested
 * for conflicts separately, so a product shared between the two groups is not compared. Event
 * products are also checked for standing at their stated index in the catalogue.
 */
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Offers;
using SableFen.Game.Store;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Tests.Config;

/// <summary>
/// An order names only its product, so two offers that can be on sale together must not share one and pay different things.
/// The starter offers may: their orders carry the step.
/// </summary>
public sealed class ProductsPayOneThing : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        Conflicts(Cards()).Concat(Conflicts(EventProducts())).Concat(EventProducts().Select(Misplaced).OfType<string>());

    /// <summary>
    /// Payments are compared as text: two offers of 500 gold agree, 500 and 600 do not, and the
    /// same items in another order count as different.
    /// </summary>
    private static IEnumerable<string> Conflicts(IEnumerable<Good> goods) =>
        goods
            .GroupBy(good => good.Product)
            .Where(group => group.DistinctBy(good => good.Pays).Count() > 1)
            .Select(group => $"{group.Key} pays {string.Join(" or ", group.Select(good => $"{good.Pays} ({good.Source})"))}");

    /// <summary>
    /// An index past the end yields null instead of throwing, and null differs from the product's
    /// name, so it is reported as misplaced. Cards need no such test, as they take their name from
    /// the catalogue by index.
    /// </summary>
    private static string? Misplaced(Good good) =>
        Catalogue.All.ElementAtOrDefault(good.Index)?.Id == good.Product
            ? null
            : $"{good.Source}: {good.Product} is not product {good.Index}";

    /// <summary>
    /// Packs with a negative purchaseId are left out, as they have no product; any other must be a
    /// valid index, or the catalogue lookup throws.
    /// </summary>
    private static IEnumerable<Good> Cards() =>
        Enum.GetValues<TYPE>()
            .Except([TYPE.STARTER, TYPE.STARTER_PAYUSER])
            .Select(new RecommendPackMng().GetConfigRecommendSet)
            .Append(new(Tables.configGold, Tables.configGoldPack, Tables.configGoldPackItem))
            .Append(new(Tables.configGameMoney, Tables.configGameMoneyPack, Tables.configGameMoneyPackItem))
            .Where(family => family.Packs != null)
            .SelectMany(family =>
                family
                    .Packs!.records.Where(pack => pack.purchaseId >= 0)
                    .Select(pack => new Good(
                        pack.purchaseId,
                        Catalogue.All[pack.purchaseId].Id,
                        string.Join(", ", family.ItemsOf(pack.index).Select(item => $"{item.amount} {item.type} {item.item}")),
                        family.Packs.LocationOf(family.Packs.records.IndexOf(pack))
                    ))
            );

    /// <summary>The crossbow's mini events run beside a live event.</summary>
    private static IEnumerable<Good> EventProducts() =>
        Directory
            .EnumerateFiles(Resources.FileOf("Server/Events", ""), "*.json")
            .Select(file => ($"Server/Events/{Path.GetFileNameWithoutExtension(file)}", "IAP_PRODUCTS"))
            .Append(("Server/Bundles/EventMasterConfig/monkeyEventConfigs", "MONKEY_EVENT_IAP_PRODUCTS"))
            .SelectMany(settings =>
                CalendarCanBeKept.Read(settings.Item1)[settings.Item2]!
                    .AsArray()
                    .Select(product => OfSettings(product!, settings.Item1))
            );

    /// <summary>
    /// The settings must give index and iap, or the casts throw and the check ends without its
    /// list.
    /// </summary>
    private static Good OfSettings(JsonNode product, string source) =>
        new((int)product["index"]!, (string)product["iap"]!, $"{product["value"]} {product["type"]}", source);

    /// <summary>
    /// Conflicts groups by Product and compares Pays; Source only tells the reader of a fault where
    /// to look.
    /// </summary>
    private sealed record Good(int Index, string Product, string Pays, string Source);
}
