using System.Collections.Concurrent;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Keeps what is slow to make on disk. Each piece names the source folders of its recipe; when a file in them changes,
/// the piece is made anew. Safe to use from several threads and by several games at once.
/// </summary>
public static class RecipeCache
{
    private static readonly ConcurrentDictionary<Assembly, string[]> recipes = new();

    public static string Folder { get; set; } = UserFolders.Cache("SableFen");

    /// <summary>
    /// The bytes of a piece, from disk or freshly made. The sources are folders or files of the recipe's own project,
    /// such as "Sculpting/" and "Weapons/Rifle.cs".
    /// </summary>
    public static byte[] Get(Type recipe, string name, string[] sources, Func<byte[]> make)
    {
        string file = Path.Combine(Folder, $"{name.Replace('/', '-')}-{Mark(recipe.Assembly, sources)}.bin");
        try
        {
            if (File.Exists(file))
            {
                return File.ReadAllBytes(file);
            }
        }
        catch (IOException error)
        {
            Log.Warning($"The kept {name} cannot be read and is made anew: {error.Message}");
        }

        byte[] made = make();
        Keep(file, made);
        return made;
    }

    private static void Keep(string file, byte[] made)
    {
        string half = $"{file}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(Folder);
            File.WriteAllBytes(half, made);
            File.Move(half, file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarnOnce($"Made art cannot be kept in {Folder}, so the next start takes longer: {error.Message}");
        }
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
