/*
 * Builds one badge for each emblem in SpecOpsEmblems, grouped by region into separate atlases, and
 * also the worn border of a rubber stamp. The region methods pass a number counted from 1 to Of,
 * which pairs each emblem with a sprite name and has Draw layer frame, enamel and emblem on a
 * fresh pen. The stamp skips the pen and paints straight on the canvas.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The enamel badges of the special ops: a frame and a colour for each region, an emblem for each mission.</summary>
public static class SpecOpsBadges
{
    public const string Stamp = "stamp";

    private const float Size = 200f;

    /// <summary>
    /// Indexed by region minus 1, in step with SpecOpsEmblems.ByRegion; a new region needs an entry
    /// in both and an atlas method of its own.
    /// </summary>
    private static readonly (string Outline, IconPaint Enamel)[] frames =
    [
        ("M64 2A62 62 0 1 0 64 126A62 62 0 1 0 64 2Z", IconPaint.Sea),
        ("M38 3H90L125 38V90L90 125H38L3 90V38Z", IconPaint.Wood),
        ("M64 0C90 10 112 10 122 8V66C122 98 96 118 64 130C32 118 6 98 6 66V8C16 10 38 10 64 0Z", IconPaint.Olive),
        ("M64 -2L122 31V97L64 130L6 97V31Z", IconPaint.GunMetal),
        ("M30 2H98V16H112V30H126V98H112V112H98V126H30V112H16V98H2V30H16V16H30Z", IconPaint.Note),
        ("M6 2H28V14H42V2H86V14H100V2H122V92L64 130L6 92Z", IconPaint.GunMetal),
    ];

    [SpriteAtlas("RegionBGs/SpecOpsRegion1")]
    public static IEnumerable<SpriteRecipe> OldQuay() => Of(1);

    [SpriteAtlas("RegionBGs/SpecOpsRegion2")]
    public static IEnumerable<SpriteRecipe> Saltmarket() => Of(2);

    [SpriteAtlas("RegionBGs/SpecOpsRegion3")]
    public static IEnumerable<SpriteRecipe> Fen() => Of(3);

    [SpriteAtlas("RegionBGs/SpecOpsRegion4")]
    public static IEnumerable<SpriteRecipe> Railyard() => Of(4);

    [SpriteAtlas("RegionBGs/SpecOpsRegion5")]
    public static IEnumerable<SpriteRecipe> FeverHospital() => Of(5);

    [SpriteAtlas("RegionBGs/SpecOpsRegion6")]
    public static IEnumerable<SpriteRecipe> PrisonRock() => Of(6);

    /// <summary>The border of a rubber stamp. Its word is a label, so that it can be translated.</summary>
    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> Stamps() => [new SpriteRecipe(Stamp, 240f, 64f, DrawStamp)];

    /// <summary>
    /// Missions count from 1 within their region, so names repeat between regions and only the
    /// atlas tells them apart.
    /// </summary>
    public static string SpriteName(int mission) => $"SpecOps{mission}";

    private static IEnumerable<SpriteRecipe> Of(int region) =>
        SpecOpsEmblems
            .ByRegion[region - 1]
            .Select((emblem, index) => new SpriteRecipe(SpriteName(index + 1), Size, Size, (canvas, room, _) =>
                    {
                        var pen = new IconPen { ContourWidth = 6f };
                        // The last emblem of a region is the boss, so appending a mission to the
                        // list moves that role to it.
                        Draw(pen, region, emblem, isBoss: index == SpecOpsEmblems.ByRegion[region - 1].Length - 1);
                        pen.Draw(canvas, room);
                    }));

    private static void Draw(IconPen pen, int region, SpecOpsEmblems.Emblem emblem, bool isBoss)
    {
        (string outline, IconPaint enamel) = frames[region - 1];
        // A boss keeps the region's outline but trades steel for brass and the region's enamel for
        // blood red.
        pen.Part(isBoss ? IconPaint.Brass : IconPaint.Steel, outline, edge: 2.5f);
        pen.Part(isBoss ? IconPaint.Blood : enamel, Shrink(outline, 0.85f), edge: 2f);
        pen.Part(IconPaint.Bone, emblem.Body, edge: 1.8f);
        // Accent and Lines are optional layers, skipped when blank; Body is drawn regardless.
        if (emblem.Accent != "")
        {
            pen.Part(IconPaint.Signal, emblem.Accent, edge: 1.5f);
        }

        if (emblem.Lines != "")
        {
            pen.Mark(Palette.Ink, 2.6f, emblem.Lines);
        }
    }

    /// <summary>
    /// Scales about the middle of the board, so the enamel stays centred in its frame. The circle
    /// of radius 62 becomes 52.7, which leaves 9.3 units of metal; parts nearer the middle get a
    /// thinner rim.
    /// </summary>
    private static string Shrink(string outline, float scale)
    {
        using SKPath path = SKPath.ParseSvgPathData(outline);
        path.Transform(SKMatrix.CreateScale(scale, scale, IconPen.Board / 2f, IconPen.Board / 2f));
        return path.ToSvgPathData();
    }

    /// <summary>
    /// Lengths are multiplied by unit to fit the room's resolution. One paint serves for ground,
    /// borders and wear, so its colour and stroke mode must be switched in this order.
    /// </summary>
    private static void DrawStamp(SKCanvas canvas, SKRect room, float unit)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink.WithAlpha(225) };
        canvas.DrawRoundRect(room, 8f * unit, 8f * unit, paint);
        paint.Color = Palette.Signal;
        paint.IsStroke = true;
        // Strokes straddle their path: an inset of 4 with width 4 covers 2 to 6 units from the
        // edge.
        foreach ((float inset, float width) in (ReadOnlySpan<(float, float)>)[(4f, 4f), (10f, 1.5f)])
        {
            paint.StrokeWidth = width * unit;
            canvas.DrawRoundRect(SKRect.Inflate(room, -inset * unit, -inset * unit), 5f * unit, 5f * unit, paint);
        }

        // Where the ink did not take.
        var wear = new Random(7);
        paint.Color = Palette.Ink;
        // Back to filling, or the specks would come out as rings.
        paint.IsStroke = false;
        for (int i = 0; i < 90; i++)
        {
            // Each speck draws x, y and radius in turn from a fixed seed, so the wear looks the
            // same each time. Dots of ground colour over the border read as gaps in it.
            float x = float.Lerp(room.Left + 4f * unit, room.Right - 4f * unit, wear.NextSingle()),
                y = float.Lerp(room.Top + 3f * unit, room.Bottom - 3f * unit, wear.NextSingle());
            canvas.DrawCircle(x, y, (0.5f + wear.NextSingle()) * unit, paint);
        }
    }
}
