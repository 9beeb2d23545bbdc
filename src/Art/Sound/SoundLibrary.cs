using System.Reflection;
using SableFen.Art.Sound.Guns;
using SableFen.Art.Sound.Interface;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;
using SableFen.Engine;

namespace SableFen.Art.Sound;

/// <summary>
/// Every sound of the game by resource path. Each is made once on this machine, then cached on disk, and read on first use.
/// </summary>
public static class SoundLibrary
{
    /// <summary>Music and places: more than half of all samples, of which few are heard at a time.</summary>
    private static readonly CachedSound[] Long =
    [
        Sound(NightMap.Piece),
        .. PlaceSounds.Loops.Select(Sound),
        Sound(Battle.Piece),
        .. BattleLayers.All.Select(Sound),
        Sound(Stings.Victory),
        Sound(Stings.Defeat),
    ];

    /// <summary>In the order in which a player comes to hear them.</summary>
    private static readonly CachedSound[] All =
    [
        .. InterfaceSounds.Recipes.Select(Sound),
        .. Weapons.Guns.All.SelectMany(gun => gun.Sounds.Select(sound => Sound(sound.Of(gun.Name)))),
        .. GunSounds.Recipes.Select(Sound),
        .. WorldSounds.Recipes.Select(Sound),
        .. VoiceSounds.Recipes.Select(Sound),
        .. MarkedRecipes().Select(Sound),
        .. Long,
    ];

    private static readonly Dictionary<string, CachedSound> ByPath = All.ToDictionary(sound => sound.Clip.Name);

    /// <summary>Closed while the player waits for something else, and while he fights.</summary>
    private static readonly ManualResetEventSlim mayPrepare = new(initialState: true);

    private static int isPreparing;

    public static IEnumerable<string> Paths => ByPath.Keys;

    /// <summary>Null when the game has no such sound.</summary>
    [AssetFolder("")]
    public static SoundClip? Find(string path) => ByPath.GetValueOrDefault(path)?.Clip;

    public static bool IsMade(string path) => ByPath[path].IsMade;

    /// <summary>Makes sure that the disk cache has this sound.</summary>
    public static void Store(string path) => ByPath[path].Store();

    /// <summary>Makes in the background what this machine has not made yet.</summary>
    public static void Prepare()
    {
        if (Interlocked.Exchange(ref isPreparing, 1) == 0)
        {
            new Thread(MakeAll) { IsBackground = true, Name = "Sound library" }.Start();
        }
    }

    /// <summary>Begins no further sound for now. One that is asked for comes all the same.</summary>
    public static void Pause() => mayPrepare.Reset();

    public static void Resume() => mayPrepare.Set();

    /// <summary>Gives up the music and the places that are not heard now.</summary>
    public static void ReleaseLong() => Array.ForEach(Long, sound => sound.Clip.Release());

    private static void MakeAll()
    {
        foreach (CachedSound sound in All)
        {
            mayPrepare.Wait();
            sound.StoreQuietly();
        }
    }

    private static IEnumerable<Recipe> MarkedRecipes() =>
        typeof(SoundLibrary)
            .Assembly.GetTypes()
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(field => field.FieldType == typeof(Recipe[]) && field.IsDefined(typeof(SoundsAttribute)))
            .SelectMany(field => (Recipe[])field.GetValue(null)!);

    private static CachedSound Sound(Recipe recipe) => new(recipe.Path, Cached(recipe.Pack), isInFront: recipe.IsInFront);

    private static CachedSound Sound(PlaceLoop loop) => new(loop.Path, Cached(loop.Pack), (float)PlaceLoop.Seconds);

    private static Func<byte[]> Cached(Func<byte[]> make) => () => LinearPrediction.Encode(make());

    /// <summary>A score tells its length before a note is played.</summary>
    private static CachedSound Sound(Piece piece) => new(piece.Path, Cached(() => MusicRenderer.Render(piece)), (float)piece.Seconds);
}
