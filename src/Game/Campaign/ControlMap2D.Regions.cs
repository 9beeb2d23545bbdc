using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>The regions as they lie on the chart: passed, fought over, or closed.</summary>
public sealed partial class ControlMap2D
{
    /// <summary>Where each region's plate lies, counted from the chart's upper left corner.</summary>
    private static readonly (float X, float Y)[] places =
    [
        (386, 238),
        (428, 112),
        (160, 216),
        (852, 128),
        (802, 286),
        (210, 438),
    ];

    private void RefreshChart()
    {
        List<RegionConfig> regions = ConfigManager.instance.configRegion.records;
        RegionState[] states = [.. regions.Select(region => StateOf(region.Id))];
        chart.Show(states);
        chart.ClearPins();
        for (int i = 0; i < Math.Min(regions.Count, places.Length); i++)
        {
            SceneObject plate = states[i] == RegionState.Locked ? AddLocked(regions[i]) : AddOpen(regions[i], states[i]);
            chart.Pin(plate, places[i].X, places[i].Y);
        }
    }

    /// <summary>A region opens when the one before it is done.</summary>
    private static RegionState StateOf(int region) =>
        Progress(region)?.done == true ? RegionState.Cleared
        : region == 1 || Progress(region - 1)?.done == true ? RegionState.Current
        : RegionState.Locked;

    private static RegionStoreData? Progress(int region) =>
        VSystem.instance.userData.regionStoreDatas.Find(saved => saved.region == region);

    private static int MissionsIn(int region) =>
        ConfigManager.instance.configRegionMission.GetConfigByRegion(region, RegionMissionType.Main).Count;

    private SceneObject AddOpen(RegionConfig region, RegionState state)
    {
        bool current = state == RegionState.Current;
        int all = Math.Max(1, MissionsIn(region.Id)),
            next = Progress(region.Id)?.curmainmisson ?? 1;
        Button plate = chart.Pins.AddCard(
            $"Region{region.Id}",
            new Area(0f, 0f, 190f, 58f),
            () => OpenRegion(region.Id),
            chosen: current
        );
        SceneObject card = plate.Object;
        card.AddLabel(
            "Number",
            $"{region.Id}",
            TypeScale.Headline,
            card.Room().LeftPart(46f),
            current ? Palette.Signal : Palette.Sea,
            TextAlign.Centre
        );
        Area text = card.Room().WithoutLeft(48f).WithoutRight(14f);
        card.AddLabel("Name", Say(region.RegionName), TypeScale.Button, text.Move(0f, 14f));
        card.AddMeter(
            "Progress",
            text.Move(0f, -2f).Centre(text.Width, 5f),
            current ? (next - 1f) / all : 1f,
            current ? Palette.Signal : Palette.Sea
        );
        string note = current ? string.Format(Say("Mission {0} of {1}"), Math.Min(next, all), all) : Say("Cleared");
        card.AddLabel("Note", note, TypeScale.Caption, text.Move(0f, -16f), Palette.Ash);
        return card;
    }

    private SceneObject AddLocked(RegionConfig region)
    {
        SceneObject plate = chart
            .Pins.AddPlate($"Region{region.Id}", "card.locked", new Area(0f, 0f, 184f, Metrics.TouchSize))
            .Object;
        plate.AddSymbol("Lock", "lock", plate.Room().LeftPart(40f).Centre(16f, 16f), Palette.Faint);
        plate.AddLabel(
            "Name",
            $"{region.Id}  {Say(region.RegionName)}",
            TypeScale.Caption,
            plate.Room().WithoutLeft(40f).WithoutRight(8f),
            Palette.Ash
        );
        return plate;
    }

    private void OpenRegion(int region)
    {
        if (MayClick)
        {
            RegionMap.curRegionId = region;
            EnterRegion();
        }
    }
}
