/*
 * Adapts the HUD to matches against other players, in which the player is driven through
 * battlePlayer. StepFighter does nothing in other battles; in a match it shows the run button
 * while the fighter has something to run to, explains a refused run, and feeds the first match's
 * lesson. The button shares obSwitchDir with the turning of ordinary battles.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Pvp;

namespace SableFen.Game.Battle.Hud;

/// <summary>Battles against other players.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>Holds what a match marks in the scene, behind the numbers.</summary>
    internal SceneObject sceneMarks = null!;

    internal MatchLesson firstMatch = null!;

    private bool isChangeIconRunSprite;

    /// <summary>None in all other battles.</summary>
    private static BattlePlayer? fighter => player.battlePlayer;

    /// <summary>
    /// Outside a match there is no fighter and the call does nothing.
    /// </summary>
    public void PvPMoveLeft() => fighter?.MoveDirection(0);

    public void PvPMoveRight() => fighter?.MoveDirection(1);

    private void StepFighter()
    {
        if (!System.isInPvpBattle())
        {
            return;
        }

        bool canRun = fighter?.lookingObs != null;
        // Compared first, so ShowTurnButton runs only on a change.
        if (canRun != obSwitchDir.Active)
        {
            ShowTurnButton(canRun);
        }

        if (fighter is { } own && System.isGameStarted)
        {
            if (!canRun && Keyboard.WasPressed(Key.F) && TakesAim && !own.sm.IsCurrentState(BattlePlayer.STATE_RUN))
            {
                Ui.GuiManager.instance.Notify.Show(MatchLesson.WhyNotRun(own));
            }

            firstMatch.Follow(own);
        }

        // The run icon needs setting only once.
        if (!isChangeIconRunSprite)
        {
            isChangeIconRunSprite = true;
            directionObj.SpriteName = Art.Interface.Symbols.SpriteName("run");
        }
    }
}
