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

    private ChartView chart = null!;
    private SceneObject doors = null!;

    public TopBar topBar { get; private set; } = null!;

    [Template("Prefab/UI/GuiManager/_UICamera/BigMap")]
    private static SceneObject Build() => New<ControlMap2D>("BigMap");

    protected override void Created()
    {
        Area room = Object.Room();
        chart = Object.AddPanel("Chart", room, clips: true).Object.Add<ChartView>();
        Object.AddShade("Shade", room.BottomPart(150f), 0.95f, fromBottom: true);
        topBar = TopBar.Add(Object);
        doors = Object.AddGroup("Doors", room.BottomPart(112f).Inset(Metrics.Margin, Metrics.Inset)).Object;
    }

    /// <summary>Lays out the available buttons side by side.</summary>
    private void RefreshMapButtons()
    {
        doors.Empty();
        MapButton[] open = [.. AvailableMapButtons()];
        Area row = doors.Room();
        for (int i = 0; i < open.Length; i++)
        {
            Area place = row.WithoutLeft(i * (MapButtonWidth + Metrics.Small)).LeftPart(MapButtonWidth);
            Button button = doors.AddButton(
                $"Btn{open[i].Name}",
                Say(open[i].Name),
                place,
                open[i].Enter,
                symbol: open[i].Symbol
            );
            if (open[i].Badge is { } badge)
            {
                button.Object.Add<ControlMap2DNotice>(made => made.Text = badge);
            }
        }

        AddQuickPlay(row.RightPart(290f));
    }

    /// <summary>The one amber button: into the next battle.</summary>
    private void AddQuickPlay(Area place)
    {
        int active = VSystem.instance.regionManager.LatestPlayableRegion;
        Button button = doors.AddButton("BtnQuickPlay", "", place, QuickPlay, ButtonKind.Primary);
        SceneObject face = button.Face!;
        face.AddSymbol("Arrow", "arrow", face.Room().RightPart(64f).Centre(36f, 36f), Palette.Ink);
        Area text = face.Room().WithoutLeft(Metrics.Margin).WithoutRight(64f);
        face.AddLabel("Label", Say("Quick play"), TypeScale.Headline, text.Move(0f, 13f), Palette.Ink);
        int mission = Math.Min(RegionManager.GetCurProgress(active, RegionMissionType.Main), MissionsIn(active));
        string region = Say(ConfigManager.instance.configRegion.GetConfigById(active)?.RegionName ?? "");
        face.AddLabel(
            "Where",
            $"{region} · {string.Format(Say("Mission {0}"), mission)}",
            TypeScale.Strong,
            text.Move(0f, -20f),
            Palette.Ink
        );
    }
}

/// <summary>A button of the map. Its badge tells what waits behind it; empty for nothing.</summary>
internal sealed record MapButton(string Name, string Symbol, Action Enter, Func<string>? Badge = null);
