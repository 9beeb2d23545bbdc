/*
 * Builds each intro as scene objects under one root: marks for the shots, routes, and actors that
 * walk or strike. A CutSceneManager on that root receives the shots, actors, paths and sounds. The
 * actors are made before it, since its lists refer to them. Walker builds on Actor and Actor on
 * Mark, and these helpers put what they make under the set they are given.
 */
using System.Numerics;
using SableFen.Art.Motion;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Cutscenes;

/// <summary>The places' intros, as templates named after their scenes. Positions are the place's own.</summary>
public static class Intros
{
    public const string Folder = "CutScene/Intro/";

    /// <summary>Down from the roofs over the market to the tram, face to face with one of the dead, and back up the lane.</summary>
    [Template(Folder + nameof(SceneID.City_Corner))]
    private static SceneObject FishLane()
    {
        var set = new SceneObject("Intro");
        CutSceneAction[] crowd =
        [
            Walker(set, new(0.5f, 0f, 27f), new(0.5f, 0f, 14f), 0f, 15f),
            Walker(set, new(2.4f, 0f, 30f), new(2f, 0f, 16f), 0f, 15f),
            Walker(set, new(-1.2f, 0f, 31f), new(-0.5f, 0f, 17f), 0f, 15f),
        ];
        // Times add up from the start: the striker appears at 5.6 seconds, its sound comes at 5.6
        // + 0.3 = 5.9, the strike at 5.6 + 0.9 = 6.5, and it is gone at 8.4.
        CutSceneAction striker = Actor(set, new(-1f, 0f, 14.6f), 180f, "AttackRightHandDown", 5.6f, 8.4f);
        (striker.ActionType, striker.StartActionTime) = (CutSceneAction.eActionType.Attack, 0.9f);
        striker.Sounds = [new(EffectID.s_zb_attack01, 0.3f)];
        set.Add<CutSceneManager>(intro =>
        {
            intro.Scenarios =
            [
                new(
                    new CutSceneElemSimple(
                        Mark(set, new(1f, 8f, 11f), 24f, 0f),
                        Mark(set, new(1f, 2.2f, 15f), 4f, 0f),
                        1.3f,
                        3.7f
                    ),
                    new CutSceneElemSimple(
                        Mark(set, new(-1f, 1.45f, 12.2f), 0f, 0f),
                        Mark(set, new(-1f, 1.45f, 11.6f), 0f, 0f),
                        0.2f
                    ),
                    new CutSceneElemSimple(
                        Mark(set, new(-0.5f, 2.6f, 11f), 4f, 0f),
                        Mark(set, new(0f, 1.7f, 0f), 0f, 0f),
                        3f,
                        1.1f
                    )
                    {
                        UseBlackScene = false,
                    }
                ),
            ];
            intro.ZombieActions = [.. crowd, striker];
            // Only the crowd has routes. The striker comes straight from Actor, which sets none,
            // and would put a null into the path.
            intro.Path = [.. crowd.Select(walker => walker.Route!)];
            intro.Sounds = [new(EffectID.s_zb_init_01, 1.5f), new(EffectID.s_zb_inj_03, 4f)];
        });
        return set;
    }

    /// <summary>A look over the shoulder, a flight up the causeway through its portals, and the dead coming down it.</summary>
    [Template(Folder + nameof(SceneID.Bridge))]
    private static SceneObject Causeway()
    {
        var set = new SceneObject("Intro");
        CutSceneAction[] crowd =
        [
            Walker(set, new(-0.6f, 0f, 34f), new(-0.4f, 0f, 18f), 0f, 16f),
            Walker(set, new(0.8f, 0f, 36f), new(0.7f, 0f, 20f), 0f, 16f),
            Walker(set, new(0f, 0f, 39f), new(0f, 0f, 23f), 0f, 16f),
        ];
        // Made ahead of the manager, whose second shot takes it. It climbs from 1.7 to 2.8 over
        // the first 13 units and sinks to 2 at the far end.
        VRoute flight = Route(set, new(0f, 1.7f, 0f), new(0f, 2.6f, 6f), new(0.6f, 2.8f, 13f), new(0f, 2f, 21f));
        set.Add<CutSceneManager>(intro =>
        {
            intro.Scenarios =
            [
                new(
                    new CutSceneElemRouteAnim(Clips.Load("Camera/Cam_Intro_TurnRound")!, "TurnRound") { UseBlackScene = false },
                    new CutSceneElemRoute(flight, 4f) { AutoBrake = true, DelayBlack = -0.2f },
                    new CutSceneElemSimple(
                        Mark(set, new(0.4f, 0.6f, 19f), -8f, -2f),
                        Mark(set, new(0.2f, 0.9f, 16f), -5f, 0f),
                        0.9f,
                        1.2f
                    )
                    {
                        UseBlackScene = false,
                    }
                ),
            ];
            intro.ZombieActions = crowd;
            // Holds the walkers' routes only; the flight belongs to the shot that was given it.
            intro.Path = [.. crowd.Select(walker => walker.Route!)];
            intro.Sounds = [new(EffectID.s_zb_init_01, 0.4f), new(EffectID.s_zb_attack03, 9.5f)];
        });
        return set;
    }

    /// <summary>
    /// Position and angles are relative to the set, the angles in degrees: a yaw of 180 faces
    /// towards smaller z, the way the walkers go.
    /// </summary>
    private static SceneObject Mark(SceneObject set, Vector3 position, float pitch, float yaw) =>
        new("Mark", set) { LocalPosition = position, LocalRotation = Angles.ToRotation(pitch, yaw) };

    /// <summary>
    /// The route's object is not moved from the set's origin, so its points read in the same
    /// coordinates as the marks; Walker relies on this when it uses one position for both.
    /// </summary>
    private static VRoute Route(SceneObject set, params Vector3[] points)
    {
        var route = new SceneObject("Route", set);
        route.Add<Spline>(spline => spline.Points = points);
        return route.Add<VRoute>();
    }

    /// <summary>
    /// The mark's pose is where the body is put when it appears. Start and end are both seconds
    /// after the intro's start, so end is a moment and not a length.
    /// </summary>
    private static CutSceneAction Actor(SceneObject set, Vector3 position, float yaw, string clip, float start, float end) =>
        Mark(set, position, 0f, yaw)
            .Add<CutSceneAction>(part =>
            {
                // A list of paths, in spite of sharing its name with the component that plays the
                // action.
                part.ZombieCutscene = [DrifterKind.Kind.Path];
                (part.Anim, part.Idle) = (Clips.Load(AnimConst.ClipFolder + clip)!, Clips.Load(AnimConst.ClipFolder + "Idle"));
                (part.StartTime, part.EndTime) = (start, end);
            });

    private static CutSceneAction Walker(SceneObject set, Vector3 from, Vector3 to, float start, float end)
    {
        const string Walk = "MoveWalk";
        // The clip and the speed are looked up by the same name, so the pace over the ground
        // follows the walk that is played. MoveOnPath is needed too: without it the route is
        // ignored and the body walks on the spot.
        CutSceneAction part = Actor(set, from, 180f, Walk, start, end);
        (part.isLoopAnim, part.MoveType) = (true, CutSceneAction.eMoveType.MoveOnPath);
        (part.Route, part.Speed) = (Route(set, from, to), WalkerClips.SpeedOf(Walk));
        return part;
    }
}
