/*
 * Draws the pictures of the crossbow events for two atlases: All gives the icons and crates, Cards
 * the scenes that fill a whole card. Every picture is a method that adds parts to a pen; Draw
 * makes the pen, runs the method and paints the result. A scene first gets a sunset from Ground
 * and last a dark rim from Vignette, with the pen's picture between them. Coordinates inside the
 * drawing methods are the pen's own, not the canvas's. Parts added later cover earlier ones, so
 * their order matters throughout.
 */
using SableFen.Engine;
using SkiaSharp;
using static SableFen.Art.Interface.HoardPen;

namespace SableFen.Art.Interface;

/// <summary>The crossbow mini events' pictures, in the two atlases of their download: what is cut out, and what fills a card.</summary>
public static class MiniEventSprites
{
    public const string Atlas = "SpecialWeaponTrial1",
        Scenes = "SpecialWeaponTrial_NonAlpha";

    /// <summary>
    /// The sizes the recipes ask for; the drawing itself follows the room it is handed.
    /// </summary>
    public const float SceneWidth = 264f,
        SceneHeight = 208f,
        BoxSize = 240f;

    /// <summary>
    /// Each row yields three sprites: "Reed" and "Reed_opened" among the cut-out pictures, and
    /// "ReedBanner" among the scenes, where the trim also colours the sunset.
    /// </summary>
    private static readonly (string Name, IconPaint Shell, IconPaint Trim)[] boxes =
    [
        ("Reed", IconPaint.Olive, IconPaint.Canvas),
        ("Iron", IconPaint.GunMetal, IconPaint.Steel),
        ("Brass", IconPaint.Blood, IconPaint.Brass),
    ];

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            Icon("MonkeyToken", Token),
            Icon("GachaTicket", pen => Ticket(pen, IconPaint.Signal, isArrow: false)),
            Icon("BullseyeTicket", pen => Ticket(pen, IconPaint.Sea, isArrow: true)),
            Icon("Arrows", Arrows),
            Icon("CrossbowPiece", Piece),
            Icon("Ring", Ring),
            .. boxes.SelectMany(box =>
                new[] { Crate(box.Name, box.Shell, box.Trim, isOpen: false), Crate($"{box.Name}_opened", box.Shell, box.Trim, isOpen: true) }
            ),
        ];

    [SpriteAtlas(Scenes)]
    public static IEnumerable<SpriteRecipe> Cards() =>
        [
            Scene("MiniEvent1", "E0A24A", Range),
            Scene("MiniEvent2", "5E8C86", Street),
            Scene("MiniEvent3", "B87A52", Chests),
            Scene("MiniEvent4", "C2503A", Bullseye),
            .. boxes.Select(box => Scene($"{box.Name}Banner", Glow(box.Trim), pen => Chest(pen, box.Shell, box.Trim, isOpen: false))),
        ];

    /// <summary>The same sunset behind the whole screen, in its dusk.</summary>
    public static void PaintRange(SKCanvas canvas, SKSize size)
    {
        // There is no recipe here to supply a unit, so one is taken from the height: a screen 840
        // high gets 2, which doubles the reeds' measures.
        SKRect room = SKRect.Create(size);
        Ground(canvas, room, size.Height / 420f, Brush.Colour("9A5B2C"));
        Brush.VerticalFade(canvas, room, Brush.Colour("0A0E0C", 0.5f), Brush.Colour("0A0E0C", 0.2f), Brush.Colour("0A0E0C", 0.55f));
        Brush.Finish(canvas, size, 0.6f);
    }

    /// <summary>
    /// A colour prints as "#ffe0a24a". Dropping the first three characters, the sign and the alpha,
    /// leaves the "e0a24a" that Scene parses.
    /// </summary>
    private static string Glow(IconPaint paint) => paint.Base.ToString()[3..];

    private static SpriteRecipe Icon(string name, Action<IconPen> draw) =>
        new(name, Metrics.IconMedium, Metrics.IconMedium, (canvas, room, _) => Draw(canvas, room, draw, 9f));

    private static SpriteRecipe Crate(string name, IconPaint shell, IconPaint trim, bool isOpen) =>
        new(name, BoxSize, BoxSize, (canvas, room, _) => Draw(canvas, room, pen => Chest(pen, shell, trim, isOpen), 6f));

    /// <summary>
    /// The order counts: the ground covers the whole room, so it must come first, and the rim comes
    /// last so that it darkens the picture's edges too.
    /// </summary>
    private static SpriteRecipe Scene(string name, string glow, Action<IconPen> draw) => new(name, SceneWidth, SceneHeight, (canvas, room, unit) =>
        {
            Ground(canvas, room, unit, SKColor.Parse(glow));
            // Negative amounts shrink the room on both sides: 264 by 208 at unit 1 leaves 204 by
            // 174 for the picture.
            Draw(canvas, SKRect.Inflate(room, -30f * unit, -17f * unit), draw, 6f);
            Vignette(canvas, room);
        });

    private static void Draw(SKCanvas canvas, SKRect room, Action<IconPen> draw, float contour)
    {
        // Inner lines keep their proportion to the contour: 9 gives 2.88, 6 gives 1.92.
        var pen = new IconPen { ContourWidth = contour, LineWidth = contour * 0.32f };
        draw(pen);
        pen.Draw(canvas, room);
    }

    /// <summary>A low sun over the fen: light behind reeds and the posts of the shooting range.</summary>
    private static void Ground(SKCanvas canvas, SKRect room, float unit, SKColor glow)
    {
        SKColor night = Brush.Colour("10181C"),
            mud = Brush.Colour("1B2422");
        // Seven tenths of the way down; sun, mud and reeds are all placed from this line.
        float horizon = room.Top + room.Height * 0.7f;
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        paint.Shader = SKShader.CreateRadialGradient(
            new(room.MidX, horizon),
            room.Width * 0.72f,
            [glow, Mix(glow, night, 0.62f), night],
            [0f, 0.5f, 1f],
            SKShaderTileMode.Clamp
        );
        // The sky fills the whole room, and the mud is then painted over its lower part. That
        // hides the lower half of the sun, whose centre lies on the horizon.
        canvas.DrawRect(room, paint);
        paint.Shader = SKShader.CreateLinearGradient(
            new(0f, horizon),
            new(0f, room.Bottom),
            [Mix(glow, mud, 0.72f), Brush.Colour("0B1012")],
            SKShaderTileMode.Clamp
        );
        canvas.DrawRect(room with { Top = horizon }, paint);
        // A shader would win over the plain colour set next, so it has to go first.
        paint.Shader = null;
        paint.Color = Brush.Colour("0C1214").WithAlpha(215);
        // The fixed seed gives the same reeds at each painting. Each reed takes two numbers,
        // height before lean, so another draw in the loop would change all that follow.
        var random = new Random(5);
        // A reed every 3.4 units: 78 of them across a card 264 units wide.
        for (float x = room.Left; x < room.Right; x += 3.4f * unit)
        {
            // 0 in the middle of the room, 1 at its left and right edges.
            float edge = MathF.Abs((x - room.MidX) / room.Width * 2f);
            // The square keeps the middle low and open to the light: 6 to 18 units high there, 52
            // to 64 at the edges.
            float high = (6f + 46f * edge * edge + 12f * random.NextSingle()) * unit;
            // The tip leans up to 6 units to either side.
            float lean = (random.NextSingle() - 0.5f) * 12f * unit;
            using var reed = new SKPathBuilder();
            // The foot stands 5 units below the horizon, so the blade overlaps the mud and does
            // not end on the line.
            reed.MoveTo(x - 1.3f * unit, horizon + 5f * unit);
            reed.QuadTo(x, horizon - high * 0.6f, x + lean, horizon - high);
            reed.QuadTo(x + 1.3f * unit, horizon - high * 0.5f, x + 1.6f * unit, horizon + 5f * unit);
            reed.Close();
            using SKPath blade = reed.Detach();
            canvas.DrawPath(blade, paint);
        }
    }

    private static void Vignette(SKCanvas canvas, SKRect room)
    {
        using var paint = new SKPaint { IsDither = true };
        // Clear out to 0.6 of the radius, then darker towards the corners. In a room 264 wide the
        // radius is 184.8 and the shade begins about 111 from the centre.
        paint.Shader = SKShader.CreateRadialGradient(
            new(room.MidX, room.MidY),
            room.Width * 0.7f,
            [Palette.Ink.WithAlpha(0), Palette.Ink.WithAlpha(0), Palette.Ink.WithAlpha(150)],
            [0f, 0.6f, 1f],
            SKShaderTileMode.Clamp
        );
        canvas.DrawRect(room, paint);
    }

    /// <summary>
    /// Part 0 gives the first colour, 1 the second; fractions are cut off, so red 224 towards 16 at
    /// 0.62 gives 95. Alpha is not mixed: the result is opaque.
    /// </summary>
    private static SKColor Mix(SKColor from, SKColor to, float part) =>
        new((byte)float.Lerp(from.Red, to.Red, part), (byte)float.Lerp(from.Green, to.Green, part), (byte)float.Lerp(from.Blue, to.Blue, part));

    /// <summary>
    /// Disc is given whole numbers, so fractions are cut, not rounded: a ring of 21.28 is drawn as
    /// 21.
    /// </summary>
    private static string Oval(float x, float y, float width, float height) => Disc((int)x, (int)y, (int)width, (int)height);

    /// <summary>
    /// Painted from the outside in, each disc leaving a ring of the one before. Icons lists this
    /// method too, as it does Arrows and Piece, and there the pen keeps its default widths.
    /// </summary>
    internal static void Token(IconPen pen)
    {
        pen.Part(IconPaint.Brass, Disc(64, 64, 56, 56), 6);
        pen.Part(IconPaint.Blood, Disc(64, 64, 38, 38), 3);
        pen.Part(IconPaint.Bone, Disc(64, 64, 24, 24), 2);
        pen.Part(IconPaint.Blood, Disc(64, 64, 11, 11), 2);
    }

    /// <summary>White, to be tinted.</summary>
    private static void Ring(IconPen pen)
    {
        // Only the third tone is grey, so a tint still shows some shading.
        IconPaint white = new(SKColors.White, SKColors.White, SKColor.Parse("C8C8C8"));
        pen.Part(white, Disc(64, 64, 54, 54), 6);
        pen.Spot(Palette.Ink.WithAlpha(70), Disc(64, 64, 24, 24));
    }

    private static void Ticket(IconPen pen, IconPaint paint, bool isArrow)
    {
        pen.Rotate(-14);
        // The two arcs of radius 10 bite a half-round notch into each short side, between 54 and
        // 74.
        pen.Part(paint, "M4 34H124V54A10 10 0 0 0 124 74V94H4V74A10 10 0 0 0 4 54Z", 5);
        pen.Mark(paint.Shade, 2.6f, "M34 38V90", fine: true);
        if (isArrow)
        {
            pen.Part(IconPaint.Wood, "M44 61H98V67H44Z", 1);
            pen.Part(IconPaint.Steel, "M96 53L116 64L96 75Z", 2);
            pen.Part(IconPaint.Blood, "M44 53L58 61V67L44 75L48 64Z", 1);
        }
        else
        {
            pen.Part(IconPaint.Wood, Box(54, 50, 50, 32), 2);
            pen.Part(IconPaint.Brass, Box(74, 48, 10, 36), 1);
        }
    }

    /// <summary>
    /// The shaft starts at x and has y as its middle line. Feathers reach 4 back beyond x and the
    /// tip 20 beyond the length: x 10 and length 86 span 6 to 116.
    /// </summary>
    private static void Arrow(IconPen pen, float x, float y, float length)
    {
        // Declared as FormattableString so that the numbers are not yet turned into text;
        // Invariant does that below, with a decimal point in any culture.
        FormattableString shaft = $"M{x} {y - 3}H{x + length}V{y + 3}H{x}Z",
            head = $"M{x + length - 2} {y - 10}L{x + length + 20} {y}L{x + length - 2} {y + 10}Z",
            feather = $"M{x - 4} {y - 11}H{x + 16}L{x + 24} {y}L{x + 16} {y + 11}H{x - 4}L{x + 4} {y}Z";
        pen.Part(IconPaint.Wood, FormattableString.Invariant(shaft), 1);
        pen.Part(IconPaint.Steel, FormattableString.Invariant(head), 2);
        pen.Part(IconPaint.Blood, FormattableString.Invariant(feather), 2);
    }

    internal static void Arrows(IconPen pen)
    {
        pen.Rotate(-42);
        Arrow(pen, 10, 34, 86);
        Arrow(pen, 4, 64, 96);
        Arrow(pen, 10, 94, 86);
    }

    internal static void Piece(IconPen pen)
    {
        pen.Part(IconPaint.GunMetal, "M12 92C20 40 60 12 116 14L112 30C70 30 42 52 32 96Z", 5);
        pen.Part(IconPaint.Brass, Disc(28, 92, 15, 15), 3);
        pen.Part(IconPaint.Steel, "M58 70L108 60L116 84L66 96Z", 4);
        pen.Spot(Palette.Ink, Disc(74, 82, 5, 5) + Disc(100, 76, 5, 5));
    }

    /// <summary>Wider than high, its lid thrown back when it is open.</summary>
    private static void Chest(IconPen pen, IconPaint shell, IconPaint trim, bool isOpen)
    {
        // Only the lid differs. Open, it stands from 6 to 66, with a dark inside and a strip of
        // gold down to 84; closed, it is a dome that ends at 84.
        if (isOpen)
        {
            pen.Part(shell, "M22 6H218L230 66H10Z", 8);
            pen.Part(trim, "M50 6H72L68 66H42Z", 3);
            pen.Part(trim, "M168 6H190L198 66H172Z", 3);
            pen.Spot(Palette.Ink, "M16 66H224V86H16Z");
            pen.Part(IconPaint.Signal, "M24 70H216V84H24Z", 2);
            pen.Spot(IconPaint.Signal.Light, "M40 73H200V78H40Z");
        }
        else
        {
            pen.Part(shell, "M10 84V58C10 28 34 14 64 14H176C206 14 230 28 230 58V84Z", 8);
            pen.Part(trim, "M42 84V20L66 14V84Z", 3);
            pen.Part(trim, "M174 84V14L198 20V84Z", 3);
        }

        // Body, straps and lock are the same for both states. They come after the lid, so the rim
        // at 80 to 94 covers the seam between the two.
        pen.Part(shell, "M10 84H230V176H10Z", 8);
        pen.Mark(shell.Shade, 3, "M16 114H224M16 146H224", fine: true);
        pen.Part(trim, Box(42, 84, 24, 92), 3);
        pen.Part(trim, Box(174, 84, 24, 92), 3);
        pen.Part(trim, "M4 80H236V94H4Z", 2);
        pen.Part(trim, "M96 74H144V112L120 130L96 112Z", 4);
        pen.Part(IconPaint.Blood, Disc(120, 97, 14, 14), 2);
        pen.Spot(IconPaint.Bone.Light, Disc(120, 97, 6, 6));
    }

    /// <summary>
    /// A round target on two splayed legs. The size is the outer radius, and the legs end 1.9 sizes
    /// below the centre: at y 70 and size 52 that is 168.8.
    /// </summary>
    private static void Butt(IconPen pen, float x, float y, float size)
    {
        // Within this method the name hides the Ring that draws the white sprite.
        string Ring(float part) => Oval(x, y, size * part, size * part);
        pen.Part(
            IconPaint.Wood,
            FormattableString.Invariant($"M{x - size * 0.5f} {y}L{x - size * 0.8f} {y + size * 1.9f}H{x - size * 0.62f}L{x - size * 0.3f} {y}Z"),
            2
        );
        pen.Part(
            IconPaint.Wood,
            FormattableString.Invariant($"M{x + size * 0.5f} {y}L{x + size * 0.8f} {y + size * 1.9f}H{x + size * 0.62f}L{x + size * 0.3f} {y}Z"),
            2
        );
        // The face comes after the legs and hides where they start; its rings then go from large
        // to small.
        pen.Part(IconPaint.Canvas, Ring(1), 5);
        pen.Part(IconPaint.Blood, Ring(0.76f), 2);
        pen.Part(IconPaint.Bone, Ring(0.5f), 2);
        pen.Part(IconPaint.Blood, Ring(0.25f), 2);
    }

    private static void Range(IconPen pen)
    {
        Butt(pen, 36, 66, 28);
        Butt(pen, 196, 58, 32);
        // The big target comes after the small ones because it overlaps them.
        Butt(pen, 116, 70, 52);
        // The tip lands at 10 + 88 + 20 = 118, just past the middle target's centre at 116.
        Arrow(pen, 10, 70, 88);
    }

    /// <summary>One of the dead under a street lamp, arms out.</summary>
    private static void Street(IconPen pen)
    {
        pen.Part(IconPaint.GunMetal, "M196 180V40H203V180Z", 2);
        pen.Part(IconPaint.Signal, "M184 22H215L222 46H177Z", 4);
        pen.Part(IconPaint.GunMetal, "M78 180L84 112L70 96L86 74H128L144 96L134 112L140 180H114L108 136L102 180Z", 6);
        pen.Part(IconPaint.Olive, "M82 82L32 70L14 58L8 66L24 82L20 92L34 90L80 106Z", 5);
        pen.Part(IconPaint.Olive, "M132 84L164 92L176 80L184 86L178 98L186 104L166 108L132 106Z", 5);
        pen.Part(IconPaint.Blood, "M96 76L108 98L120 76Z", 2);
        // The head follows body, arms and collar so that it covers the neck; the face and the
        // marks on the skull then go on top.
        pen.Part(IconPaint.Olive, "M84 34C84 14 132 12 132 38C132 50 128 54 126 64L118 76H98L90 64C88 54 84 48 84 34Z", 6);
        pen.Spot(Palette.Ink, Disc(98, 41, 8, 8) + Disc(120, 42, 7, 8));
        pen.Spot(IconPaint.Signal.Light, Disc(99, 42, 3, 3) + Disc(119, 43, 3, 3));
        pen.Spot(Palette.Ink, "M98 60H119L116 70H101Z");
        pen.Spot(IconPaint.Bone.Base, "M102 60H106V64H102ZM111 60H115V64H111Z", fine: true);
        pen.Mark(IconPaint.Blood.Base, 3.4f, "M116 20L124 30M108 26L112 32", fine: true);
        // The tip ends at 116, within the trunk, and the arrow is added last so that it lies over
        // the body.
        Arrow(pen, 30, 126, 66);
    }

    /// <summary>An open chest, and gold beside it.</summary>
    private static void Chests(IconPen pen)
    {
        Chest(pen, IconPaint.Blood, IconPaint.Brass, isOpen: true);
        // Wraps the same pen, so the coins become parts of this picture, in front of the chest.
        var gold = new HoardPen(pen, "gold");
        gold.Coins(6, 172, 3);
        gold.Coins(206, 176, 5);
    }

    private static void Bullseye(IconPen pen)
    {
        IconPaint[] rings = [IconPaint.Bone, IconPaint.Note, IconPaint.Sea, IconPaint.Blood, IconPaint.Signal];
        foreach ((int i, IconPaint paint) in rings.Index())
        {
            // Radii 88, 70, 52, 34 and 16. A sixth ring would come out at -2, so more colours need
            // a smaller step.
            float size = 88 - i * 18;
            pen.Part(paint, Oval(120, 90, size, size), 3);
        }

        // The tip ends at 122, two past the centre of the rings.
        Arrow(pen, 8, 90, 94);
    }
}
