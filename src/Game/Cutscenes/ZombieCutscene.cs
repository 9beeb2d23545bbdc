/*
 * Plays one CutSceneAction on a zombie's body. Init must come first, as it stores the action and
 * adds the clips that the rest uses. Action then starts separate timers for the appearance, the
 * strike, the sounds and the end. Appear poses the body and may set it moving, while Strike
 * carries out the effect of the action's type.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Cutscenes;

/// <summary>A zombie's body that only acts: it has no health, belongs to no pool, and is gone when the intro ends.</summary>
public sealed class ZombieCutscene : Component
{
    private const float Push = 1500f,
        VenomSeconds = 1.25f;

    private CutSceneAction _action = null!;
    private ClipPlayer clips = null!;

    public void Init(CutSceneAction action)
    {
        _action = action;
        // A body without ZombieBase is left as it is. For one that has it, the config must hold a
        // row of its type, or First throws.
        if (Object.Get<ZombieBase>() is { } body)
        {
            body.DressForPreview(
                VSystem.instance.GetConfigZombie().records.First(row => row.zombieType == (int)body.ZOMBIE_TYPE)
            );
        }

        clips = Object.GetOrAdd<ClipPlayer>();
        clips.Add(action.Anim.WithoutEvents(), "Action").Wrap = action.isLoopAnim ? WrapMode.Loop : WrapMode.Clamp;
        if (action.Idle != null)
        {
            clips.Add(action.Idle.WithoutEvents(), "Idle").Wrap = WrapMode.Loop;
            clips.Play("Idle");
        }
    }

    /// <summary>The intro begins.</summary>
    public void Action()
    {
        if (_action.StartTime <= 0f)
        {
            Appear();
        }
        else
        {
            StartRoutine(VUtil.Delay(_action.StartTime, Appear));
        }

        // Counted from the intro's start and not from Appear, hence the sum. The end below is
        // counted the same way, without adding StartTime.
        StartRoutine(VUtil.Delay(_action.StartTime + _action.StartActionTime, Strike));
        Array.ForEach(_action.Sounds, sound => StartRoutine(sound.Play(_action.StartTime)));
        StartRoutine(VUtil.Delay(_action.EndTime, () => Object.Active = false));
    }

    private static void ShakeView() => VSystem.instance.player?.cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.BossLeft);

    private void Appear()
    {
        Object.SetPose(_action.Object.Position, _action.Object.Rotation);
        clips.Play("Action");
        if (_action.MoveType == CutSceneAction.eMoveType.MoveOnPath)
        {
            Object.Add<MovingOnVRoute>(mover => (mover.Route, mover.Speed) = (_action.Route!, _action.Speed));
        }
    }

    private void Strike()
    {
        // A type with no case here does nothing, though its timer still runs.
        switch (_action.ActionType)
        {
            case CutSceneAction.eActionType.AttackWindow:
                // This type needs an ActionObject with a Body, and a ForceDir. The body must stop
                // being kinematic first, since a kinematic one does not answer to forces.
                Body struck = _action.ActionObject!.Get<Body>()!;
                struck.IsKinematic = false;
                struck.AddForce(_action.ForceDir!.Forward * Push, _action.ForceDir.Position);
                break;
            case CutSceneAction.eActionType.Poison:
                MainUIEvent.Instance?.BehitVenom(VenomSeconds);
                ShakeView();
                break;
            case CutSceneAction.eActionType.Attack:
                ShakeView();
                break;
        }
    }
}
