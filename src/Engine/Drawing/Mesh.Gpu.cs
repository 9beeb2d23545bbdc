namespace SableFen.Engine;

public sealed partial class Mesh
{
    private GpuMesh? gpu;

    /// <summary>It was uploaded ahead, so that it may appear at any distance; in another quality, too.</summary>
    private bool isExpected;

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
        bool isThere = false,
            isNew = false;
        for (Mesh? lod = first; lod != null; lod = lod.NextLod)
        {
            isThere |= lod.IsUploaded;
        }

        isExpected |= !isThere;
        for (Mesh? lod = isExpected ? first : null; lod != null; lod = lod.NextLod)
        {
            isNew |= !lod.IsUploaded;
            _ = lod.Gpu;
        }

        return isNew;
    }

    private void ReleaseThisLod()
    {
        gpu = null;
        isPrepared = isExpected = false;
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
