namespace SableFen.Game.Services;

/// <summary>Settings that come from outside the build. Callbacks come on a later frame, on the game's thread.</summary>
public interface IRemoteConfig
{
    /// <summary>Of the activated values.</summary>
    IReadOnlyCollection<string> Keys { get; }

    bool LastFetchSucceeded { get; }

    /// <summary>An activated value; empty when there is none.</summary>
    string GetValue(string key);

    /// <param name="cacheExpiration">A fetch sooner than this after the last good one brings the same values again.</param>
    void Fetch(TimeSpan cacheExpiration, Action done);

    /// <summary>Fetched values count only from here on.</summary>
    void Activate(Action done);
}
