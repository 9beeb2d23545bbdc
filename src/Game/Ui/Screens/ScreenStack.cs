using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>The open screens in the order of their opening, and what follows from it.</summary>
public sealed class ScreenStack
{
    private readonly List<GameScreen> open = [];

    /// <summary>For each screen that set the map's sub-state, the state it found.</summary>
    private readonly Dictionary<GameScreen, SubMapState> foundStates = [];

    public ScreenStack() => Clicks.Made += EndWaitOnClick;

    public IReadOnlyList<GameScreen> Open => open;

    /// <summary>The page that shows, if any.</summary>
    public GameScreen? FrontPage => open.FindLast(screen => screen.Layer == ScreenLayer.Page);

    /// <summary>The page, dialog or box that takes the player's input. Notices and the tutorial's overlay are passed over.</summary>
    public GameScreen? Front
    {
        get
        {
            GameScreen? front = null;
            foreach (GameScreen screen in open)
            {
                if (screen.Layer < ScreenLayer.Tutorial && (front == null || screen.Layer >= front.Layer))
                {
                    front = screen;
                }
            }

            return front;
        }
    }

    /// <summary>What the player waits for: the last thing that he asked for, until he does anything else.</summary>
    internal PlayerWait? Awaited { get; private set; }

    /// <summary>The strictest hold of any open screen.</summary>
    public PopupHold Hold => open.Count == 0 ? PopupHold.None : open.Max(screen => screen.HoldsPopups);

    /// <summary>He has asked for something on the screen in front that takes a while.</summary>
    public PlayerWait BeginWait() => Awaited = new PlayerWait(this, Front);

    /// <summary>From the back to the front, so that no covered page appears in between.</summary>
    public void ClosePages() => open.FindAll(screen => screen.Layer == ScreenLayer.Page).ForEach(page => page.Close());

    /// <summary>Pages, dialogs and boxes alike: only what a battle shows itself may be open when it begins.</summary>
    public void CloseAllOfMap()
    {
        foreach (GameScreen screen in open.ToArray())
        {
            if (screen is VMessageBox box)
            {
                box.Hide();
            }
            else if (screen.Layer is >= ScreenLayer.Page and <= ScreenLayer.Alert and not ScreenLayer.Outcome)
            {
                screen.Close();
            }
        }
    }

    internal void Raise(GameScreen screen)
    {
        if (screen.Layer == ScreenLayer.Page && FrontPage != screen)
        {
            Awaited = null;
            FrontPage?.Object.Active = false;
        }

        open.Remove(screen);
        open.Add(screen);
        if (screen.Layer != ScreenLayer.Notice)
        {
            Touches.AwaitReader(hasOpened: true);
        }

        screen.Object.Order = int.MaxValue;
        TakeMapState(screen);
        ShowGunCameras();
        PopupController.Instance?.ScreenOpened(screen);
    }

    internal void Remove(GameScreen screen)
    {
        open.Remove(screen);
        if (screen.Layer != ScreenLayer.Notice)
        {
            Touches.AwaitReader(hasOpened: false);
        }

        GiveBackMapState(screen);
        ShowGunCameras();
        PopupController.Instance?.ScreenClosed(screen);
        if (screen.Layer == ScreenLayer.Page)
        {
            Awaited = null;
            if (!screen.IsDestroyed)
            {
                FrontPage?.Object.Active = true;
            }
        }
    }

    /// <summary>
    /// A button tells of its click before it does its work, which may begin the next wait. Who closes a popup that came by itself
    /// waits on.
    /// </summary>
    private void EndWaitOnClick(string sound, bool isUsed)
    {
        if (Awaited?.IsBehindPopup == false)
        {
            Awaited = null;
        }
    }

    /// <summary>Notices, and what the tutorial lays over a screen, do not stop its turntable.</summary>
    private void ShowGunCameras() =>
        VSystem.instance?.SetActiveCameraGun3D(open.FindLast(screen => screen.Layer < ScreenLayer.Tutorial)?.ShowsGun3D == true);

    private void TakeMapState(GameScreen screen)
    {
        if (screen.MapState == SubMapState.MAP_STATE_NONE || VSystem.instance is not { } game)
        {
            return;
        }

        if (game.subMapState != screen.MapState && (game.subMapState == SubMapState.MAP_STATE_NONE || screen.OverridesMapState))
        {
            foundStates[screen] = game.subMapState;
            game.subMapState = screen.MapState;
            VSystem.CheckForHidingAd();
        }
    }

    private void GiveBackMapState(GameScreen screen)
    {
        if (
            foundStates.Remove(screen, out SubMapState found)
            && VSystem.instance is { } game
            && game.subMapState == screen.MapState
        )
        {
            // Whoever had the state before may have closed meanwhile.
            game.subMapState = open.Exists(other => other.MapState == found) ? found : SubMapState.MAP_STATE_NONE;
            if (game.subMapState == SubMapState.MAP_STATE_NONE)
            {
                VSystem.CheckForShowingAd();
            }
        }
    }
}
