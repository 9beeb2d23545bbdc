/*
 * Supplies the mesh, material and collider box of a piece of headwear, found by its equip id.
 */
namespace SableFen.Game.Config;

/// <summary>Something that zombies wear on their heads during the event.</summary>
public sealed class ConfigLazyEventZombieEquipRecord
{
    public ushort EquipId;
    public string MeshName = "",
        MaterialName = "";
    public float ColliderPosX,
        ColliderPosY,
        ColliderPosZ,
        ColliderSizeX,
        ColliderSizeY,
        ColliderSizeZ;
}

public sealed class ConfigLazyEventZombieEquip()
    : GConfigDataTable<ConfigLazyEventZombieEquipRecord>("ConfigLazyEventZombieEquip")
{
    /// <summary>
    /// The ushort field is widened to int for the comparison, so a negative id or one above 65535
    /// simply finds nothing and gives null.
    /// </summary>
    public ConfigLazyEventZombieEquipRecord? GetConfigById(int equipid) => records.Find(row => row.EquipId == equipid);
}
