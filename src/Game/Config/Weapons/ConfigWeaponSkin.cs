namespace SableFen.Game.Config;

public sealed class WeaponSkinRecord : SkinBonuses
{
    /// <summary>The gun that wears it.</summary>
    public string picName = "";
}

public class ConfigWeaponSkin() : GConfigDataTable<WeaponSkinRecord>("ConfigWeaponSkin")
{
    /// <summary>Empty in this version: skins change looks only, and the shop lists none. Its readers work with rows too.</summary>
    public virtual Dictionary<int, WeaponSkinRecord> GetSkinRecords(string picName) => [];

    public WeaponSkinRecord? GetSkinRecord(string picName, int index) =>
        records.Find(skin => skin.picName == picName && skin.index == index);

    public int GetSkinNameResourceId(string picName, int index) => GetSkinRecord(picName, index)?.nameID ?? -1;

    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(WeaponSkinRecord.picName));
}
