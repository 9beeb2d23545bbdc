/*
 * Checks the pixels of an appended mip level, and that a texture which has its levels is returned
 * as it is.
 */
namespace SableFen.Engine.Tests.Drawing;

public sealed class MipChainTests
{
    [Fact]
    public void Each_level_averages_the_one_before_down_to_a_single_pixel()
    {
        byte[] pixels = [0, 10, 255, 255, 100, 20, 255, 255, 200, 30, 255, 0, 100, 40, 255, 0, 8, 8, 8, 8, 8, 8, 8, 8];
        TextureData made = MipChain.Append(new TextureData(2, 3, pixels));
        Assert.Equal(2, MipChain.LevelsOf(made));
        // The 2 by 3 image halves to one pixel, made of the upper four: red (0 + 100 + 200 + 100)
        // / 4 = 100, alpha 510 / 4 = 127.5, rounded to 128. The third row drops out.
        Assert.Equal([.. pixels, 100, 25, 255, 128], made.Pixels);
        Assert.Same(made, MipChain.Append(made));
    }
}
