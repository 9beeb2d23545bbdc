using SableFen.Engine;

namespace SableFen.Game.Campaign.Result;

/// <summary>Sits on a scroll bar and auto-scrolls its list back and forth while the list overflows.</summary>
public sealed class ControlResult_Scroll : Component
{
    private const float WidestRow = 355f;

    /// <summary>The list's view, and how many of its things are seen at once.</summary>
    public ScrollView view = null!;
    public int ItemShowMax;
    public ControlResult result = null!;

    /// <summary>It serves the row of totals.</summary>
    public bool TotalResult;

    /// <summary>Soft edges over both ends of the view.</summary>
    public Widget Before = null!,
        After = null!;

    private int scrollBarSign = 1;

    private int Count => view.Content.Children is [{ } list, ..] ? list.Children.Count : 0;

    protected override void Step()
    {
        (Before.Alpha, After.Alpha) = (
            Math.Min(1f, view.Offset / Before.Width),
            Math.Min(1f, (view.MaxOffset - view.Offset) / After.Width)
        );
        bool isOverfull = TotalResult ? result.GetTotalResultSize() > WidestRow : Count > ItemShowMax;
        if (!isOverfull || view.MaxOffset <= 0f)
        {
            return;
        }

        float next = view.Value + Clock.Delta * scrollBarSign / (TotalResult ? 1f : 3f);
        if (next is <= 0f or >= 1f)
        {
            scrollBarSign = -scrollBarSign;
        }
        else
        {
            view.Value = next;
        }
    }
}
