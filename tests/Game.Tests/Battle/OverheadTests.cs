using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Battle;

/// <summary>Who flies or crawls overhead comes round what stands there, as far as the player sees it.</summary>
public sealed class OverheadTests : IDisposable
{
    /// <summary>Metres that a crawler's back is below his path, and half the height of a trunk.</summary>
    private const float Drop = 0.35f,
        Trunk = 0.15f;

    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void Nobody_flies_or_crawls_through_what_is_seen(SceneID scene)
    {
        Scenes.Load((int)scene);
        CrawlRouteManager.instance.Init();
        FlyRouteManager.instance.Init();
        PlacePlan plan = BattlePlace.PlanOf((int)scene)!;
        Face[] faces = [.. SeenPlace.TrianglesOf(SeenPlace.Read(plan)).Select(Face.Of)];
        var met = new List<string>();
        for (int i = 0; Routes.Of(plan, i).Post is { } post; i++)
        {
            met.AddRange(MetOn(CrawlRouteManager.instance.GetRoute(i), [0f], Drop).Select(thing => $"crawl route {i}: {thing}"));
            met.AddRange(
                MetOn(FlyRouteManager.instance.GetRoute(i), [-12f, 0f, 12f], 0f).Select(thing => $"flight route {i}: {thing}")
            );

            IEnumerable<string> MetOn(VRoute route, float[] fan, float drop) =>
                from near in (Face[][])[NearTo(faces, route)]
                from turn in fan
                from height in (float[])[-Trunk, Trunk]
                let line = LineOf(post, route, turn, height - drop)
                from step in line.Zip(line.Skip(1))
                from face in near
                where face.IsNear(step.First) && SeenPlace.Crosses(step.First, step.Second, face.A, face.B, face.C)
                let seen = Vector3.Lerp((step.First + step.Second) / 2f, post.Eye, 0.03f)
                where !faces.Any(other => SeenPlace.Crosses(post.Eye, seen, other.A, other.B, other.C))
                select $"{face.Name} at {step.First:0.0}";
        }

        Assert.True(met.Count == 0, string.Join("\n", met.Distinct()));
    }

    /// <summary>Few of them: the sweep would else look at all faces of the place at each step.</summary>
    private static Face[] NearTo(Face[] faces, VRoute route)
    {
        const float Wide = 4f; // Half the way between two of the points, and how far the outermost bats are from it.
        Vector3[] points = [.. Enumerable.Range(0, 9).Select(i => route.GetPositionOnRoute(i / 8f))];
        return [.. faces.Where(face => points.Any(point => Vector3.Distance(point, face.Middle) < face.Reach + Wide))];
    }

    /// <summary>Bats that share a route leave it to either side, the more the nearer they come.</summary>
    private static Vector3[] LineOf(Post post, VRoute route, float turn, float height)
    {
        const float Step = 0.25f;
        int steps = (int)MathF.Ceiling(route.GetLength() / Step);
        return
        [
            .. from i in Enumerable.Range(0, steps + 1)
            let share = (float)i / steps
            let aside = Angles.ToRotation(0f, turn * share * share)
            select post.Position
                + Vector3.Transform(route.GetPositionOnRoute(share) - post.Position, aside)
                + Vector3.UnitY * height,
        ];
    }

    private readonly record struct Face(string Name, Vector3 A, Vector3 B, Vector3 C, Vector3 Middle, float Reach)
    {
        public static Face Of((string Name, Vector3 A, Vector3 B, Vector3 C) seen)
        {
            Vector3 middle = (seen.A + seen.B + seen.C) / 3f;
            float size = new[] { seen.A, seen.B, seen.C }.Max(corner => Vector3.Distance(corner, middle));
            return new Face(seen.Name, seen.A, seen.B, seen.C, middle, size + 0.5f);
        }

        public bool IsNear(Vector3 point) => Vector3.DistanceSquared(point, Middle) < Reach * Reach;
    }
}
