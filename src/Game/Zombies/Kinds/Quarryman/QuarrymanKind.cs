/*
 * Describes the Quarryman as one ZombieKind value; its prefab name must match the Template
 * attribute in QuarrymanTemplate, and ZombieBoss1 stocks his stones from Throws.
 */
using SableFen.Art.Creatures;
using SableFen.Art.Thrown;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A boss who throws stones.</summary>
internal static class QuarrymanKind
{
    /// <summary>
    /// PrepareArt returns only when both preparations have ended; they run side by side, so neither
    /// may rely on the other.
    /// </summary>
    public static readonly ZombieKind Kind = new("Quarryman", ZombieModel.Rocky, "MaleZombieBoss1_NoMecanim", "Z_Boss")
    {
        NameId = 1018,
        Bundle = "Slum_V1_zombies",
        IsBoss = true,
        CountsAsBossKill = true,
        Animations = AnimGlobalState.Boss,
        Attacks = [AnimAttackType.LeftHandDown, AnimAttackType.LeftHandUp],
        Blow = BlowMark.Heavy,
        Impact = ImpactMark.Heavy,
        Throws = ThrownTemplates.Stone,
        PrepareArt = () => Parallel.Invoke(QuarrymanBody.Giant.Prepare, Missiles.Rock.Prepare),
        Preview = new(4.6f),
    };
}
