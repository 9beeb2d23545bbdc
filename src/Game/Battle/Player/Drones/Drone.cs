/*
 * Flies the player's drone with two state machines that run side by side: one moves it, the other
 * works its gun. setConfig must come first, since Step does nothing without a config. While idle
 * it drifts between random places before the player's eyes and looks for a target; then it keeps
 * to a point beside the target's head until target or bullets are gone. Both flight states choose
 * target_pos, and update_movement steers there.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>The player's companion. It hovers in his view, and flies to a point beside the head of the nearest zombie.</summary>
public sealed partial class Drone : Component
{
    public const int STATE_IDLE = 0,
        STATE_MOVE = 1,
        STATE_ATTACK = 2,
        STATE_COOLDOWN = 3;

    private const float MIN_ATTACK_RANGE = 3f,
        Accleration = 3f,
        Turning = 6f,
        GroundClearance = 0.45f;

    private readonly List<Collider> touching = [];
    private readonly StateMachine sm,
        smGun;
    private ModDroneRecord config = null!;
    /// <summary>
    /// attack_dir is an offset in metres from the target's head, not a unit vector.
    /// </summary>
    private Vector3 attack_dir,
        target_pos,
        velocity,
        look_dir;
    private float timer,
        sinceSightCheck;

    public Drone() => (sm, smGun) = (new(this), new(this));

    /// <summary>Metres above the player's eyes. It sinks while something comes between them.</summary>
    public float DRONE_HEIGHT { get; private set; } = 0.6f;

    public ZombieBase? target { get; private set; }

    private static PlayerController Player => VSystem.instance.player!;

    /// <summary>None once the target is dead or gone.</summary>
    private Vector3? Head =>
        target.Exists() && target.Object.ActiveInScene && !target.isDead() ? target.headCollider.OrNone()?.Object.Position : null;

    /// <summary>
    /// Damage is a percentage of what the player's gun deals at this call, cut to a whole number:
    /// 50 percent of 37 gives 18. Player and gun must therefore exist already.
    /// </summary>
    public void setConfig(ModDroneRecord rec)
    {
        config = rec;
        damage = (int)(rec.damage / 100f * Player.gun.damage);
        bullets = rec.clipSize;
    }

    public void PlaceAt(Vector3 place)
    {
        Object.Position = target_pos = place;
        look_dir = Player.Object.Forward;
    }

    public bool SeePlayer() => LineOfSight.IsOpen(Object.Position, Player.Object.Position);

    protected override void Started()
    {
        sm.RegisterState(STATE_IDLE, StateIdle);
        sm.RegisterState(STATE_MOVE, StateMove);
        smGun.RegisterState(STATE_IDLE, StateGunIdle);
        smGun.RegisterState(STATE_ATTACK, StateAttack);
        smGun.RegisterState(STATE_COOLDOWN, StateCooldown);
        sm.SwitchState(STATE_IDLE);
        smGun.SwitchState(STATE_IDLE);
    }

    protected override void Step()
    {
        if (config != null && !VSystem.instance.isGameEnded && VSystem.instance.player.Exists() && Clock.Delta > 0f)
        {
            sm.Update(Clock.Delta);
            smGun.Update(Clock.Delta);
        }
    }

    /// <summary>
    /// A way too short to have a direction gives zero instead of NaN.
    /// </summary>
    private static Vector3 Unit(Vector3 way) => way.Length() < 1e-5f ? Vector3.Zero : Vector3.Normalize(way);

    private static Vector3 Limited(Vector3 way, float length) => way.Length() > length ? Unit(way) * length : way;

    private void StateIdle(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase != StateMachine.Phase.Update)
        {
            // StateMove counts on the same timer and does not clear it on entry, so it relies on
            // this reset.
            timer = 0f;
            return;
        }

        update_movement();
        if ((timer += machine.deltaTime) <= config.moveTime)
        {
            return;
        }

        timer = 0f;
        LockTarget();
        if (target != null && !IsCoolingDown)
        {
            sm.SwitchState(STATE_MOVE);
            return;
        }

        SceneObject eye = Player.cameraAnim.Object;
        int side = IsRightOfAim(Object.Position) ? 1 : -1; // It does not cross the view for a mere change of place.
        look_dir = Vector3.Transform(
            Unit(eye.Forward with { Y = 0f }),
            Angles.ToRotation(0f, side * Math.Abs(Rng.Range(-45, 45)))
        );
        target_pos = eye.Position + look_dir * Rng.Range(2f, 3f) + Vector3.UnitY * (DRONE_HEIGHT + Rng.Range(-0.2f, 0.2f));
        // Takes effect at the next choice of place. From 0.6 it goes down in steps of 0.2 to about
        // -0.8, as the step at -0.6 is still allowed.
        if (!SeePlayer() && DRONE_HEIGHT > -0.7f)
        {
            DRONE_HEIGHT -= 0.2f;
        }
    }

    private void StateMove(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase != StateMachine.Phase.Update)
        {
            return;
        }

        if ((timer += machine.deltaTime) > config.moveTime)
        {
            LockPos();
            timer = 0f;
        }

        update_movement();
        // This may drop the target, so Head is read only afterwards.
        CheckZombieOutOfSign();
        if (Head is { } head && bullets > 0)
        {
            target_pos = head + attack_dir;
        }
        else
        {
            sm.SwitchState(STATE_IDLE);
        }
    }

    private void LockTarget()
    {
        // With an empty clip a living target is kept, unless it is the boss; otherwise the search
        // runs anew and may find none.
        if (Head == null || bullets > 0 || target == VSystem.instance.boss)
        {
            target = Gameplay.instance.findZombieNearPosition(Player.Object.Position, config.RadaRange, Object);
        }

        LockPos();
    }

    private void LockPos()
    {
        if (Object.Position - Head is { } away)
        {
            // Between 3 m and its present distance, which counts only up to AttackRange: from 10 m
            // away with an AttackRange of 8, a roll of 0.5 gives 5.5 m. The height is then
            // replaced, so that it hovers just above the head.
            float range = float.Lerp(MIN_ATTACK_RANGE, MathF.Min(away.Length(), config.AttackRange), Rng.Value);
            attack_dir = (Unit(away) * range) with { Y = Rng.Range(0f, 0.2f) };
        }
    }

    private void CheckZombieOutOfSign()
    {
        if ((sinceSightCheck += Clock.Delta) >= 0.1f)
        {
            sinceSightCheck = 0f;
            target = Head == null || target!.isBehindWall(Object.Position) ? null : target;
        }
    }

    /// <summary>Steers with drag, and leans into its motion.</summary>
    private void update_movement()
    {
        float time = Clock.Delta;
        Vector3 place = OutOfTheWay(target_pos);
        Vector3 wanted = Limited(place - Object.Position, config.moveSpeed);
        // Drag keeps 0.95 of the speed per sixtieth of a second at any frame rate: a step of 1/30
        // s keeps 0.9025.
        velocity = Limited(velocity * MathF.Pow(0.95f, time * 60f) + Accleration * wanted * time, config.moveSpeed);
        if (IsNearGround())
        {
            velocity.Y += 10f * time;
        }

        Vector3 up = Unit(Vector3.UnitY + Limited(velocity * 0.2f, 0.3f));
        Vector3 ahead = Vector3.Lerp(Object.Forward, look_dir, MathF.Min(1f, time * Turning));
        // Takes out the part along up, so that the two axes stand at right angles. If nothing is
        // left, the rotation stays as it was.
        ahead = Unit(ahead - up * Vector3.Dot(ahead, up));
        if (ahead != Vector3.Zero)
        {
            // CreateWorld turns negative Z towards its forward argument, so the negated one makes
            // positive Z face ahead.
            Object.Rotation = Quaternion.CreateFromRotationMatrix(Matrix4x4.CreateWorld(Vector3.Zero, -ahead, up));
        }

        Object.Position += velocity * time;
        // Skipped while it still has to cross to the other side of the aim, as OutOfTheWay would
        // push it back to the side it is leaving.
        if (IsRightOfAim(place) == IsRightOfAim(Object.Position))
        {
            // The player turns faster than it flies.
            Object.Position = Vector3.Lerp(Object.Position, OutOfTheWay(Object.Position), MathF.Min(1f, time * Dodging));
        }
    }

    private bool IsNearGround()
    {
        touching.Clear();
        Physics.OverlapSphere(Object.Position, GroundClearance, touching, GlobalLayersMask.GroundMask);
        return touching.Exists(static one => one.Object.Get<ControlEffectObject>()?.effectType == EffectType.Ground);
    }
}
