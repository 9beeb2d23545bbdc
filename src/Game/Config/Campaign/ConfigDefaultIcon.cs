/*
 * Holds default icon rows, found one at a time through the index on id or taken all together.
 */
namespace SableFen.Game.Config;

public sealed class DefaultIconConfig
{
    public byte id,
        iconID;
    public short nameMapID;
    public byte idPosition;
}

public sealed class ConfigDefaultIcon() : GConfigDataTable<DefaultIconConfig>("ConfigDefaultIcon")
{
    /// <summary>
    /// Hands out the table's own list, so callers must not add, remove or sort.
    /// </summary>
    public List<DefaultIconConfig> GetAllConfig() => records;

    public DefaultIconConfig? GetConfigByID(byte id) => FindRecordByIndex(nameof(DefaultIconConfig.id), id);

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(DefaultIconConfig.id));
}
