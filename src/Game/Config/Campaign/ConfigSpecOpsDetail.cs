namespace SableFen.Game.Config;

/// <summary>Name and description of a region's special operation.</summary>
public sealed class SpecOpsDetailConfig
{
    public int RegionId,
        SpecOpsId,
        DesId,
        NameId;
}

public sealed class ConfigSpecOpsDetail() : GConfigDataTable<SpecOpsDetailConfig>("ConfigSpecOpsDetail")
{
    public SpecOpsDetailConfig? GetConfigById(int regionid, int specopsid) =>
        records.Find(row => row.RegionId == regionid && row.SpecOpsId == specopsid);
}
