/*
 * Describes the toad for the game: one record ties ZombieModel.Toad to its prefab path,
 * animations, sounds of impact and preview. ToadTemplate builds under the same path string, so the
 * two must change together.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Fen Toad hops up and bursts.</summary>
internal static class ToadKind
{
    public static readonly ZombieKind Kind = new("Toad", ZombieModel.Toad, "Prefab/Zombie/Z_Toad", "Z_Toad")
    {
        NameId = 5337,
        InAllModes = true,
        Animations = AnimGlobalState.Toad,
        Attacks = [AnimAttackType.Head],
        Bursts = true,
        Blow = BlowMark.Impact,
        Impact = ImpactMark.Slime,
        PrepareArt = Toads.Prepare,
        Preview = new(1.7f, "Toad/Butt", "Toad/Idle") { Middle = 0.4f },
    };
}
