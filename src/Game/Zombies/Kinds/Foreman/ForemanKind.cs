/*
 * Describes the Foreman to the rest of the game as one fixed ZombieKind. Its prefab path is the
 * one ForemanTemplate.Build is registered under, so the two must change together.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A boss in armour that grows back.</summary>
internal static class ForemanKind
{
    public static readonly ZombieKind Kind = new("Foreman", ZombieModel.Chief, "Prefab/Zombie/Zombie_Chief", "z_chief")
    {
        NameId = 200323,
        IsBoss = true,
        CountsAsBossKill = true,
        Animations = AnimGlobalState.Chief,
        Blow = BlowMark.Heavy,
        Impact = ImpactMark.Heavy,
        PrepareArt = Foremen.Prepare,
        Preview = new(4f, "Foreman/Attack", "Foreman/Idle"),
    };
}
