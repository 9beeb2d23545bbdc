using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>The map screen's layout: the map, the top bar, and below them the menu buttons and the battle button.</summary>
public sealed partial class ControlMap2D
{
    private const float MapButtonWidth = 82f;

    private readonly Dictionary<string, Button> doorButtons = [];
    private ChartView chart = null!;
    private SceneObject doors = null!;
    private Label nextMission = null!;

    public TopBar topBar { get; private set; } = null!;

    protected override void Build()
    {
        Area room = Object.Room();
        chart = Object.AddPanel("Chart", room, clips: true).Object.Add<ChartView>();
        Object.AddShade("Shade", room.BottomPart(150f), 0.95f, fromBottom: true);
        topBar = TopBar.Add(Object);
        doors = Object.AddGroup("Doors", room.BottomPart(112f).Inset(Metrics.Margin, Metrics.Inset)).Object;
        AddQuickPlay(doors.Room().RightPart(290f));
    }

    /// <summary>Lays out the available buttons side by side.</summary>
    private void RefreshMapButtons()
    {
        MapButton[] open = [.. AvailableMapButtons()];
        foreach ((string name, Button button) in doorButtons)
        {
            button.Object.Active = Array.Exists(open, door => door.Name == name);
        }

        foreach ((int i, MapButton door) in open.Index())
        {
            Area place = doors.Room().WithoutLeft(i * (MapButtonWidth + Metrics.Small)).LeftPart(MapButtonWidth);
            if (!doorButtons.TryGetValue(door.Name, out Button? button))
            {
                doorButtons[door.Name] = button = doors.AddButton(
                    $"Btn{door.Name}",
                    Say(door.Name),
                    place,
                    door.Enter,
                    symbol: door.Symbol
                );
                if (door.Badge is { } badge)
                {
                    button.Object.Add<ControlMap2DNotice>(made => made.Text = badge);
                }
            }

            button.MoveTo(place);
            if (button.Object.Get<ControlMap2DNotice>() is { IsActiveAndEnabled: true } notice)
            {
                notice.DetectNotificationShow();
            }
        }

        int active = VSystem.instance.regionManager.curActiveRegion;
        int mission = Math.Min(RegionManager.GetCurProgress(active, RegionMissionType.Main), MissionsIn(active));
        string region = Say(ConfigManager.instance.configRegion.GetConfigById(active)?.RegionName ?? "");
        nextMission.Text = $"{region} · {string.Format(Say("Mission {0}"), mission)}";
    }

    /// <summary>The one amber button: into the next battle.</summary>
    private void AddQuickPlay(Area place)
    {
        SceneObject face = doors.AddButton("BtnQuickPlay", "", place, QuickPlay, ButtonKind.Primary).Face!;
        face.AddSymbol("Arrow", "arrow", face.Room().RightPart(64f).Centre(36f, 36f), Palette.Ink);
        Area text = face.Room().WithoutLeft(Metrics.Margin).WithoutRight(64f);
        face.AddLabel("Label", Say("Quick play"), TypeScale.Headline, text.Move(0f, 13f), Palette.Ink);
        nextMission = face.AddLabel("Where", "", TypeScale.Strong, text.Move(0f, -20f), Palette.Ink);
    }
}

/// <summary>A button of the map. Its badge tells what waits behind it; empty for nothing.</summary>
internal sealed record MapButton(string Name, string Symbol, Action Enter, Func<string>? Badge = null);
