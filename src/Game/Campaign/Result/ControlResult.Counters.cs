/*
 * Passes the static counters of the result screen on to the current BattleTally. Nothing is stored
 * here: each property reads or writes the tally directly, so code using these names and code using
 * the tally see the same numbers. ResetScore hands the reset to BattleTally as well.
 */
using SableFen.Game.Battle.Flow;

namespace SableFen.Game.Campaign.Result;

/// <summary>The battle's counters, as the result screen publishes them. <see cref="BattleTally"/> owns them.</summary>
public sealed partial class ControlResult
{
    public static int zombieKilled
    {
        get => Tally.zombieKilled;
        set => Tally.zombieKilled = value;
    }

    public static int bonusZombieKilledByMod
    {
        get => Tally.bonusZombieKilledByMod;
        set => Tally.bonusZombieKilledByMod = value;
    }

    public static int bonusHeadShotsByMod
    {
        get => Tally.bonusHeadShotsByMod;
        set => Tally.bonusHeadShotsByMod = value;
    }

    public static int headShots
    {
        get => Tally.headShots;
        set => Tally.headShots = value;
    }

    public static int comboKillBonus
    {
        get => Tally.comboKillBonus;
        set => Tally.comboKillBonus = value;
    }

    public static int headShotContinuously
    {
        get => Tally.headShotContinuously;
        set => Tally.headShotContinuously = value;
    }

    public static int gunpiece
    {
        get => Tally.gunpiece;
        set => Tally.gunpiece = value;
    }

    /// <summary>
    /// Has no setter, unlike the counters, so the dictionary itself cannot be exchanged from here.
    /// </summary>
    public static Dictionary<int, int> dicBulShtCo => Tally.dicBulShtCo;

    /// <summary>
    /// Looked up on each access and not kept in a field, so a tally that is no longer current is
    /// never used.
    /// </summary>
    private static BattleTally Tally => BattleTally.Current;

    public static void ResetScore() => BattleTally.Reset();
}
