/*
 * Builds the flat list of what the interface shows, from the object trees under the registered
 * roots. Each call to List sorts the roots by depth and walks them anew, handing opacity and clip
 * rectangle down from parent to child. A panel with a higher sort order than the pass under way is
 * set aside and walked once the rest of its root is done. The drawing order is thus list order,
 * and Touches reads the same list from its end to find the topmost object.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>A clip rectangle, in UI units.</summary>
internal readonly record struct ClipBox(float Left, float Top, float Right, float Bottom)
{
    /// <summary>
    /// Y grows upwards, so Top is the larger number.
    /// </summary>
    public static readonly ClipBox None = new(-1e6f, 1e6f, 1e6f, -1e6f);

    /// <summary>
    /// Boxes that don't overlap give an inverted one that contains no point: 0 to 10 and 20 to 30
    /// give Left 20 and Right 10.
    /// </summary>
    public ClipBox Intersect(ClipBox other) =>
        new(
            MathF.Max(Left, other.Left),
            MathF.Min(Top, other.Top),
            MathF.Min(Right, other.Right),
            MathF.Max(Bottom, other.Bottom)
        );

    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;
}

/// <summary>A UI component with its inherited transform, alpha and clip rectangle.</summary>
/// <param name="Transform">From its own units to those of the window.</param>
internal readonly record struct UiEntry(Component Component, Matrix3x2 Transform, float Alpha, ClipBox Clip);

/// <summary>Flattens the visible UI, back to front. Rendering and hit testing use the same list.</summary>
internal sealed class UiTree
{
    /// <summary>
    /// In window units per own unit: at this scale a widget 100 wide would cover 0.4.
    /// </summary>
    private const float SmallestScale = 0.004f;

    private static readonly RunSlot<UiTree> slot = new(() => new UiTree());

    private readonly List<UiRoot> roots = [];
    private readonly List<UiEntry> shown = [];
    /// <summary>
    /// Panels set aside, with what they inherit from above; their own opacity and clip are applied
    /// when they are visited again. Empty again after each root.
    /// </summary>
    private readonly List<(Panel Panel, float Alpha, ClipBox Clip)> later = [];
    private readonly Stack<List<SceneObject>> spareLists = new();
    private int sortOrder;

    private UiTree()
    {
        _ = InputState.Current;
        // Creating it joins its step to the input phase, so touches work as soon as there is a
        // tree.
        _ = Touches.Current;
        if (!Run.Current.Settings.Headless)
        {
            Renderer.AddOverlay(0, new UiRenderer().DrawUi);
        }
    }

    public static UiTree Current => slot.Value;

    public IReadOnlyList<UiRoot> Roots => roots;

    public void Add(UiRoot root) => roots.Add(root);

    public void Remove(UiRoot root) => roots.Remove(root);

    /// <summary>The list as it is now. It is valid until the next call.</summary>
    public List<UiEntry> List()
    {
        shown.Clear();
        SortRoots();
        foreach (UiRoot root in roots)
        {
            // Sort orders count within one root only: a panel of order 9 still lies behind
            // everything in the next root.
            sortOrder = 0;
            Visit(root.Object, 1f, ClipBox.None);
            while (later.Count > 0)
            {
                VisitLowest();
            }
        }

        return shown;
    }

    /// <summary>From an object's own units to those of the window.</summary>
    public static Matrix3x2 TransformOf(SceneObject node)
    {
        Vector3 scale = node.Scale * Display.UnitsPerMetre;
        Vector3 place = node.Position * Display.UnitsPerMetre;
        Quaternion rotation = node.Rotation;
        if (rotation.IsIdentity)
        {
            return new Matrix3x2(scale.X, 0f, 0f, scale.Y, place.X, place.Y);
        }

        // The turned axes lose their Z, so a widget turned 60 degrees about the vertical axis
        // appears half as wide.
        Vector3 across = Vector3.Transform(new Vector3(scale.X, 0f, 0f), rotation);
        Vector3 up = Vector3.Transform(new Vector3(0f, scale.Y, 0f), rotation);
        return new Matrix3x2(across.X, across.Y, up.X, up.Y, place.X, place.Y);
    }

    private void Visit(SceneObject node, float alpha, ClipBox clip)
    {
        Vector3 scale = node.Scale * Display.UnitsPerMetre;
        if (!node.ActiveInScene || MathF.Abs(scale.X) < SmallestScale || MathF.Abs(scale.Y) < SmallestScale)
        {
            return;
        }

        Matrix3x2 transform = default;
        bool transformKnown = false;
        IReadOnlyList<Component> components = node.Components;
        for (int i = 0; i < components.Count; i++)
        {
            Component component = components[i];
            if (component is Panel panel)
            {
                // Tested before the component's enabled state, and hides the children too. A
                // disabled widget only drops out itself: its children are still visited, without
                // its opacity or clip.
                if (!panel.On)
                {
                    return;
                }

                // Must be strictly greater: VisitLowest raises the current order to the panel's
                // own, which lets it through the second time.
                if (panel.SortOrder > sortOrder)
                {
                    later.Add((panel, alpha, clip));
                    return;
                }
            }

            if (component is not (Widget or TouchArea or BackKey or ContinueKey) || !component.IsActiveAndEnabled)
            {
                continue;
            }

            if (!transformKnown)
            {
                transform = TransformOf(node);
                transformKnown = true;
            }

            if (component is Widget widget)
            {
                alpha *= Math.Clamp(widget.Alpha, 0f, 1f);
                if (widget is Panel { Clips: true })
                {
                    clip = clip.Intersect(BoxOf(widget.LocalRect, transform));
                }
            }

            // Entries with an opacity of 0 are listed as well, so an invisible touch area still
            // takes touches.
            shown.Add(new UiEntry(component, transform, alpha, clip));
        }

        VisitChildren(node, alpha, clip);
    }

    private void VisitChildren(SceneObject node, float alpha, ClipBox clip)
    {
        IReadOnlyList<SceneObject> children = node.Children;
        bool sorted = true;
        for (int i = 0, last = int.MinValue; i < children.Count && sorted; i++)
        {
            int depth = DepthOf(children[i]);
            sorted = depth >= last;
            last = depth;
        }

        if (sorted)
        {
            for (int i = 0; i < children.Count; i++)
            {
                Visit(children[i], alpha, clip);
            }

            return;
        }

        // Few children, nearly in order: insertion keeps the tree's order among equals.
        List<SceneObject> order = spareLists.Count > 0 ? spareLists.Pop() : [];
        // Depths 2, 0, 2, 1 become 0, 1, 2, 2, with the first 2 still ahead of the other. The list
        // is borrowed because the visits below recurse and may need one of their own.
        for (int i = 0; i < children.Count; i++)
        {
            int place = order.Count;
            while (place > 0 && DepthOf(order[place - 1]) > DepthOf(children[i]))
            {
                place--;
            }

            order.Insert(place, children[i]);
        }

        foreach (SceneObject child in order)
        {
            Visit(child, alpha, clip);
        }

        order.Clear();
        spareLists.Push(order);
    }

    private void VisitLowest()
    {
        int lowest = 0;
        for (int i = 1; i < later.Count; i++)
        {
            // Among equals the one set aside first wins. Panels found during a visit join the same
            // queue: with 2 and 5 waiting, a 3 inside the 2 comes before the 5.
            if (later[i].Panel.SortOrder < later[lowest].Panel.SortOrder)
            {
                lowest = i;
            }
        }

        (Panel panel, float alpha, ClipBox clip) = later[lowest];
        later.RemoveAt(lowest);
        sortOrder = panel.SortOrder;
        Visit(panel.Object, alpha, clip);
    }

    private void SortRoots()
    {
        // Done on each call, since nothing reports a changed depth. Equal depths keep their
        // present order.
        for (int i = 1; i < roots.Count; i++)
        {
            for (int j = i; j > 0 && roots[j - 1].Depth > roots[j].Depth; j--)
            {
                (roots[j - 1], roots[j]) = (roots[j], roots[j - 1]);
            }
        }
    }

    /// <summary>
    /// The first widget decides, even a disabled one; an object without any counts as 0.
    /// </summary>
    private static int DepthOf(SceneObject node)
    {
        IReadOnlyList<Component> components = node.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is Widget widget)
            {
                return widget.Depth;
            }
        }

        return 0;
    }

    private static ClipBox BoxOf(Area area, Matrix3x2 transform)
    {
        // A negative scale swaps the corners, so the smaller and larger values are picked afresh:
        // -50 to 50 mirrored arrives as 50 and -50.
        Vector2 one = Vector2.Transform(new Vector2(area.Left, area.Top), transform);
        Vector2 other = Vector2.Transform(new Vector2(area.Right, area.Bottom), transform);
        return new ClipBox(
            MathF.Min(one.X, other.X),
            MathF.Max(one.Y, other.Y),
            MathF.Max(one.X, other.X),
            MathF.Min(one.Y, other.Y)
        );
    }
}
