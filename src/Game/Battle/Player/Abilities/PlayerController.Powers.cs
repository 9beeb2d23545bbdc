/*
 * The three Use methods go through UseSpAb, which asks whether the ability is ready, starts its
 * cooldown and launches it. Nova and lightning strike at once around the player. The fire ball
 * flies on its own in ControlSkillBullet, which comes back to UseSpAbCallBack with each piece of
 * its way; SkillTargets supplies the capsules for its aim and for these tests.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>The abilities that have buttons: fire ball, nova and chain lightning.</summary>
public sealed partial class PlayerController
{
    private const float RadiusSkill = 0.1f,
        LightningShowTime = 2;

    private readonly SpAbLightning spAbLight = new();

    /// <summary>Sparks around the player.</summary>
    public ParticleSystem lightningShow = null!;

    public bool IsFireSpAbReady() => spAbFire.IsReady;

    public bool IsFireEnvirSpAbReady() => spAbFireEnvir.IsReady;

    public bool IsNovaSpAbReady() => spAbIce.IsReady;

    public bool IsLightningSpAbReady() => spAbLight.IsReady;

    public void UseFireSpAb() => UseSpAb(spAbFire, () => ControlSkillBullet.FireSpAb(spAbFire, this));

    public void UseNovaSpAb() => UseSpAb(spAbIce, () => spAbIce.OnFirstHit(Object.Position));

    public void UseLightningSpAb() => UseSpAb(spAbLight, () =>
        {
            spAbLight.OnFirstHit(Object.Position);
            StartRoutine(PlayLightingShow());
        });

    /// <summary>Tests a piece of the fire ball's way. True when it has met something, and burst.</summary>
    public bool UseSpAbCallBack(SpAb spAb, Vector3 fromPoint, Vector3 toPoint)
    {
        // The pattern fails on null, so the ground is tested only when no capsule was met.
        if (VUtil.GetFirstColForSkill(Object.Position, fromPoint, toPoint, SkillTargets(), RadiusSkill) is var (capsule, point))
        {
            // A thrown thing takes one hit of the gun's damage, and the ability itself does not
            // strike. Whatever capsule was met, the ball's flight ends.
            if (capsule.Object.Parent?.Get<OBThrowByZombie>() is { } thrown)
            {
                thrown.Behit(toPoint, gun.GetDamage(out bool isCrit), isCrit);
            }
            else if (capsule.Object.GetAbove<ZombieBase>() is { } zombie && !zombie.isDead())
            {
                // Naming the zombie makes his distance count as 0.
                spAb.OnFirstHit(point, zombie);
            }

            return true;
        }

        float length = Vector3.Distance(fromPoint, toPoint);
        if (
            length > 0
            && Physics.RayCast(fromPoint, (toPoint - fromPoint) / length, out RayHit hit, length, GlobalLayersMask.GroundMask)
        )
        {
            spAb.OnFirstHit(hit.Point);
            return true;
        }

        return false;
    }

    /// <summary>The capsules of all zombies, and of what a boss has thrown.</summary>
    internal static IEnumerable<FastCollider> SkillTargets() =>
        game
            .zombilePool.zombiesSpawned.Where(zombie => zombie.Exists() && !zombie.isDeadAlready)
            .Select(zombie => zombie.Object)
            .Concat(game.boss.OrNone()?.ThrownObjects ?? [])
            .Where(owner => owner.Exists() && owner.ActiveInScene)
            .SelectMany(owner => owner.GetAllBelow<FastCollider>());

    private static void UseSpAb(SpAb spAb, Action launch)
    {
        if (spAb.IsReady)
        {
            // Before the launch, so a second call in the same frame is refused. A launch that
            // comes to nothing still counts as a use.
            spAb.BeginCooldown();
            launch();
            SoundManager.instance.SkillShot(spAb.skilltype);
        }
    }

    private IEnumerator<Wait> PlayLightingShow()
    {
        lightningShow.Play();
        // Only the sparks last this long; the damage was dealt before the routine began.
        yield return Wait.Seconds(LightningShowTime);
        lightningShow.Stop();
    }
}
