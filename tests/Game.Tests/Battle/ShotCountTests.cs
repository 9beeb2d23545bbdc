/*
 * Checks the battle's counts of shots, of shots that struck a zombie and of multiple kills, by
 * firing guns of different types on a ShootingRange. Each test places its zombies, aims, calls
 * FireDoneEvent for one finished shot and waits until whatever was fired has arrived. The counts
 * live in Gameplay.instance and on the player, and every case starts from a new range.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>What each shot has hit and killed, whatever gun it came from.</summary>
public sealed class ShotCountTests
{
    private const int Pistol = 2,
        Shotgun = 9,
        AutoAim = 12,
        Lightning = 14;

    public static TheoryData<int> OneOfEachType =>
        [
            Pistol,
            Shotgun,
            AutoAim,
            Lightning,
            GUNID.FlameThrower,
            GUNID.GrenadeLauncher,
            GUNID.SoundBreaker,
            GUNID.Sniper_AWM,
            GUNID.Crossbow_001,
        ];

    [Theory]
    [MemberData(nameof(OneOfEachType))]
    public void Only_a_shot_that_strikes_no_zombie_is_a_miss(int gun)
    {
        using var range = new ShootingRange(gun);
        // A wall behind the zombie, 30 wide and so reaching from -15 to 15: the second shot, aimed
        // at x = -12, ends there and not in the open.
        range.Box(new Vector3(0f, 2f, 20f), new Vector3(30f, 8f, 1f), GlobalLayers.Ground);
        // A hundred times its health lets it outlive the first shot, so that a hit is counted
        // without a kill.
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 7f), health: 100f);
        void Shoot(Vector3 target)
        {
            range.AimAt(target);
            // Leaves the aim some frames to settle before the shot.
            range.Pass(0.2f);
            range.Hud.FireDoneEvent();
            range.Pass(2f);
        }

        Shoot(zombie.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter());
        // One shot is one hit, also for a gun whose single shot may strike several times.
        Assert.Equal((true, 1, 1), Accuracy());
        // Taken away, so that not even a wide or self-aiming shot can find a zombie the second
        // time.
        zombie.Despawn(force: true);
        Shoot(new Vector3(-12f, 3f, 20f));
        // The shots rise to 2 while the hits stay at 1, and the full accuracy is lost.
        Assert.Equal((false, 1, 2), Accuracy());
    }

    [Fact]
    public void The_drones_hits_are_not_the_players()
    {
        using var range = new ShootingRange(Pistol);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 7f), health: 100f);
        int health = zombie.curTotalHP;
        var drone = new SceneObject("Drone") { Position = new Vector3(1f, 2f, 0f) };
        // The player himself shoots well past the zombie, so any hit that is counted would have to
        // be the drone's.
        range.AimAt(new Vector3(-12f, 3f, 20f));
        range.Pass(0.2f);
        range.Hud.FireDoneEvent();
        range.Hud.FireDoneEventByOther(drone, zombie.headCollider!.colliderNodes[0].GetWorldCenter(), 5, (int)GunType.Normal);
        // Shows that the drone did strike; without this, a count of 0 would prove nothing.
        Assert.True(zombie.curTotalHP < health);
        Assert.Equal((0, 1), (Gameplay.instance.numberOfShootedAmmoOnZombie, Gameplay.instance.numberOfShootedAmmo));
    }

    /// <summary>The quest's two counts, and whether no shot has missed yet.</summary>
    private static (bool, int, int) Accuracy()
    {
        Gameplay battle = Gameplay.instance;
        return (battle.IsFullAccuracy, battle.numberOfShootedAmmoOnZombie, battle.numberOfShootedAmmo);
    }

    [Theory]
    [InlineData(Lightning)]
    [InlineData(GUNID.FlameThrower)]
    [InlineData(GUNID.GrenadeLauncher)]
    [InlineData(GUNID.SoundBreaker)]
    [InlineData(GUNID.Sniper_AWM)]
    [InlineData(GUNID.Crossbow_001)]
    public void Two_are_a_multi_kill_only_when_both_die(int gun)
    {
        // With a hundred times their health both live and nothing is counted; with a hundredth
        // both die by one shot, which makes one multi-kill and not two.
        foreach ((float health, int kills) in ((float, int)[])[(100f, 0), (0.01f, 1)])
        {
            using var range = new ShootingRange(gun);
            // Far more than the two that stand here, so their deaths are not those of the last
            // zombies in the battle.
            Gameplay.instance.totalZombie = 1000;
            ZombieBase first = range.Zombie(new Vector3(0f, 0f, 7f), health);
            // One metre behind the first and on the same line, within reach of a shot that goes
            // through, spreads or bursts.
            range.Zombie(new Vector3(0f, 0f, 8f), health);
            range.AimAt(first.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter());
            range.Pass(0.2f);
            range.Hud.FireDoneEvent();
            range.Pass(6f); // An arrow flies on for so long.
            Assert.Equal(kills, range.Player.countMultiMegaKill);
        }
    }
}
