/*
 * Opens the Harbour scene on one shared static Ground, and has PVPObstacleMng add its obstacles
 * when the place is furnished.
 */
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

[Scene((int)SceneID.Harbour, "Harbour")]
public sealed class HarbourScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new Harbour());

    protected override void Furnish(SceneObject place) => PVPObstacleMng.Add(place);
}
