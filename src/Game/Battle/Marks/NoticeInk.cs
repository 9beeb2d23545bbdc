/*
 * Measures the box around everything visible in a notice by walking its tree of objects. Of checks
 * that the notice can be seen at all, then Add widens one shared sum for each widget that BoundsOf
 * gives an area. The sum stays null if nothing qualifies.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>What a notice covers now with letters, pictures and plates, in units of the interface.</summary>
internal static class NoticeInk
{
    /// <summary>Null while nothing of it is seen.</summary>
    public static Area? Of(SceneObject notice)
    {
        Area? sum = null;
        if (notice.ActiveInScene && notice.Scale.X * Display.UnitsPerMetre > 0.01f)
        {
            Add(notice, ref sum);
        }

        return sum;
    }

    private static void Add(SceneObject thing, ref Area? sum)
    {
        Widget? widget = thing.Get<Widget>();
        // An object without a widget passes, as a comparison with null is false; a hidden or faded
        // one takes its whole branch with it.
        if (!thing.Active || widget?.Alpha < 0.02f)
        {
            return;
        }

        // A widget that fails here adds nothing itself, but its children are still visited.
        if (widget is { On: true, Color.A: > 0.02f } && BoundsOf(widget) is { } ink)
        {
            Vector3 middle = thing.Position * Display.UnitsPerMetre,
                scale = thing.Scale * Display.UnitsPerMetre;
            // Starts inside out, so that the first widget's edges win every comparison.
            Area all = sum ?? Area.Edges(float.MaxValue, float.MinValue, float.MinValue, float.MaxValue);
            // Rotation is not counted. With the middle at 100, a left edge of -20 and a scale of
            // 2, the box reaches left to 60.
            sum = Area.Edges(
                MathF.Min(all.Left, middle.X + ink.Left * scale.X),
                MathF.Max(all.Top, middle.Y + ink.Top * scale.Y),
                MathF.Max(all.Right, middle.X + ink.Right * scale.X),
                MathF.Min(all.Bottom, middle.Y + ink.Bottom * scale.Y)
            );
        }

        for (int i = 0; i < thing.Children.Count; i++)
        {
            Add(thing.Children[i], ref sum);
        }
    }

    /// <summary>Soft shades and glows cover nothing.</summary>
    private static Area? BoundsOf(Widget widget) =>
        widget switch
        {
            Label { Text.Length: > 0 } label => label.TextBounds,
            Sprite { SpriteName: "light" or "glow" or "" } => null,
            Sprite or Fill or Picture or Meter => widget.LocalRect,
            _ => null,
        };
}
