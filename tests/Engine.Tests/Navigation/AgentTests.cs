/*
 * Lets agents walk in small scenes and checks where they go, how close they come to walls and to
 * each other, and whether they arrive. A test first places its floor and walls, then calls
 * Navigation.Bake, then adds agents, and from there on time passes only through run. Obstacles are
 * put in after the bake, since they close a way without a new one. Street, Solid and Agent build
 * the scene, and Dispose ends the run after each test.
 */
using System.Numerics;

namespace SableFen.Engine.Tests;

public sealed class AgentTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void An_agent_walks_round_a_wall_and_halts_where_told()
    {
        Street();
        Solid(new Vector3(0, 1, 0), new Vector3(6, 2, 0.5f));
        Navigation.Bake(walkable: 1);
        NavAgent agent = Agent(new Vector3(0, 0, -5));
        Assert.True(agent.IsOnMesh);
        Assert.False(agent.HasPath);
        agent.StoppingDistance = 1;
        agent.Destination = new Vector3(0, 0, 5);
        // A new destination only asks for a path; the next step finds it.
        Assert.True(agent.PathPending);
        run.Step();
        Assert.False(agent.PathPending);
        // Corners holds what is still ahead, so the agent's own place is put in front. The
        // straight line would be 10 long, and the way round the end of the wall is about 12.
        Vector3[] way = [agent.Object.Position, .. agent.Corners];
        Assert.InRange(way.Zip(way.Skip(1), Vector3.Distance).Sum(), 11f, 13f);

        float widest = 0;
        Assert.True(
            run.StepUntil(
                () =>
                {
                    Vector3 at = agent.Object.Position;
                    widest = MathF.Max(widest, MathF.Abs(at.X));
                    // The wall reaches 3 to the side and 0.25 in depth. The agent's middle has to
                    // stay 0.2 clear of it at every step, not only at the corners.
                    Assert.False(MathF.Abs(at.X) < 3.2f && MathF.Abs(at.Z) < 0.45f);
                    return Vector3.Distance(at, agent.Destination) < 1.05f;
                },
                atMost: 8
            )
        );
        // It has to go round the end of the wall, but no more than 0.8 away from it.
        Assert.InRange(widest, 3.2f, 3.8f);
        // The extra second lets it come to rest, at the stopping distance of 1 and with its face
        // to the goal.
        run.StepFor(1);
        Vector3 left = new Vector3(0, 0, 5) - agent.Object.Position;
        Assert.Equal(1f, left.Length(), 0.1f);
        Assert.Equal(0f, agent.Velocity.Length(), 0.05f);
        Assert.True(Vector3.Dot(agent.Object.Forward, Vector3.Normalize(left)) > 0.9f);
    }

    /// <summary>Who swings over a corner of his way in one slow frame must not circle round it for ever.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(10)]
    [InlineData(7)]
    public void It_gets_round_corners_at_any_frame_rate(int pace)
    {
        Street();
        // This wall runs from X -8 to 2 and the next from -2 to 8, so the shortest way bends one
        // way and then back.
        Solid(new Vector3(-3, 1, -2), new Vector3(10, 2, 0.5f));
        Solid(new Vector3(3, 1, 2), new Vector3(10, 2, 0.5f));
        Navigation.Bake(walkable: 1);
        for (int i = 0; i < 40; i++)
        {
            NavAgent agent = Agent(new Vector3(i * 0.2f - 4f, 0, -7));
            (agent.Speed, agent.Acceleration, agent.AngularSpeed, agent.StoppingDistance) = (4.5f, 10, 180, 0.1f);
            agent.Destination = new Vector3(i * 0.15f - 3f, 0, 7);
            float walked = 0f;
            Vector3 last = agent.Object.Position;
            // The end is fixed once, 12 seconds ahead in the time of the run. At 7 frames a
            // second, a speed of 4.5 means 0.64 in one step and 180 degrees a second a turn of
            // about 26, which is coarse enough to miss a corner.
            for (float end = Clock.Time + 12f; Clock.Time < end && Vector3.Distance(last, agent.Destination) > 0.5f; )
            {
                run.Step(1f / pace);
                walked += Vector3.Distance(agent.Object.Position, last);
                last = agent.Object.Position;
            }

            Assert.True(Vector3.Distance(last, agent.Destination) <= 0.5f, $"{i}: {last} after {walked:0.0} m");
            // Removed at once, so that the next agent does not have to make way for it.
            agent.Object.DestroyNow();
        }
    }

    [Fact]
    public void An_agent_stops_resumes_and_can_be_put_elsewhere()
    {
        Street();
        Navigation.Bake(walkable: 1);
        NavAgent agent = Agent(new Vector3(0, 0, -8));
        agent.Destination = new Vector3(0, 0, 8);
        run.StepFor(1);
        agent.IsStopped = true;
        // The speed is taken away as well, as the place must stay exactly the same and leaves no
        // room for running out.
        agent.Velocity = default;
        Vector3 place = agent.Object.Position;
        run.StepFor(1);
        Assert.Equal(place, agent.Object.Position);
        agent.IsStopped = false;
        // The point lies 0.5 above the floor and the agent must end up on it. The destination
        // outlives the move, as it walks on towards Z 8 unasked.
        Assert.True(agent.Warp(new Vector3(3, 0.5f, 0)));
        run.StepFor(0.5f);
        Assert.InRange(agent.Object.Position.Z, 0.5f, 2f);
        Assert.Equal(0f, agent.Object.Position.Y, 0.001f);
        // There is no ground at 80. Warp says so by returning false, yet the object is put there
        // and stays.
        Assert.False(agent.Warp(new Vector3(80, 0, 0)));
        run.StepFor(0.5f);
        Assert.Equal(80f, agent.Object.Position.X);
    }

    [Fact]
    public void An_agent_goes_on_when_a_barrier_breaks()
    {
        Street();
        Solid(new Vector3(-5.5f, 1, 0), new Vector3(9, 2, 0.5f));
        Solid(new Vector3(5.5f, 1, 0), new Vector3(9, 2, 0.5f));
        Navigation.Bake(walkable: 1);
        // The walls leave a gap from X -1 to 1, which the barrier fills to its full width.
        NavObstacle barrier = new SceneObject("barrier").Add<NavObstacle>(added => added.Size = new Vector3(2, 2, 0.5f));
        NavAgent agent = Agent(new Vector3(0, 0, -4));
        agent.Destination = new Vector3(0, 0, 4);
        run.StepFor(4);
        Assert.Equal(PathState.Partial, agent.Path);
        Assert.True(agent.Object.Position.Z < -0.4f);
        // The destination is not set again: the agent has to notice by itself that the way is
        // open.
        barrier.Object.DestroyNow();
        run.StepFor(4);
        Assert.Equal(PathState.Complete, agent.Path);
        Assert.Equal(4f, agent.Object.Position.Z, 0.2f);
    }

    [Fact]
    public void Nobody_is_caught_on_a_corner()
    {
        Street();
        for (int i = 0; i < 24; i++)
        {
            var centre = new Vector3(Rng.Range(-8f, 8f), 0.5f, Rng.Range(-6f, 6f));
            Solid(centre, new Vector3(Rng.Range(0.1f, 1.6f), 1, Rng.Range(0.1f, 1.6f)));
        }

        Navigation.Bake(walkable: 1);
        Vector3 goal = Vector3.UnitZ * 9f;
        var agents = new List<NavAgent>();
        for (int i = 0; i < 300; i++)
        {
            Navigation.Nearest(new Vector3(Rng.Range(-9f, 9f), 0, Rng.Range(-9f, 5f)), 2f, out Vector3 place);
            // Only places with a whole path to the goal are used, so that whoever fails to arrive
            // was caught on the way. The corners are not needed here and go to a list that is
            // dropped.
            if (Navigation.FindPath(place, goal, []) == PathState.Complete)
            {
                NavAgent agent = Agent(place);
                // All of them go to the same point, which has no room for bodies of any width.
                agent.Radius = 0f;
                agent.Speed = i % 3 == 0 ? 5f : 1.3f;
                agent.Destination = goal;
                agents.Add(agent);
            }
        }

        // The slower ones cover up to 39 in this time, about twice the length of the floor.
        run.StepFor(30f);
        IEnumerable<string> caught = agents
            .Where(agent => Vector3.Distance(agent.Object.Position, goal) > 0.2f)
            .Select(agent => $"at {agent.Object.Position}, on the way to {string.Join(", ", agent.Corners)}");
        Assert.Empty(caught);
    }

    /// <summary>Else it would run past a narrow opening again and again.</summary>
    [Fact]
    public void An_agent_that_would_be_faster_than_it_can_turns_all_the_same()
    {
        Street();
        Navigation.Bake(walkable: 1);
        NavAgent agent = Agent(new Vector3(-4, 0, -9));
        (agent.Speed, agent.Acceleration, agent.Velocity) = (40f, 10f, new Vector3(4, 0, 0));
        agent.Destination = new Vector3(-4, 0, 9);
        // With an acceleration of 10 the velocity can change by about 8 in this time. Aimed
        // straight at 40 ahead, only some 0.8 of that would work against the 4 sideways and about
        // 3.2 would remain. So the sideways part must be taken out first.
        run.StepFor(0.8f);
        Assert.InRange(agent.Velocity.X, -1f, 1f);
        Assert.True(agent.Velocity.Z > 4f);
    }

    /// <summary>Else one who waits would close the way to a free place for all behind him.</summary>
    [Fact]
    public void Who_is_held_up_squeezes_past_one_who_waits_in_a_gap()
    {
        Street();
        Solid(new Vector3(-5.7f, 1, 0), new Vector3(10, 2, 2));
        Solid(new Vector3(5.7f, 1, 0), new Vector3(10, 2, 2)); // a gap of 1.4 between them
        Navigation.Bake(walkable: 1);
        NavAgent waits = Agent(new Vector3(-0.2f, 0, 0)),
            comes = Agent(new Vector3(0, 0, -3));
        // His goal is where he stands, so he has a place to hold and is not merely idle.
        waits.Destination = waits.Object.Position;
        comes.Destination = new Vector3(5, 0, 3);
        Assert.True(run.StepUntil(() => comes.Object.Position.Z > 2f, 8f), $"{comes.Object.Position}");
        Assert.True(waits.Object.Position.Length() < 0.5f, "He is carried along.");
    }

    [Fact]
    public void A_crowd_reaches_its_line_without_overlapping()
    {
        Street();
        Solid(new Vector3(-6f, 1, 0), new Vector3(8, 2, 3));
        Solid(new Vector3(6f, 1, 0), new Vector3(8, 2, 3)); // a gap of 4 between them
        Solid(new Vector3(0.5f, 1, 3.5f), new Vector3(1.5f, 2, 1)); // and a pillar behind it
        Navigation.Bake(walkable: 1);
        var agents = new List<NavAgent>();
        for (int i = 0; i < 30; i++)
        {
            NavAgent agent = Agent(new Vector3(i % 10 - 4.5f, 0, -9 + i / 10));
            agent.Speed = 1.5f + i % 4 * 0.4f;
            // As 7 and 30 have no common factor, i * 7 % 30 gives each agent a place of its own.
            // The places lie 0.6 apart from X -8.7 to 8.7, in another order than the start, so
            // that the ways cross.
            agent.Destination = new Vector3((i * 7 % 30 - 14.5f) * 0.6f, 0, 8);
            agents.Add(agent);
        }

        var before = new Vector3[agents.Count];
        var moves = new Vector3[agents.Count];
        int jerks = 0;
        bool arrived = run.StepUntil(
            () =>
            {
                for (int i = 0; i < agents.Count; i++)
                {
                    Vector3 at = agents[i].Object.Position;
                    Vector3 move = at - before[i];
                    // A jerk is a step of more than 0.004 that points backwards against the one
                    // before. The 60 allowed below are two for each agent.
                    jerks += move.Length() > 0.004f && Vector3.Dot(move, moves[i]) < 0 ? 1 : 0;
                    before[i] = at;
                    moves[i] = move;
                    // Stopping at i looks at each pair once. The limit of 0.55 is just under the
                    // 0.6 between their final places.
                    for (int j = 0; j < i; j++)
                    {
                        Assert.True(Vector3.Distance(at, agents[j].Object.Position) > 0.55f);
                    }
                }

                return agents.TrueForAll(agent => agent.Object.Position.Z > 7.3f);
            },
            atMost: 40
        );
        Assert.True(arrived);
        Assert.InRange(jerks, 0, 60);
    }

    [Fact]
    public void Whoever_follows_close_behind_goes_round_him_who_halts_and_not_through_him()
    {
        Street();
        Navigation.Bake(walkable: 1);
        NavAgent ahead = Agent(Vector3.UnitZ * -5f),
            behind = Agent(new Vector3(0.1f, 0f, -5.65f));
        // The obstacle sits on the walker himself and is off while he walks; otherwise he would
        // block his own ground.
        NavObstacle place = ahead.Object.Add<NavObstacle>(place => (place.On, place.Radius) = (false, 0.4f));
        foreach (NavAgent agent in (NavAgent[])[ahead, behind])
        {
            (agent.Speed, agent.Acceleration, agent.Destination) = (1.7f, 3.4f, Vector3.UnitZ * 5f);
        }

        run.StepFor(1.5f);
        (ahead.On, place.On) = (false, true);
        float least = 1f;
        Assert.True(
            run.StepUntil(
                () =>
                {
                    least = MathF.Min(least, Vector3.Distance(ahead.Object.Position, behind.Object.Position));
                    return behind.Object.Position.Z > ahead.Object.Position.Z + 1f;
                },
                atMost: 5f
            )
        );
        // The lower limit shows that nobody went through him, the upper one that the other did
        // pass close by.
        Assert.InRange(least, 0.55f, 0.7f);
    }

    [Fact]
    public void A_crawler_stays_on_the_ceiling()
    {
        Street();
        Solid(new Vector3(0, 4.5f, 0), new Vector3(10, 1, 20));
        // The beam fills Y 3 to 4 right below the ceiling, from X -2 to 2. As the height must stay
        // at 4 in each step, the crawler can only go round it.
        Solid(new Vector3(0, 3.5f, 0), new Vector3(4, 1, 1)); // a beam hangs in its way
        Navigation.Bake(walkable: 1, areas: NavAreas.All);
        Assert.True(Navigation.Nearest(new Vector3(1, 3, -6), 3, out Vector3 start, NavAreas.Ceiling));
        Assert.Equal(4f, start.Y, 0.001f);

        NavAgent agent = Agent(start, NavAreas.Ceiling);
        agent.Destination = new Vector3(0, 3.5f, 6);
        Assert.True(
            run.StepUntil(
                () =>
                {
                    Assert.Equal(4f, agent.Object.Position.Y, 0.001f);
                    return agent.Object.Position.Z > 5.9f;
                },
                atMost: 10
            )
        );
        Assert.Equal(PathState.Complete, agent.Path);
    }

    /// <summary>
    /// The floor is 1 thick with its middle at -0.5, so one walks at Y 0, from -10 to 10 in X and
    /// Z.
    /// </summary>
    private static void Street() => Solid(new Vector3(0, -0.5f, 0), new Vector3(20, 1, 20));

    private static void Solid(Vector3 centre, Vector3 size) =>
        new SceneObject("solid") { LocalPosition = centre }.Add<BoxCollider>(box => box.Size = size);

    private static NavAgent Agent(Vector3 place, NavAreas area = NavAreas.Floor) =>
        new SceneObject("agent") { LocalPosition = place }.Add<NavAgent>(agent => agent.Area = area);
}
