/*
 * Turns a planned place into named triangles, so that a test can ask what stands between an eye
 * and a point. Read fills a kit from the plan, TrianglesOf lists the kit's surfaces, props and
 * boards in world coordinates, and Crosses tests one stretch against one triangle. Nothing is kept
 * between calls.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Game.Tests.Battle;

/// <summary>All that is seen of a place, as triangles: its colliders tell of no lamp, rope or sign.</summary>
internal static class SeenPlace
{
    public static PlaceKit Read(PlacePlan plan)
    {
        var kit = new PlaceKit(hasFaces: true);
        plan.Populate(kit);
        return kit;
    }

    /// <summary>
    /// Surface meshes are taken as they lie, while a prop's points are rotated first and then moved
    /// to its position. A prop with a distant mesh is read from that one instead of its full mesh.
    /// </summary>
    public static IEnumerable<(string Name, Vector3 A, Vector3 B, Vector3 C)> TrianglesOf(PlaceKit kit) =>
        [
            .. Enum.GetValues<Surface>()
                .SelectMany(surface => TrianglesOf($"{surface}", kit[surface].Mesh, static point => point)),
            .. kit.Props.SelectMany(placed =>
                TrianglesOf(placed.Prop.Name, (placed.Prop.Mesh.Distant ?? placed.Prop.Mesh).Data, point =>
                    placed.Position + Vector3.Transform(point, placed.Rotation)
                )
            ),
            .. kit.Boards.SelectMany(TrianglesOf),
        ];

    /// <summary>Moller and Trumbore's test of a stretch against a triangle.</summary>
    public static bool Crosses(Vector3 from, Vector3 to, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 way = to - from,
            right = b - a,
            up = c - a,
            side = Vector3.Cross(way, up),
            off = from - a,
            over = Vector3.Cross(off, right);
        // For a stretch parallel to the triangle scale is 0, and the divisions give infinity or no
        // number, which the comparisons below turn into false.
        float scale = Vector3.Dot(right, side),
            u = Vector3.Dot(off, side) / scale,
            v = Vector3.Dot(way, over) / scale;
        // The last value is the share of the way at which the plane is met; both ends are left
        // out, so a triangle that only touches the target does not count. From the origin to (0,
        // 0, 2) against (-1, -1, 1), (3, -1, 1), (-1, 3, 1), u and v are 0.25 and the share is
        // 0.5: crossed.
        return u >= 0f && v >= 0f && u + v <= 1f && Vector3.Dot(up, over) / scale is > 0f and < 1f;
    }

    private static IEnumerable<(string Name, Vector3 A, Vector3 B, Vector3 C)> TrianglesOf(
        string name,
        MeshData mesh,
        Func<Vector3, Vector3> put
    )
    {
        Vector3[] corners = [.. mesh.Vertices.Select(vertex => put(vertex.Position))];
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            yield return (name, corners[mesh.Indices[i]], corners[mesh.Indices[i + 1]], corners[mesh.Indices[i + 2]]);
        }
    }

    private static IEnumerable<(string Name, Vector3 A, Vector3 B, Vector3 C)> TrianglesOf(Board board)
    {
        // x and y are shares of the board's width and height counted from its middle, so its edges
        // lie at half.
        Vector3 Corner(float x, float y) =>
            board.Centre + Vector3.Transform(new Vector3(x * board.Width, y * board.Height, 0f), board.Rotation);
        Vector3 low = Corner(-0.5f, -0.5f),
            high = Corner(0.5f, 0.5f);
        return [("a sign", low, Corner(0.5f, -0.5f), high), ("a sign", low, high, Corner(-0.5f, 0.5f))];
    }
}
