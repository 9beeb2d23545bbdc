/*
 * Builds the map screen from the chart upwards: anchors, points and effects on it, then the shade,
 * the top bar, the door rows, quick play and the crates. The order in Build carries dependencies:
 * AddEffects reads the chart, the Watch calls need doorRows, and the unlock rules look up a button
 * that AddQuickPlay must have made. RefreshNextMission later fills the label on that button, at
 * each unlock among other times.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>The map screen's layout: the map, the top bar, and below them the menu buttons and the battle button.</summary>
public sealed partial class ControlMap2D
{
    private ChartView chart = null!;
    private BoTextureDu botexture = null!;
    private MapDoorRows doorRows = null!;
    private Label nextMission = null!;

    public TopBar TopBar { get; private set; } = null!;

    /// <summary>
    /// Usable only after Build, as the chart is null until then.
    /// </summary>
    public PinchZoom PinchZoom => chart.Pinch;

    public StartBattleNotification startBattleNotification { get; private set; } = null!;

    /// <summary>A door's button by the door's name, for whoever points at it.</summary>
    public Button? DoorButton(string name) => doorRows[name];

    protected override void Build()
    {
        Area room = Object.Room();
        chart = Object.AddPanel("Chart", room, clips: true).Object.Add<ChartView>();
        AddAnchors();
        AddPoints();
        AddEffects();
        botexture = Object.Add<BoTextureDu>();
        Object.AddShade("Shade", room.BottomPart(150f), 0.95f, fromBottom: true);
        TopBar = TopBar.Add(Object);
        // Keeps clear of the top bar above and of the offers' column, with its margin and gap, on
        // the right.
        AddStanding(
            room.WithoutTop(TopBar.Height + Metrics.Hair).WithoutRight(Metrics.Margin + MapDoorRows.OfferWidth + Metrics.Small)
        );
        SceneObject doors = Object.AddGroup("Doors", room.WithoutTop(TopBar.Height).Inset(Metrics.Margin, Metrics.Inset)).Object;
        doorRows = new MapDoorRows(doors, Doors);
        Offers.TimingGiftBtn.Watch(doorRows);
        Events.BattlePass.EventButtonCtrl.Watch(doorRows);
        Events.Notices.EventBanner.Watch(doorRows);
        Events.Exchange.EventIconOnMapController.Watch(doorRows);
        // Quick play takes the right end of the menu strip, measured inside the doors' group and
        // not the whole screen.
        AddQuickPlay(doors, doors.Room().BottomPart(MapDoorRows.MenuHeight).RightPart(MapDoorRows.BattleButtonWidth));
        AddCrates();
        startBattleNotification = Object.Add<StartBattleNotification>();
        UnlockManager.HideUntil(UnlockManager.UNLOCKINDEX.BIGMAP_TOP_INFO, Object, TopBar.Object);
        // Found by the name given in AddQuickPlay; if the two differ, Child finds nothing and null
        // is passed on.
        UnlockManager.HideUntil(UnlockManager.UNLOCKINDEX.BIGMAP_QUICKPLAY, Object, doors.Child("BtnQuickPlay")!);
        ListenForLife(UnlockManager.instance, nameof(UnlockManager.Unlocked), doorRows.Refresh);
        ListenForLife(UnlockManager.instance, nameof(UnlockManager.Unlocked), RefreshNextMission);
    }

    /// <summary>Quick play names what it leads to.</summary>
    private void RefreshNextMission()
    {
        RegionManager campaign = VSystem.instance.regionManager;
        var region = new Region(campaign);
        // The region object is filled from the active region's index before its name and missions
        // are read.
        region.Init(campaign.curActiveRegion);
        string name = Say(region.GetRegionName());
        // A main mission numbered 3 reads as the region's name, then "Mission 3". Special ops and
        // supply runs leave the name out, and "Cleared" appears only when neither kind is possible
        // and the region is done.
        nextMission.Text = RegionMap.GetPossibleMissionType(region) switch
        {
            RegionMissionType.Main =>
                $"{name} · {string.Format(Say("Mission {0}"), region.GetCurActiveMission(RegionMissionType.Main))}",
            RegionMissionType.Special => Say("Special ops"),
            _ => region.storeData.done ? $"{name} · {Say("Cleared")}" : Say("Supply run"),
        };
    }

    /// <summary>The one amber button: into the next battle.</summary>
    private void AddQuickPlay(SceneObject doors, Area place)
    {
        // The button gets an empty caption, since its face carries two labels of its own.
        SceneObject face = doors.AddButton("BtnQuickPlay", "", place, QuickPlay, ButtonKind.Primary).Face!;
        face.AddSymbol("Arrow", "arrow", face.Room().RightPart(64f).Centre(36f, 36f), Palette.Ink);
        // Leaves free the same 64 that the arrow's box takes; change both together or the text
        // runs under the arrow.
        Area text = face.Room().WithoutLeft(Metrics.Margin).WithoutRight(64f);
        face.AddLabel("Label", Say("Quick play"), TypeScale.Headline, text.Move(0f, 13f), Palette.Ink);
        nextMission = face.AddLabel("Where", "", TypeScale.Strong, text.Move(0f, -20f), Palette.Ink);
    }
}
