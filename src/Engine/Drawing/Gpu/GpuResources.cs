using System.Collections.Concurrent;

namespace SableFen.Engine;

/// <summary>GPU resources belong to one window's GL context. Closing it invalidates all handles.</summary>
internal static class GpuResources
{
    private static readonly ConcurrentQueue<Action> unused = new();

    /// <summary>Incremented for each window; handles of an older generation are invalid.</summary>
    public static int Generation { get; private set; } = 1;

    public static void InvalidateAll()
    {
        Generation++;
        unused.Clear();
    }

    /// <summary>Finalisers run on another thread, so they leave the freeing to the next frame.</summary>
    public static void FreeLater(int generation, Action free)
    {
        if (generation == Generation)
        {
            unused.Enqueue(free);
        }
    }

    public static void FreeUnused()
    {
        while (unused.TryDequeue(out Action? free))
        {
            free();
        }
    }
}
