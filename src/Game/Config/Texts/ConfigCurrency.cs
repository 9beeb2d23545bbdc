namespace SableFen.Game.Config;

/// <summary>The symbol behind an amount that was shortened: step 0 thousands, 1 millions.</summary>
public sealed class CurrencyRecord
{
    public int Id;
    public string Symboy = "";
}

public sealed class ConfigCurrency() : GConfigDataTable<CurrencyRecord>("ConfigCurrency")
{
    public CurrencyRecord? GetRecordById(int id) => FindRecordByIndex(nameof(CurrencyRecord.Id), id);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(CurrencyRecord.Id));
}
