/*
 * Flattens the object trees under the enabled roots into one list, back to front, of the widgets,
 * touch areas and back keys that work. Each root is walked depth first, parents before children,
 * handing down opacity and clip box. A panel whose Front is above that of the current pass is put
 * aside with what it inherited, and visited after the rest of its root, lowest Front first. The
 * result and the working lists are fields used again by each call, so a walk must end before
 * another starts.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>A part of the window that may be seen, in interface units.</summary>
internal readonly record struct ClipBox(float Left, float Top, float Right, float Bottom)
{
    public static readonly ClipBox None = new(-1e6f, 1e6f, 1e6f, -1e6f);

    /// <summary>
    /// The overlap of both, with y up. Boxes that lie apart give crossed edges, such as Left 20 and
    /// Right 10, and then no point is inside.
    /// </summary>
    public ClipBox Cut(ClipBox other) => new(
        MathF.Max(Left, other.Left), MathF.Min(Top, other.Top), MathF.Min(Right, other.Right), MathF.Max(Bottom, other.Bottom));

    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;
}

/// <summary>A component of the interface with all that passes down to it.</summary>
/// <param name="Pose">From its own units to those of the window.</param>
internal readonly record struct Shown(Component What, Matrix3x2 Pose, float Alpha, ClipBox Clip);

/// <summary>Lists what the interface shows, from the back to the front. Drawing and touching go by the same list.</summary>
internal sealed class InterfaceTree
{
    /// <summary>
    /// In window units for one of the object's own. Below it on either axis, an object is left out
    /// with its children.
    /// </summary>
    private const float SmallestScale = 0.004f;

    private static readonly RunSlot<InterfaceTree> slot = new(() => new InterfaceTree());

    private readonly List<InterfaceRoot> roots = [];
    private readonly List<Shown> shown = [];
    private readonly List<(Panel Panel, float Alpha, ClipBox Clip)> later = [];
    private readonly Stack<List<SceneObject>> spareLists = new();
    private int front;

    private InterfaceTree()
    {
        _ = InputState.Current;
        _ = Touches.Current;
        if (!Run.Current.Settings.Headless)
        {
            Renderer.AddOverlay(0, new Painter().DrawInterface);
        }
    }

    public static InterfaceTree Current => slot.Value;

    public IReadOnlyList<InterfaceRoot> Roots => roots;

    public void Add(InterfaceRoot root) => roots.Add(root);

    public void Remove(InterfaceRoot root) => roots.Remove(root);

    /// <summary>The list as it is now. It is valid until the next call.</summary>
    public List<Shown> List()
    {
        shown.Clear();
        SortRoots();
        foreach (InterfaceRoot root in roots)
        {
            // Starting again for each root keeps raised panels within their own: they lie over the
            // rest of it, but under the next root.
            front = 0;
            Visit(root.Object, 1f, ClipBox.None);
            while (later.Count > 0)
            {
                VisitLowest();
            }
        }

        return shown;
    }

    /// <summary>From an object's own units to those of the window.</summary>
    public static Matrix3x2 PoseOf(SceneObject thing)
    {
        // A root's scale of 1/300 becomes 1 here, and a place 0.5 to the right in the scene
        // becomes 150 units.
        Vector3 scale = thing.Scale * Display.UnitsPerMetre;
        Vector3 place = thing.Position * Display.UnitsPerMetre;
        Quaternion turn = thing.Rotation;
        if (turn.IsIdentity)
        {
            return new Matrix3x2(scale.X, 0f, 0f, scale.Y, place.X, place.Y);
        }

        // Only x and y of the turned axes are kept, so a turn of 60 degrees about the y axis
        // halves the width.
        Vector3 across = Vector3.Transform(new Vector3(scale.X, 0f, 0f), turn);
        Vector3 up = Vector3.Transform(new Vector3(0f, scale.Y, 0f), turn);
        return new Matrix3x2(across.X, across.Y, up.X, up.Y, place.X, place.Y);
    }

    private void Visit(SceneObject thing, float alpha, ClipBox clip)
    {
        Vector3 scale = thing.Scale * Display.UnitsPerMetre;
        if (!thing.ActiveInScene || MathF.Abs(scale.X) < SmallestScale || MathF.Abs(scale.Y) < SmallestScale)
        {
            return;
        }

        Matrix3x2 pose = default;
        bool poseKnown = false;
        IReadOnlyList<Component> components = thing.Components;
        for (int i = 0; i < components.Count; i++)
        {
            Component component = components[i];
            if (component is Panel panel)
            {
                if (!panel.On)
                {
                    return;
                }

                // Equal passes, or a panel that was put aside would be put aside again when its
                // turn comes. Inside a pass of Front 5, a panel of Front 3 is visited at once, in
                // its parent's place.
                if (panel.Front > front)
                {
                    later.Add((panel, alpha, clip));
                    return;
                }
            }

            // What does not work is not listed and hands down no opacity or clip, but the children
            // are still visited.
            if (component is not (Widget or TouchArea or BackKey) || !component.IsWorking)
            {
                continue;
            }

            if (!poseKnown)
            {
                pose = PoseOf(thing);
                poseKnown = true;
            }

            if (component is Widget widget)
            {
                // Opacities multiply on the way down: 0.5 within 0.5 gives 0.25. At 0 a widget is
                // still listed.
                alpha *= Math.Clamp(widget.Alpha, 0f, 1f);
                if (widget is Panel { Clips: true })
                {
                    clip = clip.Cut(BoxOf(widget.Inside, pose));
                }
            }

            shown.Add(new Shown(component, pose, alpha, clip));
        }

        VisitChildren(thing, alpha, clip);
    }

    private void VisitChildren(SceneObject thing, float alpha, ClipBox clip)
    {
        IReadOnlyList<SceneObject> children = thing.Children;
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

        // Returned only after the visits, since children that sort their own children take lists
        // from the same stack.
        order.Clear();
        spareLists.Push(order);
    }

    private void VisitLowest()
    {
        int lowest = 0;
        for (int i = 1; i < later.Count; i++)
        {
            // Among equals the one put aside first wins: 5, 2, 5 are visited as 2, first 5, second
            // 5.
            if (later[i].Panel.Front < later[lowest].Panel.Front)
            {
                lowest = i;
            }
        }

        (Panel panel, float alpha, ClipBox clip) = later[lowest];
        later.RemoveAt(lowest);
        front = panel.Front;
        Visit(panel.Object, alpha, clip);
    }

    /// <summary>
    /// Sorts in place by insertion, so roots of equal depth stay in the order in which they were
    /// added.
    /// </summary>
    private void SortRoots()
    {
        for (int i = 1; i < roots.Count; i++)
        {
            for (int j = i; j > 0 && roots[j - 1].Depth > roots[j].Depth; j--)
            {
                (roots[j - 1], roots[j]) = (roots[j], roots[j - 1]);
            }
        }
    }

    private static int DepthOf(SceneObject thing)
    {
        IReadOnlyList<Component> components = thing.Components;
        for (int i = 0; i < components.Count; i++)
        {
            // The first widget decides, even one that is not working.
            if (components[i] is Widget widget)
            {
                return widget.Depth;
            }
        }

        return 0;
    }

    private static ClipBox BoxOf(Area area, Matrix3x2 pose)
    {
        // A negative scale swaps the corners, so the edges are sorted again: mirrored, -10 to 30
        // becomes -30 to 10.
        Vector2 one = Vector2.Transform(new Vector2(area.Left, area.Top), pose);
        Vector2 other = Vector2.Transform(new Vector2(area.Right, area.Bottom), pose);
        return new ClipBox(MathF.Min(one.X, other.X), MathF.Max(one.Y, other.Y), MathF.Max(one.X, other.X), MathF.Min(one.Y, other.Y));
    }
}
