/*
 * Holds one 32-bit mask per layer and a set of exempt collider pairs. Both are written in both
 * directions, so the order of the two arguments never changes an answer.
 */
namespace SableFen.Engine;

/// <summary>Which layers, and which single colliders, collide.</summary>
internal sealed class CollisionMatrix
{
    private readonly int[] masks = new int[32];
    private readonly HashSet<(Collider, Collider)> ignored = [];

    /// <summary>
    /// -1 has all 32 bits set, so every pair of layers starts out colliding.
    /// </summary>
    public CollisionMatrix() => Array.Fill(masks, -1);

    public void Set(int a, int b, bool collide)
    {
        Set(ref masks[a], b, collide);
        Set(ref masks[b], a, collide);
    }

    public bool Collide(int a, int b) => (masks[a] & (1 << b)) != 0;

    /// <summary>The mask of layers that this one collides with.</summary>
    public int With(int layer) => masks[layer];

    public void Ignore(Collider a, Collider b, bool ignore)
    {
        if (ignore)
        {
            // Collider.Destroyed calls Forget only when this flag is set. Ending one exemption
            // leaves it set, as the collider may belong to other pairs.
            a.IsIgnored = b.IsIgnored = true;
            ignored.Add((a, b));
            ignored.Add((b, a));
        }
        else
        {
            ignored.Remove((a, b));
            ignored.Remove((b, a));
        }
    }

    public bool AreIgnored(Collider a, Collider b) => ignored.Count > 0 && ignored.Contains((a, b));

    /// <summary>Pairs with a destroyed collider can never meet again.</summary>
    public void Forget(Collider gone) => ignored.RemoveWhere(pair => pair.Item1 == gone || pair.Item2 == gone);

    private static void Set(ref int mask, int layer, bool collide) => mask = collide ? mask | (1 << layer) : mask & ~(1 << layer);
}
