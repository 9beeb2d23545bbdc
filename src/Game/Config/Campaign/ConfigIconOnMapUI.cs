namespace SableFen.Game.Config;

/// <summary>A point of the world map. Type is "E", "M" or "H" for its difficulty.</summary>
public sealed class IconOnMapUIConfig
{
    public byte iconID;
    public string funcAction = "",
        type = "",
        iconName = "";
}

public sealed class ConfigIconOnMapUI() : GConfigDataTable<IconOnMapUIConfig>("ConfigPointOnMap")
{
    public IconOnMapUIConfig? GetConfigByID(byte ID) => FindRecordByIndex(nameof(IconOnMapUIConfig.iconID), ID);

    public int GetRandomIDEasy() => GetRandomID("E");

    public int GetRandomIDMedium() => GetRandomID("M");

    public int GetRandomIDHard() => GetRandomID("H");

    /// <summary>The first point of the type, or 0.</summary>
    public int GetRandomID(string type) => records.Find(row => row.type == type)?.iconID ?? 0;

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(IconOnMapUIConfig.iconID));
}
