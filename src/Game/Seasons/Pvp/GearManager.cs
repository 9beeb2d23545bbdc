using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>The player's gear against other players: what he owns, at which level, and what he wears. Whoever calls takes the price.</summary>
public sealed class GearManager
{
    private static readonly RunSlot<GearManager> slot = new(() => new GearManager());

    private GearManager() { }

    public static GearManager Instance => slot.Value;

    private static UserData Player => VSystem.instance.userData;

    private static ConfigGearUpgrade Levels => ConfigManager.instance.configGearUpgrade;

    /// <summary>Levels above the last count as the last.</summary>
    public int GetGearPoint(int id, int level) =>
        Levels.GetConfigByIdAndLevel(id, Math.Min(level, Levels.GetMaxLevel(id)))?.gearPoint ?? 0;

    /// <summary>Of all that is worn: the fighter's health.</summary>
    public int GetTotalGearPoint() =>
        Player.gearEquiped.Values.Sum(id => GetGearPoint(id, Player.gearInventory.GetValueOrDefault(id, 1)));

    /// <summary>Medals from this level to the next.</summary>
    public int GetPriceUpgrade(int gearid, int level) => Levels.GetConfigByIdAndLevel(gearid, level)?.priceMedal ?? 0;

    /// <summary>A new player wears the first pieces of the table, one a slot.</summary>
    public void InitFirstGearForUser()
    {
        if (Player.gearInventory.Count > 0)
        {
            return;
        }

        foreach (GearRecord gear in ConfigManager.instance.configGear.records.Take((int)GearType.Total - 1))
        {
            Player.gearInventory[gear.gearId] = 1;
            Player.gearEquiped[gear.gearTypeId] = gear.gearId;
        }
    }

    public void UserBuyGear(int gearid)
    {
        if (Player.gearInventory.TryAdd(gearid, 1))
        {
            VSystem.instance.isGameResourceChanged = true;
        }
    }

    public void EquipGear(GearType type, int id) => Player.gearEquiped[(int)type] = id;

    public void UpgradeGear(int gearid)
    {
        if (Player.gearInventory.TryGetValue(gearid, out int level))
        {
            Player.gearInventory[gearid] = level + 1;
        }
    }
}
