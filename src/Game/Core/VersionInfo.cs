using System.Reflection;

namespace SableFen.Game.Core;

/// <summary>The version that the player sees, and that the server compares with the newest.</summary>
public static class VersionInfo
{
    private static readonly Version version = Assembly.GetExecutingAssembly().GetName().Version ?? new Version(1, 0, 0);

    public static int MajorVersion => version.Major;

    public static int MinorVersion => version.Minor;

    public static int BuildNumber => version.Build;

    public static string VersionString => $"{MajorVersion}.{MinorVersion}.{BuildNumber}";
}
