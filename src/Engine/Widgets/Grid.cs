using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Puts its children into cells from the upper left of its rect, in sibling order. Hidden children take no cell.
/// Lays out when it starts and whenever it is asked to.
/// </summary>
public sealed class Grid : Component
{
    public Vector2 CellSize { get; set; } = new(100f);

    /// <summary>Cells in a row; 0 for one endless row.</summary>
    public int PerLine { get; set; }

    /// <summary>Centres the cells of each row.</summary>
    public bool IsCentred { get; set; }

    protected internal override void Started() => Reposition();

    /// <summary>All children have their cells when this returns.</summary>
    public void Reposition()
    {
        var shown = new List<SceneObject>();
        foreach (SceneObject child in Object.Children)
        {
            if (child.Active)
            {
                shown.Add(child);
            }
        }

        Area bounds = Object.Get<Widget>()?.LocalRect ?? default,
            top = bounds.TopPart(0f);
        int perLine = PerLine > 0 ? PerLine : Math.Max(1, shown.Count);
        for (int i = 0; i < shown.Count; i++)
        {
            int row = i / perLine;
            float width = IsCentred ? Math.Min(perLine, shown.Count - row * perLine) * CellSize.X : bounds.Width;
            Area line = IsCentred ? top.Centre(width, 0f) : top;
            Put(shown[i], line.LeftPart(0f).Move((i % perLine + 0.5f) * CellSize.X, -(row + 0.5f) * CellSize.Y));
        }

        Object.GetAbove<ScrollView>()?.Measure();
    }

    private static void Put(SceneObject child, Area middle)
    {
        if (child.Get<Widget>() is { } widget)
        {
            widget.Rect = middle.Centre(widget.Width, widget.Height);
        }
        else
        {
            child.LocalPosition = new Vector3(middle.X, middle.Y, child.LocalPosition.Z);
        }
    }
}
