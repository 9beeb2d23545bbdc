/*
 * Plays the player's side of a frame: the gun's spread settles, then come reloading, choosing a
 * target and perhaps one shot. Act runs these in order and returns early while a reload, reaction
 * time, fire interval or spin-up lasts. Times are compared with the simulation clock in seconds.
 * The spread, open, is a percentage that each shot raises and Settle moves; Aim turns it into an
 * angle.
 */
using SableFen.Balance.Design;

namespace SableFen.Balance.Battle;

/// <summary>What the player does: choose, turn, aim, fire, reload.</summary>
public sealed partial class BattleSimulation
{
    private const double Eye = 1.7,
        ShotSteps = 3;

    private Enemy? target;
    private bool atHead;
    private double readyAt;
    private double nextShot;
    private double reloadedAt;
    private double spinning;
    private int clip;
    private double open;
    private double opensTo;
    private double opensPerSecond;
    private double openedAt;
    private double lastOffset;
    private double lastOffsetAt;
    private int drums;
    private int killsOfShot;

    private void Act()
    {
        // Stands before every early return, so the spread also moves during a reload.
        Settle();
        if (now < reloadedAt)
        {
            return;
        }

        if (clip <= 0)
        {
            reloadedAt = now + gun.Reload;
            // The clip is full at once, but reloadedAt holds fire until the reload is over.
            clip = gun.Clip;
            return;
        }

        Choose();
        if (target is null || now < readyAt || now < nextShot || target.Distance > gun.Reach)
        {
            // Losing the target stops the spin; merely waiting for the next shot keeps it.
            spinning = target is null ? 0 : spinning;
            return;
        }

        if (gun.Fire == Fire.Minigun && (spinning += Frame) < 0.6)
        {
            return;
        }

        // With an interval of 100 ms and a Click of 0.15 s, a held gun waits 0.1 s, others 0.15 s.
        // The tiny subtraction keeps rounding in the clock from costing a whole frame.
        nextShot = now + Math.Max(gun.Interval / 1000.0, gun.Held ? 0 : player.Click) - 1e-6;
        clip--;
        // Kill raises this during Shoot, so it must be zero beforehand to tell a multiple kill.
        killsOfShot = 0;
        Shoot();
        multipleKills += killsOfShot > 1 ? 1 : 0;
        OpenSpread();
    }

    /// <summary>The nearest danger in time, not in metres. A drum beside several of them comes first, if the player sees it.</summary>
    private void Choose()
    {
        Enemy? danger = null;
        foreach (var enemy in enemies)
        {
            danger = !enemy.Dead && enemy.IsSeen && (danger is null || enemy.Threat < danger.Threat) ? enemy : danger;
        }

        if (danger is null)
        {
            target = null;
            return;
        }

        // Multiplying by Frame makes the chance one per second: Awareness 0.5 lights a drum after
        // about two seconds on average.
        if (drums > 0 && now - waveStart > 4 && rng.NextDouble() < player.Awareness * Frame)
        {
            LightDrum();
        }

        // Keeps the player from wavering: with a target at threat 5, a danger at 4 is ignored and
        // one at 3 is taken.
        if (target is { Dead: false } && (danger == target || danger.Threat > target.Threat - 1.5))
        {
            return;
        }

        var angle = target is null ? 0.3 : Math.Abs(danger.Bearing - target.Bearing);
        target = danger;
        // A shield always sends the aim to the head; a hat without a shield sends it to the body.
        atHead = danger.Shield > 0 || (danger.Hat <= 0 && rng.NextDouble() < player.HeadShotShare);
        readyAt = now + player.Reaction + (angle / player.TurnSpeed);
    }

    private void LightDrum()
    {
        var near = enemies.Where(enemy => !enemy.Dead && enemy.Distance is > 9 and < 23).ToArray();
        // With fewer than three in range, the drum is kept.
        if (near.Length < 3)
        {
            return;
        }

        drums--;
        readyAt = now + 0.8;
        foreach (var enemy in near.Take(5))
        {
            Hurt(enemy, () => Damage.Blast(enemy, battle.Int("FuelDamage"), now));
        }
    }

    private void Settle()
    {
        if (open < opensTo)
        {
            open = Math.Min(opensTo, open + (opensPerSecond * Frame));
        }
        else if (now > openedAt + 0.1)
        {
            open = Math.Max(0, open - (100 / gun.Closing * Frame));
            // Keeps the opening branch from starting again while the spread closes.
            opensTo = open;
        }
    }

    private void OpenSpread()
    {
        // A step is 34, so quick shots open the spread to 34, 68 and then 100.
        var next = Math.Min(100, open + Math.Ceiling(100 / ShotSteps));
        if (next > open)
        {
            opensTo = next;
            opensPerSecond = (next - open) / gun.Opening;
            openedAt = now;
        }
    }

    /// <summary>The direction of a shot: the player's own error, then the gun's spread, as angles.</summary>
    private (double Yaw, double Pitch) Aim(Enemy enemy)
    {
        var wild = enemy.Speed > 1.5 && !enemy.Stands(now) ? 1 + (enemy.Speed / 6) : 1;
        var error = player.AimError * wild / 100;
        // The last offset fades to nothing within 0.1 s. After 0.05 s half of it remains as the
        // lower bound, so rapid fire does not jump back to the centre.
        var least = lastOffset * Math.Max(0, 1 - ((now - lastOffsetAt) / 0.1));
        var most = Math.Max(least, gun.Spread * open / 100);
        lastOffset = least + ((most - least) * rng.NextDouble());
        lastOffsetAt = now;
        var angle = rng.NextDouble() * 2 * Math.PI;
        var height = enemy.Kind.Shape.Aim(atHead, enemy.Size);
        return (
            enemy.Bearing + (error * Gauss()) + (lastOffset / 100 * Math.Sin(angle)),
            Math.Atan2(height - Eye, enemy.Distance) + (error * Gauss()) + (lastOffset / 100 * Math.Cos(angle))
        );
    }

    /// <summary>
    /// The Box-Muller method gives a normal spread around zero; 1 - NextDouble() is never zero,
    /// which the logarithm could not take.
    /// </summary>
    private double Gauss() => Math.Sqrt(-2 * Math.Log(1 - rng.NextDouble())) * Math.Cos(2 * Math.PI * rng.NextDouble());
}
