using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Hits;

/// <summary>
/// Takes the shots for one body part, on the bone that carries the part's capsules. Shields, hats, thrown things and
/// shootable props are marked with it too.
/// </summary>
public sealed partial class ZombiePartDetectOnHit : Component
{
    public ZombiePart part;

    /// <summary>The object with the zombie; found above when it is not set.</summary>
    public SceneObject? zombieRoot;

    public FastCollider? fastCollider;

    private static VSystem game => VSystem.instance;

    private ZombieBase? Zombie => zombieRoot.OrNone()?.Get<ZombieBase>();

    private static GunController? Gun => game?.player?.gun;

    /// <summary>Takes the capsules of its own object.</summary>
    public void Init() => fastCollider = Object.Get<FastCollider>();

    /// <summary>A shot hits here. False when the zombie could not be hurt.</summary>
    /// <param name="otherDamage">What the bullet does when it is not the player's. It is critical when one of his would be.</param>
    public bool BeHit(Vector3 pointHit, Vector3 dir, bool freezeBySkin, int? otherDamage = null)
    {
        if (Zombie is not { } zombie)
        {
            return true;
        }

        if (zombie.isDead())
        {
            return true;
        }

        if (zombie.Deflects(pointHit))
        {
            return false;
        }

        CallMyPartHit(zombie, pointHit, dir, freezeBySkin, otherDamage);
        StartRoutine(DoSomethingWithMyPart(dir));
        return true;
    }

    /// <summary>Pins an arrow to this part.</summary>
    public void CreateArrow(SceneObject arrow, BulletHit bulletHit) =>
        Arrow.CreateArrowInEnv(arrow, bulletHit.hitPosition, Object, showEffect: false, isZombie: true);

    public void RemoveAllArrow() => Arrow.RemoveAllArrowInEnv(Object);

    public void EnableDetect() => SetDetect(true);

    public void DisableDetect() => SetDetect(false);

    public void ResetDetect() => SetDetect(true);

    /// <summary>A lost limb takes no hits with any of its segments, nor does a burst trunk.</summary>
    public bool NeedDetectWithMissPart(ZombiePart misspart) => (misspart & LostLimbs.WholeOf(part)) == 0;

    protected override void Created()
    {
        Init();
        ZombieBase? zombie = (zombieRoot ?? Object.Parent ?? Object).GetAbove<ZombieBase>();
        if (zombie == null)
        {
            return;
        }

        zombieRoot = zombie.Object;
        zombie.bodyPart = part == ZombiePart.BodyUpper ? this : zombie.bodyPart;
        zombie.headPart = part == ZombiePart.Head ? this : zombie.headPart;
        zombie.OnZombieInit += ResetDetect;
        zombie.OnMissPartChange += OnMissPartChange;
    }

    protected override void Destroyed()
    {
        if (Zombie is { } zombie)
        {
            zombie.OnZombieInit -= ResetDetect;
            zombie.OnMissPartChange -= OnMissPartChange;
        }
    }

    private void OnMissPartChange()
    {
        if (Zombie is { } zombie && !NeedDetectWithMissPart(zombie.misspart))
        {
            DisableDetect();
        }
    }

    private void SetDetect(bool isOn)
    {
        if (fastCollider != null)
        {
            fastCollider.isActive = isOn;
        }
    }

    /// <summary>Rolls what the gun does and hands it to the zombie.</summary>
    private void CallMyPartHit(ZombieBase zombie, Vector3 pointHit, Vector3 dir, bool freezeBySkin, int? otherDamage)
    {
        if (Gun is not { } gun)
        {
            return;
        }

        bool isForcedDead = gun.IsForcedDead(part);
        int damage = gun.GetDamage(out bool isCrit);
        damage = otherDamage ?? damage;

        // In campaign missions a head shot takes as much more as the zombie's row tells, and the player sees that.
        bool isMultiplied = part == ZombiePart.Head && game.missiontype == MissionType.RegionMission;
        int shown = isMultiplied ? (int)(zombie.zombieConfig.headHP / 100f * damage) : damage;
        HitFeedback.ShowDamage(shown, isCrit, pointHit, zombie.Object);
        if (isCrit)
        {
            HitFeedback.ShowCritical();
        }

        if (isForcedDead)
        {
            HitFeedback.ShowForcedDeath();
        }

        int before = zombie.curTotalHP;
        zombie.IsShotByDrone = otherDamage != null;
        zombie.BeHit(damage, part, pointHit, dir, isCrit, isForcedDead, false, freezeBySkin);
        zombie.IsShotByDrone &= zombie.isDead(); // Its death is told in the next frame, when all hits are known.
        zombie.ThrowZombiePartHitEvent(this, before - zombie.curTotalHP);
    }
}
