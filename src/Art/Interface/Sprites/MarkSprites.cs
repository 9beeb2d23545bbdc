using SableFen.Art.Effects;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>What a battle marks on the screen: bars, arrows, claws, holes, spit. White unless they have a colour of their own.</summary>
public static class MarkSprites
{
    public const string Atlas = "Marks",
        Run = "run";

    /// <summary>Each is painted once, as large as the largest splash on a usual screen.</summary>
    private const int PaintedSize = 512;

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            new("bar", 48, 5, DrawBar),
            new("arrow", 34, 34, DrawArrow),
            new("hole", 46, 46, DrawHole),
            new("claws", 320, 320, (canvas, room, _) => Wounds.Draw(canvas, room, Wounds.Claws)),
            new("bite", 320, 320, (canvas, room, _) => Wounds.Draw(canvas, room, Wounds.Bite)),
            new("blow", 320, 320, (canvas, room, _) => Wounds.Draw(canvas, room, Wounds.Blow)),
            Splash("splash.0", ParticleAtlas.Pool),
            Splash("splash.1", ParticleAtlas.Pool + 1),
            Splash("splash.2", ParticleAtlas.Acid),
            new(Run, 256, 256, DrawRun) { Stretches = true },
        ];

    /// <summary>Makes sure that what takes long is painted.</summary>
    public static void Prepare()
    {
        foreach (int cell in new[] { ParticleAtlas.IronHole, ParticleAtlas.Pool, ParticleAtlas.Pool + 1, ParticleAtlas.Acid })
        {
            RecipeCache.Ensure(NameOf(cell), Painted(cell));
        }
    }

    /// <summary>Pools hold dozens ready, each of another size. What runs down the eyes is never sharp, so one drawing serves all.</summary>
    private static SpriteRecipe Splash(string name, int cell) => new(name, 256, 256, (canvas, room, _) => DrawCell(canvas, room, cell)) { Stretches = true };

    /// <summary>What a drop leaves as it runs down: a film that thins upwards, and a bead at its lower end.</summary>
    private static void DrawRun(SKCanvas canvas, SKRect room, float unit)
    {
        canvas.Save();
        canvas.Translate(room.Left, room.Top);
        canvas.Scale(room.Width / 100f, room.Height / 100f);
        using SKPath path = SKPath.ParseSvgPathData("M36 0C40 30 34 58 22 76C6 90 18 100 50 100C82 100 94 90 78 76C66 58 60 30 64 0Z")!;
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0f, 0f),
            new SKPoint(0f, 100f),
            [new SKColor(150, 150, 150, 0), new SKColor(150, 150, 150, 170), new SKColor(205, 205, 205)],
            [0f, 0.4f, 1f],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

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
    private static void DrawHole(SKCanvas canvas, SKRect room, float unit) => DrawCell(canvas, room, ParticleAtlas.IronHole);

    private static void DrawCell(SKCanvas canvas, SKRect room, int cell)
    {
        using var picture = new SKBitmap(new SKImageInfo(PaintedSize, PaintedSize, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        RecipeCache.Get(NameOf(cell), Painted(cell)).CopyTo(picture.GetPixelSpan());
        canvas.DrawBitmap(picture, room, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private static string NameOf(int cell) => $"mark-{cell}";

    private static Func<byte[]> Painted(int cell) => () => ParticleAtlas.Paint(cell, PaintedSize);
}
