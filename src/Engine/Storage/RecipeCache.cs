using System.Collections.Concurrent;
using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// Keeps what is slow to make on disk. An asset is regenerated when its <see cref="RecipeKey"/> changes or its file is damaged.
/// Safe to use from several threads and by several games at once.
/// </summary>
public static class RecipeCache
{
    private const int ChecksumSize = sizeof(uint);

    /// <summary>Two versions of the game may be played in turns; what none of them has made for so long is thrown away.</summary>
    private static readonly TimeSpan stale = TimeSpan.FromDays(7);

    /// <summary>Of one asset, so that several branches can be worked on in turns.</summary>
    public const int MostVersions = 8;

    private static readonly ConcurrentDictionary<string, Lock> making = new();

    private static string shipped = Path.Combine(AppContext.BaseDirectory, "art.zip");
    private static Lazy<Contents> contents = new(ReadContents);

    public static string Folder { get; set; } = UserFolders.Cache("SableFen");

    /// <summary>Bytes of the disk that the cache leaves to others: without them the player's progress could not be saved.</summary>
    public static long LeastFree { get; set; } = 200 << 20;

    /// <summary>Entries that came with the program, in a zip file. A program that was built for a developer has none.</summary>
    public static string Shipped
    {
        get => shipped;
        set => (shipped, contents) = (value, new Lazy<Contents>(ReadContents));
    }

    /// <summary>Names the build that an archive is made for. It is the archive's comment.</summary>
    public static string? Build
    {
        get => contents.Value.Build;
        set => contents = new Lazy<Contents>(contents.Value with { Build = value });
    }

    /// <summary>The bytes of an asset, from the cache or freshly generated.</summary>
    /// <param name="versions">How many of it are kept, the latest first.</param>
    public static byte[] Get(string name, Func<byte[]> make, int versions = MostVersions)
    {
        string entry = EntryOf(name, make);
        return Find(entry) ?? Make(name, entry, make, versions);
    }

    /// <summary>Generates what the cache does not hold yet. What is there is not read.</summary>
    public static void Ensure(string name, Func<byte[]> make)
    {
        string entry = EntryOf(name, make);
        if (!Has(entry))
        {
            Make(name, entry, make, MostVersions);
        }
    }

    public static bool Has(string name, Func<byte[]> make) => Has(EntryOf(name, make));

    private static string EntryOf(string name, Func<byte[]> make) => $"{AssetOf(name)}-{RecipeKey.Of(make, Build)}.art";

    private static string AssetOf(string name) => name.Replace('/', '-');

    private static string FileOf(string entry) => Path.Combine(Folder, entry);

    /// <summary>Whoever asks for what is being made waits for it.</summary>
    private static byte[] Make(string name, string entry, Func<byte[]> make, int kept)
    {
        lock (making.GetOrAdd(entry, _ => new Lock()))
        {
            if (Find(entry) is { } madeMeanwhile)
            {
                return madeMeanwhile;
            }

            byte[] generated = make();
            Store(AssetOf(name), FileOf(entry), generated, kept);
            ArtWorkers.CollectLargeArrays();
            return generated;
        }
    }

    private static Contents ReadContents() => Read(Shipped, () =>
        {
            using ZipArchive archive = ZipFile.OpenRead(Shipped);
            return new Contents(
                archive.Comment is { Length: > 0 } named ? named : null,
                [.. archive.Entries.Select(entry => entry.FullName)]
            );
        }) ?? new Contents(null, []);

    private static bool Has(string entry) => contents.Value.Entries.Contains(entry) || File.Exists(FileOf(entry));

    private static byte[]? Find(string entry) =>
        (contents.Value.Entries.Contains(entry) ? Read(Shipped, () => ReadShipped(entry)) : null)
        ?? Read(FileOf(entry), () => ReadFile(FileOf(entry)));

    private static T? Read<T>(string file, Func<T?> read)
        where T : class
    {
        try
        {
            return File.Exists(file) ? read() : null;
        }
        catch (InvalidDataException)
        {
            Log.WarnOnce($"{file} is damaged; what it held is made anew.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarnOnce($"{file} cannot be read; what it held is made anew.", error);
        }

        return null;
    }

    private static byte[] ReadFile(string file)
    {
        using FileStream stream = File.OpenRead(file);
        return ReadChecked(stream, stream.Length);
    }

    /// <summary>Opened anew each time, since an archive serves one thread only.</summary>
    private static byte[]? ReadShipped(string entry)
    {
        using ZipArchive archive = ZipFile.OpenRead(Shipped);
        if (archive.GetEntry(entry) is not { } packed)
        {
            return null;
        }

        using Stream stream = packed.Open();
        return ReadChecked(stream, packed.Length);
    }

    /// <summary>A power cut can leave a file of the right length full of zeros, so each ends with a CRC-32C.</summary>
    private static byte[] ReadChecked(Stream stream, long length)
    {
        byte[] content = new byte[Math.Max(0, length - ChecksumSize)];
        Span<byte> sum = stackalloc byte[ChecksumSize];
        if (
            stream.ReadAtLeast(content, content.Length, throwOnEndOfStream: false) == content.Length
            && stream.ReadAtLeast(sum, ChecksumSize, throwOnEndOfStream: false) == ChecksumSize
            && MemoryMarshal.Read<uint>(sum) == Checksum(content)
        )
        {
            return content;
        }

        throw new InvalidDataException();
    }

    private static void Store(string asset, string file, byte[] generated, int kept)
    {
        try
        {
            // Windows knows no drive of a folder in the network, which is an ArgumentException.
            if (new DriveInfo(Directory.CreateDirectory(Folder).FullName).AvailableFreeSpace < LeastFree)
            {
                Log.WarnOnce(
                    $"Made art is not kept while less than {LeastFree >> 20} MB are free, so the next start takes longer."
                );
                return;
            }

            CacheFile.Write(file, generated, BitConverter.GetBytes(Checksum(generated)));

            // With options .NET compares the names itself; else Windows does, and Wine finds none by such a pattern.
            IEnumerable<(string File, DateTime Written)> versions = Directory
                .EnumerateFiles(Folder, $"{asset}-????????????????.*", new EnumerationOptions())
                .Select(version => (version, File.GetLastWriteTimeUtc(version)))
                .OrderByDescending(version => version.Item2);
            foreach ((int newer, (string version, DateTime written)) in versions.Index())
            {
                if (newer >= kept || DateTime.UtcNow - written > stale)
                {
                    File.Delete(version);
                }
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.WarnOnce($"Made art cannot be kept in {Folder}, so the next start takes longer.", error);
        }
    }

    private static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        uint sum = uint.MaxValue;
        foreach (ulong eight in MemoryMarshal.Cast<byte, ulong>(bytes))
        {
            sum = BitOperations.Crc32C(sum, eight);
        }

        foreach (byte one in bytes[(bytes.Length & ~7)..])
        {
            sum = BitOperations.Crc32C(sum, one);
        }

        return sum;
    }

    /// <summary>What <see cref="Shipped"/> holds. To open it for each question would take a millisecond.</summary>
    private sealed record Contents(string? Build, HashSet<string> Entries);
}
