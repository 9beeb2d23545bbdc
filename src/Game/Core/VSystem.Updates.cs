using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The prompt for a newer build. The server's word is kept, so a start without a network asks too.</summary>
public sealed partial class VSystem
{
    private const string UpdateKey = "requpdate";
    private const int TextMustUpdate = 5099;
    private const int TextMayUpdate = 5519;

    /// <summary>The prompt has been shown in this run.</summary>
    public bool IsPopupRemindUpdateGameShowing { get; private set; }

    /// <summary>Battles are not interrupted, and no other question loses its box.</summary>
    private bool CanPromptForUpdate =>
        gameCurState is GameState.GAME_STATE_SPLASH or GameState.GAME_STATE_CHECK_SAVEGAME or GameState.GAME_STATE_MAP
        && !VMessageBox.instance.isMessageBoxShowing;

    /// <param name="action">1 forces the update.</param>
    public void SaveLocalSignalRequestUpdateGame(int versionNewest, int action)
    {
        Preferences.SetText(UpdateKey, $"{versionNewest};{action}");
        Preferences.Save();
    }

    public void SetAndCheckUpdateNewVerion(bool isforceupdate) => StartRoutine(CheckShowUpdateNewVersion(isforceupdate));

    /// <summary>The forced prompt has no way out but the store, or the game's end where there is no store's page.</summary>
    public void ShowPopupUpdateGame(bool isforceupdate)
    {
        if (IsPopupRemindUpdateGameShowing)
        {
            return;
        }

        IsPopupRemindUpdateGameShowing = true;
        if (isforceupdate)
        {
            bool hasPage = NetworkInfos.Settings.StorePage != "";
            VMessageBox.instance.Show(
                VMessageType.OKBtnOnly,
                VUtil.GetString(TitleNotice),
                VUtil.GetString(TextMustUpdate) + (hasPage ? "" : $"\n{VUtil.GetString(TextGameCloses)}"),
                hasPage ? OpenStoreToRate : DoPreApplicationQuit
            );
        }
        else
        {
            Ask(VUtil.GetString(TextMayUpdate), OpenStoreToRate);
        }
    }

    private IEnumerator<Wait> CheckShowUpdateNewVersion(bool isforceupdate)
    {
        while (!CanPromptForUpdate)
        {
            yield return Wait.Seconds(0.2f);
        }

        ShowPopupUpdateGame(isforceupdate);
    }

    private void IsUpdateVisible_OfflineChecking()
    {
        if (
            Preferences.GetText(UpdateKey).Split(';') is not [var first, var second]
            || !int.TryParse(first, out int newest)
            || !int.TryParse(second, out int action)
        )
        {
            return;
        }

        if (VersionInfo.BuildNumber < newest)
        {
            SetAndCheckUpdateNewVerion(action == 1);
        }
        else
        {
            Preferences.Delete(UpdateKey);
        }
    }
}
