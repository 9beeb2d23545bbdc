/*
 * Describes the hound to the rest of the game as one read-only ZombieKind value, with no logic of
 * its own. The prefab string has to equal the one in the Template attribute on
 * HoundTemplate.Build.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Runs and bites.</summary>
internal static class HoundKind
{
    public static readonly ZombieKind Kind = new(
        "Hound",
        ZombieModel.Dog,
        "Prefab/Zombie/MaleZombieDog_NoMecanim",
        "Z_Dog00_00_Idle"
    )
    {
        NameId = 1016,
        InAllModes = true,
        Animations = AnimGlobalState.Dog,
        Attacks = [AnimAttackType.Head],
        FallsToEverySkill = true,
        Blow = BlowMark.FromBelow,
        PrepareArt = Hounds.Prepare,
        Preview = new(1.7f, "Hound/Leap", "Hound/Idle") { Middle = 0.55f },
    };
}
