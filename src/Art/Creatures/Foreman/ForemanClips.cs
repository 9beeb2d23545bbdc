using SableFen.Art.Motion.Authoring;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>How he moves. Written at the size of a man, and baked at his own.</summary>
public static partial class ForemanClips
{
    private static readonly Func<ForemanMotion>[] all = [Idle, Walk, Strike, Stagger, Fall, Arrive];

    private static readonly Lazy<Dictionary<string, Clip>> baked = new(Load);

    /// <summary>The motion as it is written: the game's tables need its speed, and when its blow lands.</summary>
    public static BodyMotion Write(string clip) => Array.Find(all, write => write().Name == clip)!().Body;

    [ClipFolder("Zombies/Animation/Foreman/")]
    public static Clip? Find(string name) => baked.Value.GetValueOrDefault(name);

    private static Dictionary<string, Clip> Load()
    {
        byte[] bytes = RecipeCache.Get("foreman-clips", Bake);
        using var source = new BinaryReader(new MemoryStream(bytes));
        var clips = new Dictionary<string, Clip>();
        foreach (Func<ForemanMotion> write in all)
        {
            var clip = Clip.Read(source, ForemanSkeleton.Shared);
            write().Events.ForEach(told => clip.AddEvent(told));
            clips.Add(clip.Name, clip);
        }

        return clips;
    }

    private static byte[] Bake()
    {
        var clips = new Clip[all.Length];
        Parallel.For(0, all.Length, i => clips[i] = all[i]().Bake());
        using var memory = new MemoryStream();
        using var target = new BinaryWriter(memory);
        foreach (Clip clip in clips)
        {
            clip.Write(target);
        }

        return memory.ToArray();
    }
}
