/*
 * Shows the local profile and the cloud copy as two cards and starts the transfer that the player
 * picks. A click has VSystem ask first; on yes, Upload or Download sets currentSyncType and hands
 * the work to VSystem. That field is also the lock: anything but None disables the buttons and
 * lets Step close the screen once the deadline has passed. Opening resets it and asks the server
 * for a newer summary. Refresh draws everything from VSystem's present values, so it is called
 * after each change.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Net;

/// <summary>The device's profile beside its cloud copy: the player chooses which replaces the other.</summary>
[Template("Prefab/UI/SyncData")]
public sealed class SyncDataGui : GameScreen
{
    /// <summary>Game seconds after which the screen stops waiting. The transfer goes on, and reports by itself.</summary>
    public const float POPUP_WAITING_TIMEOUT = 17f;

    internal const int TextRank = 5219;

    private const float QuestionHeight = 44f;
    private const int TextStillDownloading = 10661;

    private ProfileCard local = null!;
    private ProfileCard cloud = null!;
    private Button buttonCancel = null!;
    private DialogFrame frame = null!;
    private Label question = null!;
    private Sprite[] plates = [];
    /// <summary>
    /// A moment on Clock.Time, not a duration; it counts only while currentSyncType is not None.
    /// </summary>
    private float waitingTimeout;

    public enum SyncType
    {
        None,
        Upload,
        Download,
    }

    /// <summary>What the screen is waiting for.</summary>
    public SyncType currentSyncType { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// Worked out from the frame's present body, so it has to be read again after the frame's
    /// height changes.
    /// </summary>
    private Area[] Sides => frame.Body.BottomPart(ProfileCard.Height).Columns(2, Metrics.Gap);

    public void ShowMe() => Open();

    public void HideMe() => Close();

    /// <summary>
    /// Sets the lock, the deadline and the look together. Called with Upload at 100 seconds, it
    /// lets Step close the screen after 117. With None the new deadline has no effect.
    /// </summary>
    public void SetButtonStatus(SyncType syncType)
    {
        currentSyncType = syncType;
        waitingTimeout = Clock.Time + POPUP_WAITING_TIMEOUT;
        Refresh();
    }

    public void OnUploadDataToCloud_Click()
    {
        if (currentSyncType == SyncType.None)
        {
            // The type stays None until the player says yes, so a refusal has nothing to undo.
            Game.AskUserToSaveDataToCloud(VSystem.AfterHiding(Upload), VMessageBox.instance.Hide);
        }
    }

    public void OnDownloadDataFromCloud_Click()
    {
        // Without an existing download manager the left side is null, which counts as not busy.
        if (DownloadManager.Existing?.IsBusyToDownloading() == true)
        {
            VSystem.Tell(VUtil.GetString(TextStillDownloading)); // The restart would cut the downloads off.
        }
        else if (currentSyncType == SyncType.None)
        {
            Game.DetectDataOnCloudAndAskUser(VSystem.AfterHiding(Download), VMessageBox.instance.Hide);
        }
    }

    public void OnCancel_Click()
    {
        // The back action comes here too, so neither it nor the button can close the screen during
        // a transfer; only the timeout or the transfer's end does.
        if (currentSyncType == SyncType.None)
        {
            HideMe();
        }
    }

    public override void Refresh()
    {
        question.Object.Active = Game.IsCloudCopyForeign;
        // The height comes first, because the question's place and both sides are measured from
        // the frame's body.
        frame.Height = DialogFrame.Chrome + ProfileCard.Height + (Game.IsCloudCopyForeign ? QuestionHeight : 0f);
        question.Rect = frame.Body.TopPart(QuestionHeight);
        (plates[0].Rect, plates[1].Rect) = (Sides[0], Sides[1]);
        bool isFree = currentSyncType == SyncType.None;
        local.Show(Game.level, Game.payMoney, Game.gameMoney);
        cloud.Show(Game.crtLevelOnCloud, Game.crtGoldOnCloud, Game.crtCashOnCloud);
        local.ShowAction(isFree, isWaiting: currentSyncType == SyncType.Upload);
        // Only a copy that the server has declared missing blocks loading. After a failed request
        // the card shows no numbers, but the button still works.
        cloud.ShowAction(isFree && !Game.IsCloudEmpty, isWaiting: currentSyncType == SyncType.Download);
        buttonCancel.IsInteractable = isFree;
    }

    protected override void Build()
    {
        frame = AddFrame(Say("Cloud save"), 660f, DialogFrame.Chrome + ProfileCard.Height);
        question = frame.Object.AddText(
            "Question",
            Say("The cloud holds different progress. Which one do you want to keep?"),
            frame.Body.TopPart(QuestionHeight)
        );
        // Local first, then cloud: Refresh places the plates by these indexes.
        plates = [frame.Object.AddPlate("Local", "well", Sides[0]), frame.Object.AddPlate("Cloud", "well", Sides[1])];
        local = new ProfileCard(
            plates[0].Object,
            Say("This device"),
            "BtnUpload",
            Say("Save to cloud"),
            OnUploadDataToCloud_Click
        );
        cloud = new ProfileCard(
            plates[1].Object,
            Say("Cloud save"),
            "BtnDownload",
            Say("Load from cloud"),
            OnDownloadDataFromCloud_Click
        );
        buttonCancel = frame.Object.AddButton(
            "BtnCancel",
            Say("Cancel"),
            frame.Foot.Centre(240f, DialogFrame.ButtonHeight),
            OnCancel_Click
        );
    }

    protected override void Opening()
    {
        // A screen closed by the timeout still holds its last type. It must be cleared before
        // asking, or the summary would be ignored and the buttons would stay locked.
        currentSyncType = SyncType.None;
        AskForSummary();
    }

    protected override void OnBack() => OnCancel_Click();

    protected override void Step()
    {
        if (currentSyncType != SyncType.None && Clock.Time > waitingTimeout)
        {
            HideMe();
        }
    }

    /// <summary>Another device may have saved since the start: nobody replaces that copy because he is told that there is none.</summary>
    private void AskForSummary()
    {
        if (Game.gPGSManager.isSignedIn())
        {
            Game.client.FindCloudCopy(summary =>
            {
                // No summary means that nothing is known, so the earlier numbers stay. One that
                // arrives during a transfer is dropped, since it may describe the copy from before
                // it.
                if (summary != null && currentSyncType == SyncType.None)
                {
                    Game.HandleResponseAskUserData(HttpClient.Ok, summary);
                    Refresh();
                }
            });
        }
    }

    private void Upload()
    {
        SetButtonStatus(SyncType.Upload);
        if (PopupController.Instance.HasOpened(this))
        {
            PopupController.Instance.Pop(); // The next popup tells whether the copy was saved.
        }

        // The callback runs when the player has closed the message on the outcome. It goes by
        // whether the copy is still foreign, not by the result, so a failed upload of a profile's
        // own copy closes the screen too.
        Game.QuickSaveGameOnCloud(DISPLAY_TYPE.ANYWHERE, _ =>
        {
            if (Game.IsCloudCopyForeign)
            {
                SetButtonStatus(SyncType.None); // No answer came, or another copy has come in between: he still has to choose.
            }
            else
            {
                HideMe();
            }
        });
    }

    private void Download()
    {
        SetButtonStatus(SyncType.Download);
        // HideMe runs after either outcome: once the failure message is closed, or once the
        // success notice is closed and just before the restart.
        Game.QuickEnterGameByLoadDataFromCloud(callFromIG: true, HideMe);
    }
}
