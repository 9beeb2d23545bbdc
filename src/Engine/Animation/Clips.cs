using System.Collections.Concurrent;

namespace SableFen.Engine;

/// <summary>
/// Marks a static function "Clip? Find(string name)": it makes the clips whose resource path begins with this folder.
/// It may be called by several games at once.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ClipFolderAttribute(string folder) : Attribute
{
    public string Folder { get; } = folder;
}

/// <summary>Clips by resource path.</summary>
public static class Clips
{
    private static readonly ConcurrentDictionary<string, Clip?> cache = new();
    private static readonly RunSlot<Dictionary<string, Clip>> own = new(() => []);

    /// <summary>
    /// The clip of this run: everybody who asks gets the same one, so events that somebody plants on it are planted for all.
    /// Null, and a line in the log, when there is none.
    /// </summary>
    public static Clip? Load(string path)
    {
        if (own.Value.TryGetValue(path, out Clip? known))
        {
            return known;
        }

        Clip? original = cache.GetOrAdd(path, Make);
        if (original == null)
        {
            Log.WarnOnce($"No clip \"{path}\".");
            return null;
        }

        return own.Value[path] = original.Copy();
    }

    private static Clip? Make(string path)
    {
        foreach ((string folder, Func<string, Clip?> find) in Catalogue.ClipFolders())
        {
            if (path.StartsWith(folder, StringComparison.Ordinal) && find(path[folder.Length..]) is { } clip)
            {
                return clip;
            }
        }

        return null;
    }
}
