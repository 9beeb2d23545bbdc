namespace SableFen.Game.Config;

/// <summary>An effect or a sound that is preloaded when the game starts.</summary>
public sealed class EffConfig
{
    public ushort id;

    /// <summary>"eff" or "sound".</summary>
    public string type = "";
    public string path = "",
        des = "";

    /// <summary>Copies of an effect that are made in advance.</summary>
    public byte num;
}

public sealed class ConfigEff() : GConfigDataTable<EffConfig>("ConfigEff")
{
    public string GetPathByName(int id) => FindRecordByIndex(nameof(EffConfig.id), (ushort)id)?.path ?? "";

    public List<EffConfig> GetAllConfig() => records;

    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(EffConfig.id));
}
