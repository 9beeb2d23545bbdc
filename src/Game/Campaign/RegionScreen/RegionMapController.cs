using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Opens and closes the region screen.</summary>
public sealed class RegionMapController : GuiController
{
    /// <summary>The screen's own component, while the screen exists.</summary>
    public RegionMap? regionMap { get; private set; }

    public override SceneObject Init()
    {
        SceneObject screen = base.Init();
        regionMap = screen.Get<RegionMap>();
        return screen;
    }

    public override void Show(params object[] parameters) => regionMap.OrNone()?.Show();

    public override void Hide(params object[] parameters) => regionMap.OrNone()?.Hide();
}
