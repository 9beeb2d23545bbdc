/*
 * Checks that a pool of blood lies under the part that bleeds, on the surface that carries it. One
 * test throws a body over edges of several shapes and compares visible pools with the trunk as
 * time goes on; another shoots off a head and looks for a pool at the neck. The last lays a
 * headless body by hand across an edge and calls BloodPool.SpreadUnder directly, without any time
 * passing. Pools are found across the whole scene, so a case works in an arena of its own.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Blood lies under the body, on what carries it: not where the body was when it began to bleed.</summary>
public sealed class BloodPoolTests
{
    /// <summary>Where he stands before the blast, in metres from the edge over which it throws him.</summary>
    private static readonly float[] fromEdge = [0.1f, 0.5f, 0.9f, 1.3f, 1.7f, 2.2f];

    /// <summary>Half seconds after which the last has slid on, and the blood that he left has dried.</summary>
    private const int Settled = 14;

    /// <summary>
    /// The numbers are the height of the edge, the depth of the top surface and the count of steps.
    /// Results for all distances are gathered first, so that one failure lists every place that
    /// went wrong.
    /// </summary>
    [Theory]
    [InlineData("kerb", 0.12f, 6f, 1)]
    [InlineData("deck", 0.35f, 6f, 1)]
    [InlineData("sandbags", 0.6f, 0.9f, 1)]
    [InlineData("platform", 1f, 6f, 1)]
    [InlineData("stairs", 0.9f, 6f, 5)]
    public void Whoever_is_thrown_over_an_edge_bleeds_where_he_lies(string place, float height, float deep, int steps)
    {
        var wrong = new List<string>();
        int pools = 0;
        foreach (float away in fromEdge)
        {
            using var field = new ZombieArena();
            DummyZombie.AddGround();
            for (int step = 0; step < steps; step++)
            {
                // For the stairs, step 0 is 0.9 m high and ends at z = 10; step 4 is 0.18 m high
                // and ends at z = 11.2. The boxes start at the same back edge and lie inside one
                // another, so there are no gaps between steps.
                float high = height * (steps - step) / steps,
                    far = deep + step * 0.3f;
                new SceneObject(place)
                {
                    Position = new Vector3(0f, high / 2f, 10f - deep + far / 2f),
                    Layer = GlobalLayers.Ground,
                }.Add<BoxCollider>(box => box.Size = new Vector3(20f, high, far));
            }

            ZombieWalk zombie = new Marksman(field).Walker();
            // The sandbags are only 0.9 m deep. From 0.9 m off the edge he therefore stands behind
            // them on the ground and is thrown over them.
            zombie.Object.Position = new Vector3(0f, away < deep ? height : 0f, 10f - away);
            zombie.BeHitSkill(
                ZombiePart.None,
                AnimSkill.Fire,
                5000,
                zombie.Object.Position - Vector3.UnitZ,
                Vector3.UnitZ,
                Skill_Type.Fire,
                isRagdoll: true
            );
            for (int look = 0; look < 30; look++)
            {
                field.Run.StepFor(0.5f);
                // With the body cleared away there is no trunk left to compare with.
                if (zombie.isDespawned && zombie.skinnedMesh.Count == 0)
                {
                    break;
                }

                Vector3 trunk = zombie.Object.Get<Armature>()![Bip.Spine].Position;
                foreach (BloodPool pool in Find.All<BloodPool>())
                {
                    Vector3 gap = trunk - pool.Object.Position;
                    Particle stain = pool.Object.GetBelow<ParticleSystem>()!.Particles[0];
                    // Judged from look 15 on, which is 8 s after the blast, and only while the
                    // stain can still be seen. The trunk must then be 0 to 0.4 m above the pool
                    // and within 0.35 m of it sideways.
                    if (
                        look > Settled
                        && stain.Color.A > 0.05f
                        && (gap.Y is < 0f or > 0.4f || (gap with { Y = 0f }).Length() > 0.35f)
                    )
                    {
                        wrong.Add($"{away} m from the edge, after {look * 0.5f} s: {gap:0.00}");
                        // Ends the looks for this distance, after the other pools of this look
                        // have been checked.
                        look = 30;
                    }
                }
            }

            pools += Find.All<BloodPool>().Count;
        }

        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
        // Without pools nothing could be wrong, so at least four are required over the six
        // distances.
        Assert.True(pools > fromEdge.Length / 2, $"{pools} pools");
    }

    /// <summary>Not at the waist, under a neck on dry ground.</summary>
    [Fact]
    public void Who_has_lost_his_head_bleeds_at_the_neck()
    {
        using var field = new ZombieArena();
        DummyZombie.AddGround();
        var marksman = new Marksman(field);
        marksman.Gun.damage = 5000;
        // The gun is set to take parts off, and its damage is high enough for one hit to cost him
        // his head.
        marksman.Gun.gunConfig!.gunEffect = (byte)GunEffect.DropPart;
        ZombieWalk zombie = marksman.Walker();
        ZombiePartDetectOnHit head = zombie.headPart!;
        head.BeHit(head.Object.Position, Vector3.UnitZ, false);
        field.Run.StepFor(5f);
        // The head bone stays in the skeleton when the head is gone, and marks the end of the
        // neck.
        Vector3 neck = zombie.Object.Get<Armature>()![Bip.Head].Position;
        Assert.Contains(Find.All<BloodPool>(), pool => Vector3.Distance(pool.Object.Position, neck) < 0.3f);
    }

    /// <summary>A step that his neck lies across leaves no room there. Beyond the edge of a quay or a roof there is no ground.</summary>
    [Theory]
    [InlineData("step", -0.02f)]
    [InlineData("quay", 0.1f)]
    public void Who_lies_with_his_neck_at_an_edge_bleeds_too(string place, float beyond)
    {
        using var field = new ZombieArena();
        // Only the step has ground below it; beyond the quay there is nothing for blood to land
        // on.
        if (place == "step")
        {
            DummyZombie.AddGround();
        }

        ZombieWalk zombie = new Marksman(field).Walker();
        zombie.misspart = ZombiePart.Head;
        Armature bones = zombie.Object.Get<Armature>()!;
        // A quarter turn lays him down with his head towards -Z and his feet towards +Z, so his
        // body lies over the block and his neck at its edge.
        zombie.Object.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.PI / 2f);
        zombie.Object.Position = new Vector3(0f, 0.4f, 10f);
        // Read only after he has been turned and moved, because the block is placed by it.
        Vector3 neck = bones[Bip.Head].Position;
        new SceneObject(place)
        {
            // The block is 1 m high and 2 m deep. Its top is at -0.3 + 0.5 = 0.2, where the pool
            // is expected, and its edge is beyond metres from the neck: 2 cm short of it for the
            // step, 10 cm past it for the quay.
            Position = neck with { Y = -0.3f } + (1f + beyond) * Vector3.UnitZ,
            Layer = GlobalLayers.Ground,
        }.Add<BoxCollider>(box => box.Size = new Vector3(6f, 1f, 2f));
        BloodPool.SpreadUnder(zombie.Object);
        BloodPool pool = Assert.Single(Find.All<BloodPool>());
        Assert.Equal(0.2f, pool.Object.Position.Y, 0.02f);
    }
}
