namespace SableFen.Game.Core;

/// <summary>Which build of the game this is.</summary>
public static partial class BuildInfo
{
    /// <summary>"live", or the name of a test flavour whose players the servers keep apart.</summary>
    public static string BuildFlavor { get; } = Environment.GetEnvironmentVariable("SABLEFEN_FLAVOUR") ?? "live";

    public static string IdSuffix => BuildFlavor == "live" ? "" : "-" + BuildFlavor;
}
