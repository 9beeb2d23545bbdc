/*
 * Turns one aimed shot into hits, choosing by the gun's kind between rays, homing shots, a chain,
 * a blast and a sweep. Each picks its enemies by geometry and passes them to Hurt with an action
 * that deals the damage. Hurt applies it, perhaps twice, and calls Kill when the enemy is
 * finished. Selections are mostly copied to arrays first, because a hit can change the Dead flags
 * and health of others as well.
 */
using SableFen.Balance.Design;

namespace SableFen.Balance.Battle;

/// <summary>What a shot meets, by kind of gun.</summary>
public sealed partial class BattleSimulation
{
    private const double SmallGrenadeRadius = 4,
        ChainLength = 4,
        WaveWidth = 1.3,
        FlameWidth = 0.5;

    private void Shoot()
    {
        // Act calls this only with a target chosen, so it is not null here.
        var (yaw, pitch) = Aim(target!);
        switch (gun.Fire)
        {
            case Fire.Pellets:
                for (var pellet = 0; pellet < gun.Count; pellet++)
                {
                    var angle = rng.NextDouble() * 2 * Math.PI;
                    // The offset is drawn evenly along the radius, not over the area, so pellets
                    // crowd towards the middle.
                    var off = rng.NextDouble() * Math.Tan(gun.Cone);
                    Ray(yaw + (off * Math.Cos(angle)), pitch + (off * Math.Sin(angle)), gun.Penetration);
                }

                break;
            case Fire.Homing:
                Home(yaw);
                break;
            case Fire.Lightning:
                Chain(First(yaw, pitch));
                break;
            case Fire.MiniGrenade:
                var hit = First(yaw, pitch);
                // A miss still bursts, at the target's X and 2.5 further along Z, where it may
                // catch others.
                BlastAt((hit ?? target!).X, (hit ?? target!).Z + (hit is null ? 2.5 : 0));
                break;
            case Fire.ShockWave:
                // The wave takes everyone in its lane; the flame below stops at the nearest two.
                Sweep(yaw, WaveWidth, int.MaxValue, enemy => Damage.Blast(enemy, RollDamage(), now));
                break;
            case Fire.Flame:
                Sweep(yaw, FlameWidth, 2, enemy => Damage.Flame(enemy, RollDamage(), now));
                break;
            default:
                Ray(yaw, pitch, gun.Penetration);
                break;
        }
    }

    /// <summary>
    /// Critical is a percentage: at 15, rolls 0 to 14 double the damage. Each call rolls anew, so
    /// the pellets of one shot differ.
    /// </summary>
    private int RollDamage() => gun.Damage * (rng.Next(100) < gun.Critical ? 2 : 1);

    /// <summary>
    /// The limit is the number of bodies that the bullet passes through, nearest first.
    /// </summary>
    private void Ray(double yaw, double pitch, int limit)
    {
        foreach (var (enemy, zone) in RayHits(yaw, pitch).Take(limit).ToArray())
        {
            Hurt(enemy, () => Damage.Bullet(enemy, zone, RollDamage(), gun, now, rng));
        }
    }

    private Enemy? First(double yaw, double pitch) => RayHits(yaw, pitch).Select(met => met.Foe).FirstOrDefault();

    /// <summary>
    /// Turns the angles into a sideways offset and a height at each enemy's distance, then asks its
    /// shape what lies there. At distance 10, a yaw 0.05 off the bearing passes about 0.5 to the
    /// side, and a pitch of zero passes at eye height, 1.7.
    /// </summary>
    private IEnumerable<(Enemy Foe, HitZone Spot)> RayHits(double yaw, double pitch) =>
        from enemy in enemies
        where !enemy.Dead
        let zone = enemy.Kind.Shape.At(
            enemy.Distance * Math.Sin(yaw - enemy.Bearing),
            Eye + (enemy.Distance * Math.Tan(pitch)),
            enemy.Size,
            gun.Thickness
        )
        where zone != HitZone.None
        orderby enemy.Distance
        select (enemy, zone);

    /// <summary>Homing shots reach every marked body. One in seven goes to the head.</summary>
    private void Home(double yaw)
    {
        // A body must lie within both the cone's angle and the sideways limit, so the cone counts
        // close by and Thickness far off.
        var marked = enemies
            .Where(enemy =>
                !enemy.Dead
                && Math.Abs(enemy.Bearing - yaw) < gun.Cone
                && Math.Abs(enemy.Distance * Math.Sin(enemy.Bearing - yaw)) < gun.Thickness
            )
            .OrderBy(enemy => enemy.Distance)
            .Take(gun.Count)
            .ToArray();
        for (var shot = 0; shot < gun.Count && marked.Length > 0; shot++)
        {
            // Shots go round the marked bodies, nearest first: six shots at four bodies give 2, 2,
            // 1 and 1.
            var enemy = marked[shot % marked.Length];
            Hurt(enemy, () =>
                Damage.Bullet(enemy, rng.Next(100) < 15 ? HitZone.Head : HitZone.Body, RollDamage(), gun, now, rng)
            );
        }
    }

    private void Chain(Enemy? first)
    {
        var link = first;
        var struck = new HashSet<Enemy>();
        // A first shot that met nobody gives null and ends here. Otherwise gun.Count caps the
        // links, and the set keeps the chain from returning to a body.
        while (link is not null && struck.Count < gun.Count)
        {
            var enemy = link;
            struck.Add(enemy);
            Hurt(enemy, () => Damage.Bullet(enemy, HitZone.Body, RollDamage(), gun, now, rng));
            // Sought after the hit, so enemies that a burst has just killed are passed over. The
            // chain leaps on even from a body that fell.
            link = enemies
                .Where(other => !other.Dead && !struck.Contains(other) && Between(enemy, other) < ChainLength)
                .MinBy(other => Between(enemy, other));
        }
    }

    private void BlastAt(double x, double z)
    {
        // Measures on the ground only, comparing squares to spare the root; height plays no part.
        foreach (
            var enemy in enemies
                .Where(enemy =>
                    !enemy.Dead
                    && ((enemy.X - x) * (enemy.X - x)) + ((enemy.Z - z) * (enemy.Z - z)) < SmallGrenadeRadius * SmallGrenadeRadius
                )
                .ToArray()
        )
        {
            Hurt(enemy, () => Damage.Blast(enemy, RollDamage(), now));
        }
    }

    /// <summary>
    /// The lane is straight and reaches width to either side, so 1.3 covers 2.6 across. It runs 4
    /// beyond the gun's reach and so catches those behind a target at its limit.
    /// </summary>
    private void Sweep(double yaw, double width, int limit, Action<Enemy> hit)
    {
        foreach (
            var enemy in enemies
                .Where(enemy =>
                    !enemy.Dead
                    && enemy.Distance < gun.Reach + 4
                    && Math.Abs(enemy.Distance * Math.Sin(enemy.Bearing - yaw)) < width
                )
                .OrderBy(enemy => enemy.Distance)
                .Take(limit)
                .ToArray()
        )
        {
            Hurt(enemy, () => hit(enemy));
        }
    }

    private void Hurt(Enemy enemy, Action hit)
    {
        if (enemy.Kind.Sings && !enemy.Angry)
        {
            Sing(enemy);
        }

        // The weak spot is drawn before the hit: Awareness 0.8 gives a boss a 20% chance of being
        // struck twice. The second call rolls its own damage.
        var weak = enemy.Kind.Boss && rng.NextDouble() < player.Awareness * 0.25;
        hit();
        if (weak)
        {
            hit();
        }

        // A burst during the hit's aftermath may already have killed others, but only Kill sets
        // Dead, so finished enemies must pass through it to be counted.
        if (!enemy.Dead && enemy.IsFinished)
        {
            Kill(enemy);
        }
    }

    private void Sing(Enemy singer)
    {
        // Anger marks a speed as already raised. The singer goes from 2 to 4 and others from 2 to
        // 3, once each; a second singer angered here will not sing when hit.
        singer.Angry = true;
        singer.Speed *= 2;
        foreach (var other in enemies.Where(other => other != singer && !other.Dead && !other.Kind.Boss && !other.Angry))
        {
            other.Angry = true;
            other.Speed *= 1.5;
        }
    }
}
