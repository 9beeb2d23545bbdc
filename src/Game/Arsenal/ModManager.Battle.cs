using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Arsenal;

/// <summary>What mods do in a battle: some always, some by chance, and nearly all of them only in World Ops.</summary>
public sealed partial class ModManager
{
    private static bool IsWorldOps =>
        ConfigManager.instance.game.BattleKind == MissionType.RegionMission
        && VSystem.instance.regionMissionType == RegionMissionType.WorldOps;

    /// <summary>Rolls whether a mod works now.</summary>
    /// <param name="checkWQ">Only in the battles of World Ops.</param>
    public bool IsActiveMod(ModType type, bool checkWQ) => IsActiveMod(type, out _, checkWQ);

    /// <summary>The same for a mod with several stats. The first is its chance in percent.</summary>
    public bool IsActiveMod(ModType type, out float[] stats, bool checkWQ)
    {
        stats = StatsOf(type, checkWQ);
        if (stats.Length == 0 || stats[0] <= Rng.Range(0, 100))
        {
            return false;
        }

        MainUIEvent.Instance?.PlayModActiveEffect(type);
        return true;
    }

    /// <summary>What a mod adds; 0 without it.</summary>
    public float GetActiveModStat(ModType type, bool checkWQ) => StatsOf(type, checkWQ) is [var stat, ..] ? stat : 0f;

    /// <summary>The drone that flies along: in World Ops the one in a slot, elsewhere the one the player has chosen.</summary>
    public (int Id, int Level)? GetDroneUsingInBattle() => IsWorldOps ? GetDroneInWOpsBattle() : GetDroneInNormalBattle();

    public (int Id, int Level)? GetDroneInWOpsBattle() =>
        Equipped((int)ModType.Companion) is { } worn ? (worn.modid, (int)worn.modlevel) : null;

    public (int Id, int Level)? GetDroneInNormalBattle()
    {
        int chosen = Player.droneinbattle;
        if (RowOf(chosen)?.Type != (int)ModType.Companion)
        {
            return null;
        }

        float level = inventory.Find(mod => mod.modID == chosen)?.level
            ?? slots.Find(one => one.slotstatus == SlotStatus.Equip && one.modid == chosen)?.modlevel
            ?? 0f;
        return level >= 1f ? (chosen, (int)level) : null;
    }

    /// <summary>A mod fills the dead with powder. Its further stats are the share of health that the blast takes, and its reach.</summary>
    internal static void BlowUpFallen(CombatEvent happened)
    {
        if (
            happened.Type == CombatEventType.Fallen
            && Instance.IsActiveMod(ModType.ExploseZombie, out float[] stats, checkWQ: true)
            && stats.Length > 2
        )
        {
            happened.Zombie.ExploseAfterDead(stats[1], stats[2]);
        }
    }

    /// <summary>
    /// A limited mod that has run out does nothing in the next battle; one that runs out in a battle works until its end.
    /// </summary>
    [LoadingStep(typeof(BattleLoading), 1, "Limited mods")]
    public static void PassOverSpent()
    {
        foreach (ModSlot slot in Instance.slots)
        {
            slot.IsSpent = slot.Shown != slot.slotstatus;
        }
    }

    private float[] StatsOf(ModType type, bool checkWQ) =>
        (!checkWQ || IsWorldOps) && Equipped((int)type) is { IsSpent: false } worn
            ? RowOf(worn.modid)!.StatsAt(worn.modlevel)
            : [];
}
