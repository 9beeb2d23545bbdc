namespace SableFen.Engine;

public sealed partial class Mesh
{
    private GpuMesh? gpu;

    internal bool IsUploaded => gpu is { IsValid: true };

    internal GpuMesh Gpu
    {
        get
        {
            usedInEpoch = AssetSweep.Epoch;
            if (gpu is not { IsValid: true })
            {
                gpu = new GpuMesh(Data);
                FirstUses.Events.Made($"mesh {cached?.Name}");
                _ = Bounds;
                ReleaseCpuData();
            }

            return gpu;
        }
    }

    int AssetSweep.ISwept.UsedInEpoch => usedInEpoch;

    /// <summary>Gives up its memory until it is next drawn. The collector frees the GPU's buffers.</summary>
    public void Release()
    {
        if (make == null)
        {
            return;
        }

        ReleaseThisLod();
        (nextLod ?? Distant)?.Release();
    }

    void AssetSweep.ISwept.Sweep() => ReleaseThisLod();

    /// <summary>
    /// With all its LODs, as it may appear at any distance. If one of them is there already, it is part of the scene, and stands where
    /// it needs no other.
    /// </summary>
    bool AssetSweep.ISwept.Upload(Quality quality)
    {
        if (!isPrepared || finerTriangles < int.MaxValue)
        {
            return false;
        }

        Mesh first = LodFor(quality.Triangles);
        for (Mesh? lod = first; lod != null; lod = lod.NextLod)
        {
            if (lod.IsUploaded)
            {
                return false;
            }
        }

        for (Mesh? lod = first; lod != null; lod = lod.NextLod)
        {
            _ = lod.Gpu;
        }

        return true;
    }

    private void ReleaseThisLod()
    {
        gpu = null;
        isPrepared = false;
        preparing = null;
        ReleaseCpuData();
    }

    /// <summary>Drops the CPU copy after upload if it can be regenerated.</summary>
    private void ReleaseCpuData()
    {
        lock (guard)
        {
            data = make == null ? data : null;
        }
    }
}
