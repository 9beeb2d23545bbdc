using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// Guns that choose their targets themselves: whoever stands near enough to where the player looks. What lies under the crosshair
/// is always one of them.
/// </summary>
public sealed class AutoAim(ShotResolver shots)
{
    private const float TargetPause = 0.1f;

    private readonly List<FastCollider> candidates = [],
        struck = [];
    private readonly List<Vector3> struckPoints = [];
    private readonly List<RayHit> near = [];
    private readonly List<BulletHit> hits = [];
    private float myTime;

    /// <summary>Those that the next shot goes to.</summary>
    public List<FastCollider> listTarget { get; } = [];

    /// <summary>Percent of the bullets that go to the head.</summary>
    public float percentAutoAimHitHead = GunController.AUTO_AIMHITHEAD_RATE;

    private UpgradeWeaponRecord weapon => shots.Shooter.Weapon!;

    /// <summary>Looks for targets ten times a second.</summary>
    /// <param name="range">How far the bullets fly.</param>
    public void Update(float range)
    {
        if (
            (GunType)(shots.Shooter.Weapon?.gunType ?? 0) != GunType.AutoAim
            || !VSystem.instance.isGameStarted
            || VSystem.instance.player is not { } player
        )
        {
            listTarget.Clear();
            return;
        }

        myTime += Clock.Delta;
        if (myTime >= TargetPause)
        {
            myTime = 0;
            LookForTargets(player, range);
        }
    }

    private void LookForTargets(PlayerController player, float range)
    {
        CollectCandidates();
        Vector3 eye = player.mainCamera.Object.Position,
            forward = player.Object.Forward,
            start = eye + (forward * 2);
        struck.Clear();
        struckPoints.Clear();
        VUtil.GetColForGun(start, start + (forward * range), candidates, weapon.radiusCast, struckPoints, struck);
        struck.RemoveAll(target => !IsNearAim(target, eye, forward) || IsGone(target));
        FastCollider? aimed = UnderCrosshair(eye + forward, eye + (forward * range));
        listTarget.RemoveAll(target => target != aimed && !struck.Contains(target));
        if (aimed != null && !listTarget.Contains(aimed))
        {
            if (listTarget.Count > 0 && listTarget.Count >= weapon.bulletCount)
            {
                listTarget.RemoveAt(listTarget.Count - 1);
            }

            listTarget.Insert(0, aimed);
        }

        struck.Sort(
            (a, b) => Vector3.DistanceSquared(a.Object.Position, eye).CompareTo(Vector3.DistanceSquared(b.Object.Position, eye))
        );
        foreach (FastCollider target in struck)
        {
            if (listTarget.Count >= weapon.bulletCount)
            {
                break;
            }

            if (!listTarget.Contains(target))
            {
                listTarget.Add(target);
            }
        }
    }

    /// <summary>
    /// The part that a straight bullet would hit, or the chest of the same zombie when that is a target already. At arm's length,
    /// the chest is far below a head.
    /// </summary>
    private FastCollider? UnderCrosshair(Vector3 fromPoint, Vector3 toPoint)
    {
        VUtil.GetZombieColForGun(fromPoint, toPoint, 0f, near);
        VUtil.GetZombiePartColForGun(fromPoint, toPoint, near, 0f, 1, false, hits, null);
        FastCollider? aimed = hits is [var first, ..] ? first.hitObject.Get<FastCollider>() : null;
        if (aimed == null || IsGone(aimed))
        {
            return null;
        }

        SceneObject? root = aimed.Object.Get<ZombiePartDetectOnHit>()!.zombieRoot;
        return struck.Find(target => root != null && target.Object.Get<ZombiePartDetectOnHit>()!.zombieRoot == root) ?? aimed;
    }

    public void FireDoneAutoAim(Vector3 fromPoint, Vector3 toPoint, bool freezebyskin)
    {
        ShotResolver.SetLastAction(LastAction.FireAIM);
        if (VSystem.instance.player is { } player)
        {
            LookForTargets(player, Vector3.Distance(fromPoint, toPoint)); // He may have turned since the last look.
        }

        if (listTarget.Count == 0)
        {
            Vector3 aimOffset = ShotResolver.RandomPoint(fromPoint, toPoint, weapon.angle);
            shots.BulletFreeHit(fromPoint, aimOffset - fromPoint, GunType.AutoAim, weapon.trailSize, 0);
            return;
        }

        // Everybody gets as many as everybody else.
        for (int sent = 0; sent < weapon.bulletCount; )
        {
            foreach (FastCollider target in listTarget)
            {
                if (ChoosePart(target) is { } part)
                {
                    VSystem.instance.player?.gun.AutoAimEffectMove(part, part.Object.Position, freezebyskin);
                }

                sent++;
            }
        }
    }

    /// <summary>
    /// Mostly somewhere on the body. One of whom nothing but the head can be hit is hit there, and a part that was aimed at itself
    /// is hit.
    /// </summary>
    private ZombiePartDetectOnHit? ChoosePart(FastCollider target)
    {
        ZombiePartDetectOnHit? part = target.Object.Get<ZombiePartDetectOnHit>();
        if (part?.zombieRoot?.Get<ZombieBase>() is not { } zombie || part != zombie.bodyPart)
        {
            return part;
        }

        if (percentAutoAimHitHead > Rng.Range(0, 100))
        {
            return zombie.headPart;
        }

        int fitting = 0;
        ZombiePartDetectOnHit? chosen = null;
        foreach (FastCollider capsule in zombie.fastColliders)
        {
            if (
                capsule.Object.Get<ZombiePartDetectOnHit>() is { } other
                && other != zombie.headPart
                && Rng.Range(0, ++fitting) == 0
            )
            {
                chosen = other;
            }
        }

        return chosen ?? zombie.headPart;
    }

    /// <summary>Zombies, tanks, and what a boss has thrown.</summary>
    private void CollectCandidates()
    {
        candidates.Clear();
        foreach (ZombieBase zombie in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (zombie.Exists() && !zombie.isDeadAlready && zombie.bodyPart?.fastCollider is { } body)
            {
                candidates.Add(body);
            }
        }

        if (VEnvironment.IsInstanceValid())
        {
            candidates.AddRange(VEnvironment.instance.fastColliderSpawned);
        }

        if (VSystem.instance.boss.OrNone() is { } boss)
        {
            foreach (SceneObject thrown in boss.ThrownObjects)
            {
                if (thrown.Exists() && thrown.ActiveInScene && thrown.GetBelow<FastCollider>() is { } stone)
                {
                    candidates.Add(stone);
                }
            }
        }
    }

    private bool IsNearAim(FastCollider target, Vector3 eye, Vector3 forward)
    {
        Vector3 direction = target.Object.Position - eye;
        float length = direction.Length();
        return length < 1e-5f
            || MathF.Acos(Math.Clamp(Vector3.Dot(direction / length, forward), -1, 1)) * 180 / MathF.PI <= weapon.angle;
    }

    private static bool IsGone(FastCollider target) =>
        !target.Exists()
        || !target.Object.ActiveInScene
        || target.Object.Get<ZombiePartDetectOnHit>() is not { } part
        || part.zombieRoot?.Get<ZombieBase>()?.isDead() == true
        || part.Object.Get<ControlDynamicObject>()?.IsBroken() == true;
}
