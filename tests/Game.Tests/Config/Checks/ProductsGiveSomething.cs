using SableFen.Game.Offers;
using SableFen.Game.Store;

namespace SableFen.Game.Tests.Config;

/// <summary>A product without a row that says what it gives cannot be bought, and nothing else would tell why.</summary>
public sealed class ProductsGiveSomething : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        from entry in Catalogue.All.Index()
        where !IsGiven(entry.Index, entry.Item)
        select $"Catalogue.All: nothing gives {entry.Item.Id}: no pack, chest or mod slot has the purchase id {entry.Index}";

    private static bool IsGiven(int id, Product product) =>
        product.Family switch
        {
            ProductFamily.Gold or ProductFamily.Cash => Tables.configBasicGamePack.GetConfigByPaymentIdx(id) != null,
            ProductFamily.OfferPack => new RecommendPackMng()
                .GetConfigRecommendSet(product.Offer)
                .Packs?.records.Exists(pack => pack.purchaseId == id) != false, // Without a table, the server names it.
            ProductFamily.LootBox => Tables.configGLootBox.records.Exists(chest => chest.paymentId == id),
            ProductFamily.ModSlot => Tables.configModSlot.records.Exists(slot => slot.unlockbypaying == id),
            _ => true,
        };
}
