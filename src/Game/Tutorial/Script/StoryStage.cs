using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>What is in front of the player. Each property is that screen's object, or none while something else is.</summary>
public static class StoryStage
{
    /// <summary>In the menus, with no loading under way and no dialog that waits for an answer.</summary>
    public static bool IsAtRest => IsInMenus && Front is null or { Layer: ScreenLayer.Page };

    public static SceneObject? Anywhere => TutorialManager.instance.Object;

    public static SceneObject? Menus => IsAtRest ? Anywhere : null;

    /// <summary>From a battle's launch until the map is back.</summary>
    public static SceneObject? Away => IsInMenus ? null : Anywhere;

    public static SceneObject? Map => IsInMenus && Front == null ? Gui.bigMap.Object : null;

    /// <summary>The map as soon as it is loaded, for a step that leaves it at once: it need not fade in for that.</summary>
    public static SceneObject? LoadedMap => IsLoaded && Front == null ? Gui.bigMap.Object : null;

    public static SceneObject? Battle =>
        Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true } && Front == null
            ? MainUIEvent.Instance?.Object
            : null;

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    private static bool IsInMenus => IsLoaded && ControlMap2D.MayClick && TransitionManager.instance?.IsIdle != false;

    private static bool IsLoaded =>
        Game.gameCurState == GameState.GAME_STATE_MAP
        && StartBattleNotification.CanLaunch
        && TransitionManager.instance?.IsBusy != true
        && !Gui.lockAllControl;

    /// <summary>The page or dialog that takes the clicks.</summary>
    private static GameScreen? Front
    {
        get
        {
            GameScreen? front = null;
            IReadOnlyList<GameScreen> open = Gui.Screens.Open;
            for (int i = 0; i < open.Count; i++)
            {
                if (open[i].Layer is > ScreenLayer.Base and < ScreenLayer.Tutorial && !(open[i].Layer < front?.Layer))
                {
                    front = open[i];
                }
            }

            return front;
        }
    }

    public static SceneObject? Of<T>()
        where T : GameScreen => IsInMenus ? (Front as T)?.Object : null;
}
