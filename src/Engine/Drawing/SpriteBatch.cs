using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>Where one looks from and what the picture's directions are in the world.</summary>
internal readonly record struct Sight(Vector3 Eye, Vector3 Right, Vector3 Up);

[StructLayout(LayoutKind.Sequential)]
internal struct SpriteCorner
{
    public Vector3 Place;
    public Vector2 TexCoord;
    public FourBytes Color;
}

/// <summary>Collects flat rectangles that share a texture, so that thousands are drawn in one go.</summary>
internal sealed partial class SpriteBatch
{
    private const int MostQuads = 4096;

    private readonly SpriteCorner[] corners = new SpriteCorner[MostQuads * 4];
    private int quads;

    public void AddFacing(Vector3 centre, float size, float turn, Color color, in Sight sight)
    {
        (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180f);
        float half = size / 2f;
        Add(centre, (sight.Right * cos + sight.Up * sin) * half, (sight.Up * cos - sight.Right * sin) * half, color);
    }

    /// <summary>A rectangle that lies on a wall or floor.</summary>
    public void AddSticker(Vector3 centre, Vector3 normal, float size, float turn, Color color)
    {
        Vector3 side = MathF.Abs(normal.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY;
        Vector3 right = Vector3.Normalize(Vector3.Cross(side, normal)), up = Vector3.Cross(normal, right);
        (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180f);
        Add(centre, (right * cos + up * sin) * size / 2f, (up * cos - right * sin) * size / 2f, color);
    }

    /// <summary>A ribbon from one point to the other. The texture's height runs along it between the two given places.</summary>
    public void AddStreak(
        Vector3 from, Vector3 to, float fromWidth, float toWidth, Color fromColor, Color toColor, in Sight sight,
        float fromTexture = 1f, float toTexture = 0f)
    {
        Vector3 across = Vector3.Cross(to - from, sight.Eye - (from + to) / 2f);
        float length = across.Length();
        if (length < 1e-7f)
        {
            return;
        }

        across /= length * 2f;
        Span<SpriteCorner> quad = Next();
        quad[0] = new SpriteCorner { Place = from - across * fromWidth, TexCoord = new Vector2(0f, fromTexture), Color = fromColor };
        quad[1] = new SpriteCorner { Place = from + across * fromWidth, TexCoord = new Vector2(1f, fromTexture), Color = fromColor };
        quad[2] = new SpriteCorner { Place = to + across * toWidth, TexCoord = new Vector2(1f, toTexture), Color = toColor };
        quad[3] = new SpriteCorner { Place = to - across * toWidth, TexCoord = new Vector2(0f, toTexture), Color = toColor };
    }

    public void Add(Vector3 centre, Vector3 right, Vector3 up, Color color)
    {
        FourBytes bytes = color;
        Span<SpriteCorner> quad = Next();
        quad[0] = new SpriteCorner { Place = centre - right - up, TexCoord = new Vector2(0f, 1f), Color = bytes };
        quad[1] = new SpriteCorner { Place = centre + right - up, TexCoord = new Vector2(1f, 1f), Color = bytes };
        quad[2] = new SpriteCorner { Place = centre + right + up, TexCoord = new Vector2(1f, 0f), Color = bytes };
        quad[3] = new SpriteCorner { Place = centre - right + up, TexCoord = new Vector2(0f, 0f), Color = bytes };
    }

    private Span<SpriteCorner> Next()
    {
        if (quads == MostQuads)
        {
            Flush();
        }

        return corners.AsSpan(quads++ * 4, 4);
    }
}
