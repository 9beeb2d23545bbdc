namespace SableFen.Game.Config;

/// <summary>A mission icon on a region's screen.</summary>
public sealed class RegionMapRecord
{
    public int id,
        regionId;

    /// <summary>Its style: the type of an <see cref="IconRecord"/>.</summary>
    public int iconId;
    public float posX,
        posY;
}

public sealed class ConfigRegionMap() : GConfigDataTable<RegionMapRecord>("ConfigRegionMap")
{
    public List<RegionMapRecord> GetRegionMapRecordsByRegionId(int regionId) => records.FindAll(row => row.regionId == regionId);
}
