/*
 * Describes the queen as one ZombieKind value: a boss who enters in an open area, depends on a
 * QueenRootNeed, and has her art prepared by Queens.Prepare.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Mire Queen, a boss who hangs from her root.</summary>
internal static class QueenKind
{
    public static readonly ZombieKind Kind = new("Queen", ZombieModel.Queen, "Prefab/Zombie/Zombie_Queen", "z_queen")
    {
        NameId = 200324,
        IsBoss = true,
        Entrance = Entrance.OpenArea,
        Animations = AnimGlobalState.Queen,
        Blow = BlowMark.Heavy,
        Impact = ImpactMark.Heavy,
        Needs = new QueenRootNeed(),
        PrepareArt = Queens.Prepare,
        Preview = new(5.2f),
    };
}
