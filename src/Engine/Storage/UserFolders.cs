namespace SableFen.Engine;

/// <summary>Where this system keeps a user's files.</summary>
public static class UserFolders
{
    /// <summary>What the player would miss: progress and settings.</summary>
    public static string Data(string game) =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            game
        );

    /// <summary>What can be made again.</summary>
    public static string Cache(string game)
    {
        string home = Environment.GetFolderPath(
            Environment.SpecialFolder.UserProfile,
            Environment.SpecialFolderOption.DoNotVerify
        );
        string folder =
            OperatingSystem.IsWindows() ? Data("")
            : OperatingSystem.IsMacOS() ? Path.Combine(home, "Library", "Caches")
            : Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } own ? own
            : Path.Combine(home, ".cache");
        return Path.Combine(folder, game);
    }
}
