using SableFen.Engine;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Floats over a cover that the player can run to, while nobody holds it.</summary>
public sealed class PVPMoveIcon : Component
{
    public SpriteRenderer moveicon = null!;
    public BattleObstacle? obstacle;

    /// <summary>Idle icons outlive the match, and must not keep its place.</summary>
    protected override void Disabled() => obstacle = null;

    protected override void FixedStep() => moveicon.On = obstacle is { hidingPlayer: null };
}
