namespace SableFen.Engine;

/// <summary>
/// Marks a static function "T? Find(string name)": it gives the meshes, materials, textures, paintings or sounds whose resource
/// path begins with this folder. It may be called on any thread, and leaves slow work to the asset's first use.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class AssetFolderAttribute(string folder) : Attribute
{
    public string Folder { get; } = folder;
}
