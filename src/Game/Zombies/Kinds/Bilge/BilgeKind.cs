/*
 * Describes the bilge as one ZombieKind entry, whose prefab path must stay equal to the one in the
 * Template attribute of BilgeTemplate, since that path is what ties these settings to the body
 * built there.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Spits from afar and bursts among his own.</summary>
internal static class BilgeKind
{
    public static readonly ZombieKind Kind = new(
        "Bilge",
        ZombieModel.Venom,
        "Prefab/Zombie/MaleZombieVenom_NoMecanim",
        "ZM003_Cutoff"
    )
    {
        NameId = 1020,
        InAllModes = true,
        Entrance = Entrance.ScriptedArea,
        Animations = AnimGlobalState.Walk,
        CatchesFire = true,
        Bursts = true,
        RagdollMass = 30f,
        Blow = BlowMark.Impact,
        Impact = ImpactMark.OrangeSplash,
        Throws = ThrownTemplates.VenomClot,
        PrepareArt = Bilges.Prepare,
        Preview = new(2.5f, "Throw", "Idle"),
    };
}
