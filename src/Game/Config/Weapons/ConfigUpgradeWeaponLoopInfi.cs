/*
 * Looks up a gun's endless-upgrade row by its item id, through an index built when the table
 * loads.
 */
namespace SableFen.Game.Config;

/// <summary>What each further upgrade of a gun costs and adds, without an end.</summary>
public sealed class UpgradeWeaponLoopInfiRecord
{
    public byte idItem;
    public int price,
        damage;
    public int param1,
        param2;
    public byte param3,
        param4;
    public int SoLuongDanTangOH100,
        GiaSuaSungOH100;
}

public sealed class ConfigUpgradeWeaponLoopInfi() : GConfigDataTable<UpgradeWeaponLoopInfiRecord>("ConfigUpgradeWeaponLoopInfi")
{
    /// <summary>
    /// The cast matches the index, whose keys are bytes because idItem is one; both must keep the
    /// same type.
    /// </summary>
    public UpgradeWeaponLoopInfiRecord? GetConfigByID(int idItem) =>
        FindRecordByIndex(nameof(UpgradeWeaponLoopInfiRecord.idItem), (byte)idItem);

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(UpgradeWeaponLoopInfiRecord.idItem));
}
