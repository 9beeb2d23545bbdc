namespace SableFen.Engine;

/// <summary>Pixels row by row from the top, four bytes each: red, green, blue, opacity.</summary>
public sealed record TextureData(int Width, int Height, byte[] Pixels);

/// <summary>A texture for meshes, particles and the UI. Generated and uploaded on first use, like a mesh.</summary>
public partial class Texture : AssetSweep.ISwept
{
    private readonly Lock guard = new();
    private readonly Func<TextureData>? make;
    private (int Width, int Height)? size;
    private TextureData? data;
    private int version;
    private Task? making;
    private int usedInEpoch;

    public Texture(int width, int height, byte[] pixels) => data = new TextureData(width, height, pixels);

    /// <summary>One that is quickly made: given up after the battles that need it, and made again for the next. See <see cref="AssetSweep"/>.</summary>
    public Texture(Func<TextureData> make)
    {
        this.make = make;
        AssetSweep.Add(this);
    }

    /// <summary>A texture whose size is known before it is made.</summary>
    public Texture(int width, int height, Func<byte[]> make) =>
        (this.make, size) = (() => new TextureData(width, height, make()), (width, height));

    /// <summary>A texture that is cached on disk; see <see cref="RecipeCache"/>.</summary>
    public Texture(string name, int width, int height, Func<byte[]> make, int versions = RecipeCache.MostVersions)
        : this(width, height, () =>
        {
            byte[] pixels = RecipeCache.Get(name, make, versions);
            return pixels.Length == width * height * 4 ? pixels : make();
        }) => AssetSweep.Add(this);

    protected Texture() { }

    /// <summary>A white pixel, for what is only coloured.</summary>
    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255]);

    /// <summary>For tools that look for a texture; most have none.</summary>
    public string Name { get; init; } = "";

    public int Width => SizeKnown().Width;

    public int Height => SizeKnown().Height;

    /// <summary>Wrap mode: repeat, or else clamp.</summary>
    public bool Repeats { get; init; }

    /// <summary>Prevents aliasing at a distance.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>Columns and rows of its atlas cells. Sprites that share a texture are batched.</summary>
    public (int Across, int Down) Cells { get; init; } = (1, 1);

    /// <summary>Bilinear instead of point filtering.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>Grows with each replacement of the pixels.</summary>
    public int Version => version;

    /// <summary>Makes the pixels ahead of their first drawing. Safe on any thread.</summary>
    public virtual void Prepare()
    {
        usedInEpoch = AssetSweep.Epoch;
        if (!IsUploaded)
        {
            _ = Data();
        }
    }

    /// <summary>Whether it can be drawn without blocking. If not, starts generating it in the background.</summary>
    internal virtual bool IsReady()
    {
        usedInEpoch = AssetSweep.Epoch;
        if (data != null || IsUploaded)
        {
            return true;
        }

        if (making is null or { IsCanceled: true })
        {
            making = ArtOnDemand.Make(Prepare); // A task that returned the pixels would keep them.
        }

        return making.IsCompleted;
    }

    /// <summary>New pixels of the same size, shown from the next drawing on.</summary>
    public void Replace(byte[] pixels)
    {
        lock (guard)
        {
            data = new TextureData(Width, Height, pixels);
            version++;
        }
    }

    private protected virtual (int Width, int Height) SizeKnown()
    {
        if (size is { } known)
        {
            return known;
        }

        TextureData made = Data();
        return (made.Width, made.Height);
    }

    private TextureData Data()
    {
        usedInEpoch = AssetSweep.Epoch;
        lock (guard)
        {
            data ??= HasMipmaps ? MipChain.Append(make!()) : make!();
            size ??= (data.Width, data.Height);
            return data;
        }
    }
}
