namespace SableFen.Game.Config;

/// <summary>The campaign battles during which a gun is worth a trial.</summary>
public sealed class GunTrainMissionConfig
{
    [EmptyCell(0)]
    public int id,
        missionMin,
        missionMax,
        gunId;
}

public sealed class ConfigGunTrainMission() : GConfigDataTable<GunTrainMissionConfig>("ConfigGunTrainMission")
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(GunTrainMissionConfig.id));
}
