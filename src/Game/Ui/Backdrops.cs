using System.Collections.Concurrent;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>The menus' background images.</summary>
internal static class Backdrops
{
    private static readonly ConcurrentDictionary<(int Region, bool IsLocked), Painting> regions = new();

    public static IPainting Harbour { get; } = new Painting("night harbour", NightHarbour.PaintBay);

    public static IPainting Street { get; } = new Painting("night street", NightHarbour.PaintStreet);

    public static IPainting Depot { get; } = new Painting("supply depot", DepotRoom.Paint);

    /// <summary>The fen at sunset, behind the crossbow mini events.</summary>
    public static IPainting Range { get; } = new Painting("shooting range", MiniEventSprites.PaintRange);

    public static IPainting Title { get; } = new StencilTitle("Sable Fen", Palette.Bone);

    /// <summary>The region's own picture, in the dark while it is locked; 0 for the page after the last region.</summary>
    public static IPainting Region(int region, bool isLocked) =>
        regions.GetOrAdd((region, isLocked), static key => new Painting(
            $"region {key.Region}{(key.IsLocked ? " locked" : "")}",
            (canvas, size) => RegionPaintings.Paint(canvas, size, key.Region, key.IsLocked)
        ));

    /// <summary>The picture of a map position: its region's, which is its anchor's tens, or the bay for what lies beyond them.</summary>
    public static IPainting Place(int anchor) =>
        anchor / 10 is >= 1 and <= 6 and var region ? Region(region, isLocked: false) : Harbour;

    /// <summary>Generates the next backdrop in the background, so that nobody waits for it.</summary>
    public static void Prefetch(IPainting painting)
    {
        if (GameWindow.IsOpen)
        {
            _ = Task.Run(painting.At(Screen.Width, Screen.Height).Prepare);
        }
    }

    /// <summary>The town's map, each region tinted by its state.</summary>
    public static IPainting Chart(IReadOnlyList<RegionState> states) =>
        new Painting($"chart {string.Concat(states.Select(state => (int)state))}", (canvas, size) =>
            HarbourChart.Paint(canvas, size, states)
        );

    [AssetFolder("RegionBGs/RegionBG_")]
    private static IPainting? RegionNamed(string name) =>
        name.Split('_') is [var number, .. var variant]
        && variant is [] or ["lock" or "info"]
        && int.TryParse(number, out int region)
            ? Region(region, isLocked: variant.Length > 0)
            : null;
}
