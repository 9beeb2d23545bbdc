using System.IO.Compression;
using System.IO.Hashing;
using System.Text;

namespace SableFen.Protocol;

/// <summary>
/// A content bundle, opened: a zip file with a list of assets. It comes from outside, so it is checked whole
/// before anything is handed out, and nothing of it is ever unpacked to disk.
/// </summary>
public sealed class Bundle
{
    public const string Extension = ".vkobj";

    /// <summary>The most that a bundle's files may unpack to, in bytes.</summary>
    public const int MaxUnpackedSize = 64 << 20;

    internal const string AssetListEntry = "assets.json";

    private readonly Dictionary<string, BundleAsset> byName = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, byte[]> files;

    private Bundle(Dictionary<string, byte[]> files)
    {
        this.files = files;
        Assets = BundleJson.ReadList<BundleAsset>(files.GetValueOrDefault(AssetListEntry), AssetListEntry);
        foreach (BundleAsset asset in Assets)
        {
            RequireInside(asset.Path);
            if (asset.Kind == BundleAssetKind.File && !files.ContainsKey(asset.Path))
            {
                throw new InvalidDataException($"The bundle lists {asset.Path} and does not hold it");
            }

            if (!byName.TryAdd(asset.Name, asset))
            {
                throw new InvalidDataException($"The bundle has two assets named {asset.Name}");
            }
        }
    }

    public IReadOnlyList<BundleAsset> Assets { get; }

    /// <summary>The CRC-32 of a bundle file, as the bundle list states it.</summary>
    public static uint Checksum(ReadOnlySpan<byte> file) => Crc32.HashToUInt32(file);

    /// <exception cref="InvalidDataException">The checksum is wrong, the file is damaged or too large, or an entry leaves its folder.</exception>
    public static Bundle Open(byte[] file, uint? crc = null)
    {
        if (crc is { } expected && Checksum(file) != expected)
        {
            throw new InvalidDataException($"The bundle's checksum is {Checksum(file):X8}, not {expected:X8}");
        }

        using var archive = new ZipArchive(new MemoryStream(file), ZipArchiveMode.Read);
        var files = new Dictionary<string, byte[]>();
        long room = MaxUnpackedSize;
        foreach (ZipArchiveEntry entry in archive.Entries)
        {
            RequireInside(entry.FullName);
            if (entry.Length < 0 || entry.Length > room)
            {
                throw new InvalidDataException($"The bundle unpacks to more than {MaxUnpackedSize} bytes");
            }

            room -= entry.Length;
            files[entry.FullName] = Unpack(entry);
        }

        return new Bundle(files);
    }

    /// <summary>Whether a path, taken as relative to a folder, stays in it on every system.</summary>
    public static bool StaysInside(string path) =>
        path.AsSpan().IndexOfAny('\\', ':', '\0') < 0
        && Array.TrueForAll(path.Split('/'), part => part is not ("" or "." or ".."));

    /// <summary>Names are compared without regard to case.</summary>
    public BundleAsset? Find(string name) => byName.GetValueOrDefault(name);

    public bool Contains(string name) => byName.ContainsKey(name);

    /// <summary>None when the asset is absent or no file.</summary>
    public byte[]? Bytes(string name) => Find(name) is { Kind: BundleAssetKind.File } asset ? files[asset.Path] : null;

    public string? Text(string name) => Bytes(name) is { } bytes ? Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') : null;

    private static byte[] Unpack(ZipArchiveEntry entry)
    {
        var bytes = new byte[entry.Length];
        using Stream stream = entry.Open();
        bool whole = stream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false) == bytes.Length;
        return whole && Checksum(bytes) == entry.Crc32
            ? bytes
            : throw new InvalidDataException($"The bundle's entry {entry.FullName} is damaged");
    }

    private static void RequireInside(string path)
    {
        if (!StaysInside(path))
        {
            throw new InvalidDataException($"The bundle's entry {path} leaves its folder");
        }
    }
}
