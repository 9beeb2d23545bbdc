using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>The trial battles of a gun, first to last.</summary>
public sealed class GunTrainMissionDetailConfig
{
    [EmptyCell(0)]
    public int gunId;
    public string gunName = "";

    [EmptyCell(0)]
    public int battleMin,
        battleMax;
}

public sealed class ConfigGunTrainMissionDetail() : GConfigDataTable<GunTrainMissionDetailConfig>("ConfigGunTrainMissionDetail")
{
    /// <summary>One of the gun's trial battles by chance; 0 when it has none.</summary>
    public int GetTrainMissionByGun(int gunid) =>
        records.Find(row => row.gunId == gunid) is { } gun ? Rng.Range(gun.battleMin, gun.battleMax + 1) : 0;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(GunTrainMissionDetailConfig.gunId));
}
