using System.Numerics;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using Phase = SableFen.Game.Core.StateMachine.Phase;

namespace SableFen.Game.Battle.Pvp;

/// <summary>The player's fighter does what the HUD's buttons and the camera say.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Places of the camera from the fighter's eyes: right, up and back. Close over the shoulder to aim, with the gun beside
    /// the middle of the view, and further off otherwise.</summary>
    public Vector3 zoomOut = new(0.5f, 0f, 3f),
        zoomIn = new(0.45f, 0.05f, 0.9f);

    /// <summary>Where the camera is going.</summary>
    public Vector3 camLocal;

    /// <summary>Speed of a fighter's agent. Its acceleration keeps him from ever reaching it.</summary>
    public float MovingSpeed = 40f;

    /// <summary>Bots do not see the player until he first leaves his hiding place.</summary>
    public bool inShadow { get; set; }

    /// <summary>The player has asked for it while the fighter had his hands full. He hides first.</summary>
    private Action? next;

    private static bool IsFiring => MainUIEvent.Instance is { isFireBtnPressed: true };

    /// <summary>To the cover that the player looks at. Who is up or busy hides first.</summary>
    /// <param name="d">Unused: the view decides.</param>
    public void MoveDirection(int d)
    {
        next = sm.cur_state is STATE_SHOOT or STATE_RELOAD or STATE_GRENADE ? () => MoveDirection(d) : null;
        if (sm.IsCurrentState(STATE_HIDE) && lookingObs is { } goal && controller is { } player)
        {
            hidingObs = goal;
            lookingObs = null;
            player.MoveToNewPosition(goal.GetPlayerMovingRecord(), MovingSpeed);
        }
    }

    /// <summary>The player's walk is over.</summary>
    public void OnPlayerReached()
    {
        if (sm.IsCurrentState(STATE_RUN))
        {
            sm.SwitchState(STATE_HIDE);
        }
    }

    private void Hide(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                anim.SetInteger("state", STATE_HIDE);
                if (hidingObs is { } cover)
                {
                    controller!.setStandingPosition(cover.Object.Position);
                    quat = cover.Object.Rotation;
                }

                break;
            case Phase.Update:
                position = controller!.getStandingPosition();
                CheckLookingObstacle();
                if (next is { } wish)
                {
                    next = null;
                    wish();
                }
                else if (IsFiring)
                {
                    machine.SwitchState(STATE_SHOOT);
                }

                break;
            case Phase.Exit:
                inShadow = false;
                break;
        }
    }

    private void Shoot(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                camLocal = zoomIn;
                BeginShooting();
                break;
            case Phase.Update:
                position = controller!.getStandingPosition();
                CheckLookingObstacle();
                UpdateAnimToCamDir();
                if (currentWeapon is not { bullets: > 0 })
                {
                    machine.SwitchState(STATE_RELOAD);
                }
                else if (!IsFiring || next != null)
                {
                    machine.SwitchState(STATE_HIDE);
                }

                break;
            case Phase.Exit:
                camLocal = zoomOut;
                LowerAim();
                break;
        }
    }

    private void Run(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                anim.SetInteger("state", STATE_RUN);
                camLocal = zoomOut;
                break;
            case Phase.Update:
                FollowAgent();
                break;
            case Phase.Exit:
                ClaimBox(isNotify: true);
                break;
        }
    }

    /// <summary>The clip's pace is the gun's, in shots a second.</summary>
    private void BeginShooting()
    {
        anim.SetInteger("state", STATE_SHOOT);
        if (currentWeapon is { rec.fireRate: > 0 and var pause })
        {
            anim.SetFloat("fireRate", 1000f / pause);
        }
    }

    private void FollowAgent()
    {
        if (navAgent is { } agent)
        {
            position = agent.Object.Position;
            quat = agent.Object.Rotation;
        }
    }

    /// <summary>Who falls on the way gets nothing, nor who is still running when the match ends.</summary>
    private void ClaimBox(bool isNotify)
    {
        if (Hp > 0 && !game.isGameEnded && hidingObs is { isBattleBoxVisible: true } cover)
        {
            cover.battleBox.OnPlayerClaimBox(this, isClaimRewards: true, isNotify);
        }
    }
}
