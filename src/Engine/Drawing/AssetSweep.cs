using System.Runtime.CompilerServices;

namespace SableFen.Engine;

/// <summary>
/// Mark and sweep over the meshes and textures that are cached on disk, or quickly made. One that was swept can still be drawn: it is read
/// or made again.
/// </summary>
public static class AssetSweep
{
    private static readonly ConditionalWeakTable<ISwept, object?> assets = [];

    /// <summary>Counts the marks. An asset notes it whenever it is prepared or drawn.</summary>
    internal static int Epoch { get; private set; }

    /// <summary>From now on, only what is prepared or drawn counts as used.</summary>
    public static void Mark() => Epoch++;

    /// <summary>Frees the CPU and GPU memory of what was not used since the mark. Call it on the thread that draws.</summary>
    public static void ReleaseUnused()
    {
        foreach ((ISwept asset, _) in assets)
        {
            if (asset.UsedInEpoch != Epoch)
            {
                asset.Sweep();
            }
        }
    }

    /// <summary>What was prepared or drawn since the mark.</summary>
    internal static IEnumerable<ISwept> Used => assets.Select(pair => pair.Key).Where(asset => asset.UsedInEpoch == Epoch);

    internal static void Add(ISwept asset) => assets.Add(asset, null);

    internal interface ISwept
    {
        int UsedInEpoch { get; }

        void Sweep();

        /// <summary>Uploads what has been prepared and not drawn yet, unless this quality has no use for it.</summary>
        /// <returns>Whether there was anything to upload.</returns>
        bool Upload(Quality quality);
    }
}
