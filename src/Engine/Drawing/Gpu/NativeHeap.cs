using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// A software renderer takes tens of megabytes for each frame's triangles and frees them after it. Where glibc had handed them back to
/// the system, or has never touched them, the next frame faults them in page by page, which takes several frames' time.
/// </summary>
public static partial class NativeHeap
{
    private const int TrimThreshold = -1,
        TopPad = -2,
        MmapThreshold = -3,
        Megabyte = 1 << 20;

    /// <summary>
    /// On a busy machine a frame begins before the last one's memory is free, and then needs as much again. The blocks are as large as
    /// the renderer's, since glibc takes each from the smallest hole that has room for it.
    /// </summary>
    private const int SpareBlocks = 32,
        BlockSize = Megabyte;

    private static bool isKept;

    internal static void KeepFreedPages()
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        try
        {
            _ = SetOption(TrimThreshold, 256 * Megabyte);
            _ = SetOption(TopPad, 16 * Megabyte);

            // Once an option is set, glibc no longer adapts this one: without it, each large buffer would be mapped anew.
            _ = SetOption(MmapThreshold, 32 * Megabyte);
            isKept = true;
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    /// <summary>
    /// Hands back what lies free between the blocks in use: the buffers of a place that was left. It takes some 20 ms, and the frames
    /// after it fault pages in, so it is for loadings.
    /// </summary>
    public static void Trim()
    {
        if (isKept)
        {
            _ = TrimHeap(0);
        }
    }

    /// <summary>Touches what the next frames may need beyond what they have used so far. Call it on the thread that draws.</summary>
    internal static unsafe void TouchSpare()
    {
        if (!isKept)
        {
            return;
        }

        byte** blocks = stackalloc byte*[SpareBlocks];
        for (int i = 0; i < SpareBlocks; i++)
        {
            blocks[i] = (byte*)NativeMemory.Alloc(BlockSize);
            for (int at = 0; at < BlockSize; at += Environment.SystemPageSize)
            {
                blocks[i][at] = 0;
            }
        }

        for (int i = 0; i < SpareBlocks; i++)
        {
            NativeMemory.Free(blocks[i]);
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimHeap(nint pad);
}
