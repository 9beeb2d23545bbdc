using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Something flat in the interface: a size around its object's place, in interface units. A plain widget is a group:
/// it shows nothing itself, but its opacity and place pass down.
/// </summary>
public class Widget : Component
{
    private Vector2 size;
    private Area rect;
    private float lastScale;

    public Vector2 Size
    {
        get => size;
        set
        {
            if (size != value)
            {
                Vector2 grown = value - size;
                size = value;
                OnResized();
                PassDown(Object, grown);
            }
        }
    }

    public float Width
    {
        get => size.X;
        set => Size = size with { X = value };
    }

    public float Height
    {
        get => size.Y;
        set => Size = size with { Y = value };
    }

    /// <summary>The order among its siblings: higher is nearer, equal goes by their order in the tree.</summary>
    public int Depth { get; set; }

    /// <summary>0 to 1, for this widget and everything below it.</summary>
    public float Alpha { get; set; } = 1f;

    /// <summary>Colours this widget alone.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Its rect in local space: cut it into parts to place the children.</summary>
    public Area LocalRect => Area.Whole(size.X, size.Y);

    /// <summary>Its rect in the parent's space. Follows the parent's size when it was cut from the parent's local rect.</summary>
    public Area Rect
    {
        get => rect.At(new Vector2(Object.LocalPosition.X, Object.LocalPosition.Y), size);
        set
        {
            rect = value;
            Object.LocalPosition = new Vector3(value.X, value.Y, Object.LocalPosition.Z);
            Size = new Vector2(value.Width, value.Height);
        }
    }

    /// <summary>
    /// The scale that its texts and sprites are drawn for. While it grows or shrinks they are stretched; once it rests they are
    /// drawn anew, and sharp.
    /// </summary>
    internal float RestingScale { get; private set; } = 1f;

    internal void NoteScale(float scale)
    {
        RestingScale = scale == lastScale && scale > 0.05f ? scale : RestingScale;
        lastScale = scale;
    }

    protected internal virtual void Draw(UiRenderer renderer) { }

    protected virtual void OnResized() { }

    private static void PassDown(SceneObject node, Vector2 grown)
    {
        for (int i = 0; i < node.Children.Count; i++)
        {
            SceneObject child = node.Children[i];
            bool found = false;
            for (int j = 0; j < child.Components.Count; j++)
            {
                if (child.Components[j] is Widget widget)
                {
                    found = true;
                    widget.FollowParent(grown);
                }
            }

            if (!found)
            {
                PassDown(child, grown);
            }
        }
    }

    private void FollowParent(Vector2 grown)
    {
        Area now = Rect;
        Area next = now.Follow(grown.X, grown.Y);
        if (next != now)
        {
            Rect = next;
        }
    }
}
