namespace SableFen.Engine;

/// <summary>Pixels row by row from the top, four bytes each: red, green, blue, opacity.</summary>
public sealed record TextureData(int Width, int Height, byte[] Pixels);

/// <summary>A picture that meshes, particles and the interface are drawn with. Made and uploaded on first use, like a mesh.</summary>
public partial class Texture
{
    private readonly Lock guard = new();
    private readonly Func<TextureData>? make;
    private TextureData? data;
    private int version;
    private Task? making;

    public Texture(int width, int height, byte[] pixels) => data = new TextureData(width, height, pixels);

    public Texture(Func<TextureData> make) => this.make = make;

    /// <summary>A texture that is kept on disk once made; see <see cref="RecipeCache"/>.</summary>
    public Texture(Type recipe, string name, string[] sources, int width, int height, Func<byte[]> make)
        : this(() =>
        {
            byte[] pixels = RecipeCache.Get(recipe, name, sources, make);
            return new TextureData(width, height, pixels.Length == width * height * 4 ? pixels : make());
        })
    {
    }

    protected Texture()
    {
    }

    /// <summary>A white pixel, for what is only coloured.</summary>
    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255]);

    public int Width => SizeKnown().Width;

    public int Height => SizeKnown().Height;

    /// <summary>Continues beyond its edges by repeating; otherwise the last pixels go on.</summary>
    public bool Repeats { get; init; }

    /// <summary>Keeps smaller copies, so that it does not flicker when seen from far away.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>Columns and rows of equal pictures that it holds. Whoever shares a texture is drawn in one go.</summary>
    public (int Across, int Down) Cells { get; init; } = (1, 1);

    /// <summary>Blends neighbouring pixels when drawn larger or smaller.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>Grows with each replacement of the pixels.</summary>
    internal int Version => version;

    /// <summary>Makes the pixels ahead of their first drawing. Safe on any thread.</summary>
    public void Prepare() => _ = SizeKnown();

    /// <summary>Whether it can be drawn without waiting. If not, its pixels are made beside the game from now on.</summary>
    internal virtual bool IsReady()
    {
        if (data != null || IsOnCard)
        {
            return true;
        }

        making ??= Task.Run(Prepare);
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
        TextureData known = Data();
        return (known.Width, known.Height);
    }

    private TextureData Data()
    {
        lock (guard)
        {
            return data ??= make!();
        }
    }
}

