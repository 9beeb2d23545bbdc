/*
 * Makes the store's sprites for the interface atlas. Most go through Scene, which paints a pen
 * picture and then scatters glints over it. Supplies are composed on the canvas instead, from
 * finished item icons with a crate in front, and card grounds are painted with shaders alone.
 * Piles of currency come from HoardPen, which adds its parts to the pen it is given. All is an
 * iterator, so recipes are made as they are asked for, and the drawing waits until a recipe is
 * run.
 */
using SableFen.Engine;
using SkiaSharp;
using static SableFen.Art.Interface.HoardPen;

namespace SableFen.Art.Interface;

/// <summary>The store's pictures: "pack.gold.1" to "pack.medal.6", supplies, the piggy bank, and the grounds and seals of cards.</summary>
public static class PackSprites
{
    /// <summary>
    /// The size of a store picture; DrawGlints also measures its scale against this height.
    /// </summary>
    private const float Width = 240f,
        Height = 180f;

    private static readonly IconPaint pig = new(SKColor.Parse("E8A08E"), SKColor.Parse("FFD5C6"), SKColor.Parse("B4675A"));

    /// <summary>A card's ground is "bg1.gold" (narrow) or "bg2.gold" (wide).</summary>
    private static readonly (string Name, string Glow, string Deep)[] grounds =
    [
        ("gold", "C98A2B", "33230E"),
        ("cash", "5E9B57", "14281A"),
        ("medal", "4C86A8", "12222E"),
        ("supply", "8C9455", "22261A"),
        ("boost", "4F9587", "112724"),
        ("offer", "C4523C", "31130E"),
        ("rare", "8E62B8", "20142E"),
    ];

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All()
    {
        foreach (string currency in (string[])["gold", "cash", "medal"])
        {
            foreach (int size in Enumerable.Range(1, 6))
            {
                // The bigger the hoard, the more it sparkles: size 1 has two glints, size 6 has
                // seven.
                yield return Scene($"pack.{currency}.{size}", pen => new HoardPen(pen, currency).Hoard(size), glints: size + 1);
            }

            foreach (int rows in Enumerable.Range(1, 4))
            {
                yield return Scene($"pack.{currency}.daily{rows}", pen => new HoardPen(pen, currency).Daily(rows), glints: rows);
            }
        }

        foreach (int size in Enumerable.Range(1, 3))
        {
            // Not a Scene, because item icons are painted by pens of their own and need the canvas
            // itself.
            yield return new($"pack.grenade.{size}", Width, Height, (canvas, room, _) => DrawSupplies(canvas, room, "grenade", size));
            yield return new($"pack.aidKit.{size}", Width, Height, (canvas, room, _) => DrawSupplies(canvas, room, "aidKit", size));
        }

        yield return Scene("pack.piggy", pen => Pig(pen, false), glints: 0);
        yield return Scene("pack.piggy.full", pen => Pig(pen, true), glints: 5);
        yield return Scene("pack.noAds", NoAds, glints: 0);
        yield return Scene("pack.coin", pen => new HoardPen(pen, "gold").Coins(0, 20, 1), glints: 0);
        // The same pig again, under the name by which Symbols looks it up.
        yield return Scene(Symbols.SpriteName("piggy"), pen => Pig(pen, false), glints: 0);
        // A seal replaces the size Scene has set. Inside the braces Width and Height are the
        // recipe's properties, not the constants above.
        yield return Scene("seal.best", pen => Seal(pen, IconPaint.Blood), glints: 0) with
        {
            Width = 60f,
            Height = 60f,
        };
        yield return Scene("seal.popular", pen => Seal(pen, IconPaint.Sea), glints: 0) with
        {
            Width = 60f,
            Height = 60f,
        };
        // Both widths share one drawing method and one pair of colours, so a new row adds two
        // sprites.
        foreach ((string name, string glow, string deep) in grounds)
        {
            yield return new($"bg1.{name}", 284f, 388f, (canvas, room, scale) => DrawGround(canvas, room, scale, glow, deep));
            yield return new($"bg2.{name}", 584f, 388f, (canvas, room, scale) => DrawGround(canvas, room, scale, glow, deep));
        }
    }

    private static SpriteRecipe Scene(string name, Action<IconPen> draw, int glints) => new(name, Width, Height, (canvas, room, _) =>
        {
            // The picture goes first, or it would cover the glints.
            Draw(canvas, room, draw);
            DrawGlints(canvas, room, glints);
        });

    private static void Draw(SKCanvas canvas, SKRect room, Action<IconPen> draw)
    {
        var pen = new IconPen { ContourWidth = 8, LineWidth = 2.2f };
        draw(pen);
        pen.Draw(canvas, room);
    }

    private static void DrawGlints(SKCanvas canvas, SKRect room, int count)
    {
        using var paint = new SKPaint { Color = SKColor.Parse("FFFBE6"), IsAntialias = true };
        using SKPath star = SKPath.ParseSvgPathData("M0 -9Q1 -1 9 0Q1 1 0 9Q-1 1 -9 0Q-1 -1 0 -9Z");
        for (int i = 0; i < count; i++)
        {
            // Each glint is placed from the room's own origin; without save and restore the
            // offsets and scales would pile up.
            canvas.Save();
            // The remainders scatter the glints without chance: the first lies at 0.70 across and
            // 0.34 down, the second at 0.36 and 0.63. They stay within 0.15 to 0.87 across and
            // 0.14 to 0.64 down, and a higher count only adds to those already there.
            canvas.Translate(room.Left + room.Width * (0.15f + (0.55f + i * 0.38f) % 0.72f), room.Top + room.Height * (0.14f + (0.2f + i * 0.29f) % 0.5f));
            canvas.Scale(room.Height / Height * (1.2f - i % 3 * 0.3f));
            // Sizes go round in threes: 1.2, 0.9, 0.6.
            canvas.DrawPath(star, paint);
            canvas.Restore();
        }
    }

    /// <summary>Three loose ones, a box of them, a crate of them.</summary>
    private static void DrawSupplies(SKCanvas canvas, SKRect room, string item, int size)
    {
        (float X, float Y, float Size)[] places = size switch
        {
            1 => [(0.27f, 0.58f, 0.56f), (0.73f, 0.58f, 0.56f), (0.5f, 0.56f, 0.8f)],
            2 => [(0.5f, 0.3f, 0.54f), (0.3f, 0.42f, 0.52f), (0.7f, 0.42f, 0.52f)],
            _ => [(0.36f, 0.24f, 0.46f), (0.64f, 0.24f, 0.46f), (0.2f, 0.4f, 0.46f), (0.8f, 0.4f, 0.46f), (0.5f, 0.4f, 0.5f)],
        };
        // Places are the icons' centres, as shares of the room. Later ones cover earlier ones, so
        // the large middle one of size 1 stands in front.
        foreach ((float x, float y, float part) in places)
        {
            // Both sides come from the height, which keeps the icon square: 0.8 of 180 is 144.
            float side = room.Height * part;
            Icons.Draw(item, canvas, SKRect.Create(room.Left + room.Width * x - side / 2f, room.Top + room.Height * y - side / 2f, side, side));
        }

        if (size > 1)
        {
            // The crate fills the lower half and is painted after the icons, hiding their lower
            // parts so that they seem to stand in it.
            Draw(canvas, room with { Top = room.MidY }, pen => Crate(pen, size == 2 ? 180 : 240, size == 2 ? IconPaint.Olive : IconPaint.Wood));
        }
    }

    /// <summary>
    /// The height is fixed at 80; planks, bands and label are placed from the width, so either size
    /// stays symmetrical.
    /// </summary>
    private static void Crate(IconPen pen, int width, IconPaint paint)
    {
        pen.Part(paint, Box(0, 0, width, 80));
        pen.Mark(paint.Shade, 2.5f, $"M2 28h{width - 4}M2 54h{width - 4}");
        pen.Part(IconPaint.GunMetal, Box(10, 0, 16, 80), 2);
        pen.Part(IconPaint.GunMetal, Box(width - 26, 0, 16, 80), 2);
        // A label 68 wide, centred by taking off half of that: from 56 to 124 in a crate of 180.
        pen.Part(IconPaint.Bone, Box(width / 2 - 34, 20, 68, 40), 2);
        pen.Spot(IconPaint.Blood.Base, RewardIcons.StarPath(width / 2, 41, 16));
    }

    private static void Pig(IconPen pen, bool isFull)
    {
        // Shares the pig's pen; it adds nothing unless the pig is full.
        var gold = new HoardPen(pen, "gold");
        // Tail, legs and far ear come before the body, which covers their joints. The near ear,
        // snout and face come after it and lie on top.
        pen.Mark(pig.Shade, 6, "M30 84C8 86 6 62 18 62C28 64 20 80 4 74");
        pen.Part(pig, "M58 126H86L83 166H61Z");
        pen.Part(pig, "M132 126H160L157 166H135Z");
        pen.Part(pig, "M128 44L134 14L160 42Z", 3);
        pen.Part(pig, Disc(110, 92, 84, 60), 8);
        pen.Part(pig, "M150 52L172 18L184 62Z", 3);
        pen.Part(pig, "M184 78H208C218 86 218 108 208 116H182C176 104 176 90 184 78Z", 4);
        pen.Spot(pig.Shade, Disc(199, 96, 3, 7) + Disc(209, 96, 2, 6));
        pen.Spot(Palette.Ink, Disc(164, 78, 6, 7));
        pen.Spot(SKColors.White, Disc(162, 75, 2, 2));
        pen.Mark(pig.Shade, 3, "M156 116C164 124 174 124 180 120");
        pen.Mark(IconPaint.Sea.Shade, 5, "M92 76V120M81 87H103M73 104C77 124 107 124 111 104");
        // The slot, with the coin above it added next.
        pen.Mark(Palette.Ink, 7, "M80 44C92 39 108 38 120 41");
        pen.Part(IconPaint.Brass, Disc(100, 18, 18, 18), 3);
        pen.Spot(IconPaint.Brass.Light, RewardIcons.StarPath(100, 19, 11));
        // Added last, so the spilled gold lies in front of the feet.
        if (isFull)
        {
            gold.Coins(26, 172, 5);
            gold.Coins(108, 176, 2);
            gold.Heap(196, 174, 2);
        }
    }

    private static void NoAds(IconPen pen)
    {
        pen.Part(IconPaint.Wood, Box(30, 30, 160, 116));
        pen.Part(IconPaint.Sea, Box(44, 44, 108, 88), 3);
        pen.Part(IconPaint.Brass, Disc(171, 62, 8, 8) + Disc(171, 90, 8, 8), 2);
        pen.Part(IconPaint.Bone, "M82 64L124 88L82 112Z", 2);
        // The bar comes last because it has to cross out the whole screen.
        pen.Part(IconPaint.Blood, "M24 148L184 12L196 28L36 164Z", 3);
    }

    private static void Seal(IconPen pen, IconPaint paint)
    {
        // 28 corners with radii of 62 and 52 by turns, which makes 14 teeth.
        IEnumerable<string> teeth = Enumerable
            .Range(0, 28)
            .Select(i => $"{64 + (62 - i % 2 * 10) * MathF.Cos(i * MathF.Tau / 28):F1} {64 + (62 - i % 2 * 10) * MathF.Sin(i * MathF.Tau / 28):F1}");
        pen.Part(paint, $"M{string.Join("L", teeth)}Z");
        pen.Part(IconPaint.Bone, RewardIcons.StarPath(64, 66, 38), 3);
    }

    /// <summary>A lamp-lit alcove between a dark head for the title and a dark foot for amount and price.</summary>
    private static void DrawGround(SKCanvas canvas, SKRect room, float scale, string glowHex, string deepHex)
    {
        (SKColor glow, SKColor deep) = (SKColor.Parse(glowHex), SKColor.Parse(deepHex));
        var lamp = new SKPoint(room.MidX, room.Top + room.Height * 0.38f);
        using SKPath outline = Plate.Outline(SKRect.Inflate(room, -scale, -scale), 16f * scale);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Save();
        // Everything up to Restore is painted in plain rectangles and arcs and relies on this clip
        // for the card's shape.
        canvas.ClipPath(outline, antialias: true);
        // The radius follows the width, so the light spreads with the card: 198.8 on a narrow one
        // of 284, 408.8 on a wide one of 584.
        paint.Shader = SKShader.CreateRadialGradient(lamp, room.Width * 0.7f, [glow, deep], SKShaderTileMode.Clamp);
        canvas.DrawRect(room, paint);

        // The rays share this light, which fades to nothing before they end.
        paint.Shader = SKShader.CreateRadialGradient(
            lamp,
            room.Width * 0.62f,
            [SKColors.White.WithAlpha(52), SKColors.White.WithAlpha(0)],
            SKShaderTileMode.Clamp
        );
        // Fourteen rays of 11 degrees, one every 25.7, leave gaps of about 14.7 between them.
        for (int ray = 0; ray < 14; ray++)
        {
            canvas.DrawArc(SKRect.Create(lamp.X - room.Width, lamp.Y - room.Width, room.Width * 2f, room.Width * 2f), ray * 360f / 14f, 11f, true, paint);
        }

        SKColor[] shade = [Palette.Ink.WithAlpha(0), Palette.Ink.WithAlpha(215)];
        paint.Shader = SKShader.CreateLinearGradient(new(0f, room.Height * 0.48f), new(0f, room.Height * 0.74f), shade, SKShaderTileMode.Clamp);
        canvas.DrawRect(room, paint);
        // Cleared so that the plain colours below take effect.
        paint.Shader = null;
        paint.Color = Palette.Ink.WithAlpha(200);
        canvas.DrawRect(room with { Bottom = room.Top + 46f * scale }, paint);
        paint.Color = glow;
        // A thin line in the glow's colour closes the dark head, right under its 46 units. The rim
        // below is drawn in the same colour.
        canvas.DrawRect(SKRect.Create(room.Left, room.Top + 46f * scale, room.Width, 1.5f * scale), paint);
        canvas.Restore();

        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, 2f * scale);
        // Drawn after Restore, as the clip would cut off the outer half of the line. The outline
        // is inset by one scale and the line is two wide, so it just reaches the room's edge.
        canvas.DrawPath(outline, paint);
    }
}
