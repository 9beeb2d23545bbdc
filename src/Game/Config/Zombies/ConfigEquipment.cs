namespace SableFen.Game.Config;

/// <summary>A hat, shield or event item that zombies wear.</summary>
public sealed class EquipmentItem
{
    public ushort EquipmentId;

    /// <summary>An <see cref="Config.EquipmentType"/>.</summary>
    public byte EquipmentType;

    /// <summary>Name of the template in the folder of hats or of shields.</summary>
    public string SourceName = "";
    public ushort Hp,
        Damage;
}

public sealed class ConfigEquipment() : GConfigDataTable<EquipmentItem>("ConfigEquipment")
{
    public EquipmentItem? GetEquipmentItem(ushort equipId) => FindRecordByIndex(nameof(EquipmentItem.EquipmentId), equipId);

    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(EquipmentItem.EquipmentId));
}
