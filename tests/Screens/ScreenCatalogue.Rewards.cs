/*
 * Lists the cases for daily gifts, achievements and quests, and for settings, feedback and message
 * boxes. Where a screen depends on progress, a small helper first writes it into Sys or its
 * managers and then opens the screen, so the order inside the helpers matters. Some cases ignore
 * the screen they are handed and open it through Gui or Sys instead, the way the game's own calls
 * do.
 */
using SableFen.Engine;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Achievements;
using SableFen.Game.Progression.Login;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Settings;
using SableFen.Game.Ui;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Rewards =>
        [
            Case<DailyBonusGui>(calendar => ShowGift(calendar, day: 4)),
            Case<DailyBonusGui>("gun day", calendar => ShowGift(calendar, day: 7)),
            Case<DailyBonusGui>("gun owned", calendar =>
            {
                // The gun is unlocked before the calendar opens, so day 7 is shown to a player who
                // already owns Magnum; "gun day" shows the same day without this step.
                Sys.UnlockGunByEvent("Magnum");
                ShowGift(calendar, day: 7);
            }),
            Case<DailyBonusGui>("taken", calendar => calendar.ShowAsked()),
            Case<GuiAchievementEvent>(ShowAchievements) with
            {
                ProperNames = ["Установлено деталей (MGL): 6", "Установлено деталей (Mc Milan CS5): 6"],
            },
            Case<GuiQuestEvent>(ShowMainQuests),
            Case<GuiQuestEvent>("daily", ShowBattlePassTasks),
            Case<GuiQuestEvent>("daily without a pass", screen => screen.Show(QuestSubTab.Daily)),
            Case<GuiQuestEvent>("event", screen => screen.Show(QuestSubTab.Event)),
            Case<GuiSkipQuestEvent>(_ => Gui.Show(Gui.guiSkipQuest, 1)),
            Case<GuiSkipQuestEvent>("sharing", _ => Gui.Show(Gui.guiSkipQuest, 11, true)),
            Case<VRecommend>(box => box.ShowDailyRecommend(Sys.dailyQuestManager.GetIncompleteQuest())),
        ];

    private static ScreenCase[] SettingsScreens =>
        [
            Case<OptionController>("account", settings => ShowPage(settings, 1)),
            Case<OptionController>("help", settings => ShowPage(settings, 2)) with
            {
                ProperNames = ["Esc", "Space"],
            },
            Case<NotificationGuiEvent>(_ => Gui.ShowNotificationSettings()),
            Case<NoticeControl>(_ => Gui.ShowNotice()),
            Case<GuiFeedBack>(dialog => dialog.ShowFeedbackPopup()),
            Case<GuiFeedBackSniper>(survey => survey.Open()),
            Case<RemindLoginFB>(dialog => dialog.Show()),
            Case<PauseGameUI>(_ => Gui.Show(Gui.pauseGameUIController)) with
            {
                IgnoresEscape = true,
            },
            Case<VMessageBox>("deleting the account", _ => Sys.DeleteAccountClick()),
            Case<VMessageBox>("waiting", box =>
                box.Show(VMessageType.Blank, UiScreen.Say("Notice"), UiScreen.Say("Please wait"))
            ) with
            {
                IgnoresEscape = true,
            },
            Case<VMessageBox>("no video", box =>
                box.Show(VMessageType.CustomOfferWall, UiScreen.Say("FREE GOLD"), "", box.Hide, box.Hide)
            ),
            Case<VMessageBox>("reward", box =>
                box.Show(
                    VMessageType.GetReward,
                    UiScreen.Say("REWARD"),
                    "",
                    box.Hide,
                    spriteNameItem: "AK47_4",
                    itemtype: "PAY_SKIN"
                )
            ),
        ];

    /// <summary>Only a battle pass's quests pay by themselves.</summary>
    private static void ShowBattlePassTasks(GuiQuestEvent screen)
    {
        // Comes before the battle pass quests are read and changed. The case "daily without a
        // pass" opens the same tab without this call.
        LiveEvents.PutOn();
        // The first quest gets a full counter and the DONE status together, so the two agree.
        var quests = Sys.dailyQuestManager.BattlePassQuests;
        (quests[0].curCounter, quests[0].status) = (quests[0].counterObjective, DailyQuestStatus.DONE);
        // Leaves the second quest under way. The division drops the remainder, so an objective of
        // 5 gives 2; an objective of 1 would give 0.
        quests[1].curCounter = quests[1].counterObjective / 2;
        screen.Show(QuestSubTab.Daily);
    }

    private static void ShowGift(DailyBonusGui calendar, int day)
    {
        Sys.dayFirstGetGift = 1;
        // Both day values move together while the first gift day stays at 1, so day 4 means a
        // player whose first gift day is 1 and whose count stands at 4.
        Sys.countLastDayGift = Sys.userData.DayOfWaitingGift = day;
        calendar.ShowMe();
    }

    private static void ShowAchievements(GuiAchievementEvent screen)
    {
        // Three different counters are filled before Open, so the list has progress to show for
        // more than one kind of achievement.
        Sys.userData.currAchievementData[AchievementType.KillZombie] = 64;
        Sys.userData.currAchievementData[AchievementType.Headshot] = 50;
        Sys.userData.currAchievementData[AchievementType.HeadshotContinuously] = 50;
        screen.Open();
    }

    private static void ShowMainQuests(GuiQuestEvent screen)
    {
        Sys.questManager.SetCompletedQuest(1);
        // Quest 1 is completed and quest 2 only begun, which puts both states on one page. Quest 2
        // must exist, or this line throws.
        Sys.questManager.GetQuestData(2)!.currCounter = 3;
        screen.Show(QuestSubTab.Main);
    }

    private static void ShowPage(OptionController settings, int page)
    {
        Gui.Show(Gui.optionControllerController);
        // The page is chosen on the tabs below Frame/Pages, after the controller has been shown;
        // Refresh then runs with the chosen page selected. A renamed child would end in a null
        // reference here.
        settings.Object.Child("Frame/Pages")!.Get<Tabs>()!.Select(page);
        settings.Refresh();
    }
}
