using System.Numerics;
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
        range.Box(new Vector3(0f, 2f, 20f), new Vector3(30f, 8f, 1f), GlobalLayers.Ground);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 7f), health: 100f);
        void Shoot(Vector3 target)
        {
            range.AimAt(target);
            range.Pass(0.2f);
            range.Hud.FireDoneEvent();
            range.Pass(2f);
        }

        Shoot(zombie.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter());
        Assert.True(Gameplay.instance.IsFullAccuracy);
        zombie.Despawn(force: true);
        Shoot(new Vector3(-12f, 3f, 20f));
        Assert.False(Gameplay.instance.IsFullAccuracy);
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
        foreach ((float health, int kills) in ((float, int)[])[(100f, 0), (0.01f, 1)])
        {
            using var range = new ShootingRange(gun);
            Gameplay.instance.totalZombie = 1000;
            ZombieBase first = range.Zombie(new Vector3(0f, 0f, 7f), health);
            range.Zombie(new Vector3(0f, 0f, 8f), health);
            range.AimAt(first.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter());
            range.Pass(0.2f);
            range.Hud.FireDoneEvent();
            range.Pass(6f); // An arrow flies on for so long.
            Assert.Equal(kills, range.Player.countMultiMegaKill);
        }
    }
}
