namespace SableFen.Game.Config;

/// <summary>A pack to offer from a rank on, and one in its place.</summary>
public sealed class TriggerRankRecord
{
    public byte index;
    public string namePack = "";
    public int rank,
        packID,
        packIDBackup;
}

public sealed class ConfigTriggerRank() : GConfigDataTable<TriggerRankRecord>("ConfigTriggerRank")
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(TriggerRankRecord.index));
}
