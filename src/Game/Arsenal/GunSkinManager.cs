using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Arsenal;

/// <summary>What a gun's equipped skin changes: its name, its icon and some of its stats.</summary>
public static class GunSkinManager
{
    /// <summary>The scale of a skin's effect picture, unless it has one of its own.</summary>
    public const float SkinEffectScale = 1f;

    public static byte GetFreezeTime(int gunID) => Worn(gunID)?.freezeTime ?? 0;

    public static int GetHeadShotCashBonus(int gunID) => Worn(gunID)?.headshotCashBonus ?? 0;

    public static byte GetBuffStarLevel(int gunID) => Worn(gunID)?.buffStarLevel ?? 0;

    /// <param name="skinIndex">-1 for the equipped skin.</param>
    public static int GetNameID(int gunID, int skinIndex = -1) =>
        Row(gunID, skinIndex)?.nameID ?? ConfigManager.instance.configItem.GetConfigByID(gunID)?.idName ?? -1;

    public static string GetSpriteName(int gunID, int skinIndex = -1) =>
        Row(gunID, skinIndex) is { } skin
            ? $"{skin.picName}_{skin.index}"
            : ConfigManager.instance.configItem.GetPicNameFromID(gunID) ?? "";

    /// <summary>The skins of the guns that the player owns or has the rank for.</summary>
    public static List<WeaponSkinRecord> GetListGunSkinCanRandomInLootBox() =>
        ConfigManager.instance.configItemSkin.records.FindAll(skin =>
            ConfigManager.instance.configItem.GetConfigByName(skin.picName) is { } gun
            && (gun.levelUnlock <= VSystem.instance.level || VSystem.instance.CheckHaveGun(gun.idItem))
        );

    private static WeaponSkinRecord? Worn(int gun) => Row(gun, -1);

    private static WeaponSkinRecord? Row(int gun, int skin)
    {
        if (
            ConfigManager.instance.configItem.GetConfigByID(gun) is not { } row
            || !VSystem.instance.userData.gunSkinData.TryGetValue(row.picName, out SkinData? looks)
            || (skin <= 0 && looks.CurrentIndex <= 0)
        )
        {
            return null;
        }

        return ConfigManager
            .instance.configItemSkin.GetSkinRecords(row.picName)
            .GetValueOrDefault(skin == -1 ? looks.CurrentIndex : skin);
    }
}
