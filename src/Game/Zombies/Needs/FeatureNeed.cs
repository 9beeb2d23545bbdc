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
