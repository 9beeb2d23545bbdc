using System.Numerics;

namespace SableFen.Engine;

public enum TextFit
{
    /// <summary>
    /// One line a paragraph, made smaller when it is wider than its place. With <see cref="Label.MaxLines"/> it breaks first, and
    /// stays in the middle of its place's height.
    /// </summary>
    Shrink,

    /// <summary>Breaks lines at the width of its place, begins at its top, and gets smaller when it is too high.</summary>
    Wrap,

    /// <summary>As large as it is, wherever that ends.</summary>
    Free,
}

/// <summary>A text, with colour tags such as [F0A63A]this[-]. Its size can be measured at once.</summary>
public sealed class Label : Widget
{
    private string text = "";
    private TextStyle style = TextStyle.Plain;
    private TextFit fit;
    private int maxLines;
    private bool hasMarkup = true;
    private TextLayout? layout;
    private string language = "";
    private TextTexture? texture;
    private float typedSize;

    public string Text
    {
        get => text;
        set
        {
            if (text != value)
            {
                text = value ?? "";
                Invalidate();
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
                Invalidate();
            }
        }
    }

    public TextFit Fit
    {
        get => fit;
        set
        {
            fit = value;
            Invalidate();
        }
    }

    /// <summary>The most lines that it may have; 0 leaves that to its fit. A wrapped text is cut off there with an ellipsis.</summary>
    public int MaxLines
    {
        get => maxLines;
        set
        {
            maxLines = value;
            Invalidate();
        }
    }

    public TextAlign Align { get; set; }

    /// <summary>Off: brackets in the text are just brackets. For what players write.</summary>
    public bool HasMarkup
    {
        get => hasMarkup;
        set
        {
            if (hasMarkup != value)
            {
                hasMarkup = value;
                Invalidate();
            }
        }
    }

    /// <summary>For text over an image instead of a panel.</summary>
    public TextBacking Backing { get; set; }

    /// <summary>Width and height of the letters as they will be drawn, in units.</summary>
    public Vector2 TextSize => Layout.Size;

    public float TextWidth => Layout.Size.X;

    public float TextHeight => Layout.Size.Y;

    /// <summary>False when even the smallest letters do not fit its place.</summary>
    public bool Fits => fit == TextFit.Free || Layout.Fits;

    /// <summary>Where the letters lie inside the label.</summary>
    public Area TextBounds
    {
        get
        {
            Area bounds = LocalRect;
            Vector2 size = TextSize;
            float left =
                Align == TextAlign.Left ? bounds.Left
                : Align == TextAlign.Centre ? bounds.X - size.X / 2f
                : bounds.Right - size.X;
            float top = fit == TextFit.Wrap ? bounds.Top : bounds.Y + size.Y / 2f;
            return Area.Edges(left, top, left + size.X, top - size.Y);
        }
    }

    internal TextLayout Layout
    {
        get
        {
            if (layout == null || language != Fonts.Language)
            {
                Invalidate();
                language = Fonts.Language;
                List<RichTextRun> runs = hasMarkup ? RichText.Split(text) : [new RichTextRun(text, null)];
                layout =
                    typedSize > 0f ? TextLayout.Fixed(runs, style, typedSize) : TextLayout.Of(runs, style, fit, Size, maxLines);
            }

            return layout;
        }
    }

    /// <summary>
    /// Prepares for a text that appears letter by letter: until <see cref="EndTyping"/> the letters keep the size that the whole
    /// text has in this place. Returns it with its line breaks, so that no word jumps to the next line when it grows too long.
    /// </summary>
    public string BeginTyping(string whole)
    {
        EndTyping();
        Text = whole;
        TextLayout final = Layout;
        if (final.HasMarkup)
        {
            return whole;
        }

        string broken = string.Join('\n', final.Lines.Select(line => string.Concat(line.Select(run => run.Text))));
        typedSize = final.FontSize;
        Invalidate();
        return broken;
    }

    public void EndTyping()
    {
        typedSize = 0f;
        Invalidate();
    }

    /// <summary>How wide a line of text is before anything makes it smaller.</summary>
    public static float WidthOf(string text, TextStyle style) =>
        TextLayout.Of(RichText.Split(text), style, TextFit.Free, Vector2.Zero, 0).Size.X;

    protected override void OnResized()
    {
        if (fit != TextFit.Free)
        {
            Invalidate();
        }
    }

    protected internal override void Draw(UiRenderer renderer)
    {
        if (text.Length == 0)
        {
            return;
        }

        // Glyphs are rasterised white and tinted when drawn; text with colour tags needs its real colours in the texture.
        TextLayout now = Layout;
        Color ink = now.HasMarkup ? Color with { A = 1f } : Color.White;
        if (texture == null || texture.IsStale(renderer.TextScale, Align, Backing, ink))
        {
            texture?.Dispose();
            texture = TextTexture.Draw(now, renderer.TextScale, Align, Backing, ink);
        }

        Area place = TextBounds;
        renderer.Text(texture, place.Left, place.Top, now.HasMarkup ? Color.White with { A = Color.A } : Color);
    }

    protected internal override void Disabled() => ReleaseTexture();

    protected internal override void Destroyed() => ReleaseTexture();

    private void Invalidate()
    {
        layout = null;
        ReleaseTexture();
    }

    private void ReleaseTexture()
    {
        texture?.Dispose();
        texture = null;
    }
}
