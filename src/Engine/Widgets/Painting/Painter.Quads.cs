/*
 * Turns areas of a widget into corners in window pixels and passes them to rlgl. Quad and Round
 * fill the shared corners, then Send cuts them to the visible part, tints them and emits what is
 * left, so one shape must be sent before the next is filled in. Begin and End enclose the shapes
 * of a frame, which count on the blending and culling set there.
 */
using System.Numerics;
using Raylib_cs;
using SkiaSharp;

namespace SableFen.Engine;

/// <summary>The lowest part of the painter: corners, cut to what may be seen, handed to the graphics card.</summary>
public sealed partial class Painter
{
    /// <summary>
    /// Used again for each shape. A quad has four corners, and cutting a convex shape at a line
    /// adds one at most, so the four cuts leave no more than eight.
    /// </summary>
    private readonly Corner[] corners = new Corner[16];
    private readonly Corner[] cutCorners = new Corner[16];
    private PixelTexture? white;
    /// <summary>
    /// Serves only the count in DrawCalls: the texture of the last shape that was not cut away
    /// entirely.
    /// </summary>
    private uint lastTexture;

    /// <summary>How many calls to the graphics card the last frame's interface took.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>
    /// Place is in window pixels, y down; Source is a share of the texture's size.
    /// </summary>
    private readonly record struct Corner(Vector2 Place, Vector2 Source);

    private PixelTexture White
    {
        get
        {
            if (white is not { IsAlive: true })
            {
                using var pixel = new SKBitmap(1, 1, SKColorType.Rgba8888, SKAlphaType.Premul);
                pixel.Erase(SKColors.White);
                white = PixelTexture.Of(pixel);
            }

            return white;
        }
    }

    private void Begin()
    {
        DrawCalls = 0;
        lastTexture = 0;
        // This blending does not multiply colours by their opacity, so it fits only tints that
        // Send has already multiplied.
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        // A pose that mirrors a widget reverses the order of its corners, and culling would drop
        // them.
        Rlgl.DisableBackfaceCulling();
    }

    private void End()
    {
        Rlgl.SetTexture(0);
        // Changing the blend mode makes rlgl draw what it still holds, so culling may come back
        // only after this.
        Raylib.EndBlendMode();
        Rlgl.EnableBackfaceCulling();
    }

    private void Quad(PixelTexture texture, float x, float y, float width, float height, Area area, Color color) =>
        Quad(texture.Texture.Id, new Vector2(texture.Texture.Width, texture.Texture.Height), x, y, width, height, area, color);

    /// <summary>
    /// The source is given in texture pixels and becomes shares here: 32 in a texture 128 wide is
    /// 0.25. Y grows upwards in an area but downwards in a texture, so area.Top goes with y and
    /// area.Bottom with y + height.
    /// </summary>
    private void Quad(uint texture, Vector2 textureSize, float x, float y, float width, float height, Area area, Color color)
    {
        corners[0] = new Corner(ToWindow(area.Left, area.Top), new Vector2(x, y) / textureSize);
        corners[1] = new Corner(ToWindow(area.Left, area.Bottom), new Vector2(x, y + height) / textureSize);
        corners[2] = new Corner(ToWindow(area.Right, area.Bottom), new Vector2(x + width, y + height) / textureSize);
        corners[3] = new Corner(ToWindow(area.Right, area.Top), new Vector2(x + width, y) / textureSize);
        Send(texture, 4, color);
    }

    /// <summary>The part that the hand of a clock has passed from the top.</summary>
    private void Round(SpritePlace place, Area area, Color color, float fill)
    {
        Vector2 size = new(place.Page.Texture.Width, place.Page.Texture.Height);
        // The rim is a square with its corners at odd eighths of a turn, so a straight line from
        // one eighth to the next follows its side. A fill of 0.3 takes three parts, the last from
        // 0.25 to 0.3; 0 takes none.
        int parts = (int)MathF.Ceiling(fill * 8f);
        for (int i = 0; i < parts; i++)
        {
            corners[0] = At(0.5f, 0.5f);
            corners[1] = OnRim(i / 8f);
            corners[2] = OnRim(MathF.Min(fill, (i + 1) / 8f));
            corners[3] = corners[2];
            (corners[1], corners[3]) = (corners[3], corners[1]);
            Send(place.Page.Texture.Id, 4, color);
        }

        Corner OnRim(float share)
        {
            (float sin, float cos) = MathF.SinCos(share * MathF.Tau);
            // Lengthens the direction until it meets the square: at 1/8 sine and cosine are 0.707,
            // so is the reach, and the point is the top right corner.
            float reach = 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
            return At(0.5f + sin * reach, 0.5f - cos * reach);
        }

        Corner At(float right, float down) => new(
            ToWindow(area.Left + area.Width * right, area.Top - area.Height * down),
            new Vector2(place.Left + place.Width * right, place.Top + place.Height * down) / size);
    }

    /// <summary>From the widget's units to the window's pixels, y down.</summary>
    private Vector2 ToWindow(float x, float y)
    {
        Vector2 place = Vector2.Transform(new Vector2(x, y), pose);
        Vector2 pixel = new(Screen.Width / 2f + place.X * scale, Screen.Height / 2f - place.Y * scale);
        // Halves go up, where MathF.Round would seek the even number: edges at 10.5 and 11.5
        // become 11 and 12, not 10 and 12. Rounding would bend a turned shape, so that keeps its
        // fractions.
        return upright ? new Vector2(MathF.Floor(pixel.X + 0.5f), MathF.Floor(pixel.Y + 0.5f)) : pixel;
    }

    private void Send(uint texture, int count, Color color)
    {
        count = Cut(count);
        if (count < 3)
        {
            return;
        }

        if (texture != lastTexture)
        {
            lastTexture = texture;
            DrawCalls++;
        }

        // Pixels are premultiplied: fading must darken the colours too.
        float opacity = Math.Clamp(color.A, 0f, 1f) * alpha;
        FourBytes tint = FourBytes.Of(color.R * opacity, color.G * opacity, color.B * opacity, opacity);
        Rlgl.SetTexture(texture);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4ub(tint.X, tint.Y, tint.Z, tint.W);
        // A fan of quads around corner 0. Five corners give 0 1 2 3 and 0 3 4 4: the last is
        // repeated where a quad lacks its fourth.
        for (int i = 1; i + 1 < count; i += 2)
        {
            Vertex(corners[0]);
            Vertex(corners[i]);
            Vertex(corners[i + 1]);
            Vertex(corners[Math.Min(i + 2, count - 1)]);
        }

        Rlgl.End();
    }

    private static void Vertex(in Corner corner)
    {
        // Must come before the vertex, which takes the texture coordinate that is current.
        Rlgl.TexCoord2f(corner.Source.X, corner.Source.Y);
        Rlgl.Vertex2f(corner.Place.X, corner.Place.Y);
    }

    /// <summary>Cuts the shape at the edges of what may be seen. Answers how many corners are left.</summary>
    private int Cut(int count)
    {
        Vector2 middle = Screen.Size / 2f;
        (float left, float right) = (MathF.Max(0f, middle.X + clip.Left * scale), MathF.Min(Screen.Width, middle.X + clip.Right * scale));
        (float top, float bottom) = (MathF.Max(0f, middle.Y - clip.Top * scale), MathF.Min(Screen.Height, middle.Y - clip.Bottom * scale));
        Vector2 least = corners[0].Place, most = corners[0].Place;
        for (int i = 1; i < count; i++)
        {
            least = Vector2.Min(least, corners[i].Place);
            most = Vector2.Max(most, corners[i].Place);
        }

        if (least.X >= right || most.X <= left || least.Y >= bottom || most.Y <= top || least.X == most.X || least.Y == most.Y)
        {
            return 0;
        }

        // The extremes date from before the cuts, but a cut only takes away, so at worst one is
        // made in vain. Right and bottom negate both direction and line, as x <= right means -x >=
        // -right.
        count = least.X < left ? CutAt(count, Vector2.UnitX, left) : count;
        count = most.X > right ? CutAt(count, -Vector2.UnitX, -right) : count;
        count = least.Y < top ? CutAt(count, Vector2.UnitY, top) : count;
        return most.Y > bottom ? CutAt(count, -Vector2.UnitY, -bottom) : count;
    }

    /// <summary>Keeps what lies beyond a line.</summary>
    private int CutAt(int count, Vector2 direction, float line)
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            Corner here = corners[i], next = corners[(i + 1) % count];
            float inside = Vector2.Dot(here.Place, direction) - line;
            float nextInside = Vector2.Dot(next.Place, direction) - line;
            if (inside >= 0f)
            {
                cutCorners[kept++] = here;
            }

            if (inside >= 0f != nextInside >= 0f)
            {
                // With 3 pixels inside and 1 beyond, the share is 3 / 4. Just one of the two is
                // negative, so the divisor is never zero. Source moves by the same share, which
                // cuts the picture instead of squeezing it.
                float share = inside / (inside - nextInside);
                cutCorners[kept++] = new Corner(Vector2.Lerp(here.Place, next.Place, share), Vector2.Lerp(here.Source, next.Source, share));
            }
        }

        cutCorners.AsSpan(0, kept).CopyTo(corners);
        return kept;
    }
}
