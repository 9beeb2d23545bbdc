using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tutorial;

/// <summary>Takes the view from the player and zooms in on the person to protect; a second node zooms out and gives it back.</summary>
public sealed class INodeHelpLucy : INode
{
    /// <summary>Degrees a second, and the narrowest view.</summary>
    private const float timeZoom = 40f,
        maxZoom = 11f;
    private const float defaultFOV = PlayerTemplate.SceneView;

    /// <summary>Of the turn towards her, per second.</summary>
    private const float TurnRate = 12f;

    /// <summary>Metres above the ground. She is shown above the talk panel, which takes the lower third of the view.</summary>
    private const float LooksAt = 0.55f;

    public float timeWaitFindLucy = 0.3f;
    public STATE _state = STATE.FIND_LUCY;

    public enum STATE
    {
        HIDE_ALL_CONTROL,
        WAIT_TIME,
        FIND_LUCY,
        ZOOM_TO_LUCY,
        END_ZOOM,
        ZOOM_OUT_LUCY,
        SHOW_ALL_CONTROL,
        END_STEP,
    }

    /// <summary>For a story that ends while the view is zoomed in.</summary>
    public static void RestoreView()
    {
        if (VSystem.instance.player is { } player)
        {
            player.mainCamera.FieldOfView = defaultFOV;
            ShowControls(player, true);
        }
    }

    public override void Active(ConfigStoryLine table)
    {
        Stories.isLockAllControlGamePlay = true;
        base.Active(table);
    }

    protected override void Step()
    {
        if (!isActive || VSystem.instance.player is not { } player)
        {
            return;
        }

        switch (_state)
        {
            case STATE.HIDE_ALL_CONTROL:
                ShowControls(player, false);
                _state = STATE.WAIT_TIME;
                break;
            case STATE.WAIT_TIME:
                timeWaitFindLucy -= Clock.Delta;
                _state = timeWaitFindLucy > 0f ? _state : STATE.ZOOM_TO_LUCY;
                break;
            case STATE.FIND_LUCY:
                LookAtVictim(player);
                break;
            case STATE.ZOOM_TO_LUCY:
                _state = Zoom(player, maxZoom) ? STATE.END_ZOOM : _state;
                break;
            case STATE.ZOOM_OUT_LUCY:
                _state = Zoom(player, defaultFOV) ? STATE.SHOW_ALL_CONTROL : _state;
                break;
            case STATE.SHOW_ALL_CONTROL:
                ShowControls(player, true);
                player.SetPlayerRotation(Angles.ToRotation(0f, player.PlayerRotationDefaltY)); // He is told to fire next: not at her.
                _state = STATE.END_STEP;
                break;
            default:
                Stories.isLockAllControlGamePlay = _state == STATE.END_ZOOM;
                End(false);
                break;
        }
    }

    /// <summary>Neither is switched off: the gun's animations and the HUD's timers go on.</summary>
    private static void ShowControls(PlayerController player, bool shown)
    {
        MainUIEvent.Instance?.VisibleAll(shown);
        if (shown)
        {
            MainUIEvent.Instance?.ShowOpening();
        }

        player.gun.HandsCamera?.On = shown;
    }

    /// <summary>True once the view is that wide.</summary>
    private static bool Zoom(PlayerController player, float goal)
    {
        LookAtVictim(player);
        float left = goal - player.mainCamera.FieldOfView,
            step = timeZoom * Clock.Delta;
        player.mainCamera.FieldOfView += Math.Clamp(left, -step, step);
        return MathF.Abs(left) <= step;
    }

    private static void LookAtVictim(PlayerController player)
    {
        if (Gameplay.instance.victims.OrNone() is { } victim)
        {
            player.SetPlayerRotation(
                Angles.LookRotation(victim.Object.Position + Vector3.UnitY * LooksAt - player.mainCamera.Object.Position)
            );
            player.Object.Rotation = Quaternion.Slerp(
                player.Object.Rotation,
                player.destinationRot,
                MathF.Min(1f, TurnRate * Clock.Delta)
            );
        }
    }
}
