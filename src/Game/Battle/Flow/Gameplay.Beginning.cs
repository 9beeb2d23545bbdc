using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Flow;

/// <summary>The loading screen is gone, and so is the opening film: the battle begins.</summary>
public sealed partial class Gameplay
{
    public void BeginBattle()
    {
        if ((UsePhysicObjects || game.missiontype == MissionType.Challenge) && DynamicObjectManager.IsInstanceValid())
        {
            DynamicObjectManager.instance.UpdateObjectBehavior();
        }

        SpawnZombieImmediately();
        game.ResetPlayerPos();
        hud?.VisibleAll(true);
        ShowGuiCooldown();
    }
}
