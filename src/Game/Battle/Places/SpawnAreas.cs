/*
 * Build goes through the posts and their entries in order and makes an area with a ZombiePlacement
 * for each, so an area's index in the returned array runs on from one post to the next. Targets
 * are the entry's own way points, the detours of FanOut, or none. A hatch also gets a hole and a
 * window a pane. FanOut searches paths, so Navigation must be able to answer before Build is
 * called; otherwise straight walkers get no detours.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Battle.Places;

/// <summary>Makes the areas that zombies come from, one for each spawn entry of the plan, numbered as waves count them.</summary>
internal static class SpawnAreas
{
    /// <summary>Metres before the post at which a crowd is at its broadest.</summary>
    private const float Halfway = 9f;

    /// <summary>Degrees within which an entry counts as straight before the post.</summary>
    private const float StraightAhead = 10f;

    public static SceneObject[] Build(PlacePlan plan)
    {
        var parent = new SceneObject("SpawnAreas");
        var holes = new SceneObject(nameof(HoleManager));
        var areas = new List<SceneObject>();
        foreach (Post post in plan.Posts)
        {
            foreach (SpawnEntry entry in post.Entries.All)
            {
                // Used twice: it turns the area and is handed to the placement as the zombies'
                // rotation.
                float facing = post.Facing(entry);
                var area = new SceneObject($"Spawn area {areas.Count}", parent)
                {
                    LocalPosition = post.PositionOf(entry),
                    LocalAngles = new Vector3(0f, facing, 0f),
                    LocalScale = new Vector3(entry.Size.X, 1f, entry.Size.Y),
                };
                area.Add<ZombiePlacement>(placement =>
                {
                    placement.appearanceType = AppearanceOf(entry.Arrival);
                    placement.zombieRotate = facing;
                    placement.longRangeAttack = entry.Throws;
                    // An entry's own way points win. Without them, only walkers less than 10
                    // degrees to either side fan out: -9 does, 10 does not. FanOut reads the
                    // area's position, which the initialiser above has already set.
                    placement.Target =
                        entry.WayPoints.Length > 0 ? [.. entry.WayPoints.Select(point => AddWayPoint(post, point, parent))]
                        : entry.Arrival == Arrival.Walk && MathF.Abs(entry.Bearing) < StraightAhead ? FanOut(post, area)
                        : [];
                });
                // Added for every kind of arrival, so the count in the next name equals the next
                // index. Skipping or reordering entries would renumber the areas after them.
                areas.Add(area);
                if (entry.Arrival == Arrival.Hatch)
                {
                    // Both roots keep the same default pose, so the area's local position means
                    // the same point below this other parent.
                    new SceneObject("Hole", holes) { LocalPosition = area.LocalPosition }.Add<VHole>(hole =>
                        hole.holeType = HoleType.Up
                    );
                }
                else if (entry.Arrival == Arrival.Window)
                {
                    AddPane(post, entry, parent);
                }
            }
        }

        // The manager is handed no list of holes; keep this after the loop, when all of them stand
        // below it.
        holes.Add<HoleManager>();
        return [.. areas];
    }

    /// <summary>
    /// A new Arrival needs its own arm here, else Build throws at the first entry that uses it.
    /// </summary>
    private static AppearanceType AppearanceOf(Arrival arrival) =>
        arrival switch
        {
            Arrival.Walk => AppearanceType.Normal,
            Arrival.Hatch => AppearanceType.ClimbUp,
            Arrival.Window => AppearanceType.Jump_Window_1,
            Arrival.Container => AppearanceType.Jump_Container,
            Arrival.Drop => AppearanceType.Falldown,
            Arrival.Jump => AppearanceType.Jump,
            Arrival.Creep => AppearanceType.CreepOut,
            Arrival.Pipe => AppearanceType.Jump_Tube,
            Arrival.Railing => AppearanceType.Jump_Lancan,
            _ => throw new ArgumentOutOfRangeException(nameof(arrival)),
        };

    private static SceneObject AddWayPoint(Post post, WayPoint point, SceneObject parent)
    {
        var marker = new SceneObject("Way point", parent)
        {
            LocalPosition = point.PositionAt(post),
            LocalAngles = new Vector3(0f, post.Facing(point.Bearing), 0f),
        };
        // Unlike AppearanceOf, any other leap quietly becomes None, which suits points that are
        // merely walked through.
        marker.Add<ZombieWayPoint>().ActionType = point.Leap switch
        {
            Leap.Fence => WayPointAction.StepUpFence,
            Leap.Step => WayPointAction.StepUp,
            Leap.Ledge => WayPointAction.JumNow,
            _ => WayPointAction.None,
        };
        return marker;
    }

    /// <summary>
    /// Those who come straight at the post would hide behind one another: each is sent past another point of the street first.
    /// </summary>
    private static SceneObject[] FanOut(Post post, SceneObject area)
    {
        var points = new List<SceneObject>();
        // Only the returned state of a search matters here; one list serves as the buffer of every
        // call and is not read.
        var route = new List<Vector3>();
        // Steps of 13 degrees, which at 9 metres put neighbours about 2 metres apart.
        foreach (float bearing in (ReadOnlySpan<float>)[-21f, -8f, 5f, 18f])
        {
            Vector2 at = post.At(Halfway, bearing);
            // The plan's Y is the scene's Z. The height is the area's own, not measured at the
            // point.
            var place = new Vector3(at.X, area.Position.Y, at.Y);
            // A detour must lie more than 2 metres off and be wholly reachable from the area; for
            // the rest of the way to the post anything but None will do. If no point passes, the
            // area has no targets.
            bool isOnRoute =
                Vector3.Distance(area.Position, place) > 2f
                && Navigation.FindPath(area.Position, place, route) == PathState.Complete
                && Navigation.FindPath(place, post.Position, route) != PathState.None;
            if (isOnRoute)
            {
                points.Add(new SceneObject("Way point", area.Parent) { LocalPosition = place, LocalAngles = area.LocalAngles });
            }
        }

        return [.. points];
    }

    /// <summary>The first who comes through a window breaks it.</summary>
    private static void AddPane(Post post, SpawnEntry entry, SceneObject parent)
    {
        var window = new SceneObject("Pane", parent)
        {
            LocalPosition = post.SillOf(entry) + new Vector3(0f, Pane.Middle, 0f),
            LocalAngles = new Vector3(0f, post.Facing(entry), 0f),
        };
        // As wide and high as the pane and half a metre deep. Being a trigger, it notices bodies
        // without stopping them.
        window.Add<BoxCollider>(box =>
        {
            box.Size = new Vector3(Pane.Size, 0.5f);
            box.IsTrigger = true;
        });
        window.Add<ObjWindow>(pane => (pane.Obj, pane.EffectRoot) = Panes.Add(window));
    }
}
