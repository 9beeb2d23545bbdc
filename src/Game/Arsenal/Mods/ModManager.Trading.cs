using SableFen.Game.Config;

namespace SableFen.Game.Arsenal;

/// <summary>The exchange, and what the mod screens ask.</summary>
public sealed partial class ModManager
{
    /// <summary>The season's server may name another drone, and another price.</summary>
    public int DRONE_ID_FOR_TRADE { get; set; } = 11;

    public int POINT_TO_TRADE_A_DRONE { get; set; } = 300;

    /// <summary>Its damage in percent of the player's gun, and its clip.</summary>
    public static float[] GetDroneStats(int id, int level) =>
        ConfigManager.instance.configModDrone.GetModConfigByIdLevel(id, level) is { } row ? [row.damage, row.clipSize] : [0f, 0f];

    public bool HaveEmptySlot() => FreeSlot() != null;

    /// <summary>The inventory's mods of a type, then copies of those in slots.</summary>
    public List<ModInventory> GetModInInventory(ModType type) =>
        [
            .. inventory.Where(mod => mod.Record.Type == (int)type),
            .. slots
                .Where(one => one.Record?.Type == (int)type && one.Shown == SlotStatus.Equip)
                .Select(one => new ModInventory { modID = one.modid, level = one.modlevel }),
        ];

    /// <summary>Joins entries of the same growing mod; their levels add up. Copies of limited time stay apart by their levels.</summary>
    public void CheckUpgadeModInventory()
    {
        Dictionary<int, ModInventory> kept = [];
        inventory.RemoveAll(mod =>
        {
            if (!mod.Record.IsUpgradeable || kept.TryAdd(mod.modID, mod))
            {
                return false;
            }

            kept[mod.modID].level += mod.level;
            return true;
        });
        Keep();
    }

    /// <summary>A slot as analytics name it.</summary>
    public string GetEquipModInfo(int position) =>
        slots.ElementAtOrDefault(position) switch
        {
            null => "n/a",
            { Shown: SlotStatus.Empty } => "empty",
            { Shown: SlotStatus.Lock } => "lock",
            { Record: { } mod } one => $"{mod.iconName}_{(int)one.modlevel}",
            _ => "notfound",
        };

    public void UpdateUnlockSlotByGearPoint(int totalGearPoint)
    {
        foreach (ModSlot one in slots)
        {
            if (
                ConfigManager.instance.configModSlot.GetModConfigById(one.slotId)?.unlockbygear is > 0 and var needed
                && totalGearPoint >= needed
            )
            {
                Unlock(one);
            }
        }
    }

    public void Trade(ModInventory mod, int copies)
    {
        if (mod.Record.IsUpgradeable || copies < 1 || copies > mod.amount)
        {
            return;
        }

        Player.modTradePoint += copies * mod.TradePoints;
        if ((mod.amount -= copies) < 1)
        {
            inventory.Remove(mod);
        }

        Keep();
    }

    /// <summary>The points beyond its price carry over.</summary>
    public bool ClaimDrone()
    {
        if (Player.modTradePoint < POINT_TO_TRADE_A_DRONE || RowOf(DRONE_ID_FOR_TRADE) == null)
        {
            return false;
        }

        Player.modTradePoint -= POINT_TO_TRADE_A_DRONE;
        ReceiveMod(DRONE_ID_FOR_TRADE, 1);
        return true;
    }
}
