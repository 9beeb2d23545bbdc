/*
 * Builds the interactive controls as extension methods on a parent object. Each control is put
 * together from sprites, fills, labels or groups, and a component on one of those objects gives it
 * its behaviour. Child names matter, because Part and SetText find children by path after the
 * control is made. Where a control has a starting state, it is set before the caller's handler is
 * attached, so set-up does not reach that handler. Handlers may be null, since adding null to a
 * delegate changes nothing.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Interface;

/// <summary>What can be pressed, pulled and written in.</summary>
public static partial class Kit
{
    private static readonly TextStyle ToolCaption = new(FontWeight.SemiBold, 10f);

    /// <summary>
    /// A plate to press, with a text, a symbol, or a symbol over a small text. More can be put on its <see cref="Button.Face"/>.
    /// Text and symbol are the children "Face/Label" and "Face/Symbol".
    /// </summary>
    public static Button AddButton(
        this SceneObject parent,
        string name,
        string text,
        Area place,
        Action? clicked = null,
        ButtonKind kind = ButtonKind.Second,
        string symbol = ""
    )
    {
        // The kind's name is part of the sprite's name, so a new ButtonKind needs a sprite to
        // match: the default asks for "button.Second".
        Sprite plate = parent.AddPlate(name, $"button.{kind}", place);
        Button button = plate.Object.Add<Button>();
        button.Clicked += clicked;
        // Content goes on a group of its own, shifted by HalfLip against the plate, so anything
        // added later belongs on Face if it is to line up with text and symbol.
        SceneObject face = plate.Object.AddGroup("Face", plate.LocalRect.Move(0f, HalfLip)).Object;
        button.Face = face;
        Area room = face.Room();
        if (symbol.Length > 0)
        {
            float size = text.Length > 0 ? Symbols.Size * 1.5f : Symbols.Size;
            // AddTinted registers the part with the button, here and for the label. With a text
            // below, the symbol is half as large again and sits 9 units higher to clear it.
            button.AddTinted(face.AddSymbol("Symbol", symbol, room.Move(0f, text.Length > 0 ? 9f : 0f).Centre(size, size)));
        }

        if (text.Length > 0)
        {
            // A symbol decides first, so even a tall button gets the small caption under one;
            // height only chooses between the two larger styles.
            TextStyle style =
                symbol.Length > 0 ? TypeScale.Caption
                : place.Height >= TallHeight ? TypeScale.Heading
                : TypeScale.Button;
            Area line = (symbol.Length > 0 ? room.BottomPart(30f) : room).Inset(Metrics.Small, 0f);
            button.AddTinted(face.AddLabel("Label", text, style, line, align: TextAlign.Centre));
        }

        // SetKind sets the same pair on an existing button, so a change to either rule belongs in
        // both places.
        button.Style = LookOf(kind);
        button.Sound = kind == ButtonKind.Primary ? "Confirm" : "Click";
        return button;
    }

    /// <summary>As small as a finger allows: a symbol over its name, with room for long translations.</summary>
    public static Button AddTool(this SceneObject parent, string name, string text, Area place, Action? clicked, string symbol)
    {
        // The strip at the bottom of the face kept for the caption. The symbol's space gives up
        // only 15 of these 19 units, so the two overlap by 4.
        const float Words = 19f;
        Button button = parent.AddButton(name, text, place, clicked, symbol: symbol);
        Area face = button.Face!.Room();
        // AddButton makes these children only for a text and a symbol that are not empty; if
        // either is empty, Part throws here or at the caption.
        button.Part<Sprite>("Face/Symbol").Rect = face.WithoutBottom(Words - 4f).Centre(18f, 18f);
        Label caption = button.Part<Label>("Face/Label");
        caption.Style = ToolCaption;
        caption.Rect = face.BottomPart(Words).Inset(4f, 0f);
        return button;
    }

    /// <summary>A card that is pressed as a whole; put its content on its own object.</summary>
    public static Button AddCard(this SceneObject parent, string name, Area place, Action? clicked = null, bool chosen = false)
    {
        Button button = parent.AddPlate(name, "card", place).Object.Add<Button>();
        button.Clicked += clicked;
        // The choice affects the style alone; the sprite is "card" either way. To change it later,
        // set the button's Style again.
        button.Style = chosen ? CardChosen : Card;
        return button;
    }

    /// <summary>
    /// The switch keeps its size of 58 by 30 in the middle of the place, however large that is.
    /// </summary>
    public static Toggle AddToggle(this SceneObject parent, string name, Area place, bool isChecked, Action<bool>? changed = null)
    {
        Toggle toggle = parent.AddSprite(name, "toggle.off", place.Centre(58f, 30f)).Object.Add<Toggle>();
        toggle.Set(isChecked);
        toggle.Changed += changed;
        return toggle;
    }

    public static Slider AddSlider(this SceneObject parent, string name, Area place, float value, Action<float>? changed = null)
    {
        SceneObject line = parent.AddGroup(name, place).Object;
        Area room = line.Room();
        line.AddPlate("Track", "slider.track", room.Centre(room.Width, 8f));
        // At 3 units high inside a track of 8, the filling leaves 2.5 units of track visible above
        // and below.
        Fill filling = line.AddFill("Filling", room.Centre(room.Width, 3f), Palette.Signal);
        Sprite knob = line.AddSprite("Knob", "slider.knob", room.Centre(18f, 30f));
        Slider slider = line.Add<Slider>(widget =>
        {
            widget.Knob = knob;
            widget.Filling = filling;
        });
        // Value and Show come before the subscription, so the caller is not told of the value it
        // has just passed in.
        slider.Value = value;
        slider.Show();
        slider.Changed += changed;
        return slider;
    }

    /// <summary>A row of tabs; each may bear a text or an item's icon. Pages are given afterwards or not at all.</summary>
    public static Tabs AddTabs(this SceneObject parent, string name, Area place, string[] titles, Action<int>? changed = null, SceneObject?[]? pages = null)
    {
        SceneObject row = parent.AddGroup(name, place).Object;
        Tabs tabs = row.Add<Tabs>(widget =>
        {
            widget.SelectedStyle = TabChosen;
            widget.UnselectedStyle = TabOther;
        });
        // The width allows for the margins by which the label is inset below. Text style and
        // margin have to agree in both places, or titles no longer fit their tabs.
        float[] words = [.. titles.Select(title => Label.WidthOf(title, TypeScale.Caption) + 2f * Metrics.Small)];
        Area[] places = row.Room().ColumnsFor(words, Metrics.Hair);
        for (int i = 0; i < titles.Length; i++)
        {
            SceneObject tab = row.AddPlate($"Tab{i}", "tab.normal", places[i]).Object;
            Button button = tab.Add<Button>();
            button.AddTinted(tab.AddLabel("Label", titles[i], TypeScale.Caption, tab.Room().Inset(Metrics.Small, 0f), align: TextAlign.Centre));
            tab.AddFill("Mark", tab.Room().BottomPart(3f), Palette.Signal);
            // Pages go by index, so an array that is given needs at least as many entries as there
            // are titles; single entries may be null.
            tabs.Add(button, pages?[i]);
        }

        // The first tab is selected before the handler is attached, so a caller that fills its
        // page from the handler has to do so once itself.
        tabs.Select(0);
        tabs.Changed += changed;
        return tabs;
    }

    /// <summary>Something longer than its place. Fill its <see cref="ScrollView.Content"/>, then call Reset.</summary>
    public static ScrollView AddScroll(this SceneObject parent, string name, Area place, bool sideways = false, bool bar = true)
    {
        const float BarWidth = 5f;
        // An upright bar takes its width and a gap from the view and so stays within the place. A
        // sideways view keeps its full area.
        ScrollView view = parent.Put<ScrollView>(name, bar && !sideways ? place.WithoutRight(BarWidth + Metrics.Hair) : place);
        view.IsHorizontal = sideways;
        if (bar)
        {
            // The sideways bar lies wholly below the place, by its own height and a gap; the
            // caller has to keep that strip free.
            Area track = sideways ? place.BottomPart(BarWidth).Move(0f, -BarWidth - Metrics.Hair) : place.RightPart(BarWidth);
            // The bar is a sibling of the view, not a child, so it stays put while the content
            // scrolls.
            SceneObject line = parent.AddFill($"{name}Bar", track, Palette.Night).Object;
            Fill knob = line.AddFill("Knob", line.Room(), Palette.Edge);
            view.Bar = line.Add<ScrollBar>(widget =>
            {
                widget.View = view;
                widget.Knob = knob;
            });
        }

        return view;
    }

    /// <summary>
    /// The label starts out showing the hint, and the widget receives the same label and hint, so
    /// an empty input has its prompt from the start.
    /// </summary>
    public static TextInput AddInput(this SceneObject parent, string name, Area place, string hint = "", Action<string>? submitted = null)
    {
        SceneObject well = parent.AddPlate(name, "well", place).Object;
        Label label = well.AddLabel("Label", hint, TypeScale.Strong, well.Room().Inset(Metrics.Gap, 0f));
        TextInput input = well.Add<TextInput>(widget =>
        {
            widget.Label = label;
            widget.Hint = hint;
            widget.TextColor = Palette.Bone;
            widget.HintColor = Palette.Faint;
        });
        input.Submitted += submitted;
        return input;
    }

    /// <summary>Children take cells of this size, in sibling order.</summary>
    public static Grid AddGrid(this SceneObject parent, string name, Area place, Vector2 cell, int perLine) =>
        parent
            .AddGroup(name, place)
            .Object.Add<Grid>(grid =>
            {
                // The size of the place has no influence on these two values, so the caller has to
                // match them: four cells 60 wide need at least 240 units.
                grid.CellSize = cell;
                grid.PerLine = perLine;
            });
}
