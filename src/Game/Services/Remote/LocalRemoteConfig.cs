/*
 * Serves remote values in two stages, so that nothing changes under the game between a fetch and
 * its activation. Fetch fills the pending set from the copy in Preferences or, when that is too
 * old, from the file; Activate then turns the pending set into the text values that Keys and
 * GetValue read. Both do their work in a posted callback and call done last.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>The desktop's remote configuration: a JSON object of keys and values in a file. Without the file it is empty.</summary>
public sealed class LocalRemoteConfig(string? path) : IRemoteConfig
{
    public const string FileName = "remote-config.json";

    private const string CacheKey = "standin_remoteConfig";
    private const string TimeKey = "standin_remoteConfigFetched";

    private JsonObject fetched = [];
    private Dictionary<string, string> active = [];

    public static LocalRemoteConfig OfPlayer =>
        new(Run.Current.Settings.DataFolder is { } folder ? Path.Combine(folder, FileName) : null);

    public IReadOnlyCollection<string> Keys => active.Keys;

    public bool LastFetchSucceeded { get; private set; }

    public string GetValue(string key) => active.GetValueOrDefault(key, "");

    public void Fetch(TimeSpan cacheExpiration, Action done) =>
        Run.Current.Post(() =>
        {
            JsonObject? values = Cached(cacheExpiration) ?? Read();
            // An empty object is a success; only null, from an unreadable or malformed file, is a
            // failure, and then the earlier pending values stay.
            LastFetchSucceeded = values != null;
            fetched = values ?? fetched;
            done();
        });

    public void Activate(Action done) =>
        Run.Current.Post(() =>
        {
            // Values become plain text: true reads as "true", and a JSON null as "".
            active = fetched.ToDictionary(pair => pair.Key, pair => pair.Value?.ToString() ?? "");
            done();
        });

    /// <summary>
    /// With a limit of 12 hours, a copy 3 hours old is reused. A limit of zero never matches, which
    /// forces a read, and so does a negative age after the clock was set back.
    /// </summary>
    private static JsonObject? Cached(TimeSpan expiration) =>
        long.TryParse(Preferences.GetText(TimeKey), CultureInfo.InvariantCulture, out long then)
        && Clock.UtcNow.Ticks - then is >= 0 and var age
        && age < expiration.Ticks
            ? JsonText.ObjectOf(Preferences.GetText(CacheKey))
            : null;

    private JsonObject? Read()
    {
        if (!File.Exists(path))
        {
            // Without the time stamp Cached gives null, so the next fetch looks for the file again
            // whatever its age limit.
            Preferences.Delete(TimeKey);
            return [];
        }

        try
        {
            if (JsonText.ObjectOf(File.ReadAllText(path)) is { } values)
            {
                Preferences.SetText(CacheKey, values.ToJsonString());
                Preferences.SetText(TimeKey, $"{Clock.UtcNow.Ticks}");
                return values;
            }

            Log.Warning($"{FileName} is no JSON object.");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FileName} cannot be read: {fault.Message}");
        }

        return null;
    }
}
