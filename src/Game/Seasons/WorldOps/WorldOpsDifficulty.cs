using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Ui;

namespace SableFen.Game.Seasons;

/// <summary>A difficulty of the running season: which guns may come, what scores, and its missions.</summary>
public sealed class WorldOpsDifficulty
{
    public const int Rifle = 1,
        Shotgun = 2;

    public WorldOpsDifficulty(WorldOpsDifficultyRecord record)
    {
        Row = record;
        listGunName = record.GunName.Split('|', StringSplitOptions.RemoveEmptyEntries);
        listMissions = ConfigManager.instance.configWorldOpsMission.GetConfigById(record.Id);
        if (listMissions.Count == 0)
        {
            Log.Error($"No level design for world ops difficulty mode id {record.Id}");
        }
    }

    public WorldOpsDifficultyRecord Row { get; }

    public IReadOnlyList<string> listGunName { get; }

    public List<WorldOpsMissionRecord> listMissions { get; }

    public bool TakesAllGuns => Row.GunType == "All";

    /// <summary>The weapon table's gunType that it asks for, or -1.</summary>
    public int WantedKind =>
        Row.GunType switch
        {
            "Rifle" => Rifle,
            "Shotgun" => Shotgun,
            _ => -1,
        };

    public List<ItemConfig> ListedGuns =>
        [.. listGunName.Select(ConfigManager.instance.configItem.GetConfigByName).OfType<ItemConfig>()];

    /// <summary>Opens the weapon locker where the guns are that may come.</summary>
    public void ShowGuns()
    {
        ControlShop shop = GuiManager.instance.controlShop;
        if (ListedGuns is [var first, ..])
        {
            shop.ShowShop(first.idItem);
            return;
        }

        shop.ShowShop();
        if (WantedKind > 0)
        {
            shop.SetGunTab(WantedKind);
        }
    }

    /// <summary>A list of guns overrules the kind.</summary>
    public bool Admits(ItemConfig gun) =>
        TakesAllGuns || (listGunName.Count > 0 ? listGunName.Contains(gun.picName) : gun.gunType == WantedKind);
}
