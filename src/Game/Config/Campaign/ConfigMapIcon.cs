/*
 * Holds the look of map icons: atlas, sprites, scale and offsets. Rows are indexed by type, the
 * number that a region's mission icons give as iconId.
 */
namespace SableFen.Game.Config;

public sealed class IconRecord
{
    public int type;
    public string atlasName = "",
        spriteName = "",
        spriteName_Disable = "",
        iconName = "";
    public float localScale,
        nameY,
        progressY;
}

public sealed class ConfigMapIcon() : GConfigDataTable<IconRecord>("ConfigIcons")
{
    public IconRecord? GetIconRecord(int type) => FindRecordByIndex(nameof(IconRecord.type), type);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(IconRecord.type));
}
