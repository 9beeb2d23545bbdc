using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>
/// The box of a dialog: cover, plate, coloured rim and title. Add widgets to <see cref="Object"/>, at places cut from
/// <see cref="Body"/> and <see cref="Foot"/>; they follow when the <see cref="Height"/> changes.
/// </summary>
public sealed class DialogFrame
{
    public const float ButtonHeight = 50f;

    /// <summary>The height that margins, title and buttons take from the box.</summary>
    public const float Chrome = 2f * Metrics.Margin + TitleHeight + ButtonHeight + 2f * Metrics.Gap;

    private const float TitleHeight = 28f,
        NoteHeight = 14f;

    private readonly SceneObject screen;
    private readonly Sprite plate;
    private readonly Fill rim;
    private readonly Label title;
    private float note;

    internal DialogFrame(SceneObject screen, string heading, float width, float height)
    {
        this.screen = screen;
        screen.AddCover("Cover").Object.Add<ContinueKey>(key => key.Target = () => OnlyButton() ?? PastIt());
        plate = screen.AddPlate("Frame", "panel", screen.Room().Centre(width, height));
        rim = Object.AddFill("Rim", Object.Room().TopPart(3f), Palette.Signal);
        title = Object.AddLabel("Title", heading, TypeScale.Heading, Column.TopPart(TitleHeight));
    }

    public SceneObject Object => plate.Object;

    public string Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    /// <summary>The button that leaves the dialog and does nothing else.</summary>
    public Button? WayOut { get; set; }

    /// <summary>The rim's colour.</summary>
    public Color Accent
    {
        get => rim.Color;
        set => rim.Color = value;
    }

    /// <summary>The box's height, less what a note adds to it.</summary>
    public float Height
    {
        get => plate.Height - note;
        set => plate.Height = value + note;
    }

    /// <summary>All below the title, for a dialog without a row of buttons.</summary>
    public Area Content => Column.WithoutTop(TitleHeight + Metrics.Gap);

    /// <summary>Between the title and the buttons.</summary>
    public Area Body => Content.WithoutBottom(ButtonHeight + Metrics.Gap);

    /// <summary>The row of buttons.</summary>
    public Area Foot => Column.BottomPart(ButtonHeight);

    private Area Column => Object.Room().Inset(Metrics.Margin).WithoutBottom(note);

    /// <summary>Places for so many buttons, from the left. A single one takes the right half.</summary>
    public Area[] ButtonPlaces(int count) => count == 1 ? [Foot.RightPart(Foot.Width / 2f)] : Foot.Columns(count, Metrics.Gap);

    /// <summary>
    /// Shows the buttons that are wanted side by side in the foot, and hides the others. A long text gets a wider button.
    /// </summary>
    public void Arrange(params (Button Button, bool IsWanted)[] buttons)
    {
        foreach ((Button button, bool isWanted) in buttons)
        {
            button.Object.Active = isWanted;
        }

        Button[] wanted = [.. buttons.Where(one => one.IsWanted).Select(one => one.Button)];
        Area[] places = wanted.Length > 1 ? Foot.ColumnsFor([.. wanted.Select(WidthFor)], Metrics.Gap) : ButtonPlaces(1);
        for (int i = 0; i < wanted.Length; i++)
        {
            wanted[i].Object.Get<Widget>()!.Rect = places[i];
        }
    }

    /// <summary>A line below the buttons, for which the box grows. Add it before anything else.</summary>
    public Label AddNote()
    {
        float height = Height;
        note = NoteHeight;
        Height = height;
        Area line = Object.Room().BottomPart(Metrics.Margin + note).Inset(Metrics.Margin, 0f);
        return Object.AddLabel("FootNote", " ", TypeScale.Caption, line, Palette.Ash, TextAlign.Centre);
    }

    /// <summary>A cross in the upper right corner.</summary>
    public Button AddCloseButton(Action close)
    {
        title.Rect = Column.TopPart(TitleHeight).WithoutRight(Metrics.TouchSize);
        Area corner = Object.Room().Inset(Metrics.Gap).TopPart(Metrics.TouchSize).RightPart(Metrics.TouchSize);
        return WayOut = Object.AddButton("BtnClose", "", corner, close, symbol: "close");
    }

    /// <summary>Nobody can mean anything else, however it looks.</summary>
    private SceneObject? OnlyButton() => Object.GetAllBelow<Button>().ToArray() is [var only] ? only.Object : null;

    /// <summary>Who is on his way from a battle to the next, and can do nothing in a dialog that came by itself, goes on.</summary>
    private SceneObject? PastIt() =>
        PopupController.Instance.OrNone() is { } popups && screen.Get<GameScreen>() is { } dialog && popups.HasOpened(dialog)
            ? WayOut?.Object
            : null;

    /// <summary>The dialog may still be closed, and its texts with it.</summary>
    private static float WidthFor(Button button) =>
        button
            .Face!.GetAllBelow<Label>(hidden: true)
            .Where(text => text.Object.Active)
            .Select(text => Label.WidthOf(text.Text, text.Style))
            .DefaultIfEmpty()
            .Max()
        + 2f * Metrics.Small;
}
