/*
 * Feeds a ClickQueue with presses frame by frame and records what a widget would see. Presses are
 * added before BeginFrame, which then settles IsDown and Position for that frame.
 */
using System.Numerics;

namespace SableFen.Engine.Tests.Widgets;

public sealed class ClickQueueTests
{
    /// <param name="frames">For each frame its presses, and "h" when the button is still held at its end.</param>
    [Theory]
    [InlineData("1 0 0", "D--")]
    [InlineData("1h 0h 0 0", "DD--")]
    [InlineData("2 0 0 0 0", "D-D--")]
    [InlineData("1h 1h 0h 0h 0", "D-DD-")]
    [InlineData("9 0 0 0 0", "D-D--")]
    [InlineData("0h 0h 0", "DD-")]
    public void Every_press_is_down_for_a_frame_and_up_for_a_frame(string frames, string seen)
    {
        var queue = new ClickQueue();
        string states = "";
        foreach (string frame in frames.Split(' '))
        {
            // "2 0 0 0 0" gives "D-D--": the second press waits until the first has been up for a
            // frame. Nine presses give the same, so the surplus is dropped.
            for (int press = 0; press < frame[0] - '0'; press++)
            {
                queue.Add(Vector2.Zero);
            }

            queue.BeginFrame(frame.EndsWith('h'));
            states += queue.IsDown ? "D" : "-";
        }

        Assert.Equal(seen, states);
    }

    [Fact]
    public void A_short_click_ends_where_it_began()
    {
        var queue = new ClickQueue();
        queue.Add(Vector2.One);
        var places = new List<Vector2?>();
        for (int frame = 0; frame < 3; frame++)
        {
            queue.BeginFrame(isHeld: false);
            places.Add(queue.Position);
        }

        // The place is kept for the frame of the release and gone in the next.
        Assert.Equal([Vector2.One, Vector2.One, null], places);
    }
}
