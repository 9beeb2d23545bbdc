using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// Gives each body of a kind and each thing that is worn the look that the fewest others in the scene have, and of those the one that was
/// given out longest ago.
/// </summary>
/// <param name="bodies">Where a few bodies are dyed, look n is body n % bodies in dye n / bodies, and neighbours share neither if it can be helped.</param>
public sealed class LookDeal(int looks, int bodies = 1)
{
    private readonly RunSlot<List<Dealt>> dealt = new(() => []);

    /// <summary>Its next one: a body gets another in each life.</summary>
    public int For(SceneObject wearer)
    {
        if (Showcase.IsOpen)
        {
            return Rng.OfLooks.Range(0, looks);
        }

        List<Dealt> given = dealt.Value;
        given.RemoveAll(static one => one.Wearer == null);
        int[] others = [.. given.Where(one => one.Wearer is { ActiveInScene: true } other && other != wearer).Select(one => one.Look)];
        int next = Enumerable
            .Range(0, looks)
            .OrderBy(look => others.Count(other => other == look))
            .ThenBy(look => others.Count(other => other % bodies == look % bodies) + others.Count(other => other / bodies == look / bodies))
            .ThenBy(look => given.FindLastIndex(one => one.Look == look))
            .ThenBy(static _ => Rng.OfCasting.Range(0f, 1f))
            .First();
        given.RemoveAll(one => one.Wearer == wearer);
        given.Add(new Dealt(new WeakReference<SceneObject>(wearer), next));
        return next;
    }

    /// <param name="Reference">Weak: a kind may not come again, and its bodies must not stay in memory until then.</param>
    private readonly record struct Dealt(WeakReference<SceneObject> Reference, int Look)
    {
        public SceneObject? Wearer => Reference.TryGetTarget(out SceneObject? wearer) ? wearer.OrNone() : null;
    }
}
