namespace SableFen.Game.Config;

/// <summary>A named number.</summary>
[TableFile(Comments = true)]
public sealed class Param
{
    public int paramId;
    public string name = "";
    public float value;
}

public sealed class ConfigParam() : GConfigDataTable<Param>("ConfigParam")
{
    /// <summary>0 for an id without a row.</summary>
    public float GetValue(int paramId) => FindRecordByIndex(nameof(Param.paramId), paramId)?.value ?? 0f;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(Param.paramId));
}
