/*
 * Opens the touch prompt, the message box, the rank panel and the announcement of a new mode
 * directly over the map, then answers them with scripted keys and clicks. Counters raised in the
 * callbacks show which answer ran and how often. The steps between showing and pressing matter,
 * because a question ignores keys for a short while after it appears.
 */
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Briefing;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Ui;

/// <summary>The touch prompt and the announcement of a new mode, opened as a caller would.</summary>
public sealed class PromptTests : MapFixture
{
    [Fact]
    public void The_touch_prompt_runs_its_newest_action_once()
    {
        List<string> ran = [];
        VTouchAction.instance.Show("A", () => ran.Add("replaced"));
        // The second Show replaces the waiting action without running it, so "replaced" must never
        // be added.
        VTouchAction.instance.Show("B", () => ran.Add("newest"));
        ScriptedPointer pointer = ScriptedPointer.Take();

        pointer.Click(VTouchAction.instance.Object.Child("Plate")!);
        // The click has already used up the action; this Enter would add a second "newest" if the
        // prompt still held it.
        pointer.Tap(Key.Enter);
        pointer.Finish();

        Assert.Equal(["newest"], ran);
        Assert.False(VTouchAction.instance.IsOpen);
    }

    /// <summary>Both halves of a double press reach the game, and the first has opened the question or changed it.</summary>
    [Theory]
    [InlineData(0f, 0)]
    [InlineData(0.2f, 0)]
    [InlineData(0.5f, 1)]
    public void A_question_takes_no_key_that_was_meant_for_what_was_there_before(float seconds, int answers)
    {
        int first = 0,
            second = 0;
        VMessageBox box = VMessageBox.instance;
        // The second question opens inside the first one's callback, while Enter is still down. A
        // box that heard a held key would pay at once and give (1, 1).
        box.Show(VMessageType.Question, "", "Sure?", () =>
        {
            first++;
            box.Show(VMessageType.QuestionBuyWithPrice, "", "Pay?", () => second++);
        });
        Run.Current.StepFor(1f);
        ScriptedPointer hand = ScriptedPointer.Take();
        hand.Press(Key.Enter);
        hand.Finish();
        Run.Current.StepFor(2f); // Held on, it presses nothing more.
        Assert.Equal((1, 0), (first, second));

        // Showing the question again restarts its wait. After 0 or 0.2 seconds the press below is
        // ignored; after 0.5 it answers once.
        box.Show(VMessageType.QuestionBuyWithPrice, "", "Pay?", () => second++);
        Run.Current.StepFor(seconds);
        // Enter is still down from the first question, so it has to be let go before it can count
        // as a new press.
        hand.Release(Key.Enter);
        hand.Press(Key.Enter);
        hand.Release(Key.Enter);
        hand.Finish();
        Assert.Equal((1, answers), (first, second));
    }

    [Fact]
    public void Enter_does_not_delete_what_cannot_be_brought_back()
    {
        int deleted = 0,
            kept = 0;
        // With isGrave, Enter takes the second callback, the refusal, so kept becomes 1 and
        // deleted stays 0.
        VMessageBox.instance.Show(VMessageType.Question, "", "Delete?", () => deleted++, () => kept++, isGrave: true);
        Run.Current.StepFor(1f);
        ScriptedPointer.Take().Tap(Key.Enter);
        ScriptedPointer.Take().Finish();
        Assert.Equal((0, 1), (deleted, kept));
    }

    [Fact]
    public void Enter_goes_on_from_a_new_rank_unless_something_lies_over_it()
    {
        UnlockItemUI rank = Gui.Get<UnlockItemUI>();
        rank.ShowMe();
        Run.Current.StepFor(1f);
        VMessageBox.instance.Show(VMessageType.Question, "", "", () => { });
        ScriptedPointer keys = ScriptedPointer.Take();
        keys.Tap(Key.Enter);
        Run.Current.StepFor(0.5f);
        Assert.True(rank.IsOpen);

        // With the box gone nothing lies over the rank panel, so the same key that left it open
        // before must now close it.
        VMessageBox.instance.Hide();
        Run.Current.StepFor(0.5f);
        keys.Tap(Key.Enter);
        Run.Current.StepFor(0.5f);
        Assert.False(rank.IsOpen);
    }

    [Theory]
    [InlineData(NewFeaturePopup.NewFeature.Endless, "BtnGo", true)]
    [InlineData(NewFeaturePopup.NewFeature.Endless, "BtnClose", false)]
    [InlineData(NewFeaturePopup.NewFeature.GunTrial, "BtnGo", false)] // He has no trial today.
    public void The_announcement_leads_to_its_mission_when_there_is_one(
        NewFeaturePopup.NewFeature feature,
        string button,
        bool leads
    )
    {
        (Game.level, Game.userData.MissionTrialId) = (8, 0);
        NewFeaturePopup popup = Gui.Get<NewFeaturePopup>();
        popup.Show(feature);
        Run.Current.StepFor(0.5f);

        // The message goes straight to the button, so this tests what the button does and not
        // whether a pointer can reach it.
        popup.Object.Below(button)!.Send("OnClick");
        Run.Current.StepFor(1f);

        // The pattern is false for null as well, so a mission screen that doesn't exist counts as
        // not open.
        Assert.Equal((false, leads), (popup.IsOpen, Gui.Existing<ControlMission>() is { IsOpen: true }));
    }
}
