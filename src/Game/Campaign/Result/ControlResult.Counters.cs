using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Targets;

namespace SableFen.Game.Campaign.Result;

/// <summary>What happened in a battle, counted from its launch on.</summary>
public sealed partial class ControlResult
{
    private static readonly RunSlot<Counters> counters = new(() => new Counters());

    public static int zombieKilled
    {
        get => Now.Killed;
        set => Now.Killed = value;
    }

    /// <summary>Score added by mods to kills and to kills by a head shot.</summary>
    public static int bonusZombieKilledByMod
    {
        get => Now.KillBonus;
        set => Now.KillBonus = value;
    }

    public static int bonusHeadShotsByMod
    {
        get => Now.HeadBonus;
        set => Now.HeadBonus = value;
    }

    /// <summary>Cash for kills by a head shot; in World Ops, how many there were.</summary>
    public static int headShots
    {
        get => Now.HeadShots;
        set => Now.HeadShots = value;
    }

    /// <summary>Cash for many kills at once; in World Ops, how often that happened.</summary>
    public static int comboKillBonus
    {
        get => Now.Combos;
        set => Now.Combos = value;
    }

    /// <summary>Head shots in a row.</summary>
    public static int headShotContinuously
    {
        get => Now.Row;
        set => Now.Row = value;
    }

    public static int gunpiece
    {
        get => Now.Pieces;
        set => Now.Pieces = value;
    }

    /// <summary>Bullets spent by gun. Kept until the result has been shown.</summary>
    public static Dictionary<int, int> dicBulShtCo => Now.Bullets;

    private static Counters Now => counters.Value;

    /// <summary>Before each battle.</summary>
    public static void ResetScore()
    {
        counters.Value = new Counters { Bullets = Now.Bullets };
        ReviveUI.deadCountInBattle = 0;
        TargetObject.destroyobject.Clear();
    }

    private sealed class Counters
    {
        public int Killed,
            KillBonus,
            HeadShots,
            HeadBonus,
            Combos,
            Row,
            Pieces;

        public Dictionary<int, int> Bullets { get; init; } = [];
    }
}
