using System.Collections.Concurrent;
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Game.Battle.Places;

namespace SableFen.Balance.Design;

/// <summary>What stands between a post and the things put out before it.</summary>
public static class Sight
{
    private const float EyeHeight = 1.7f;

    /// <summary>Of what is put out to be shot: how high its middle is, and half its width.</summary>
    private const float TargetHeight = 0.5f,
        TargetRoom = 0.3f;

    private static readonly ConcurrentDictionary<int, Solid[]> walls = new();

    /// <summary>The asked spot before a post, or the nearest to it that the player sees.</summary>
    public static Vector2 SpotFor(int scene, Post post, float distance, float bearing)
    {
        var others =
            from step in Enumerable.Range(0, 12)
            from nearer in new[] { 0f, 2f, 4f, 6f }
            from side in new[] { 1, -1 }
            let turned = bearing + side * 3 * step
            where Math.Abs(turned) <= 35
            select post.At(distance - nearer, turned);
        return others.Cast<Vector2?>().FirstOrDefault(spot => Reaches(scene, post, spot!.Value, TargetHeight, TargetRoom))
            ?? post.At(distance, bearing);
    }

    /// <summary>The player sees a thing of this size there.</summary>
    public static bool Reaches(int scene, Post post, Vector2 spot, float height, float room)
    {
        Solid[] solids = walls.GetOrAdd(scene, static scene =>
            BattlePlace.PlanOf(scene) is { } plan
                ? [.. new PlaceModel(plan).Layout.Solids.Where(solid => solid.Kind != SolidKind.Ground)]
                : []
        );
        Vector3 eye = new(post.X, post.Height + EyeHeight, post.Z),
            target = new(spot.X, post.Entries.Street.Height + height, spot.Y);
        return Enumerable
            .Range(5, 60)
            .Select(step => Vector3.Lerp(eye, target, step / 60f))
            .All(point =>
                !solids.Any(wall =>
                {
                    Vector3 inside = Vector3.Abs(Vector3.Transform(point - wall.Centre, Quaternion.Conjugate(wall.Rotation)));
                    return inside.X < wall.Size.X / 2 + room && inside.Y < wall.Size.Y / 2 && inside.Z < wall.Size.Z / 2 + room;
                })
            );
    }
}
