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

    private const int HoleSize = 128;

    /// <summary>What takes long is painted ahead.</summary>
    private static readonly (string Name, Func<byte[]> Paint)[] liquids =
    [
        .. Enumerable.Range(0, Spit.Kinds).Select(kind => (SplashOf(kind), (Func<byte[]>)(() => Spit.Splash(kind)))),
        (Run, Spit.Run),
    ];
    private static readonly (string Name, Func<byte[]> Paint) hole = ("hole", () => ParticleAtlas.Paint(ParticleAtlas.IronHole, HoleSize));

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            new("bar", 48, 5, DrawBar),
            new("arrow", 34, 34, DrawArrow),
            new("hole", 46, 46, DrawHole),
            new("claws", 320, 320, (canvas, room, _) => Wounds.Draw(canvas, room, Wounds.Claws)),
            new("bite", 320, 320, (canvas, room, _) => Wounds.Draw(canvas, room, Wounds.Bite)),
            new("blow", 320, 320, (canvas, room, _) => Wounds.Draw(canvas, room, Wounds.Blow)),
            .. liquids.Select(Liquid),
        ];

    public static void Prepare()
    {
        foreach ((string name, Func<byte[]> paint) in liquids.Append(hole))
        {
            RecipeCache.Ensure(KeyOf(name), paint);
        }
    }

    public static string SplashOf(int kind) => $"splash.{kind}";

    /// <summary>Pools hold dozens ready, each of another size. What runs down the eyes is never sharp, so one drawing serves all.</summary>
    private static SpriteRecipe Liquid((string Name, Func<byte[]> Paint) liquid) =>
        new(liquid.Name, Spit.Size, Spit.Size, (canvas, room, _) => DrawPainted(canvas, room, Spit.Size, liquid)) { Stretches = true };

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
    private static void DrawHole(SKCanvas canvas, SKRect room, float unit) => DrawPainted(canvas, room, HoleSize, hole);

    private static void DrawPainted(SKCanvas canvas, SKRect room, int size, (string Name, Func<byte[]> Paint) painted)
    {
        using var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        RecipeCache.Get(KeyOf(painted.Name), painted.Paint).CopyTo(picture.GetPixelSpan());
        canvas.DrawBitmap(picture, room, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private static string KeyOf(string name) => $"mark-{name}";
}
