/*
 * Tests what becomes of corpses, loose limbs and blood over water and over open hatches, compared
 * with firm ground. Each test lays the ground, adds an OpenWater or OpenShaft to the scene, kills
 * a walker or drops a limb, and steps the arena until the thing is gone or its time is up. What
 * has sunk or fallen must disappear; what lies on firm ground must stay.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;
using Side = SableFen.Art.Characters.Side;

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
        // The component is there in all cases, with its surface 0.1 m under the floor. On dry
        // ground its Covers answers no for every place, so only that answer differs.
        new SceneObject("Water").Add<OpenWater>(water => (water.Level, water.Covers) = (-0.1f, _ => isWater));
        ZombieWalk zombie = marksman.Walker();
        // Set before the deadly hit, so that he dies with or without a ragdoll as the case
        // demands. Both ways must end under water.
        zombie.myRagdollState = falls;
        SceneObject limb = Templates.Create("Zombies/ZombiePartAsset/Homeless/Zombie_0001_HandL_Mesh_01")!;
        limb.Get<DropPart>()!.MapToParentBones(zombie.Object);
        Marksman.Hit(zombie, ZombiePart.BodyUpper, 50000);
        field.Run.StepFor(3.2f);
        Assert.Equal((true, !isWater), (zombie.isDeadAlready, limb.Exists()));
        Assert.Equal(isWater ? 0 : 2, Find.All<BloodPool>().Count);
        if (isWater)
        {
            Assert.True(Find.One<DropPart>() == null);
            Assert.True(field.Run.StepUntil(() => zombie.isDespawned, 4f), "It stays.");
            Assert.Empty(zombie.skinnedMesh);
        }
        else
        {
            // The pelvis between 5 and 30 cm up: he lies on the ground, neither sunk into it nor
            // still standing.
            Assert.InRange(zombie.Object.Get<Armature>()!["Bip001 Pelvis"].Position.Y, 0.05f, 0.3f);
        }
    }

    /// <summary>He must not hang in the water until then, to be gone all at once.</summary>
    [Fact]
    public void Who_sinks_while_a_hint_holds_the_battle_goes_under_when_it_ends()
    {
        DummyZombie.AddGround();
        new SceneObject("Water").Add<OpenWater>(water => (water.Level, water.Covers) = (-0.1f, static _ => true));
        // Used twice: the first walker sinks undisturbed and shows how long that takes, the second
        // is held up shortly before the end of the same time.
        ZombieWalk Shoot()
        {
            ZombieWalk zombie = new Marksman(field).Walker();
            Marksman.Hit(zombie, ZombiePart.BodyUpper, 50000);
            return zombie;
        }

        ZombieWalk sinking = Shoot();
        float start = Clock.Time;
        Assert.True(field.Run.StepUntil(() => sinking.isDespawned, 15f));
        float lasts = Clock.Time - start;

        sinking = Shoot();
        // Stops 0.4 seconds before he would be gone. Five seconds of pause must not use up this
        // rest, and after it one second must be enough. If sinking went on during the pause he
        // would be gone too early; if it began anew, too late.
        field.Run.StepFor(lasts - 0.4f);
        VTutorialManager.PauseAllZombie();
        field.Run.StepFor(5f);
        Assert.False(sinking.isDespawned);
        VTutorialManager.ResumeAllZombie();
        Assert.True(field.Run.StepUntil(() => sinking.isDespawned, 1f));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_limb_over_a_hatch_falls_into_it(bool isHatch)
    {
        DummyZombie.AddGround();
        ZombieWalk zombie = new Marksman(field).Walker();
        SceneObject limb = Templates.Create("Zombies/ZombiePartAsset/Homeless/Zombie_0001_HandL_Mesh_01")!;
        limb.Get<DropPart>()!.MapToParentBones(zombie.Object);
        // In the second case the hatch is there but inactive, so the limb must stay on the floor.
        new SceneObject("Hatch") { Active = isHatch, LocalPosition = zombie.Object.Position }.Add<OpenShaft>(shaft =>
            shaft.Size = new Vector2(4f)
        );
        Bone elbow = limb.Get<Armature>()![Bip.Forearm(Side.Left)]; // The limb turns about its middle, and its object with it.
        float start = elbow.Position.Y,
            lowest = start;
        // The lowest point is followed frame by frame, and only while the limb exists, as it is
        // gone at the end. The result of StepUntil isn't checked: without a hatch the three
        // seconds simply run out.
        field.Run.StepUntil(
            () =>
            {
                lowest = limb.Exists() ? MathF.Min(lowest, elbow.Position.Y) : lowest;
                return !limb.Exists();
            },
            3f
        );
        // Over the hatch the limb must be gone, but only after a fall of more than 2 metres;
        // vanishing at floor level would fail.
        Assert.Equal((!isHatch, isHatch), (limb.Exists(), lowest < start - 2f));
    }

    /// <summary>The floor goes on over a hatch, for the living. However somebody dies beside it, nothing of him or his blood lies on air.</summary>
    [Theory]
    [InlineData(PerformanceLevel.High, false)]
    [InlineData(PerformanceLevel.High, true)]
    [InlineData(PerformanceLevel.Low, false)]
    public void Whoever_falls_over_a_hatch_falls_into_it(PerformanceLevel level, bool isBurning)
    {
        DeviceInfo.instance.performanceLevel = level;
        var marksman = new Marksman(field);
        marksman.Player.maxHP = marksman.Player.curHP = 1_000_000;
        DummyZombie.AddGround();
        int fallen = 0;
        for (int i = 0; i < 12; i++)
        {
            ZombieWalk zombie = marksman.Walker();
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / 12f);
            // The hatches go round the walker in steps of 30 degrees, at 0.9, 1.15 and 1.4 m in
            // turn. For i = 3 the sine is 1 and the cosine 0, so the hatch lies 0.9 m to his side
            // along X.
            SceneObject hatch = new("Hatch")
            {
                LocalPosition = zombie.Object.Position + new Vector3(sin, 0f, cos) * (0.9f + i % 3 * 0.25f),
            };
            hatch.Add<OpenShaft>(shaft => shaft.Size = new Vector2(1.1f));
            if (isBurning)
            {
                zombie.ReduceHPBySkill(AnimSkill.Fire, 100_000);
            }
            else
            {
                Marksman.Hit(zombie, i % 2 == 0 ? ZombiePart.Head : ZombiePart.BodyUpper, 50000);
            }

            Armature body = zombie.Object.Get<Armature>()!;
            float lowest = 0f;
            // Notes how deep the spine gets. Once he is despawned the last value stands, since his
            // bones then no longer tell of the fall.
            bool HasEnded()
            {
                lowest = zombie.isDespawned ? lowest : MathF.Min(lowest, body["Bip001 Spine"].Position.Y);
                return zombie.isDespawned;
            }

            Assert.True(field.Run.StepUntil(HasEnded, 15f));
            bool hasFallen = lowest < -1.5f;
            fallen += hasFallen ? 1 : 0;
            // His meshes are gone exactly when he fell in; a corpse beside the hatch keeps them.
            Assert.Equal(hasFallen, zombie.skinnedMesh.Count == 0);
            Assert.True(hasFallen || OpenShaft.At(body["Bip001 Head"].Position) == null, $"{i}: his head lies on air");
            // Blood is tested with a margin of 0.4 times the size of its first particle, so a pool
            // 1 m in size must keep its middle 0.4 m away from the opening.
            Assert.DoesNotContain(Find.All<BloodPool>(), pool =>
                OpenShaft.At(pool.Object.Position, 0.4f * pool.Object.GetBelow<ParticleSystem>()!.Particles[0].Size) != null
            );
            // Clears corpse, pool and hatch and lets two seconds pass, so that nothing of this
            // round is counted in the next.
            Gameplay.instance.ReleaseCorpse(zombie);
            field.Game.zombilePool.ClearPool();
            hatch.DestroyNow();
            field.Run.StepFor(2f);
        }

        // Of twelve at least two must fall in and at least one must not, or one of the two
        // outcomes would never have been tested.
        Assert.InRange(fallen, 2, 11);
    }
}
