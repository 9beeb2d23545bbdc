/*
 * Describes the bat as one ZombieKind entry, whose prefab path must stay equal to the one in the
 * Template attribute of BatTemplate, and whose flight route entrance suits ZombieDesmodus, which
 * needs a route as soon as it enters.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Needs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Bell Bat flies in along a route and circles the player.</summary>
internal static class BatKind
{
    public static readonly ZombieKind Kind = new("Bat", ZombieModel.Desmodus, "Prefab/Zombie/Z_Desmodus", "Zombie_0006_Mesh")
    {
        NameId = 5320,
        InAllModes = true,
        Entrance = Entrance.FlightRoute,
        Needs = new FlightRouteNeed(),
        Animations = AnimGlobalState.Desmodus,
        FallsToEverySkill = true,
        DropsGiftsToGround = true,
        Voice = new ZombieVoice(EffectID.Bat_Appear, EffectID.Bat_Attack, EffectID.Bat_Behit, EffectID.Bat_Death),
        PrepareArt = Bats.Prepare,
        Preview = new(2.1f, "Bat/Bite", "Bat/Hover") { Middle = 0f },
    };
}
