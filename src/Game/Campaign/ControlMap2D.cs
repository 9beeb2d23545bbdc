using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>
/// The world map, which is the main menu: the map of the town, the balances, and buttons to everything else.
/// Shown whenever a loading ends here, hidden when one leads elsewhere.
/// </summary>
public sealed partial class ControlMap2D : Component
{
    private const int InputBlockFrames = 10;

    private static readonly RunSlot<ClickGuard> guard = new(() => new ClickGuard());

    private bool init_;

    /// <summary>Presses before this frame are ignored: they were meant for the loading screen.</summary>
    public static int countFrameClick
    {
        get => guard.Value.Frame;
        set => guard.Value.Frame = value;
    }

    /// <summary>Buttons respond: the input guard after a loading has passed.</summary>
    public static bool MayClick => countFrameClick < Clock.Frame;

    /// <summary>Once, while the first loading runs.</summary>
    public void Init()
    {
        if (init_)
        {
            return;
        }

        init_ = true;
        VSystem system = VSystem.instance;
        system.XPChange += XPChange;
        system.LevelChange += LevelChange;
        system.DicMissionChange += Refresh;
        LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
        LoadingManager.instance.LoadingSceneEnd += LoadingSceneEnd;
        Refresh();
        Hide();
    }

    public void Show()
    {
        VSystem.instance.subMapState = SubMapState.MAP_STATE_NONE;
        Object.Active = true;
        Refresh();
        bool first = VSystem.instance.isFirstTimeWorldMap;
        VSystem.instance.isFirstTimeWorldMap = false;
        Shown(first);
    }

    public void Hide()
    {
        VSystem.instance.subMapState = SubMapState.MAP_STATE_NONE;
        Object.Active = false;
    }

    /// <summary>Brings everything on the map in line with the profile.</summary>
    public void Refresh()
    {
        RefreshChart();
        RefreshMapButtons();
    }

    protected override void Step() => VSystem.instance.UpdateAP();

    private void LoadingSceneStart()
    {
        if (VSystem.instance.curSceneID != SceneID.Map)
        {
            Hide();
        }
    }

    private void LoadingSceneEnd()
    {
        countFrameClick = Clock.Frame + InputBlockFrames;
        if (VSystem.instance.curSceneID == SceneID.Map)
        {
            Show();
        }
    }

    private sealed class ClickGuard
    {
        public int Frame;
    }
}
