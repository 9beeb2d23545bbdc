/*
 * Keeps where and how large the shop draws the final and the smoke effect of a gun's upgrade. Rows
 * are found by idItem through an index that is rebuilt when the table has loaded.
 */
namespace SableFen.Game.Config;

/// <summary>Where the shop shows a gun's upgrade effects.</summary>
public sealed class ConfigWeaponUpgradeEffectRecord
{
    public int idItem;
    public string picName = "";
    public ushort timeprocess;
    public int finaleffectx,
        finaleffecty,
        finaleffectscalex,
        finaleffectscaley,
        finaleffectscalez;
    public int smokeeffectx,
        smokeeffecty,
        smokeeffectscalex,
        smokeeffectscaley,
        smokeeffectscalez;
}

public sealed class ConfigWeaponUpgradeEffect() : GConfigDataTable<ConfigWeaponUpgradeEffectRecord>("ConfigWeaponUpgradeEffect")
{
    public ConfigWeaponUpgradeEffectRecord? GetConfigByID(int itemid) =>
        FindRecordByIndex(nameof(ConfigWeaponUpgradeEffectRecord.idItem), itemid);

    /// <summary>
    /// The field named here must stay the one that GetConfigByID asks for.
    /// </summary>
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigWeaponUpgradeEffectRecord.idItem));
}
