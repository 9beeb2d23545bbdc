/*
 * Draws the campaign's regions as plates on the chart and opens a region when its plate is
 * pressed. RefreshChart derives a state for each region from the saved progress, gives the states
 * to the chart, then creates the missing plates and updates them. The region records, states,
 * places and plates share one index, so their order must agree. A region has an open plate and a
 * locked card on the same spot, and each refresh leaves just one of the two active.
 */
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
    private const float NumberWidth = 48f;

    /// <summary>Where each region's plate lies, counted from the chart's upper left corner: below the chips.</summary>
    private static readonly (float X, float Y)[] places =
    [
        (386, 238),
        (446, 139),
        (160, 216),
        (768, 139),
        (768, 310),
        (210, 438),
    ];

    private readonly List<(Button Open, SceneObject Locked)> plates = [];

    private void RefreshChart()
    {
        List<RegionConfig> regions = ConfigManager.instance.configRegion.records;
        RegionState[] states = [.. regions.Select(region => StateOf(region.Id))];
        chart.Show(states);
        // Regions without an entry in places still have a state on the chart but get no plate:
        // with 7 records and 6 places the loop ends after the sixth.
        for (int i = 0; i < Math.Min(regions.Count, places.Length); i++)
        {
            // Plates are appended in index order, so this holds only when plate i does not exist
            // yet. Later refreshes reuse it.
            if (i == plates.Count)
            {
                plates.Add((AddOpen(regions[i]), AddLocked(regions[i])));
                chart.Pin(plates[i].Open.Object, places[i].X, places[i].Y);
                chart.Pin(plates[i].Locked, places[i].X, places[i].Y);
            }

            plates[i].Locked.Active = states[i] == RegionState.Locked;
            ShowOpen(plates[i].Open, regions[i], states[i]);
        }
    }

    /// <summary>A region opens when the one before it is done.</summary>
    private static RegionState StateOf(int region) =>
        Progress(region)?.done == true ? RegionState.Cleared
        : region == 1 || Progress(region - 1)?.done == true ? RegionState.Current
        : RegionState.Locked;

    /// <summary>
    /// Null when nothing is saved for the region; callers then take it as not done and standing at
    /// mission 1.
    /// </summary>
    private static RegionStoreData? Progress(int region) =>
        VSystem.instance.userData.regionStoreDatas.Find(saved => saved.region == region);

    private static int MissionsIn(int region) =>
        ConfigManager.instance.configRegionMission.GetConfigByRegion(region, RegionMissionType.Main).Count;

    private static void ShowOpen(Button plate, RegionConfig region, RegionState state)
    {
        bool current = state == RegionState.Current;
        // At least 1, so that a region without main missions does not divide by zero below.
        int all = Math.Max(1, MissionsIn(region.Id));
        int next = Progress(region.Id)?.curmainmisson ?? 1;
        plate.Object.Active = state != RegionState.Locked;
        plate.Style = current ? Kit.CardChosen : Kit.Card;
        Meter progress = plate.Part<Meter>("Progress");
        // The saved number is the mission to play next, so one less is done: next 4 of 10 fills
        // 0.3, and 11 of 10 fills the meter.
        progress.Value = (next - 1f) / all;
        progress.Color = plate.Part<Label>("Number").Color = current ? Palette.Signal : Palette.Sea;
        // The current region never reads "Cleared": with next 11 of 10, Math.Min holds it at
        // "Mission 10 of 10".
        plate.Part<Label>("Note").Text =
            current || next <= all ? string.Format(Say("Mission {0} of {1}"), Math.Min(next, all), all) : Say("Cleared");
    }

    private Button AddOpen(RegionConfig region)
    {
        string name = Say(region.RegionName);
        // Number, name and right margin, kept within limits: a name 100 wide gives 162 and is
        // raised to 190, one 150 wide gives 212.
        float width = Math.Clamp(NumberWidth + Label.WidthOf(name, TypeScale.Button) + 14f, 190f, 244f);
        Button plate = chart.Pins.AddCard($"Region{region.Id}", new Area(0f, 0f, width, 58f), () => OpenRegion(region.Id));
        SceneObject card = plate.Object;
        // ShowOpen finds "Number", "Progress" and "Note" by these names, so both places must
        // change together.
        card.AddLabel("Number", $"{region.Id}", TypeScale.Headline, card.Room().LeftPart(46f), align: TextAlign.Centre);
        Area text = card.Room().WithoutLeft(NumberWidth).WithoutRight(14f);
        card.AddLabel("Name", name, TypeScale.Button, text.Move(0f, 14f));
        card.AddMeter("Progress", text.Move(0f, -2f).Centre(text.Width, 5f), 0f);
        card.AddLabel("Note", "", TypeScale.Caption, text.Move(0f, -16f), Palette.Ash);
        return plate;
    }

    private SceneObject AddLocked(RegionConfig region)
    {
        // The locked card is a button too, and a press takes the same way as on an open plate.
        Button card = chart.Pins.AddCard($"Locked{region.Id}", new Area(0f, 0f, 184f, Metrics.TouchSize), () =>
            OpenRegion(region.Id)
        );
        card.Style = Kit.CardLocked;
        SceneObject plate = card.Object;
        plate.AddSymbol("Lock", "lock", plate.Room().LeftPart(40f).Centre(16f, 16f), Palette.Faint);
        plate
            .AddLabel(
                "Name",
                $"{region.Id}  {Say(region.RegionName)}",
                TypeScale.Caption,
                plate.Room().WithoutLeft(40f).WithoutRight(8f),
                Palette.Ash
            )
            .MaxLines = 2;
        return plate;
    }

    private void OpenRegion(int region)
    {
        if (MayEnter)
        {
            RegionMap.curRegionId = region;
            EnterRegion();
        }
    }
}
