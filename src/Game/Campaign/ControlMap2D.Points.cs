/*
 * Puts the battles beside the campaign on the chart and answers presses on them. AddPoints turns
 * the rows of layoutPoints into ControlPointMap2D components and keeps each pair in points;
 * RefreshPoints then sets visibility, caption and lock from the profile, and does nothing useful
 * before AddPoints has run. A press comes back by name: the point sends the row's Receiver to this
 * object, and that method checks whether presses are allowed before it opens a panel or the AR
 * guide. The mission type travels through the shared Game.missiontype, which has to be set before
 * the panel opens.
 */
using SableFen.Game.Campaign.Briefing;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>The battles beside the campaign: their points on the chart, and what a press on each opens.</summary>
public sealed partial class ControlMap2D
{
    private const int TextNoReloadTrial = 5224;

    /// <summary>
    /// A receiver whose name contains "Battle" gets Game.missiontype set by the point before the
    /// call; the others must set it themselves. So a press on "Endless" stores MissionType.Endless
    /// and sends Battle(0), while "Sniper" reaches OpenPanel, which stores the type.
    /// </summary>
    private static readonly LayoutPoint[] layoutPoints =
    [
        new("Endless", "Endless", "endless", 800f, 206f, nameof(Battle), MissionType.Endless),
        new("Sniper", "Sniper", "accuracy", 622f, 400f, nameof(Sniper), MissionType.Sniper),
        new("Trial", "GUN TRIAL", "gun", 392f, 330f, nameof(Battle), MissionType.Trial, HasTrial),
        new("AR", "Room sweep", "scan", 150f, 288f, nameof(ARPortal), MissionType.AR, () =>
            Game.level >= VDefine.MIN_LEVEL_UNLOCK_AR_MISSION
        ),
        new("NoReload", "No reload", "repeat", 506f, 330f, nameof(NoReloadTrial), MissionType.None, HasNoReloadTrial),
    ];

    private readonly List<(LayoutPoint Row, ControlPointMap2D Point)> points = [];

    private static VSystem Game => VSystem.instance;

    /// <summary>The point has set the mission type.</summary>
    public void Battle(int idMark)
    {
        if (MayClick)
        {
            GuiManager.instance.controlMission.ShowMissionInfo(idMark);
        }
    }

    public void GotoEndlessMission() => OpenPanel(MissionType.Endless);

    public void GotoGunTrialMission() => OpenPanel(MissionType.Trial);

    public void Sniper()
    {
        if (MayEnter)
        {
            OpenPanel(MissionType.Sniper);
        }
    }

    /// <summary>The sniper's mission is the profile's next one, whatever the mark.</summary>
    public void BattleSniper(int idMark) => Sniper();

    public void OpenSniper() => Sniper();

    public void OpenARPortal() => ARPortal();

    /// <summary>Straight into a battle against other players' records, in the lantern quarter.</summary>
    public static void StartPvP()
    {
        const int Battle = 2001;
        // Without a yes from AskForGuns nothing is prepared, started or logged. Gear and bots are
        // made ready before StartMission is called.
        if (PvPUI.AskForGuns())
        {
            GearManager.Instance.InitFirstGearForUser();
            Game.pvpManager.GenerateBots4Battle();
            Game.regionManager.StartMission(Battle, Config.RegionMissionType.PvP);
            TrackingManager.LogStartMission("PvP", Battle, Battle, LogDashboard.ALL);
        }
    }

    /// <summary>The guide has a word first, and leads on to <see cref="OpenARMission"/>.</summary>
    public void ARPortal()
    {
        if (MayEnter)
        {
            GuiManager.instance.goNpc_AR.Show();
        }
    }

    public void OpenARMission()
    {
        if (StartBattleNotification.CanLaunch)
        {
            // The receiver ARPortal does not contain "Battle", so the point has not set the type;
            // it is set here, before the equipment screen opens.
            Game.missiontype = MissionType.AR;
            GuiManager.instance.battleEquip.ShowMe();
        }
    }

    public void Underconstruction()
    {
        if (MayClick)
        {
            VMessageBox.instance.Show(VMessageType.Information, "", Say("Mission is under construction"));
        }
    }

    public void NoReloadTrial() => VSystem.Tell(VUtil.GetString(TextNoReloadTrial));

    public void RemoveNoReloadTrialIcon() => RefreshPoints();

    private static bool HasTrial() => Game.userData.MissionTrialId > 0 && Game.GetConfigByID(0, MissionType.Trial) != null;

    /// <summary>
    /// A boost missing from the inventory counts as 0, which hides the point.
    /// </summary>
    private static bool HasNoReloadTrial() =>
        Game.userData.inventoryBoostItemTrialTime.GetValueOrDefault((int)BoostItems.NeverReload) > 0;

    private void OpenPanel(MissionType type)
    {
        if (MayClick)
        {
            // Written only once MayClick has passed, so a launched battle keeps its type.
            // Battle(0) uses the same mark as the chart's points, whose idMark stays at its
            // default.
            Game.missiontype = type;
            Battle(0);
        }
    }

    /// <summary>
    /// Meant to run once: a second call would append a second set of points.
    /// </summary>
    private void AddPoints()
    {
        foreach (LayoutPoint row in layoutPoints)
        {
            ControlPointMap2D point = CreatePoint(chart.Pins);
            point.Object.Name = $"Point{row.Name}";
            (point.funcName, point.missiontype, point.scriptToInvoke) = (row.Receiver, row.Type, this);
            chart.Pin(point.Object, row.X, row.Y);
            points.Add((row, point));
        }
    }

    /// <summary>
    /// Also runs every second while the map steps, so BeginDay has to bear being called again and
    /// again.
    /// </summary>
    private void RefreshPoints()
    {
        if (Game.userData.HaveTrialMissionInDay != 0) // The region screen offers the very first.
        {
            Game.guntrainManager.BeginDay();
        }

        foreach ((LayoutPoint row, ControlPointMap2D point) in points)
        {
            // A row without a condition is shown. This also decides whether a point that switched
            // itself off when its boost ran out comes back.
            point.Object.Active = row.When?.Invoke() ?? true;
            point.Show(row.Symbol, Say(row.Caption), Game.level >= ControlMission.UnlockLevel(row.Type));
        }
    }

    /// <summary>A point of the map's own layout, at a place counted from the chart's upper left corner.</summary>
    private sealed record LayoutPoint(
        string Name,
        string Caption,
        string Symbol,
        float X,
        float Y,
        string Receiver,
        MissionType Type,
        Func<bool>? When = null
    );
}
