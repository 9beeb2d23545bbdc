/*
 * Turns a boss's motion writers into clips that are looked up by name. The first lookup gets the
 * baked bytes from RecipeCache, reads them back and attaches the events.
 */
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>All clips of a two-legged boss, baked together once and cached on disk.</summary>
public sealed class GiantClips(string name, GiantRig rig, params Func<GiantMotion>[] written)
{
    private readonly Lazy<Dictionary<string, Clip>> baked = new(() => Load(name, rig.Shared, written));

    public IEnumerable<string> Names => baked.Value.Keys;

    public Clip this[string clip] => baked.Value[clip];

    public Clip? Find(string clip) => baked.Value.GetValueOrDefault(clip);

    private static Dictionary<string, Clip> Load(string name, Skeleton skeleton, Func<GiantMotion>[] written)
    {
        // The stream has no index: clips are read in the order in which Bake wrote them, so both
        // must walk the same array.
        using var source = new BinaryReader(new MemoryStream(RecipeCache.Get(name, () => Bake(written))));
        var clips = new Dictionary<string, Clip>();
        foreach (Func<GiantMotion> write in written)
        {
            var clip = Clip.Read(source, skeleton);
            // Bake writes clips without their events, so the writer runs again to supply them.
            write().Events.ForEach(told => clip.AddEvent(told));
            // Two motions with one name throw here.
            clips.Add(clip.Name, clip);
        }

        return clips;
    }

    private static byte[] Bake(Func<GiantMotion>[] written)
    {
        using var memory = new MemoryStream();
        using var target = new BinaryWriter(memory);
        foreach (Func<GiantMotion> write in written)
        {
            write().Bake().Write(target);
        }

        return memory.ToArray();
    }
}
