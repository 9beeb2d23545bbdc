using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// A software renderer takes tens of megabytes for each frame's triangles and frees them after it. Whenever these lie at the end
/// of the heap, glibc hands them back to the system, and the next frame faults them in anew, page by page, which takes
/// several frames' time.
/// </summary>
internal static partial class NativeHeap
{
    private const int TrimThreshold = -1,
        TopPad = -2,
        MmapThreshold = -3,
        Megabyte = 1 << 20;

    public static void KeepFreedPages()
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
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
