/*
 * Keeps the walkable grounds for floor and ceiling and the obstacles that cover parts of them, and
 * answers point and path queries in world space. A query turns its points into the ground's space
 * with Turned, asks the NavGround and turns the results back. An obstacle's Covered lists record
 * what it covers on each ground, so ground and lists have to change together. Step renews the
 * cover of moved obstacles before it steps the crowd, which thus meets them where they now stand.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>The meshes, agents and obstacles of the current run.</summary>
internal sealed class NavState
{
    /// <summary>How far off the mesh a path may begin and end.</summary>
    private const float Reach = 2f;

    private readonly List<NavObstacle> obstacles = [];
    /// <summary>
    /// Index 0 is the floor and 1 the ceiling, the same numbering as an obstacle's Covered lists.
    /// An entry is null until Use brings a mesh for it.
    /// </summary>
    private readonly NavGround?[] grounds = new NavGround?[2];

    public NavState()
    {
        Crowd = new NavCrowd(this);
        Run.Current.Join(FramePhase.Frame, Step);
    }

    public NavCrowd Crowd { get; }

    /// <summary>
    /// Mirrors the height for the ceiling, so that (1, 3, 2) becomes (1, -3, 2). Doing it twice
    /// gives the point back, so the same call serves both ways.
    /// </summary>
    public static Vector3 Turned(Vector3 point, NavAreas area) => area == NavAreas.Ceiling ? point with { Y = -point.Y } : point;

    public NavGround? GroundOf(NavAreas area) => grounds[area == NavAreas.Ceiling ? 1 : 0];

    public void Use(NavMesh mesh)
    {
        var ground = new NavGround(mesh);
        grounds[mesh.Settings.Area == NavAreas.Ceiling ? 1 : 0] = ground;
        foreach (NavObstacle obstacle in obstacles)
        {
            // The entries refer to the ground just replaced, so they are dropped without being
            // uncovered, then found anew on the new ground.
            obstacle.Covered[Number(mesh.Settings.Area)].Clear();
            Cover(obstacle, mesh.Settings.Area);
        }
    }

    public void Add(NavObstacle obstacle)
    {
        obstacles.Add(obstacle);
        Cover(obstacle, NavAreas.Floor);
        Cover(obstacle, NavAreas.Ceiling);
    }

    public void Remove(NavObstacle obstacle)
    {
        obstacles.Remove(obstacle);
        Uncover(obstacle);
    }

    public void Change(NavObstacle obstacle)
    {
        // The old cover must come off first, because the lists that say what to lift are filled
        // again by Cover.
        Uncover(obstacle);
        Cover(obstacle, NavAreas.Floor);
        Cover(obstacle, NavAreas.Ceiling);
    }

    public bool Nearest(Vector3 point, float within, NavAreas areas, out Vector3 found)
    {
        found = point;
        bool any = false;
        foreach (NavAreas area in (ReadOnlySpan<NavAreas>)[NavAreas.Floor, NavAreas.Ceiling])
        {
            if (
                (areas & area) != 0
                && GroundOf(area) is { } ground
                && ground.Nearest(Turned(point, area), within, out Vector3 near) >= 0
            )
            {
                near = Turned(near, area);
                // The result starts as the point itself, at distance zero, so without the flag no
                // hit could ever be nearer. On a tie the floor stays.
                if (!any || Vector3.DistanceSquared(near, point) < Vector3.DistanceSquared(found, point))
                {
                    found = near;
                    any = true;
                }
            }
        }

        return any;
    }

    public PathState FindPath(Vector3 from, Vector3 to, List<Vector3> corners, NavAreas area)
    {
        corners.Clear();
        if (GroundOf(area) is not { } ground)
        {
            return PathState.None;
        }

        PathState state = ground.FindPath(Turned(from, area), Turned(to, area), Reach, corners);
        for (int i = 0; i < corners.Count; i++)
        {
            corners[i] = Turned(corners[i], area);
        }

        return state;
    }

    /// <summary>What is left of a move for an agent inside round obstacles: it may go round their middles and away from them.</summary>
    public Vector2 Outwards(NavAgent agent, Vector2 move)
    {
        foreach (NavObstacle obstacle in obstacles)
        {
            Vector3 middle = obstacle.Object.Position;
            Vector2 way = new Vector2(middle.X, middle.Z) - agent.PlanarPosition;
            float inwards = Vector2.Dot(move, way),
                reach = obstacle.Radius + agent.Ground!.Mesh.Settings.Radius;
            if (
                inwards > 0f
                && way.LengthSquared() < reach * reach
                && obstacle.IsRound
                && (obstacle.Areas & agent.Area) != 0
                && MathF.Abs(middle.Y - agent.Object.Position.Y) < obstacle.Height
            )
            {
                // Takes away the part of the move that points at the middle. With way (2, 0) and
                // move (3, 1), inwards is 6, 6 / 4 is 1.5, and (0, 1) is left. An inwards above
                // zero also means that way has a length to divide by.
                move -= way * (inwards / way.LengthSquared());
            }
        }

        return move;
    }

    private static int Number(NavAreas area) => area == NavAreas.Ceiling ? 1 : 0;

    private void Cover(NavObstacle obstacle, NavAreas area)
    {
        if ((obstacle.Areas & area) != 0 && GroundOf(area) is { } ground)
        {
            List<int> covered = obstacle.Covered[Number(area)];
            ground.FindCovered(obstacle.Shape, covered);
            ground.Cover(covered, 1);
        }
    }

    private void Uncover(NavObstacle obstacle)
    {
        // Goes by the recorded lists and not by the obstacle's areas, so cover is lifted even
        // where those areas have changed since.
        for (int i = 0; i < grounds.Length; i++)
        {
            grounds[i]?.Cover(obstacle.Covered[i], -1);
            obstacle.Covered[i].Clear();
        }
    }

    private void Step()
    {
        foreach (NavObstacle obstacle in obstacles)
        {
            if (obstacle.PoseVersion != obstacle.Object.PoseVersion)
            {
                Change(obstacle);
            }
        }

        Crowd.Step(Clock.Delta);
    }
}
