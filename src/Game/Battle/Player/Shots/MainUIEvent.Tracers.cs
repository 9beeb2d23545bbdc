/*
 * Queues the end points of bullets and draws them as streaks a frame later. DrawTrail drops
 * bullets without a trail and passes the rest to the public DrawBullet, which stores one entry per
 * bullet; DrawTrails empties the queue once the frame is due. The private DrawBullet then finds
 * the start, at the shooter or the player's muzzle, and emits the streak.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Hud;

/// <summary>One streak of light for each bullet, to the last thing that it hit. They are drawn in the frame after the hits.</summary>
public sealed partial class MainUIEvent
{
    private const float CutAtHit = 1,
        ShortestTracer = 0.75f,
        UsualSpeed = 120;

    private readonly List<BulletTrail> listPointTrail = [];
    private int frameDrawBullet;
    private float curSizeTrail;

    /// <summary>
    /// The source is stored with the point because _source may have changed by the time the streak
    /// is drawn.
    /// </summary>
    private readonly record struct BulletTrail(SceneObject? source, Vector3 pointDest);

    /// <param name="order">Number of the bullet: a later hit of the same one takes its place.</param>
    public void DrawBullet(Vector3 pointB, float trailSize, int order)
    {
        // One size serves the whole queue: the last one given applies to every streak drawn with
        // it.
        curSizeTrail = trailSize;
        var trail = new BulletTrail(_source, pointB);
        // Bullet numbers must rise from 0 without gaps, for they double as list positions. If
        // bullet 0 hits twice, the second point overwrites slot 0 and one streak reaches the
        // farther call's point.
        if (order < listPointTrail.Count)
        {
            listPointTrail[order] = trail;
            return;
        }

        listPointTrail.Add(trail);
        frameDrawBullet = Clock.Frame + 1;
    }

    partial void DrawTrails()
    {
        if (listPointTrail.Count > 0 && Clock.Frame >= frameDrawBullet)
        {
            for (int i = listPointTrail.Count - 1; i >= 0; i--)
            {
                DrawBullet(listPointTrail[i]);
            }

            listPointTrail.Clear();
        }

        ZombieEffect.instance.Update();
    }

    private void DrawBullet(BulletTrail trail)
    {
        if (gunConfigCur?.idItem == GUNID.SmokingRifle && VSystem.instance.player is { } player)
        {
            player.gun.SmokeTrailEffectMove(trail.pointDest);
            return;
        }

        // No streak for the flame thrower, during the sniper's last shot, or when no starting
        // point can be found.
        if (
            gunConfigCur?.idItem == GUNID.FlameThrower
            || Gameplay.instance.playingLastShotSniperStep != -1
            || (trail.source.OrNone() ?? Muzzle()) is not { } from
        )
        {
            return;
        }

        Vector3 start = trail.source == null ? VSystem.instance.player!.gun.MuzzleInScene(from) : from.Position;
        // The streak stops one unit short of the hit. A hit 5 units away gives a length of 4; one
        // at 1.5 leaves 0.5, below ShortestTracer, and shows nothing.
        float length = Vector3.Distance(start, trail.pointDest) - CutAtHit;
        SceneObject tracer =
            trail.source == null ? ParticleEffects.instance.effBulletTrail : ParticleEffects.instance.effBulletTrailDrone;
        if (length < ShortestTracer || tracer.Get<Eff_BulletTrail>() is not { } streak)
        {
            return;
        }

        // The same effect object serves streak after streak, so it must be moved to the start
        // before it emits.
        tracer.Position = start;
        streak.Emit(
            trail.pointDest,
            length,
            BulletSpeed(),
            curSizeTrail,
            (GunType)(gunConfigCur?.gunType ?? 0) == GunType.MiniGun,
            false
        );
    }

    private void DrawTrail(Vector3 point, float trailSize, int order)
    {
        if (trailSize != 0)
        {
            DrawBullet(point, trailSize, order);
        }
    }

    /// <summary>
    /// Guns with several barrels choose their own; TwoMuzzles takes either muzzle at random if it
    /// has a second.
    /// </summary>
    private SceneObject? Muzzle()
    {
        GunController? gun = VSystem.instance.player?.gun;
        return gun == null ? null
            : gun.GetGunMulBarrel() ? gun.GetPosGunBarrel()
            : gun.gunID == GUNID.TwoMuzzles && gun.obFire2 != null && Rng.Range(0, 2) == 1 ? gun.obFire2
            : gun.obFire;
    }

    /// <summary>
    /// A missing or non-positive speed in the gun's row falls back to UsualSpeed.
    /// </summary>
    private static float BulletSpeed() =>
        VSystem.instance.player?.gun.gunLoader?.configAnim is { bulletSpeed: > 0 } row ? row.bulletSpeed : UsualSpeed;
}
