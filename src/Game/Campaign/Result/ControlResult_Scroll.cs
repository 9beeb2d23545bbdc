using SableFen.Engine;

namespace SableFen.Game.Campaign.Result;

/// <summary>Sits on a scroll bar and sweeps its list to and fro while that holds more than can be seen.</summary>
public sealed class ControlResult_Scroll : Component
{
    private const float WidestRow = 355f;

    /// <summary>The list that scrolls, and how many of it are seen at once; 0 for as many as find room.</summary>
    public SceneObject ItemList = null!;
    public int ItemShowMax;
    public ControlResult result = null!;

    /// <summary>It serves the row of totals.</summary>
    public bool TotalResult;

    private int scrollBarSign = 1;
    private ScrollBar? scrollBarH;

    protected override void Started() => scrollBarH = Object.Get<ScrollBar>();

    protected override void Step()
    {
        bool isOverfull = TotalResult ? result.GetTotalResultSize() > WidestRow : ItemList.Children.Count > ItemShowMax;
        if (!isOverfull || scrollBarH?.View is not { Reach: > 0f })
        {
            return;
        }

        float next = scrollBarH.Value + Clock.Delta * scrollBarSign / (TotalResult ? 1f : 3f);
        if (next is <= 0f or >= 1f)
        {
            scrollBarSign = -scrollBarSign;
        }
        else
        {
            scrollBarH.Value = next;
        }
    }
}
