/*
 * Ties the Prison scene number to a BattlePlace over a single static Ground.
 */
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

[Scene((int)SceneID.Prison, "Prison")]
public sealed class PrisonScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new Prison());
}
