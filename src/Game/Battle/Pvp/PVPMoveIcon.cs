using SableFen.Engine;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Floats over a cover that the player can run to, while nobody holds it.</summary>
public sealed class PVPMoveIcon : Component
{
    public SpriteRenderer moveicon = null!;
    public BattleObstacle obstacle = null!;

    protected override void FixedStep() => moveicon.On = obstacle.hidingPlayer == null;
}
