namespace SableFen.Engine;

/// <summary>
/// A shape that many things share. It is made when it is first asked for, and reaches the graphics card when it is
/// first drawn, so a game without a window never makes it.
/// </summary>
public sealed partial class Mesh
{
    private readonly Lock guard = new();
    private readonly Func<MeshData>? make;
    private MeshData? data;
    private Bounds? bounds;
    private string[]? partNames;
    private volatile bool isPrepared;
    private Task? preparing;

    public Mesh(MeshData data) => this.data = data;

    public Mesh(Func<MeshData> make) => this.make = make;

    /// <summary>
    /// A shape that is kept on disk once made. The sources are folders or files of the recipe's own project;
    /// see <see cref="RecipeCache"/>.
    /// </summary>
    public Mesh(Type recipe, string name, string[] sources, Func<MeshData> make)
        : this(() => Kept(recipe, name, sources, make))
    {
        kept = (recipe, name, sources);
        IsSculpted = true;
    }

    /// <summary>Given ahead by whoever hides parts of it, so that a game without a window need not make it.</summary>
    public string[] PartNames
    {
        get => partNames ??= Data.Parts.ConvertAll(part => part.Name).ToArray();
        init => partNames = value;
    }

    /// <summary>Makes the shape if need be, which may take a while.</summary>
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

    /// <summary>Makes the shape, and the simpler ones for far away, ahead of their first drawing. Safe on any thread.</summary>
    public void Prepare()
    {
        _ = Bounds;
        Simpler?.Prepare();
        isPrepared = true;
    }

    /// <summary>Whether it can be drawn without waiting. If not, it is made beside the game from now on.</summary>
    internal bool IsReady()
    {
        if (isPrepared || make == null)
        {
            return true;
        }

        preparing ??= Task.Run(Prepare);
        return preparing.IsCompleted;
    }

    private static MeshData Kept(Type recipe, string name, string[] sources, Func<MeshData> make)
    {
        byte[] bytes = RecipeCache.Get(recipe, name, sources, () => make().ToBytes());
        try
        {
            return MeshData.FromBytes(bytes);
        }
        catch (InvalidDataException error)
        {
            Log.Warning($"The kept {name} is damaged and is made anew: {error.Message}");
            return make();
        }
    }
}
