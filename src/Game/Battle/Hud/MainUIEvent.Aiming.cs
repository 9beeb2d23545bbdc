using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Cutscenes;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Hud;

/// <summary>
/// Mouse and keys. The window holds the pointer only while the battle takes aim; whatever lies over the view frees it and
/// takes the keys from the battle, just as it would take a touch.
/// </summary>
public sealed partial class MainUIEvent
{
    private const float ZoomPerNotch = 0.1f;

    private static readonly (Key Key, Func<MainUIEvent, SceneObject> Button)[] keys =
    [
        (Key.R, hud => hud.btnReload),
        (Key.G, hud => hud.btnGrenades),
        (Key.H, hud => hud.btnAidKit),
        (Key.Q, hud => hud.btnChangeGun),
        (Key.Space, hud => hud.btnPow),
        (Key.F, hud => hud.obSwitchDir),
    ];

    /// <summary>Tab lets developers point at their buttons, and aim again.</summary>
    private bool pointsAtCheats;

    /// <summary>The player fights, and neither the menu nor an offer has stopped it.</summary>
    private bool IsInPlay =>
        System.gameCurState == GameState.GAME_STATE_ACTION_PHRASE
        && System.gameNextState == GameState.GAME_STATE_ACTION_PHRASE
        && IsBattleRunning
        && !System.isGamePaused
        && !System.isGameAskRevive
        && lastHit == eLastHit.None
        && !player.AlreadyDead();

    /// <summary>The view is free: nothing lies over it, and there is somebody to aim.</summary>
    private bool TakesAim => IsInPlay && !pointsAtCheats && GameWindow.HasFocus && CanTouch(FireButton);

    private SceneObject FireButton => btnFireAR.Active ? btnFireAR : btnFireBG;

    private static bool CanTouch(SceneObject button) => button.ActiveInScene && Touches.CanReach(button);

    private void StepAiming()
    {
        aim.Alpha = player.AlreadyDead() ? 0f : 1f;
        if (cheatPanel.Active && Keyboard.WasPressed(Key.Tab))
        {
            pointsAtCheats = !pointsAtCheats;
            ArmCheats();
        }

        bool takesAim = TakesAim;
        if (takesAim != Pointer.IsCaptured)
        {
            Pointer.IsCaptured = takesAim;
            if (!takesAim && isFireBtnHovered)
            {
                OnFireBtnPressEvent(false);
            }

            return;
        }

        if (!takesAim)
        {
            return;
        }

        if (Pointer.WasPressed() || Pointer.WasReleased())
        {
            FireButton.Send(nameof(FireBtnEvent.OnPress), Pointer.IsDown());
        }

        if (Pointer.WasPressed(PointerButton.Right))
        {
            BtnZoom();
        }

        if (sniperZoom.Active && Pointer.Wheel != 0f)
        {
            sendSlider.Value += Pointer.Wheel * ZoomPerNotch;
        }
    }

    /// <summary>A key presses its button, if a finger could. As a click still fires, this holds while the pointer is free, too.</summary>
    private void StepKeys()
    {
        foreach ((Key key, Func<MainUIEvent, SceneObject> button) in keys)
        {
            if (Keyboard.WasPressed(key) && IsInPlay && CanTouch(button(this)))
            {
                button(this).Send("OnClick");
            }
        }
    }

    private void LetGo()
    {
        Pointer.IsCaptured = false;
        if (isFireBtnHovered && VSystem.IsInstanceValid() && System.player != null)
        {
            OnFireBtnPressEvent(false);
        }
    }

    /// <summary>The back key, when no open screen wants it.</summary>
    private void OnBackKey()
    {
        if (System.gameCurState != GameState.GAME_STATE_ACTION_PHRASE || CutSceneManager.isPlayingCutScene)
        {
            return;
        }

        if (Tutorial.VTutorialManager.IsAnyActive)
        {
            System.RefuseToLeaveStory();
        }
        else if (IsBattleRunning && !System.isGameAskRevive && CanTouch(FireButton))
        {
            SoundManager.instance.BackKey();
            IGMBtnOnClick();
        }
    }
}
