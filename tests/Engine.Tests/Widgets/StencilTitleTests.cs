/*
 * Checks how a stencil title paints accents and marks, by drawing it on a bitmap and reading back
 * which rows hold ink. Both tests go through Painted, which gives the first and the last inked
 * row, counted from the picture's middle.
 */
using SableFen.Art.Interface;
using SkiaSharp;

namespace SableFen.Engine.Tests.Widgets;

public sealed class StencilTitleTests
{
    private const int Height = 60;

    /// <summary>Painted with room around its picture, a title shows what the picture's edges would cut off.</summary>
    [Theory]
    [InlineData("ภารกิจล้มเหลวอยู่")]
    [InlineData("GÖREV BAŞARISIZ")]
    [InlineData("NHIỆM VỤ THẤT BẠI")]
    public void Marks_above_and_below_the_letters_stay_in_the_picture(string text)
    {
        Area picture = StencilTitle.Around(Area.Whole(840f, Height));
        (int top, int bottom) = Painted(text);
        Assert.InRange(top, picture.Bottom, 0);
        Assert.InRange(bottom, 0, picture.Top);
    }

    /// <summary>
    /// The lowest row of the plain words is the foot of their capitals. Were the accented text
    /// shrunk to make room for its marks, that row would move.
    /// </summary>
    [Theory]
    [InlineData("MISION FALLIDA", "MISIÓN FALLIDA")]
    [InlineData("GOREV", "GÖREV")]
    [InlineData("THAT BAI", "THẤT BAI")]
    public void Accents_stand_on_capitals_of_one_height(string plain, string accented) =>
        Assert.Equal(Painted(plain).Bottom, Painted(accented).Bottom);

    /// <summary>The first and the last row that the words reach, from the picture's middle.</summary>
    private static (int Top, int Bottom) Painted(string text)
    {
        using var run = new Run();
        const int Width = 840;
        int height = (int)MathF.Round(StencilTitle.Around(Area.Whole(Width, Height)).Height);
        // Three pictures high, with the title moved into the middle third, so that ink beyond the
        // picture's edges is caught instead of lost.
        using var bitmap = new SKBitmap(Width, height * 3);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(0f, height);
        new StencilTitle(text, SKColors.White).Paint(canvas, new SKSize(Width, height));
        // Rows are negative above the bitmap's middle; alpha up to 64 passes for unpainted.
        int[] rows =
        [
            .. bitmap.Pixels.Index().Where(pixel => pixel.Item.Alpha > 64).Select(pixel => pixel.Index / Width - height * 3 / 2),
        ];
        return (rows.Min(), rows.Max());
    }
}
