using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Disk cache for generated assets. Each asset names the source folders of its recipe; when a file in them changes,
/// or the cached asset is damaged, it is regenerated. Safe to use from several threads and by several games at once.
/// </summary>
public static class RecipeCache
{
    private const int ChecksumSize = sizeof(uint);

    /// <summary>Two versions of the game may be played in turns; what none of them has made for so long is thrown away.</summary>
    private static readonly TimeSpan stale = TimeSpan.FromDays(7);

    private static readonly ConcurrentDictionary<Assembly, string[]> recipes = new();

    public static string Folder { get; set; } = UserFolders.Cache("SableFen");

    /// <summary>
    /// The bytes of an asset, from the cache or freshly generated. The sources are folders or files of the recipe's own project,
    /// such as "Sculpting/" and "Weapons/Rifle.cs".
    /// </summary>
    public static byte[] Get(Type recipe, string name, string[] sources, Func<byte[]> make)
    {
        string asset = name.Replace('/', '-');
        string file = Path.Combine(Folder, $"{asset}-{SourceHash(recipe.Assembly, sources)}.art");
        if (Read(file) is { } cached)
        {
            return cached;
        }

        byte[] generated = make();
        Store(asset, file, generated);
        return generated;
    }

    /// <summary>A power cut can leave a file of the right length full of zeros, so each ends with a CRC-32C.</summary>
    private static byte[]? Read(string file)
    {
        try
        {
            if (!File.Exists(file))
            {
                return null;
            }

            using FileStream stream = File.OpenRead(file);
            byte[] content = new byte[Math.Max(0, stream.Length - ChecksumSize)];
            stream.ReadExactly(content);
            Span<byte> sum = stackalloc byte[ChecksumSize];
            if (
                stream.ReadAtLeast(sum, ChecksumSize, throwOnEndOfStream: false) == ChecksumSize
                && MemoryMarshal.Read<uint>(sum) == Checksum(content)
            )
            {
                return content;
            }

            Log.Warning($"{file} is damaged; it is made anew.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file} cannot be read and is made anew: {error.Message}");
        }

        return null;
    }

    private static void Store(string asset, string file, byte[] generated)
    {
        string temporary = $"{file}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(Folder);
            using (FileStream stream = File.Create(temporary))
            {
                stream.Write(generated);
                stream.Write(BitConverter.GetBytes(Checksum(generated)));
            }

            File.Move(temporary, file, overwrite: true);
            foreach (string other in Directory.EnumerateFiles(Folder, $"{asset}-????????????????.*"))
            {
                if (DateTime.UtcNow - File.GetLastWriteTimeUtc(other) > stale)
                {
                    File.Delete(other);
                }
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarnOnce($"Made art cannot be kept in {Folder}, so the next start takes longer: {error.Message}");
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

    private static string SourceHash(Assembly assembly, string[] sources)
    {
        string[] lines = recipes.GetOrAdd(assembly, ReadRecipes);
        IEnumerable<string> own = lines.Where(line =>
            !line.Contains('|') || Array.Exists(sources, source => line.StartsWith(source, StringComparison.Ordinal))
        );
        byte[] hash = SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', own)));
        return Convert.ToHexStringLower(hash, 0, 8);
    }

    private static string[] ReadRecipes(Assembly assembly)
    {
        using Stream? stream = assembly.GetManifestResourceStream("recipes.txt");
        if (stream == null)
        {
            // Without hashes of its sources, any change of the assembly counts.
            return [assembly.ManifestModule.ModuleVersionId.ToString()];
        }

        using var reader = new StreamReader(stream);
        return reader.ReadToEnd().Replace('\\', '/').Split('\n');
    }
}
