using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Core;

/// <summary>
/// The server holds a cloud copy that this profile neither wrote nor was loaded from: another device has saved, or this one has lost
/// its last save. Nothing goes up until the player has chosen between the two.
/// </summary>
public sealed partial class VSystem
{
    /// <summary>The revision of the copy that the server last told of; empty when there is none, or it did not say.</summary>
    public string RevisionOnCloud = "";

    /// <summary>The player has yet to choose.</summary>
    public bool IsCloudCopyForeign { get; private set; }

    /// <summary>Keeps the summary, and asks the player once a run. Who puts the question off finds it in the settings, and at the next start.</summary>
    public void HearOfForeignCopy(FBDecode summary)
    {
        HandleResponseAskUserData(HttpClient.Ok, summary);
        if (!IsCloudCopyForeign)
        {
            IsCloudCopyForeign = true;
            StartRoutine(AskWhichProfile());
        }
    }

    /// <summary>Profile and copy are one again.</summary>
    internal void SettleCloudCopy() => IsCloudCopyForeign = false;

    private IEnumerator<Wait> AskWhichProfile()
    {
        // On the start menu, or later between battles: the popup queue knows when the player is free.
        yield return Wait.Until(() =>
            gameCurState == gameNextState
            && (
                gameCurState == GameState.GAME_STATE_MAP
                || (gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME && !GPGSHelper.IsMenuBusy)
            )
        );
        PopupController.Instance.Push(
            _ =>
            {
                if (IsCloudCopyForeign && GuiManager.instance.Existing<SyncDataGui>() is not { IsOpen: true })
                {
                    GuiManager.instance.Show(GuiManager.instance.guiSyncDataController);
                }
                else
                {
                    PopupController.Instance.Pop();
                }
            },
            POPUP_NAME.CHOOSEPROFILE,
            POPUP_TYPE.CONTROLLER,
            DISPLAY_TYPE.ANYWHERE
        );
    }
}
