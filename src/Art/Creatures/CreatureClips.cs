using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>All clips of one kind of body: written as code, baked together once, and cached on disk.</summary>
public sealed class CreatureClips(string name, Skeleton skeleton, params Func<CreatureMotion>[] written)
{
    private readonly Lazy<Dictionary<string, Clip>> baked = new(() => Load(name, skeleton, written));

    public IEnumerable<string> Names => baked.Value.Keys;

    public Clip? Find(string clip) => baked.Value.GetValueOrDefault(clip);

    /// <summary>The motion as it is written: the tables of the game need its speed, and when its bite lands.</summary>
    public CreatureMotion Write(string clip) => Array.Find(written, write => write().Name == clip)!();

    private static Dictionary<string, Clip> Load(string name, Skeleton skeleton, Func<CreatureMotion>[] written)
    {
        byte[] bytes = RecipeCache.Get(name, () => Bake(written));
        using var source = new BinaryReader(new MemoryStream(bytes));
        var clips = new Dictionary<string, Clip>();
        for (int left = source.ReadInt32(); left > 0; left--)
        {
            Clip clip = Clip.Read(source, skeleton);
            clips.Add(clip.Name, clip);
        }

        return clips;
    }

    private static byte[] Bake(Func<CreatureMotion>[] written)
    {
        using var memory = new MemoryStream();
        using var target = new BinaryWriter(memory);
        target.Write(written.Length);
        foreach (Func<CreatureMotion> write in written)
        {
            write().Bake().Write(target);
        }

        return memory.ToArray();
    }
}
