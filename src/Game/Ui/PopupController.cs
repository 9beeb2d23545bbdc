using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Ui;

/// <summary>
/// Popups that open by themselves wait here: one at a time, each where it belongs, by rank, and only while the player is not
/// in the middle of something. The one that is open keeps the turn until the screen it opened closes, or until
/// <see cref="Pop"/> if it opens none.
/// </summary>
public sealed partial class PopupController : Component
{
    private const float PauseBetween = 0.125f;

    private static readonly RunSlot<Place> place = new(() => new Place());

    private readonly List<PopupObject>[] lists =
    [
        [],
        [],
        [],
    ];

    /// <summary>The current popup is past its delay and checks.</summary>
    private bool isOpened;

    /// <summary>The current popup is being opened right now.</summary>
    private bool isOpening;

    /// <summary>The screen that the current popup opened.</summary>
    private GameScreen? holder;

    public static PopupController Instance => place.Value.Controller.OrNone()!;

    /// <summary>The popup that is open, or about to be.</summary>
    public PopupObject? CurPopup { get; private set; }

    /// <param name="over">It opens only while this screen is in front.</param>
    public void Push(
        Action<object[]> callPopup,
        POPUP_NAME popupName,
        POPUP_TYPE popupType,
        DISPLAY_TYPE displayType,
        object[]? parameters = null,
        float delay = 0f,
        Type? over = null
    )
    {
        if (!Enum.IsDefined(displayType))
        {
            return;
        }

        Log.Info($"-------------------PushPopup:{popupName}");
        List<PopupObject> list = lists[(int)displayType];
        var popup = new PopupObject(callPopup, popupName, popupType, displayType, parameters ?? [], delay, over);
        int at = displayType == DISPLAY_TYPE.ANYWHERE ? -1 : list.FindIndex(other => ComparePopupType(other, popup) > 0);
        list.Insert(at < 0 ? list.Count : at, popup);
    }

    /// <summary>The popup that is open has closed; the next one may follow shortly.</summary>
    public void Pop()
    {
        if (isOpened)
        {
            StartRoutine(EndTurn(CurPopup));
        }
    }

    public bool HavePopup(DISPLAY_TYPE displayType, POPUP_NAME popupName) =>
        Enum.IsDefined(displayType) && lists[(int)displayType].Exists(popup => popup.PopupName == popupName);

    public static int ComparePopupType(PopupObject p1, PopupObject p2) => p1.PopupName - p2.PopupName;

    /// <summary>It came by itself, not at the player's wish.</summary>
    public bool HasOpened(GameScreen screen) => holder == screen;

    public int GetTotalPopup() => lists.Sum(list => list.Count);

    /// <summary>The message box ends its popups itself, and notices are nobody's popup.</summary>
    internal void ScreenOpened(GameScreen screen)
    {
        if (isOpened && screen.Layer is > ScreenLayer.Base and < ScreenLayer.MessageBox)
        {
            holder ??= screen;

            if (IsOffer(CurPopup!))
            {
                CountInterruption();
            }
        }
    }

    internal void ScreenClosed(GameScreen screen)
    {
        if (holder == screen && IsActiveAndEnabled)
        {
            Pop();
        }
    }

    protected override void Created() => place.Value.Controller = this;

    protected override void Step()
    {
        if (CurPopup != null)
        {
            return;
        }

        foreach (
            DISPLAY_TYPE where in (ReadOnlySpan<DISPLAY_TYPE>)
                [DISPLAY_TYPE.ANYWHERE, DISPLAY_TYPE.WORLDMAP, DISPLAY_TYPE.REGIONMAP]
        )
        {
            if (First(where) is { } next && IsAt(where))
            {
                CurPopup = next;
                StartRoutine(Open(next));
                return;
            }
        }
    }

    /// <summary>Anywhere is everywhere but in a battle: from its loading until the player has read its result and is back.</summary>
    private static bool IsAt(DISPLAY_TYPE where)
    {
        VSystem system = VSystem.instance;
        return where == DISPLAY_TYPE.ANYWHERE
            ? system.gameCurState
                is not (
                    GameState.GAME_STATE_LOADING_SENCE
                    or GameState.GAME_STATE_ACTION_PHRASE
                    or GameState.GAME_STATE_IGM
                    or GameState.GAME_STATE_LOADING_MAP
                )
            : (
                system.curSceneID == SceneID.Map
                && system.gameCurState == GameState.GAME_STATE_MAP
                && system.subMapState
                    == (where == DISPLAY_TYPE.WORLDMAP ? SubMapState.MAP_STATE_NONE : SubMapState.MAP_STATE_REGION)
            );
    }

    /// <summary>Asked in every frame, so it makes no delegate.</summary>
    private PopupObject? First(DISPLAY_TYPE where)
    {
        foreach (PopupObject popup in lists[(int)where])
        {
            if (MayOpen(popup))
            {
                return popup;
            }
        }

        return null;
    }

    private IEnumerator<Wait> Open(PopupObject chosen)
    {
        if (chosen.Delay > 0f)
        {
            yield return Wait.Seconds(chosen.Delay);
        }
        else
        {
            yield return Wait.Frame;
        }

        // One of higher rank may have come meanwhile.
        CurPopup = First(chosen.DisplayType);
        if (CurPopup == null || !IsAt(chosen.DisplayType) || IsPlayerBusy(chosen.DisplayType))
        {
            CurPopup = null; // It stays first in its list and is tried again.
            yield break;
        }

        lists[(int)chosen.DisplayType].Remove(CurPopup);
        isOpened = true;
        try
        {
            Log.Info($"-------------------OpenPopup:{CurPopup.PopupName}");
            bool isRequest = IsRequest(CurPopup.PopupName);
            isOpening = true;
            CurPopup.Open();
            if (isRequest)
            {
                CountInterruption();
            }
        }
        catch (Exception error)
        {
            // Nobody will close what never opened.
            Log.Error($"Popup {CurPopup.PopupName}: {error}");
            FreeTurn();
        }
        finally
        {
            isOpening = false;
        }
    }

    private static bool IsPlayerBusy(DISPLAY_TYPE where)
    {
        GuiManager gui = GuiManager.instance;
        return !ControlMap2D.MayClick
            || TutorialManager.instance.IsShowPopup()
            || gui.lockAllControl
            || gui.Screens.Hold >= (where == DISPLAY_TYPE.ANYWHERE ? PopupHold.All : PopupHold.MapPopups)
            || gui.Existing<ControlMap2D>() is { waitForPopupLoadData: true } or { isOpenningRateAppDialog: true };
    }

    private IEnumerator<Wait> EndTurn(PopupObject? ending)
    {
        yield return Wait.Seconds(PauseBetween);
        if (ReferenceEquals(CurPopup, ending))
        {
            Log.Info($"-------------------PopPopup:{ending?.PopupName}");
            FreeTurn();
        }
    }

    private void FreeTurn()
    {
        CurPopup = null;
        holder = null;
        isOpened = false;
    }

    private sealed class Place
    {
        public PopupController? Controller;
    }
}
