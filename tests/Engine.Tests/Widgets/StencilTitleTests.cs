using SableFen.Art.Interface;
using SkiaSharp;

namespace SableFen.Engine.Tests.Widgets;

public sealed class StencilTitleTests
{
    /// <summary>Painted with room around its place, a title shows what the edges of its picture would cut off.</summary>
    [Theory]
    [InlineData("ภารกิจล้มเหลวอยู่")]
    [InlineData("GÖREV BAŞARISIZ")]
    [InlineData("NHIỆM VỤ THẤT BẠI")]
    public void Marks_above_and_below_the_letters_stay_in_the_picture(string text)
    {
        const int Width = 840,
            Height = 60;
        using var run = new Run();
        using var bitmap = new SKBitmap(Width, Height * 3);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(0f, Height);
        new StencilTitle(text, SKColors.White).Paint(canvas, new SKSize(Width, Height));

        int[] rows =
        [
            .. bitmap.Pixels.Index().Where(pixel => pixel.Item.Alpha > 64).Select(pixel => pixel.Index / Width - Height),
        ];
        Assert.InRange(rows.Min(), 0, Height / 3);
        Assert.InRange(rows.Max(), Height * 2 / 3, Height - 1);
    }
}
