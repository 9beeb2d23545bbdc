using System.Numerics;

namespace SableFen.Engine;

public enum TextFit
{
    /// <summary>One line a paragraph, made smaller when it is wider than its place.</summary>
    Shrink,

    /// <summary>Breaks lines at the width of its place, begins at its top, and gets smaller when it is too high.</summary>
    Wrap,

    /// <summary>As large as it is, wherever that ends.</summary>
    Free,
}

/// <summary>A text, with colour marks such as [F0A63A]this[-]. How large it comes out is known at once.</summary>
public sealed class Label : Widget
{
    private string text = "";
    private TextStyle style = TextStyle.Plain;
    private TextFit fit;
    private int maxLines;
    private bool hasMarks = true;
    private TextLayout? layout;
    private string language = "";
    private TextPicture? picture;

    public string Text
    {
        get => text;
        set
        {
            if (text != value)
            {
                text = value ?? "";
                Change();
            }
        }
    }

    public TextStyle Style
    {
        get => style;
        set
        {
            if (style != value)
            {
                style = value;
                Change();
            }
        }
    }

    public TextFit Fit
    {
        get => fit;
        set
        {
            fit = value;
            Change();
        }
    }

    /// <summary>Cuts the text off with an ellipsis after so many lines; 0 for no limit.</summary>
    public int MaxLines
    {
        get => maxLines;
        set
        {
            maxLines = value;
            Change();
        }
    }

    public TextAlign Align { get; set; }

    /// <summary>Off: brackets in the text are just brackets. For what players write.</summary>
    public bool HasMarks
    {
        get => hasMarks;
        set
        {
            if (hasMarks != value)
            {
                hasMarks = value;
                Change();
            }
        }
    }

    /// <summary>A dark rim, for text that lies on a picture instead of a plate.</summary>
    public bool Halo { get; set; }

    /// <summary>Width and height of the letters as they will be drawn, in units.</summary>
    public Vector2 TextSize => Layout.Size;

    public float TextWidth => Layout.Size.X;

    public float TextHeight => Layout.Size.Y;

    /// <summary>False when even the smallest letters do not fit its place.</summary>
    public bool Fits => fit == TextFit.Free || Layout.Fits;

    /// <summary>Where the letters lie inside the label.</summary>
    public Area TextRoom
    {
        get
        {
            Area room = Inside;
            Vector2 size = TextSize;
            float left = Align == TextAlign.Left ? room.Left : Align == TextAlign.Centre ? room.X - size.X / 2f : room.Right - size.X;
            float top = fit == TextFit.Wrap ? room.Top : room.Y + size.Y / 2f;
            return Area.Edges(left, top, left + size.X, top - size.Y);
        }
    }

    internal TextLayout Layout
    {
        get
        {
            if (layout == null || language != Fonts.Language)
            {
                Change();
                language = Fonts.Language;
                layout = TextLayout.Of(hasMarks ? MarkedText.Split(text) : [new MarkedRun(text, null)], style, fit, Size, maxLines);
            }

            return layout;
        }
    }

    protected override void OnResized()
    {
        if (fit != TextFit.Free)
        {
            Change();
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (text.Length == 0)
        {
            return;
        }

        // Letters are drawn white and coloured on the way to the screen; marked ones need their true colours in the picture.
        TextLayout now = Layout;
        Color ink = now.HasMarks ? Color with { A = 1f } : Color.White;
        if (picture == null || picture.IsStale(painter.TextScale, Align, Halo, ink))
        {
            picture?.Dispose();
            picture = TextPicture.Draw(now, painter.TextScale, Align, Halo, ink);
        }

        Area place = TextRoom;
        painter.Text(picture, place.Left, place.Top, now.HasMarks ? Color.White with { A = Color.A } : Color);
    }

    protected internal override void Disabled() => Forget();

    protected internal override void Destroyed() => Forget();

    private void Change()
    {
        layout = null;
        Forget();
    }

    private void Forget()
    {
        picture?.Dispose();
        picture = null;
    }
}
