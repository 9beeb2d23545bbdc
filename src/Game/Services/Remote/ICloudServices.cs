using SableFen.Engine;

namespace SableFen.Game.Services;

public enum DependencyStatus
{
    Available = 0,
    UnavailableOther = 7,
}

/// <summary>The platform's libraries behind remote configuration, push messages and crash reports.</summary>
public interface ICloudServices
{
    /// <summary>Answers once, on a later frame, on the game's thread.</summary>
    void CheckAndFixDependencies(Action<DependencyStatus> done);

    void SetCrashKey(string key, string value);

    void SetCrashUserId(string userId);
}

/// <summary>The desktop has nothing to install, and writes no crash report that could carry the keys.</summary>
public sealed class LocalCloudServices : ICloudServices
{
    private const string MissingKey = "standin_cloudMissing";

    /// <summary>A switch for developers; it is kept, because the check runs at the start.</summary>
    public static bool IsMissing
    {
        get => Preferences.GetInt(MissingKey) == 1;
        set => Preferences.SetInt(MissingKey, value ? 1 : 0);
    }

    public Dictionary<string, string> CrashKeys { get; } = [];

    public string CrashUserId { get; private set; } = "";

    public void CheckAndFixDependencies(Action<DependencyStatus> done) =>
        Run.Current.Post(() => done(IsMissing ? DependencyStatus.UnavailableOther : DependencyStatus.Available));

    public void SetCrashKey(string key, string value) => CrashKeys[key] = value;

    public void SetCrashUserId(string userId) => CrashUserId = userId;
}
