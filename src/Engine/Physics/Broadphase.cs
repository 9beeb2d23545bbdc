using System.Numerics;
using System.Runtime.Intrinsics;

namespace SableFen.Engine;

/// <summary>
/// Broad phase: the AABBs of all enabled colliders as a structure of arrays, tested eight at a time (SIMD),
/// so a whole scene is looked through in about a microsecond and moving a collider costs a few writes.
/// </summary>
internal sealed class Broadphase
{
    private Collider[] colliders = new Collider[64];
    private float[][] low = [new float[64], new float[64], new float[64]];
    private float[][] high = [new float[64], new float[64], new float[64]];
    private Collider[] found = new Collider[64];

    public int Count { get; private set; }

    public ReadOnlySpan<Collider> All => colliders.AsSpan(0, Count);

    public void Add(Collider collider)
    {
        if (Count == colliders.Length)
        {
            Grow();
        }

        collider.Slot = Count;
        colliders[Count++] = collider;
    }

    public void Remove(Collider collider)
    {
        int slot = collider.Slot;
        if (slot < 0)
        {
            return;
        }

        Count--;
        for (int axis = 0; axis < 3; axis++)
        {
            low[axis][slot] = low[axis][Count];
            high[axis][slot] = high[axis][Count];
        }

        colliders[slot] = colliders[Count];
        colliders[slot].Slot = slot;
        colliders[Count] = null!;
        collider.Slot = -1;
    }

    public void Update(Collider collider)
    {
        Vector3 centre = collider.Shape.Centre;
        Vector3 reach = collider.Shape.BoundsExtents;
        for (int axis = 0; axis < 3; axis++)
        {
            low[axis][collider.Slot] = centre[axis] - reach[axis];
            high[axis][collider.Slot] = centre[axis] + reach[axis];
        }
    }

    /// <summary>Those whose bounds touch a box. Good until the next question.</summary>
    public ReadOnlySpan<Collider> Within(Vector3 centre, Vector3 reach)
    {
        int count = 0;
        for (int i = 0; i < Count; i += 8)
        {
            Vector256<float> touching = Vector256<float>.AllBitsSet;
            for (int axis = 0; axis < 3; axis++)
            {
                touching &=
                    Vector256.LessThanOrEqual(Eight(low[axis], i), Vector256.Create(centre[axis] + reach[axis]))
                    & Vector256.GreaterThanOrEqual(Eight(high[axis], i), Vector256.Create(centre[axis] - reach[axis]));
            }

            count = Take(touching, i, count);
        }

        return found.AsSpan(0, count);
    }

    /// <summary>Those whose bounds a ray, or a sphere on its way, touches. Good until the next question.</summary>
    public ReadOnlySpan<Collider> Along(Vector3 origin, Vector3 direction, float radius, float reach)
    {
        int count = 0;
        for (int i = 0; i < Count; i += 8)
        {
            Vector256<float> enter = Vector256<float>.Zero;
            Vector256<float> leave = Vector256.Create(reach);
            for (int axis = 0; axis < 3; axis++)
            {
                // A direction along a wall must not divide by zero.
                float dir = MathF.Abs(direction[axis]) < 1e-12f ? 1e-12f : direction[axis];
                Vector256<float> over = Vector256.Create(1f / dir);
                Vector256<float> one = (Eight(low[axis], i) - Vector256.Create(origin[axis] + radius)) * over;
                Vector256<float> two = (Eight(high[axis], i) - Vector256.Create(origin[axis] - radius)) * over;
                enter = Vector256.Max(enter, Vector256.Min(one, two));
                leave = Vector256.Min(leave, Vector256.Max(one, two));
            }

            count = Take(Vector256.LessThanOrEqual(enter, leave), i, count);
        }

        return found.AsSpan(0, count);
    }

    /// <summary>The last answers would keep what a scene has left behind.</summary>
    public void ForgetFound() => Array.Clear(found);

    private static Vector256<float> Eight(float[] values, int from) => Vector256.LoadUnsafe(ref values[from]);

    private int Take(Vector256<float> touching, int from, int count)
    {
        uint bits = touching.ExtractMostSignificantBits();
        if (Count - from < 8)
        {
            bits &= (1u << (Count - from)) - 1u;
        }

        while (bits != 0)
        {
            found[count++] = colliders[from + BitOperations.TrailingZeroCount(bits)];
            bits &= bits - 1;
        }

        return count;
    }

    private void Grow()
    {
        int size = colliders.Length * 2;
        Array.Resize(ref colliders, size);
        found = new Collider[size];
        for (int axis = 0; axis < 3; axis++)
        {
            Array.Resize(ref low[axis], size);
            Array.Resize(ref high[axis], size);
        }
    }
}
