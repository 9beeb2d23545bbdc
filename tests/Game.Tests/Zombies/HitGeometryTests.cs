/*
 * Checks where shots meet the capsules that stand for a zombie's body. Some tests pose a whole
 * dummy and ask PartAt which part a line meets; the others build a single ball with Ball and fire
 * at it along Z with Shoot. Capsule places are kept for the frame in which a shot first asks for
 * them, so the tests call run.Step after placing things and before the first shot. The simulated
 * intersection is the exception and reads the present place.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Tests.Zombies;

/// <summary>
/// The test framework makes a new instance for each test and each row of data, so each has its own
/// run.
/// </summary>
public sealed class HitGeometryTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    /// <summary>The modelling pose: arms half lifted, hands at 0.62 and 1.12. The shots come from the front.</summary>
    [Theory]
    [InlineData(0f, 1.70f, ZombiePart.Head)]
    [InlineData(0.105f, 1.70f, ZombiePart.Head)]
    [InlineData(0.115f, 1.70f, ZombiePart.None)]
    [InlineData(0f, 1.30f, ZombiePart.BodyUpper)]
    [InlineData(0.1f, 1.0f, ZombiePart.BodyBelow)]
    [InlineData(-0.30f, 1.36f, ZombiePart.LeftArmUpper)]
    [InlineData(0.52f, 1.20f, ZombiePart.RightArmBelow)]
    [InlineData(0.10f, 0.65f, ZombiePart.RightLegUpper)]
    [InlineData(-0.115f, 0.25f, ZombiePart.LeftLegBelow)]
    [InlineData(0f, 0.3f, ZombiePart.None)]
    [InlineData(0.4f, 1.7f, ZombiePart.None)]
    public void A_shot_hits_what_it_points_at(float x, float y, ZombiePart expected)
    {
        // The zombie stands away from the origin, so a capsule left in local space would be
        // missed. At a height of 1.70 the edge of the head lies between 0.105, which hits, and
        // 0.115, which doesn't; the row at 0 and 0.3 passes between the legs.
        SceneObject zombie = DummyZombie.Create(new Vector3(3, 0, 5)).Object;
        run.Step();
        Assert.Equal(expected, PartAt(zombie, new Vector3(3 + x, y, 9), new Vector3(3 + x, y, 0)));
    }

    /// <summary>Tall or short, everybody stands on the ground where the clip puts him, and is hit where his head is seen.</summary>
    [Theory]
    [InlineData("Idle")]
    [InlineData("MoveWalk")]
    [InlineData("MoveRun")]
    [InlineData("AppearJumpWindow1")]
    public void Heights_move_neither_soles_nor_heads_away_from_where_they_belong(string clip)
    {
        // Carries two sole points of the modelling pose through the skin matrices and keeps only
        // their height above the ground.
        float[] Soles(Armature armature) =>
            [.. HumanSkeleton.Shade[..2].Select(sole => Vector3.Transform(sole.Position, armature.Skin[sole.Bone]).Y)];
        var tops = new List<float>();
        foreach (WalkerBody body in Enum.GetValues<WalkerKind>().SelectMany(Walkers.Of))
        {
            // Both play the same clip, but only the second wears the body, so the first shows
            // where soles and root belong.
            Armature average = DummyZombie.Create(clip: clip).Armature,
                armature = DummyZombie.Create(clip: clip).Armature;
            body.Wear(armature.Object.Add<SkinnedRenderer>(), armature);
            run.Step();
            foreach ((float usual, float own) in Soles(average).Zip(Soles(armature)))
            {
                Assert.Equal(usual, own, 0.02f);
            }

            Assert.Equal(average[Bip.Footsteps].Position, armature[Bip.Footsteps].Position);
            // The same point of the skull as in the modelling pose, carried to where the clip and
            // the body's height put it.
            var skull = Vector3.Transform(new Vector3(0, 1.70f, 0.01f), armature.Skin[armature.Skeleton.Index(Bip.Head)]);
            Assert.Equal(ZombiePart.Head, PartAt(armature.Object, skull + Vector3.UnitZ * 4, skull - Vector3.UnitZ * 4));
            tops.Add(skull.Y);
            average.Object.DestroyNow();
            armature.Object.DestroyNow();
        }

        // Without this the test would also pass if all bodies had the same height.
        Assert.True(tops.Max() - tops.Min() > 0.15f, $"{tops.Max() - tops.Min()}");
    }

    [Fact]
    public void Fourteen_capsules_follow_the_rotated_and_scaled_body()
    {
        SceneObject zombie = DummyZombie.Create(yaw: 90).Object;
        zombie.LocalScale = new Vector3(2f);
        run.Step();
        // Sorted by the number after "Node ", since as text "Node 10" would come before "Node 2".
        var nodes = zombie
            .GetAllBelow<FastCollider>()
            .SelectMany(collider => collider.colliderNodes)
            .OrderBy(node => int.Parse(node.name[5..]))
            .ToList();
        // Fourteen capsules but thirteen parts, so the two can't be paired one to one.
        Assert.Equal(Enumerable.Range(0, 14).Select(i => $"Node {i}"), nodes.Select(node => node.name));
        Assert.Equal(13, zombie.GetAllBelow<ZombiePartDetectOnHit>().Count);

        // The right arm points backwards when the body looks to the right.
        Vector3 hand = HumanSkeleton.Shared["Bip001 R Hand"].Position * 2;
        // A turn by 90 degrees takes (x, y, z) to (z, y, -x), so (1, 2, 3) becomes (3, 2, -1). The
        // forearm's capsule has to end at the hand, and its place and radius both double with the
        // scale.
        Vector3 end = nodes.Single(node => node.transform.Name == "Bip001 R Forearm").GetWorldLastPt();
        Assert.Equal(0f, Vector3.Distance(new Vector3(hand.Z, hand.Y, -hand.X), end), 1e-3f);
        Assert.Equal(2 * 0.1090137f, nodes[0].GetWorldRadius(), 1e-5f);
    }

    [Fact]
    public void A_capsule_stays_where_the_first_shot_of_a_frame_met_it()
    {
        FastCollider ball = Ball(new Vector3(0, 0, 10), 0.5f);
        run.Step();
        Assert.True(Shoot(ball, 0, 0, out Vector3 point));
        // The point reported is at 9, a whole metre before the ball's middle, and not at 9.5 where
        // its surface begins.
        Assert.Equal(new Vector3(0, 0, 9), point);
        // No step lies between this move and the next shot, so that shot still meets the ball at
        // its old place. After the step it misses, and a miss leaves the point at its default.
        ball.Object.Position = new Vector3(5, 0, 10);
        Assert.True(Shoot(ball, 0, 0, out _));
        run.Step();
        Assert.False(Shoot(ball, 0, 0, out point));
        Assert.Equal(default, point);
    }

    [Fact]
    public void A_simulated_shot_meets_it_where_it_is_now()
    {
        FastCollider ball = Ball(new Vector3(5, 0, 10), 0.5f);
        run.Step();
        // This miss also fixes the ball at x = 5 for ordinary shots in this frame, so a hit below
        // must come from its present place.
        Assert.False(Shoot(ball, 0, 0, out _));
        ball.Object.Position = new Vector3(0, 0, 10);
        ball.isActive = false;
        Vector3 end = new(0, 0, 30);
        Assert.True(ball.colliderNodes[0].SimulateIsCylindricalIntersect(default, end, 0.1f, out _, out _));
        // The node ignores isActive, while the inactive collider answers false and still fills in
        // both points.
        Assert.False(ball.SimulateIsCylindricalIntersect(default, end, 0.1f, out Vector3 point, out Vector3 onAxis));
        Assert.Equal((new Vector3(0, 0, 9), new Vector3(0, 0, 9)), (point, onAxis));
    }

    [Theory]
    [InlineData(0.5f, 0f, false, false)]
    [InlineData(0.49f, 0f, false, true)]
    [InlineData(0.9f, 0.5f, false, true)]
    [InlineData(1.0f, 0.5f, false, false)]
    [InlineData(0.9f, 0.5f, true, false)]
    public void Touching_is_no_hit_and_walls_know_no_bullet_width(float aside, float bullet, bool isWall, bool hits)
    {
        // A shot hits when its distance aside is less than the ball's radius plus the bullet's:
        // 0.9 is under 0.5 + 0.5, but 1.0 only touches. For a wall the bullet's part is dropped,
        // so 0.9 misses.
        FastCollider ball = Ball(new Vector3(0, 0, 10), 0.5f);
        ball.isWall = isWall;
        run.Step();
        Assert.Equal(hits, Shoot(ball, aside, bullet, out _));
        // The second shot falls in the same frame, so isActive is asked at each shot and not kept
        // like the place.
        ball.isActive = false;
        Assert.False(Shoot(ball, aside, bullet, out _));
    }

    [Fact]
    public void A_shot_from_within_a_body_hits_at_its_beginning()
    {
        FastCollider ball = Ball(new Vector3(0, 0, 0.3f), 0.5f);
        run.Step();
        Assert.True(Shoot(ball, 0, 0.1f, out Vector3 point));
        // The shot starts inside the ball, so the point is its own start, not one behind it.
        Assert.Equal(default, point);
    }

    private static bool Shoot(FastCollider at, float aside, float bullet, out Vector3 point) =>
        at.IsCylindricalIntersect(new Vector3(aside, 0, 0), new Vector3(aside, 0, 30), bullet, out point, out _);

    private static FastCollider Ball(Vector3 place, float radius)
    {
        FastCollider ball = new SceneObject("Ball") { LocalPosition = place }.Add<FastCollider>();
        var node = new FastColliderNode();
        node.Init("Node 0", ball.Object);
        // With both ends on one spot the capsule is a ball around the object's position.
        node.firstPt = default;
        node.lastPt = default;
        node.radius = radius;
        ball.colliderNodes.Add(node);
        return ball;
    }

    /// <summary>
    /// Takes the first collider in the list that the line meets, not the nearest one, and gives
    /// None when it meets nothing.
    /// </summary>
    private static ZombiePart PartAt(SceneObject zombie, Vector3 from, Vector3 to) =>
        zombie
            .GetAllBelow<FastCollider>()
            .Find(collider => collider.IsLineSegmentIntersect(from, to, out _))
            ?.Object.Get<ZombiePartDetectOnHit>()!
            .part
        ?? ZombiePart.None;
}
