/*
 * Holds the frame of the quest screen: three tabs, their pages, the badges and the way out. Show
 * remembers the tab and opens the screen, and Refresh then shows that tab's page, lets it fill
 * itself and updates the badges. The number of a QuestSubTab is used as the index of both page and
 * button, so enum, pages and titles must keep the same order. RunningEffect is asked before the
 * tab changes or the exit is taken, so that a running celebration is not interrupted.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Settings;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>The quest screen: main quests with their skull rank, the day's tasks and the event's.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/0GuiQuest")]
public sealed partial class GuiQuestEvent : GameScreen
{
    private const int TitleEvent = 100007,
        TextOpensAtRank = 5248,
        TextHowToRise = 5249;

    private Tabs goQuestTabs = null!;
    private SceneObject[] pages = [];
    private Label lockDailyQuest = null!,
        lbNotify_Daily = null!,
        lbNotify_Event = null!;
    private GuiDailyTaskEvent dailytask = null!;
    private GuiEventTaskEvent eventtask = null!;
    private QuestSubTab tab;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_QUEST;

    /// <summary>Something is being handed in or celebrated: tabs and the way out wait.</summary>
    public bool RunningEffect => runningEffect || uiItems.Any(row => row.RunningEffect) || Game.showingLevelUpUI;

    private static VSystem Game => VSystem.instance;

    /// <summary>Asked for from everywhere, but the screen is retired: this only closes it.</summary>
    public void ShowQuest(QuestSubTab type) => Hide();

    /// <summary>
    /// The tab is set before opening, because Refresh reads it to choose the page.
    /// </summary>
    public void Show(QuestSubTab first)
    {
        tab = first;
        Open();
    }

    /// <summary>Closes, and lets the prompts come that waited for a quiet moment.</summary>
    public void Hide(bool isGoToEventUI = false)
    {
        Close();
        // On the way to the event screen the prompts are passed over; isShowRate stays set and is
        // asked about at a later close.
        if (isGoToEventUI)
        {
            Game.subMapState = SubMapState.MAP_STATE_EVENT;
            return;
        }

        if (Game.isShowRate)
        {
            // Cleared before the prompt is shown, so one request brings one prompt.
            Game.isShowRate = false;
            Game.ShowRatingGame();
        }

        GuiManager.instance.bigMap.CheckRemindSyncData();
    }

    public void OnBtnExitClick()
    {
        if (RunningEffect)
        {
            return;
        }

        // Until the friend screen was closed the map refuses much, and only a social network leads to that screen.
        if (VTutorialManager.IsActiveTutorial2() && Game.facebookEventManager.facebookManager.IsLoggedIn())
        {
            Game.ActiveTutorialInviteFriends();
        }

        if (RemindLoginFB.IsShowRemindFB())
        {
            PopupController.Instance.Push(
                _ => GuiManager.instance.remindLoginFB.Show(),
                POPUP_NAME.REMINDFB,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.WORLDMAP
            );
        }

        // Away from the map the game state is changed to load it, and Hide with its prompts is
        // passed over. On the map the progress is saved and the screen simply hides.
        if (Game.curSceneID != SceneID.Map)
        {
            Close();
            Game.gameNextState = GameState.GAME_STATE_LOADING_MAP;
        }
        else
        {
            Game.SaveGame();
            Hide();
            if (Game.currentSkinRecord != null)
            {
                GuiManager.instance.Show(GuiManager.instance.guiChallengeEventController);
            }
        }

        GuiManager.instance.bigMap.ShowRecommend();
    }

    public override void Refresh()
    {
        // Without event quests the button is hidden, but the page still exists, so the indexes of
        // the others do not move.
        goQuestTabs.ButtonOf((int)QuestSubTab.Event).Object.Active = Game.HasEventQuests;
        goQuestTabs.Select((int)tab);
        for (int i = 0; i < pages.Length; i++)
        {
            pages[i].Active = i == (int)tab;
        }

        switch (tab)
        {
            case QuestSubTab.Main:
                RefreshMain();
                break;
            case QuestSubTab.Daily:
                // The task list and the note about the required level take turns: exactly one of
                // them is active.
                dailytask.Object.Active = Game.level >= VDefine.MAX_DAILY_MISSION_SHOW;
                lockDailyQuest.Object.Active = !dailytask.Object.Active;
                lockDailyQuest.Text =
                    $"{VUtil.ParseString(TextOpensAtRank, [VDefine.MAX_DAILY_MISSION_SHOW])}\n{VUtil.GetString(TextHowToRise)}";
                // Called for a locked tab too; the list tests the level itself before it draws
                // quests.
                dailytask.Show();
                break;
            case QuestSubTab.Event:
                eventtask.Show();
                break;
        }

        // Comes last, because the pages clear their marks for a new feature while they prepare,
        // and the badge should then show a count.
        UpdateNotify();
    }

    protected override void Build()
    {
        TopBar.Add(Object, Say("Quests"), back: OnBtnExitClick);
        Area room = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap),
            body = room.WithoutTop(Metrics.TouchSize + Metrics.Gap);
        // The names come in the order of their values, so a page's index equals its enum value as
        // long as those run from 0 without gaps.
        pages = [.. Enum.GetNames<QuestSubTab>().Select(name => Object.AddGroup($"{name}Panel", body).Object)];
        string[] titles = [Say("Main"), Say("Daily quests"), VUtil.GetString(TitleEvent)];
        goQuestTabs = Object.AddTabs("QuestTabs", room.TopPart(Metrics.TouchSize).LeftPart(660f), titles, ChooseTab);
        // Badges sit on the tab buttons, so the tabs have to be made first.
        lbNotify_Daily = AddBadge(QuestSubTab.Daily);
        lbNotify_Event = AddBadge(QuestSubTab.Event);

        BuildMain(pages[(int)QuestSubTab.Main]);
        SceneObject daily = pages[(int)QuestSubTab.Daily];
        // The list gets a group of its own inside the page, so that it can be switched off while
        // the lock note beside it stays visible.
        dailytask = daily.AddGroup("dailytask", daily.Room()).Object.Add<GuiDailyTaskEvent>();
        lockDailyQuest = daily.AddText("lockDailyQuest", "", daily.Room().Centre(420f, 80f));
        eventtask = pages[(int)QuestSubTab.Event].Add<GuiEventTaskEvent>();
    }

    protected override void Subscribe()
    {
        Listen(Game, nameof(Game.QuestComplete), UpdateNotify);
        // Removing the handler first keeps it registered once, even if this runs again without a
        // close in between. Twice would check a skipped quest twice.
        GuiManager.instance.guiSkipQuest.OnClosed -= guiSkipQuest_OnClosed;
        GuiManager.instance.guiSkipQuest.OnClosed += guiSkipQuest_OnClosed;
    }

    protected override void Closed()
    {
        // A celebration that was cut off by closing would otherwise leave the flag set, and tabs
        // and exit would refuse to work the next time.
        runningEffect = false;
        GuiManager.instance.guiSkipQuest.OnClosed -= guiSkipQuest_OnClosed;
    }

    protected override void OnBack() => OnBtnExitClick();

    private Label AddBadge(QuestSubTab of)
    {
        SceneObject face = goQuestTabs.ButtonOf((int)of).Object;
        return face.AddLabel(
            "Notify",
            "",
            TypeScale.Caption,
            face.Room().Inset(Metrics.Small, 1f).TopPart(14f),
            Palette.Signal,
            TextAlign.Right
        );
    }

    private void ChooseTab(int index)
    {
        // A click on the open tab would otherwise build its page again for nothing.
        if (index == (int)tab)
        {
            return;
        }

        if (RunningEffect)
        {
            // The change is refused, so the selection is put back on the tab whose page is still
            // showing.
            goQuestTabs.Select((int)tab);
            return;
        }

        tab = (QuestSubTab)index;
        Refresh();
    }

    /// <summary>
    /// Runs on each refresh and whenever a quest is completed. "New" takes precedence over the
    /// number of finished quests not yet claimed, and for daily quests it also needs the opening
    /// level.
    /// </summary>
    private void UpdateNotify()
    {
        bool isDailyNew = Game.userData.dailyQuestNewFeature && Game.level >= VDefine.MAX_DAILY_MISSION_SHOW;
        lbNotify_Daily.Text = isDailyNew ? Say("New") : MapBadges.Count(Game.dailyQuestManager.CountFinishedQuestButNotClaimed());
        lbNotify_Event.Text = Game.userData.eventQuestNewFeature
            ? Say("New")
            : MapBadges.Count(Game.eventQuestManager.CountFinishedQuestButNotClaimed());
    }
}
