/*
 * Builds a dialog that lists main quests above three buttons: leave, settings and resume. Build
 * creates the quest rows and buttons, and Refresh fills the rows from the player's data and
 * restyles the leave button, so it needs Build to have run. Resuming closes the dialog and hands
 * over to VSystem, while leaving goes through a question that closes the dialog only on a yes.
 * Opening the settings does not close this dialog.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>A battle menu that shows the main quests. The game pauses into the settings instead.</summary>
[Template("Prefab/UI/PauseGame")]
public sealed class PauseGameUI : GameScreen
{
    private const int Rows = 3;

    private WidgetList<GuiQuestItemSimple> mainQuestItem = null!;
    private Button btnExit = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    public void OnResumeClick()
    {
        Close();
        Game.ResumeFromMenu();
    }

    /// <summary>
    /// Passing false clears autoShowQ after an ordinary mission is left; endless and AR runs ignore
    /// it.
    /// </summary>
    public void OnExitClick() => Game.AskToLeaveBattle(Close, reopensRegion: false);

    public void OnSettingCLick() => GuiManager.instance.Show(GuiManager.instance.optionControllerController);

    public override void Refresh()
    {
        // Missing quest data counts as an empty set. With five quests, the first three in the
        // collection's own order are taken, as nothing sorts them.
        mainQuestItem.Show((Game.userData.questMissionData ?? []).Keys.Take(Rows), (row, id) => row.SetInfo(id));
        VSystem.ShowWayOut(btnExit);
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Paused"), 620f, 370f);
        // The rows give up 28 at the bottom and the version line takes 18 of it, which leaves a
        // gap of 10.
        Area[] rows = frame.Body.WithoutBottom(28f).Rows(Rows, Metrics.Small);
        mainQuestItem = new(index => GuiQuestItemSimple.Add(frame.Object, $"Quest{index}", rows[index]));
        Area line = frame.Body.BottomPart(18f);
        frame.Object.AddLabel(
            "versionNumber",
            $"{Say("Version: ")}{Game.buildVersionStr}",
            TypeScale.Caption,
            line,
            Palette.Faint
        );
        // It shares the version label's area, and right alignment keeps the two texts apart.
        frame.Object.AddLabel(
            "buildNumber",
            $"{Say("Build: ")}{VersionInfo.BuildNumber}",
            TypeScale.Caption,
            line,
            Palette.Faint,
            TextAlign.Right
        );
        btnExit = frame.Object.AddButton("BtnExit", Say("Leave mission"), frame.Foot, OnExitClick);
        frame.Arrange(
            (btnExit, true),
            (frame.Object.AddButton("BtnPauseSettings", Say("SETTINGS"), frame.Foot, OnSettingCLick), true),
            (frame.Object.AddButton("BtnResume", Say("Resume"), frame.Foot, OnResumeClick, ButtonKind.Primary), true)
        );
    }

    protected override void Opening() => SoundManager.instance.PauseSoundBack();

    /// <summary>The settings above it may have resumed or left the battle.</summary>
    protected override void Subscribe() => Listen(Game, nameof(Game.BattleMenuClosed), Close);

    protected override void OnBack() => OnResumeClick();
}
