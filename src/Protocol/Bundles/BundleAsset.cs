namespace SableFen.Protocol;

/// <summary>One line of a bundle's asset list.</summary>
/// <param name="Name">What the game asks the bundle for: no folder, no extension.</param>
/// <param name="Kind">Whether the bundle carries the asset or names it.</param>
/// <param name="Path">For a file its entry in the archive; else the path or name under which the game's code makes it.</param>
public sealed record BundleAsset(string Name, BundleAssetKind Kind, string Path);

public enum BundleAssetKind
{
    /// <summary>A table, a JSON text or a picture whose bytes are in the bundle.</summary>
    File,
    Template,
    Scene,

    /// <summary>A texture, atlas, material or sound that code makes.</summary>
    Art,
}
