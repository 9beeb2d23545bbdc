using SableFen.Engine;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>
/// A downloaded bundle in use. It carries files, and names templates, scenes and art that the game's code makes; no code is
/// ever downloaded. An asset of another kind than the one asked for, or one that this build lacks, counts as missing.
/// </summary>
public sealed class AssetBundle(Bundle contents)
{
    private readonly Dictionary<string, Texture?> pictures = [];

    public bool IsLoaded { get; private set; } = true;

    public IReadOnlyList<BundleAsset> Contents => IsLoaded ? contents.Assets : [];

    public bool Contains(string name) => IsLoaded && contents.Contains(name);

    /// <summary>The paths of its files, in lower case, with their extensions.</summary>
    public IEnumerable<string> GetAllAssetNames() =>
        Contents.Where(asset => asset.Kind == BundleAssetKind.File).Select(asset => asset.Path.ToLowerInvariant());

    public string? Text(string name) => IsLoaded ? contents.Text(name) : null;

    /// <summary>The path under which <see cref="Templates"/> makes it.</summary>
    public string? Template(string name) =>
        PathOf(name, BundleAssetKind.Template) is { } path && Templates.Has(path) ? path : null;

    /// <summary>The number under which <see cref="Scenes"/> loads it.</summary>
    public int? Scene(string name) =>
        PathOf(name, BundleAssetKind.Scene) is { } path && Scenes.NumberOf(path) is >= 0 and var scene ? scene : null;

    /// <summary>The name under which <see cref="Atlases"/> knows it.</summary>
    public string? Atlas(string name) => PathOf(name, BundleAssetKind.Art) is { } path && Atlases.Names(path).Any() ? path : null;

    /// <summary>A mesh, material, painting, sound, clip or texture; a texture may also be a picture file.</summary>
    public T? Load<T>(string name)
        where T : class =>
        PathOf(name, BundleAssetKind.Art) is not { } path ? (typeof(T) == typeof(Texture) ? Picture(name) as T : null)
        : typeof(T) == typeof(Clip) ? Clips.Load(path) as T
        : Assets.Load<T>(path);

    /// <summary>From now on it holds nothing, whoever still refers to it.</summary>
    public void Unload()
    {
        IsLoaded = false;
        pictures.Clear();
    }

    private string? PathOf(string name, BundleAssetKind kind) =>
        IsLoaded && contents.Find(name) is { } asset && asset.Kind == kind ? asset.Path : null;

    private Texture? Picture(string name)
    {
        if (IsLoaded && !pictures.ContainsKey(name) && contents.Bytes(name) is { } file)
        {
            pictures[name] = Engine.Picture.Decode(file);
        }

        return pictures.GetValueOrDefault(name);
    }
}
