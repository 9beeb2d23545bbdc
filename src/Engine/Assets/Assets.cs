namespace SableFen.Engine;

/// <summary>Art by resource path, for callers that get its name from a table or a download.</summary>
public static class Assets
{
    /// <summary>Null when there is none, or when it is of another kind.</summary>
    public static T? Load<T>(string path)
        where T : class
    {
        foreach ((string folder, Func<string, object?> find) in Catalogue.AssetFolders())
        {
            if (path.StartsWith(folder, StringComparison.Ordinal) && find(path[folder.Length..]) is T asset)
            {
                return asset;
            }
        }

        return null;
    }

    /// <summary>Makes an asset now, on the calling thread. Paintings wait until their size is known.</summary>
    public static void Prepare(object? asset)
    {
        switch (asset)
        {
            case Mesh mesh:
                mesh.Prepare();
                break;
            case Texture texture:
                texture.Prepare();
                break;
            case Material material:
                material.Texture?.Prepare();
                material.FaceTexture?.Prepare();
                break;
            case SoundClip sound:
                sound.Load();
                break;
        }
    }

    /// <summary>
    /// Whether a mesh can be drawn at once. If not, it is made in the background: keep what is shown until then. Always true while
    /// nobody plays.
    /// </summary>
    public static bool IsReady(Mesh mesh) => mesh.IsReady() || !GameWindow.IsPlaying;

    /// <summary>The meshes, materials and textures that an object and its children show, hidden ones included.</summary>
    public static IEnumerable<object> ShownBy(SceneObject root) =>
        root.GetAllBelow<Component>(hidden: true)
            .SelectMany<Component, object?>(component =>
                component switch
                {
                    MeshRenderer still => [still.Mesh, still.Material, .. still.PartMaterials ?? []],
                    SkinnedRenderer skinned => [skinned.Mesh, skinned.Material],
                    SpriteRenderer sprites => [sprites.Texture],
                    _ => [],
                }
            )
            .OfType<object>()
            .Distinct();
}
