using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Tests.Battle;

public sealed class AbilityTests : IDisposable
{
    private readonly ShootingRange range = new(GUNID.MP5);

    public void Dispose() => range.Dispose();

    [Theory]
    [InlineData("SpAbLightningBtn", 5, 4)] // Seven are in its reach; the chain has five links.
    [InlineData("SpAbIceBtn", 2, 0)]
    public void A_button_strikes_the_nearest(string button, int struck, int arcs)
    {
        ZombieBase[] row = [.. Enumerable.Range(0, 8).Select(i => range.Zombie(new Vector3(i % 2 * 0.8f, 0f, 4f + (i * 1.2f))))];
        int whole = row[0].curTotalHP;
        range.Hud.OnClick(new SceneObject(button));
        range.Hud.OnClick(new SceneObject(button));
        range.Pass(0.2f);
        Assert.Equal(Enumerable.Range(0, 8).Select(i => i < struck), row.Select(zombie => zombie.curTotalHP < whole));
        Assert.Equal(arcs, Find.All<EffectSkillOnLine>().Count());
    }

    [Fact]
    public void The_fire_ball_curves_onto_a_zombie_beside_the_aim_and_needs_something_to_aim_at()
    {
        range.AimAt(new Vector3(0f, 50f, 10f));
        range.Player.UseFireSpAb();
        Assert.Empty(Find.All<ControlSkillBullet>());

        range.Box(new Vector3(0f, -0.5f, 0f), new Vector3(100f, 1f, 100f), GlobalLayers.Ground);
        ZombieBase zombie = range.Zombie(new Vector3(6f, 0f, 18f));
        range.AimAt(new Vector3(0f, 0f, 14f));
        range.Step();
        range.Player.UseFireSpAb();
        range.Pass(0.1f);
        Assert.False(zombie.isDead());
        range.Pass(3f);
        Assert.True(zombie.isDead());
        Assert.Empty(Find.All<ControlSkillBullet>());
    }
}
