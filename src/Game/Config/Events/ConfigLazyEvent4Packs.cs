/*
 * Holds the packs' prices, labels and text ids, and finds a pack by its row id.
 */
namespace SableFen.Game.Config;

/// <summary>A pack that the battle pass's screens offer.</summary>
public sealed class ConfigLazyEvent4PacksRecord
{
    public int Id,
        ProductId;
    public float Price;
    public string PriceLabel = "",
        SaleOffPriceLabel = "";
    public int NameId,
        DesId,
        BestValue;
}

public sealed class ConfigLazyEvent4Packs() : GConfigDataTable<ConfigLazyEvent4PacksRecord>("ConfigLazyEvent4Packs")
{
    /// <summary>
    /// The key is Id, not ProductId. The first match wins, and an unknown id gives null.
    /// </summary>
    public ConfigLazyEvent4PacksRecord? GetRecordByIndex(int Id) => records.Find(row => row.Id == Id);
}
