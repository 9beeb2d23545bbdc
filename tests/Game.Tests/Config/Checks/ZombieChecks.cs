/*
 * Checks the rows of configZombie and configZombieRegion with one set of tests: the kind, the
 * size, then the hat and the shield. A row is reported once, for the first test it fails. Hat and
 * shield share one overload, which is told the type of equipment that the slot wants.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Config;

/// <summary>Every zombie is of a kind that can come, has a size, and wears only what exists.</summary>
public sealed class ZombiesCanBeDressed : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        Rows(Tables.configZombie, FaultOf).Concat(Rows(Tables.configZombieRegion, FaultOf));

    private static string? FaultOf(ZombieRecord zombie)
    {
        if (ZombieKinds.Of((ZombieModel)zombie.zombieType) == null)
        {
            return $"zombie {zombie.zombieId} is of the unknown kind {zombie.zombieType}";
        }

        if (zombie.localScale == Vector3.Zero)
        {
            return $"zombie {zombie.zombieId} has no size";
        }

        return FaultOf(zombie, zombie.hatId, EquipmentType.Hat) ?? FaultOf(zombie, zombie.shieldId, EquipmentType.Shield);
    }

    private static string? FaultOf(ZombieRecord zombie, ushort piece, EquipmentType wanted)
    {
        // A piece of 0 means that nothing is worn. Otherwise the id needs a row, the row must be
        // of the wanted type, so a shield in the hat's place fails, and its template must exist;
        // the path is asked for only once the row is known.
        bool isGood =
            piece == 0
            || (
                Tables.configEquipment.GetEquipmentItem(piece) is { } item
                && (EquipmentType)item.EquipmentType == wanted
                && Templates.Has(VUtil.GetEquipmentSourcePath(piece))
            );
        return isGood ? null : $"zombie {zombie.zombieId} wants the {wanted} {piece}, which does not exist";
    }
}
