/*
 * Holds an object's components in the order they were added and finds them by type here, below or
 * above. Adding ends in Refresh, which wakes the component if its object is active. Searches
 * accept base classes and interfaces as T, and find components that are switched off as well.
 */
namespace SableFen.Engine;

public sealed partial class SceneObject
{
    private readonly List<Component> components = [];

    public IReadOnlyList<Component> Components => components;

    /// <summary>Adds a component. The set-up runs before the component wakes.</summary>
    public T Add<T>(Action<T>? setUp = null)
        where T : Component, new()
    {
        var component = new T();
        // Attached before the set-up, so that this can use Object. It joins the list only
        // afterwards, so Get does not find it during the set-up, and a set-up that throws leaves
        // nothing behind in the list.
        component.Attach(this);
        setUp?.Invoke(component);
        components.Add(component);
        component.Refresh();
        return component;
    }

    public T? Get<T>()
        where T : class
    {
        foreach (Component component in components)
        {
            if (component is T found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>
    /// An existing component of a derived type also counts, and then nothing is added.
    /// </summary>
    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first here or below, depth first.</summary>
    public T? GetBelow<T>(bool hidden = false)
        where T : class
    {
        // Unless hidden ones are wanted, an inactive object ends the search for its whole branch.
        if (!hidden && !ActiveInScene)
        {
            return null;
        }

        if (Get<T>() is { } own)
        {
            return own;
        }

        foreach (SceneObject child in children)
        {
            if (child.GetBelow<T>(hidden) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>All here and below, in the order of the tree.</summary>
    public List<T> GetAllBelow<T>(bool hidden = false)
        where T : class
    {
        var found = new List<T>();
        CollectBelow(found, hidden);
        return found;
    }

    /// <summary>The first here or above.</summary>
    public T? GetAbove<T>()
        where T : class
    {
        // Looks at every ancestor, active or not.
        for (SceneObject? node = this; node != null; node = node.Parent)
        {
            if (node.Get<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>
    /// Appends without emptying the list, so one list can gather several trees, as Find.All does.
    /// </summary>
    public void CollectBelow<T>(List<T> found, bool hidden = false)
        where T : class
    {
        if (!hidden && !ActiveInScene)
        {
            return;
        }

        foreach (Component component in components)
        {
            if (component is T match)
            {
                found.Add(match);
            }
        }

        foreach (SceneObject child in children)
        {
            child.CollectBelow(found, hidden);
        }
    }

    /// <summary>
    /// Only takes it off the list; Component.Remove calls End afterwards to disable and destroy it.
    /// </summary>
    internal void Drop(Component component) => components.Remove(component);

    /// <summary>Adds a component whose type is known only at run time.</summary>
    internal void Attach(Component component)
    {
        component.Attach(this);
        components.Add(component);
        component.Refresh();
    }
}
