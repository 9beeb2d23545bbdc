using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>The reminder to save to the cloud. Each step waits its turn in the popup queue.</summary>
public sealed partial class ControlMap2D
{
    private const int TextOnlyOnDevice = 5386;
    private const int TextSignInFirst = 5246;

    /// <summary>A page has closed, and the map has the player to itself: a reminder that is due comes now.</summary>
    public void CheckRemindSyncData()
    {
        if (Game.isAskToSyncCloud && NetworkInfos.Settings.HasServer)
        {
            Game.isAskToSyncCloud = false;
            OpenPopupToRemindSyncData();
        }
    }

    public void OpenPopupToRemindSyncData() => QueueBox(POPUP_NAME.ASKTOSYNCDATA, () => VSystem.Ask(
                // The program's own server keeps its copies on the same device.
                NetworkInfos.Settings.IsOwnServer
                    ? UiScreen.Say("Your game saves itself. Keep a safety copy as well? The settings can bring it back.")
                    : VUtil.GetString(TextOnlyOnDevice),
                DoSaveDataBecausePopupRemind
            ));

    private static void DoSaveDataBecausePopupRemind()
    {
        VSystem game = VSystem.instance;
        if (game.gPGSManager.isSignedIn())
        {
            QueueUploadQuestion();
        }
        else if (game.gamecenterMng.isInitialized)
        {
            QueueBox(POPUP_NAME.ASKTOLOGINGAME, () => VSystem.Tell(VUtil.GetString(TextSignInFirst)));
        }
        else if (!game.userData.isSynchonized)
        {
            game.WhenSignedIn(QueueUploadQuestion);
        }
    }

    private static void QueueUploadQuestion()
    {
        if (NetworkInfos.Settings.IsOwnServer && VSystem.instance.IsCloudEmpty)
        {
            // He has said yes, and no other copy is lost.
            VSystem.instance.QuickSaveGameOnCloud(DISPLAY_TYPE.WORLDMAP, null);
            return;
        }

        QueueBox(POPUP_NAME.ASKTOUPLOADDATA, () =>
            VSystem.instance.AskUserToSaveDataToCloud(
                VSystem.AfterHiding(() => VSystem.instance.QuickSaveGameOnCloud(DISPLAY_TYPE.WORLDMAP, null)),
                VMessageBox.instance.Hide
            )
        );
    }

    private static void QueueBox(POPUP_NAME name, Action show) =>
        PopupController.Instance.Push(_ => show(), name, POPUP_TYPE.MESSAGEBOX, DISPLAY_TYPE.WORLDMAP);
}
