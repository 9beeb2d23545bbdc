using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// Gives each body of a kind and each thing that is worn the look that the fewest others in the scene have, and of those the one that was
/// given out longest ago.
/// </summary>
public sealed class LookDeal(int looks)
{
    private readonly RunSlot<List<(SceneObject Wearer, int Look)>> dealt = new(() => []);

    /// <summary>Its next one: a body gets another in each life.</summary>
    public int For(SceneObject wearer)
    {
        List<(SceneObject Wearer, int Look)> given = dealt.Value;
        given.RemoveAll(static one => !one.Wearer.Exists());
        int next = Enumerable
            .Range(0, looks)
            .OrderBy(look => given.Count(one => one.Look == look && one.Wearer != wearer && one.Wearer.ActiveInScene))
            .ThenBy(look => given.FindLastIndex(one => one.Look == look))
            .ThenBy(static _ => Rng.OfLooks.Range(0f, 1f))
            .First();
        given.RemoveAll(one => one.Wearer == wearer);
        given.Add((wearer, next));
        return next;
    }
}
