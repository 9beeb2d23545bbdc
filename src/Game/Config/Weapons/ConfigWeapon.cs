using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>A gun in the catalogue.</summary>
public sealed class ItemConfig
{
    public int idItem;

    /// <summary>Text id of the name.</summary>
    public int idName;

    /// <summary>The region that the gun belongs to.</summary>
    public short levelUnlock;

    /// <summary>The gun's name everywhere: picture, parts, skins, bundle.</summary>
    public string picName = "";

    /// <summary>1 rifle, 2 shotgun.</summary>
    public short gunType;

    /// <summary>Five stats for show, joined by "|".</summary>
    public string fakeAttributes = "";

    /// <summary>A <see cref="GUNTYPESPECIAL"/>.</summary>
    public short gunTypeSpecial;
    public ushort range,
        stability,
        zoomSight,
        recoil;
    public bool shootType;
    public int price;
    public byte priceType;
    public int priceSale;

    /// <summary>Not 0: every new player has it.</summary>
    public byte isDefault;
    public int idDes;
    public int priceUnlock;
    public byte priceTypeUnlock;

    /// <summary>Milliseconds.</summary>
    public int timeReload;
    public int powerRate;
    public string animName = "",
        materialName = "",
        prefabName = "";

    [NotInFile]
    public string prefab3DUIName = "";

    internal void Init() => prefab3DUIName = prefabName + "_UI";
}

public enum GUNTYPESPECIAL
{
    NOMAL,
    PREMIUM,
    WORLDOPS,
    LOODBOX,
    BATTLEPASS,
}

/// <summary>Kinds of guns, as missions ask for them and the shop sorts them.</summary>
public enum NewGunType
{
    Unknown = -1,
    HandGun,
    Riffle,
    ShotGun,
}

public sealed class ConfigWeapon() : GConfigDataTable<ItemConfig>("ConfigItem")
{
    public ItemConfig? GetConfigByID(int idItem) => FindRecordByIndex(nameof(ItemConfig.idItem), idItem);

    public ItemConfig? GetConfigByName(string name) => FindRecordByIndex(nameof(ItemConfig.picName), name);

    public string? GetPicNameFromID(int itemID) => GetConfigByID(itemID)?.picName;

    public List<ItemConfig> GetAllConfig() => records;

    public List<ItemConfig> GetAllConfigDefault() => records.FindAll(gun => gun.isDefault != 0);

    /// <summary>The gun that the next level brings, or empty text and 0.</summary>
    public string GetNextNameGunpicGunUnlock(int level, out int idGunRecommend)
    {
        var next = level > 0 ? records.Find(gun => gun.levelUnlock == level + 1) : null;
        idGunRecommend = next?.idItem ?? 0;
        return next?.picName ?? "";
    }

    public List<int> GetAllGunIdByRegion(int regionID) =>
        records.Where(gun => gun.levelUnlock == regionID).Select(gun => gun.idItem).ToList();

    public int GetRegionIdBySpecGunName(string picName) => GetConfigByName(picName)?.levelUnlock ?? 1;

    public List<string> GetSpecGunNameByRegion(int regionID, int gunType) =>
        records.Where(gun => gun.levelUnlock == regionID && gun.gunType == gunType).Select(gun => gun.picName).ToList();

    /// <summary>One of the five stats for show, 0 to 4.</summary>
    public float GetFakeAttribute(int gunid, int attribute)
    {
        var figures = ConfigManager
            .instance.configItem.GetConfigByID(gunid)
            ?.fakeAttributes.Split('|', StringSplitOptions.RemoveEmptyEntries);
        return figures is { Length: 5 } && attribute is >= 0 and < 5 ? VUtil.FloatParse(figures[attribute]) : 0;
    }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ItemConfig.idItem));
        RebuildIndexField<string>(nameof(ItemConfig.picName));
        records.ForEach(gun => gun.Init());
    }
}
