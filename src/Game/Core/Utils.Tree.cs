using SableFen.Engine;

namespace SableFen.Game.Core;

[Flags]
public enum StringMatchOptions
{
    Full = 0,
    StartWith = 1,
    EndWith = 2,

    /// <summary>Goes with each of the others.</summary>
    IgnoreCase = 4,
}

[Flags]
public enum SetParentOptions
{
    /// <summary>The child stays where it is in the world.</summary>
    None = 0,

    /// <summary>The child keeps its place relative to the parent instead.</summary>
    PreserveLocalTransform = 1,
    SetParentLayer = 2,
}

/// <summary>The object tree. What the engine's objects do themselves is not repeated here.</summary>
public static partial class Utils
{
    public static SceneObject? FindChildByName(
        SceneObject parent,
        string name,
        StringMatchOptions options = StringMatchOptions.Full
    ) => FindChildrenByName(parent, name, options).FirstOrDefault();

    public static IEnumerable<SceneObject> FindChildrenByName(
        SceneObject parent,
        string name,
        StringMatchOptions options = StringMatchOptions.Full
    )
    {
        StringComparison comparison = options.HasFlag(StringMatchOptions.IgnoreCase)
            ? StringComparison.OrdinalIgnoreCase
            : StringComparison.Ordinal;
        return GetChildrenRecursive(parent)
            .Where(child =>
                options.HasFlag(StringMatchOptions.StartWith) ? child.Name.StartsWith(name, comparison)
                : options.HasFlag(StringMatchOptions.EndWith) ? child.Name.EndsWith(name, comparison)
                : child.Name.Equals(name, comparison)
            );
    }

    /// <summary>Depth first, each before its own children.</summary>
    public static IEnumerable<SceneObject> GetChildrenRecursive(SceneObject parent) =>
        parent.Children.SelectMany(child => GetChildrenRecursive(child).Prepend(child));

    public static void SetParent(SceneObject parent, SceneObject child, SetParentOptions options)
    {
        child.SetParent(parent, keepPose: !options.HasFlag(SetParentOptions.PreserveLocalTransform));
        if (options.HasFlag(SetParentOptions.SetParentLayer))
        {
            child.SetLayerWithChildren(parent.Layer);
        }
    }

    public static void DestroyAllChildren(SceneObject trans) => DestroyAll(trans.Children);

    /// <summary>Only direct children of exactly this name.</summary>
    public static void DestroyAllChildrenByName(SceneObject go, string childName) =>
        DestroyAll(go.Children.Where(child => child.Name == childName));

    /// <summary>"/Map/Camera"; empty for none.</summary>
    public static string GetSceneObjectFullName(SceneObject? obj) =>
        obj == null ? "" : $"{GetSceneObjectFullName(obj.Parent)}/{obj.Name}";

    /// <summary>The path below another object, or the full one when the object is not below it.</summary>
    public static string GetSceneObjectRelativeName(SceneObject obj, SceneObject? other)
    {
        string full = GetSceneObjectFullName(obj);
        return other != null && obj != other && obj.IsWithin(other) ? full[(GetSceneObjectFullName(other).Length + 1)..] : full;
    }

    /// <summary>A component's type stands behind its object's path.</summary>
    public static string GetObjectFullName(object? obj) =>
        obj is Component part
            ? $"{GetSceneObjectFullName(part.Object)}|{part.GetType().Name}"
            : GetSceneObjectFullName(obj as SceneObject);

    public static Camera? FindCameraForLayer(int layer) => Camera.All.FirstOrDefault(camera => camera.Sees(layer));

    /// <summary>A mesh of its own, which may be changed.</summary>
    public static Mesh? CloneMesh(Mesh? mesh) => mesh == null ? null : new Mesh(MeshData.FromBytes(mesh.Data.ToBytes()));

    private static void DestroyAll(IEnumerable<SceneObject> children)
    {
        foreach (SceneObject child in children.ToArray())
        {
            child.Destroy();
        }
    }
}
