using SableFen.Game.Net;

namespace SableFen.Game.Core;

/// <summary>Which build of the game this is.</summary>
public static class BuildInfo
{
    public const int BuildNumber = 535039463;
    public const string BuildVersion = "5.35.3";

    /// <summary>When this version came out. Whatever clock shows an earlier date is wrong.</summary>
    public static readonly DateTime ReleaseDate = new(2026, 12, 26);

    public const string PackageId = "game.sablefen";

    /// <summary>"live", or the name of a test flavour whose players the servers keep apart.</summary>
    public static string BuildFlavor => NetworkInfos.Settings.Flavour;

    public static string IdSuffix => BuildFlavor == "live" ? "" : "-" + BuildFlavor;

    /// <summary>The content root: host, content folder, flavour and platform.</summary>
    public static string CdnServer => $"{NetworkInfos.ContentHost}SF/{BuildFlavor}/Android/";

    /// <summary>For a developer's panel; the folder is the one that bundles are fetched from.</summary>
    public static string ToString(string bundleFolder) => $"\nCdn: '{CdnServer}{bundleFolder}', \nBundleCode: {BuildNumber}";
}
