using SableFen.Engine;

namespace SableFen.Art.Interface;

public enum ButtonKind
{
    /// <summary>The one thing to do on this screen. One a screen.</summary>
    Primary,
    Second,
    Danger,
}

/// <summary>
/// Builds screens in the game's look, a line for each thing. Everything takes a name for its object, so that it can be found by
/// path, and a place cut from the parent's room: <c>screen.AddButton("BtnPlay", "Play", page.BottomPart(56), Start)</c>.
/// </summary>
public static partial class Kit
{
    private const float HalfLip = 1.5f;
    private const float TallHeight = 56f;

    private static readonly Dictionary<ButtonKind, ButtonStyle> looks = new()
    {
        [ButtonKind.Primary] = LookOf("primary", Palette.Ink) with { IsMain = true },
        [ButtonKind.Second] = LookOf("second", Palette.Bone),
        [ButtonKind.Danger] = LookOf("danger", Palette.Bone),
    };

    public static ButtonStyle TabChosen { get; } = new("tab.selected", "tab.selected", "tab.selected", "tab.normal", Palette.Bone, Palette.Faint);

    public static ButtonStyle TabOther { get; } = new("tab.normal", "tab.hover", "tab.hover", "tab.normal", Palette.Ash, Palette.Faint);

    /// <summary>A card that is pressed as a whole.</summary>
    public static ButtonStyle Card { get; } = new("card", "card.hover", "card.hover", "card.locked", Palette.Bone, Palette.Faint);

    public static ButtonStyle CardChosen { get; } = new("card.selected", "card.selected", "card.selected", "card.locked", Palette.Bone, Palette.Faint);

    /// <summary>Of something that is not open yet, but says why when it is clicked.</summary>
    public static ButtonStyle CardLocked { get; } = Card with { Normal = "card.locked", Pressed = "card.locked" };

    /// <summary>The same for a button among others.</summary>
    public static ButtonStyle ButtonLocked { get; } =
        LookOf(ButtonKind.Second) with
        {
            Normal = "button.second.disabled",
            Hover = "button.second.disabled",
            Pressed = "button.second.disabled",
            ContentColor = Palette.Faint,
        };

    public static ButtonStyle LookOf(ButtonKind kind) => looks[kind];

    /// <summary>The room of an object as its children see it.</summary>
    public static Area Room(this SceneObject thing) => thing.Get<Widget>()?.LocalRect ?? Display.Whole;

    /// <summary>A group without a look of its own.</summary>
    public static Widget AddGroup(this SceneObject parent, string name, Area place) => parent.Put<Widget>(name, place);

    /// <summary>A group that can be shown, faded and cut off as one.</summary>
    public static Panel AddPanel(this SceneObject parent, string name, Area place, bool clips = false)
    {
        Panel panel = parent.Put<Panel>(name, place);
        panel.Clips = clips;
        return panel;
    }

    /// <summary>A sprite of the interface's atlas, stretched to its place: "panel", "well", "card", "card.selected", "card.locked".</summary>
    public static Sprite AddPlate(this SceneObject parent, string name, string picture, Area place) => parent.AddSprite(name, picture, place);

    public static Sprite AddSprite(this SceneObject parent, string name, string picture, Area place, string atlas = Sprite.InterfaceAtlas)
    {
        Sprite sprite = parent.Put<Sprite>(name, place);
        sprite.Show(atlas, picture);
        return sprite;
    }

    /// <summary>A flat colour.</summary>
    public static Fill AddFill(this SceneObject parent, string name, Area place, Color color, float opacity = 1f)
    {
        Fill fill = parent.Put<Fill>(name, place);
        fill.Color = color.WithAlpha(opacity);
        return fill;
    }

    /// <summary>A quiet ground for words that stand over the street, whose signs have letters too.</summary>
    public static Sprite AddQuiet(this SceneObject parent, Area place)
    {
        Sprite quiet = parent.AddSprite("Quiet", "light", place);
        quiet.Color = ((Color)Palette.Ink).WithAlpha(0.7f);
        return quiet;
    }

    /// <summary>Darkens a picture towards its upper or lower edge, so that text on it stays readable.</summary>
    public static Sprite AddShade(this SceneObject parent, string name, Area place, float opacity = 1f, bool fromBottom = false)
    {
        Sprite shade = parent.AddSprite(name, fromBottom ? "fade.up" : "fade", place);
        shade.Color = ((Color)Palette.Ink).WithAlpha(opacity);
        return shade;
    }

    /// <summary>A line of text, in the middle of the place's height. A long translation gets smaller.</summary>
    public static Label AddLabel(
        this SceneObject parent,
        string name,
        string text,
        TextStyle style,
        Area place,
        Color? color = null,
        TextAlign align = TextAlign.Left
    )
    {
        Label label = parent.Put<Label>(name, place);
        label.Style = style;
        label.Color = color ?? Palette.Bone;
        label.Align = align;
        label.Text = text;
        return label;
    }

    /// <summary>Sentences that break at the width of the place, from its top.</summary>
    public static Label AddText(this SceneObject parent, string name, string text, Area place, Color? color = null, TextStyle? style = null)
    {
        Label label = parent.AddLabel(name, text, style ?? TypeScale.Body, place, color ?? Palette.Ash);
        label.Fit = TextFit.Wrap;
        return label;
    }

    /// <summary>A small heading with a line to the end of the place.</summary>
    public static Label AddSection(this SceneObject parent, string name, string title, Area place)
    {
        Label label = parent.AddLabel(name, title, TypeScale.Caption, place, Palette.Ash);
        float start = label.TextWidth + Metrics.Gap;
        label.Object.AddFill("Line", label.LocalRect.WithoutLeft(start).Centre(place.Width - start, 1f), Palette.Edge, 0.7f);
        return label;
    }

    /// <summary>An item's icon, square, as large as its place allows.</summary>
    public static Sprite AddIcon(this SceneObject parent, string name, string item, Area place)
    {
        float size = MathF.Min(place.Width, place.Height);
        return parent.AddSprite(name, Icons.SpriteName(item), place.Centre(size, size));
    }

    /// <summary>A sign in one colour, square, as large as its place allows.</summary>
    public static Sprite AddSymbol(this SceneObject parent, string name, string symbol, Area place, Color? color = null)
    {
        float size = MathF.Min(place.Width, place.Height);
        Sprite sprite = parent.AddSprite(name, Symbols.SpriteName(symbol), place.Centre(size, size));
        sprite.Color = color ?? Palette.Bone;
        return sprite;
    }

    /// <summary>Lit segments: whatever is measured.</summary>
    public static Meter AddMeter(this SceneObject parent, string name, Area place, float value, Color? color = null, int segments = 0)
    {
        Meter meter = parent.Put<Meter>(name, place);
        meter.Value = value;
        meter.Color = color ?? Palette.Bone;
        meter.PreviewColor = Palette.Sea;
        meter.DarkColor = ((Color)Palette.Edge).WithAlpha(0.45f);
        meter.Segments = segments;
        return meter;
    }

    /// <summary>A texture, a render texture or a painting.</summary>
    public static Picture AddPicture(this SceneObject parent, string name, Area place, IPainting? painting = null, Texture? texture = null)
    {
        Picture picture = parent.Put<Picture>(name, place);
        picture.Painting = painting;
        picture.Texture = texture;
        return picture;
    }

    /// <summary>Stencilled words whose capitals are as high as their place: for the game's title, and the alerts and the end of a battle only.</summary>
    public static Picture AddTitle(this SceneObject parent, string name, string text, Area place, Color? color = null, bool isCentred = false)
    {
        var title = new StencilTitle(text, (color ?? Palette.Bone).ToSkia()) { IsCentred = isCentred };
        return parent.AddPicture(name, title.In(place), title);
    }

    /// <summary>Takes every touch that would go to what lies behind, and darkens it.</summary>
    public static Fill AddCover(this SceneObject parent, string name, float opacity = 0.72f)
    {
        Fill cover = parent.AddFill(name, parent.Room(), Palette.Ink, opacity);
        cover.Object.Add<TouchArea>();
        return cover;
    }

    internal static T Put<T>(this SceneObject parent, string name, Area place)
        where T : Widget, new() => new SceneObject(name, parent).Add<T>(widget => widget.Rect = place);

    private static ButtonStyle LookOf(string kind, Color ink) =>
        new($"button.{kind}.normal", $"button.{kind}.hover", $"button.{kind}.pressed", $"button.{kind}.disabled", ink, Palette.Faint)
        {
            PressOffset = HalfLip * 2f,
        };
}
