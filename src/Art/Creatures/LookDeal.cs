using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>Gives each body of a kind, in each life, the look that the fewest around it have, and of those the one that was given out longest ago.</summary>
internal sealed class LookDeal(int looks)
{
    private readonly RunSlot<List<(SkinnedRenderer Body, int Look)>> dealt = new(() => []);

    public int For(SkinnedRenderer body)
    {
        List<(SkinnedRenderer Body, int Look)> given = dealt.Value;
        given.RemoveAll(static one => !one.Body.Exists());
        int next = Enumerable
            .Range(0, looks)
            .OrderBy(look => given.Count(one => one.Look == look && one.Body != body && one.Body.Armature is { Object.ActiveInScene: true }))
            .ThenBy(look => given.FindLastIndex(one => one.Look == look))
            .ThenBy(static _ => Rng.OfLooks.Range(0f, 1f))
            .First();
        given.RemoveAll(one => one.Body == body);
        given.Add((body, next));
        return next;
    }
}
