/*
 * Shows lines of a name, a value and an optional second text in a scrolling dialog, whatever they
 * stand for. Show keeps a function instead of the lines, and Refresh calls it anew, so changed
 * data appears without another Show. Build makes the widgets and the factory for the rows; Refresh
 * only fills them.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Services;

/// <param name="IsMarked">The player's own score, or an achievement that is won.</param>
/// <param name="Text">A second line, about what the name stands for.</param>
public sealed record ListLine(string Name, string Value, bool IsMarked, string Text = "");

/// <summary>The local games service's own screen, for its achievements and its leaderboard.</summary>
[Template("Prefab/UI/GamesServiceList")]
public sealed class GamesServiceList : GameScreen
{
    private const float RowHeight = 54f,
        TextHeight = 20f,
        ValueWidth = 90f;

    /// <summary>
    /// Set by Build, which has to run before the first Refresh.
    /// </summary>
    private DialogFrame frame = null!;
    private WidgetList<Sprite> rows = null!;
    private Label empty = null!,
        note = null!;
    private string title = "",
        explanation = "";
    private Func<ListLine[]> content = () => [];

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <param name="lines">Read again at each refresh.</param>
    /// <param name="meaning">What the numbers count.</param>
    public void Show(string heading, Func<ListLine[]> lines, string meaning = "")
    {
        (title, content, explanation) = (heading, lines, meaning);
        // Comes after the fields are set, so that whatever opening draws is already the new
        // content.
        Open();
    }

    public override void Refresh()
    {
        ListLine[] lines = content();
        frame.Title = title;
        note.Text = explanation;
        empty.Object.Active = lines.Length == 0;
        rows.Show(lines, (row, line) =>
        {
            Label name = row.Part<Label>("Name");
            Label value = row.Part<Label>("Value");
            Label text = row.Part<Label>("Text");
            // Leaves the rightmost 90 to the value, so a long name cannot run into it.
            Area room = row.LocalRect.Inset(Metrics.Inset, Metrics.Hair).WithoutRight(ValueWidth);
            // Without a second text the name has the full height, else it gives up the lowest 20.
            // Both cases set it, so no height is left over from an earlier line.
            name.Rect = line.Text == "" ? room : room.WithoutBottom(TextHeight);
            name.Text = line.Name;
            text.Text = line.Text;
            value.Text = line.Value;
            name.Color = value.Color = line.IsMarked ? Palette.Signal : Palette.Bone;
        });
    }

    protected override void Build()
    {
        // Room for six rows with their gaps, 6 × 54 = 324 and six hairs, which fits the five
        // rivals and the player on a leaderboard. Further rows are reached by scrolling.
        frame = AddFrame("", 600f, DialogFrame.Chrome + 6f * (RowHeight + Metrics.Hair));
        SceneObject list = frame.Object.AddScroll("Lines", frame.Body).Content;
        Area room = list.Room().WithoutRight(Metrics.Gap);
        rows = new WidgetList<Sprite>(place =>
        {
            // Rows run down from the top: place 2 lies 2 × 54 = 108 and two hairs below place 0.
            Sprite row = list.AddPlate(
                $"Line{place}",
                "well",
                room.TopPart(RowHeight).Move(0f, -place * (RowHeight + Metrics.Hair))
            );
            Area inside = row.LocalRect.Inset(Metrics.Inset, 0f);
            // Refresh finds the three labels by these names, so a new name has to be changed there
            // too.
            row.Object.AddLabel("Name", "", TypeScale.Strong, inside);
            row.Object.AddLabel(
                "Text",
                "",
                TypeScale.Body,
                inside.Inset(0f, Metrics.Hair).WithoutRight(ValueWidth).BottomPart(TextHeight),
                Palette.Ash
            );
            row.Object.AddLabel("Value", "", TypeScale.Figure, inside.RightPart(ValueWidth), align: TextAlign.Right);
            return row;
        });
        empty = frame.Object.AddLabel("Empty", Say("Nothing yet"), TypeScale.Strong, frame.Body, Palette.Faint, TextAlign.Centre);
        // Keeps to the left half of the foot, less a gap.
        note = frame.Object.AddText("Note", "", frame.Foot.WithoutRight(frame.Foot.Width / 2f + Metrics.Gap));
        frame.Object.AddButton("BtnClose", Say("Close"), frame.ButtonPlaces(1)[0], Close);
    }
}
