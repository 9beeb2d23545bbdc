/*
 * Measures what a battle's display objects cover, in units with the top edge above the bottom one,
 * and tells which of them lie over each other. Collisions takes one box for each object from BoxOf
 * and puts the pairs through Overlap. BoxOf joins the ink of the widgets that IsOpaque and InkOf
 * let through, and gives null where nothing shows, which drops the object from the comparison.
 * Nothing is kept between calls, so a box holds only for the moment at which it was taken.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Game.Tests.Battle;

/// <summary>What the parts of a battle's display cover, and which of them lie over each other.</summary>
internal static class OverlayBoxes
{
    /// <summary>Each pair that lies over each other, with their edges in units.</summary>
    public static IEnumerable<string> Collisions(SceneObject[] notices)
    {
        (string Name, Area? Box)[] boxes = [.. notices.Select(notice => (notice.Name, BoxOf(notice)))];
        for (int i = 0; i < boxes.Length; i++)
        {
            // Stopping below i meets each pair once and no object with itself: three boxes give
            // 1-0, 2-0 and 2-1.
            for (int j = 0; j < i; j++)
            {
                if (boxes[i].Box is { } one && boxes[j].Box is { } other && Overlap(one, other))
                {
                    yield return $"{boxes[i].Name} {one.Left:0}..{one.Right:0}, {one.Bottom:0}..{one.Top:0} lies over {boxes[j].Name} {other.Left:0}..{other.Right:0}, {other.Bottom:0}..{other.Top:0}";
                }
            }
        }
    }

    /// <summary>
    /// More than one unit must be shared on both axes: 0..10 and 9.5..20 share 0.5 and count as
    /// apart, 0..10 and 8..20 share 2.
    /// </summary>
    public static bool Overlap(Area one, Area other) =>
        MathF.Min(one.Right, other.Right) - MathF.Max(one.Left, other.Left) > 1f
        && MathF.Min(one.Top, other.Top) - MathF.Max(one.Bottom, other.Bottom) > 1f;

    /// <summary>Between the nearest points of two places; 0 where they touch.</summary>
    public static float DistanceTo(this Area one, Area other) =>
        new Vector2(
            MathF.Max(0f, MathF.Max(one.Left - other.Right, other.Left - one.Right)),
            MathF.Max(0f, MathF.Max(one.Bottom - other.Top, other.Bottom - one.Top))
        ).Length();

    /// <summary>What a notice covers with letters, pictures and plates; soft shades and glows may reach further.</summary>
    public static Area? BoxOf(SceneObject notice)
    {
        Area? all = null;
        foreach (Widget part in notice.GetAllBelow<Widget>())
        {
            Vector3 middle = part.Object.Position * Display.UnitsPerMetre,
                scale = part.Object.Scale * Display.UnitsPerMetre;
            if (!part.Object.ActiveInScene || scale.X < 0.01f || !part.On || !IsOpaque(part.Object) || InkOf(part) is not { } ink)
            {
                continue;
            }

            // Ink is measured in the widget's own coordinates, so it is scaled first and then
            // moved to the widget's middle.
            Area box = Area.Edges(
                middle.X + ink.Left * scale.X,
                middle.Y + ink.Top * scale.Y,
                middle.X + ink.Right * scale.X,
                middle.Y + ink.Bottom * scale.Y
            );
            all = all is not { } sum
                ? box
                : Area.Edges(
                    MathF.Min(sum.Left, box.Left),
                    MathF.Max(sum.Top, box.Top),
                    MathF.Max(sum.Right, box.Right),
                    MathF.Min(sum.Bottom, box.Bottom)
                );
        }

        return all is { } whole && MathF.Abs(whole.X) < Display.Size.X && MathF.Abs(whole.Y) < Display.Size.Y ? whole : null;
    }

    /// <summary>A group that fades takes what it holds along.</summary>
    private static bool IsOpaque(SceneObject? thing)
    {
        // Each alpha is judged alone, not multiplied with those above it. A parent without a
        // widget hides nothing, because null is not below 0.02.
        for (; thing != null; thing = thing.Parent)
        {
            if (thing.Get<Widget>()?.Alpha < 0.02f)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>
    /// The first arm that fits wins, so glows and stencil titles must stay above the general arm
    /// that takes the whole rectangle.
    /// </summary>
    private static Area? InkOf(Widget part) =>
        part switch
        {
            Label { Text.Length: > 0 } label => label.TextBounds,
            Sprite { SpriteName: "light" or "glow" or "" } => null,
            Picture { Painting: StencilTitle title } => InkOf(title, part.LocalRect),
            Sprite or Fill or Picture or Meter => part.LocalRect,
            _ => null,
        };

    /// <summary>A title's picture has room for accents, which most words leave empty.</summary>
    private static Area InkOf(StencilTitle title, Area place)
    {
        using var bitmap = new SKBitmap((int)place.Width, (int)place.Height);
        using (var canvas = new SKCanvas(bitmap))
        {
            title.Paint(canvas, new SKSize(place.Width, place.Height));
        }

        // Only the height is trimmed: with ink in rows 12 to 40 the area loses 12 at the top and
        // keeps 29. At least one row must have ink.
        int[] rows =
        [
            .. Enumerable
                .Range(0, bitmap.Height)
                .Where(y => Enumerable.Range(0, bitmap.Width).Any(x => bitmap.GetPixel(x, y).Alpha > 60)),
        ];
        return place.WithoutTop(rows[0]).TopPart(rows[^1] - rows[0] + 1f);
    }
}
