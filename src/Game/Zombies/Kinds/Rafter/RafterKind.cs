/*
 * Describes the ceiling crawler purely as data: its model, entrance, needs, hit marks, art and
 * preview, gathered in one shared ZombieKind.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Needs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Crawls over the ceiling.</summary>
internal static class RafterKind
{
    /// <summary>
    /// The prefab path must equal the one in the Template attribute on RafterTemplate.Build, since
    /// this string is what ties them together.
    /// </summary>
    public static readonly ZombieKind Kind = new(
        "Rafter",
        ZombieModel.CrawlCeiling,
        "Prefab/Zombie/MaleZombieCrawl_NoMecanim",
        "Zombie_0006_Mesh"
    )
    {
        NameId = 1015,
        Entrance = Entrance.CeilingRoute,
        Needs = new CeilingNeed(),
        Animations = AnimGlobalState.CrawlCeiling,
        CatchesFire = true,
        FallsToEverySkill = true,
        Blow = BlowMark.FromAbove,
        Impact = ImpactMark.Claw,
        DropsGiftsToGround = true,
        PrepareArt = Rafters.Prepare,
        Preview = new(2.7f, "Rafter/Strike", "Rafter/Idle") { Hangs = true, Middle = -1.32f },
    };
}
