/*
 * Asks Navigation for paths and nearest points directly, without agents. A test builds boxes,
 * bakes them and then compares the answers with distances that follow from the sizes of the boxes.
 * FindPath tells by its result whether the goal was reached and writes the way into the list
 * corners, which the assertions and Length read afterwards.
 */
using System.Numerics;

namespace SableFen.Engine.Tests;

public sealed class PathTests : IDisposable
{
    private readonly Run run = new();
    /// <summary>
    /// Shared by the calls within a test. FindPath replaces what is in it, so it shows only the
    /// latest way, from the start to the end.
    /// </summary>
    private readonly List<Vector3> corners = [];

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_path_goes_round_walls_by_the_short_side()
    {
        Solid(new Vector3(0, -0.5f, 0), new Vector3(20, 1, 20));
        Solid(new Vector3(-2, 1, 0), new Vector3(10, 2, 0.1f));
        Navigation.Bake(walkable: 1);

        Assert.Equal(PathState.Complete, Navigation.FindPath(new Vector3(2, 0, -3), new Vector3(2, 0, 3), corners));
        Assert.Equal(4, corners.Count);
        // The wall runs from X -7 to 3. From X 2 the right end is 1 away and the left end 9, and
        // the two corners between start and goal keep 0.2 to 0.6 clear of the right one.
        Assert.All(corners[1..3], corner => Assert.InRange(corner.X, 3.2f, 3.6f));
        Assert.InRange(Length(), 6.6f, 7f);
        Assert.Equal(PathState.Complete, Navigation.FindPath(new Vector3(5, 0, -3), new Vector3(5, 0, 3), corners));
        // From X 5 nothing is in the way, so only start and goal are left.
        Assert.Equal(2, corners.Count);
    }

    [Fact]
    public void An_unreachable_goal_gives_a_partial_path()
    {
        Solid(new Vector3(0, -0.5f, 0), new Vector3(20, 1, 20));
        Solid(new Vector3(0, 1, 2), new Vector3(20, 2, 0.5f));
        Navigation.Bake(walkable: 1);

        Assert.Equal(PathState.Partial, Navigation.FindPath(new Vector3(3, 0, -5), new Vector3(3, 0, 6), corners));
        // The wall begins at Z 1.75 and spans the floor. The way ends about 0.35 before it, at the
        // X of the goal.
        Assert.Equal(1.4f, corners[^1].Z, 0.2f);
        Assert.Equal(3f, corners[^1].X, 0.2f);
        // A start beside the floor gives no path at all, and neither does a kind of ground that
        // was not baked. The list is emptied then, so no old way is left in it.
        Assert.Equal(PathState.None, Navigation.FindPath(new Vector3(30, 0, 0), Vector3.Zero, corners));
        Assert.Equal(PathState.None, Navigation.FindPath(Vector3.Zero, Vector3.One, corners, NavAreas.Ceiling));
        Assert.Empty(corners);
    }

    /// <summary>The open ground nearest to somebody surrounded may be a gap that is closed all round: who went for that would stand behind others.</summary>
    [Fact]
    public void A_partial_path_ends_as_near_to_its_goal_as_one_can_get_not_to_a_closed_room_beside_it()
    {
        Solid(new Vector3(0, -0.5f, 0), new Vector3(20, 1, 20));
        Navigation.Bake(walkable: 1);
        // The first wall is thick and covers the goal itself, from Z -0.1 to 0.9. Together with
        // the others it shuts in a strip in front of it, from Z -1.1 to -0.1.
        foreach (
            (float x, float z, float width, float depth) in ((float, float, float, float)[])
                [(0, 0.4f, 6, 1), (0, -1.15f, 6, 0.1f), (-3, 0, 0.1f, 2), (3, 0, 0.1f, 2)]
        )
        {
            new SceneObject("wall") { LocalPosition = new Vector3(x, 0, z) }.Add<NavObstacle>(wall =>
                wall.Size = new Vector3(width, 2, depth)
            );
        }

        Assert.Equal(PathState.Partial, Navigation.FindPath(new Vector3(0, 0, -5), Vector3.Zero, corners));
        // The closed strip would be nearest but cannot be entered. Behind the walls one gets to
        // about 1.2 from the goal, in front only to about 1.5, so the way leads round to the back.
        Assert.Equal(1.2f, corners[^1].Z, 0.2f);
    }

    [Fact]
    public void The_nearest_point_lies_on_open_ground_within_reach()
    {
        Solid(new Vector3(0, -0.5f, 0), new Vector3(10, 1, 10));
        Solid(new Vector3(0, 1, 0), new Vector3(2, 2, 2));
        Navigation.Bake(walkable: 1);

        Assert.True(Navigation.Nearest(new Vector3(3, 0.4f, 3.05f), 1, out Vector3 found));
        // X and Z come back as they were and only the height changes, so the point is not rounded
        // to a grid.
        Assert.Equal(0f, Vector3.Distance(new Vector3(3, 0, 3.05f), found), 0.01f);
        Assert.True(Navigation.Nearest(new Vector3(0.9f, 0, 0), 1, out found));
        // The block ends at X 1 and open ground begins 0.3 to 0.5 beyond it. That is at least 0.4
        // from the point asked for, so the reach of 0.3 in the next call is too short.
        Assert.InRange(found.X, 1.3f, 1.5f);
        Assert.False(Navigation.Nearest(new Vector3(0.9f, 0, 0), 0.3f, out _));
        Assert.False(Navigation.Nearest(new Vector3(3, 5, 3), 3, out _));
        Assert.False(Navigation.Nearest(new Vector3(3, 0, 3), 3, out _, NavAreas.Ceiling));
    }

    [Fact]
    public void One_climbs_stairs_and_ramps_and_passes_below_what_is_high_enough()
    {
        Solid(new Vector3(0, -0.5f, 0), new Vector3(30, 1, 20));
        Solid(new Vector3(0, 2.9f, 0), new Vector3(6, 0.2f, 4)); // a bridge at 3
        for (int i = 0; i < 14; i++)
        {
            // Fourteen steps of 0.2 climb to 2.8, and the last rise leads on to the bridge at 3.
            // They begin at X -7.2 and end at -3, where the bridge starts.
            float top = 0.2f * (i + 1);
            Solid(new Vector3(-3 - (14 - i) * 0.3f + 0.15f, top / 2, 0), new Vector3(0.3f, top, 4));
        }

        SceneObject ramp = Solid(new Vector3(6, 1.4f, 0), new Vector3(7f, 0.2f, 4));
        // Tilted like this, the ramp falls from about 3 at the edge of the bridge to the floor
        // near X 9.
        ramp.LocalAngles = new Vector3(0, 0, -26);
        Navigation.Bake(walkable: 1);

        Assert.Equal(PathState.Complete, Navigation.FindPath(new Vector3(-12, 0, 0), new Vector3(0, 3, 0), corners));
        Assert.Equal(3f, corners[^1].Y, 0.05f);
        Assert.Equal(PathState.Complete, Navigation.FindPath(new Vector3(0, 3, 0), new Vector3(12, 0, 0), corners));
        Assert.InRange(Length(), 12f, 14f);
        // The bridge hangs over the middle of this way with its underside at 2.8, and a straight
        // line shows that it neither blocks nor diverts.
        Assert.Equal(PathState.Complete, Navigation.FindPath(new Vector3(0, 0, -8), new Vector3(0, 0, 8), corners));
        Assert.Equal(2, corners.Count);
    }

    [Theory]
    [InlineData(0.08f, 5f)]
    [InlineData(0.14f, 20f)]
    [InlineData(0.2f, -40f)]
    public void Nobody_walks_through_a_thin_thing_that_leans(float thickness, float lean)
    {
        Solid(new Vector3(0, -0.5f, 0), new Vector3(20, 1, 20));
        SceneObject post = Solid(new Vector3(0.07f, 1.5f, 0.03f), new Vector3(thickness, 3.4f, thickness));
        // Leaning moves the top and the foot apart in Z: at 40 degrees each end lies about 1.1
        // from the middle.
        post.LocalAngles = new Vector3(lean, 0, 0);
        Navigation.Bake(walkable: 1);

        Assert.Equal(PathState.Complete, Navigation.FindPath(new Vector3(0, 0, -5), new Vector3(0, 0, 5), corners));
        // The straight way would stay at X 0, so one corner beyond 0.3 is enough to show that the
        // post was seen.
        Assert.Contains(corners, corner => MathF.Abs(corner.X) > 0.3f);
    }

    [Fact]
    public void An_obstacle_closes_a_gap_until_it_is_gone()
    {
        Solid(new Vector3(0, -0.5f, 0), new Vector3(20, 1, 20));
        Solid(new Vector3(-5.5f, 1, 0), new Vector3(9, 2, 0.5f));
        Solid(new Vector3(5.5f, 1, 0), new Vector3(9, 2, 0.5f));
        Navigation.Bake(walkable: 1);
        var barrier = new SceneObject("barrier");
        NavObstacle obstacle = barrier.Add<NavObstacle>(added => added.Size = new Vector3(2, 2, 0.5f));

        PathState Ask() => Navigation.FindPath(new Vector3(0, 0, -5), new Vector3(0, 0, 5), corners);

        Assert.Equal(PathState.Partial, Ask());
        // Switching takes effect at once, without a step between, and so does DestroyNow further
        // down.
        obstacle.On = false;
        Assert.Equal(PathState.Complete, Ask());
        obstacle.On = true;
        Assert.Equal(PathState.Partial, Ask());
        barrier.LocalPosition = new Vector3(0, 0, 6);
        // An obstacle that was moved is noticed in the next step.
        run.Step();
        Assert.Equal(PathState.Complete, Ask());
        barrier.LocalPosition = default;
        Navigation.Bake(walkable: 1); // a new mesh knows the obstacles that stand
        Assert.Equal(PathState.Partial, Ask());
        barrier.DestroyNow();
        Assert.Equal(PathState.Complete, Ask());
    }

    private static SceneObject Solid(Vector3 centre, Vector3 size)
    {
        var solid = new SceneObject("solid") { LocalPosition = centre };
        solid.Add<BoxCollider>(box => box.Size = size);
        return solid;
    }

    private float Length() => corners.Zip(corners.Skip(1), Vector3.Distance).Sum();
}
