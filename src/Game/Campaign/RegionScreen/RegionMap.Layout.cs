/*
 * Builds the region screen once and handles the way back to the world map. Build cuts the page
 * into three columns: mission kinds, loadout and hint on the left, doors and paging in the middle,
 * and on the right one place shared by the mission, lock and download panels. It fills the fields
 * that the rest of the class works with, so it must have run before ChangeRegion. Titles, pictures
 * and texts start blank and are set when a region is shown.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>What the region screen looks like.</summary>
public sealed partial class RegionMap
{
    /// <summary>
    /// The two side columns are fixed; the middle takes whatever width the screen leaves between
    /// them.
    /// </summary>
    private const float ListWidth = 290f;
    private const float PanelWidth = 372f;

    private TopBar topBar = null!;
    private Picture regionBG = null!,
        regionBG_Mini = null!;
    private SceneObject iconList = null!,
        infoPanel = null!,
        lockPanel = null!,
        regionWaitingIcon = null!,
        waitingPopup = null!;
    private Label regionHint = null!,
        pageNumber = null!;
    private Button btnPrevRegion = null!,
        btnNextRegion = null!;

    /// <summary>Between the kinds of missions and the chosen one; only the region's picture is there.</summary>
    public SceneObject Middle { get; private set; } = null!;

    /// <summary>
    /// Asked of GuiManager at each use and not kept in a field.
    /// </summary>
    public BattleRequireWarning battleRequireWarning => GuiManager.instance.Get<BattleRequireWarning>();

    protected override void Build()
    {
        Area room = Object.Room();

        regionBG = Object.AddPicture("RegionBG", room);
        // The drag control covers the whole screen and gets a reference back to it.
        Object.AddGroup("DragArea", room).Object.Add<RegionMapDragControl>().regionMap = this;

        topBar = TopBar.Add(Object, " ", " ", OnBack);
        Area page = room.WithoutTop(TopBar.Height).Inset(Metrics.Margin, Metrics.Inset);
        Area left = page.LeftPart(ListWidth);
        iconList = Object.AddGroup("IconList", left.TopPart(IconListHeight)).Object;
        BuildLoadout(left.BottomPart(Metrics.TouchSize));
        // Sits one gap above the loadout row. UI_CDNInteractive hides it together with the icon
        // list.
        regionHint = Object.AddText(
            "RegionHint",
            "",
            left.WithoutBottom(Metrics.TouchSize + Metrics.Gap).BottomPart(42f),
            Palette.Bone
        );
        regionHint.Backing = TextBacking.Outline;
        Area middle = page.WithoutLeft(ListWidth).WithoutRight(PanelWidth).Inset(Metrics.Gap, 0f);
        // Comes before the HideUntil call below, which needs the arrows and the page number to
        // exist.
        BuildPages(middle.BottomPart(Metrics.TouchSize));
        // The one place here where the Doors list is read. The two Watch calls that follow need
        // the finished rows, so they cannot come earlier.
        doors = new MapDoorRows(Object.AddGroup("Doors", middle.WithoutBottom(Metrics.TouchSize)).Object, Doors);
        Offers.TimingGiftBtn.Watch(doors);
        Events.BattlePass.EventButtonCtrl.Watch(doors);
        regionWaitingIcon = AddWaitingMark(Object, "RegionWaiting", middle);
        Middle = Object.AddGroup("Middle", middle).Object;
        infoPanel = Object.AddPlate("InfoPanel", "panel", page.RightPart(PanelWidth)).Object;
        BuildMission(infoPanel.Room().Inset(Metrics.Inset));
        // As wide as the mission panel but only as tall as its content: 176 for the text part,
        // plus the small picture and a gap.
        lockPanel = Object
            .AddPlate(
                "LockPanel",
                "panel",
                page.RightPart(PanelWidth).Centre(PanelWidth, 176f + SmallPictureHeight + Metrics.Gap)
            )
            .Object;
        BuildLock(lockPanel.Room().Inset(Metrics.Inset));

        BuildDownloadPanels(page.RightPart(PanelWidth).Centre(PanelWidth, DownloadPanelHeight));
        // Covers the screen while a gun's files are fetched; StartMiisionOK_WaitingDownloadOK
        // turns it on and off.
        waitingPopup = Object.AddCover("WaitingPopup").Object;
        AddWaitingMark(waitingPopup, "Mark", waitingPopup.Room());
        SeasonWaiting = Seasons.WaitingPopup.Add(Object, "SeasonWaiting");

        // The tutorial holds back paging as a whole, so the arrows and the number go under one
        // unlock.
        UnlockManager.HideUntil(
            UnlockManager.UNLOCKINDEX.RG_CHANGE_RG,
            Object,
            btnPrevRegion.Object,
            btnNextRegion.Object,
            pageNumber.Object
        );
        UnlockManager.HideUntil(UnlockManager.UNLOCKINDEX.RG_INFO_PANEL, Object, infoPanel);
        ListenForLife(VSystem.instance, nameof(VSystem.BattleWithoutPlace), RefundEnergy);
        ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneStart), KeepEnergy);
    }

    protected override void OnBack()
    {
        // Once a mission start is under way, going back does nothing; CanPage bars paging by the
        // same flag.
        if (!HasStarted)
        {
            // The screen is hidden first, and then the world map makes its own checks for the
            // daily reward and the sync reminder.
            GuiManager.instance.Hide(GuiManager.instance.guiRegionMapController);
            GuiManager.instance.bigMap.CheckShowingDailyRewardAuto();
            GuiManager.instance.bigMap.CheckRemindSyncData();
            VSystem.instance.adsController.ShowInterstitialAds(INTERSTITIAL_SEGMENT.BACK_WORLDMAP);
        }
    }

    /// <summary>
    /// Used twice: over the middle while a region's picture is on its way, and inside the waiting
    /// popup.
    /// </summary>
    private static SceneObject AddWaitingMark(SceneObject parent, string name, Area room)
    {
        SceneObject mark = parent.AddPlate(name, "well", room.Centre(220f, Metrics.TouchSize)).Object;
        mark.AddLabel(
            "Text",
            Say("downloading asset"),
            TypeScale.Caption,
            mark.Room().Inset(Metrics.Small, 0f),
            align: TextAlign.Centre
        );
        return mark;
    }

    private void BuildPages(Area row)
    {
        // The arrows are 52 wide with centres 88 from the middle, so their inner edges lie at 88 -
        // 26 = 62. The number's area reaches 56 to each side, which leaves 6 between them.
        btnPrevRegion = Object.AddButton(
            "BtnPrevRegion",
            "",
            row.Centre(52f, row.Height).Move(-88f, 0f),
            PrevRegion,
            symbol: "arrow.left"
        );
        Area middle = row.Centre(112f, row.Height);
        pageNumber = Object.AddLabel("PageNumber", "", TypeScale.Figure, middle.BottomPart(26f), align: TextAlign.Centre);
        pageNumber.Backing = TextBacking.Outline;
        // The caption hangs on the number's own object, so hiding the number hides it too.
        pageNumber
            .Object.AddLabel(
                "Caption",
                Say("Region"),
                TypeScale.Caption,
                pageNumber.LocalRect.Move(0f, 20f),
                align: TextAlign.Centre
            )
            .Backing = TextBacking.Outline;
        btnNextRegion = Object.AddButton(
            "BtnNextRegion",
            "",
            row.Centre(52f, row.Height).Move(88f, 0f),
            NextRegion,
            symbol: "arrow"
        );
    }
}
