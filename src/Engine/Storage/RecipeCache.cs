using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Keeps what is slow to make on disk. Each piece names the source folders of its recipe; when a file in them changes,
/// or the kept piece is damaged, it is made anew. Safe to use from several threads and by several games at once.
/// </summary>
public static class RecipeCache
{
    private const int SumSize = sizeof(uint);

    /// <summary>Two versions of the game may be played in turns; what none of them has made for so long is thrown away.</summary>
    private static readonly TimeSpan stale = TimeSpan.FromDays(7);

    private static readonly ConcurrentDictionary<Assembly, string[]> recipes = new();

    public static string Folder { get; set; } = UserFolders.Cache("SableFen");

    /// <summary>
    /// The bytes of a piece, from disk or freshly made. The sources are folders or files of the recipe's own project,
    /// such as "Sculpting/" and "Weapons/Rifle.cs".
    /// </summary>
    public static byte[] Get(Type recipe, string name, string[] sources, Func<byte[]> make)
    {
        string piece = name.Replace('/', '-');
        string file = Path.Combine(Folder, $"{piece}-{Mark(recipe.Assembly, sources)}.art");
        if (Read(file) is { } kept)
        {
            return kept;
        }

        byte[] made = make();
        Keep(piece, file, made);
        return made;
    }

    /// <summary>A power cut can leave a file of the right length full of zeros, so each ends with its sum.</summary>
    private static byte[]? Read(string file)
    {
        try
        {
            if (!File.Exists(file))
            {
                return null;
            }

            using FileStream stream = File.OpenRead(file);
            byte[] content = new byte[Math.Max(0, stream.Length - SumSize)];
            stream.ReadExactly(content);
            Span<byte> sum = stackalloc byte[SumSize];
            if (stream.ReadAtLeast(sum, SumSize, throwOnEndOfStream: false) == SumSize && MemoryMarshal.Read<uint>(sum) == Sum(content))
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

    private static void Keep(string piece, string file, byte[] made)
    {
        string half = $"{file}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(Folder);
            using (FileStream stream = File.Create(half))
            {
                stream.Write(made);
                stream.Write(BitConverter.GetBytes(Sum(made)));
            }

            File.Move(half, file, overwrite: true);
            foreach (string other in Directory.EnumerateFiles(Folder, $"{piece}-????????????????.*"))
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

    private static uint Sum(ReadOnlySpan<byte> bytes)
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

    private static string Mark(Assembly assembly, string[] sources)
    {
        string[] lines = recipes.GetOrAdd(assembly, ReadRecipes);
        IEnumerable<string> own = lines.Where(line => !line.Contains('|') || Array.Exists(sources, source => line.StartsWith(source, StringComparison.Ordinal)));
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
