using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Tests.Ui;

public sealed class StencilTitleTests
{
    /// <summary>Other lines stand close above and below a title: where accents would reach them, its capitals are lower.</summary>
    [Theory]
    [InlineData("MISSION FAILED", 1f, 1f)]
    [InlineData("ЗАДАНИЕ ПРОВАЛЕНО", 0.9f, 1f)]
    [InlineData("NHIỆM VỤ THẤT BẠI", 0.6f, 0.9f)]
    public void Accents_stay_off_other_lines(string text, float least, float most)
    {
        using var run = new Run();
        Area place = Area.Whole(600f, 44f),
            full = StencilTitle.Around(place);
        Assert.InRange(new StencilTitle(text, default).In(place).Height / full.Height, least, most);
    }
}
