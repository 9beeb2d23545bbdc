using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>Where one looks from and what the picture's directions are in the world.</summary>
internal readonly record struct Sight(Vector3 Eye, Vector3 Right, Vector3 Up, LightSetup Light);

[StructLayout(LayoutKind.Sequential)]
internal struct SpriteCorner
{
    public Vector3 Place;
    public Vector2 TexCoord;
    public FourBytes Color;
    public float Floor;
}

/// <summary>Collects flat rectangles that share a texture, so that thousands are drawn in one go.</summary>
internal sealed partial class SpriteBatch
{
    private const int MostQuads = 4096;

    private readonly SpriteCorner[] corners = new SpriteCorner[MostQuads * 4];
    private Vector2 cellPlace, cellSize = Vector2.One;
    private int quads;

    /// <summary>0 covers what is behind, 1 adds its light to it.</summary>
    public float Glow { get; set; }

    /// <summary>The light that falls on what does not glow.</summary>
    public Vector3 Light { get; set; } = Vector3.One;

    /// <summary>Height at which everything softly sinks into the ground.</summary>
    public float Floor { get; set; } = NoFloor;

    public const float NoFloor = -1e4f;

    /// <summary>Which picture of a texture the next rectangles show.</summary>
    public void Show((int Across, int Down) cells, int cell)
    {
        cellSize = new Vector2(1f / cells.Across, 1f / cells.Down);
        cellPlace = new Vector2(cell % cells.Across, cell / cells.Across) * cellSize;
    }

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
        quad[0] = Corner(from - across * fromWidth, 0f, fromTexture, Ink(fromColor));
        quad[1] = Corner(from + across * fromWidth, 1f, fromTexture, Ink(fromColor));
        quad[2] = Corner(to + across * toWidth, 1f, toTexture, Ink(toColor));
        quad[3] = Corner(to - across * toWidth, 0f, toTexture, Ink(toColor));
    }

    public void Add(Vector3 centre, Vector3 right, Vector3 up, Color color)
    {
        FourBytes ink = Ink(color);
        Span<SpriteCorner> quad = Next();
        quad[0] = Corner(centre - right - up, 0f, 1f, ink);
        quad[1] = Corner(centre + right - up, 1f, 1f, ink);
        quad[2] = Corner(centre + right + up, 1f, 0f, ink);
        quad[3] = Corner(centre - right + up, 0f, 0f, ink);
    }

    private SpriteCorner Corner(Vector3 place, float u, float v, FourBytes ink) =>
        new() { Place = place, TexCoord = cellPlace + new Vector2(u, v) * cellSize, Color = ink, Floor = Floor };

    /// <summary>The colour comes multiplied with its opacity. What glows covers nothing, so both kinds are blended alike.</summary>
    private FourBytes Ink(Color color)
    {
        float alpha = Math.Clamp(color.A, 0f, 1f);
        Vector3 lit = color.Rgb * Vector3.Lerp(Light, Vector3.One, Glow) * alpha;
        return FourBytes.Of(lit.X, lit.Y, lit.Z, alpha * (1f - Glow));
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
