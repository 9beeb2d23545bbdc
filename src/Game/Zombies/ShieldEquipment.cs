/*
 * Tests shots against the shield's own plates and plays the clip that matches its carrier's
 * action. ZombieBase asks IsBulletHit before it tests head and body, and passes its animation
 * calls on through its equipment to PlayShieldAnimation. Once health falls below 1, or the carrier
 * dies, the clip stops; OnBeHit sends the shield flying away from the player.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies;

/// <summary>What a shield does along with its carrier.</summary>
public enum ShieldAnimation
{
    AnimIdle,
    AnimMove,
    AnimAttack,
    AnimBehit,
    AnimDead,
}

/// <summary>A shield stops shots by capsules of its own, and moves in step with its carrier.</summary>
public sealed class ShieldEquipment : Equipment
{
    /// <summary>
    /// Indexed by ShieldAnimation, so the order must match the enum; AnimDead is 4, one past the
    /// end, and has no clip.
    /// </summary>
    private static readonly string[] clips =
    [
        "Zombie_0001_Idle_Shield_0001",
        "Zombie_0001_WalkShield_0001",
        "Zombie_0001_Attack_Shield_0001",
        "Zombie_0001_Shield_Body_0001",
    ];

    /// <summary>Metres a second, away and up.</summary>
    private const float Thrown = 3f;

    public ClipPlayer? animation;
    public FastCollider[] fastColliders = [];

    /// <summary>Adds at most one hit of this shot.</summary>
    public bool IsBulletHit(Vector3 fromPoint, Vector3 toPoint, float radius, List<BulletHit> bulletHits)
    {
        // The first plate touched in array order wins, not the nearest, and the rest go untested.
        foreach (FastCollider plate in fastColliders)
        {
            if (!plate.Exists())
            {
                continue;
            }

            bool isHit =
                radius > 0f
                    ? plate.IsCylindricalIntersect(fromPoint, toPoint, radius, out Vector3 point, out _)
                    : plate.IsLineSegmentIntersect(fromPoint, toPoint, out point);
            if (isHit)
            {
                VUtil.AddBulletHit(
                    new BulletHit
                    {
                        hitObject = plate.Object,
                        hitPosition = point,
                        distance = Vector3.Distance(fromPoint, point),
                    },
                    bulletHits
                );
                return true;
            }
        }

        return false;
    }

    public override void BeHit(int dame)
    {
        base.BeHit(dame);
        if (curHP < 1)
        {
            animation?.Stop();
        }
    }

    public override void PlayShieldAnimation(ShieldAnimation anim, float speed)
    {
        if (anim == ShieldAnimation.AnimDead)
        {
            animation?.Stop();
        }
        else if ((int)anim < clips.Length && animation?[clips[(int)anim]] is { } clip)
        {
            clip.Speed = speed;
            animation.CrossFade(clip.Name);
        }
    }

    /// <summary>Into the player's view, not over his head.</summary>
    protected override void OnBeHit()
    {
        // Flattened first, so that a difference in height does not change the horizontal speed;
        // with the player straight above or below nothing is left to normalize, and the Z axis
        // stands in. The result is 3 outwards and 3 up, about 4.2 in all.
        Vector3 away = AwayFromPlayer() with { Y = 0f };
        Fall((away.LengthSquared() > 1e-6f ? Vector3.Normalize(away) : Vector3.UnitZ) * Thrown + Vector3.UnitY * Thrown);
    }
}
