using System.Security.Cryptography;
using System.Text;

namespace SableFen.Server;

/// <summary>
/// The receipt key of a server that was given none: made at random on first use and kept beside the database. Without it no order
/// that is already paid could be verified, so a second file holds it too, with its hash.
/// </summary>
internal static class StoreKeyFile
{
    private const string Name = "store.key",
        CopyName = "store.key.copy";
    private const int Length = 64;

    public static string ReadOrMake(string? dataFolder, TextWriter log)
    {
        string fresh = RandomNumberGenerator.GetHexString(Length);
        if (dataFolder == null)
        {
            return fresh;
        }

        try
        {
            Directory.CreateDirectory(dataFolder);
            string file = Path.Combine(dataFolder, Name),
                copy = Path.Combine(dataFolder, CopyName),
                kept = Read(file),
                spare = Read(copy),
                key = Unseal(spare) ?? Unseal(kept) ?? (IsKey(kept) ? kept : fresh);
            if (kept != "" && kept != key)
            {
                File.Copy(file, file + ".damaged", overwrite: true);
                log.WriteLine(
                    $"Server: {Name} is damaged; {(key == fresh ? "a new key" : "its copy")} takes its place. "
                        + $"The old one is kept as {Name}.damaged."
                );
            }

            if (Keep(file, kept, key, log) | Keep(copy, spare, Seal(key), log))
            {
                return key;
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.WriteLine($"Server: {Name} cannot be read: {error.Message}");
        }

        // Receipts signed with a key that is not kept could never be verified again.
        log.WriteLine("Server: payments are off without the store's key");
        return "";
    }

    private static bool IsKey(string text) => text.Length == Length && text.All(char.IsAsciiHexDigit);

    /// <summary>The key of a sound copy.</summary>
    private static string? Unseal(string text) => text.Length > Length && text == Seal(text[..Length]) ? text[..Length] : null;

    private static string Seal(string key) => key + Convert.ToHexString(SHA256.HashData(Encoding.ASCII.GetBytes(key)));

    private static string Read(string file) => File.Exists(file) ? File.ReadAllText(file).Trim() : "";

    /// <summary>True when the file holds the text.</summary>
    private static bool Keep(string file, string old, string text, TextWriter log)
    {
        try
        {
            if (old != text)
            {
                Write(file, text);
            }

            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.WriteLine($"Server: {Path.GetFileName(file)} cannot be written: {error.Message}");
            return false;
        }
    }

    private static void Write(string file, string text)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        string draft = file + ".new";
        using (var stream = new FileStream(draft, options))
        {
            stream.Write(Encoding.ASCII.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }

        File.Move(draft, file, overwrite: true);
    }
}
