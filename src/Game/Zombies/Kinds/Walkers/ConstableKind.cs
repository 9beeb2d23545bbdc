/*
 * Holds the settings of the constable walker; its prefab path equals the one on
 * WalkerTemplates.Policeman, so the two must change together.
 */
using SableFen.Art.Characters;
using SableFen.Art.Equipment;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A broad walker, often behind a shield.</summary>
internal static class ConstableKind
{
    public static readonly ZombieKind Kind = new(
        "Constable",
        ZombieModel.Policeman,
        "Prefab/Zombie/ZombiePoliceman_NoMecanim",
        "Z_M_04_Cutoff"
    )
    {
        NameId = 10316,
        InAllModes = true,
        Entrance = Entrance.ScriptedArea,
        Animations = AnimGlobalState.Walk,
        CatchesFire = true,
        WithstandsBursts = true,
        People = WalkerKind.Policeman,
        PrepareArt = () =>
        {
            // Runs when PrepareArt is called, not when Kind is built, so loading this class
            // prepares no hats or shields.
            Hats.Prepare(Hats.Constables);
            ShieldDesign.Prepare();
        },
        LooseLimbs = "Zombies/ZombiePartAsset/Policeman/Zombie_0002_",
    };
}
