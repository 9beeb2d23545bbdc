using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Zombies.Needs;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The graph of points that he leaps along, from the gate to the player.</summary>
internal sealed record StevedoreNeed() : FeatureNeed<StevedoreStands>("three clear rows of stands for the Stevedore")
{
    /// <summary>The scene object whose children are the points, the first being his start.</summary>
    public const string Points = "SailorJumpPoint";

    protected override bool IsUsable(StevedoreStands stands, Post post, BattlePlace.Ground place) =>
        stands.Rows.Length >= 3
        && stands.Rows.All(row => row.Length > 0 && row.All(point => IsClear(place, On(post, point), height: 5)));

    protected override void Build(StevedoreStands stands, Post post)
    {
        var root = new SceneObject(Points);
        JumpPos[] behind = [];
        foreach ((float, float)[] row in stands.Rows.Prepend([(post.Entries.Gate.Distance, post.Entries.Gate.Bearing)]))
        {
            JumpPos[] points =
            [
                .. row.Select(point => new SceneObject("Stand", root) { LocalPosition = On(post, point) }.Add<JumpPos>()),
            ];
            Array.ForEach(points, point => point.prevertpos = behind);
            Array.ForEach(behind, point => point.nextpos = points);
            behind = points;
        }
    }
}
