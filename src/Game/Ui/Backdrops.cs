using System.Collections.Concurrent;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>The menus' background images.</summary>
internal static class Backdrops
{
    private static readonly ConcurrentDictionary<(int Region, bool IsLocked), Painting> regions = new();
    private static readonly Painting lanternQuarter = new("lantern quarter", RegionPaintings.PaintLanternQuarter);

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

    /// <summary>Where a battle is fought: the picture of the region that has this scene.</summary>
    public static IPainting Place(SceneID scene) =>
        scene switch
        {
            SceneID.City_Corner or SceneID.Bridge => Region(1, isLocked: false),
            SceneID.Subway_Station => Region(2, isLocked: false),
            SceneID.Slum => Region(3, isLocked: false),
            SceneID.RailRoad => Region(4, isLocked: false),
            SceneID.Hospital or SceneID.Biolab => Region(5, isLocked: false),
            SceneID.Prison or SceneID.Harbour => Region(6, isLocked: false),
            SceneID.ChinaTown or SceneID.ChinaTownView_2 => lanternQuarter,
            _ => Harbour,
        };

    /// <summary>Generates the next backdrop in the background, so that nobody waits for it.</summary>
    public static void Prefetch(IPainting painting)
    {
        if (GameWindow.IsOpen)
        {
            _ = Task.Run(painting.At(Screen.Width, Screen.Height).Prepare);
        }
    }

    /// <summary>The town's map, each region tinted by its state.</summary>
    public static IPainting Chart(IReadOnlyList<RegionState> states)
    {
        // An array, whose content the picture's key on disk follows: under one name, the charts of earlier progress are thrown away.
        RegionState[] tints = [.. states];
        return new Painting("chart", (canvas, size) => HarbourChart.Paint(canvas, size, tints));
    }

    [AssetFolder("RegionBGs/RegionBG_")]
    private static IPainting? RegionNamed(string name) =>
        name.Split('_') is [var number, .. var variant]
        && variant is [] or ["lock" or "info"]
        && int.TryParse(number, out int region)
            ? Region(region, isLocked: variant.Length > 0)
            : null;
}
