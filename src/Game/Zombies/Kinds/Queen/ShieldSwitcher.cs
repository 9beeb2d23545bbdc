/*
 * Takes a shield round a loop of four states in one state machine: idle, opening, open, closing,
 * and idle again. OnBulletHit starts the loop, StateIdle swaps sphere and shield, and Pass times
 * the other three states and sets the shield's width. A full round lasts 0.5 + 4 + 0.5 = 5
 * seconds.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using static SableFen.Game.Core.StateMachine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A shot at its sphere raises a shield for some seconds. The sphere is gone until the shield has closed again.</summary>
public sealed class ShieldSwitcher : Component
{
    private const int Idle = 0,
        FadeIn = 1,
        Shield = 2,
        FadeOut = 3;

    private const float FADE_TIME = 0.5f,
        SHIELD_TIME = 4f;

    /// <summary>A collider of no width has no inverse transform.</summary>
    private const float Narrowest = 0.001f;

    public SceneObject shield = null!,
        sphere = null!;

    public Collider sphereCol = null!;

    private readonly StateMachine sm;
    private float timer;

    public ShieldSwitcher()
    {
        sm = new StateMachine(this);
        sm.RegisterState(Idle, StateIdle);
        sm.RegisterState(FadeIn, (_, phase) => Pass(phase, FADE_TIME, Shield, from: 0f, to: 1f));
        sm.RegisterState(Shield, (_, phase) => Pass(phase, SHIELD_TIME, FadeOut, from: 1f, to: 1f));
        sm.RegisterState(FadeOut, (_, phase) => Pass(phase, FADE_TIME, Idle, from: 1f, to: 0f));
    }

    public void OnBulletHit(BulletHitEvent e)
    {
        // Hits in the other states are ignored, so a raised shield cannot be prolonged.
        if (sm.IsCurrentState(Idle))
        {
            SoundManager.instance.PlayAt(Object.Position, "Sound/Bosses/QueenWard", size: Hearing.Giant);
            sm.SwitchState(FadeIn);
        }
    }

    protected override void Started() => sm.SwitchState(Idle);

    protected override void Step() => sm.Update(Clock.Delta);

    private void StateIdle(StateMachine machine, Phase phase)
    {
        // Both swaps are made here, on entering and on leaving, so the shield stays active through
        // all three timed states.
        if (phase != Phase.Update)
        {
            sphere.Active = sphereCol.On = phase == Phase.Enter;
            shield.Active = phase == Phase.Exit;
        }
    }

    /// <summary>A timed state in which the shield goes from one width to another.</summary>
    private void Pass(Phase phase, float seconds, int next, float from, float to)
    {
        if (phase == Phase.Exit)
        {
            return;
        }

        timer = phase == Phase.Enter ? 0f : timer + sm.deltaTime;
        // The easing is applied to the width and not to the time, so closing retraces the opening
        // backwards. The Min keeps a long last frame from overshooting.
        float width = VUtil.easeOutQuad(float.Lerp(from, to, MathF.Min(1f, timer / seconds)), 0f, 1f, 1f);
        shield.LocalScale = new Vector3(MathF.Max(width, Narrowest), 1f, 1f);
        if (timer >= seconds)
        {
            sm.SwitchState(next);
        }
    }
}
