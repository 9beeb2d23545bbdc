/*
 * Declares three battle places, each a scene class that hands its base one static Ground built
 * from its own plan; an overridden Furnish adds objects to the place.
 */
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

[Scene((int)SceneID.ChinaTown, "ChinaTown")]
public sealed class ChinaTownScene() : BattlePlace(ground)
{
    /// <summary>
    /// Static, so it is there before the base constructor takes it.
    /// </summary>
    private static readonly Ground ground = new(new LighthouseGallery());

    protected override void Furnish(SceneObject place) => PVPObstacleMng.Add(place);
}

[Scene((int)SceneID.ChinaTownView_2, "ChinaTownView_2")]
public sealed class ChinaTownSecondViewScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new GullTower());
}

[Scene((int)SceneID.ARMap01, "ARMap01")]
public sealed class ARScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new SailLoft());

    protected override void Furnish(SceneObject place)
    {
        new SceneObject(nameof(ARPlaneFinder), place).Add<ARPlaneFinder>();
        // Covers the first post's entries; the plan needs at least one post.
        SpawnSmoke.Build(place, ground.Plan.Posts[0]);
    }
}
