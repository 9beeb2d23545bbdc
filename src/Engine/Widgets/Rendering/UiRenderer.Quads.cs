/*
 * Turns rectangles and pie slices in a widget's space into clipped, tinted quads for Raylib's
 * batch. Quad and RadialFill write corners into one shared vertex array through ToWindow, then
 * Submit tints them, has ClipPolygon cut them in place and emits what is left. All of it reads the
 * transform, scale, alpha and clip that SetState left for the current widget, so it works only
 * between Begin and End and after SetState. The array holds one polygon at a time: submit it
 * before building the next.
 */
using System.Numerics;
using Raylib_cs;
using SkiaSharp;

namespace SableFen.Engine;

/// <summary>The low level of the UI renderer: builds vertices, clips them and submits them to the GPU.</summary>
public sealed partial class UiRenderer
{
    /// <summary>
    /// A quad has 4 corners and each of the four clip lines adds at most one to a convex polygon,
    /// so 8 is the most that is needed.
    /// </summary>
    private readonly UiVertex[] vertices = new UiVertex[16];
    private readonly UiVertex[] clippedVertices = new UiVertex[16];
    private PixelTexture? white;
    private uint lastTexture;

    /// <summary>The UI's draw calls in the last frame.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>
    /// Position is in window pixels with y down, TexCoord a share of the texture from 0 to 1.
    /// </summary>
    private readonly record struct UiVertex(Vector2 Position, Vector2 TexCoord);

    private PixelTexture White
    {
        get
        {
            // Covers both the first use and a texture whose window has closed.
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

        // Raylib's own projection counts in the window's units, which on macOS are no pixels.
        Rlgl.MatrixMode(MatrixMode.Projection);
        Rlgl.LoadIdentity();
        Rlgl.Ortho(0, Screen.Width, Screen.Height, 0, 0, 1);
        Rlgl.MatrixMode(MatrixMode.ModelView);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        // A widget mirrored by a negative scale has its corners in reverse order, and culling
        // would drop it.
        Rlgl.DisableBackfaceCulling();
    }

    private void End()
    {
        Rlgl.SetTexture(0);
        Raylib.EndBlendMode();
        Rlgl.EnableBackfaceCulling();
    }

    private void Quad(PixelTexture texture, float x, float y, float width, float height, Area area, Color color) =>
        Quad(texture.Texture.Id, new Vector2(texture.Texture.Width, texture.Texture.Height), x, y, width, height, area, color);

    /// <summary>
    /// Takes the source rectangle in texture pixels and divides it down to shares. Its height may
    /// be negative, which flips the source: Fade uses that to turn its gradient over.
    /// </summary>
    private void Quad(uint texture, Vector2 textureSize, float x, float y, float width, float height, Area area, Color color)
    {
        vertices[0] = new UiVertex(ToWindow(area.Left, area.Top), new Vector2(x, y) / textureSize);
        vertices[1] = new UiVertex(ToWindow(area.Left, area.Bottom), new Vector2(x, y + height) / textureSize);
        vertices[2] = new UiVertex(ToWindow(area.Right, area.Bottom), new Vector2(x + width, y + height) / textureSize);
        vertices[3] = new UiVertex(ToWindow(area.Right, area.Top), new Vector2(x + width, y) / textureSize);
        Submit(texture, 4, color);
    }

    /// <summary>Radial fill, clockwise from the top.</summary>
    private void RadialFill(SpriteRegion place, Area area, Color color, float fill)
    {
        Vector2 size = new(place.Page.Texture.Width, place.Page.Texture.Height);
        // One slice for each eighth begun: a fill of 0.3 gives 3, the last ending at 0.3 instead
        // of 0.375. Eighths end at a corner or the middle of a side, so a slice's straight outer
        // edge follows the rectangle.
        int parts = (int)MathF.Ceiling(fill * 8f);
        for (int i = 0; i < parts; i++)
        {
            vertices[0] = At(0.5f, 0.5f);
            vertices[1] = OnRim(i / 8f);
            vertices[2] = OnRim(MathF.Min(fill, (i + 1) / 8f));
            // A slice is a triangle but is sent as a quad, so its end point on the rim is doubled.
            // The swap then gives it the same winding as Quad's corners.
            vertices[3] = vertices[2];
            (vertices[1], vertices[3]) = (vertices[3], vertices[1]);
            Submit(place.Page.Texture.Id, 4, color);
        }

        UiVertex OnRim(float share)
        {
            (float sin, float cos) = MathF.SinCos(share * MathF.Tau);
            // Stretches the direction until it meets the rectangle's edge. At a share of 0.125
            // sine and cosine are both 0.707, the reach is 0.707, and the point is (1, 0), the top
            // right corner.
            float reach = 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
            return At(0.5f + sin * reach, 0.5f - cos * reach);
        }

        UiVertex At(float right, float down) =>
            new(
                ToWindow(area.Left + area.Width * right, area.Top - area.Height * down),
                new Vector2(place.Left + place.Width * right, place.Top + place.Height * down) / size
            );
    }

    /// <summary>From the widget's units to the window's pixels, y down.</summary>
    private Vector2 ToWindow(float x, float y)
    {
        Vector2 place = Vector2.Transform(new Vector2(x, y), transform);
        Vector2 pixel = new(Screen.Width / 2f + place.X * scale, Screen.Height / 2f - place.Y * scale);
        // Halves go up, where MathF.Round would go to the even number: edges at 2.5 and 3.5 become
        // 3 and 4, one pixel apart, not 2 and 4. Turned or mirrored widgets keep their fractions.
        return upright ? new Vector2(MathF.Floor(pixel.X + 0.5f), MathF.Floor(pixel.Y + 0.5f)) : pixel;
    }

    private void Submit(uint texture, int count, Color color)
    {
        // Pixels are premultiplied: fading must darken the colours too.
        float opacity = Math.Clamp(color.A, 0f, 1f) * alpha;
        Byte4 tint = Byte4.Of(color.R * opacity, color.G * opacity, color.B * opacity, opacity);

        // What has faded away often stays, and some of it is as large as the window.
        count = tint is { X: 0, Y: 0, Z: 0, W: 0 } ? 0 : ClipPolygon(count);
        // Fewer than three corners enclose nothing: the quad was transparent or wholly clipped
        // away.
        if (count < 3)
        {
            return;
        }

        // Counts changes of texture, since quads in a row with the same one share a batch. Begin
        // resets the last texture, so the first quad of a frame counts.
        if (texture != lastTexture)
        {
            lastTexture = texture;
            DrawCalls++;
        }

        Rlgl.SetTexture(texture);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4ub(tint.X, tint.Y, tint.Z, tint.W);
        // Cuts the convex polygon into quads that all start at corner 0. Five corners give 0 1 2 3
        // and 0 3 4 4: the last is repeated when one is lacking.
        for (int i = 1; i + 1 < count; i += 2)
        {
            EmitVertex(vertices[0]);
            EmitVertex(vertices[i]);
            EmitVertex(vertices[i + 1]);
            EmitVertex(vertices[Math.Min(i + 2, count - 1)]);
        }

        Rlgl.End();
    }

    private static void EmitVertex(in UiVertex vertex)
    {
        Rlgl.TexCoord2f(vertex.TexCoord.X, vertex.TexCoord.Y);
        Rlgl.Vertex2f(vertex.Position.X, vertex.Position.Y);
    }

    /// <summary>Sutherland-Hodgman clipping against the clip rectangle. Returns the remaining vertex count.</summary>
    private int ClipPolygon(int count)
    {
        Vector2 middle = Screen.Size / 2f;
        // The clip rectangle has its origin in the middle and y up, the vertices theirs at the top
        // left and y down. The window's own edges limit it too.
        float left = MathF.Max(0f, middle.X + clip.Left * scale);
        float right = MathF.Min(Screen.Width, middle.X + clip.Right * scale);
        float top = MathF.Max(0f, middle.Y - clip.Top * scale);
        float bottom = MathF.Min(Screen.Height, middle.Y - clip.Bottom * scale);
        Vector2 least = vertices[0].Position,
            most = vertices[0].Position;
        for (int i = 1; i < count; i++)
        {
            least = Vector2.Min(least, vertices[i].Position);
            most = Vector2.Max(most, vertices[i].Position);
        }

        // Drops what lies outside or has no width or height, such as the middle strips of a small
        // nine-slice or a bar at fill 0.
        if (least.X >= right || most.X <= left || least.Y >= bottom || most.Y <= top || least.X == most.X || least.Y == most.Y)
        {
            return 0;
        }

        // The bounds taken before clipping stay good for all four tests, as clipping only shrinks
        // the polygon. The right and bottom lines are negated so that ClipToLine can keep the
        // larger side: x up to 800 becomes -x from -800.
        count = least.X < left ? ClipToLine(count, Vector2.UnitX, left) : count;
        count = most.X > right ? ClipToLine(count, -Vector2.UnitX, -right) : count;
        count = least.Y < top ? ClipToLine(count, Vector2.UnitY, top) : count;
        return most.Y > bottom ? ClipToLine(count, -Vector2.UnitY, -bottom) : count;
    }

    /// <summary>Keeps what lies beyond a line.</summary>
    private int ClipToLine(int count, Vector2 direction, float line)
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            UiVertex here = vertices[i],
                next = vertices[(i + 1) % count];
            float inside = Vector2.Dot(here.Position, direction) - line;
            float nextInside = Vector2.Dot(next.Position, direction) - line;
            if (inside >= 0f)
            {
                clippedVertices[kept++] = here;
            }

            if (inside >= 0f != nextInside >= 0f)
            {
                // The share of the way to the crossing: 10 inside and 30 outside gives 10 / 40 =
                // 0.25. One side is negative and the other is not, so the divisor is never 0.
                float share = inside / (inside - nextInside);
                clippedVertices[kept++] = new UiVertex(
                    Vector2.Lerp(here.Position, next.Position, share),
                    Vector2.Lerp(here.TexCoord, next.TexCoord, share)
                );
            }
        }

        // The next line clips this result, so it must go back into the shared array. With nothing
        // kept, a further call simply returns 0.
        clippedVertices.AsSpan(0, kept).CopyTo(vertices);
        return kept;
    }
}
