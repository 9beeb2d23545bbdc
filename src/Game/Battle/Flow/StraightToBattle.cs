using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Flow;

/// <summary>Begins the game in one battle, past the logos, the menu and the map: for whoever works on battles.</summary>
public sealed class StraightToBattle : Component
{
    private int battle;
    private bool playsItself;

    /// <summary>In place of <see cref="InitGame.Begin"/>. A battle that plays itself also answers the loading screen.</summary>
    public static void Begin(int battle, bool playsItself = false)
    {
        InitGame.Begin();
        new SceneObject(nameof(StraightToBattle)) { SurvivesScenes = true }.Add<StraightToBattle>(made =>
        {
            made.battle = battle;
            made.playsItself = playsItself;
        });
    }

    protected override void Step()
    {
        if (VSystem.instance is not { gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME } system)
        {
            return;
        }

        Find.Named("Logos(Clone)")?.Destroy();
        system.isGameLogoShowing = false;
        system.isClickPlay = true;
        system.EnterGameTrigger();
        system.CallEnterGameTrigger();
        system.autoPlay.isAutoPlayBattle = system.autoPlay.isAutoProcessMission = playsItself;
        system.EnterRegionBattle(battle);
        Object.Destroy();
    }
}
