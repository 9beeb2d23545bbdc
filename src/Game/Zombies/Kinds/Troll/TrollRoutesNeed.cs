/*
 * Checks that a place can hold the troll's two routes, and lays them there. IsUsable samples both
 * routes in world space against the ground; Build then poses the shared route manager at the post
 * and hands it the same points.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Zombies.Needs;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

internal sealed record TrollRoutesNeed() : FeatureNeed<TrollRoutes>("two clear routes for the troll")
{
    protected override bool IsUsable(TrollRoutes feature, Post post, BattlePlace.Ground place) =>
        IsClear(feature.First, post, place) && IsClear(feature.Second, post, place);

    /// <summary>He stops for nothing, so nothing may stand on the four fifths that he travels.</summary>
    private static bool IsClear(Vector3[] route, Post post, BattlePlace.Ground place)
    {
        // Forty samples times four fifths gives i from 0 to 31, so the last point tested lies at
        // 31 / 40 = 0.775 of the spline.
        const int Samples = 40;
        Matrix4x4 toWorld =
            Matrix4x4.CreateRotationY(float.DegreesToRadians(post.Yaw)) * Matrix4x4.CreateTranslation(post.X, 0f, post.Z);
        // A route of fewer than two points is refused before the spline is evaluated.
        return route.Length >= 2
            && Enumerable
                .Range(0, Samples * 4 / 5)
                .All(i => IsClear(place, Vector3.Transform(Art.Sculpting.Tube.Spline(route, (float)i / Samples), toWorld)));
    }

    protected override void Build(TrollRoutes feature, Post post)
    {
        TrollRouteManager manager = TrollRouteManager.instance;
        // Must agree with toWorld in IsClear, or he would run along ground that was never tested.
        // The routes are added before Init is called.
        manager.Object.SetPose(new Vector3(post.X, 0f, post.Z), Angles.ToRotation(new Vector3(0f, post.Yaw, 0f)));
        Battle.Places.Routes.Add(manager.Object, feature.First);
        Battle.Places.Routes.Add(manager.Object, feature.Second);
        manager.Init();
    }
}
