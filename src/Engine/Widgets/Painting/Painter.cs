/*
 * Draws the interface once a frame, from the last ground that covers the window up to the topmost
 * widget. DrawInterface calls Take before each widget's Draw, which stores the pose, opacity, clip
 * and scales that the drawing methods read, so those methods are only meaningful from inside a
 * Draw. Each of them chooses a part of a texture and an area in the widget's units, and leaves
 * placing and cutting to Quad or Round.
 */
using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>
/// Draws flat things at areas of the widget that is being drawn: its turn, size, opacity and the part that may be seen are
/// taken care of. What stands upright is snapped to whole pixels. Neighbours that share a texture go out in one call.
/// </summary>
public sealed partial class Painter
{
    private readonly SpriteSheet sheet = new();
    private Matrix3x2 pose;
    private float alpha;
    private ClipBox clip;
    private bool upright;

    // Pixels for a unit of the window, and for one of the widget that is being drawn.
    private float scale, ownScale;

    /// <summary>
    /// Quads that rlgl still holds read their texture only when the batch is drawn, so they have to
    /// go out before the sheet's pages are emptied.
    /// </summary>
    internal Painter() => sheet.Emptying = Rlgl.DrawRenderBatchActive;

    /// <summary>Pixels for a unit of the widget that is being drawn.</summary>
    internal float TextScale => ownScale;

    internal void DrawInterface()
    {
        // Sprites are asked for in pixel sizes that depend on the scale, so those made for another
        // one are of no more use.
        if (scale != Display.Scale)
        {
            sheet.Empty();
            scale = Display.Scale;
        }

        Begin();
        List<Shown> all = InterfaceTree.Current.List();
        for (int i = FindCover(all); i < all.Count; i++)
        {
            // Times 255, an opacity of 0.002 is about half a step of a colour byte: too little to
            // see.
            if (all[i].What is Widget widget && all[i].Alpha > 0.002f)
            {
                Take(all[i], widget);
                widget.Draw(this);
            }
        }

        End();
    }

    /// <summary>The last ground that hides the whole window. What lies below it need not be drawn.</summary>
    private static int FindCover(List<Shown> all)
    {
        // The hundredth forgives rounding: for a size of 1280 x 720 a ground has to reach 639.99
        // and 359.99.
        Vector2 corner = Display.Size / 2f - new Vector2(0.01f);
        for (int i = all.Count - 1; i > 0; i--)
        {
            // Whatever is see-through, clipped or turned may let something below show. Two
            // opposite corners prove the cover only while the ground is not turned.
            if (all[i].What is Fill { Color.A: >= 1f, Inside: var area } && all[i].Alpha >= 1f && all[i].Clip == ClipBox.None && all[i].Pose.M12 == 0f)
            {
                Vector2 upper = Vector2.Transform(new Vector2(area.Right, area.Top), all[i].Pose);
                Vector2 lower = Vector2.Transform(new Vector2(area.Left, area.Bottom), all[i].Pose);
                if (upper.X >= corner.X && upper.Y >= corner.Y && lower.X <= -corner.X && lower.Y <= -corner.Y)
                {
                    return i;
                }
            }
        }

        return 0;
    }

    /// <summary>
    /// A source without size, in the middle of the white pixel, gives all four corners the same
    /// white, so only the tint shows.
    /// </summary>
    public void Flat(Area area, Color color) => Quad(White, 0.5f, 0.5f, 0f, 0f, area, color);

    internal void Sprite(SpriteRecipe sprite, Area area, Color color, float fill, FillDirection direction)
    {
        // Sprites with a border or that stretch are made at their own size and adapted when drawn.
        // Others are made for the area: 24 units at 1.5 pixels each ask for 36 pixels.
        bool own = sprite.Border > 0f || sprite.Stretches;
        int width = Math.Max(1, (int)MathF.Round((own ? sprite.Width : area.Width) * ownScale));
        int height = Math.Max(1, (int)MathF.Round((own ? sprite.Height : area.Height) * ownScale));
        SpritePlace place = sheet.Find(sprite, width, height, ownScale);
        // A fill below 1 goes before the border, so a partly filled sprite is stretched whole and
        // not drawn in nine pieces.
        if (fill < 1f && direction == FillDirection.Round)
        {
            Round(place, area, color, fill);
        }
        else if (fill < 1f)
        {
            Part(place, area, color, fill, direction);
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

    internal void Text(TextPicture text, float left, float top, Color color)
    {
        // The texture has a rim around its letters. Moving it out by that much puts the letters
        // themselves at left and top.
        float pad = TextPicture.Padding / text.Scale;
        Texture2D texture = text.Pixels.Texture;
        Area area = Area.Edges(left - pad, top + pad, left - pad + texture.Width / text.Scale, top + pad - texture.Height / text.Scale);
        Quad(text.Pixels, 0f, 0f, texture.Width, texture.Height, area, color);
    }

    internal void Picture(Texture texture, Area area, Color color, bool keepsShape)
    {
        Vector2 size = new(texture.Width, texture.Height);
        Vector2 part = size;
        if (keepsShape && area.Height > 0f)
        {
            float shape = area.Width / area.Height;
            // Cuts off what is too much on the longer side, equally at both ends: of a 200 x 100
            // picture in a square area, the 100 pixels from 50 on are shown.
            part = size.X / size.Y > shape ? size with { X = size.Y * shape } : size with { Y = size.X / shape };
        }

        Vector2 from = (size - part) / 2f;
        Quad(TextureIdOf(texture), size, from.X, from.Y, part.X, part.Y, area, color);
    }

    /// <summary>The corners keep their size, the edges and the middle stretch.</summary>
    private void NineSlice(SpritePlace place, Area area, Color color)
    {
        // At most half of the shorter side, in whole pixels, so that opposite corners do not
        // overlap: 10 units at 1.5 are 15 pixels, which leaves 7 for a border of 12. The source is
        // divided at the same 7, so corners stay unscaled.
        float border = MathF.Min(place.Border, MathF.Floor(MathF.Min(area.Width, area.Height) * ownScale / 2f));
        float units = border / ownScale;
        Span<float> fromX = [place.Left, place.Left + border, place.Left + place.Width - border, place.Left + place.Width];
        Span<float> fromY = [place.Top, place.Top + border, place.Top + place.Height - border, place.Top + place.Height];
        Span<float> toX = [area.Left, area.Left + units, area.Right - units, area.Right];
        Span<float> toY = [area.Top, area.Top - units, area.Bottom + units, area.Bottom];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                Area part = Area.Edges(toX[column], toY[row], toX[column + 1], toY[row + 1]);
                Quad(place.Page, fromX[column], fromY[row], fromX[column + 1] - fromX[column], fromY[row + 1] - fromY[row], part, color);
            }
        }
    }

    private void Part(SpritePlace place, Area area, Color color, float fill, FillDirection direction)
    {
        (float left, float top, float width, float height) = (place.Left, place.Top, place.Width, place.Height);
        // Source and area lose the same share, so the picture is uncovered and not squeezed. The
        // direction is where the filling grows to: Left keeps the right part, Up the bottom one,
        // and what has no case here begins at the top.
        switch (direction)
        {
            case FillDirection.Right:
                Quad(place.Page, left, top, width * fill, height, area.LeftPart(area.Width * fill), color);
                break;
            case FillDirection.Left:
                Quad(place.Page, left + width * (1f - fill), top, width * fill, height, area.RightPart(area.Width * fill), color);
                break;
            case FillDirection.Up:
                Quad(place.Page, left, top + height * (1f - fill), width, height * fill, area.BottomPart(area.Height * fill), color);
                break;
            default:
                Quad(place.Page, left, top, width, height * fill, area.TopPart(area.Height * fill), color);
                break;
        }
    }

    private static uint TextureIdOf(Texture texture) => texture.OnCard.Id;

    private void Take(in Shown shown, Widget widget)
    {
        // The length of the pose's second row is its scale in height, and a turn does not change
        // it.
        widget.NoteScale(new Vector2(shown.Pose.M21, shown.Pose.M22).Length());
        ownScale = scale * widget.RestingScale;
        pose = shown.Pose;
        alpha = shown.Alpha;
        clip = shown.Clip;
        // Neither turned nor mirrored, with a little room for rounding. ToWindow snaps corners to
        // whole pixels only then.
        upright = MathF.Abs(pose.M12) < 1e-4f && MathF.Abs(pose.M21) < 1e-4f && pose.M11 > 0f && pose.M22 > 0f;
    }
}
