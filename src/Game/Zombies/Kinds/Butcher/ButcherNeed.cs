using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Zombies.Needs;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>His entrance and the points that he leaps between.</summary>
internal sealed record ButcherNeed() : FeatureNeed<ButcherStands>("three clear stands for the Butcher")
{
    protected override bool IsUsable(ButcherStands stands, Post post, BattlePlace.Ground place) =>
        stands.Points.Length >= 3
        && stands.Points.Append(stands.Entrance).All(point => IsClear(place, On(post, point), height: 2));

    protected override void Build(ButcherStands stands, Post post)
    {
        var root = new SceneObject(nameof(ButcherPositionManager));
        SceneObject Mark((float, float) point) => new("Stand", root) { LocalPosition = On(post, point) };
        root.Add<ButcherPositionManager>(manager =>
        {
            manager.AppearPos = Mark(stands.Entrance);
            manager.MovingCheckPoint = [.. stands.Points.Select(Mark)];
            manager.GunAttackPos = manager.MovingCheckPoint[1..];
            manager.Target = Mark(default);
            manager.Target.LocalAngles = new Vector3(0f, post.Yaw, 0f);
        });
    }
}
