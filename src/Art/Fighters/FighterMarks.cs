/*
 * Draws the duel's marks in white with Skia and puts two of them into the scene; the running man
 * is only offered as a texture. Focus and Unfocus go through Lay, which hangs a flat ring under
 * the given object, with one shared mesh and a material for each tint. Heal hangs a particle
 * system there that uses the cross. Static members are set in the order of the text, so Ring has
 * to stand above the materials that read it.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Fighters;

/// <summary>What a duel marks in the place itself: covers that can be reached, the one in view, and healing.</summary>
public static class FighterMarks
{
    /// <summary>
    /// Side of each texture. The drawings use a grid of 48 units, scaled by 256 / 48, about 5.33,
    /// so this number can change without touching them.
    /// </summary>
    private const int Pixels = 256;

    /// <summary>A running man in a ring, white.</summary>
    public static Texture RunIcon { get; } =
        Paint(canvas =>
        {
            canvas.Scale(Pixels / 48f);
            using var ring = Line(2.4f, 235);
            using var dark = new SKPaint { Color = new SKColor(8, 20, 24, 150), IsAntialias = true };
            // The dark disc goes first, or it would dim the ring and the man.
            canvas.DrawCircle(24, 24, 21, dark);
            canvas.DrawCircle(24, 24, 21, ring);
            using var solid = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.DrawCircle(28.4f, 11.6f, 3.5f, solid);
            using var limbs = Line(4.2f, 255);
            using SKPath body = SKPath.ParseSvgPathData(
                "M26 17.5L22 26.5M26 17.5L19 17.5L15 22.5M26 18L30 22.5L35 21.5M22 26.5L28.5 30L27 38.5M22 26.5L19 33L11.5 33.5"
            )!;
            canvas.DrawPath(body, limbs);
        });

    private static Texture Ring { get; } =
        Paint(canvas =>
        {
            canvas.Scale(Pixels / 48f);
            canvas.Translate(24, 24);
            using var bold = Line(2.6f, 255);
            using var fine = Line(1.5f, 255);
            using var soft = Line(4f, 60);
            canvas.DrawCircle(0, 0, 20, soft);
            // Draws one quarter and turns the canvas by 90 degrees, four times. The arc runs from
            // 22 to 68 degrees, which leaves gaps of 44 round the axes; the small tip sits in such
            // a gap and points inwards.
            for (int quarter = 0; quarter < 4; quarter++)
            {
                canvas.DrawArc(new SKRect(-20, -20, 20, 20), 22, 46, false, bold);
                using SKPath tip = SKPath.ParseSvgPathData("M-2.6 -15.5L0 -12L2.6 -15.5")!;
                canvas.DrawPath(tip, fine);
                canvas.RotateDegrees(90);
            }
        });

    private static Texture Cross { get; } =
        Paint(canvas =>
        {
            canvas.Scale(Pixels / 48f);
            // Painted before the solid cross, so only its blurred rim shows. The cross spans 9 to
            // 39 of 48 units, which leaves 9 on each side for the glow to fade.
            using var glow = new SKPaint
            {
                Color = new SKColor(255, 255, 255, 110),
                MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3),
                IsAntialias = true,
            };
            using var solid = new SKPaint { Color = SKColors.White, IsAntialias = true };
            using SKPath cross = SKPath.ParseSvgPathData("M19 9H29V19H39V29H29V39H19V29H9V19H19Z")!;
            canvas.DrawPath(cross, glow);
            canvas.DrawPath(cross, solid);
        });

    private static readonly Mesh ground = new(MakeGround);

    /// <summary>
    /// Marked reads Ring at once, so these must stay below it; above it they would get a null
    /// texture.
    /// </summary>
    private static readonly Material focus = Marked(new Color(1f, 0.72f, 0.26f)),
        unfocus = Marked(new Color(0.62f, 0.82f, 0.86f, 0.55f));

    /// <summary>Round the cover that the player looks at.</summary>
    public static void Focus(SceneObject parent) => Lay(parent, focus, 1.9f);

    /// <summary>Round each cover that could be reached.</summary>
    public static void Unfocus(SceneObject parent) => Lay(parent, unfocus, 1.35f);

    /// <summary>Crosses that rise round a fighter while he heals.</summary>
    public static void Heal(SceneObject parent)
    {
        new SceneObject("Crosses", parent) { Layer = parent.Layer, LocalPosition = new Vector3(0, 0.5f, 0) }.Add<ParticleSystem>(rising =>
        {
            (rising.Texture, rising.IsAdditive) = (Cross, false);
            (rising.Loops, rising.PlaysOnEnable, rising.Rate) = (true, true, 18f);
            // Crosses start at rest anywhere in this box and only the acceleration lifts them:
            // about 0.39 in a life of 0.7 seconds and 0.97 in one of 1.1.
            rising.Box = new Vector3(0.9f, 0.7f, 0.9f);
            (rising.StartLife, rising.StartSize, rising.StartSpeed) = ((0.7f, 1.1f), (0.09f, 0.17f), 0f);
            (rising.StartRotation, rising.Acceleration) = (0f, new Vector3(0, 1.6f, 0));
            // Opacity is 0 at both ends, so they neither pop up nor vanish suddenly.
            rising.Colors =
            [
                new Color(0.45f, 1f, 0.55f, 0f),
                new Color(0.45f, 1f, 0.55f, 0.95f),
                new Color(0.6f, 1f, 0.7f, 0.8f),
                new Color(0.7f, 1f, 0.8f, 0f),
            ];
        });
    }

    /// <summary>
    /// The size is the side of the quad, not the ring's width: at 1.9 the ring has a radius of 1.9
    /// * 20 / 48, about 0.79. Each call adds another child.
    /// </summary>
    private static void Lay(SceneObject parent, Material material, float size)
    {
        var mark = new SceneObject("Ring", parent)
        {
            Layer = parent.Layer,
            LocalPosition = new Vector3(0, 0.04f, 0),
            LocalScale = new Vector3(size, 1, size),
        };
        mark.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material, renderer.CastsShadow) = (ground, material, false));
    }

    private static Material Marked(Color tint) =>
        new(ShaderKind.Unlit)
        {
            Texture = Ring,
            Tint = tint,
            IsTransparent = true,
            IsTwoSided = true,
        };

    /// <summary>
    /// A unit square in the XZ plane, centred on its origin, so that Lay can scale it evenly about
    /// the parent.
    /// </summary>
    private static MeshData MakeGround()
    {
        var mesh = new MeshData();
        foreach ((float u, float v) in ((float, float)[])[(0, 0), (0, 1), (1, 1), (1, 0)])
        {
            mesh.Vertices.Add(
                new Vertex
                {
                    Position = new Vector3(u - 0.5f, 0, v - 0.5f),
                    Normal = Vector3.UnitY,
                    Tint = Color.White,
                    TexCoord = new Vector2(u, v),
                }
            );
        }

        mesh.AddQuad(0, 1, 2, 3);
        return mesh;
    }

    /// <summary>
    /// The drawing is wrapped in a function that Texture receives, so the canvas exists only while
    /// that runs.
    /// </summary>
    private static Texture Paint(Action<SKCanvas> draw) =>
        new(() =>
        {
            using var bitmap = new SKBitmap(new SKImageInfo(Pixels, Pixels, SKColorType.Rgba8888, SKAlphaType.Premul));
            // The inner block disposes the canvas before the pixels are read.
            using (var canvas = new SKCanvas(bitmap))
            {
                canvas.Clear();
                draw(canvas);
            }

            // Meshes blend by opacity alone, so the colours must not be multiplied by it.
            return new TextureData(Pixels, Pixels, [.. bitmap.Pixels.SelectMany(pixel => new[] { pixel.Red, pixel.Green, pixel.Blue, pixel.Alpha })]);
        })
        {
            HasMipmaps = true,
        };

    /// <summary>
    /// The caller owns the paint and disposes it. The width is in units of the 48 grid when the
    /// canvas is scaled.
    /// </summary>
    private static SKPaint Line(float width, byte opacity) =>
        new()
        {
            Color = SKColors.White.WithAlpha(opacity),
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
}
