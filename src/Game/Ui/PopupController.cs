using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>One popup in the queue.</summary>
public sealed record PopupObject(
    Action<object[]> CallPopup,
    POPUP_NAME PopupName,
    POPUP_TYPE PopupType,
    DISPLAY_TYPE DisplayType,
    object[] Parameters,
    float Delay
);

/// <summary>
/// Popups that open by themselves wait here: one at a time, each where it belongs, by rank, and only while the player is not
/// in the middle of something. The one that is open keeps the turn until its screen calls <see cref="Pop"/>.
/// </summary>
public sealed class PopupController : Component
{
    private const float PauseBetween = 0.125f;

    private static readonly RunSlot<Place> place = new(() => new Place());

    private readonly List<PopupObject>[] lists =
    [
        [],
        [],
        [],
    ];

    public static PopupController Instance => place.Value.Controller.OrNone()!;

    /// <summary>The popup that is open, or about to be.</summary>
    public PopupObject? CurPopup { get; private set; }

    /// <summary>Conditions of other features that block popups.</summary>
    public List<Func<bool>> Obstacles { get; } = [];

    public void Push(
        Action<object[]> callPopup,
        POPUP_NAME popupName,
        POPUP_TYPE popupType,
        DISPLAY_TYPE displayType,
        object[]? parameters = null,
        float delay = 0f
    )
    {
        List<PopupObject> list = lists[(int)displayType];
        var popup = new PopupObject(callPopup, popupName, popupType, displayType, parameters ?? [], delay);
        int at = displayType == DISPLAY_TYPE.ANYWHERE ? -1 : list.FindIndex(other => other.PopupName > popupName);
        list.Insert(at < 0 ? list.Count : at, popup);
    }

    /// <summary>The popup that is open has closed; the next one may follow shortly.</summary>
    public void Pop() => StartRoutine(EndTurn());

    public bool HavePopup(DISPLAY_TYPE displayType, POPUP_NAME popupName) =>
        lists[(int)displayType].Exists(popup => popup.PopupName == popupName);

    public int GetTotalPopup() => lists.Sum(list => list.Count);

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

    private static bool IsAt(DISPLAY_TYPE where)
    {
        VSystem system = VSystem.instance;
        return where == DISPLAY_TYPE.ANYWHERE
            || (
                system.curSceneID == SceneID.Map
                && system.gameCurState == GameState.GAME_STATE_MAP
                && system.subMapState
                    == (where == DISPLAY_TYPE.WORLDMAP ? SubMapState.MAP_STATE_NONE : SubMapState.MAP_STATE_REGION)
            );
    }

    private PopupObject? First(DISPLAY_TYPE where) => lists[(int)where].Find(popup => popup.PopupName != POPUP_NAME.UNKNOWN);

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
        if (CurPopup == null || !IsAt(chosen.DisplayType) || IsPlayerBusy())
        {
            CurPopup = null; // It stays first in its list and is tried again.
            yield break;
        }

        lists[(int)chosen.DisplayType].Remove(CurPopup);
        try
        {
            CurPopup.CallPopup(CurPopup.Parameters);
        }
        catch (Exception error)
        {
            // Nobody will close what never opened.
            Log.Error($"Popup {CurPopup.PopupName}: {error}");
            CurPopup = null;
        }
    }

    private bool IsPlayerBusy() =>
        GuiManager.instance.lockAllControl || VMessageBox.instance.isMessageBoxShowing || Obstacles.Exists(blocks => blocks());

    private IEnumerator<Wait> EndTurn()
    {
        yield return Wait.Seconds(PauseBetween);
        CurPopup = null;
    }

    private sealed class Place
    {
        public PopupController? Controller;
    }
}
