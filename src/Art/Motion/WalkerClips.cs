using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Motion;

/// <summary>
/// Every clip of the shared human skeleton, by name. They are baked together once and cached on disk.
/// This is also where the speeds stand that the animation tables need: see <see cref="SpeedOf"/>.
/// </summary>
public static class WalkerClips
{
    public const string Folder = "Zombies/Animation/";

    private static readonly Func<BodyMotion>[] all =
    [
        Walks.Idle,
        Walks.Walk,
        Walks.WalkFast,
        Walks.Run,
        Shuffles.Shuffle,
        Shuffles.Reach,
        Shuffles.Stagger,
        Shuffles.Charge,
        () => Attacks.SwingDown(Side.Left),
        () => Attacks.SwingDown(Side.Right),
        Attacks.Bite,
        () => RangedAttacks.SwingUp(Side.Left),
        () => RangedAttacks.SwingUp(Side.Right),
        RangedAttacks.Spit,
        Hits.Head,
        Hits.Chest,
        () => Hits.Arm(Side.Left),
        () => Hits.Arm(Side.Right),
        () => Hits.Leg(Side.Left),
        () => Hits.Leg(Side.Right),
        Burning.OnFire,
        ElementalDeaths.Shocked,
        Deaths.OnTheBack,
        Deaths.OnTheFace,
        Falls.Spun,
        Falls.Folded,
        Falls.Blown,
        () => Falls.LegGone(Side.Left),
        () => Falls.LegGone(Side.Right),
        ElementalDeaths.BurntDown,
        ElementalDeaths.Stiff,
        ElementalDeaths.ShockedDead,
        Appearances.ClimbUp,
        Appearances.JumpThroughWindow,
        Arrivals.TumbleThroughWindow,
        Arrivals.CreepOut,
        Arrivals.FallDown,
        Arrivals.JumpDown,
        Leaps.SlideOutOfTube,
        Leaps.OutOfContainer,
        Leaps.OverRailing,
        PathLeaps.OverFence,
        PathLeaps.OffLedge,
        PathLeaps.OnStep,
        Orders.Howl,
        Orders.Hop,
        Orders.Land,
        Crawling.DropToCrawl,
        Crawling.Idle,
        Crawling.Crawl,
        () => Crawling.Claw(Side.Left),
        () => Crawling.Claw(Side.Right),
        Crawling.Hit,
        Crawling.Death,
        Frightened.Wait,
        Frightened.Wave,
        Frightened.Cower,
        Frightened.Struck,
        Frightened.Fall,
        ShieldClips.Idle,
        ShieldClips.Walk,
        ShieldClips.Push,
        ShieldClips.Hit,
        ShieldClips.Death,
    ];

    private static readonly Lazy<Dictionary<string, Clip>> baked = new(Load);
    private static readonly Lazy<Dictionary<string, BodyMotion>> written = new(() => all.Select(write => write()).ToDictionary(motion => motion.Name));

    public static IEnumerable<string> Names => written.Value.Keys;

    /// <summary>For "Move" states: the ground speed, in units a second, at which the feet do not slide.</summary>
    public static float SpeedOf(string clip) => written.Value[clip].Speed;

    /// <summary>Bakes or reads them ahead of their first use. Safe on any thread.</summary>
    public static void Prepare() => _ = baked.Value;

    [ClipFolder(Folder)]
    public static Clip? Find(string name) => baked.Value.GetValueOrDefault(name);

    private static Dictionary<string, Clip> Load()
    {
        byte[] bytes = RecipeCache.Get("walker-clips", Bake);
        using var source = new BinaryReader(new MemoryStream(bytes));
        var clips = new Dictionary<string, Clip>();
        for (int left = source.ReadInt32(); left > 0; left--)
        {
            Clip clip = Clip.Read(source, HumanSkeleton.Shared);
            clips.Add(clip.Name, clip);
        }

        // Down again over the edge that he climbed up, and hanging there.
        Clip up = clips["AppearClimbUp"];
        clips.Add("ClimbDown", up.Backwards("ClimbDown"));
        clips.Add("ClimbWait", up.Held("ClimbWait"));
        return clips;
    }

    private static byte[] Bake()
    {
        var clips = new Clip[all.Length];
        Parallel.For(0, all.Length, i => clips[i] = ClipBaker.Bake(all[i]()));
        using var memory = new MemoryStream();
        using var target = new BinaryWriter(memory);
        target.Write(clips.Length);
        foreach (Clip clip in clips)
        {
            clip.Write(target);
        }

        return memory.ToArray();
    }
}
