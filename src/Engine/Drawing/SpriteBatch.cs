using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>The camera position, axes and lighting that billboards need.</summary>
/// <param name="PixelAngle">The size of a pixel at a distance of one metre.</param>
/// <param name="Area">That of the whole picture there, in square metres.</param>
internal readonly record struct SpriteView(
    Vector3 Eye,
    Vector3 Right,
    Vector3 Up,
    LightSetup Light,
    float PixelAngle,
    float Area
);

[StructLayout(LayoutKind.Sequential)]
internal struct SpriteVertex
{
    public Vector3 Position;
    public Vector2 TexCoord;
    public Byte4 Color;

    /// <summary>
    /// One over the gap to what is behind it at which it is seen in full, and how far in this measure it is off what was struck. Of a mark, how far
    /// off its plane it shows.
    /// </summary>
    public Vector2 Hardness;
}

/// <summary>Batches quads that share a texture into one draw call.</summary>
internal sealed partial class SpriteBatch
{
    private const int MaxQuads = 4096;

    private readonly SpriteVertex[] vertices = new SpriteVertex[MaxQuads * 4];
    private Vector2 cellOffset,
        cellSize = Vector2.One;
    private int quads;

    /// <summary>0 is alpha blending, 1 additive.</summary>
    public float Glow { get; set; }

    /// <summary>Lighting applied to non-additive sprites.</summary>
    public Vector3 Light { get; set; } = Vector3.One;

    /// <summary>Billboards fade where they come near to what is behind them. Nothing else does.</summary>
    public bool IsSoft { get; set; }

    /// <summary>See <see cref="SpriteRenderer.SoftShare"/>.</summary>
    public float SoftShare { get; set; }

    /// <summary>One over that gap, in metres, for what is cut sharply.</summary>
    private const float Sharp = 1e4f;

    private float hardness = Sharp;

    /// <summary>The surface out of which the billboards burst. Seen along it, what is behind them is soon far away, and no help.</summary>
    public Plane? Struck { get; set; }

    /// <summary>How many times the billboards have covered the picture.</summary>
    public float Layers { get; set; }

    /// <summary>Selects the atlas cell for the following quads.</summary>
    public void SetCell((int Across, int Down) cells, int cell)
    {
        cellSize = new Vector2(1f / cells.Across, 1f / cells.Down);
        cellOffset = new Vector2(cell % cells.Across, cell / cells.Across) * cellSize;
    }

    public void AddBillboard(
        Vector3 centre,
        float size,
        float rotation,
        Color color,
        in SpriteView spriteView,
        bool isUpright = false,
        bool isMirrored = false
    )
    {
        float half = size / 2f;
        Vector3 offset = centre - spriteView.Eye;
        if (Vector3.Dot(offset, Vector3.Cross(spriteView.Right, spriteView.Up)) > 0f)
        {
            Layers += MathF.Min(1f, size * size / (offset.LengthSquared() * spriteView.Area));
        }

        (Vector3 right, Vector3 up) = (spriteView.Right, spriteView.Up);
        if (isUpright)
        {
            // What leans a little as seen from the side may point anywhere as seen from above, or a fire would be rows of the same flame.
            const float LeansFromAbove = 7f;
            (right, up) = UprightAxes(offset, spriteView);
            rotation *= 1f + LeansFromAbove * offset.Y * offset.Y / (offset.LengthSquared() + 1e-3f);
        }

        (float sin, float cos) = MathF.SinCos(rotation * MathF.PI / 180f);
        right = isMirrored ? -right : right;
        hardness = IsSoft ? 1f / (size * SoftShare + 1e-3f) : Sharp;
        Add(centre, (right * cos + up * sin) * half, (up * cos - right * sin) * half, color);
        hardness = Sharp;
    }

    /// <summary>As the vertical looks from the eye: from above, its upper end points away from the eye's foot and comes nearer.</summary>
    private static (Vector3 Right, Vector3 Up) UprightAxes(Vector3 offset, in SpriteView spriteView)
    {
        const float Shortest = 0.5f; // A fire is as deep as it is wide.
        var ray = Vector3.Normalize(offset);
        Vector3 across = Vector3.Cross(Vector3.UnitY, ray);
        float upright = across.Length();
        return upright < 0.01f
            ? (spriteView.Right, spriteView.Up * Shortest)
            : (across / upright, Vector3.Cross(ray, across / upright) * MathF.Max(upright, Shortest));
    }

    /// <summary>
    /// Lifted off a rough surface, a thing would be seen somewhere else; moved towards the eye by this share of the way, and smaller by as
    /// much, it looks as if it lay on it.
    /// </summary>
    /// <param name="lift">How far the surface rises above its plane.</param>
    /// <param name="height">The eye's distance from that plane.</param>
    public static float ShareTowardsEye(float lift, float height) => MathF.Min(lift / MathF.Max(height, 0.01f), 0.15f);

    /// <summary>A rectangle that lies on a wall or floor.</summary>
    /// <param name="relief">How far the surface may rise above the place.</param>
    /// <param name="tolerance">Only for the program that draws marks: how far off its plane they show.</param>
    public void AddDecal(
        Vector3 centre,
        Vector3 normal,
        float size,
        float rotation,
        Color color,
        Vector3 eye,
        float relief,
        float? tolerance
    )
    {
        float nearer = ShareTowardsEye(relief, Vector3.Dot(eye - centre, normal));
        centre = Vector3.Lerp(centre, eye, nearer);
        size *= 1f - nearer;
        Vector3 side = MathF.Abs(normal.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY;
        Vector3 right = Vector3.Normalize(Vector3.Cross(side, normal)),
            up = Vector3.Cross(normal, right);
        (float sin, float cos) = MathF.SinCos(rotation * MathF.PI / 180f);
        hardness = tolerance ?? Sharp;
        Add(centre, (right * cos + up * sin) * size / 2f, (up * cos - right * sin) * size / 2f, color);
        hardness = Sharp;
    }

    /// <summary>A ribbon from one point to the other. The texture's height runs along it between the two given places.</summary>
    public void AddStreak(
        Vector3 from,
        Vector3 to,
        float fromWidth,
        float toWidth,
        Color fromColor,
        Color toColor,
        in SpriteView spriteView,
        float fromTexture = 1f,
        float toTexture = 0f
    )
    {
        Vector3 across = Vector3.Cross(to - from, spriteView.Eye - (from + to) / 2f);
        float length = across.Length();
        if (length < 1e-7f)
        {
            return;
        }

        across /= length * 2f;
        AddRibbon(from, to, across * fromWidth, across * toWidth, fromColor, toColor, fromTexture, toTexture);
    }

    /// <summary>A piece of a ribbon that ends along the given vectors, from its middle to its edge: the next piece can join it without a gap.</summary>
    public void AddRibbon(
        Vector3 from,
        Vector3 to,
        Vector3 fromAcross,
        Vector3 toAcross,
        Color fromColor,
        Color toColor,
        float fromTexture,
        float toTexture
    )
    {
        Span<SpriteVertex> quad = Next();
        quad[0] = MakeVertex(from - fromAcross, 0f, fromTexture, Premultiply(fromColor));
        quad[1] = MakeVertex(from + fromAcross, 1f, fromTexture, Premultiply(fromColor));
        quad[2] = MakeVertex(to + toAcross, 1f, toTexture, Premultiply(toColor));
        quad[3] = MakeVertex(to - toAcross, 0f, toTexture, Premultiply(toColor));
    }

    public void Add(Vector3 centre, Vector3 right, Vector3 up, Color color)
    {
        Byte4 premultiplied = Premultiply(color);
        Span<SpriteVertex> quad = Next();
        quad[0] = MakeVertex(centre - right - up, 0f, 1f, premultiplied);
        quad[1] = MakeVertex(centre + right - up, 1f, 1f, premultiplied);
        quad[2] = MakeVertex(centre + right + up, 1f, 0f, premultiplied);
        quad[3] = MakeVertex(centre - right + up, 0f, 0f, premultiplied);
    }

    /// <summary>A patch of shade, for the program that lays it on the ground.</summary>
    /// <param name="towards">The level direction to the eye, and that of the first radius, which is the longer one.</param>
    /// <param name="beyond">How far the quad reaches past its far side, where higher ground is seen in front of it.</param>
    public void AddShade(Vector3 centre, Vector2 towards, Vector2 radii, float beyond, float darkness)
    {
        Vector2 aside = new(-towards.Y, towards.X);
        Span<SpriteVertex> quad = Next();
        for (int i = 0; i < 4; i++)
        {
            Vector2 corner = aside * (i is 1 or 2 ? radii.Y : -radii.Y) + towards * (i < 2 ? -radii.X - beyond : radii.X);
            quad[i] = new SpriteVertex
            {
                Position = centre + new Vector3(corner.X, 0f, corner.Y),
                TexCoord = towards / radii.X,
                Color = Byte4.Of(radii.Y / radii.X, 0f, 0f, darkness),
                Hardness = new Vector2(centre.X, centre.Z),
            };
        }
    }

    /// <summary>Any four corners in turn, with the middle of the atlas cell on them: its border is see-through.</summary>
    public void AddFace(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color)
    {
        const float Border = 0.12f;
        Byte4 premultiplied = Premultiply(color);
        Span<SpriteVertex> quad = Next();
        quad[0] = MakeVertex(a, Border, 1f - Border, premultiplied);
        quad[1] = MakeVertex(b, 1f - Border, 1f - Border, premultiplied);
        quad[2] = MakeVertex(c, 1f - Border, Border, premultiplied);
        quad[3] = MakeVertex(d, Border, Border, premultiplied);
    }

    private SpriteVertex MakeVertex(Vector3 position, float u, float v, Byte4 premultiplied) =>
        new()
        {
            Position = position,
            TexCoord = cellOffset + new Vector2(u, v) * cellSize,
            Color = premultiplied,
            Hardness = new Vector2(hardness, Struck is { } struck ? Plane.DotCoordinate(struck, position) * hardness : Sharp),
        };

    /// <summary>Premultiplied alpha, so that additive and alpha-blended sprites share one blend mode.</summary>
    private Byte4 Premultiply(Color color)
    {
        float alpha = Math.Clamp(color.A, 0f, 1f);
        Vector3 lit = color.Rgb * Vector3.Lerp(Light, Vector3.One, Glow) * alpha;
        return Byte4.Of(lit.X, lit.Y, lit.Z, alpha * (1f - Glow));
    }

    private Span<SpriteVertex> Next()
    {
        if (quads == MaxQuads)
        {
            Flush();
        }

        return vertices.AsSpan(quads++ * 4, 4);
    }
}
