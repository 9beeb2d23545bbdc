/*
 * Shapes the fen from the posts alone. The constructor turns them into a list of paths, each a
 * line with a radius, and Build then makes the mud, the water, the flat collider and the reeds.
 * DistanceToPaths measures a spot against that list and HeightAt turns the distance into ground
 * height, so the terrain, the water test and the reeds agree on where people walk.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Places;

/// <summary>The fen's ground: level mud wherever anybody walks, and water, tussocks and reeds everywhere else.</summary>
internal sealed class MudBanks
{
    private const float WaterLevel = -0.1f;

    private static readonly Vector2 low = new(-44f, -26f),
        high = new(60f, 86f);

    private readonly List<(Vector2 From, Vector2 To, float Radius)> paths = [];

    public MudBanks(Post[] posts)
    {
        foreach ((int i, Post post) in posts.Index())
        {
            var at = new Vector2(post.X, post.Z);
            paths.Add((at, post.At(8f, 0f), 2.8f));
            // The first post links to itself, which gives a disc of radius 3 around it. Posts 1
            // and 2 get a causeway back to the one before; from index 3 on the radius is 0, which
            // DistanceToPaths skips.
            paths.Add((at, new Vector2(posts[Math.Max(0, i - 1)].X, posts[Math.Max(0, i - 1)].Z), i < 3 ? 3f : 0f));
            paths.AddRange(post.Features.OfType<QueenRoot>().Select(root => (at, StalkOf(root, post), 1.6f)));
            paths.AddRange(post.Entries.All.Select(entry => (post.At(entry.Distance + 1.5f, entry.Bearing), at, MathF.Abs(entry.Bearing) < 15f ? 1.8f : 0.7f)));
        }
    }

    public void Build(PlaceKit kit, Pit[] hatches)
    {
        Terrain.Add(kit[Surface.Mud], low, high, HeightAt, at => new Vector3(0.80f, 0.78f, 0.76f) * Math.Clamp(1f + at.Y * 2f, 0.5f, 1f), hatches);
        kit[Surface.Water].AddFloor(low - new Vector2(70f), high + new Vector2(70f), WaterLevel, new Vector3(0.34f, 0.42f, 0.36f));
        kit.Water = (WaterLevel, at => HeightAt(at) < WaterLevel / 2f); // Marks have a width, and none may hang over the edge.
        Vector2 middle = (low + high) / 2f;
        // One flat box with its top at y = 0, so the solid ground does not follow the dips that
        // HeightAt makes.
        kit.AddCollider(new Vector3(middle.X, -0.5f, middle.Y), new Vector3(high.X - low.X, 1f, high.Y - low.Y), kind: SolidKind.Ground);

        var random = new Random(7);
        for (int tries = 3000; tries > 0; tries--)
        {
            Vector2 at = low + (high - low) * new Vector2(random.NextSingle(), random.NextSingle());
            float away = DistanceToPaths(at);
            if (away is > 0.6f and < 13f && HeightAt(at) > -0.36f)
            {
                // Low near the paths, so that they hide nobody.
                AddReeds(kit[Surface.Reed], new Vector3(at.X, WaterLevel, at.Y), Math.Clamp(away * 0.5f, 0.7f, 2.3f), random);
            }
        }
    }

    private static Vector2 StalkOf(QueenRoot root, Post post)
    {
        // Bearings run from +z towards +x, hence Atan2(x, z): a stalk at x = 3, z = 0 gives
        // distance 3 and bearing 90.
        Vector3 stalk = root.Lantern + QueenRootMeshes.CrookFoot;
        return post.At(new Vector2(stalk.X, stalk.Z).Length(), float.RadiansToDegrees(MathF.Atan2(stalk.X, stalk.Z)));
    }

    private static void AddReeds(QuadBatch batch, Vector3 foot, float height, Random random)
    {
        Vector3 Around(float reach) => new Vector3(random.NextSingle() - 0.5f, 0f, random.NextSingle() - 0.5f) * reach;
        for (int blade = 0; blade < 9; blade++)
        {
            Vector3 offset = Around(1.1f),
                root = foot + offset,
                tip = root + offset * 0.5f + Around(0.4f) + Vector3.UnitY * (height * (0.6f + random.NextSingle() * 0.5f));
            batch.AddSpike(root - Vector3.UnitY * 0.2f, tip, 0.03f, Vector3.Lerp(new(0.38f, 0.50f, 0.24f), new(0.72f, 0.64f, 0.36f), random.NextSingle()));
        }
    }

    private float HeightAt(Vector2 at)
    {
        var point = new Vector3(at.X, 0f, at.Y);
        // The shore factor climbs from 0 on a path to 1 over 1.6 units, with noise shifting its
        // edge. The rim factor flattens the bumps over the last 5 units, so away from paths the
        // border settles at -0.78, under the water.
        float shore = Math.Clamp((DistanceToPaths(at) - Noise.At(point * 0.5f) * 0.7f) / 1.6f, 0f, 1f),
            rim = Math.Clamp(MathF.Min(MathF.Min(at.X - low.X, high.X - at.X), MathF.Min(at.Y - low.Y, high.Y - at.Y)) / 5f, 0f, 1f);
        return shore * (Noise.At(point * 0.21f) * rim * 0.95f - 0.78f);
    }

    private float DistanceToPaths(Vector2 at)
    {
        // The result is negative inside a path, and float.MaxValue if there is no path. A line
        // from (0, 0) to (8, 0) with radius 2.8 gives 5 - 2.8 = 2.2 for the spot (4, 5). The 1e-3
        // floor avoids dividing zero by zero where a path has no length.
        float nearest = float.MaxValue;
        foreach ((Vector2 from, Vector2 to, float radius) in paths)
        {
            if (radius > 0f)
            {
                float along = Math.Clamp(Vector2.Dot(at - from, to - from) / MathF.Max(1e-3f, (to - from).LengthSquared()), 0f, 1f);
                nearest = MathF.Min(nearest, Vector2.Distance(at, Vector2.Lerp(from, to, along)) - radius);
            }
        }

        return nearest;
    }
}
