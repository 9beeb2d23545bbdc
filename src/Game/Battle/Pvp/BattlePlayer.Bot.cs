/*
 * Drives a bot through hiding, shooting and running; the state machine calls each handler with the
 * phase it is in. Behind cover the bot waits, evaluates the situation and lets Act choose a target
 * and switch state. ShootAI and RunAI both lead back to hiding, where the wait begins again. The
 * handlers share timer, focusPoint, shootTarget and hidingObs with the rest of the class.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using Phase = SableFen.Game.Core.StateMachine.Phase;

namespace SableFen.Game.Battle.Pvp;

/// <summary>What a bot does behind its cover, while it shoots, and on its way to another cover.</summary>
public sealed partial class BattlePlayer
{
    private const float Reached = 0.2f,
        OnMesh = 1f,
        WidestFocus = 4f;

    private void HideAI(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                anim.SetInteger("state", STATE_HIDE);
                // Faces over the cover, or keeps its heading when it holds none.
                quat = hidingObs?.Object.Rotation ?? quat;
                // Only the first decision after taking cover waits this long; later ones come
                // every BotTargetTime.
                timer = BotDelayTime;
                break;
            case Phase.Update:
                timer -= machine.deltaTime;
                if (timer <= 0f)
                {
                    EvaluateSitutation();
                    // Set before Act, so that a state entered there has the last word on the
                    // timer.
                    timer = BotTargetTime;
                    Act(machine, chooseStateAfterEvaluation());
                }

                break;
        }
    }

    private void Act(StateMachine machine, int state)
    {
        switch (state)
        {
            case STATE_HEAL:
                // No switch follows: the bot stays behind its cover and decides again when the
                // timer runs out.
                Heal();
                return;
            case STATE_SHOOT:
                // Takes the last valid index, 2 for three targets, so the list must not be empty
                // when this state is chosen.
                shootTarget = shootable[randomTargetIndex(shootable.Count - 1)];
                break;
            case STATE_GRENADE:
                shootTarget = throwable[randomTargetIndex(throwable.Count - 1)];
                break;
        }

        machine.SwitchState(state);
    }

    private void ShootAI(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                // Falls by one a second while the target can be shot, down to 0. A BotAccuracy of
                // 6 would be cut to 4 by the first such update.
                focusPoint = BotAccuracy;
                BeginShooting();
                break;
            case Phase.Update:
                UpdateAnimToCamDir();

                // Who ducks and rises again must be aimed at anew.
                focusPoint = StillShootable() ? Math.Clamp(focusPoint - machine.deltaTime, 0f, WidestFocus) : BotAccuracy;

                // Ends without a weapon or bullets, after a hit from behind, or when the target is
                // dead. A missing target gives null, which also differs from false.
                if (
                    currentWeapon is not { bullets: > 0 }
                    || gotShootFromBehind
                    || shootTarget?.sm.IsCurrentState(STATE_DEAD) != false
                )
                {
                    machine.SwitchState(STATE_HIDE);
                }

                break;
            case Phase.Exit:
                LowerAim();
                break;
        }
    }

    private void RunAI(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                SetOff();
                break;
            // While the agent is stopped nothing is checked, so the run cannot end before it has
            // begun.
            case Phase.Update when navAgent is { IsStopped: false } agent:
                FollowAgent();
                // Also ends when the agent has no path and none is being worked out; otherwise the
                // bot would wait for an arrival that cannot come.
                if (Vector3.Distance(position, agent.Destination) <= Reached || (!agent.PathPending && !agent.HasPath))
                {
                    machine.SwitchState(STATE_HIDE);
                }

                break;
            case Phase.Exit:
                navAgent?.IsStopped = true;
                // Left set, it would send the bot back to hiding at the first update of its next
                // shooting.
                gotShootFromBehind = false;
                ClaimBox(isNotify: false);
                break;
        }
    }

    /// <summary>The agent waits until the figure has begun to run.</summary>
    private void SetOff()
    {
        // The setter frees the old cover and claims the new one at once, so it counts as taken
        // during the run. If none is found, the bot keeps the one it has.
        hidingObs = Gameplay.instance.FindSafeObstacle(hidingObs) ?? hidingObs;
        if (navAgent is { } agent && hidingObs is { } goal)
        {
            if (Navigation.Nearest(goal.GetPlayerMovingRecord().position, OnMesh, out Vector3 ground))
            {
                agent.Destination = ground;
            }

            agent.Speed = MovingSpeed;
            agent.Acceleration = 10f;
            agent.AngularSpeed = 180f;
            agent.IsStopped = true;
        }

        anim.SetInteger("state", STATE_RUN);
    }
}
