using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>The large paintings behind the menus.</summary>
internal static class Backdrops
{
    public static IPainting Harbour { get; } = new Painting("night harbour", NightHarbour.PaintBay);

    public static IPainting Street { get; } = new Painting("night street", NightHarbour.PaintStreet);

    public static IPainting Title { get; } = new StencilTitle("Sable Fen", Palette.Bone);

    /// <summary>The region's own picture, in the dark while it is locked; 0 for the page after the last region.</summary>
    public static IPainting Region(int region, bool isLocked) => new Painting(
        $"region {region}{(isLocked ? " locked" : "")}", (canvas, size) => RegionPictures.Paint(canvas, size, region, isLocked));

    /// <summary>The town's chart, each region washed in the colour of its state.</summary>
    public static IPainting Chart(IReadOnlyList<RegionState> states) => new Painting(
        $"chart {string.Concat(states.Select(state => (int)state))}", (canvas, size) => HarbourChart.Paint(canvas, size, states));
}
