using SableFen.Game.Battle.Preview;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>Who took the health that the player lacks, by kind: the bodies may be gone, as after a burst.</summary>
public sealed class DamageLog
{
    private readonly Dictionary<ZombieModel, (PreviewZBInfo Who, int Taken)> byKind = [];

    /// <summary>The last of the kind that took most, as it was then.</summary>
    public PreviewZBInfo? Killer => byKind.Count == 0 ? null : byKind.Values.MaxBy(damage => damage.Taken).Who;

    public void Add(ZombieBase attacker, int taken)
    {
        ZombieEquipment? worn = attacker.zombieEquipment;
        var who = new PreviewZBInfo(
            attacker.zombieConfig.zombieId,
            worn?.hasHat == true ? 1 : 0,
            worn?.hasShield == true ? 1 : 0
        );
        var kind = (ZombieModel)attacker.zombieConfig.zombieType;
        byKind[kind] = (who, taken + byKind.GetValueOrDefault(kind).Taken);
    }

    /// <summary>His health is whole again.</summary>
    public void Clear() => byKind.Clear();
}
