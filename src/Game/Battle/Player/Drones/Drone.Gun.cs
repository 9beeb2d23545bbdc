/*
 * Runs the drone's gun as three states: idle until there is a target, attack for one burst, and
 * cooldown when the clip is empty. Attack goes back to idle after a full burst, so the next one
 * begins only if a target is still set. The target and the head's position come from the rest of
 * the class, and the gun clears the target when the head is gone or a cooldown begins. Aim both
 * tilts the gun and decides whether a shot may go.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Player;

/// <summary>The drone's gun: bursts until the clip is empty, then a smoking pause.</summary>
public sealed partial class Drone
{
    /// <summary>Seconds between two shots.</summary>
    private const float FireSpeed = 0.3f;
    private const int ShotSound = 3040;

    /// <summary>The turning gun, and its muzzle.</summary>
    internal SceneObject gun = null!,
        gunOb = null!;
    internal ParticleSystem flash = null!,
        smoke = null!;

    /// <summary>
    /// Shared by two states: time since the last shot while attacking, time spent waiting while
    /// cooling down. Each sets it to zero on entering.
    /// </summary>
    private float timerGun;
    private int shootingCount;

    public int damage { get; private set; }

    public int bullets { get; private set; }

    public bool IsCoolingDown => smGun.IsCurrentState(STATE_COOLDOWN);

    /// <summary>
    /// A vector without length counts as no angle at all. The clamp is needed because rounding can
    /// push the product just past 1, where Acos gives NaN.
    /// </summary>
    private static float Degrees(Vector3 a, Vector3 b) =>
        a == Vector3.Zero || b == Vector3.Zero
            ? 0f
            : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(Unit(a), Unit(b)), -1f, 1f)));

    private void StateGunIdle(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Update && target != null)
        {
            smGun.SwitchState(STATE_ATTACK);
        }
    }

    /// <summary>A burst is fired to its end, at nothing when the target has fallen.</summary>
    private void StateAttack(StateMachine machine, StateMachine.Phase phase)
    {
        // Entering and leaving both clear the burst, so a new one counts from zero and waits a
        // full FireSpeed before its first shot.
        if (phase != StateMachine.Phase.Update)
        {
            (shootingCount, timerGun) = (0, 0f);
            return;
        }

        timerGun += machine.deltaTime;
        Vector3? head = Head;
        // Forgotten here, so that idle does not start another burst at a body that has fallen.
        target = head == null ? null : target;
        // Aim runs every frame, also between shots, to keep the gun turning. The timer runs on
        // while the aim is off, so a shot that is overdue goes as soon as the head is in the cone.
        if ((head != null && !Aim(head.Value)) || timerGun < FireSpeed)
        {
            return;
        }

        timerGun = 0f;
        bullets--;
        shootingCount++;
        // Without a head the round is still spent and counted, but there is no hit, flash or
        // sound.
        if (head != null)
        {
            MainUIEvent.Instance?.FireDoneEventByOther(gunOb, head.Value, damage, (int)GunType.Normal);
            flash.Emit(1);
            SoundManager.instance.GunShoot(ShotSound, 0.3f, gunOb.Position);
        }

        if (bullets < 1 || shootingCount >= config.bulletsPerMove)
        {
            // An empty clip goes before a finished burst: if the last round also ends the burst,
            // the gun cools down.
            smGun.SwitchState(bullets < 1 ? STATE_COOLDOWN : STATE_IDLE);
        }
    }

    /// <summary>The gun only tilts, and hardly upwards; the hull does the turning. Whether the head is in reach and in the cone.</summary>
    private bool Aim(Vector3 head)
    {
        Vector3 way = look_dir = head - gunOb.Position;
        if (Degrees(Object.Forward, way) < 40f)
        {
            // Takes the sideways part out of the direction, which leaves only the tilt.
            Vector3 wanted = Unit(way - gun.Right * Vector3.Dot(way, gun.Right));
            Vector3 ahead = Vector3.Lerp(gun.Forward, wanted, MathF.Min(1f, Clock.Delta * Turning));
            // Measured from the hull's up, so the gun may rise at most 6 degrees above the hull's
            // level; a step beyond that is dropped and the gun stays as it was.
            if (Degrees(ahead, Object.Up) >= 84f)
            {
                // Set in the hull's own space with no sideways part, so small errors cannot add up
                // to a turn.
                gun.LocalRotation = Angles.LookRotation(
                    Vector3.Transform(ahead, Quaternion.Inverse(Object.Rotation)) with
                    {
                        X = 0f,
                    }
                );
            }
        }

        return Vector3.Distance(gunOb.Position, target!.Object.Position) <= config.AttackRange
            && Degrees(gunOb.Forward, way) <= 45f;
    }

    private void StateCooldown(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Enter)
        {
            (timerGun, target) = (0f, null);
        }
        else if (phase == StateMachine.Phase.Update)
        {
            // A puff every tenth of a second.
            smoke.Emit((int)((timerGun + machine.deltaTime) * 10f) - (int)(timerGun * 10f));
            // Added only after the puffs are counted, as they compare the time before and after:
            // from 0.28 to 0.31 gives 3 - 2, one puff.
            if ((timerGun += machine.deltaTime) >= config.reloadTime)
            {
                bullets = config.clipSize;
                smGun.SwitchState(STATE_IDLE);
            }
        }
    }
}
