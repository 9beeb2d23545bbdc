using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Battle.Places;

/// <summary>
/// The areas that zombies come from: eight for each post, always in this order, so that waves read the same in all places.
/// </summary>
internal static class SpawnAreas
{
    /// <summary>Metres before the post at which a crowd is at its broadest.</summary>
    private const float Halfway = 9f;

    private static readonly Entry[] entries =
    [
        new("End of the street", post => post.Street, 0f, new Vector2(4f, 1.5f)),
        new("Left lane", post => post.LeftLane, -38f, new Vector2(1.6f, 1.6f)),
        new("Right lane", post => post.RightLane, 38f, new Vector2(1.6f, 1.6f)),
        new("Hatch", post => post.Hatch, 8f, new Vector2(0.1f), AppearanceType.ClimbUp, Throws: true),
        new("Window", post => post.Window, -30f, new Vector2(0.1f), AppearanceType.Jump_Window_1),
        new("Stack", post => post.Stack, 28f, new Vector2(1.2f, 0.1f), AppearanceType.Jump_Container),
        new("Throwers' post", post => post.Thrower, -12f, new Vector2(1f), Throws: true),
        new("Gate", post => post.Gate, 0f, new Vector2(0.5f)),
    ];

    public static SceneObject[] Build(PlacePlan plan)
    {
        var parent = new SceneObject("SpawnAreas");
        var holes = new SceneObject(nameof(HoleManager));
        var areas = new List<SceneObject>();
        foreach (Post post in plan.Posts)
        {
            foreach (Entry entry in entries)
            {
                Vector2 at = entry.Place(post);
                float facing = post.Facing(entry.Bearing);
                var area = new SceneObject($"{entry.Name} {areas.Count}", parent)
                {
                    LocalPosition = new Vector3(at.X, 0f, at.Y),
                    LocalAngles = new Vector3(0f, facing, 0f),
                    LocalScale = new Vector3(entry.Size.X, 1f, entry.Size.Y),
                };
                area.Add<ZombiePlacement>(placement =>
                {
                    placement.appearanceType = entry.Appearance;
                    placement.zombieRotate = facing;
                    placement.longRangeAttack = entry.Throws;
                    placement.Target = entry.Bearing == 0f ? FanOut(post, area) : [];
                });
                areas.Add(area);
            }

            new SceneObject("Hole", holes) { LocalPosition = new Vector3(post.Hatch.X, 0f, post.Hatch.Y) }.Add<VHole>(hole =>
                hole.holeType = HoleType.Up
            );
            AddPane(post, parent);
        }

        holes.Add<HoleManager>();
        return [.. areas];
    }

    /// <summary>
    /// Those who come straight at the post would hide behind one another: each is sent past another point of the street first.
    /// </summary>
    private static SceneObject[] FanOut(Post post, SceneObject area)
    {
        var points = new List<SceneObject>();
        var route = new List<Vector3>();
        foreach (float bearing in (ReadOnlySpan<float>)[-21f, -8f, 5f, 18f])
        {
            Vector2 at = post.At(Halfway, bearing);
            var place = new Vector3(at.X, 0f, at.Y);
            bool isOnRoute =
                Vector3.Distance(area.Position, place) > 2f
                && Navigation.FindPath(area.Position, place, route) == PathState.Complete
                && Navigation.FindPath(place, new Vector3(post.X, 0f, post.Z), route) != PathState.None;
            if (isOnRoute)
            {
                points.Add(new SceneObject("Way point", area.Parent) { LocalPosition = place, LocalAngles = area.LocalAngles });
            }
        }

        return [.. points];
    }

    /// <summary>The first who comes through a window breaks it.</summary>
    private static void AddPane(Post post, SceneObject parent)
    {
        var window = new SceneObject("Pane", parent)
        {
            LocalPosition = post.SillOf(post.Window, -30f) + new Vector3(0f, 1.6f, 0f),
            LocalAngles = new Vector3(0f, post.Facing(-30f), 0f),
        };
        window.Add<BoxCollider>(box =>
        {
            box.Size = new Vector3(1.8f, 1.4f, 0.5f);
            box.IsTrigger = true;
        });
        window.Add<ObjWindow>(pane => (pane.Obj, pane.EffectRoot) = Panes.Add(window));
    }

    /// <param name="Bearing">Seen from the post.</param>
    /// <param name="Size">Across and along the zombies' path.</param>
    private sealed record Entry(
        string Name,
        Func<Post, Vector2> Place,
        float Bearing,
        Vector2 Size,
        AppearanceType Appearance = AppearanceType.Normal,
        bool Throws = false
    );
}
