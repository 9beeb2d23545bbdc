namespace SableFen.Engine;

/// <summary>
/// A shared mesh. It is generated on first access and uploaded to the GPU when it is
/// first drawn, so a game without a window never makes it.
/// </summary>
public sealed partial class Mesh : AssetSweep.ISwept
{
    private readonly Lock guard = new();
    private readonly Func<MeshData>? make;
    private MeshData? data;
    private Bounds? bounds;
    private string[]? partNames;
    private volatile bool isPrepared;
    private Task? preparing;
    private int usedInEpoch;

    public Mesh(MeshData data) => this.data = data;

    public Mesh(Func<MeshData> make) => this.make = make;

    /// <summary>A mesh that is cached on disk; see <see cref="RecipeCache"/>.</summary>
    public Mesh(string name, Func<MeshData> make)
        : this(() => Load(name, make))
    {
        cached = (name, make);
        HasLods = true;
        AssetSweep.Add(this);
    }

    /// <summary>Given ahead by whoever hides parts of it, so that a game without a window need not make it.</summary>
    public string[] PartNames
    {
        get => partNames ??= Data.Parts.ConvertAll(part => part.Name).ToArray();
        init => partNames = value;
    }

    /// <summary>Generates the mesh if needed, which may take a while.</summary>
    public MeshData Data
    {
        get
        {
            lock (guard)
            {
                return data ??= make!();
            }
        }
    }

    public Bounds Bounds => bounds ??= Data.FindBounds();

    /// <summary>Generates the mesh and its LODs ahead of the first draw. Thread-safe.</summary>
    public void Prepare()
    {
        usedInEpoch = AssetSweep.Epoch;
        _ = Bounds;
        NextLod?.Prepare();
        if (cached != null && LodFor(Renderer.Quality.Triangles) != this)
        {
            // This quality draws only simpler LODs. A figure's finer ones take 3.5 MB.
            _ = PartNames;
            ReleaseCpuData();
        }
        else if (cached != null && !IsUploaded)
        {
            _ = Data;
        }

        isPrepared = true;
    }

    /// <summary>Makes sure that the disk cache has the mesh, though no generated LODs, and loads nothing. Thread-safe.</summary>
    public void Store()
    {
        if (cached is var (name, recipe))
        {
            RecipeCache.Ensure(name, Cached(recipe));
        }

        Distant?.Store();
    }

    /// <summary>Hands out the data for as long as the call lasts, and keeps none that was not there before. Thread-safe.</summary>
    public void Lend(Action<MeshData> use)
    {
        bool isHeld = data != null;
        use(Data);
        if (!isHeld && (IsUploaded || !isPrepared))
        {
            ReleaseCpuData();
        }
    }

    /// <summary>Whether it can be drawn without blocking. If not, starts generating it in the background.</summary>
    internal bool IsReady()
    {
        for (Mesh? lod = this; lod != null; lod = lod.nextLod ?? lod.Distant)
        {
            lod.usedInEpoch = AssetSweep.Epoch;
        }

        if (isPrepared || make == null)
        {
            return true;
        }

        preparing ??= Task.Run(Prepare);
        return preparing.IsCompleted;
    }

    private static Func<byte[]> Cached(Func<MeshData> make) => () => make().ToBytes();

    private static MeshData Load(string name, Func<MeshData> make)
    {
        byte[] bytes = RecipeCache.Get(name, Cached(make));
        try
        {
            return MeshData.FromBytes(bytes);
        }
        catch (InvalidDataException error)
        {
            Log.Warning($"The cached {name} is corrupt and is regenerated: {error.Message}");
            return make();
        }
    }
}
