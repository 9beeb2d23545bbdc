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
    /// <summary>For tests.</summary>
    public bool IsMissing { get; set; }

    public Dictionary<string, string> CrashKeys { get; } = [];

    public string CrashUserId { get; private set; } = "";

    public void CheckAndFixDependencies(Action<DependencyStatus> done) =>
        Run.Current.Post(() => done(IsMissing ? DependencyStatus.UnavailableOther : DependencyStatus.Available));

    public void SetCrashKey(string key, string value) => CrashKeys[key] = value;

    public void SetCrashUserId(string userId) => CrashUserId = userId;
}
