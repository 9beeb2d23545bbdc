using System.Numerics;
using SableFen.Art.Places;
using SableFen.Game.Battle.Places;

namespace SableFen.Game.Zombies.Needs;

/// <summary>A feature of the post that the wave's spawn area belongs to.</summary>
public abstract record FeatureNeed<TFeature>(string What) : PlaceNeed(What)
    where TFeature : PostFeature
{
    public sealed override bool IsMet(BattlePlace.Ground place, int position) =>
        Find(place.Plan, position) is ({ } post, { } feature) && IsUsable(feature, post, place);

    public sealed override void Furnish(PlacePlan plan, int position)
    {
        if (Find(plan, position) is ({ } post, { } feature))
        {
            Build(feature, post);
        }
    }

    /// <summary>For features that can be declared wrongly: too few points, say.</summary>
    protected virtual bool IsUsable(TFeature feature, Post post, BattlePlace.Ground place) => true;

    protected abstract void Build(TFeature feature, Post post);

    /// <summary>On the ground, at a distance and bearing from the post.</summary>
    protected static Vector3 On(Post post, (float Distance, float Bearing) point)
    {
        Vector2 at = post.At(point.Distance, point.Bearing);
        return new Vector3(at.X, 0f, at.Y);
    }

    /// <summary>No wall, prop or roof is within a boss's girth of the upright line from a metre above the point to his height.</summary>
    protected static bool IsClear(BattlePlace.Ground place, Vector3 point, int height = 1) =>
        place.Model.Layout.Solids.All(solid =>
            solid.Kind == SolidKind.Ground
            || Enumerable.Range(1, height).All(y => Distance(solid, point + Vector3.UnitY * y) > 0.7f)
        );

    private static (Post? Post, TFeature? Feature) Find(PlacePlan plan, int area)
    {
        foreach (Post post in plan.Posts)
        {
            area -= post.Entries.All.Length;
            if (area < 0)
            {
                return (post, post.Features.OfType<TFeature>().FirstOrDefault());
            }
        }

        return default;
    }
}
