using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

public sealed class ProjectileTests
{
    /// <summary>A projectile hurts when it arrives, not when it is fired, and goes back to its pool.</summary>
    [Theory]
    [InlineData(GUNID.FlameThrower)]
    [InlineData(GUNID.SoundBreaker)]
    [InlineData(GUNID.Crossbow_001)]
    [InlineData(AutoAim)]
    public void Projectiles_deal_damage_on_arrival(int gun)
    {
        using var range = new ShootingRange(gun);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 9f));
        range.Pass(0.3f);
        int before = zombie.curTotalHP;
        range.Hud.FireDoneEvent();
        Assert.Equal(before, zombie.curTotalHP);
        range.Step();
        Assert.Equal(before, zombie.curTotalHP);
        range.Pass(1.2f);
        Assert.True(zombie.curTotalHP < before || zombie.isDeadAlready);
        range.Pass(14f);
        Assert.Empty(Find.All<Flame>());
        Assert.Empty(Find.All<ShockWave>());
        Assert.Empty(Find.All<Arrow>());
        Assert.Empty(Find.All<MyTrail>());
    }

    [Fact]
    public void A_gun_that_aims_itself_also_finds_tanks()
    {
        using var range = new ShootingRange(AutoAim);
        VEnvironment.instance.CreateEnvironment(eEnvironment.FuelTank, new Vector3(0f, 0f, 12f));
        range.Player.Object.Rotation = range.Player.destinationRot = Angles.LookRotation(new Vector3(0f, -1.2f, 12f));
        range.Pass(0.3f);
        Assert.Equal(VEnvironment.instance.fastColliderSpawned, range.Hud.listTarget);
        for (int shot = 0; shot < 20 && VEnvironment.instance.StillHaveObjectOnMap(); shot++)
        {
            range.Hud.FireDoneEvent();
            range.Pass(0.5f);
        }

        Assert.False(VEnvironment.instance.StillHaveObjectOnMap());
        range.Pass(0.3f);
        Assert.Empty(range.Hud.listTarget);
    }

    /// <summary>It drops on its way and sticks out of what it hits.</summary>
    [Fact]
    public void An_arrow_falls_and_stays_in_the_wall()
    {
        using var range = new ShootingRange(GUNID.Crossbow_001);
        range.Box(new Vector3(0f, 2f, 30f), new Vector3(8f, 8f, 1f), 14).Add<SableFen.Game.Fx.ControlEffectObject>();
        range.Gun.ArrowEffectMove(range.Player.Object.Position + new Vector3(0f, 0f, 65f), false);
        range.Pass(2f);
        Vector3 tip = Assert.Single(Find.All<Arrow>()).Object.Position;
        Assert.Equal(29.3f, tip.Z, 0.3f);
        Assert.InRange(tip.Y, 0f, 1.6f);
    }

    private const int AutoAim = 12;
}
