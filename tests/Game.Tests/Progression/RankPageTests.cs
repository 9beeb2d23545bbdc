/*
 * Opens the rank page from the screen catalogue and steps through its first 150 frames. In each it
 * compares how far the badge reaches with the room left before the title and the stamp, and at the
 * end both words must be fully visible.
 */
using SableFen.Engine;
using SableFen.Game.Progression.Ranks;
using SableFen.Screens;

namespace SableFen.Game.Tests.Progression;

public sealed class RankPageTests
{
    /// <summary>The new badge comes from near the player, larger than its place.</summary>
    [Fact]
    public void The_badge_that_lands_covers_no_words()
    {
        using var run = new Run();
        ScreenCase page = ScreenCatalogue.Named("UnlockItemUI");
        page.Arrive();
        page.Open();
        Widget badge = Shown("rankControl");
        Label[] words = [(Label)Shown("Title"), (Label)Shown("Stamp")];
        for (int frame = 0; frame < 150; frame++)
        {
            // Half the height at the current scale: 100 high at scale 2 reaches 100 from its
            // centre. An invisible badge reaches nowhere.
            float reach = badge.Alpha > 0f ? badge.Rect.Height / 2f * badge.Object.LocalScale.Y : 0f;
            foreach (Label word in words.Where(word => word.Alpha > 0f))
            {
                // Only the vertical distance counts, from the badge's centre to the near edge of
                // the text.
                float gap = MathF.Abs(word.Rect.Y - badge.Rect.Y) - word.TextHeight / 2f;
                Assert.True(reach <= gap, $"Frame {frame}: {word.Text} lies under the badge.");
            }

            run.Step();
        }

        Assert.All(words, word => Assert.Equal(1f, word.Alpha));
    }

    private static Widget Shown(string name) => Find.One<UnlockItemUI>()!.Object.Child(name)!.Get<Widget>()!;
}
