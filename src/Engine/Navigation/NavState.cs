using System.Numerics;

namespace SableFen.Engine;

/// <summary>The meshes, agents and obstacles of the run under way.</summary>
internal sealed class NavState
{
    private readonly List<NavAgent> agents = [];
    private readonly List<NavObstacle> obstacles = [];
    private readonly Dictionary<NavAreas, NavMesh> meshes = [];

    public void Use(NavMesh mesh) => meshes[mesh.Settings.Area] = mesh;

    public void Add(NavAgent agent) => agents.Add(agent);

    public void Remove(NavAgent agent) => agents.Remove(agent);

    public void Add(NavObstacle obstacle) => obstacles.Add(obstacle);

    public void Remove(NavObstacle obstacle) => obstacles.Remove(obstacle);

    public void Change(NavObstacle obstacle)
    {
    }

    public bool Nearest(Vector3 point, float within, NavAreas areas, out Vector3 found)
    {
        found = point;
        return false;
    }

    public PathState FindPath(Vector3 from, Vector3 to, List<Vector3> corners, NavAreas area)
    {
        corners.Clear();
        return PathState.None;
    }

    public bool IsOn(NavAgent agent) => false;

    public bool Warp(NavAgent agent, Vector3 point) => false;
}
