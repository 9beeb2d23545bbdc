using System.Numerics;

namespace SableFen.Art.HardSurface;

/// <summary>Fills an outline with triangles by ear clipping. Holes are first joined to it by bridges.</summary>
internal static class Triangulator
{
    /// <param name="loops">The outline counter-clockwise, then its holes clockwise.</param>
    public static IEnumerable<Vector2[]> Fill(IEnumerable<List<Vector2>> loops)
    {
        List<List<Vector2>> all = [.. loops.Select(loop => loop.Where((p, i) => Vector2.DistanceSquared(p, loop[(i + 1) % loop.Count]) > 1e-5f).ToList())];
        List<Vector2> ring = all[0];
        while (all.Count > 1)
        {
            Bridge(all);
        }

        while (ring.Count >= 3)
        {
            // The shortest diagonal first: that keeps triangles plump, which light baked into vertices needs.
            Vector2[] Ear(int i) => [ring[(i + ring.Count - 1) % ring.Count], ring[i], ring[(i + 1) % ring.Count]];
            int[] order = [.. Enumerable.Range(0, ring.Count).OrderBy(i => Vector2.DistanceSquared(Ear(i)[0], Ear(i)[2]))];
            int tip = order.FirstOrDefault(i => IsEar(Ear(i), ring), order[0]);
            yield return Ear(tip);
            ring.RemoveAt(tip);
        }
    }

    private static bool IsEar(Vector2[] t, List<Vector2> ring) =>
        Side(t[0], t[1], t[2]) > 1e-5f
        && !ring.Exists(p => p != t[0] && p != t[1] && p != t[2] && Side(t[0], t[1], p) >= 0 && Side(t[1], t[2], p) >= 0 && Side(t[2], t[0], p) >= 0);

    /// <summary>Splices in the hole that is nearest to the outline, by the shortest way that crosses nothing.</summary>
    private static void Bridge(List<List<Vector2>> all)
    {
        List<Vector2> ring = all[0];
        (int at, List<Vector2> hole, int from) = (
            from i in Enumerable.Range(0, ring.Count)
            where ring.Count(p => p == ring[i]) == 1
            from loop in all.Skip(1)
            from j in Enumerable.Range(0, loop.Count)
            orderby Vector2.DistanceSquared(ring[i], loop[j])
            select (i, loop, j)
        ).First(way => !all.Exists(loop => Crosses(loop, ring[way.i], way.loop[way.j])));
        ring.InsertRange(at, [ring[at], .. hole[from..], .. hole[..(from + 1)]]);
        all.Remove(hole);
    }

    private static bool Crosses(List<Vector2> loop, Vector2 a, Vector2 b) =>
        loop.Where((p, i) => loop[(i + 1) % loop.Count] is var q && Side(a, b, p) * Side(a, b, q) < 0 && Side(p, q, a) * Side(p, q, b) < 0).Any();

    private static float Side(Vector2 a, Vector2 b, Vector2 p) => Profile.Cross(b - a, p - a);
}
