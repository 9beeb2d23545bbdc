using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Characters;

/// <summary>
/// Paints what is projected onto a head from the front. Unlike vertex colours, a texture keeps eyes and lips through every
/// LOD, and its mipmaps keep them steady at a distance. Units are millimetres from the head's centre, y up.
/// </summary>
public sealed class FaceCanvas
{
    /// <summary>The side of the painted square.</summary>
    public const float Metres = Millimetres / 1000;

    private const float Millimetres = 280;

    private readonly SKCanvas canvas;

    private FaceCanvas(SKCanvas canvas) => this.canvas = canvas;

    /// <param name="half">Paints the half at positive x; it is called again, mirrored, with a side of -1.</param>
    public static Texture Paint(Action<FaceCanvas, float> half) =>
        new(() =>
        {
            const int pixels = 384;
            using var bitmap = new SKBitmap(new SKImageInfo(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear();
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                canvas.SetMatrix(SKMatrix.CreateScaleTranslation(side * pixels / Millimetres, -pixels / Millimetres, pixels / 2f, pixels / 2f));
                half(new FaceCanvas(canvas), side);
            }

            return new TextureData(pixels, pixels, bitmap.GetPixelSpan().ToArray());
        })
        {
            HasMipmaps = true,
        };

    /// <summary>Puts a painted face on a material for the shared skeleton's head.</summary>
    public static Material Apply(Material material, Texture face, float scale = 1, float drop = 0) =>
        material.WithFace(face, HeadShapes.At(0, -drop, 0.02f), Metres * scale);

    /// <param name="argb">Opacity in the highest byte.</param>
    public void Spot(float x, float y, float radiusX, float radiusY, uint argb, float blur = 0)
    {
        using SKPaint paint = Brush(argb, blur);
        canvas.DrawOval(x, y, radiusX, radiusY, paint);
    }

    /// <param name="path">SVG path data.</param>
    public void Fill(string path, uint argb, float blur = 0) => Stroke(path, 0, argb, blur);

    public void Stroke(string path, float width, uint argb, float blur = 0)
    {
        using SKPaint paint = Brush(argb, blur);
        (paint.IsStroke, paint.StrokeWidth, paint.StrokeCap) = (width > 0, width, SKStrokeCap.Round);
        using SKPath shape = SKPath.ParseSvgPathData(path);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Paints only inside a path.</summary>
    public void Within(string path, Action paint)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        paint();
        canvas.Restore();
    }

    private static SKPaint Brush(uint argb, float blur) =>
        new()
        {
            IsAntialias = true,
            Color = new SKColor(argb),
            MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null,
        };
}
