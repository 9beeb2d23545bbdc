namespace SableFen.Game.Config;

/// <summary>One item of the gift that comes with the first purchase.</summary>
public sealed class FirstPurchaseItemRecord
{
    public byte index;
    public string item = "",
        type = "",
        icon = "";
    public int amount;
    public float scale;
}

public sealed class ConfigFirstPurchaseItem() : GConfigDataTable<FirstPurchaseItemRecord>("ConfigFirstPurchaseItem")
{
    public List<FirstPurchaseItemRecord> GetListItem() => records;

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(FirstPurchaseItemRecord.index));
}
