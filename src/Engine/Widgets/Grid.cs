using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Puts its children into cells from the upper left of its rect, in sibling order. Hidden children take no cell.
/// Lays out when it starts and whenever it is asked to.
/// </summary>
public sealed class Grid : Component
{
    public Vector2 CellSize { get; set; } = new(100f);

    /// <summary>Cells in a row, or in a column when it fills downwards first; 0 for one endless line.</summary>
    public int PerLine { get; set; }

    public bool FillsDownwards { get; set; }

    /// <summary>By name instead of sibling order.</summary>
    public bool IsSorted { get; set; }

    /// <summary>Centres the cells of each line.</summary>
    public bool IsCentred { get; set; }

    /// <summary>Gives each child's widget the size of its cell, less this gap.</summary>
    public float? StretchGap { get; set; }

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

        if (IsSorted)
        {
            shown = [.. shown.OrderBy(child => child.Name, StringComparer.Ordinal)];
        }

        Area bounds = Object.Get<Widget>()?.LocalRect ?? default;
        int perLine = PerLine > 0 ? PerLine : Math.Max(1, shown.Count);
        for (int i = 0; i < shown.Count; i++)
        {
            int line = i / perLine;
            int place = i % perLine;
            int inLine = Math.Min(perLine, shown.Count - line * perLine);
            float free =
                !IsCentred ? 0f
                : FillsDownwards ? bounds.Height - inLine * CellSize.Y
                : bounds.Width - inLine * CellSize.X;
            (int column, int row) = FillsDownwards ? (line, place) : (place, line);
            float x = bounds.Left + (column + 0.5f) * CellSize.X + (FillsDownwards ? 0f : free / 2f);
            float y = bounds.Top - (row + 0.5f) * CellSize.Y - (FillsDownwards ? free / 2f : 0f);
            Put(shown[i], x, y);
        }

        Object.GetAbove<ScrollView>()?.Measure();
    }

    private void Put(SceneObject child, float x, float y)
    {
        if (child.Get<Widget>() is { } widget)
        {
            Vector2 size = StretchGap is { } gap ? CellSize - new Vector2(gap) : widget.Size;
            widget.Rect = new Area(x, y, size.X, size.Y);
        }
        else
        {
            child.LocalPosition = new Vector3(x, y, child.LocalPosition.Z);
        }
    }
}
