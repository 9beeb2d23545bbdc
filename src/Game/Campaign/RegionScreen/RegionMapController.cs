/*
 * Forwards a show request to the region screen, ignoring its parameters, and does nothing while
 * there is no screen.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Opens and closes the region screen.</summary>
public sealed class RegionMapController : GuiController<RegionMap>
{
    public RegionMapController() => autoDeactiveOnLoadMap = false;

    public RegionMap? regionMap => Part;

    protected override void Show(params object[] parameters) => Part?.Show();
}
