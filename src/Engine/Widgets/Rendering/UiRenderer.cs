/*
 * Draws the list of widgets and turns what they ask for into quads. DrawUi first empties the sheet
 * if the display scale has changed, then for each visible entry sets the shared state and calls
 * the widget's Draw, which comes back through Flat, Sprite, Text, Image or Fade. Sprites are
 * looked up in the sheet at a pixel size worked out from ownScale, then drawn whole, in part or as
 * nine slices. After End, while the scene is covered, DrawAhead fills the sheet with sprites of
 * pooled objects.
 */
using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>
/// Draws quads in the current widget's local space, applying its transform, alpha and clip rectangle.
/// Axis-aligned quads are snapped to whole pixels. Consecutive quads that share a texture are batched.
/// </summary>
public sealed partial class UiRenderer
{
    /// <summary>
    /// Checked only after a sprite was drawn, so one large sprite may take longer, but each pass
    /// gets at least one further.
    /// </summary>
    private const double MillisecondsAFrame = 6.0;

    private readonly SpriteSheet sheet = new();
    /// <summary>
    /// From here on the fields describe the widget being drawn: SetState overwrites them for each
    /// entry, and the quad code reads them. Only scale lasts for the whole pass.
    /// </summary>
    private Matrix3x2 transform;
    private float alpha;
    private ClipBox clip;
    private bool upright;

    // Pixels for a unit of the window, and for one of the widget that is being drawn.
    private float scale,
        ownScale;

    /// <summary>
    /// Emptying the sheet disposes its pages while quads already batched may still point at them,
    /// so the batch is drawn first.
    /// </summary>
    internal UiRenderer() => sheet.Emptying = Rlgl.DrawRenderBatchActive;

    /// <summary>Pixels for a unit of the widget that is being drawn.</summary>
    internal float TextScale => ownScale;

    internal void DrawUi()
    {
        // Sprites are kept by pixel size, so those of the old scale would only take up room. This
        // must come before any widget converts a position with scale.
        if (scale != Display.Scale)
        {
            sheet.Empty();
            scale = Display.Scale;
        }

        Begin();
        List<UiEntry> all = UiTree.Current.List();
        // The cover itself is still drawn; only the entries before it are left out.
        for (int i = FindCover(all); i < all.Count; i++)
        {
            if (all[i].Component is Widget widget && all[i].Alpha > 0.002f)
            {
                SetState(all[i], widget);
                widget.Draw(this);
            }
        }

        End();
        if (Renderer.IsSceneCovered)
        {
            DrawAhead();
        }
    }

    /// <summary>
    /// While the scene is covered: splashes, wounds and marks that pools hold ready are large, and drawing one for the first time
    /// would stall a battle.
    /// </summary>
    private void DrawAhead()
    {
        long start = Stopwatch.GetTimestamp();
        int overflows = sheet.Overflows;
        foreach (SceneObject copy in ObjectPool.Idle)
        {
            // Includes hidden sprites, as a pooled object may show them only once it is in use.
            foreach (Sprite sprite in copy.GetAllBelow<Sprite>(hidden: true))
            {
                if (sprite.Recipe is not { } drawn)
                {
                    continue;
                }

                // The same formula as in SetState, so that the size looked up here is the one the
                // sprite asks for when it is really drawn. Overwriting ownScale does no harm after
                // the last widget.
                ownScale = scale * sprite.RestingScale;
                int before = sheet.Drawn;
                _ = Find(drawn, sprite.LocalRect);
                // The sheet was full and began anew. Going on would push out what was just
                // prepared, so this pass ends without asking for another.
                if (sheet.Overflows > overflows)
                {
                    return;
                }

                // Looking through what is drawn already never ends early, or the loading might never end.
                if (sheet.Drawn > before && Stopwatch.GetElapsedTime(start).TotalMilliseconds > MillisecondsAFrame)
                {
                    Renderer.KeepWarmingUp();
                    return;
                }
            }
        }
    }

    /// <summary>The last opaque fill that covers the whole window. What lies below it need not be drawn.</summary>
    private static int FindCover(List<UiEntry> all)
    {
        // The hundredth of a unit forgives rounding in the transforms. For a display of 1920 by
        // 1080 units a fill must reach 959.99 and 539.99 from the middle on every side.
        Vector2 corner = Display.Size / 2f - new Vector2(0.01f);
        // Searches from the topmost entry down. Entry 0 needs no test, since 0 is also the answer
        // when nothing covers.
        for (int i = all.Count - 1; i > 0; i--)
        {
            if (
                all[i].Component is Fill { Color.A: >= 1f, LocalRect: var area }
                && all[i].Alpha >= 1f
                && all[i].Clip == ClipBox.None
                && all[i].Transform.M12 == 0f
            )
            {
                Vector2 upper = Vector2.Transform(new Vector2(area.Right, area.Top), all[i].Transform);
                Vector2 lower = Vector2.Transform(new Vector2(area.Left, area.Bottom), all[i].Transform);
                if (upper.X >= corner.X && upper.Y >= corner.Y && lower.X <= -corner.X && lower.Y <= -corner.Y)
                {
                    return i;
                }
            }
        }

        return 0;
    }

    /// <summary>
    /// A source of no size in the middle of the white pixel gives every corner the same texture
    /// coordinate, so only the colour shows.
    /// </summary>
    public void Flat(Area area, Color color) => Quad(White, 0.5f, 0.5f, 0f, 0f, area, color);

    public void Sprite(SpriteRecipe sprite, Area area, Color color) => Sprite(sprite, area, color, 1f, FillDirection.Right);

    internal void Sprite(SpriteRecipe sprite, Area area, Color color, float fill, FillDirection direction)
    {
        // A slow sprite that is still being made for the first time is left out until a later
        // frame finds it.
        if (Find(sprite, area) is not { } place)
        {
            return;
        }

        // Only a full sprite is cut into nine slices. A partly filled one with a border is
        // stretched as a whole.
        if (fill < 1f && direction == FillDirection.Radial)
        {
            RadialFill(place, area, color, fill);
        }
        else if (fill < 1f)
        {
            LinearFill(place, area, color, fill, direction);
        }
        else if (place.Border > 0f)
        {
            NineSlice(place, area, color);
        }
        else
        {
            Quad(place.Page, place.Left, place.Top, place.Width, place.Height, area, color);
        }
    }

    private SpriteRegion? Find(SpriteRecipe sprite, Area area)
    {
        // Sprites with a border, or that may stretch, are rasterised once at their own size and
        // serve every area. Others are made for the area: 120 units at 1.5 pixels each give 180
        // pixels. At least 1 is kept, as a bitmap needs some size.
        bool own = sprite.Border > 0f || sprite.Stretches;
        int width = Math.Max(1, (int)MathF.Round((own ? sprite.Width : area.Width) * ownScale));
        int height = Math.Max(1, (int)MathF.Round((own ? sprite.Height : area.Height) * ownScale));
        return sheet.Find(sprite, width, height, ownScale);
    }

    internal void Text(TextTexture text, float left, float top, Color color)
    {
        // Padding is in pixels and the area in units. With a padding of 4 and a scale of 2 the
        // quad starts 2 units further left and up, so that the text and not its margin begins at
        // the given place.
        float pad = text.Padding / text.Scale;
        Texture2D texture = text.Pixels.Texture;
        Area area = Area.Edges(
            left - pad,
            top + pad,
            left - pad + texture.Width / text.Scale,
            top + pad - texture.Height / text.Scale
        );
        Quad(text.Pixels, 0f, 0f, texture.Width, texture.Height, area, color);
    }

    internal void Image(Texture texture, Area area, Color color, bool keepsAspect)
    {
        Vector2 size = new(texture.Width, texture.Height);
        Vector2 part = size;
        if (keepsAspect && area.Height > 0f)
        {
            float aspect = area.Width / area.Height;
            // Cuts the longer side evenly at both ends. A texture of 200 by 100 in a square area
            // shows 100 by 100, starting at x 50.
            part = size.X / size.Y > aspect ? size with { X = size.Y * aspect } : size with { Y = size.X / aspect };
        }

        Vector2 from = (size - part) / 2f;
        Quad(TextureIdOf(texture), size, from.X, from.Y, part.X, part.Y, area, color);
    }

    /// <summary>The corners keep their size, the edges and the middle stretch.</summary>
    private void NineSlice(SpriteRegion place, Area area, Color color)
    {
        // At most half the shorter side in whole pixels, or opposite corners would overlap: a
        // border of 12 in an area 16 pixels high becomes 8. The middle strips may then be empty,
        // and clipping drops them.
        float border = MathF.Min(place.Border, MathF.Floor(MathF.Min(area.Width, area.Height) * ownScale / 2f));
        float units = border / ownScale;
        Span<float> fromX = [place.Left, place.Left + border, place.Left + place.Width - border, place.Left + place.Width];
        Span<float> fromY = [place.Top, place.Top + border, place.Top + place.Height - border, place.Top + place.Height];
        Span<float> toX = [area.Left, area.Left + units, area.Right - units, area.Right];
        // Falls from top to bottom because y points up here, while the rows of the texture count
        // down.
        Span<float> toY = [area.Top, area.Top - units, area.Bottom + units, area.Bottom];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                Area part = Area.Edges(toX[column], toY[row], toX[column + 1], toY[row + 1]);
                Quad(
                    place.Page,
                    fromX[column],
                    fromY[row],
                    fromX[column + 1] - fromX[column],
                    fromY[row + 1] - fromY[row],
                    part,
                    color
                );
            }
        }
    }

    /// <summary>
    /// Cuts source and target by the same share, so the picture is uncovered and not squeezed. Left
    /// at 0.3 takes the last 30 percent of the sprite and puts it at the right end of the area,
    /// growing leftwards.
    /// </summary>
    private void LinearFill(SpriteRegion place, Area area, Color color, float fill, FillDirection direction)
    {
        float left = place.Left;
        float top = place.Top;
        float width = place.Width;
        float height = place.Height;
        switch (direction)
        {
            case FillDirection.Right:
                Quad(place.Page, left, top, width * fill, height, area.LeftPart(area.Width * fill), color);
                break;
            case FillDirection.Left:
                Quad(place.Page, left + width * (1f - fill), top, width * fill, height, area.RightPart(area.Width * fill), color);
                break;
            case FillDirection.Up:
                Quad(
                    place.Page,
                    left,
                    top + height * (1f - fill),
                    width,
                    height * fill,
                    area.BottomPart(area.Height * fill),
                    color
                );
                break;
            // Sprite sends radial fills elsewhere, so this is the downward one, held at the top.
            default:
                Quad(place.Page, left, top, width, height * fill, area.TopPart(area.Height * fill), color);
                break;
        }
    }

    private static uint TextureIdOf(Texture texture) => texture.Gpu.Id;

    private void SetState(in UiEntry shown, Widget widget)
    {
        // The length of the transformed y axis is the current scale even when the widget is
        // turned. Sprite sizes come from RestingScale instead, while positions use the full
        // transform.
        widget.NoteScale(new Vector2(shown.Transform.M21, shown.Transform.M22).Length());
        ownScale = scale * widget.RestingScale;
        transform = shown.Transform;
        alpha = shown.Alpha;
        clip = shown.Clip;
        // Only widgets neither turned nor mirrored are snapped to pixels. Rounding the corners of
        // a turning one separately would bend its shape.
        upright =
            MathF.Abs(transform.M12) < 1e-4f && MathF.Abs(transform.M21) < 1e-4f && transform.M11 > 0f && transform.M22 > 0f;
    }
}
