/*
 * Moves the enemies through one frame: burning, walking, attacking, and the boss's howl that
 * replaces a wave. MoveEnemies drives the rest and takes the player's losses straight from the
 * shared health. Kill is the common way to die, for burns here as for shots elsewhere in the
 * class, and keeps the counters of kills.
 */
namespace SableFen.Balance.Battle;

/// <summary>What the zombies do.</summary>
public sealed partial class BattleSimulation
{
    private const double BurstRadius = 3,
        BlastRadius = 3.5,
        AttackClipSeconds = 1.2;

    private Enemy? boss;
    private bool bossFell;
    private double nextHowl;
    private int howls;
    private int killedPrey;

    private void MoveEnemies()
    {
        for (var index = 0; index < enemies.Count; index++)
        {
            var enemy = enemies[index];
            if (enemy.Dead)
            {
                continue;
            }

            // Burning comes before the check for standing still, so a halted enemy goes on losing
            // health.
            if (now < enemy.BurnsUntil)
            {
                enemy.Health -= enemy.BurnPerSecond * Frame;
                if (enemy.IsFinished)
                {
                    Kill(enemy);
                    continue;
                }
            }

            if (enemy.Stands(now))
            {
                continue;
            }

            if (enemy.Distance > enemy.Kind.Reach)
            {
                enemy.Distance -= enemy.Speed * Frame;
                // MaxValue means that no attack has begun; on coming within reach, Attack sees it
                // and waits for the windup first.
                enemy.NextAttack = double.MaxValue;
                if (enemy.Kind.Boss && enemy.Kind.Thrown > 0)
                {
                    Throw(enemy, enemy.Kind.Rhythm * 1.2);
                }
            }
            else
            {
                Attack(enemy);
            }
        }

        // Runs after the loop because it removes entries from the list that the loop indexes.
        Howl();
    }

    private void Attack(Enemy enemy)
    {
        if (enemy.Kind.BurstsAtPlayer)
        {
            health -= enemy.AttackDamage;
            enemy.Health = 0;
            // The damage is already taken above; burst: false keeps Kill from dealing it again or
            // hurting neighbours.
            Kill(enemy, burst: false);
            return;
        }

        if (enemy.NextAttack == double.MaxValue)
        {
            enemy.NextAttack = now + enemy.Kind.Windup;
        }

        if (now < enemy.NextAttack)
        {
            return;
        }

        enemy.NextAttack = now + (enemy.Kind.Boss ? enemy.Kind.Rhythm : enemy.AttackInterval + AttackClipSeconds);
        // Without a thrown weapon the blow always lands. With one, Awareness 0.25 lets about three
        // in four through.
        if (enemy.Kind.Thrown == 0 || rng.NextDouble() > player.Awareness)
        {
            health -= enemy.AttackDamage;
        }
    }

    /// <summary>Bosses with something to throw throw it on the way. A quick player shoots it out of the air.</summary>
    private void Throw(Enemy enemy, double every)
    {
        // Zero means not yet timed, so the first throw comes a full interval after the first call.
        if (enemy.ThrowsAt == 0)
        {
            enemy.ThrowsAt = now + every;
        }
        else if (now >= enemy.ThrowsAt)
        {
            enemy.ThrowsAt = now + every;
            // Awareness 0.5 stops about 65% of throws; from about 0.77 on, none lands.
            health -= rng.NextDouble() > player.Awareness * 1.3 ? enemy.AttackDamage : 0;
        }
    }

    /// <summary>Those around the boss fall, and the next wave comes.</summary>
    private void Howl()
    {
        if (boss is not { Dead: false, Kind.CallsWaves: true } || now < nextHowl)
        {
            return;
        }

        nextHowl = now + 24;
        howls++;
        // Removed without Kill, so they count neither as killed nor as prey.
        enemies.RemoveAll(enemy => !enemy.Kind.Boss);
        waveStart = now + 2;
        // With three waves, successive howls call waves 2, 3, 1, 2.
        Announce(1 + (howls % waves.Count));
        // Keeps a called wave from bringing another enemy of the boss's own model.
        pendingSpawns.RemoveAll(entry => data.Zombies[entry.Row.Int("IDZombie")].Int("zombieType") == boss.Kind.Model);
    }

    private void Kill(Enemy enemy, bool burst = true)
    {
        if (enemy.Dead)
        {
            return;
        }

        // Set before the burst below, whose kills call this method again: a ring of bursting
        // enemies ends, and each is counted once.
        enemy.Dead = true;
        enemy.LeavesAt = now + CorpseSeconds;
        killed++;
        killedPrey += enemy.Kind.Model == goal.Model ? 1 : 0;
        headKills += enemy.KilledByHead ? 1 : 0;
        killsOfShot++;
        if (enemy == boss)
        {
            bossFell = true;
        }

        if (burst && enemy.Kind.BurstKillsOthers)
        {
            foreach (
                var near in enemies
                    .Where(other => !other.Dead && !other.Kind.Boss && Between(enemy, other) < BurstRadius)
                    .ToArray()
            )
            {
                near.Health -= near.Kind.InGame.WithstandsBursts ? near.MaxHealth / 2.0 : near.MaxHealth;
                if (near.IsFinished)
                {
                    Kill(near);
                }
            }
        }

        if (burst && enemy.Kind.InGame.Bursts && enemy.Distance < BlastRadius)
        {
            health -= enemy.AttackDamage;
        }
    }

    private static double Between(Enemy one, Enemy other) =>
        Math.Sqrt(((one.X - other.X) * (one.X - other.X)) + ((one.Z - other.Z) * (one.Z - other.Z)));
}
