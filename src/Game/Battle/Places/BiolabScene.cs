/*
 * Binds the Biolab scene number to a BattlePlace on one shared static Ground.
 */
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

[Scene((int)SceneID.Biolab, "Biolab")]
public sealed class BiolabScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new Biolab());
}
