namespace SableFen.Game.Config;

/// <summary>
/// Name and description of a region's special operation. The row after the last one is how the region's story ends, and who
/// tells it. What came of an operation stands <see cref="ConfigSpecOpsDetail.OutcomeOffset"/> after it.
/// </summary>
public sealed class SpecOpsDetailConfig
{
    public int RegionId,
        SpecOpsId,
        DesId,
        NameId;
}

public sealed class ConfigSpecOpsDetail() : GConfigDataTable<SpecOpsDetailConfig>("ConfigSpecOpsDetail")
{
    public const int OutcomeOffset = 10;

    public SpecOpsDetailConfig? GetConfigById(int regionid, int specopsid) =>
        records.Find(row => row.RegionId == regionid && row.SpecOpsId == specopsid);
}
