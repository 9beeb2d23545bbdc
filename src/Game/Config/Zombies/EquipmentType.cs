/*
 * Numbers equipment kinds in one byte, with gaps, so each member states its value.
 */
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
