using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Downloaded files by address and version, one version of each. The host is no part of the key, because the game's own
/// server has another port at every start. Safe on any thread. Whoever reads a file checks it.
/// </summary>
/// <param name="folder">None keeps the files in memory.</param>
public sealed class VersionedCache(string? folder)
{
    private static readonly RunSlot<VersionedCache> ofRun = new(
        () => new VersionedCache(Run.Current.Settings.DataFolder is { } data ? Path.Combine(data, "downloads") : null),
        SlotLife.Run
    );

    /// <summary>Also holds what the disk refused, so that a download lasts at least for this run.</summary>
    private readonly ConcurrentDictionary<string, (int Version, byte[] Bytes)> memory = new();

    public static VersionedCache Current => ofRun.Value;

    public bool Has(string url, int version) => InMemory(url, version) != null || File.Exists(FileOf(url, version));

    public byte[]? Read(string url, int version)
    {
        try
        {
            return InMemory(url, version)
                ?? (File.Exists(FileOf(url, version)) ? File.ReadAllBytes(FileOf(url, version)!) : null);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The cached copy of {url} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Other versions go only once this one is whole.</summary>
    public void Write(string url, int version, byte[] bytes)
    {
        string key = KeyOf(url);
        if (FileOf(url, version) is not { } file)
        {
            memory[key] = (version, bytes);
            return;
        }

        try
        {
            CacheFile.Write(file, bytes);
            DeleteFiles(key, except: file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            memory[key] = (version, bytes);
            Log.WarnOnce($"Downloads cannot be kept in {folder}, so the next start fetches them again.", error);
        }
    }

    public void Remove(string url)
    {
        memory.TryRemove(KeyOf(url), out _);
        try
        {
            DeleteFiles(KeyOf(url), except: null);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The cached copy of {url} cannot be removed: {error.Message}");
        }
    }

    /// <summary>Addresses come from outside, so only their hash becomes a file name.</summary>
    private static string KeyOf(string url) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(new Uri(url).AbsolutePath)), 0, 12);

    private byte[]? InMemory(string url, int version) =>
        memory.TryGetValue(KeyOf(url), out var held) && held.Version == version ? held.Bytes : null;

    private string? FileOf(string url, int version) => folder == null ? null : Path.Combine(folder, $"{KeyOf(url)}.{version}");

    private void DeleteFiles(string key, string? except)
    {
        foreach (string file in Directory.Exists(folder) ? Directory.GetFiles(folder, key + "*") : [])
        {
            if (file != except)
            {
                File.Delete(file);
            }
        }
    }
}
