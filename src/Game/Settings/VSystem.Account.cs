using SableFen.Engine;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Core;

/// <summary>
/// Deleting the player's account: the cloud copy first, then the season's account, and only when both are gone what is on the device.
/// Whatever fails, the player is told, and the next save brings the copy back.
/// </summary>
public sealed partial class VSystem
{
    private const int TextAskDeletion = 5627,
        TextDeletionSignedOut = 5628,
        TextDeletionFailed = 5629,
        TextDeleted = 5630,
        TextGameCloses = 5631;
    private const float DeletionNoticeDelay = 2f;

    /// <summary>The service cannot be signed out of, so the profile remembers that the player did.</summary>
    public bool IsSignedIn => gPGSManager.isSignedIn() && userData.isLoginGoogle;

    public void DeleteAccountClick() => WarnOfDeletion(TextAskDeletion, () =>
        {
            if (IsSignedIn)
            {
                DeleteCloudCopy();
            }
            else
            {
                WarnOfDeletion(TextDeletionSignedOut, () =>
                {
                    WorldOpsServer.WORequest_DeleteAccount(_ => { });
                    DeleteAccountLocal(isDeleteCloudSuccess: false);
                });
            }
        });

    public void OpenNativeFeedback() => GuiManager.instance.guiFeedback.ShowFeedbackPopup();

    public void ApplicationQuitWithoutSaveData()
    {
        Run.Current.Closing -= SaveBeforeQuit;
        StopAllRoutines();
        Run.Current.Quit();
    }

    /// <summary>Empties the store and keeps it empty: whatever saves between now and the end of the run is dropped.</summary>
    public void EraseLocalData()
    {
        userData.isSynchonized = false;
        Preferences.Store.Erase();
    }

    private static void WarnOfDeletion(int text, Action yes) =>
        VMessageBox.instance.Show(
            VMessageType.Question,
            Say("Warning"),
            VUtil.GetString(text),
            yes,
            VMessageBox.instance.Hide,
            isGrave: true
        );

    private void DeleteCloudCopy()
    {
        ShowPleaseWait();
        bool wasInStep = userData.isSynchonized;
        userData.isSynchonized = false; // A save meanwhile would bring the copy back.
        client.DeleteUserData(GetUserId(), isDeleted =>
        {
            if (isDeleted)
            {
                WorldOpsServer.WORequest_DeleteAccount(End);
            }
            else
            {
                End(isDeleted: false);
            }
        });

        void End(bool isDeleted)
        {
            if (isDeleted)
            {
                DeleteAccountLocal(isDeleteCloudSuccess: true);
            }
            else
            {
                userData.isSynchonized = wasInStep;
                Tell(VUtil.GetString(TextDeletionFailed));
            }
        }
    }

    private void DeleteAccountLocal(bool isDeleteCloudSuccess)
    {
        ShowPleaseWait();
        TrackingManager.LogDeleteAccount(isDeleteCloudSuccess, LogDashboard.FACEBOOK);
        EraseLocalData();
        string farewell = $"{VUtil.GetString(TextDeleted)}\n{VUtil.GetString(TextGameCloses)}";
        StartRoutine(VUtil.Delay(DeletionNoticeDelay, () => Tell(farewell, ApplicationQuitWithoutSaveData)));
    }
}
