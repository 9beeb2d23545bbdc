/*
 * Links scene objects into a tree: a child holds its Parent, the parent lists the child, and an
 * object without a parent is registered as a root in Run.Current.Objects. SetParent takes an
 * object out of one list and puts it into the other, then renews its pose and activity. The
 * searches go down through the lists by name, or up through Parent.
 */
using System.Numerics;

namespace SableFen.Engine;

public sealed partial class SceneObject
{
    private readonly List<SceneObject> children = [];

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public SceneObject Root => Parent == null ? this : Parent.Root;

    /// <summary>Its place among its siblings.</summary>
    public int Order
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent != null)
            {
                // Count is read after the removal, so among three siblings a value of 2 or more
                // puts it last.
                Parent.children.Remove(this);
                Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            }
        }
    }

    /// <summary>Moves it below another object, or to the roots: keeping its world pose, or its local pose.</summary>
    public void SetParent(SceneObject? parent, bool keepPose = true)
    {
        if (parent == Parent || IsDestroyed)
        {
            return;
        }

        // IsWithin counts the object itself, so it cannot become its own parent either. A ring
        // would leave Root and IsWithin without an end.
        if (parent != null && parent.IsWithin(this))
        {
            throw new ArgumentException($"{Name} cannot go below its own child {parent.Name}.");
        }

        // Read before the link changes, while the world pose is still the one under the old
        // parent.
        Vector3 position = Position;
        Quaternion rotation = Rotation;
        if (Parent == null)
        {
            Run.Current.Objects.RemoveRoot(this);
        }
        else
        {
            Parent.children.Remove(this);
        }

        Parent = parent;
        if (parent == null)
        {
            Run.Current.Objects.AddRoot(this);
        }
        else
        {
            // RefreshActivity keeps a held object off even below an active parent.
            Held = false;
            parent.children.Add(this);
        }

        PoseChanged();
        if (keepPose)
        {
            SetPose(position, rotation);
        }

        // Comes last, so components that wake here find the new parent and the final pose.
        RefreshActivity();
    }

    /// <summary>The child at a path "a/b", hidden ones too.</summary>
    public SceneObject? Child(string path)
    {
        SceneObject? node = this;
        foreach (Range part in path.AsSpan().Split('/'))
        {
            // The first match is final: with two children "a", the path "a/b" gives null if only
            // the second has a "b".
            node = node.DirectChild(path.AsSpan(part));
            if (node == null)
            {
                return null;
            }
        }

        return node;
    }

    /// <summary>The first of this name anywhere below, depth first, hidden ones too.</summary>
    public SceneObject? Below(string name)
    {
        foreach (SceneObject child in children)
        {
            if (child.Name == name)
            {
                return child;
            }

            if (child.Below(name) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public bool IsWithin(SceneObject other)
    {
        for (SceneObject? node = this; node != null; node = node.Parent)
        {
            if (node == other)
            {
                return true;
            }
        }

        return false;
    }

    private SceneObject? DirectChild(ReadOnlySpan<char> name)
    {
        foreach (SceneObject child in children)
        {
            if (name.SequenceEqual(child.Name))
            {
                return child;
            }
        }

        return null;
    }
}
