namespace SableFen.Game.Config;

/// <summary>A pack to offer between two missions, and one in its place.</summary>
public sealed class TriggerMissionRecord
{
    public byte index;
    public string namePack = "";
    public int missionMin,
        missionMax,
        packID,
        packIDBackup;
}

public sealed class ConfigTriggerMission() : GConfigDataTable<TriggerMissionRecord>("ConfigTriggerMission")
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(TriggerMissionRecord.index));
}
