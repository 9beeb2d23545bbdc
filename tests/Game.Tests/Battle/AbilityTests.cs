/*
 * Checks the player's special abilities and the collider queries behind aimed shots on a bare
 * shooting range. Each test gets its own range, places zombies at chosen points, fires through the
 * buttons, the player or VUtil directly, and disposes of the range afterwards. Results are read
 * from health, from the effect objects left in the scene, or from the colliders a query returns.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;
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
        // The eight stand in a zigzag, x 0 or 0.8 and z from 4 to 12.4, so index order is also
        // order of distance.
        ZombieBase[] row = [.. Enumerable.Range(0, 8).Select(i => range.Zombie(new Vector3(i % 2 * 0.8f, 0f, 4f + (i * 1.2f))))];
        int whole = row[0].curTotalHP;
        // OnClick gets a new object that has nothing but its name, so the name alone picks the
        // ability.
        range.Hud.OnClick(new SceneObject(button));
        range.Hud.OnClick(new SceneObject(button));
        range.Pass(0.2f);
        // The whole pattern is compared, so the struck ones must be the first in the row; five
        // hits elsewhere would fail. Five links are joined by four arcs.
        Assert.Equal(Enumerable.Range(0, 8).Select(i => i < struck), row.Select(zombie => zombie.curTotalHP < whole));
        Assert.Equal(arcs, Find.All<EffectSkillOnLine>().Count);
    }

    [Fact]
    public void The_fire_ball_curves_onto_a_zombie_beside_the_aim_and_needs_something_to_aim_at()
    {
        // The aim is high in the air with no ground placed yet, so no ball may appear.
        range.AimAt(new Vector3(0f, 50f, 10f));
        range.Player.UseFireSpAb();
        Assert.Empty(Find.All<ControlSkillBullet>());

        // The box is one unit thick and centred at -0.5, which puts its top at height 0.
        range.Box(new Vector3(0f, -0.5f, 0f), new Vector3(100f, 1f, 100f), GlobalLayers.Ground);
        // It stands 6 to the side of the aimed point and 4 beyond it, about 7.2 away, so a
        // straight ball would miss.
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

    /// <summary>Nobody nearer than ten metres is its target.</summary>
    [Fact]
    public void The_fire_ball_bursts_on_who_stands_in_its_way()
    {
        range.Box(new Vector3(0f, -0.5f, 0f), new Vector3(100f, 1f, 100f), GlobalLayers.Ground);
        // The near one is under ten metres and is therefore passed over as target; the ball sets
        // out for the far one and meets the near one on the way.
        ZombieBase near = range.Zombie(new Vector3(0f, 0f, 5f)),
            far = range.Zombie(new Vector3(6f, 0f, 25f));
        range.AimAt(new Vector3(0f, 0f, 14f));
        range.Step();
        range.Player.UseFireSpAb();
        range.Pass(1.2f);
        Assert.Equal((true, false, 0), (near.isDead(), far.isDead(), Find.All<ControlSkillBullet>().Count));
    }

    [Fact]
    public void Queries_find_the_capsules_on_a_line_and_in_a_cone()
    {
        FastCollider[] heads =
        [
            .. ((Vector3[])[new(0, 0, 14), new(0, 0, 8), new(6, 0, 8)]).Select(place => range.Zombie(place).headCollider!),
        ];
        // The line runs level at head height from z 0 to 30. It passes through heads[1] at 8 and
        // heads[0] at 14; heads[2] lies about 37 degrees to the side, outside the cone of 30.
        Vector3 near = heads[1].colliderNodes[0].GetWorldCenter(),
            from = near with { Z = 0 },
            to = near with { Z = 30 };
        Assert.Same(heads[1], VUtil.GetFirstColForSkill(from, from, to, heads, 0.3f)?.Capsule);
        Assert.Null(VUtil.GetFirstCollider(from, from, from - Vector3.UnitZ, heads));
        Assert.Equal(
            heads[..2].ToHashSet(),
            VUtil.GetColForShotGun(from, to, heads, 1, angle: 30, countBullet: 5).Select(hit => hit.Capsule).ToHashSet()
        );

        List<BulletHit> hits = [];
        int passed = 0;
        Assert.True(VUtil.CalculateBulletHit(from, to, 0.3f, hits, ref passed, heads, null));
        // The single hit is the head at z 14, although the one at z 8 is nearer, so nearness does
        // not decide the result of this query.
        Assert.Equal((1, heads[0].Object), (passed, Assert.Single(hits).hitObject));

        IEnumerable<Collider> bodies = VUtil
            .SimulateGetZombieColForGun(from, from + Vector3.UnitZ, 0)
            .Select(hit => hit.Collider);
        Assert.Contains(heads[0], VUtil.SimulateGetZombiePartColForGun(from, to, bodies, 0.3f).Select(hit => hit.Capsule));

        var root = new SceneObject("Root");
        _ = new SceneObject("Leaf", new SceneObject("Branch", root));
        // The leaf below the branch counts as well, the root itself does not.
        Assert.Equal(2, VUtil.count_children(root));
    }
}
