using SableFen.Engine;
using SableFen.Game.Battle.Targets;

namespace SableFen.Game.Battle.Flow;

/// <summary>What is counted in a battle for its settlement, from the launch on: the battle itself exists only once its place has loaded.</summary>
public sealed class BattleTally
{
    private static readonly RunSlot<BattleTally> current = new(() => new BattleTally());

    public int zombieKilled;

    /// <summary>Also those who ended by themselves, whom nobody is paid for. The goal counts them, and so does the report.</summary>
    public int Deaths;

    /// <summary>Cash for kills by a head shot; in World Ops, how many there were.</summary>
    public int headShots;

    /// <summary>Cash for many kills at once; in World Ops, how often that happened.</summary>
    public int comboKillBonus;

    /// <summary>Score added by mods to kills and to kills by a head shot.</summary>
    public int bonusZombieKilledByMod,
        bonusHeadShotsByMod;

    /// <summary>Head shots in a row.</summary>
    public int headShotContinuously;

    /// <summary>Pieces won for the challenge's skin.</summary>
    public int gunpiece;

    /// <summary>The furthest wave of an endless run whose better spin was used. It stays used when the run is paid.</summary>
    public int SpunWave;

    private BattleTally() { }

    public static BattleTally Current => current.Value;

    /// <summary>Bullets spent by gun. The settlement clears them, not the next launch.</summary>
    public Dictionary<int, int> dicBulShtCo { get; private init; } = [];

    /// <summary>Before each battle.</summary>
    public static void Reset()
    {
        current.Value = new BattleTally { dicBulShtCo = Current.dicBulShtCo };
        ReviveUI.deadCountInBattle = 0;
        TargetObject.destroyobject.Clear();
    }
}
