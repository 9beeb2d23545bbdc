using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Flow;

/// <summary>The loading screen is gone, and so is the opening cutscene: the battle begins.</summary>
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
        hud?.ShowOpening();
        SoundManager.instance.BattleBegins();
        ShowGuiCooldown();
    }
}
