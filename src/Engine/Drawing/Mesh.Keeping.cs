using System.Collections.Concurrent;

namespace SableFen.Engine;

/// <summary>Mark and sweep over the CPU copies of disk-cached meshes that were prepared and perhaps never drawn.</summary>
public sealed partial class Mesh
{
    /// <summary>True for those prepared since the last mark.</summary>
    private static readonly ConcurrentDictionary<Mesh, bool> kept = new();

    public static void MarkAllUnneeded()
    {
        foreach (Mesh mesh in kept.Keys)
        {
            kept[mesh] = false;
        }
    }

    /// <summary>Drops what was not prepared again since the mark. Such a mesh can still be drawn: it is then read from disk.</summary>
    public static void ReleaseUnneeded()
    {
        foreach (Mesh mesh in kept.Keys)
        {
            if (kept.TryRemove(KeyValuePair.Create(mesh, false)))
            {
                mesh.ReleaseCpuData();
            }
        }
    }

    private void KeepCpuData()
    {
        if (cached != null && !IsUploaded)
        {
            _ = Data;
            kept[this] = true;
        }
    }
}
