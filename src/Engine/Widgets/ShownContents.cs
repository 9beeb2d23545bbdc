using System.Numerics;

namespace SableFen.Engine;

/// <summary>Where the interface has its texts, symbols and exhibits in this frame, for what has to stand beside them.</summary>
public static class ShownContents
{
    private const float Faintest = 0.05f,
        Dim = 0.3f;

    /// <summary>Larger pictures are grounds and shades.</summary>
    private const float WidestSymbol = 160f,
        HighestSymbol = 90f;

    /// <summary>
    /// The places of all texts and symbols but one branch's own, in the window's units. What lies behind a shade over the whole
    /// screen is left out: nobody reads it now.
    /// </summary>
    public static void Collect(List<Area> places, SceneObject except, bool withButtons = false)
    {
        places.Clear();
        List<UiEntry> shown = UiTree.Current.List();
        foreach (UiEntry one in shown)
        {
            if (one.Component.Object.IsWithin(except))
            {
                continue;
            }

            if (one.Component is Fill cover && cover.Color.A * one.Alpha > Dim && IsWholeScreen(BoxOf(cover.LocalRect, one)))
            {
                places.Clear();
            }
            else if (
                one.Alpha > Faintest
                && InkOf(one.Component, withButtons) is { } ink
                && BoxOf(ink, one) is { Width: > 1f, Height: > 1f } box
                && !IsWholeScreen(box)
            )
            {
                places.Add(box);
            }
        }
    }

    internal static bool IsSymbol(Sprite sprite) =>
        sprite is { Recipe.Border: 0f, Width: <= WidestSymbol, Height: <= HighestSymbol };

    private static Area? InkOf(Component part, bool withButtons) =>
        part switch
        {
            Label { Text.Length: > 0 } label => label.TextBounds,
            Exhibit exhibit => exhibit.LocalRect,
            Sprite symbol when IsSymbol(symbol) => symbol.LocalRect,
            TouchArea area when withButtons && area.Object.Get<Button>() != null => area.Bounds,
            _ => null,
        };

    private static bool IsWholeScreen(Area box) => box.Width >= Display.Size.X * 0.98f && box.Height >= Display.Size.Y * 0.98f;

    /// <summary>What its scroll view lets through.</summary>
    private static Area BoxOf(Area area, UiEntry one)
    {
        Vector2 first = Vector2.Transform(new Vector2(area.Left, area.Top), one.Transform),
            second = Vector2.Transform(new Vector2(area.Right, area.Bottom), one.Transform);
        return Area.Edges(
            MathF.Max(MathF.Min(first.X, second.X), one.Clip.Left),
            MathF.Min(MathF.Max(first.Y, second.Y), one.Clip.Top),
            MathF.Min(MathF.Max(first.X, second.X), one.Clip.Right),
            MathF.Max(MathF.Min(first.Y, second.Y), one.Clip.Bottom)
        );
    }
}
