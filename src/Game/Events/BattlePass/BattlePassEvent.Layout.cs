/*
 * Builds the battle pass screen and answers its tabs. A side panel holds the highlighted reward,
 * the player's tier and the pass button; a main panel swaps between the reward board and the
 * quests. Opening the quest tab runs TabSelect, which fits the week tabs with ShowWeeks and then
 * selects or refreshes the current week through TabQuestSelect. The board's places and rows are
 * created here, while the board's own logic moves the rows and calls ArrangeFoot as the view
 * scrolls.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>What the battle pass's screen looks like.</summary>
public sealed partial class BattlePassEvent
{
    private const float SideWidth = 236f,
        LaneWidth = 84f;
    /// <summary>
    /// MostWeeks is how many week tabs are made, once, in BuildQuests. ShowWeeks only hides or
    /// shows them, so the total of weeks has to stay within it.
    /// </summary>
    private const int TextWeek = 6518,
        MostWeeks = 4;

    private Label lbTier = null!,
        lbTierProcess = null!,
        lbEventTime = null!,
        lbNotiQuest = null!,
        lbNotiClaimReward = null!,
        passOwned = null!;
    private Widget boardFoot = null!;
    private Meter sliderProgress = null!;
    private Sprite eventTokenIcon = null!;
    private BattlePassEventReceiveItem highlightItem = null!;
    private Button btnUpgradeBattlePass = null!,
        btnMoreTier = null!,
        btnCollectAll = null!,
        btnBackToCurrentRank = null!;
    private ScrollView boardScrollView = null!;
    /// <summary>
    /// False until the first ArrangeFoot, so that the first call places the buttons even when their
    /// active states already match what is asked.
    /// </summary>
    private bool isFootArranged;
    private Tabs _tab = null!,
        _tabQuest = null!;

    /// <summary>Quests to claim: today's, then those of each week.</summary>
    private Label[] lbWeekNoti = [];
    private GuiDailyTaskEvent dailytask = null!;
    private GuiBattlePassQuest battlepassquest = null!;

    protected override void Build()
    {
        Area room = Object.Room();
        Object.AddPicture("Backdrop", room, Backdrops.Harbour);
        Object.AddFill("Dusk", room, Palette.Ink, 0.4f);
        string title = $"{Say("BATTLE PASS")}  ·  {VUtil.GetBattlePassEventName()}";
        TopBar.Add(Object, title, Say("Quests pay tokens, and tokens raise your tier."), Hide);
        Area page = room.WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap);
        BuildSide(Object.AddPlate("Side", "panel", page.LeftPart(SideWidth)).Object);

        SceneObject panel = Object.AddPlate("Main", "panel", page.WithoutLeft(SideWidth + Metrics.Gap)).Object;
        Area column = panel.Room().Inset(Metrics.Gap),
            body = column.WithoutTop(Metrics.TouchSize + Metrics.Small);
        SceneObject board = panel.AddGroup("Board", body).Object,
            quests = panel.AddGroup("Quests", body).Object;
        BuildBoard(board);
        // Built before the outer tabs, because choosing the quest tab runs TabSelect, which needs
        // _tabQuest and both quest lists.
        BuildQuests(quests);
        _tab = panel.AddTabs(
            "Tabs",
            column.TopPart(Metrics.TouchSize),
            [Say("REWARDS"), Say("Quests")],
            TabSelect,
            [board, quests]
        );
        lbNotiClaimReward = AddNotice(_tab.ButtonOf(0).Object);
        lbNotiQuest = AddNotice(_tab.ButtonOf(1).Object);
    }

    /// <param name="week">0 for today's.</param>
    public void ShowQuests(int week)
    {
        // The outer tab must come first: selecting it picks the current week by itself, and the
        // second call then replaces that with the week asked for.
        _tab.Select(1);
        _tabQuest.Select(week);
    }

    private static Label AddNotice(SceneObject tab) =>
        tab.AddLabel("Notify", "", TypeScale.Strong, NoticePlace(tab), Palette.Signal, TextAlign.Right);

    /// <summary>
    /// A strip 40 wide at the tab's right end, worked out from the tab's present size; ShowWeeks
    /// asks for it again after resizing a tab.
    /// </summary>
    private static Area NoticePlace(SceneObject tab) => tab.Room().Inset(Metrics.Gap, 0f).RightPart(40f);

    private void BuildSide(SceneObject side)
    {
        Area column = side.Room().Inset(Metrics.Gap + 2f);
        lbEventTime = side.AddLabel("lbEventTime", "", TypeScale.Strong, column.TopPart(20f), Palette.Sea);

        // The great reward to come.
        highlightItem = BattlePassEventReceiveItem.Add(side, "Highlight", column.WithoutTop(28f).WithoutBottom(186f));

        // The player's own tier.
        Area state = column.BottomPart(174f).TopPart(104f),
            badge = state.TopPart(58f).LeftPart(66f),
            tokens = state.BottomPart(38f);
        side.AddPlate("Badge", "card.selected", badge);
        lbTier = side.AddLabel("lbTier", "", TypeScale.Headline, badge.Inset(Metrics.Hair), align: TextAlign.Centre);
        side.AddLabel("Caption", Say("Your tier"), TypeScale.Heading, state.TopPart(58f).WithoutLeft(78f));
        eventTokenIcon = side.AddSprite("eventTokenIcon", "", tokens.LeftPart(34f).Centre(34f, 34f));
        lbTierProcess = side.AddLabel("lbTierProcess", "", TypeScale.Figure, tokens.WithoutLeft(42f).TopPart(22f));
        sliderProgress = side.AddMeter("sliderProgress", tokens.WithoutLeft(42f).BottomPart(9f), 0f, Palette.Signal);

        // The tier block above ends 174 - 104 = 70 from the bottom, which leaves a gap of 14 over
        // this foot of 56. The upgrade button and the passOwned label both take this area, so one
        // has to be hidden while the other shows.
        Area foot = column.BottomPart(56f);
        btnUpgradeBattlePass = side.AddButton(
            "btnUpgradeBattlePass",
            Say("GET THE PASS"),
            foot,
            ShowBattlePassPacks,
            ButtonKind.Primary
        );
        passOwned = side.AddLabel("PassOwned", Say("The pass is yours"), TypeScale.Strong, foot, Palette.Sea, TextAlign.Centre);
    }

    private static void AddLane(SceneObject lane, string symbol, string name, Color color)
    {
        Area room = lane.Room().Inset(Metrics.Small, 0f);
        // Opposite offsets from the lane's centre keep the two apart: the sign spans 0 to 20 on
        // one side, the name 4 to 20 on the other.
        lane.AddSymbol("Sign", symbol, room.Centre(20f, 20f).Move(0f, 10f), color);
        lane.AddLabel("Name", name, TypeScale.Caption, room.Centre(room.Width, 16f).Move(0f, -12f), color, TextAlign.Centre);
    }

    private void BuildBoard(SceneObject board)
    {
        // The 10 taken off the lane's bottom is taken off each tier's place below as well, so that
        // the lane signs and the tiers' slots have the same height to divide.
        Area foot = board.Room().BottomPart(Metrics.TouchSize),
            strip = board.Room().WithoutBottom(Metrics.TouchSize + Metrics.Small),
            lane = strip.WithoutBottom(10f).LeftPart(LaneWidth);
        (Area free, Area paid) = BattlePassEventItem.Lanes(lane);
        AddLane(board.AddPlate("FreeLane", "well", free).Object, "gift", Say("FREE"), Palette.Ash);
        AddLane(board.AddPlate("PaidLane", "card.selected", paid).Object, "ticket", Say("Pass"), Palette.Signal);

        boardScrollView = board.AddScroll(
            "boardScrollView",
            strip.WithoutLeft(LaneWidth + Metrics.Hair),
            sideways: true,
            bar: false
        );
        SceneObject boardGrid = boardScrollView.Content;
        Area first = boardGrid.Room().WithoutBottom(10f).LeftPart(ITEM_WIDTH);
        // The index counts from zero, so tier 1 is at index 0 and the place of tier 4 begins 3 ×
        // 130 = 390 along the board.
        containers = new(index =>
            boardGrid.AddGroup($"Tier{index + 1}", first.Move(index * ITEM_WIDTH, 0f)).Object.Add<BattlePassContainer>()
        );
        // A new row starts in the place that has its own index, so containers must be filled
        // before items are shown; Put later moves the row to whichever tier it displays.
        items = new(index =>
            BattlePassEventItem.Add(
                containers[index].Object,
                containers[index].Object.Room().Centre(BattlePassEventItem.ITEM_WIDTH, first.Height)
            )
        );

        // These three buttons all start on the whole foot and overlap until ArrangeFoot gives each
        // its share.
        btnBackToCurrentRank = board.AddButton("btnBackToCurrentRank", Say("Your tier"), foot, BackToCurrentRank);
        btnMoreTier = board.AddButton("btnMoreTier", Say("Buy tiers"), foot, ShowPurchaseTier);
        btnCollectAll = board.AddButton("btnCollectAll", Say("Collect all"), foot, OnCollectAll);
        // Kept for its Rect, which ArrangeFoot divides afresh whenever the set of buttons changes.
        boardFoot = board.AddGroup("Foot", foot);
    }

    /// <summary>The buttons below the board share its width.</summary>
    private void ArrangeFoot(bool isAway, bool isSelling)
    {
        // The board calls this again and again as it updates, so nothing is moved unless a flag
        // differs or the foot has not been arranged yet.
        if ((btnBackToCurrentRank.Object.Active, btnMoreTier.Object.Active, isFootArranged) == (isAway, isSelling, true))
        {
            return;
        }

        (btnBackToCurrentRank.Object.Active, btnMoreTier.Object.Active, isFootArranged) = (isAway, isSelling, true);
        Button[] shown = [.. new[] { btnBackToCurrentRank, btnMoreTier, btnCollectAll }.Where(button => button.Object.Active)];
        // Only active buttons count: with btnMoreTier and btnCollectAll active and the player's
        // tier near the view, each of the two gets half of the width.
        Area[] places = boardFoot.Rect.Columns(shown.Length, Metrics.Small);
        for (int i = 0; i < shown.Length; i++)
        {
            shown[i].MoveTo(places[i]);
        }
    }

    private void BuildQuests(SceneObject quests)
    {
        Area list = quests.Room().WithoutTop(Metrics.TouchSize + Metrics.Small);
        dailytask = quests.AddGroup("dailytask", list).Object.Add<GuiDailyTaskEvent>();
        battlepassquest = quests.AddGroup("battlepassquest", list).Object.Add<GuiBattlePassQuest>();
        // Index 0 is today's list and 1 to 4 are the weeks. TabQuestSelect, SetWeek, ShowQuests
        // and lbWeekNoti rely on this numbering, so a tab put in front would shift them all.
        string[] titles =
        [
            Say("Daily quests"),
            .. Enumerable.Range(1, MostWeeks).Select(week => VUtil.ParseString(TextWeek, [week])),
        ];
        _tabQuest = quests.AddTabs("TabQuest", quests.Room().TopPart(Metrics.TouchSize), titles, TabQuestSelect);
        lbWeekNoti = [.. titles.Select((_, i) => AddNotice(_tabQuest.ButtonOf(i).Object))];
    }

    private void TabSelect(int index)
    {
        if (index == 1)
        {
            // ShowWeeks runs first because the active week is capped by the number it returns: in
            // week 3 with a single-week pass, tab 1 is chosen.
            int weeks = ShowWeeks();
            int active = Math.Min(Game.BattlePassQuestManager.GetCurActiveWeek(), weeks);
            // Selecting the tab that is already chosen is not counted on to call back, so in that
            // case the handler is called directly.
            if (_tabQuest.Selected == active)
            {
                TabQuestSelect(active); // What it lists may have changed.
            }
            else
            {
                _tabQuest.Select(active);
            }
        }
    }

    /// <summary>The tab of today's quests comes before those of the weeks.</summary>
    private void TabQuestSelect(int index)
    {
        dailytask.Object.Active = index == 0;
        battlepassquest.Object.Active = index > 0;
        if (index == 0)
        {
            dailytask.Show();
        }
        else
        {
            battlepassquest.SetWeek(index);
        }
    }

    /// <summary>Returns how many there are. The new player's pass lasts a single week.</summary>
    private int ShowWeeks()
    {
        bool isSpecial = Live.current.IsOwnPass;
        int weeks = isSpecial ? 1 : Game.BattlePassQuestManager.GetTotalWeek();
        // One column more than there are weeks, for today's tab: 4 weeks give five columns, a
        // single week gives two wide ones.
        Area[] places = _tabQuest.Object.Room().Columns(weeks + 1, Metrics.Hair);
        // Goes over every tab that was made, not just those in use, so that spare ones are hidden
        // and ones hidden earlier come back.
        for (int i = 0; i <= MostWeeks; i++)
        {
            Button tab = _tabQuest.ButtonOf(i);
            tab.Object.Active = i <= weeks;
            if (i <= weeks)
            {
                tab.MoveTo(places[i]);
                // Follows MoveTo because NoticePlace measures the tab, whose width has just
                // changed.
                lbWeekNoti[i].Rect = NoticePlace(tab.Object);
            }
        }

        // Written on each call, for both kinds of pass, so that the first week gets its usual
        // title back once the special pass no longer applies.
        _tabQuest.ButtonOf(1).Part<Label>("Label").Text = isSpecial ? Say("Special") : VUtil.ParseString(TextWeek, [1]);
        return weeks;
    }
}
