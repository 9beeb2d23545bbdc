using SableFen.Art.Effects;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>What a battle marks on the screen: bars, arrows, claws, holes, spit. White unless they have a colour of their own.</summary>
public static class MarkSprites
{
    public const string Atlas = "Marks",
        Run = "run";

    public const int Splashes = Spit.Kinds;

    private const string HoleName = "mark-hole";
    private const int HoleSize = 128;

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            new("bar", 48, 5, DrawBar),
            new("arrow", 34, 34, DrawArrow),
            new("hole", 46, 46, DrawHole),
            new("claws", 320, 320, (canvas, room, _) => Wounds.Draw(canvas, room, Wounds.Claws)),
            new("bite", 320, 320, (canvas, room, _) => Wounds.Draw(canvas, room, Wounds.Bite)),
            new("blow", 320, 320, (canvas, room, _) => Wounds.Draw(canvas, room, Wounds.Blow)),
            .. Enumerable.Range(0, Spit.Kinds).Select(kind => Liquid(SplashOf(kind), () => Spit.Splash(kind))),
            Liquid(Run, Spit.Run),
        ];

    /// <summary>Makes sure that what takes long is painted.</summary>
    public static void Prepare() => RecipeCache.Ensure(HoleName, PaintHole);

    public static string SplashOf(int kind) => $"splash.{kind}";

    /// <summary>Pools hold dozens ready, each of another size. What runs down the eyes is never sharp, so one drawing serves all.</summary>
    private static SpriteRecipe Liquid(string name, Func<byte[]> paint) =>
        new(name, Spit.Size, Spit.Size, (canvas, room, _) => DrawPixels(canvas, room, Spit.Size, paint())) { Stretches = true };

    /// <summary>Lit from above, so that a thin bar does not look like paper.</summary>
    private static void DrawBar(SKCanvas canvas, SKRect room, float unit)
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, room.Top),
            new SKPoint(0, room.Bottom),
            [SKColors.White, new SKColor(164, 164, 164)],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(room, paint);
    }

    /// <summary>Head and shaft: small as it is, nobody takes its side for its tip.</summary>
    private static void DrawArrow(SKCanvas canvas, SKRect room, float unit)
    {
        canvas.Save();
        canvas.Translate(room.MidX, room.MidY);
        canvas.Scale(room.Width / 34f);
        using SKPath path = SKPath.ParseSvgPathData("M0 -15L11 -1L4 -1L3 14L-3 14L-4 -1L-11 -1Z")!;
        using var rim = new SKPaint
        {
            Color = new SKColor(0, 0, 0, 170),
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 3f,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(path, rim);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

    /// <summary>Cracked plate round a black hole.</summary>
    private static void DrawHole(SKCanvas canvas, SKRect room, float unit) => DrawPixels(canvas, room, HoleSize, RecipeCache.Get(HoleName, PaintHole));

    private static void DrawPixels(SKCanvas canvas, SKRect room, int size, byte[] pixels)
    {
        using var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        pixels.CopyTo(picture.GetPixelSpan());
        canvas.DrawBitmap(picture, room, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private static byte[] PaintHole() => ParticleAtlas.Paint(ParticleAtlas.IronHole, HoleSize);
}
