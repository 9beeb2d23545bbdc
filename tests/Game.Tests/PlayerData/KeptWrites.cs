using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>
/// Keeps the profile after every write: what the player would have if the game were killed behind it. An exchange that is one write
/// leaves copies that hold all of it or nothing.
/// </summary>
internal sealed class KeptWrites : IDisposable
{
    /// <summary>They follow clocks and servers, not what the player does.</summary>
    private static readonly string[] ownPace =
    [
        "firebaseAbTestingInfo",
        "playingTimeInMin",
        "clockHistory",
        "freeSpinTime",
        "checkpointLastRecharge",
        "lastTime",
        "lastLocalTime",
        "lastplayinglocaltime",
    ];

    private readonly PreferenceStore store = Preferences.Store;
    private readonly List<Dictionary<string, object>> copies = [];

    /// <summary>Begins with the profile as it is now.</summary>
    public KeptWrites()
    {
        VSystem.instance.SaveGameLocal(forceSave: true);
        Preferences.SaveNow();
        copies.Add(new(store.Values));
        store.Written += Keep;
    }

    /// <summary>Everything that has changed since the beginning is in the first copy that has any of it.</summary>
    public void AssertWhole()
    {
        Assert.True(copies.Count > 1, "Nothing was saved.");
        VSystem.instance.SaveGameLocal(forceSave: true);
        Preferences.SaveNow();
        string torn = Torn();
        Assert.True(torn == "", torn);
    }

    private string Torn()
    {
        Dictionary<string, object> before = copies[0],
            after = copies[^1];
        string[] changed =
        [
            .. after
                .Keys.Union(before.Keys)
                .Where(key => !ownPace.Any(other => key.StartsWith(other, StringComparison.OrdinalIgnoreCase)))
                .Where(key => !Equals(before.GetValueOrDefault(key), after.GetValueOrDefault(key))),
        ];
        Dictionary<string, object> first = copies.Find(copy =>
            Array.Exists(changed, key => !Equals(copy.GetValueOrDefault(key), before.GetValueOrDefault(key)))
        )!;
        return string.Join(
            ", ",
            changed
                .Where(key => !Equals(first.GetValueOrDefault(key), after.GetValueOrDefault(key)))
                .Select(key =>
                    $"{key}: {before.GetValueOrDefault(key)} > {first.GetValueOrDefault(key)} > {after.GetValueOrDefault(key)}"
                )
        );
    }

    public void Dispose() => store.Written -= Keep;

    private void Keep(IReadOnlyDictionary<string, object> values) => copies.Add(new(values));
}
