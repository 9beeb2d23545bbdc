using System.Security.Cryptography;

namespace SableFen.Server;

/// <summary>
/// The receipt key of a server that was given none: made at random on first use, and kept beside the database. An order that was
/// paid under another key is worth nothing, and its stamps are free again.
/// </summary>
internal static class StoreKeyFile
{
    public static string ReadOrMake(string? dataFolder, TextWriter log)
    {
        string fresh = RandomNumberGenerator.GetHexString(64);
        if (dataFolder == null)
        {
            return fresh;
        }

        try
        {
            string file = Path.Combine(Directory.CreateDirectory(dataFolder).FullName, "store.key");
            if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } kept)
            {
                return kept;
            }

            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows())
            {
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            }

            using var writer = new StreamWriter(file, options);
            writer.Write(fresh);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.WriteLine($"Server: the store's key lasts until the server ends: {error.Message}");
        }

        return fresh;
    }
}
