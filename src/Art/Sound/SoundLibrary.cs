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
    private static readonly SoundClip[] Long =
    [
        Clip(NightMap.Piece),
        .. PlaceSounds.Loops.Select(Clip),
        Clip(Battle.Piece),
        Clip(Stings.Victory),
        Clip(Stings.Defeat),
    ];

    /// <summary>In the order in which a player comes to hear them.</summary>
    private static readonly SoundClip[] Clips =
    [
        .. InterfaceSounds.Recipes.Select(Clip),
        Long[0],
        .. Weapons.Guns.All.SelectMany(gun => gun.Sounds.Select(sound => Clip(sound.Of(gun.Name)))),
        .. GunSounds.Recipes.Select(Clip),
        .. WorldSounds.Recipes.Select(Clip),
        .. VoiceSounds.Recipes.Select(Clip),
        .. MarkedRecipes().Select(Clip),
        .. Long[1..],
    ];

    private static readonly Dictionary<string, SoundClip> ByPath = Clips.ToDictionary(clip => clip.Name);

    /// <summary>Closed while the player waits for something else.</summary>
    private static readonly ManualResetEventSlim mayPrepare = new(initialState: true);

    private static int isPreparing;

    public static IEnumerable<string> Paths => ByPath.Keys;

    /// <summary>Null when the game has no such sound.</summary>
    [AssetFolder("")]
    public static SoundClip? Find(string path) => ByPath.GetValueOrDefault(path);

    /// <summary>Makes in the background what this machine has not made yet, and reads the rest from disk.</summary>
    public static void Prepare()
    {
        if (Interlocked.Exchange(ref isPreparing, 1) == 0)
        {
            new Thread(LoadAll) { IsBackground = true, Name = "Sound library" }.Start();
        }
    }

    /// <summary>Begins no further sound for now. One that is asked for comes all the same.</summary>
    public static void Pause() => mayPrepare.Reset();

    public static void Resume() => mayPrepare.Set();

    /// <summary>Gives up the music and the places that are not heard now.</summary>
    public static void ReleaseLong() => Array.ForEach(Long, clip => clip.Release());

    private static void LoadAll()
    {
        foreach (var clip in Clips)
        {
            mayPrepare.Wait();
            clip.Load();
        }
    }

    private static IEnumerable<Recipe> MarkedRecipes() =>
        typeof(SoundLibrary)
            .Assembly.GetTypes()
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(field => field.FieldType == typeof(Recipe[]) && field.IsDefined(typeof(SoundsAttribute)))
            .SelectMany(field => (Recipe[])field.GetValue(null)!);

    private static SoundClip Clip(Recipe recipe) => new(recipe.Path, () => Cached(recipe.Path, recipe.Pack));

    /// <summary>A score tells its length before a note is played.</summary>
    private static SoundClip Clip(Piece piece) => new(piece.Path, () => Cached(piece.Path, () => MusicRenderer.Render(piece)), (float)piece.Seconds);

    private static SoundClip Clip(PlaceLoop loop) => new(loop.Path, () => Cached(loop.Path, loop.Pack), (float)PlaceLoop.Seconds);

    private static SoundTracks Cached(string path, Func<byte[]> make) =>
        new(LinearPrediction.Decode(RecipeCache.Get(path, () => LinearPrediction.Encode(make()))));
}
