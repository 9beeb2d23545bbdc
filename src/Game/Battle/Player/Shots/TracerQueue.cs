using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Player;

/// <summary>One streak of light for each bullet, to the last thing that it hit. They are drawn in the frame after the hits.</summary>
public sealed class TracerQueue
{
    /// <summary>For a bullet that takes no other's place.</summary>
    public const int OfItsOwn = int.MaxValue;

    private const float CutAtHit = 1,
        ShortestTracer = 0.75f,
        UsualSpeed = 120;

    /// <summary>Bullets of fighters are this much faster.</summary>
    private const float FighterFactor = 10;

    /// <summary>Seconds after which a streak no longer belongs to its shot: the flash is gone, and it looks like a second one.</summary>
    private const float LongestDelay = 0.05f;

    private readonly List<BulletTrail> listPointTrail = [];
    private int frameDrawBullet;
    private float curSizeTrail,
        firedAt;

    private readonly record struct BulletTrail(SceneObject? source, Vector3 pointDest);

    public bool IsDue => listPointTrail.Count > 0 && Clock.Frame >= frameDrawBullet;

    /// <param name="order">Number of the bullet: a later hit of the same one takes its place.</param>
    public void Add(SceneObject? source, Vector3 pointB, float trailSize, int order)
    {
        curSizeTrail = trailSize;
        var trail = new BulletTrail(source, pointB);
        if (order < listPointTrail.Count)
        {
            listPointTrail[order] = trail;
            return;
        }

        listPointTrail.Add(trail);
        frameDrawBullet = Clock.Frame + 1;
        firedAt = Clock.Time;
    }

    public void Draw(UpgradeWeaponRecord? weapon)
    {
        for (int i = listPointTrail.Count - 1; i >= 0; i--)
        {
            Draw(listPointTrail[i], weapon);
        }

        listPointTrail.Clear();
    }

    private void Draw(BulletTrail trail, UpgradeWeaponRecord? weapon)
    {
        if (trail.source.OrNone()?.Get<GunHandler>() is { } fighter)
        {
            Draw(trail.pointDest, fighter);
            return;
        }

        // The drone's bullets are its own, whatever the player holds.
        if (trail.source == null && weapon?.idItem == GUNID.SmokingRifle && VSystem.instance.player is { } player)
        {
            player.gun.SmokeTrailEffectMove(trail.pointDest);
            return;
        }

        if (
            weapon?.idItem == GUNID.FlameThrower
            || Gameplay.instance.playingLastShotSniperStep != -1
            || (trail.source.OrNone() ?? Muzzle()) is not { } from
        )
        {
            return;
        }

        Vector3 start = trail.source == null ? VSystem.instance.player!.gun.MuzzleInScene(from) : from.Position;
        float length = Vector3.Distance(start, trail.pointDest) - CutAtHit;
        SceneObject tracer =
            trail.source == null ? ParticleEffects.instance.effBulletTrail : ParticleEffects.instance.effBulletTrailDrone;
        bool isLate = Clock.Time - firedAt > LongestDelay;
        if (length < ShortestTracer || isLate || tracer.Get<Eff_BulletTrail>() is not { } streak)
        {
            return;
        }

        tracer.Position = start;
        streak.Emit(
            trail.pointDest,
            length,
            BulletSpeed(),
            curSizeTrail,
            (GunType)(weapon?.gunType ?? 0) == GunType.MiniGun,
            isPvP: false
        );
    }

    private void Draw(Vector3 point, GunHandler fighter)
    {
        float length = Vector3.Distance(fighter.GetObFire().Position, point) - CutAtHit;
        if (length >= ShortestTracer)
        {
            fighter.GetTrailEffect()?.Emit(point, length, BulletSpeed() * FighterFactor, curSizeTrail, false, isPvP: true);
        }
    }

    private static SceneObject? Muzzle()
    {
        GunController? gun = VSystem.instance.player?.gun;
        return gun == null ? null
            : gun.GetGunMulBarrel() ? gun.GetPosGunBarrel()
            : gun.gunID == GUNID.TwoMuzzles && gun.obFire2 != null && Rng.OfLooks.Range(0, 2) == 1 ? gun.obFire2
            : gun.obFire;
    }

    private static float BulletSpeed() =>
        VSystem.instance.player?.gun.gunLoader?.configAnim is { bulletSpeed: > 0 } row ? row.bulletSpeed : UsualSpeed;
}
