using SableFen.Engine;
using SableFen.Game.Battle.Flow;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Hides its object in battles that begin at one of these stand points: it would stand in the way there.</summary>
public sealed class CustomByPlayerPos : Component
{
    public int[] DeactivePos = [];

    protected override void Started() => TryOnce();

    protected override void Step() => TryOnce();

    private void TryOnce()
    {
        if (!On || !Gameplay.IsInstanceValid() || Gameplay.instance.currBattle is not { } battle)
        {
            return;
        }

        On = false;
        if (DeactivePos?.Contains(battle.PlayerPos) == true)
        {
            Object.Active = false;
        }
    }
}
