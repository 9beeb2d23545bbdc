/*
 * Draws the battles of a career as a PNG: bars of lost health on top, with region names above and
 * aid kits below, and lines for cash, gun parts and level underneath. Save creates the bitmap,
 * sizes it by the number of battles and hands a canvas to a private instance, whose Draw calls
 * DrawBattle for each bar and DrawLine for each curve. Both use the same step, so a battle's bar
 * and its points line up. At least one battle is required.
 */
using SableFen.Art.Interface;
using SableFen.Balance.Design;
using SableFen.Engine;
using SableFen.Game.Config;
using SkiaSharp;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>A career at a glance: a bar of wounds for each battle, what the gun had become, and the money.</summary>
internal sealed class CareerChart
{
    /// <summary>
    /// Wounds above this no longer raise the bar; the caption prints the same number.
    /// </summary>
    private const int MostWounds = 200;
    private const float Left = 70f,
        Top = 96f,
        BarsHigh = 240f,
        LinesHigh = 170f,
        Gap = 76f;

    private readonly IReadOnlyList<BattleRecord> battles;
    private readonly SKCanvas canvas;
    private readonly float step;

    private CareerChart(SKCanvas canvas, IReadOnlyList<BattleRecord> battles, float width)
    {
        this.canvas = canvas;
        this.battles = battles;
        // The 30 is the margin on the right. With 200 battles on a width of 2000, each gets (2000
        // - 70 - 30) / 200 = 9.5.
        step = (width - Left - 30f) / battles.Count;
    }

    public static void Save(string path, IReadOnlyList<BattleRecord> battles)
    {
        // Up to 128 battles fit the width of 1280; beyond that the picture grows by 10 for each
        // battle, so the bars don't shrink to nothing. The height is 96 + 240 + 76 + 170 + 60 =
        // 642.
        int width = Math.Max(1280, battles.Count * 10),
            height = (int)(Top + BarsHigh + Gap + LinesHigh + 60f);
        using var picture = new SKBitmap(width, height);
        // Closing this block disposes the canvas before Encode reads the bitmap.
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(Palette.Night);
            new CareerChart(canvas, battles, width).Draw();
        }

        using SKData file = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, file.ToArray());
    }

    private void Draw()
    {
        BattleRecord last = battles[^1];
        Write(
            $"{battles.Count} battles, {battles.Count(record => !record.Won)} lost, {battles.Sum(record => record.Seconds) / 60f:0} minutes of fighting",
            Left,
            40f,
            22f,
            Palette.Bone,
            true
        );
        Write(
            $"health lost, up to {MostWounds}: main (green), special (amber), farm and trial missions; red: defeat; dots: aid kits",
            Left,
            66f,
            14f,
            Palette.Ash
        );
        for (int i = 0; i < battles.Count; i++)
        {
            DrawBattle(i);
            // A name is written where the region differs from that of the battle before. Testing i
            // == 0 first keeps the index from going below zero.
            if (i == 0 || battles[i].Region != battles[i - 1].Region)
            {
                Write($"| {Districts.Get(battles[i].Region).Name}", Left + i * step, Top - 6f, 14f, Palette.Bone, true);
            }
        }

        float floor = Top + BarsHigh + Gap + LinesHigh;
        Write(
            $"cash in the pocket (up to {battles.Max(record => record.Cash)}), parts of the rifle in hand ({last.Parts}), level ({last.Level})",
            Left,
            floor - LinesHigh - 14f,
            14f,
            Palette.Ash
        );
        DrawLine(record => record.Cash, floor, Palette.Signal);
        // Farm and trial battles give NaN and set no point, so this line follows only the gun used
        // in main and special missions.
        DrawLine(
            record => record.Kind is RegionMissionType.Main or RegionMissionType.Special ? record.Parts : float.NaN,
            floor,
            Palette.Sea
        );
        DrawLine(record => record.Level, floor, Palette.Bone);
    }

    private void DrawBattle(int i)
    {
        BattleRecord record = battles[i];
        // 50 wounds give 240 * 50 / 200 = 60, and 250 are capped to the full 240. BarsHigh is a
        // float and comes first, so nothing is lost to whole-number division. A battle without
        // wounds still gets a bar of 3.
        float x = Left + i * step,
            floor = Top + BarsHigh,
            high = Math.Max(3f, BarsHigh * Math.Min(record.Wounds, MostWounds) / MostWounds);
        SKColor colour = record.Kind switch
        {
            RegionMissionType.Special => Palette.Signal,
            RegionMissionType.Farm => Palette.Edge,
            RegionMissionType.Trial => Palette.Bone,
            _ => Palette.Sea,
        };
        using var paint = new SKPaint { Color = record.Won ? colour : Palette.DangerDeep };
        canvas.DrawRect(x + 1f, floor - high, step - 2f, high, paint);
        for (int kit = 0; kit < record.Kits; kit++)
        {
            // The bar is already drawn, so its paint can take the colour of the dots. They hang
            // below the floor, 8 apart.
            paint.Color = Palette.Danger;
            canvas.DrawCircle(x + step / 2f, floor + 8f + kit * 8f, 3f, paint);
        }

        // Only every fifth main mission is numbered, and only when won, so repeated attempts don't
        // print the number twice.
        if (record.Kind == RegionMissionType.Main && record.Won && record.Mission % 5 == 0)
        {
            Write($"{record.Mission}", x, floor + 40f, 13f, Palette.Ash);
        }
    }

    private void DrawLine(Func<BattleRecord, float> value, float floor, SKColor colour)
    {
        // Scales each line to its own highest value, at least 1, so that a line of zeros lies on
        // the floor instead of dividing by zero.
        float most = Math.Max(1f, battles.Select(value).Where(float.IsFinite).DefaultIfEmpty().Max());
        using var paint = new SKPaint
        {
            Color = colour,
            StrokeWidth = 2.5f,
            IsStroke = true,
            IsAntialias = true,
        };
        SKPoint? before = null;
        for (int i = 0; i < battles.Count; i++)
        {
            if (value(battles[i]) is var now && float.IsFinite(now))
            {
                var point = new SKPoint(Left + (i + 0.5f) * step, floor - now / most * LinesHigh);
                if (before is { } from)
                {
                    canvas.DrawLine(from, point, paint);
                }

                // Kept across battles without a value, so the next finite point is joined to the
                // last one over the gap.
                before = point;
            }
        }
    }

    private void Write(string text, float x, float y, float size, SKColor colour, bool strong = false)
    {
        using var font = new SKFont(Fonts.Get(strong ? FontWeight.Bold : FontWeight.Regular), size);
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawText(text, x, y, SKTextAlign.Left, font, paint);
    }
}
