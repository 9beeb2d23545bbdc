/*
 * Collects assets in memory and packs them into a zip archive, the asset list first and then the
 * files in the order they were added. Add refuses bad paths and repeated names at once, so ToBytes
 * has nothing left to check. References appear in the list only.
 */
using System.IO.Compression;

namespace SableFen.Protocol;

/// <summary>Packs a bundle. The same assets always give the same bytes, and so the same checksum.</summary>
public sealed class BundleWriter
{
    /// <summary>
    /// Each zip entry stores a modification time; the clock's would change the checksum with every
    /// build.
    /// </summary>
    private static readonly DateTimeOffset fixedDate = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly List<(BundleAsset Asset, byte[]? Bytes)> assets = [];

    public void AddFile(string name, string path, byte[] bytes) => Add(new BundleAsset(name, BundleAssetKind.File, path), bytes);

    /// <summary>Names something that the game's code makes.</summary>
    public void AddReference(string name, BundleAssetKind kind, string path) => Add(new BundleAsset(name, kind, path), null);

    public byte[] ToBytes()
    {
        var file = new MemoryStream();
        // The archive writes its directory when disposed, so the bytes may only be taken after
        // this block. ToArray still works on the closed stream.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create))
        {
            Write(archive, Bundle.AssetListEntry, BundleJson.Write(assets.ConvertAll(entry => entry.Asset)));
            foreach ((BundleAsset asset, byte[]? bytes) in assets)
            {
                if (bytes != null)
                {
                    Write(archive, asset.Path, bytes);
                }
            }
        }

        return file.ToArray();
    }

    private static void Write(ZipArchive archive, string path, byte[] bytes)
    {
        ZipArchiveEntry entry = archive.CreateEntry(path);
        entry.LastWriteTime = fixedDate;
        using Stream stream = entry.Open();
        stream.Write(bytes);
    }

    private void Add(BundleAsset asset, byte[]? bytes)
    {
        if (!Bundle.StaysInside(asset.Path) || asset.Path == Bundle.AssetListEntry)
        {
            throw new InvalidDataException($"{asset.Path} cannot be a path in a bundle");
        }

        // Case is ignored because Bundle looks names up that way and would refuse such a pair on
        // opening.
        if (assets.Exists(other => other.Asset.Name.Equals(asset.Name, StringComparison.OrdinalIgnoreCase)))
        {
            throw new InvalidDataException($"Two assets are named {asset.Name}");
        }

        assets.Add((asset, bytes));
    }
}
