using SableFen.Game.Config;

namespace SableFen.Screens;

/// <summary>The game's skin table as it would be with skins switched on: its lookup by gun gives the rows.</summary>
public sealed class ListedSkins : ConfigWeaponSkin
{
    public static void SwitchOn()
    {
        var listed = new ListedSkins();
        listed.records.AddRange(ConfigManager.instance.configItemSkin.records);
        ConfigManager.instance.configItemSkin = listed;
    }

    public override Dictionary<int, WeaponSkinRecord> GetSkinRecords(string picName) =>
        records.Where(skin => skin.picName == picName).ToDictionary(skin => skin.index);
}
