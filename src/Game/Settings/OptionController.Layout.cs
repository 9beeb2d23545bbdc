/*
 * Builds the settings panel and lays it out, on the map as well as for the menu of a battle. Build
 * makes the controls once, and AddRow stores for each a Row with its page, its condition and an
 * action that writes the setting into the control. Refresh then settles what can change: title,
 * height, foot, visible rows, their places and their values. Tabs, switches and arrows call
 * Refresh, so a control never has to update other rows itself.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>The settings as rows of a panel: a name on the left, a control on the right.</summary>
public sealed partial class OptionController
{
    private const float RowHeight = 44f;
    private const float PanelWidth = 700f;
    private const float IdHeight = 26f;

    /// <summary>
    /// The order of adding is the order from top to bottom on a page.
    /// </summary>
    private readonly List<Row> rows = [];
    private DialogFrame frame = null!;
    private Tabs pages = null!;

    /// <summary>Where the rows go that are being added.</summary>
    private SettingsPage filling;
    private KeyList keys = null!;
    private Label userId = null!;
    private SceneObject btns_WorldMap = null!;
    private SceneObject btns_Battle = null!;
    private Button btnExit = null!;

    /// <summary>A battle's menu has the first only.</summary>
    private enum SettingsPage
    {
        /// <summary>
        /// The numbers serve as indexes of the tabs, so the order here has to be that of the titles
        /// in Build. Game is 0 and so also the page that filling starts with.
        /// </summary>
        Game,
        Account,
        Help,
    }

    private static UserData Data => System.userData;

    public override void Refresh()
    {
        bool battle = IsInBattle;
        frame.Title =
            !battle ? Say("SETTINGS")
            : Gameplay.instance.isPvP() ? Say("The match goes on")
            : Say("Paused");
        // Only the Game page counts, so the panel keeps its height when the tab changes. On the
        // map Damage is hidden and in a battle Language is, which leaves six rows either way: 6 *
        // 44 = 264. To that come 70 for tabs and id on the map, or 96 for the keys in a battle.
        int lines = rows.Count(row => row.Page == SettingsPage.Game && row.IsShown());
        frame.Height = DialogFrame.Chrome + lines * RowHeight + Metrics.Gap + (battle ? KeyList.Height : IdHeight + RowHeight);
        pages.Object.Active = !battle;
        // A player who is not signed in sees his udid, even if GetUserId would give another id.
        // With cheats on, the game server's address follows.
        userId.Text =
            $"{Say("ID: ")}{(IsSignedIn ? System.GetUserId() : Data.udid)}{(System.isUseCheat ? $" > {NetworkInfos.Settings.GameServer}" : "")}";
        btns_Battle.Active = battle;
        btns_WorldMap.Active = !battle;
        VSystem.ShowWayOut(btnExit);
        // On the map the tabs take the top of the body; in a battle they are hidden and the rows
        // begin there.
        Area rest = frame.Body.WithoutTop(battle ? 0f : RowHeight + Metrics.Small);
        foreach (Row row in rows)
        {
            // rest shrinks only for rows that show, so a hidden one leaves no hole and the next
            // moves up.
            row.Line.Object.Active = (int)row.Page == pages.Selected && row.IsShown();
            if (row.Line.Object.Active)
            {
                row.Line.Rect = rest.TopPart(RowHeight);
                rest = rest.WithoutTop(RowHeight);
                // Hidden rows keep an old value in their control until a later Refresh shows them.
                row.ShowValue();
            }
        }

        // The keys go directly below the last visible row, into what rest has left.
        if (battle || pages.Selected == (int)SettingsPage.Help)
        {
            keys.Show(rest.TopPart(KeyList.Height), battle);
        }
        else
        {
            keys.Hide();
        }
    }

    protected override void Build()
    {
        // Has to come first, since the tabs, rows and feet are all put into this frame. Title and
        // height are provisional until Refresh.
        frame = AddFrame("", PanelWidth, 400f);
        string[] titles = [Say("Game"), Say("Account"), Say("Help")];
        pages = frame.Object.AddTabs("Pages", frame.Body.TopPart(RowHeight), titles, _ => Refresh());
        AddSwitch("Music", Say("Music"), () => Data.isEnableSoundBG, SetMusic);
        AddSwitch("Sound", Say("Sound"), () => Data.isEnableSoundEffect, on => Data.isEnableSoundEffect = on);
        AddRow("Sensitivity", Say("Aim sensitivity"), AddSensitivity);
        // showDamageType is the index into these names: 0 is CRITICAL, 1 NEVER and 2 ALWAYS.
        // Another order would change what a stored value means.
        string[] damageNames = [Say("CRITICAL"), Say("NEVER"), Say("ALWAYS")];
        AddChoice(
            "Damage",
            Say("Damage numbers"),
            damageNames,
            () => Data.showDamageType,
            value => Data.showDamageType = value,
            () => IsInBattle
        );
        AddRow("Language", Say("Language"), AddLanguage, () => !IsInBattle);
        // Two steps only, so a level other than High is shown as Low.
        AddChoice(
            "Quality",
            Say("Graphics"),
            [Say("Low"), Say("High")],
            () => DeviceInfo.instance.performanceLevel == PerformanceLevel.High ? 1 : 0,
            value => DeviceInfo.instance.performanceLevel = value == 1 ? PerformanceLevel.High : PerformanceLevel.Low
        );
        AddSwitch("FullScreen", Say("Full screen"), () => GameWindow.IsFullScreen, on => GameWindow.IsFullScreen = on);
        // AddRow reads filling at the moment of adding, so the page has to be set before its rows
        // are added.
        filling = SettingsPage.Account;
        AddCloudRows();
        AddAccountRows();
        filling = SettingsPage.Help;
        AddHelpRows();
        // The area only gives the list its size for building; KeyList.Show moves it to its place.
        keys = new KeyList(frame.Object, "Keys", frame.Body.BottomPart(KeyList.Height));
        AddMapFoot();
        AddBattleFoot();
    }

    private void AddMapFoot()
    {
        // This foot and the battle's both lie at the bottom of the frame, and Refresh leaves just
        // one of them active.
        SceneObject foot = btns_WorldMap = frame
            .Object.AddGroup("btns_WorldMap", frame.Content.BottomPart(DialogFrame.ButtonHeight + IdHeight))
            .Object;
        Area[] buttons = foot.Room().TopPart(DialogFrame.ButtonHeight).Columns(2, Metrics.Gap);
        foot.AddButton("BtnClose", Say("Cancel"), buttons[0], OnCloseClick);
        foot.AddButton("BtnAccept", Say("OK"), buttons[1], OnAcceptClick, ButtonKind.Primary);
        // Uses 18 of the 26 in IdHeight, which leaves 8 between the buttons and this line.
        Area line = foot.Room().BottomPart(18f);
        userId = foot.AddLabel("UserId", "", TypeScale.Caption, line.WithoutRight(250f), Palette.Faint);
        string version = $"{Say("Build version: ")}{VersionInfo.VersionString}";
        foot.AddLabel("BuildVer", version, TypeScale.Caption, line.RightPart(250f), Palette.Faint, TextAlign.Right);
    }

    private void AddBattleFoot()
    {
        btns_Battle = frame.Object.AddGroup("btns_Battle", frame.Foot).Object;
        Area[] buttons = btns_Battle.Room().Columns(2, Metrics.Gap);
        btnExit = btns_Battle.AddButton("BtnExit", Say("Leave mission"), buttons[0], OnExitClick);
        btns_Battle.AddButton("BtnResume", Say("Resume"), buttons[1], OnResumeClick, ButtonKind.Primary);
    }

    private static void SetMusic(bool on)
    {
        Data.isEnableSoundBG = on;
        // In a battle the setting is only stored, and SoundManager is not told of it here.
        if (!IsInBattle)
        {
            SoundManager.instance.SetEnableSoundBG();
        }
    }

    /// <param name="addControl">Adds the control, and answers what writes the setting's value into it.</param>
    /// <param name="note">What the setting is for, where its name does not say it.</param>
    private void AddRow(
        string name,
        string title,
        Func<SceneObject, Area, Action> addControl,
        Func<bool>? isShown = null,
        string note = ""
    )
    {
        // The place is provisional, the same for each row; Refresh moves the line to its own.
        Widget line = frame.Object.AddGroup($"{name}Row", frame.Body.TopPart(RowHeight));
        // Keeps 240 free on the right for a control of 230, so that 10 lie between the words and
        // the control.
        Area words = line.LocalRect.WithoutRight(240f);
        Label head = line.Object.AddLabel("Name", title, TypeScale.Strong, words, Palette.Ash);
        if (note != "")
        {
            head.Rect = words.TopPart(28f);
            line.Object.AddLabel("Note", note, TypeScale.Caption, words.BottomPart(20f), Palette.Faint);
        }

        line.Object.AddFill("Line", line.LocalRect.BottomPart(1f), Palette.Edge, 0.35f);
        // addControl runs here, once, while the action that it returns runs at each Refresh that
        // shows the row. Without a condition the row shows whenever its page does.
        rows.Add(new Row(filling, line, addControl(line.Object, line.LocalRect.RightPart(230f)), isShown ?? (() => true)));
    }

    private static Action AddSensitivity(SceneObject line, Area place)
    {
        Slider slider = line.AddSlider("Sensitivity", place.Inset(8f, 0f), System.GetValueSliderSen(), System.SetSensitivity);
        SoundProcssBar tick = slider.Object.Add<SoundProcssBar>();
        slider.Changed += _ => tick.OnSliderChange();

        // The step tutorial goes on once the knob was pressed and let go.
        int countPress = 0;
        slider.Object.GetOrAdd<TouchArea>().Pressed += _ =>
        {
            // The order of the test matters: outside the tutorial nothing is counted. The first
            // event makes 1 and does nothing, the second makes 2 and reports the click. A slider
            // without a TutorialNode is passed over.
            if (VTutorialManager.isTutorialPlay && ++countPress >= 2)
            {
                slider.Object.Get<TutorialNode>()?.OnClick();
            }
        };
        return () => slider.Value = System.GetValueSliderSen();
    }

    private Action AddLanguage(SceneObject line, Area place)
    {
        Button button = line.AddButton("BtnLanguage", " ", place.RightPart(200f).Inset(0f, 3f), ChooseLanguage);
        // Replaces the blank caption from above as soon as Refresh shows the row.
        return () => button.SetText(Languages.Of(Data.langUse).Name);
    }

    /// <summary>A new language makes all screens anew, this one too.</summary>
    private void ChooseLanguage()
    {
        // Comes first, as this screen is among those that the choice replaces.
        Keep();
        System.ChooseLangClick();
    }

    private void AddSwitch(
        string name,
        string title,
        Func<bool> read,
        Action<bool> write,
        Func<bool>? isShown = null,
        string note = ""
    )
    {
        AddRow(name, title, AddControl, isShown, note);

        Action AddControl(SceneObject line, Area place)
        {
            Label state = line.AddLabel($"{name}State", "", TypeScale.Caption, place.WithoutRight(70f), align: TextAlign.Right);
            Toggle toggle = line.AddToggle(name, place.RightPart(58f), read(), write);
            // The whole screen is refreshed and not just this row, because other rows can depend
            // on the switch: the kinds of notification show only while notifications are on.
            toggle.Changed += _ => Refresh();
            return () =>
            {
                // Reads the setting back instead of trusting the toggle, so that the row shows
                // what write has really left there.
                toggle.Set(read());
                state.Text = read() ? Say("ON") : Say("OFF");
                state.Color = read() ? Palette.Bone : Palette.Faint;
            };
        }
    }

    /// <summary>A value between two arrows.</summary>
    private void AddChoice(
        string name,
        string title,
        string[] names,
        Func<int> read,
        Action<int> write,
        Func<bool>? isShown = null
    )
    {
        AddRow(name, title, AddControl, isShown);

        // A stored value outside the names counts as the nearest one: with three names, 7 is taken
        // as 2 and -1 as 0. There has to be at least one name, since Clamp throws if its maximum
        // is below its minimum.
        int Value() => Math.Clamp(read(), 0, names.Length - 1);

        void Move(int by)
        {
            // Starts from the clamped value, so a stored 7 with three names goes to 1 on the left
            // arrow. There is no limit here: the arrows are disabled at the ends, and that keeps
            // the result within the names.
            write(Value() + by);
            Refresh();
        }

        Action AddControl(SceneObject line, Area room)
        {
            Area place = room.RightPart(200f).Inset(0f, 3f);
            Label label = line.AddLabel($"{name}Value", "", TypeScale.Caption, place.Inset(44f, 0f), align: TextAlign.Centre);
            Button less = line.AddButton($"{name}Less", "", place.LeftPart(40f), () => Move(-1), symbol: "arrow.left");
            Button more = line.AddButton($"{name}More", "", place.RightPart(40f), () => Move(1), symbol: "arrow");
            return () =>
            {
                label.Text = names[Value()];
                less.IsInteractable = Value() > 0;
                more.IsInteractable = Value() < names.Length - 1;
            };
        }
    }

    private sealed record Row(SettingsPage Page, Widget Line, Action ShowValue, Func<bool> IsShown);
}
