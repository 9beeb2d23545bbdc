/*
 * Searches the current run's roots in their order and each tree depth first, and returns null or
 * an empty list when nothing fits. Name and tag searches go through First, while searches by type
 * are left to the methods of SceneObject.
 */
namespace SableFen.Engine;

/// <summary>Looks through the whole scene. Fine when something opens, too slow for every frame.</summary>
public static class Find
{
    /// <summary>
    /// This is the registry's own list and not a snapshot, so adding or removing a root while
    /// looping over it makes the loop throw.
    /// </summary>
    public static IReadOnlyList<SceneObject> Roots => Run.Current.Objects.Roots;

    /// <summary>An active object by name, or by path "a/b" from a root.</summary>
    public static SceneObject? Named(string name)
    {
        int slash = name.IndexOf('/');
        foreach (SceneObject root in Roots)
        {
            // For "a/b/c" only a root named "a" is asked, for its child "b/c".
            SceneObject? found =
                slash < 0 ? First(root, obj => obj.Name == name)
                : root.Name.AsSpan().SequenceEqual(name.AsSpan(0, slash)) ? root.Child(name[(slash + 1)..])
                : null;
            // First returns active objects only, but a path may lead to an inactive one; the
            // search then goes on with the next root.
            if (found is { ActiveInScene: true })
            {
                return found;
            }
        }

        return null;
    }

    public static SceneObject? Tagged(string tag)
    {
        foreach (SceneObject root in Roots)
        {
            if (First(root, obj => obj.Tag == tag) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public static T? One<T>(bool hidden = false)
        where T : class
    {
        foreach (SceneObject root in Roots)
        {
            if (root.GetBelow<T>(hidden) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public static List<T> All<T>(bool hidden = false)
        where T : class
    {
        var found = new List<T>();
        foreach (SceneObject root in Roots)
        {
            root.CollectBelow(found, hidden);
        }

        return found;
    }

    private static SceneObject? First(SceneObject node, Predicate<SceneObject> matches)
    {
        // An inactive object hides its whole branch from the search.
        if (!node.ActiveInScene)
        {
            return null;
        }

        if (matches(node))
        {
            return node;
        }

        foreach (SceneObject child in node.Children)
        {
            if (First(child, matches) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
