/*
 * Base for the tests of a single boss: it writes a mission of two waves, the boss and his
 * servants, and offers the means to watch and fight him. Begin must come first, because the other
 * members reach for a boss who exists only then; Fight calls it itself. Await steps the battle
 * until he reaches a state, while Shoot and Hit do him damage by way of a bullet or directly.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>A battle of one boss, with a wave of servants for him to call.</summary>
public abstract class BossFight<TBoss>(int zombie, int mission) : CampaignBattle
    where TBoss : ZombieBoss
{
    private const int Gate = 7,
        Drifter = 1010;

    /// <summary>
    /// Valid from Begin on; a boss of another type fails in the cast.
    /// </summary>
    protected static TBoss Boss => (TBoss)System.boss!;

    protected static int Servants => System.zombilePool.zombiesSpawned.Count(other => other.IsRunning && !other.IsBoss());

    /// <summary>Up to his appearance.</summary>
    protected void Begin(bool plays = false)
    {
        Write(
            "ConfigMissionRegion_5.13",
            [
                string.Join('\t', new Game.Config.ConfigMission().ColumnNames),
                $"1\t{mission}\t1\t0\t{zombie}\t1\t{Gate}\t2.5\t0\t9\t1.2\t0\t\t\t10\t0",
                $"2\t{mission}\t2\t0\t{Drifter}\t2\t0\t0.2\t0\t9\t1.2\t0\t\t\t10\t0",
            ]
        );
        TestBundles.UseZombiePacks();
        Enter(mission, plays);
        Assert.True(Run.Current.StepUntil(() => System.boss is { IsRunning: true }, 30f), "The boss does not come.");
    }

    /// <summary>Returns the states that he went through, the last one included.</summary>
    protected static List<ZombieState> Await(ZombieState state, float seconds = 60f)
    {
        // The state he starts in is noted only to detect the first change, and is cut off on
        // return. From Move by way of Howl to Run, the result is Howl, Run. A state that comes and
        // goes within one step is missed.
        List<ZombieState> seen = [Boss.State];
        Run.Current.StepUntil(
            () =>
            {
                if (Boss.State != seen[^1])
                {
                    seen.Add(Boss.State);
                }

                return Boss.State == state;
            },
            seconds
        );
        Assert.True(Boss.State == state, $"No {state} after {string.Join(' ', seen)}");
        return seen[1..];
    }

    /// <summary>The automatic player, with every shot doing this share of the boss's health.</summary>
    protected Gameplay.Outcome Fight(float share)
    {
        Begin(plays: true);
        System.player!.aidKitCount = 0;
        Run.Current.StepUntil(
            () =>
            {
                // Set before each check, so a change of the gun's damage does not last. With 1000
                // health and a share of 0.25 a shot does 251; the 1 keeps a tiny share from doing
                // nothing.
                System.player.gun.damage = 1 + (int)(Boss.totalHP * share);
                return Gameplay.instance.IsDecided || System.player.isDead();
            },
            600f
        );
        return System.player.isDead() ? Gameplay.Outcome.Lost : Gameplay.instance.Result;
    }

    /// <summary>A real bullet from the player's eye.</summary>
    protected static void Shoot(Vector3 target)
    {
        Vector3 eye = System.player!.Object.Position;
        // The end lies 5 % beyond the target, 10.5 m away for one at 10 m, so the bullet does not
        // stop short of the surface.
        MainUIEvent
            .Instance!.ResolverFor(new Shooter { Weapon = System.player.gun.gunConfig })
            .Fire(GunType.Normal, eye, Vector3.Lerp(eye, target, 1.05f), false);
    }

    /// <summary>
    /// Rounded up, so that a threshold given as a fraction is reached: 12.2 becomes 13.
    /// </summary>
    protected static void Hit(ZombiePart part, float damage) => Zombies.Marksman.Hit(Boss, part, (int)MathF.Ceiling(damage));
}
