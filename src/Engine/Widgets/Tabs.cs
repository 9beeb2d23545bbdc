/*
 * Keeps at most one tab chosen: a click or a call to Select moves the choice, and Show brings each
 * button and page in line with it. Styles are read only then, so one set later waits for the next
 * change.
 */
namespace SableFen.Engine;

/// <summary>A row of buttons of which one is chosen, each with a page that shows while it is.</summary>
public sealed class Tabs : Component
{
    private readonly List<(Button Button, SceneObject? Page)> tabs = [];

    public event Action<int>? Changed;

    public ButtonStyle? SelectedStyle { get; set; }

    public ButtonStyle? UnselectedStyle { get; set; }

    /// <summary>-1 before the first choice.</summary>
    public int Selected { get; private set; } = -1;

    public void Add(Button button, SceneObject? page = null)
    {
        int index = tabs.Count;
        tabs.Add((button, page));
        button.Clicked += () => Select(index);
        // Selected is below the new index, so the tab starts unchosen and its page hidden.
        Show(index);
    }

    public Button ButtonOf(int index) => tabs[index].Button;

    public void Select(int index)
    {
        if (index == Selected || index < 0 || index >= tabs.Count)
        {
            return;
        }

        // Set before the loop because Show compares against it; listeners to Changed find the
        // pages already switched.
        Selected = index;
        for (int i = 0; i < tabs.Count; i++)
        {
            Show(i);
        }

        Changed?.Invoke(index);
    }

    private void Show(int index)
    {
        (Button button, SceneObject? page) = tabs[index];
        bool chosen = index == Selected;
        // A null style leaves the button's present one.
        button.Style = (chosen ? SelectedStyle : UnselectedStyle) ?? button.Style;
        if (button.Object.Child("Mark") is { } mark)
        {
            mark.Active = chosen;
        }

        if (page.OrNone() is { } shown)
        {
            shown.Active = chosen;
        }
    }
}
