using SableFen.Engine;

namespace SableFen.Game.Arsenal;

public enum ModType
{
    InstantReload = 1, MoreBullet, FreezeZombie, ExploseZombie, IncreaseReloadSpeed, IncreaseFirerate, PiercingThroughZombie,
    MoreDNAWhenKillZombie, MoreTotalDNA, MoreDNAWhenHeadKill, Companion,
}

/// <summary>The mods that the player carries. Without any, nothing is added and nothing fires.</summary>
public sealed partial class ModManager
{
    private static readonly RunSlot<ModManager> slot = new(() => new ModManager());

    public static ModManager Instance => slot.Value;

    /// <summary>Rolls whether a mod works now.</summary>
    /// <param name="checkWQ">Only in the battles of World Ops.</param>
    public bool IsActiveMod(ModType type, bool checkWQ)
    {
        bool works = false;
        Roll(type, checkWQ, ref works);
        return works;
    }

    /// <summary>The same for a mod with several numbers: its chance, and what it does.</summary>
    public bool IsActiveMod(ModType type, out float[] stats, bool checkWQ)
    {
        stats = [];
        ReadAll(type, checkWQ, ref stats);
        return stats.Length > 0 && IsActiveMod(type, checkWQ);
    }

    /// <summary>What a mod adds; 0 without it.</summary>
    public float GetActiveModStat(ModType type, bool checkWQ)
    {
        float stat = 0;
        Read(type, checkWQ, ref stat);
        return stat;
    }

    partial void Roll(ModType type, bool checkWQ, ref bool works);

    partial void Read(ModType type, bool checkWQ, ref float stat);

    partial void ReadAll(ModType type, bool checkWQ, ref float[] stats);
}
