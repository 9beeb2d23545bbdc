using SableFen.Art.Sound.Beasts;
using SableFen.Art.Sound.Bilge;
using SableFen.Art.Sound.Foreman;
using SableFen.Art.Sound.Guns;
using SableFen.Art.Sound.Interface;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Voices;
using SableFen.Art.Sound.World;
using SableFen.Engine;

namespace SableFen.Art.Sound;

/// <summary>
/// Every sound of the game by resource path. Each is made once on this machine, then cached on disk, and read on first use.
/// </summary>
public static class SoundLibrary
{
    /// <summary>What all recipes rest on, besides their own folder.</summary>
    private static readonly string[] SharedSources = ["Sound/Synthesis/", "Sound/Mastering/", "Sound/World/", "Sound/Recipe.cs"];

    private static readonly Piece[] Pieces = [NightMap.Piece, Battle.Piece, Stings.Victory, Stings.Defeat];

    /// <summary>In the order in which a player comes to hear them.</summary>
    private static readonly SoundClip[] Clips =
    [
        .. InterfaceSounds.Recipes.Select(recipe => Clip(recipe, "Interface")),
        Clip(NightMap.Piece),
        .. Weapons.Guns.All.SelectMany(gun => gun.Sounds.Select(sound => Clip(sound.Of(gun.Name), "Guns", gun.SourceFile))),
        .. GunSounds.Recipes.Select(recipe => Clip(recipe, "Guns")),
        .. WorldSounds.Recipes.Select(recipe => Clip(recipe, "World")),
        .. VoiceSounds.Recipes.Select(recipe => Clip(recipe, "Voices")),
        .. BeastSounds.Recipes.Select(recipe => Clip(recipe, "Beasts")),
        .. BilgeSounds.Recipes.Select(recipe => Clip(recipe, "Bilge")),
        .. ForemanSounds.Recipes.Select(recipe => Clip(recipe, "Foreman")),
        .. Pieces.Skip(1).Select(Clip),
    ];

    private static readonly Dictionary<string, SoundClip> ByPath = Clips.ToDictionary(clip => clip.Name);

    private static int isPreparing;

    public static IEnumerable<string> Paths => ByPath.Keys;

    /// <summary>Null when the game has no such sound.</summary>
    public static SoundClip? Find(string path) => ByPath.GetValueOrDefault(path);

    /// <summary>Makes in the background what this machine has not made yet, and reads the rest from disk.</summary>
    public static void Prepare()
    {
        if (Interlocked.Exchange(ref isPreparing, 1) == 0)
        {
            new Thread(LoadAll) { IsBackground = true, Name = "Sound library" }.Start();
        }
    }

    private static void LoadAll()
    {
        foreach (var clip in Clips)
        {
            clip.Load();
        }
    }

    private static SoundClip Clip(Recipe recipe, string folder, params string[] sources) =>
        new(recipe.Path, () => Cached(recipe.Path, folder, recipe.Pack, sources));

    /// <summary>A score tells its length before a note is played.</summary>
    private static SoundClip Clip(Piece piece) => new(piece.Path, () => Cached(piece.Path, "Music", () => MusicRenderer.Render(piece)), (float)piece.Seconds);

    private static SoundTracks Cached(string path, string folder, Func<byte[]> make, params string[] sources) =>
        new(RecipeCache.Get(typeof(SoundLibrary), path, [.. SharedSources, $"Sound/{folder}/", .. sources], make));
}
