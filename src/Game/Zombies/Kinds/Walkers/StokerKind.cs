/*
 * Holds the settings of the stoker walker, whose prefab path has to equal the one on
 * WalkerTemplates.Machinist.
 */
using SableFen.Art.Characters;
using SableFen.Art.Equipment;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A walker from the engine sheds.</summary>
internal static class StokerKind
{
    /// <summary>
    /// The model is the same one that ZombieMachinist reports as its ZOMBIE_TYPE. Hats wait until
    /// PrepareArt is called.
    /// </summary>
    public static readonly ZombieKind Kind = new(
        "Stoker",
        ZombieModel.Machinist,
        "Prefab/Zombie/MaleZombieMachinist_NoMecanim",
        "ZM002_Cutoff"
    )
    {
        NameId = 5319,
        InAllModes = true,
        Entrance = Entrance.ScriptedArea,
        Animations = AnimGlobalState.Walk,
        CatchesFire = true,
        People = WalkerKind.Machinist,
        PrepareArt = () => Hats.Prepare(Hats.Stokers),
        LooseLimbs = "Zombies/ZombiePartAsset/Machinist/Zombie_0002_",
    };
}
