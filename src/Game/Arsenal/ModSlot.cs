using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Arsenal;

public enum SlotStatus
{
    Lock,
    Empty,
    Equip,
}

public enum ModStatus
{
    normal,
    newMod,
    upgraded,
}

/// <summary>A place for a mod, and the mod in it.</summary>
public sealed class ModSlot
{
    public SlotStatus slotstatus;
    public int slotId = -1;

    /// <summary>0 for none.</summary>
    public int modid;

    /// <summary>Only whole levels count; the rest is on the way to the next.</summary>
    public float modlevel = 1f;

    /// <summary>Another copy made it better, and the player has not looked yet.</summary>
    public bool isupgrade;

    /// <summary>Server time, in file ticks, until which a mod of limited time works.</summary>
    public long remainingtime;

    /// <summary>The mod had run out when the battle was loaded.</summary>
    public bool IsSpent;

    public ModRecord? Record => slotstatus == SlotStatus.Equip ? ConfigManager.instance.configMod.GetModConfigById(modid) : null;

    /// <summary>A limited mod that has run out leaves its slot free, and lies there until another one is fitted.</summary>
    public SlotStatus Shown => Record is { IsUpgradeable: false } && TicksLeft <= 0 ? SlotStatus.Empty : slotstatus;

    public long TicksLeft
    {
        get
        {
            long saved = remainingtime;
            long left = Countdown.Until(ref remainingtime, ModManager.LimitedTime, TimeForm.FileTicks).Left.Ticks;
            if (remainingtime != saved)
            {
                ModManager.Instance.Keep();
            }

            return left;
        }
    }
}

/// <summary>Mods in the inventory: one that grows with every copy, or copies that each work for a while.</summary>
public sealed class ModInventory
{
    public int modID;
    public float level;
    public bool isLimitTime;
    public int amount = 1;
    public ModStatus modStatus;

    public ModRecord Record => ConfigManager.instance.configMod.GetModConfigById(modID)!;

    /// <summary>What one copy is worth at the exchange.</summary>
    public int TradePoints => ConfigManager.instance.configModTrade.GetPointTradeByModLevel((int)level);
}
