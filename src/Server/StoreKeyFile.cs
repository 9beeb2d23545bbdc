using System.Security.Cryptography;
using System.Text;

namespace SableFen.Server;

/// <summary>
/// The receipt key of a server that was given none: made at random on first use and kept beside the database. Without it no order
/// that is already paid could be verified, so a second file holds it too, with its hash. Who writes a key of his own into the file
/// means it; only what damage has left of one gives way to the copy. Whatever leaves the file is kept beside it, and former keys
/// still verify: the owner's own text cannot be told from one that came there by accident.
/// </summary>
internal static class StoreKeyFile
{
    private const string Name = "store.key",
        CopyName = "store.key.copy";
    private const string FormerEnding = "former",
        DraftEnding = ".new";
    private const int Length = 64,
        HashLength = 64;

    /// <summary>The first letter of each key made here. No hex digit, or an owner's short number would pass for what is left of one.</summary>
    private const char Mark = 'K';

    /// <summary>Two keys that were made at random differ in nearly all digits.</summary>
    private const int DigitsOfDamage = 8;

    public static string ReadOrMake(string? dataFolder, TextWriter log)
    {
        string fresh = Mark + RandomNumberGenerator.GetHexString(Length - 1);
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
                written = Unseal(kept) ?? kept;
            string? before = Unseal(spare);
            string key = !IsDamaged(written, before) ? written : before ?? fresh;
            if (kept != "" && key != written)
            {
                log.WriteLine(
                    $"Server: {Name} is damaged; {(before == null ? "a new key" : "its copy")} takes its place. "
                        + $"What it held is kept as {KeepAside(file, "damaged", kept)}."
                );
            }
            else if (before != null && key != before)
            {
                log.WriteLine(
                    $"Server: {Name} holds another key than before, which signs from now on. The former one is kept as "
                        + $"{KeepAside(file, FormerEnding, before)}, and delivers what was paid under it."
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

    /// <summary>The keys that gave way to one of the owner's. He deletes their files to have them refused.</summary>
    public static string[] Former(string? dataFolder)
    {
        try
        {
            return dataFolder == null
                ? []
                :
                [
                    .. Directory
                        .GetFiles(dataFolder, $"{Name}.{FormerEnding}*")
                        .Where(file => !file.EndsWith(DraftEnding, StringComparison.Ordinal))
                        .Select(Read)
                        .Where(key => !IsDamaged(key, null)),
                ];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }

    /// <summary>Nothing, no text, the beginning of a key, or the key before with a few other digits.</summary>
    private static bool IsDamaged(string text, string? before) =>
        text == ""
        || text.Any(letter => char.IsControl(letter) || letter == '\uFFFD')
        || (text.Length < Length && text[0] == Mark && text.Skip(1).All(char.IsAsciiHexDigitUpper))
        || (
            before != null
            && text != before
            && (
                before.StartsWith(text, StringComparison.Ordinal)
                || (
                    before.Length == Length
                    && text.Length == Length
                    && text.Zip(before).Count(pair => pair.First != pair.Second) <= DigitsOfDamage
                )
            )
        );

    /// <summary>The key of a sound copy.</summary>
    private static string? Unseal(string text) =>
        text.Length > HashLength && text[..^HashLength] is var key && text == Seal(key) ? key : null;

    private static string Seal(string key) => key + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key)));

    /// <summary>Gives the name of the file that holds the text now.</summary>
    private static string KeepAside(string file, string ending, string text)
    {
        string aside = $"{file}.{ending}";
        for (int n = 2; File.Exists(aside) && Read(aside) != text; n++)
        {
            aside = $"{file}.{ending}{n}";
        }

        Write(aside, text);
        return Path.GetFileName(aside);
    }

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

        string draft = file + DraftEnding;
        using (var stream = new FileStream(draft, options))
        {
            stream.Write(Encoding.UTF8.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }

        File.Move(draft, file, overwrite: true);
    }
}
