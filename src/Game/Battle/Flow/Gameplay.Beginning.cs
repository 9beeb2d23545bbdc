/*
 * Takes the battle through its opening steps in order, from scenery and zombies to HUD, sound and
 * cooldown.
 */
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Battle.Flow;

/// <summary>The loading screen is gone, and so is the opening cutscene: the battle begins.</summary>
public sealed partial class Gameplay
{
    public void BeginBattle()
    {
        // A challenge updates these objects even when UsePhysicObjects is false.
        if ((UsePhysicObjects || game.missiontype == MissionType.Challenge) && DynamicObjectManager.IsInstanceValid())
        {
            DynamicObjectManager.instance.UpdateObjectBehavior();
        }

        SpawnZombieImmediately();
        game.ResetPlayerPos();
        bool isStoryFirst = TutorialManager.instance.OpensBattle;
        // When the tutorial opens the battle, the HUD is hidden and its opening skipped; sound and
        // cooldown follow either way.
        hud?.VisibleAll(!isStoryFirst);
        if (!isStoryFirst)
        {
            hud?.ShowOpening();
        }

        SoundManager.instance.BattleBegins();
        ShowGuiCooldown();
    }
}
