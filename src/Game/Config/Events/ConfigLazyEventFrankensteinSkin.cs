/*
 * Supplies the meshes, materials, bone and transform numbers for a boss challenge zombie, found by
 * its zombie id.
 */
namespace SableFen.Game.Config;

/// <summary>How a zombie of the boss challenge looks.</summary>
public sealed class ConfigLazyEventFrankensteinSkinRecord
{
    public int ZombieId;
    public string HeadMesh = "",
        HeadMaterial = "",
        SkinMaterial = "",
        SkinMesh = "";
    public int SkinMeshNumOfMaterial;
    public string SkinMeshBone = "";
    public float PosX,
        PosY,
        PosZ,
        RotX,
        RotY,
        RotZ,
        ScaleX,
        ScaleY,
        ScaleZ;
}

public sealed class ConfigLazyEventFrankensteinSkin()
    : GConfigDataTable<ConfigLazyEventFrankensteinSkinRecord>("ConfigLazyEventFrankensteinSkin")
{
    /// <summary>
    /// Only the first row of a zombie id is ever returned, so a second row for it has no effect. An
    /// id without a row gives null.
    /// </summary>
    public ConfigLazyEventFrankensteinSkinRecord? GetConfigById(int zombieid) => records.Find(row => row.ZombieId == zombieid);
}
