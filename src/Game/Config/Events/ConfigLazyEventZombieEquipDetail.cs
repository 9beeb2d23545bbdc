namespace SableFen.Game.Config;

/// <summary>Where a thing sits on one kind of zombie.</summary>
public sealed class ConfigLazyEventZombieEquipDetailRecord
{
    public ushort Id,
        EquipId,
        ZombieId;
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

public sealed class ConfigLazyEventZombieEquipDetail()
    : GConfigDataTable<ConfigLazyEventZombieEquipDetailRecord>("ConfigLazyEventZombieEquipDetail")
{
    /// <summary>Stands for every kind without a row of its own.</summary>
    private const int AnyZombie = 1;

    public ConfigLazyEventZombieEquipDetailRecord? GetConfigById(int equipid, int zombieid) =>
        records.Find(row => row.EquipId == equipid && row.ZombieId == zombieid)
        ?? records.FindLast(row => row.EquipId == equipid && row.ZombieId == AnyZombie);

    public List<ConfigLazyEventZombieEquipDetailRecord> GetConfigsById(int zombieid) =>
        records.FindAll(row => row.ZombieId == zombieid);
}
