/*
 * Turns a shot or a throw into hits, sound and score. Fire takes its line from Aim and has the
 * hits resolved within one call, so it can pay the best of them straight after. GrenadeOut throws
 * through the player's controller even for a bot, then sends the fighter into hiding.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Bullets and grenades on their way out. Clip events of the figure send them off.</summary>
public sealed partial class BattlePlayer
{
    private const float Range = 100f,
        Earshot = 200f,
        BotVolume = 1.5f;

    /// <summary>Muzzle flash and tracer.</summary>
    public ParticleSystem? flash;
    public Eff_BulletTrail? trail;

    private ShotResolver? shots;

    public Eff_BulletTrail? GetTrailEffect() => trail;

    public ParticleSystem? GetFlashEffect() => flash;

    public SceneObject GetObFire() => gunDirection;

    /// <summary>One bullet.</summary>
    public void Fire()
    {
        if (currentWeapon is not { bullets: > 0 } gun || MainUIEvent.Instance is not { } hud)
        {
            return;
        }

        PlayShot(gun);
        // Cleared before the hits come in: AddScoreInShot only keeps a higher score, so a leftover
        // could mask this shot's own.
        curPVPScoreInShot = 0;
        shots ??= hud.ResolverFor(new Shooter { Source = Object });
        // The resolver is kept from shot to shot, so gun and damage are written anew each time.
        shots.Shooter.Weapon = gun.rec;
        shots.Shooter.Damage = gun.rec.damage;
        (Vector3 from, Vector3 to) = Aim();
        MainUIEvent.FireDoneEventByOther(shots, from, to, gun.rec.gunType);
        flash?.Emit(1);
        gun.bullets--;
        CheckPVPScoreAfterShot();
    }

    /// <summary>The hand lets go of a grenade.</summary>
    public void GrenadeOut()
    {
        // A fighter killed in mid-throw has left this state, and a late clip event then throws
        // nothing.
        if (!sm.IsCurrentState(STATE_GRENADE) || game.player is not { } thrower)
        {
            return;
        }

        Vector3 from = grenadePos.Position;
        if (IsYou)
        {
            thrower.ThrowsGrenadePvP(thrower.getPlayerDirection(), from, this);
            thrower.isChangeGrenadesCount = true;
        }
        else if (shootTarget is { } target)
        {
            thrower.ThrowsGrenadePvP(Vector3.Normalize(target.AimPoint - from), from, this);
        }

        // Throwing has no way out of its own, so a bot without a target must get here too.
        sm.SwitchState(STATE_HIDE);
    }

    /// <summary>The chest, where others aim.</summary>
    public Vector3 AimPoint => targetCollider.Object.Position;

    /// <summary>The player shoots where he looks. A bot's bullets stray, less with every second that it aims.</summary>
    private (Vector3 From, Vector3 To) Aim()
    {
        if (controller is { mainCamera.Object: var eye })
        {
            return (eye.Position, eye.Position + (eye.Forward * Range));
        }

        return (gunDirection.Position, (shootTarget?.AimPoint ?? position) + (Rng.InsideBall() * focusPoint));
    }

    private void PlayShot(Weapon gun)
    {
        // A bot's shot fades with distance from the player: at 50 metres (1 - 0.25) / 1.5 = 0.5,
        // and from 200 on it is not played.
        float volume = IsYou
            ? 1f
            : (1f - (Vector3.Distance(Object.Position, game.player?.Object.Position ?? default) / Earshot)) / BotVolume;
        if (volume > 0f && !game.endBattle && AnimationsOf(gun) is { } row)
        {
            SoundManager.instance.GunShoot(row.soundShoot, volume, IsYou ? null : Object.Position);
        }
    }
}
