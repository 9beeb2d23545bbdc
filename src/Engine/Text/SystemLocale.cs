namespace SableFen.Engine;

/// <summary>What the user has told the system about themselves.</summary>
/// <param name="Language">The name of the locale in which the system speaks to them; null when unknown.</param>
/// <param name="Region">The code of the country that they chose, which may differ from the locale's; null when unknown.</param>
public sealed record SystemLocale(string? Language, string? Region)
{
    public static SystemLocale OfUser { get; } =
        OperatingSystem.IsWindows() ? WindowsLocale.Read()
        : OperatingSystem.IsMacOS() ? MacLocale.Read()
        : new SystemLocale(Variable("LC_ALL") ?? Variable("LC_MESSAGES") ?? Variable("LANG"), null);

    private static string? Variable(string name) =>
        Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
}
