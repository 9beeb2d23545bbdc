namespace SableFen.Engine;

/// <summary>The files that come with the game, by resource path without an extension: "Config/ConfigAP".</summary>
public static class Resources
{
    public static string FileOf(string path, string extension = ".txt") =>
        Path.Combine(Run.Current.Settings.ContentFolder, path + extension);

    public static bool Has(string path, string extension = ".txt") => StaysInside(path) && File.Exists(FileOf(path, extension));

    /// <summary>Null when there is no such file.</summary>
    public static string? Text(string path) => Has(path) ? File.ReadAllText(FileOf(path)) : null;

    /// <summary>Names from downloads become part of paths, so a path must not lead out of the content folder.</summary>
    private static bool StaysInside(string path) =>
        !path.Contains("..", StringComparison.Ordinal) && !path.Contains(':') && !path.Contains('\\') && !Path.IsPathRooted(path);
}
