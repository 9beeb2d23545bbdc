using SableFen.Engine;

namespace SableFen.Engine.Tests.Drawing;

/// <summary>A figure with parts 0 to 3, whose part 1 is a head, and parts 2 and 3 the heads of two others.</summary>
public sealed class PartChoiceTests
{
    private const uint Body = 0b0001,
        Heads = 0b1110;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_asks_for_the_head_gets_that_of_the_figure(int own)
    {
        var choice = new PartChoice(Usual: 1, own, Heads);
        uint head = 1u << own;
        Assert.Equal(Body | head, Shown(0));
        Assert.Equal(Body, Shown(0b0010));
        Assert.Equal(head, Shown(~0b0010u));

        uint Shown(uint hidden) => ~choice.Hide(hidden) & (Body | Heads);
    }
}
