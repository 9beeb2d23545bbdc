using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Physics has one level floor over mud and water, but nothing lies on water as on a floor.</summary>
public sealed class OpenWaterTests : IDisposable
{
    private readonly ZombieArena field = new();

    public void Dispose() => field.Dispose();

    [Theory]
    [InlineData(true, RagdollState.All)]
    [InlineData(true, RagdollState.None)]
    [InlineData(false, RagdollState.All)]
    public void Water_takes_bodies_limbs_and_blood_that_dry_ground_keeps(bool isWater, RagdollState falls)
    {
        var marksman = new Marksman(field);
        marksman.Player.maxHP = marksman.Player.curHP = 1_000_000;
        DummyZombie.AddGround();
        new SceneObject("Water").Add<OpenWater>(water => (water.Level, water.Covers) = (-0.1f, _ => isWater));
        ZombieWalk zombie = marksman.Walker();
        zombie.myRagdollState = falls;
        SceneObject limb = Templates.Create("Zombies/ZombiePartAsset/Homeless/Zombie_0001_HandL_Mesh_01")!;
        limb.Get<DropPart>()!.MapToParentBones(zombie.Object);
        Marksman.Hit(zombie, ZombiePart.BodyUpper, 50000);
        field.Run.StepFor(3.2f);
        Assert.Equal((true, !isWater), (zombie.isDeadAlready, limb.Exists()));
        Assert.Equal(isWater ? 0 : 1, Find.All<BloodPool>().Count);
        if (isWater)
        {
            Assert.True(Find.One<DropPart>() == null);
            Assert.True(field.Run.StepUntil(() => zombie.isDespawned, 4f), "It stays.");
            Assert.Empty(zombie.skinnedMesh);
        }
        else
        {
            Assert.InRange(zombie.Object.Get<Armature>()!["Bip001 Pelvis"].Position.Y, 0.05f, 0.3f);
        }
    }
}
