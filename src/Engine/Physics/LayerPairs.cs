/*
 * Answers whether two layers meet from one bit mask per layer, and whether two colliders are
 * exempt from a set of pairs. Set and Ignore write both directions, so lookups need to check only
 * one.
 */
namespace SableFen.Engine;

/// <summary>Which layers, and which single colliders, meet.</summary>
internal sealed class LayerPairs
{
    private readonly int[] meets = new int[32];
    private readonly HashSet<(Collider, Collider)> ignored = [];

    /// <summary>
    /// All bits set: each layer meets every other, and itself, until told otherwise.
    /// </summary>
    public LayerPairs() => Array.Fill(meets, -1);

    public void Set(int a, int b, bool meet)
    {
        Set(ref meets[a], b, meet);
        Set(ref meets[b], a, meet);
    }

    public bool Meet(int a, int b) => (meets[a] & (1 << b)) != 0;

    /// <summary>All layers that this one meets.</summary>
    public int With(int layer) => meets[layer];

    public void Ignore(Collider a, Collider b, bool ignore)
    {
        if (ignore)
        {
            ignored.Add((a, b));
            ignored.Add((b, a));
        }
        else
        {
            ignored.Remove((a, b));
            ignored.Remove((b, a));
        }
    }

    /// <summary>
    /// The count test spares hashing the pair while nothing is ignored.
    /// </summary>
    public bool AreIgnored(Collider a, Collider b) => ignored.Count > 0 && ignored.Contains((a, b));

    /// <summary>Pairs with a destroyed collider can never meet again.</summary>
    public void Forget(Collider gone)
    {
        if (ignored.Count > 0)
        {
            ignored.RemoveWhere(pair => pair.Item1 == gone || pair.Item2 == gone);
        }
    }

    /// <summary>
    /// Changes one bit and keeps the rest: clearing layer 2 in mask 7 leaves 3.
    /// </summary>
    private static void Set(ref int mask, int layer, bool meet) => mask = meet ? mask | (1 << layer) : mask & ~(1 << layer);
}
