/*
 * Holds the icons of the region screens and of the world map. A region's icons are found by
 * scanning the rows, and a row's iconId then leads to its style through GetIconRecord. Lookups by
 * a single id go through an index that OnDataLoaded builds, so they depend on loaded data.
 */
namespace SableFen.Game.Config;

/// <summary>A mission icon on a region's screen.</summary>
public sealed class RegionMapRecord
{
    public int id, regionId;

    /// <summary>Its style: the type of an <see cref="IconRecord"/>.</summary>
    public int iconId;
    public float posX, posY;
}

public sealed class ConfigRegionMap() : GConfigDataTable<RegionMapRecord>("ConfigRegionMap")
{
    /// <summary>
    /// Builds a new list in table order; a region without icons gives an empty list, not null.
    /// </summary>
    public List<RegionMapRecord> GetRegionMapRecordsByRegionId(int regionId) => records.FindAll(row => row.regionId == regionId);
}

public sealed class IconRecord
{
    public int type;
    public string atlasName = "", spriteName = "", spriteName_Disable = "", iconName = "";
    public float localScale, nameY, progressY;
}

public sealed class ConfigMapIcon() : GConfigDataTable<IconRecord>("ConfigIcons")
{
    public IconRecord? GetIconRecord(int type) => FindRecordByIndex(nameof(IconRecord.type), type);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(IconRecord.type));
}

/// <summary>A point of the world map. Type is "E", "M" or "H" for its difficulty.</summary>
public sealed class IconOnMapUIConfig
{
    public byte iconID;
    public string funcAction = "", type = "", iconName = "";
}

public sealed class ConfigIconOnMapUI() : GConfigDataTable<IconOnMapUIConfig>("ConfigPointOnMap")
{
    public IconOnMapUIConfig? GetConfigByID(byte ID) => FindRecordByIndex(nameof(IconOnMapUIConfig.iconID), ID);

    /// <summary>
    /// No chance is involved: the result is the first "E" row in table order, so repeated calls
    /// agree while the rows stay the same.
    /// </summary>
    public int GetRandomIDEasy() => GetRandomID("E");

    public int GetRandomIDMedium() => GetRandomID("M");

    public int GetRandomIDHard() => GetRandomID("H");

    /// <summary>The first point of the type, or 0.</summary>
    public int GetRandomID(string type) => records.Find(row => row.type == type)?.iconID ?? 0;

    /// <summary>
    /// Byte, like iconID and the argument of GetConfigByID, so that index and lookup use one key
    /// type.
    /// </summary>
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(IconOnMapUIConfig.iconID));
}

public sealed class DefaultIconConfig
{
    public byte id, iconID;
    public short nameMapID;
    public byte idPosition;
}

public sealed class ConfigDefaultIcon() : GConfigDataTable<DefaultIconConfig>("ConfigDefaultIcon")
{
    /// <summary>
    /// Hands out records without copying it here, so callers should treat the list as read-only.
    /// </summary>
    public List<DefaultIconConfig> GetAllConfig() => records;

    public DefaultIconConfig? GetConfigByID(byte id) => FindRecordByIndex(nameof(DefaultIconConfig.id), id);

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(DefaultIconConfig.id));
}
