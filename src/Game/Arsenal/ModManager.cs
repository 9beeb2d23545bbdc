using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Arsenal;

public enum ModType
{
    InstantReload = 1,
    MoreBullet,
    FreezeZombie,
    ExploseZombie,
    IncreaseReloadSpeed,
    IncreaseFirerate,
    PiercingThroughZombie,
    MoreDNAWhenKillZombie,
    MoreTotalDNA,
    MoreDNAWhenHeadKill,
    Companion,
}

/// <summary>
/// The player's mods: a row of slots, and an inventory. Equal mods merge into a better one. The profile stores both as strings,
/// which are parsed again whenever they differ from what was last written here.
/// </summary>
public sealed partial class ModManager
{
    public const int LimitedHours = 2;

    private const float MOD_EXP_FACTOR_CONST = 0.3f;
    private const int TextHours = 10541;
    internal static readonly TimeSpan LimitedTime = TimeSpan.FromHours(LimitedHours);

    private static readonly RunSlot<ModManager> slot = new(() => new ModManager());

    /// <summary>How long a mod of the limited kind serves.</summary>
    public static string LifeText => VUtil.ParseString(TextHours, [LimitedHours]);

    private List<ModSlot> slots = [];
    private List<ModInventory> inventory = [];

    public event Action? Changed;

    public static ModManager Instance
    {
        get
        {
            slot.Value.FollowProfile();
            return slot.Value;
        }
    }

    public IReadOnlyList<ModSlot> modSlots => slots;

    public IReadOnlyList<ModInventory> modInventoryData => inventory;

    /// <summary>Grants a mod.</summary>
    public void ReceiveMod(int id, int level)
    {
        if (RowOf(id) is not { } row)
        {
            Log.Error($"There is no mod {id}.");
            return;
        }

        if (row.Category == (int)ModCategory.Upgradeable)
        {
            ReceiveModUpgradeable(id, level);
        }
        else if (inventory.Find(had => had.modID == id && had.level == level) is { } same)
        {
            same.amount++;
        }
        else
        {
            inventory.Add(
                new ModInventory
                {
                    modID = id,
                    level = level,
                    isLimitTime = true,
                    modStatus = ModStatus.newMod,
                }
            );
        }

        Keep();
    }

    public void ReceiveMods(int[] ids, int[] levels)
    {
        foreach ((int id, int level) in ids.Zip(levels))
        {
            ReceiveMod(id, level);
        }
    }

    public bool HaveEquipModWithType(int type) => Equipped(type) is { Shown: SlotStatus.Equip };

    /// <summary>Puts a mod into the first free slot; one of each kind works at a time. -1 when it finds no place.</summary>
    public int EquipMod(ModInventory mod)
    {
        if (
            RowOf(mod.modID) is not { } row
            || HaveEquipModWithType(row.Type)
            || (Equipped(row.Type) ?? FreeSlot()) is not { } free
        )
        {
            return -1;
        }

        free.slotstatus = SlotStatus.Equip;
        free.modid = mod.modID;
        free.modlevel = mod.level;
        if (row.Category == (int)ModCategory.LimitedTime)
        {
            free.remainingtime = Countdown.EndAfter(LimitedTime, TimeForm.FileTicks);
        }

        if (--mod.amount <= 0)
        {
            inventory.Remove(mod);
        }

        Keep();
        return free.slotId;
    }

    /// <summary>Takes a mod out. One of limited time is used up by that.</summary>
    public bool UnEquipMod(ModSlot from)
    {
        if (from.slotstatus != SlotStatus.Equip)
        {
            return false;
        }

        if (RowOf(from.modid)?.Category == (int)ModCategory.Upgradeable)
        {
            inventory.Add(new ModInventory { modID = from.modid, level = from.modlevel });
        }

        from.slotstatus = SlotStatus.Empty;
        from.modid = 0;
        from.modlevel = 1f;
        Keep();
        return true;
    }

    /// <summary>Opens a slot that was paid for.</summary>
    public void Unlock(ModSlot closed)
    {
        if (closed.slotstatus == SlotStatus.Lock)
        {
            closed.slotstatus = SlotStatus.Empty;
            Keep();
        }
    }

    private static ModRecord? RowOf(int mod) => ConfigManager.instance.configMod.GetModConfigById(mod);

    /// <summary>Two equal levels make the next one; a weaker copy adds the less, the weaker it is.</summary>
    private static float MergeLevels(float had, float came) =>
        MathF.Max(had, came) + (float)Math.Pow(MOD_EXP_FACTOR_CONST, MathF.Abs(had - came));

    private void ReceiveModUpgradeable(int id, int level)
    {
        if (inventory.Find(had => had.modID == id) is { } had)
        {
            had.level = MergeLevels(had.level, level);
            had.modStatus = ModStatus.upgraded;
        }
        else if (slots.Find(one => one.slotstatus == SlotStatus.Equip && one.modid == id) is { } worn)
        {
            worn.modlevel = MergeLevels(worn.modlevel, level);
            worn.isupgrade = true;
        }
        else
        {
            inventory.Add(
                new ModInventory
                {
                    modID = id,
                    level = level,
                    modStatus = ModStatus.newMod,
                }
            );
        }
    }

    /// <summary>One in which nothing has run out, if there is one.</summary>
    private ModSlot? FreeSlot() =>
        slots.Find(one => one.slotstatus == SlotStatus.Empty) ?? slots.Find(one => one.Shown == SlotStatus.Empty);

    private ModSlot? Equipped(int type) =>
        slots.Find(one => one.slotstatus == SlotStatus.Equip && RowOf(one.modid)?.Type == type);
}
