using Raylib_cs;

namespace SableFen.Engine;

public partial class Texture
{
    private Texture2D gpu;
    private int generation;
    private int shownVersion;
    private bool blendsMipmaps;

    ~Texture() => Unload();

    /// <summary>Gives up its memory until it is next drawn, if it can be made again.</summary>
    public void Release()
    {
        if (make == null || version > 0)
        {
            return;
        }

        Unload();
        (gpu, generation, making) = (default, 0, null);
        lock (guard)
        {
            data = null;
        }
    }

    int AssetSweep.ISwept.UsedInEpoch => usedInEpoch;

    void AssetSweep.ISwept.Sweep() => Release();

    bool AssetSweep.ISwept.Upload(Quality quality) => data != null && !IsUploaded && Gpu.Id != 0;

    private void Unload()
    {
        if (generation != 0 && gpu.Id != 0)
        {
            uint id = gpu.Id;
            GpuResources.FreeLater(generation, () => Rlgl.UnloadTexture(id));
        }
    }

    internal bool IsUploaded => generation == GpuResources.Generation;

    /// <summary>Asking for <see cref="Gpu"/> sends nothing to the GPU, and so binds nothing.</summary>
    internal bool IsUpToDate => IsUploaded && shownVersion == version && blendsMipmaps == BlendsMipmaps;

    /// <summary>The Raylib handle, uploaded on first use.</summary>
    internal virtual Texture2D Gpu
    {
        get
        {
            usedInEpoch = AssetSweep.Epoch;
            if (generation != GpuResources.Generation)
            {
                gpu = Upload();
                SetFilter();
                FirstUses.Events.Made($"texture {gpu.Width}x{gpu.Height}");
                generation = GpuResources.Generation;
                shownVersion = version;
                ReleaseCpuData();
            }
            else if (shownVersion != version)
            {
                Raylib.UpdateTexture(gpu, Data().Pixels);
                shownVersion = version;
            }

            if (blendsMipmaps != BlendsMipmaps)
            {
                SetFilter();
            }

            return gpu;
        }
    }

    /// <summary>Drops the CPU copy after upload if it can be regenerated.</summary>
    private void ReleaseCpuData()
    {
        lock (guard)
        {
            data = make == null || version > 0 ? data : null;
        }
    }

    private unsafe Texture2D Upload()
    {
        TextureData pixels = HasMipmaps ? MipChain.Append(Data()) : Data();
        fixed (byte* first = pixels.Pixels)
        {
            Texture2D texture = Raylib.LoadTextureFromImage(
                new Image
                {
                    Data = first,
                    Width = pixels.Width,
                    Height = pixels.Height,
                    Mipmaps = HasMipmaps ? MipChain.LevelsOf(pixels) : 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                }
            );

            Raylib.SetTextureWrap(texture, Repeats ? TextureWrap.Repeat : TextureWrap.Clamp);
            return texture;
        }
    }

    /// <summary>
    /// Trilinear filtering doubles the cost of each sample, too much for a software renderer at low quality. Without it, paving ends in a
    /// line where the next mipmap has no joints any more.
    /// </summary>
    private bool BlendsMipmaps => HasMipmaps && (!GameWindow.IsSoftwareRendered || Renderer.Quality.IsDetailed);

    private void SetFilter()
    {
        blendsMipmaps = BlendsMipmaps;
        Raylib.SetTextureFilter(
            gpu,
            !IsSmooth ? TextureFilter.Point
                : blendsMipmaps ? TextureFilter.Trilinear
                : TextureFilter.Bilinear
        );
        // Where the next mipmap begins, letters end in a smear: on what does not repeat, it begins half a level later.
        Rlgl.TextureParameters(gpu.Id, Rlgl.TEXTURE_MIPMAP_BIAS_RATIO, blendsMipmaps || Repeats ? 0 : -50);
        if (blendsMipmaps && Repeats && !GameWindow.IsSoftwareRendered)
        {
            Raylib.SetTextureFilter(gpu, TextureFilter.Anisotropic8X); // in addition: ground is mostly seen at a grazing angle
        }
    }
}
