/*
 * Checks which pointer movements PointerJump lets through: LeaveOut gives back the movement, or
 * zero where it must not count. It remembers earlier calls, so the order of calls in the tests
 * matters.
 */
using System.Numerics;

namespace SableFen.Engine.Tests.Input;

public sealed class PointerJumpTests
{
    /// <summary>
    /// Half of this is 640 by 360. Of the cases below, (-300, 200) stays within that, while 360
    /// down reaches it and -900 across goes beyond.
    /// </summary>
    private static readonly Vector2 window = new(1280f, 720f);

    /// <summary>After the window took the pointer, and some frames in which nothing moved.</summary>
    [Theory]
    [InlineData(40f, -12f, true)]
    [InlineData(-300f, 200f, true)]
    [InlineData(0f, 360f, false)]
    [InlineData(-900f, 30f, false)]
    public void The_first_movement_counts_unless_the_pointer_was_outside(float x, float y, bool counts)
    {
        var jump = new PointerJump();
        jump.LeaveOut(default, window, true);
        jump.Expect();
        // The first movement after Expect is dropped even though it is small.
        Assert.Equal(default, jump.LeaveOut(new Vector2(200f, 90f), window, true));
        for (int frame = 0; frame < 5; frame++)
        {
            // Frames without movement must not use up the check that awaits the next real one.
            jump.LeaveOut(default, window, true);
        }

        var moved = new Vector2(x, y);
        Assert.Equal(counts ? moved : default, jump.LeaveOut(moved, window, true));
        // Only one movement is judged by its length; the same one counts when it comes again.
        Assert.Equal(moved, jump.LeaveOut(moved, window, true));
    }

    [Fact]
    public void Nothing_counts_while_the_window_changes_or_another_has_the_focus()
    {
        var jump = new PointerJump();
        jump.LeaveOut(default, window, true);
        jump.LeaveOut(default, window, true);
        Assert.Equal(Vector2.One, jump.LeaveOut(Vector2.One, window, true));
        Assert.Equal(default, jump.LeaveOut(Vector2.One, window, false));
        // Movement counts at once when the focus is back, but a new window size costs two calls,
        // as the next lines show.
        Assert.Equal(Vector2.One, jump.LeaveOut(Vector2.One, window, true));
        Assert.Equal(default, jump.LeaveOut(Vector2.One, window * 2f, true));
        Assert.Equal(default, jump.LeaveOut(Vector2.One, window * 2f, true));
        Assert.Equal(Vector2.One, jump.LeaveOut(Vector2.One, window * 2f, true));
    }
}
