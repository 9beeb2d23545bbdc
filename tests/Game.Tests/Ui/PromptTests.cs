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
        VTouchAction.instance.Show("B", () => ran.Add("newest"));
        ScriptedPointer pointer = ScriptedPointer.Take();

        pointer.Click(VTouchAction.instance.Object.Child("Plate")!);
        pointer.Tap(Key.Enter);
        pointer.Finish();

        Assert.Equal(["newest"], ran);
        Assert.False(VTouchAction.instance.IsOpen);
    }

    [Theory]
    [InlineData(VMessageType.Information, true)]
    [InlineData(VMessageType.OKBtnOnly, true)]
    [InlineData(VMessageType.Question, false)] // Nothing is bought by a hasty key.
    public void Enter_presses_the_button_of_a_box_that_has_only_one(VMessageType type, bool isPressed)
    {
        var presses = 0;
        VMessageBox.instance.Show(type, "", "", () => presses++);
        ScriptedPointer.Take().Tap(Key.Enter);
        Run.Current.StepFor(0.5f);
        Assert.Equal(isPressed ? 1 : 0, presses);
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

        popup.Object.Below(button)!.Send("OnClick");
        Run.Current.StepFor(1f);

        Assert.Equal((false, leads), (popup.IsOpen, Gui.Existing<ControlMission>() is { IsOpen: true }));
    }
}
