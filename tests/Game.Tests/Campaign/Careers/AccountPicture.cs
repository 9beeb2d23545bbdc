/*
 * Draws a list of nights as a PNG: one bar per night on top, three lines for cash, rifle parts and
 * level below. Save owns the bitmap and the canvas, and lets a short-lived instance do the
 * drawing. Every night takes the same horizontal step, so bars and line points of one night stand
 * above each other. The list must not be empty, since the step divides by its count and Draw reads
 * the last night.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SkiaSharp;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>A career at a glance: a bar of health for each night, what the gun had become, and the money.</summary>
internal sealed class AccountPicture
{
    private const float Left = 70f, Top = 96f, BarsHigh = 240f, LinesHigh = 170f, Gap = 56f;

    private readonly IReadOnlyList<Night> nights;
    private readonly SKCanvas canvas;
    private readonly float step;

    private AccountPicture(SKCanvas canvas, IReadOnlyList<Night> nights, float width)
    {
        (this.canvas, this.nights) = (canvas, nights);
        // Leaves 30 free on the right: ten nights on a width of 1280 get (1280 - 70 - 30) / 10 =
        // 118 each.
        step = (width - Left - 30f) / nights.Count;
    }

    public static void Save(string path, IReadOnlyList<Night> nights)
    {
        const int width = 1280, height = (int)(Top + BarsHigh + Gap + LinesHigh + 60f);
        using var picture = new SKBitmap(width, height);
        // The canvas is disposed before the bitmap is encoded, so that the drawing is finished by
        // then.
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(Palette.Night);
            new AccountPicture(canvas, nights, width).Draw();
        }

        using SKData file = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, file.ToArray());
    }

    private void Draw()
    {
        Night last = nights[^1];
        Write($"{nights.Count} nights, {nights.Count(night => !night.Won)} lost, {nights.Sum(night => night.Seconds) / 60f:0} minutes of fighting", Left, 40f, 22f, Palette.Bone, true);
        Write("health left: main, special, farm and trial missions; red where the night was lost", Left, 66f, 14f, Palette.Ash);
        for (int i = 0; i < nights.Count; i++)
        {
            DrawNight(i);
        }

        float floor = Top + BarsHigh + Gap + LinesHigh;
        Write($"cash in the pocket (up to {nights.Max(night => night.Cash)}), parts of the rifle ({last.Parts}), level ({last.Level})", Left, floor - LinesHigh - 14f, 14f, Palette.Ash);
        DrawLine(night => night.Cash, floor, Palette.Signal);
        // NaN leaves out nights with another gun; DrawLine then joins the points on either side.
        DrawLine(night => night.Gun == "MP5" ? night.Parts : float.NaN, floor, Palette.Sea);
        DrawLine(night => night.Level, floor, Palette.Bone);
    }

    private void DrawNight(int i)
    {
        Night night = nights[i];
        // Health 50 gives a bar of 120 out of 240; the minimum of 3 keeps a night won with almost
        // no health visible.
        float x = Left + i * step, floor = Top + BarsHigh, high = Math.Max(3f, BarsHigh * night.Health / 100f);
        SKColor colour = night.Kind switch
        {
            RegionMissionType.Special => Palette.Signal,
            RegionMissionType.Farm => Palette.Edge,
            RegionMissionType.Trial => Palette.Bone,
            _ => Palette.Sea,
        };
        using var paint = new SKPaint { Color = night.Won ? colour : Palette.DangerDeep };
        // A lost night fills the full height, because its remaining health would leave next to
        // nothing to see.
        canvas.DrawRect(x + 1f, floor - (night.Won ? high : BarsHigh), step - 2f, night.Won ? high : BarsHigh, paint);
        for (int kit = 0; kit < night.Kits; kit++)
        {
            paint.Color = Palette.Danger;
            canvas.DrawCircle(x + step / 2f, floor + 8f + kit * 8f, 3f, paint);
        }

        if (night.Kind == RegionMissionType.Main && night.Won && night.Mission % 5 == 0)
        {
            Write($"{night.Mission}", x, floor + 28f, 13f, Palette.Ash);
        }
    }

    private void DrawLine(Func<Night, float> value, float floor, SKColor colour)
    {
        // Each line has its own scale, so heights of different lines can't be compared.
        // DefaultIfEmpty keeps Max from throwing when no value is finite, and the floor of 1
        // prevents a division by zero.
        float most = Math.Max(1f, nights.Select(value).Where(float.IsFinite).DefaultIfEmpty().Max());
        using var paint = new SKPaint { Color = colour, StrokeWidth = 2.5f, IsStroke = true, IsAntialias = true };
        SKPoint? before = null;
        for (int i = 0; i < nights.Count; i++)
        {
            if (value(nights[i]) is var now && float.IsFinite(now))
            {
                // Half a step puts the point over the middle of the night's bar; the highest value
                // lies LinesHigh above the floor.
                var point = new SKPoint(Left + (i + 0.5f) * step, floor - now / most * LinesHigh);
                if (before is { } from)
                {
                    canvas.DrawLine(from, point, paint);
                }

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
