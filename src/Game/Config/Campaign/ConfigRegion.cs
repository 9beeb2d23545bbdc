namespace SableFen.Game.Config;

public sealed class RegionConfig
{
    public int Id;
    public string RegionName = "";

    /// <summary>The farm mission from which farm missions start over once all are done.</summary>
    public int LoopFarmMission;

    /// <summary>Percent of the usual cash.</summary>
    public int cashScale;
}

public sealed class ConfigRegion() : GConfigDataTable<RegionConfig>("ConfigRegion")
{
    public RegionConfig? GetConfigById(int id) => FindRecordByIndex(nameof(RegionConfig.Id), id);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(RegionConfig.Id));
}
