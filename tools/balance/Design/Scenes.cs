using System.Collections.Concurrent;
using SableFen.Art.Places;
using SableFen.Game.Battle.Places;

namespace SableFen.Balance.Design;

/// <summary>The posts of the battle scenes and their spawn entries, as the places' own plans give them.</summary>
public static class Scenes
{
    /// <summary>How a wave's line names the entries, in the order of <see cref="SpawnEntries.All"/>.</summary>
    public const string EntryCodes = "clrgwtfb";

    /// <summary>Entries on the street: there is nothing to climb out of.</summary>
    public const string StreetEntries = "clr";

    /// <summary>All but the bosses' gate.</summary>
    public const string CommonEntries = "clrgwtf";

    /// <summary>How fast the player walks from one stand point to the next, in metres a second.</summary>
    public const double WalkingSpeed = 4.5;

    private const int RoutesPerPost = 2;

    private static readonly ConcurrentDictionary<int, Post[]> posts = new();

    /// <summary>The AR scene is no place on the map.</summary>
    public static IEnumerable<int> All =>
        Places.All.Select(place => place.Scene).Append((int)Game.Core.SceneID.ARMap01).Distinct().Order();

    public static Post[] PostsOf(int scene) => posts.GetOrAdd(scene, scene => BattlePlace.PlanOf(scene)!.Posts);

    /// <summary>The number by which a wave's row names a spawn area.</summary>
    public static int Area(int standPoint, string code) =>
        (EntryCodes.Length * (standPoint - 1)) + EntryCodes.IndexOf(code, StringComparison.Ordinal);

    /// <summary>The number by which a wave's row names a crawl or flight route, "1" or "2" of a stand point.</summary>
    public static int Route(int standPoint, string number) => (RoutesPerPost * (standPoint - 1)) + int.Parse(number) - 1;

    public static char CodeOf(int area) => EntryCodes[area % EntryCodes.Length];
}
