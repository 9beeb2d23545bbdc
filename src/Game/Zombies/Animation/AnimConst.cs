using static SableFen.Game.Zombies.Animation.AnimGlobalState;

namespace SableFen.Game.Zombies.Animation;

/// <summary>Families of zombies that share a skeleton and a vocabulary of clips. Each is written down in tables of its own.</summary>
public enum AnimGlobalState
{
    Walk = 0,
    Crawl = 1,
    BringShield = 2,
    Fly = 3,
    CrawlCeiling = 4,
    Boss = 5,
    Dog = 6,
    Desmodus = 7,
    Boomer = 8,
    Troll = 9,
    Toad = 10,
    Butcher = 11,
    Scientist = 12,
    Chief = 13,
    Queen = 14,

    /// <summary>This one and the sailor run on controllers of their own and have no tables.</summary>
    Singer = 15,
    Sailor = 16,
}

/// <summary>The files of one set, by resource path.</summary>
/// <param name="isNeedLoaded">Kept from the first loading on; the others come with their first zombie and go with the battle.</param>
public sealed class AnimConfig(string animName, string stateName, string transName, bool isLoad)
{
    /// <summary>The set has no table of this kind.</summary>
    public const string Empty = "empty";

    public string animMapFilename { get; } = animName;

    public string animStateFilename { get; } = stateName;

    public string animTransFilename { get; } = transName;

    public bool isNeedLoaded { get; } = isLoad;

    internal static AnimConfig Of(string set, bool isLoad = true)
    {
        string path = "Config/Animation/" + set;
        return new AnimConfig(path + "_Animations", path + "_States", path + "_Transitions", isLoad);
    }
}

public static class AnimConst
{
    /// <summary>The source of a transition that may leave any state.</summary>
    public const int ANIM_ANY_STATE = -1;

    public static int ANIM_NAME_OF_GLOBAL_STATE => animCof.Length;

    public const string animVarFilename = "Config/Animation/Variables";

    public const string ClipFolder = "Zombies/Animation/";

    /// <summary>By <see cref="AnimGlobalState"/>, whose names the tables bear.</summary>
    public static readonly AnimConfig[] animCof = Array.ConvertAll(Enum.GetValues<AnimGlobalState>(), set => set switch
        {
            Fly or Singer or Sailor => new AnimConfig(AnimConfig.Empty, AnimConfig.Empty, AnimConfig.Empty, isLoad: true),
            Chief or Queen => AnimConfig.Of($"Boss_{set}", isLoad: false),
            _ => AnimConfig.Of($"{set}", isLoad: set is not (Boss or Troll or Butcher)),
        });
}
