using SableFen.Game.Config;

namespace SableFen.Game.Core;

public static partial class VUtil
{
    /// <summary>The template of a hat, a shield or a head of an event; empty when the table has no such row.</summary>
    public static string GetEquipmentSourcePath(int equipId)
    {
        if ((EquipmentType)equipId is EquipmentType.EventHalloweenPumpkin or EquipmentType.EventNoelHat)
        {
            return VDefine.Pumpkin_Equip_Path;
        }

        EquipmentItem? item = Tables.configEquipment.GetEquipmentItem((ushort)equipId);
        return (EquipmentType)(item?.EquipmentType ?? 0) switch
        {
            EquipmentType.Hat => VDefine.Hat_Equip_Path + item!.SourceName,
            EquipmentType.Shield => VDefine.Shield_Equip_Path + item!.SourceName,
            EquipmentType.EventHalloweenPumpkin or EquipmentType.EventNoelHat => VDefine.Pumpkin_Equip_Path,
            _ => "",
        };
    }
}
