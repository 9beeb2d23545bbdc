namespace SableFen.Game.Config;

public enum EquipmentType : byte
{
    None = 0,
    Hat = 1,
    Shield = 4,
    EventHalloweenPumpkin = 9,
    EventHat1 = 10,
    EventHat2 = 11,
    EventHandEquip1 = 12,
    EventHandEquip2 = 13,
    EventNoelHat = 14,
}

/// <summary>A hat, shield or event item that zombies wear.</summary>
public sealed class EquipmentItem
{
    public ushort EquipmentId;

    /// <summary>An <see cref="Config.EquipmentType"/>.</summary>
    public byte EquipmentType;

    /// <summary>Name of the template in the folder of hats or of shields.</summary>
    public string SourceName = "";
    public ushort Hp, Damage;
}

public sealed class ConfigEquipment() : GConfigDataTable<EquipmentItem>("ConfigEquipment")
{
    public EquipmentItem? GetEquipmentItem(ushort equipId) => FindRecordByIndex(nameof(EquipmentItem.EquipmentId), equipId);

    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(EquipmentItem.EquipmentId));
}

/// <summary>The card that introduces a zombie before the battle.</summary>
public sealed class InfoZBConfig
{
    public byte TypeZombie;
    [EmptyCell(0)] public byte HaveHat, HaveShield;
    public short IdString;
    public string des = "";

    /// <summary>Type, hat and shield written one after another: 12 with a hat and no shield is "1210".</summary>
    [NotInFile] public string keyFind = "";
}

public sealed class ConfigInfoZB() : GConfigDataTable<InfoZBConfig>("ConfigInfoZB")
{
    public InfoZBConfig? GetConfigByKeyFind(string keyFind) => records.Find(row => row.keyFind == keyFind);

    protected override void OnDataLoaded()
    {
        foreach (var row in records)
        {
            row.keyFind = $"{row.TypeZombie}{row.HaveHat}{row.HaveShield}";
        }
    }
}
