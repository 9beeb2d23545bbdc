/*
 * FireSpAb casts a ray from the camera, takes the ball from the effect pool and gives it to a
 * carrier with this component. Step then moves the ball at the velocity that Steer last set. Every
 * tenth frame Test has the player controller check the stretch since the last test, and either
 * ends the flight or steers anew. When the time is up, the ability strikes where the ball is. Each
 * ending only destroys the carrier, and Destroyed returns the ball.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// Flies the fire ball. A marker slides from where the player aimed to the nearest zombie far enough away, and the ball chases
/// the marker: so it leaves along the aim and curves onto its target.
/// </summary>
public sealed class ControlSkillBullet : Component
{
    private const int FlyingStep = 2,
        FramesBetweenTests = 10;

    /// <summary>Metres a second; the search's radius and its degrees; the least distance of a target.</summary>
    private const float SpeedSkill = 10,
        Radius = 10,
        Angle = 30,
        RangeSkill = 10;

    private PlayerController playerController = null!;
    private SpAb spAb = null!;
    private SceneObject? bulletSkill;
    private Vector3 aimed,
        goal,
        lastPos,
        velocity;
    private float flown,
        duration;
    private int fame;
    private bool hasTarget;

    /// <summary>Nothing flies when the player aims at the sky.</summary>
    public static void FireSpAb(SpAb spAb, PlayerController player)
    {
        SceneObject eye = player.mainCamera.Object;
        // The ball is taken from the pool last, so a failed check before it leaves none behind.
        if (
            !Physics.RayCast(eye.Position, eye.Forward, out RayHit hit, layers: GlobalLayersMask.GroundMask)
            || ConfigManager.instance.configSkillSpAbEff.GetSkillSpAbEff((int)spAb.skilltype, FlyingStep)
                is not { Length: > 0 } path
            || EffectPoolManager.instance.SpawnEff(path) is not { } ball
        )
        {
            return;
        }

        // Read once: the goal stays where the zombie stood at launch, even if he walks on.
        Vector3? target = FindTarget(player)?.Object.Position;
        ball.Position = eye.Position;
        new SceneObject("FireBallCarrier").Add<ControlSkillBullet>(made =>
        {
            made.playerController = player;
            made.spAb = spAb;
            made.bulletSkill = ball;
            made.aimed = hit.Point;
            made.goal = target ?? hit.Point;
            made.lastPos = eye.Position;
            made.hasTarget = target != null;
            // The marker's travel time: 15 metres from aim to target take 1.5 seconds. Without a
            // target it is the ball's own time from the eye to the aimed point.
            made.duration = Vector3.Distance(hit.Point, target ?? eye.Position) / SpeedSkill;
            made.Steer();
        });
    }

    protected override void Step()
    {
        // While time stands still, frames must not count towards the next test.
        if (Clock.Delta <= 0)
        {
            return;
        }

        if (!bulletSkill.Exists() || !playerController.Exists())
        {
            Object.Destroy();
            return;
        }

        flown += Clock.Delta;
        bulletSkill.Position += velocity * Clock.Delta;
        if (flown >= duration)
        {
            // No zombie is named as struck directly, so distance alone decides who is reached.
            spAb.OnFirstHit(bulletSkill.Position);
            Object.Destroy();
        }
        else if (++fame % FramesBetweenTests == 0)
        {
            Test(bulletSkill.Position);
        }
    }

    protected override void Destroyed()
    {
        if (bulletSkill.Exists())
        {
            EffectPoolManager.instance.DeSpawnEff(bulletSkill);
        }
    }

    private static FastCollider? FindTarget(PlayerController player)
    {
        // Searches along the player's forward, not the camera's. Distances are measured from the
        // player, and a zombie at exactly 10 metres is passed over; null if nobody is left.
        Vector3 start = player.mainCamera.Object.Position + player.Object.Forward;
        float Distance(FastCollider capsule) => Vector3.Distance(capsule.Object.Position, player.Object.Position);
        return VUtil
            .GetColForShotGun(
                start,
                start + (player.Object.Forward * 1000),
                PlayerController.SkillTargets(),
                Radius,
                Angle,
                int.MaxValue
            )
            .Select(hit => hit.Capsule)
            .Where(capsule => Distance(capsule) > RangeSkill)
            .MinBy(Distance);
    }

    private void Test(Vector3 now)
    {
        if (playerController.UseSpAbCallBack(spAb, lastPos, now))
        {
            SoundManager.instance.SkillHit(spAb.skilltype);
            Object.Destroy();
            return;
        }

        // Moves on only after a miss, so the tested pieces join without a gap. Steer measures from
        // it and must come after.
        lastPos = now;
        Steer();
    }

    /// <summary>So as to meet the marker when that has arrived.</summary>
    private void Steer()
    {
        Vector3 marker = Vector3.Lerp(aimed, goal, duration > 0 ? flown / duration : 1);
        // With a target, the time the marker still needs: 5 of 15 metres gone leave 1 second.
        // Without one, the ball's own time at full speed.
        float seconds = Vector3.Distance(marker, hasTarget ? goal : lastPos) / SpeedSkill;
        // The floor of a sixth of a second prevents division by zero and, at 60 frames a second,
        // keeps the ball from passing the marker before the next test.
        velocity = (marker - lastPos) / MathF.Max(seconds, FramesBetweenTests / 60f);
    }
}
