/*
 * Listens for the end of scene loading if the step is 1 or less, then switches its own object off.
 * Only step 1 exactly, on the map at first play, leads into the battle.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tutorial;

/// <summary>Sends a player who stands at the step tutorial's beginning from the map into its battle.</summary>
public sealed class VCutsceneManager : Component
{
    protected override void Started()
    {
        if (VSystem.instance.userData.tutorialStep <= 1)
        {
            ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneEnd), LoadingSceneEnd);
        }

        Object.Active = false;
    }

    private void LoadingSceneEnd()
    {
        VSystem game = VSystem.instance;
        // From level 2 on the tutorial counts as done, and the check below reads the step set
        // here.
        if (game.level >= 2)
        {
            game.userData.tutorialStep = ConfigManager.instance.configTutorial.GetEndTuto();
        }

        if (game is { curSceneID: SceneID.Map, isShowFirstPlay: true, userData.tutorialStep: 1 })
        {
            game.curMissionSelect = game.GetIDBattleTutorial();
            game.gameNextState = GameState.GAME_STATE_LOADING_SENCE;
            Object.DestroyNow();
        }
    }
}
