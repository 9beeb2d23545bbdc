using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>
/// Large words as sprayed through a stencil: every letter has a bridge cut into it, and the paint is worn.
/// For the game's title, the alerts of a battle and its end only.
/// </summary>
public sealed class StencilTitle(string text, SKColor colour) : IPainting
{
    /// <summary>Capitals of this part of the em reach from the lower to the upper edge.</summary>
    private const float EmPerHeight = 0.94f / 0.727f;
    private const float LetterGap = 0.03f;
    private const float BridgeWidth = 0.045f;

    /// <summary>Half of it stands outside the letters. A part of the capitals' height.</summary>
    private const float RimWidth = 0.12f;

    /// <summary>Room above the capitals, and as much below them, as a part of their height.</summary>
    private const float AccentRoom = 0.42f;

    /// <summary>Where the bridge stands in a letter, as a part of its width. Others have none.</summary>
    private static readonly Dictionary<char, float> Bridges = new()
    {
        ['A'] = 0.5f,
        ['B'] = 0.40f,
        ['C'] = 0.55f,
        ['D'] = 0.40f,
        ['E'] = 0.42f,
        ['F'] = 0.42f,
        ['G'] = 0.5f,
        ['M'] = 0.5f,
        ['O'] = 0.5f,
        ['P'] = 0.42f,
        ['Q'] = 0.5f,
        ['R'] = 0.42f,
        ['S'] = 0.5f,
        ['U'] = 0.5f,
    };

    /// <summary>Chosen at once: painting may happen beside the game, where its language is not known.</summary>
    private readonly (string Sign, SKTypeface Face)[] letters =
    [
        .. Fonts.Capitals(text).EnumerateRunes().Select(sign => (sign.ToString(), Fonts.ForCharacter(sign.Value, FontWeight.Bold))),
    ];

    /// <summary>Words that had to get smaller stand in the middle of the picture, not at its left.</summary>
    public bool IsCentred { get; init; }

    /// <summary>A dark rim around each letter, for words over a scene that may have their own colour.</summary>
    public bool HasRim { get; init; }

    /// <summary>The picture's place, for capitals that fill this one: accents stand above it and hang below it.</summary>
    public static Area Around(Area capitals) => capitals.Inset(0f, -AccentRoom * capitals.Height);

    /// <summary>The picture's place for these words. They get smaller where their accents would reach the lines above and below.</summary>
    public Area In(Area place)
    {
        const float Gap = 7f;
        return Around(place.Centre(place.Width, Math.Min(place.Height, HeightWithin(place.Height + 2f * Gap))));
    }

    /// <summary>How high capitals may be where nothing, not even an accent, may stand out of this height.</summary>
    public float HeightWithin(float room)
    {
        const float Capitals = 100f;
        using SKPath words = CutLetters(Capitals);
        float above = -words.TightBounds.Top,
            below = words.TightBounds.Bottom - Capitals;
        return room / (1f + 2f * Math.Max(0f, Math.Max(above, below)) / Capitals + (HasRim ? RimWidth : 0f));
    }

    /// <summary>How wide the words are at a height of the capitals, in the same unit.</summary>
    public float WidthAt(float height) => letters.Sum(letter => Advance(letter.Sign, letter.Face, height * EmPerHeight)) + (HasRim ? RimWidth * height : 0f);

    public Texture At(int width, int height) =>
        new(() =>
        {
            using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
            bitmap.Erase(SKColors.Transparent);
            using (var canvas = new SKCanvas(bitmap))
            {
                Paint(canvas, new SKSize(width, height));
            }

            return new TextureData(width, height, bitmap.GetPixelSpan().ToArray());
        });

    /// <summary>Capitals of one height in the middle of the picture, whatever stands on them; long words get lower.</summary>
    public void Paint(SKCanvas canvas, SKSize size)
    {
        float height = size.Height / (1f + 2f * AccentRoom),
            width = WidthAt(height),
            fit = MathF.Min(1f, size.Width / MathF.Max(1f, width));
        using SKPath words = CutLetters(height);
        canvas.Save();
        canvas.Translate(IsCentred ? (size.Width - width * fit) / 2f : 0f, (size.Height - height * fit) / 2f);
        canvas.Scale(fit);
        if (HasRim)
        {
            canvas.Translate(RimWidth * height / 2f, 0f);
            using SKPath rim = Thicken(words, height * RimWidth, SKStrokeJoin.Round);
            Brush.Fill(canvas, rim, Palette.Ink);
        }

        canvas.SaveLayer();
        Brush.Fill(canvas, words, colour);
        WearPaint(canvas, words.Bounds);
        canvas.Restore();
        canvas.Restore();
    }

    private SKPath CutLetters(float height)
    {
        float emSize = height * EmPerHeight,
            x = 0f;
        using var all = new SKPathBuilder();
        foreach ((string sign, SKTypeface face) in letters)
        {
            using var font = new SKFont(face, emSize);
            using var outline = font.GetTextPath(sign, new SKPoint(x, height * 0.97f));
            using var thick = Thicken(outline, emSize * 0.022f);
            using var cut = CutBridge(thick, sign[0], emSize);
            all.AddPath(cut);
            x += Advance(sign, face, emSize);
        }

        return all.Detach();
    }

    /// <summary>Marks above and below a letter take no room.</summary>
    private static float Advance(string sign, SKTypeface face, float emSize)
    {
        using var font = new SKFont(face, emSize);
        float width = font.MeasureText(sign);
        return width > 0f ? width + emSize * LetterGap : 0f;
    }

    private static SKPath Thicken(SKPath outline, float by, SKStrokeJoin corners = SKStrokeJoin.Miter)
    {
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = by,
            StrokeJoin = corners,
        };
        using var thick = new SKPathBuilder();
        pen.GetFillPath(outline, thick);
        return thick.Detach();
    }

    private static SKPath CutBridge(SKPath letter, char name, float emSize)
    {
        if (!Bridges.TryGetValue(name, out var place))
        {
            return new SKPath(letter);
        }

        var bounds = letter.TightBounds;
        using var bar = new SKPathBuilder();
        bar.AddRect(SKRect.Create(bounds.Left + bounds.Width * place, bounds.Top - 2, emSize * BridgeWidth, bounds.Height + 4));
        using var bridge = bar.Detach();
        return letter.Op(bridge, SKPathOp.Difference);
    }

    private static void WearPaint(SKCanvas canvas, SKRect bounds)
    {
        var random = new Random(17);
        using var eraser = new SKPaint { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
        for (var i = 0; i < bounds.Width * 1.2f; i++)
        {
            eraser.Color = SKColors.Black.WithAlpha((byte)random.Next(60, 220));
            var size = 0.3f + random.NextSingle() * random.NextSingle() * bounds.Height * 0.022f;
            var x = bounds.Left + random.NextSingle() * bounds.Width;
            var y = bounds.Bottom - random.NextSingle() * random.NextSingle() * bounds.Height;
            canvas.DrawOval(x, y, size * 1.7f, size, eraser);
        }
    }
}
