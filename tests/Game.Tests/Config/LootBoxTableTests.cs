/*
 * Checks how a loot box's colour and position texts are read, and that a text which is only partly
 * readable gives a fixed fallback and no partial result.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

public sealed class LootBoxTableTests
{
    /// <summary>
    /// Each part is divided by 255, so 51 gives 0.2.
    /// </summary>
    [Theory]
    [InlineData("255|51|0", 1f, 0.2f, 0f)]
    [InlineData("255,0|0|0", 1f, 0f, 0f)]
    [InlineData("255|0", 0.5f, 0.5f, 0.5f)]
    [InlineData("255|x|0", 0.5f, 0.5f, 0.5f)]
    public void A_colour_is_three_numbers_or_grey(string text, float red, float green, float blue) =>
        Assert.Equal(new Color(red, green, blue), new GLootBox { nameColor = text }.GetNameColor());

    /// <summary>
    /// The factor read keeps both expected vectors at 1 and zeroes them at 0.
    /// </summary>
    [Theory]
    [InlineData("0;1;2|3;4;5", 1f)]
    [InlineData("0;1;2", 0f)]
    [InlineData("0;1;2|3;x;5", 0f)]
    public void Both_display_roots_are_read_or_neither(string text, float read) =>
        Assert.Equal(
            (new Vector3(0f, 1f, 2f) * read, new Vector3(3f, 4f, 5f) * read),
            new GLootBox { followItemPos = text }.GetFollowItemPos()
        );
}
