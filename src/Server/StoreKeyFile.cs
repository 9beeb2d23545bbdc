using System.Security.Cryptography;

namespace SableFen.Server;

/// <summary>The receipt key of a server that was given none: made at random on first use and kept beside the database.</summary>
internal static class StoreKeyFile
{
    private const string Name = "store.key";

    public static string ReadOrMake(string? dataFolder, TextWriter log)
    {
        string key = RandomNumberGenerator.GetHexString(64);
        if (dataFolder == null)
        {
            return key;
        }

        string file = Path.Combine(dataFolder, Name);
        try
        {
            if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } kept)
            {
                return kept;
            }

            Directory.CreateDirectory(dataFolder);
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows())
            {
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            }

            using var stream = new FileStream(file, options);
            stream.Write(System.Text.Encoding.ASCII.GetBytes(key));
            stream.Flush(flushToDisk: true);
            return key;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Receipts signed with a key that is not kept could never be verified again.
            log.WriteLine($"Payments are off, because {Name} cannot be kept: {error.Message}");
            return "";
        }
    }
}
