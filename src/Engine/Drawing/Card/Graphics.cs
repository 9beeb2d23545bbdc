using System.Collections.Concurrent;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>What lies on the graphics card belongs to one window. Closing it makes all handles void.</summary>
internal static class Graphics
{
    private static readonly ConcurrentQueue<Action> unused = new();

    /// <summary>Grows with each window; a handle of an older one is worth nothing.</summary>
    public static int Generation { get; private set; } = 1;

    public static void Forget()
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
