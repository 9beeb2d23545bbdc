/*
 * Describes the drowned as a kind of zombie that bursts; its prefab path is the one under which
 * DrownedTemplate offers the body, so the two must agree.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Walks up and bursts.</summary>
internal static class DrownedKind
{
    public static readonly ZombieKind Kind = new("Drowned", ZombieModel.Boomer, "Prefab/Zombie/Z_Bombmer", "Z_Bombmer")
    {
        NameId = 172,
        InAllModes = true,
        Animations = AnimGlobalState.Boomer,
        Attacks = [AnimAttackType.Head],
        Bursts = true,
        Blow = BlowMark.Impact,
        Impact = ImpactMark.GreenSplash,
        PrepareArt = Drowned.Prepare,
        Preview = new(2.5f, "Drowned/Hit", "Drowned/Idle"),
    };
}
