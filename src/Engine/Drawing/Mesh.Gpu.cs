namespace SableFen.Engine;

public sealed partial class Mesh
{
    private GpuMesh? gpu;

    internal bool IsUploaded => gpu is { IsValid: true };

    internal GpuMesh Gpu
    {
        get
        {
            if (gpu is not { IsValid: true })
            {
                gpu = new GpuMesh(Data);
                _ = Bounds;
                ReleaseCpuData();
            }

            return gpu;
        }
    }

    /// <summary>Gives up its memory until it is next drawn. The collector frees the GPU's buffers.</summary>
    public void Release()
    {
        if (make == null)
        {
            return;
        }

        gpu = null;
        isPrepared = false;
        preparing = null;
        ReleaseCpuData();
        (nextLod ?? Distant)?.Release();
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
