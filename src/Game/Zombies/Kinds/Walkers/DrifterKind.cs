/*
 * Holds the settings of the common walker as one fixed ZombieKind, whose prefab path has to equal
 * the one on WalkerTemplates.Homeless.
 */
using SableFen.Art.Characters;
using SableFen.Art.Equipment;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The common walker.</summary>
internal static class DrifterKind
{
    /// <summary>
    /// Hats wait until PrepareArt is called. Impact is set here, but not for the constable or the
    /// stoker.
    /// </summary>
    public static readonly ZombieKind Kind = new(
        "Drifter",
        ZombieModel.Homeless,
        "Prefab/Zombie/MaleZombieHigh_NoMecanim",
        "ZM_Cutoff"
    )
    {
        NameId = 1013,
        InAllModes = true,
        Entrance = Entrance.ScriptedArea,
        Animations = AnimGlobalState.Walk,
        CatchesFire = true,
        People = WalkerKind.Homeless,
        PrepareArt = () => Hats.Prepare(Hats.Souwesters),
        LooseLimbs = "Zombies/ZombiePartAsset/Homeless/Zombie_0001_",
        Impact = ImpactMark.Claw,
    };
}
