namespace SableFen.Server.Content;

/// <summary>
/// A file Server/Bundles/Name.json. An asset is named after the last segment of its path, a file without its extension;
/// "Name=path" gives it another name. The files of a folder Server/Bundles/Name are packed too.
/// </summary>
/// <param name="Version">Raise it when the bundle changes, or the players' caches answer.</param>
internal sealed record BundleDefinition(int Version)
{
    public string Parent { get; init; } = "";
    public int Priority { get; init; }

    /// <summary>False for a bundle that is not released yet, and for the configuration bundle, which is fetched by its address.</summary>
    public bool Listed { get; init; } = true;

    /// <summary>It brings the settings of the live event that the calendar has for today.</summary>
    public bool Events { get; init; }

    /// <summary>Paths in the content folder, with their extension.</summary>
    public IReadOnlyList<string> Files { get; init; } = [];

    public IReadOnlyList<string> Templates { get; init; } = [];
    public IReadOnlyList<string> Scenes { get; init; } = [];
    public IReadOnlyList<string> Art { get; init; } = [];
}
