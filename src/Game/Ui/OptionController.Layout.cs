/*
 * Builds the settings panel from a list of rows, each a title paired with a delegate that draws
 * its control. BuildLayout clears the panel, asks RowsFor for the rows, sizes the frame from their
 * count, lets each delegate fill the right end of its line and adds a footer. Whether a battle is
 * on decides both the rows and the footer. A control hands each change straight to its callback,
 * without waiting for a footer button.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>The settings as rows of a panel: a name on the left, a control on the right.</summary>
public sealed partial class OptionController
{
    private const float RowHeight = 44f;
    private const float PanelWidth = 560f;

    /// <summary>
    /// The position is the number kept in showDamageType, so a new order here would change what a
    /// stored number means.
    /// </summary>
    private static readonly string[] damageNames = ["CRITICAL", "NEVER", "ALWAYS"];
    /// <summary>
    /// Position 1 is read and written as PerformanceLevel.High; a level other than High shows as
    /// position 0.
    /// </summary>
    private static readonly string[] qualityNames = ["Low", "High"];

    private void BuildLayout()
    {
        // Without this, a second build would leave the widgets of the first beside the new ones.
        Object.Empty();
        bool battle = IsInBattle;
        List<(string Title, Action<SceneObject, Area> Control)> rows = RowsFor(battle);
        // The title takes 40 and the footer 74, with the gap above it. In a battle six rows make
        // 264 + 114 = 378, plus the margins; elsewhere seven make 308 + 114 + 26 = 448. The 26
        // pays for the taller footer, 76 against 50, so 24 stays free above either.
        float height = 2f * Metrics.Margin + 40f + rows.Count * RowHeight + 74f + (battle ? 0f : 26f);

        Object.AddCover("Cover");
        SceneObject frame = Object.AddPlate("Frame", "panel", Object.Room().Centre(PanelWidth, height)).Object;
        frame.AddFill("Rim", frame.Room().TopPart(3f), Palette.Signal);
        Area column = frame.Room().Inset(Metrics.Margin);
        frame.AddLabel("Title", Say(battle ? "GAME PAUSE" : "SETTINGS"), TypeScale.Heading, column.TopPart(28f));

        // The 40 cut off here is the 40 counted in the height; changing only one of them shifts
        // the gap above the footer.
        Area[] lines = column.WithoutTop(40f).TopPart(rows.Count * RowHeight).Rows(rows.Count, 0f);
        for (int i = 0; i < rows.Count; i++)
        {
            // The name stops 240 short of the right edge and the control takes 230, which keeps 10
            // between them.
            frame.AddLabel($"Name{i}", Say(rows[i].Title), TypeScale.Strong, lines[i].WithoutRight(240f), Palette.Ash);
            frame.AddFill($"Line{i}", lines[i].BottomPart(1f), Palette.Edge, 0.35f);
            rows[i].Control(frame, lines[i].RightPart(230f));
        }

        if (battle)
        {
            BuildBattleFooter(frame, column.BottomPart(50f));
        }
        else
        {
            BuildFooter(frame, column.BottomPart(76f));
        }

        frame.PopIn();
    }

    private List<(string Title, Action<SceneObject, Area> Control)> RowsFor(bool battle)
    {
        // The delegates hold on to this object: they read it when their control is drawn and write
        // to it on a change.
        PlayerData.UserData data = System.userData;
        List<(string, Action<SceneObject, Area>)> rows =
        [
            ("Music", (frame, place) => AddSwitch(frame, "Music", place, data.isEnableSoundBG, SetMusic)),
            ("Sound", (frame, place) =>
                AddSwitch(frame, "Sound", place, data.isEnableSoundEffect, on => data.isEnableSoundEffect = on)
            ),
            ("Aim sensitivity", (frame, place) =>
                frame.AddSlider("Sensitivity", place.Inset(8f, 0f), System.GetValueSliderSen(), System.SetSensitivity)
            ),
        ];

        if (battle)
        {
            rows.Add(
                ("Damage numbers", (frame, place) =>
                    AddChoice(frame, "Damage", place, damageNames, data.showDamageType, value => data.showDamageType = value)
                )
            );
        }
        else
        {
            rows.Add(
                ("Auto-buy ammunition", (frame, place) =>
                    AddSwitch(frame, "AutoBuy", place, data.isAutoBuyAmmo, on => data.isAutoBuyAmmo = on)
                )
            );
            rows.Add(("Language", AddLanguage));
        }

        rows.Add(
            ("Graphics", (frame, place) =>
                AddChoice(
                    frame,
                    "Quality",
                    place,
                    qualityNames,
                    DeviceInfo.instance.performanceLevel == PerformanceLevel.High ? 1 : 0,
                    value => DeviceInfo.instance.performanceLevel = value == 1 ? PerformanceLevel.High : PerformanceLevel.Low
                )
            )
        );
        rows.Add(
            ("Full screen", (frame, place) =>
                AddSwitch(frame, "FullScreen", place, GameWindow.IsFullScreen, on => GameWindow.IsFullScreen = on)
            )
        );
        return rows;
    }

    private void BuildFooter(SceneObject frame, Area foot)
    {
        // Of the foot's 76 the buttons take the upper 50 and the captions the lower 18, with 8
        // between.
        Area[] buttons = foot.TopPart(50f).Columns(2, Metrics.Gap);
        frame.AddButton("BtnClose", Say("Cancel"), buttons[0], OnCloseClick);
        frame.AddButton("BtnAccept", Say("OK"), buttons[1], OnAcceptClick, ButtonKind.Primary);
        Area line = foot.BottomPart(18f);
        frame.AddLabel("UserId", $"{Say("ID: ")}{System.userData.udid}", TypeScale.Caption, line.LeftPart(200f), Palette.Faint);
        frame.AddLabel(
            "BuildVer",
            $"{Say("Build version: ")}{VersionInfo.VersionString}",
            TypeScale.Caption,
            line.RightPart(200f),
            Palette.Faint,
            TextAlign.Right
        );
        frame.OnBack(OnCloseClick);
    }

    private void BuildBattleFooter(SceneObject frame, Area foot)
    {
        Area[] buttons = foot.Columns(2, Metrics.Gap);
        frame.AddButton("BtnExit", Say("Leave mission"), buttons[0], OnExitClick);
        frame.AddButton("BtnResume", Say("Resume"), buttons[1], OnResumeClick, ButtonKind.Primary);
        // Back resumes the battle here, while in the other footer it acts as Cancel.
        frame.OnBack(OnResumeClick);
    }

    /// <summary>
    /// The choice is stored in either case, but the change is announced only outside a battle.
    /// </summary>
    private void SetMusic(bool on)
    {
        System.userData.isEnableSoundBG = on;
        if (!IsInBattle)
        {
            System.CallMusicSettingChange(heard: true);
        }
    }

    private void AddLanguage(SceneObject frame, Area place) =>
        frame.AddButton("BtnLanguage", Languages.Of(System.userData.langUse).Name, place.RightPart(200f).Inset(0f, 3f), () =>
        {
            // The handler of the OK button runs first, and the picker opens once it has returned.
            OnAcceptClick();
            GuiManager.instance.languagePicker.Open();
        });

    /// <summary>
    /// The label is not bound to the setting: the toggle's callback rewrites its text and colour,
    /// then passes the value on. A change made elsewhere shows only after the next build.
    /// </summary>
    private static void AddSwitch(SceneObject frame, string name, Area place, bool isOn, Action<bool> changed)
    {
        Label state = frame.AddLabel(
            $"{name}State",
            Say(isOn ? "ON" : "OFF"),
            TypeScale.Caption,
            place.WithoutRight(70f),
            isOn ? Palette.Bone : Palette.Faint,
            TextAlign.Right
        );
        frame.AddToggle(name, place.RightPart(58f), isOn, on =>
        {
            state.Text = Say(on ? "ON" : "OFF");
            state.Color = on ? Palette.Bone : Palette.Faint;
            changed(on);
        });
    }

    /// <summary>A value between two arrows.</summary>
    private static void AddChoice(SceneObject frame, string name, Area place, string[] names, int value, Action<int> changed)
    {
        // Of these 200 each arrow takes 40 at its end, and the label, inset by 44 on both sides,
        // keeps 112.
        place = place.RightPart(200f).Inset(0f, 3f);
        Label label = frame.AddLabel(
            $"{name}Value",
            Say(names[value]),
            TypeScale.Caption,
            place.Inset(44f, 0f),
            align: TextAlign.Centre
        );
        // Declared ahead of the buttons because Refresh uses them, and their click handlers reach
        // Refresh through Step.
        Button? less = null,
            more = null;
        void Step(int by)
        {
            // The captured parameter is the control's memory between clicks. It must stay an index
            // into names, which Refresh ensures by disabling the arrow at either end.
            value += by;
            changed(value);
            Refresh();
        }

        // With three names, a step from 1 to 2 shows the last one and disables the right arrow,
        // since 2 < 2 is false; the left one stays usable.
        void Refresh()
        {
            label.Text = Say(names[value]);
            less!.IsInteractable = value > 0;
            more!.IsInteractable = value < names.Length - 1;
        }

        less = frame.AddButton($"{name}Less", "", place.LeftPart(40f), () => Step(-1), symbol: "back");
        more = frame.AddButton($"{name}More", "", place.RightPart(40f), () => Step(1), symbol: "arrow");
        // Sets the arrows for the starting value, and can run only now that both exist.
        Refresh();
    }
}
