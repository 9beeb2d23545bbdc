/*
 * Describes the troll boss for the game, tying ZombieModel.Troll to its prefab, animations,
 * impacts and preview. TrollTemplate builds under the same prefab name, and Needs asks through
 * TrollRoutesNeed for a place with two clear routes.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Old Troll, a boss who charges along routes of his own.</summary>
internal static class TrollKind
{
    public static readonly ZombieKind Kind = new("Troll", ZombieModel.Troll, "Z_Troll", "Z_Troll")
    {
        NameId = 200319,
        Bundle = "Zombie_boss_troll",
        IsBoss = true,
        CountsAsBossKill = true,
        Entrance = Entrance.OwnRoute,
        Animations = AnimGlobalState.Troll,
        DropsGiftsToGround = true,
        FeelsGrenadeImpact = true,
        Blow = BlowMark.Crushing,
        Impact = ImpactMark.Heavy,
        Needs = new TrollRoutesNeed(),
        PrepareArt = Trolls.Body.Prepare,
        Preview = new(5f) { Middle = 1.8f },
    };
}
