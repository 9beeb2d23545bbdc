using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Core;

/// <summary>The questions before the cloud copy is loaded or replaced, and what their answers set going.</summary>
public sealed partial class VSystem
{
    private const string AskedLoadKey = "isAskedLoadData";
    private const int TextLoaded = 5210;
    private const int TextLoadUnknown = 5213;
    private const int TextLoadRank = 5214;
    private const int TextSaveRank = 5215;
    private const int TextLocalRank = 5216;
    private const int TextReplacesUnknown = 5217;
    private const int TextReplacesRank = 5218;
    private const int TextNotSavedSignedOut = 5227;
    private const int TextNotLoadedSignedOut = 5228;
    private const int TextNotLoaded = 5229;
    private const int TextNotSaved = 5497;

    /// <summary>Of the cloud copy, as the server last told them; -1 when it did not.</summary>
    public int crtLevelOnCloud = -1,
        crtGoldOnCloud = -1,
        crtCashOnCloud = -1;

    public bool isAlreadyAskUserDataOnCloud;

    /// <summary>The server has said so itself. After a failed request nobody knows.</summary>
    public bool IsCloudEmpty { get; set; }

    /// <summary>A cloud copy is known to exist and has not been loaded.</summary>
    public bool haveCloudData;

    /// <summary>The load question came too late for the start menu, and waits for a checkpoint of the tutorial.</summary>
    public bool askLoadDataWhenDoneTutorial;

    /// <summary>This run's profile came from the cloud, on the start menu.</summary>
    public bool isLoadCloudBefore;

    public VClient client { get; } = new();

    public static string GetTextSpecialRank(int number) => $"[00B500]{VUtil.ParseString(SyncDataGui.TextRank, [number])}[-]";

    /// <summary>Keeps the server's summary of the cloud copy.</summary>
    public void HandleResponseAskUserData(int code, FBDecode? de)
    {
        crtLevelOnCloud = crtGoldOnCloud = crtCashOnCloud = -1;
        RevisionOnCloud = "";
        IsCloudEmpty = false;
        if (code != HttpClient.Ok)
        {
            return;
        }

        isAlreadyAskUserDataOnCloud = true;
        RevisionOnCloud = de?.getString(VKKeys.VK_RESP_KEY_COPY_REVISION, null) ?? "";
        IsCloudEmpty = de != null && !Reply.IsSuccess(de) && RevisionOnCloud == "";
        if (de != null && !IsCloudEmpty)
        {
            crtLevelOnCloud = de.getInt(VKKeys.VK_RESP_KEY_INT_RESULT, -1);
            crtGoldOnCloud = Balance(VKKeys.VK_RESP_KEY_INT_RESULT_02);
            crtCashOnCloud = Balance(VKKeys.VK_RESP_KEY_INT_RESULT_03);
        }

        int Balance(int key) => int.TryParse(de.getString(key, null), out int amount) ? amount : -1;
    }

    /// <summary>The load question. The actions must hide the box.</summary>
    public void DetectDataOnCloudAndAskUser(Action yesAction, Action noAction) =>
        AskAboutCloud(OfCloudCopy(TextLoadRank, TextLoadUnknown), WithRank(TextLocalRank, level), yesAction, noAction);

    /// <summary>
    /// The save question. The actions must hide the box. Yes is meant for the copy that is named here, whatever the server tells of
    /// while the question stands: it keeps any other.
    /// </summary>
    public void AskUserToSaveDataToCloud(Action yesAction, Action noAction)
    {
        string named = RevisionOnCloud;
        AskAboutCloud(WithRank(TextSaveRank, level), OfCloudCopy(TextReplacesRank, TextReplacesUnknown), Agree, noAction);

        void Agree()
        {
            client.AgreedCopy = named;
            yesAction();
        }
    }

    /// <summary>Loads the cloud copy. From the start menu the game is entered with it; from within, it restarts.</summary>
    /// <param name="callback">Runs when the player has closed the message on the outcome.</param>
    public void QuickEnterGameByLoadDataFromCloud(bool callFromIG, Action? callback)
    {
        if (!callFromIG)
        {
            SwitchStateEnterGameNormal(hideAll: true);
        }

        client.LoadUserData(result =>
        {
            if (result != SaveLoadResultCode.SUCCESS)
            {
                SwitchStateEnterGameNormal(hideAll: false);
                Tell(VUtil.GetString(gPGSManager.isSignedIn() ? TextNotLoaded : TextNotLoadedSignedOut), callback);
                return;
            }

            KeepLoadedProfile();
            if (callFromIG)
            {
                RestartWithLoadedProfile(callback);
                return;
            }

            Preferences.SetInt(AskedLoadKey, 1);
            isLoadCloudBefore = true;
            GuiManager.instance.RebuildScreens(); // The copy may speak another language.
            SuperMenuPlay();
        });
    }

    /// <summary>Uploads the profile and queues a message on the outcome.</summary>
    /// <param name="callback">Hears the <see cref="SaveLoadResultCode"/> when the player has closed that message.</param>
    public void QuickSaveGameOnCloud(DISPLAY_TYPE displayType, Action<int>? callback) =>
        client.SaveUserData(
            result =>
            {
                (POPUP_NAME name, string text) = (result == SaveLoadResultCode.SUCCESS, gPGSManager.isSignedIn()) switch
                {
                    (true, _) => (POPUP_NAME.UPLOADSUCCESS, UiScreen.Say("Game successfully saved.")),
                    (false, true) => (POPUP_NAME.UPLOADFAIL, VUtil.GetString(TextNotSaved)),
                    (false, false) => (POPUP_NAME.LOGINFAIL, VUtil.GetString(TextNotSavedSignedOut)),
                };
                if (result == SaveLoadResultCode.SUCCESS)
                {
                    SaveGameLocal();
                }

                PopupController.Instance.Push(
                    _ => Tell(text, () => callback?.Invoke(result)),
                    name,
                    POPUP_TYPE.MESSAGEBOX,
                    displayType
                );
            },
            isConfirmed: true
        );

    /// <summary>At a checkpoint of the tutorial: asks the load question, if it is owed.</summary>
    public void AskSyncDataAtTutorial() => StartRoutine(AskSyncDataBeginTutorial(0.5f));

    private static string WithRank(int text, int rank) => VUtil.ParseString(text, [GetTextSpecialRank(rank)]);

    private string OfCloudCopy(int withRank, int without) =>
        crtLevelOnCloud == -1 ? VUtil.GetString(without) : WithRank(withRank, crtLevelOnCloud);

    private void AskAboutCloud(string question, string secondLine, Action yes, Action no)
    {
        isClickPlay = true;
        VMessageBox.instance.Show(
            VMessageType.Question,
            VUtil.GetString(TitleNotice),
            question,
            yes,
            no,
            warningLabel: secondLine
        );
    }

    private void KeepLoadedProfile()
    {
        SaveGameLocal(forceSave: true);
        haveCloudData = false;
        Languages.Apply(userData.langUse);
        SoundManager.instance.SetEnableSoundBG();
    }

    private void RestartWithLoadedProfile(Action? callback)
    {
        if (VTutorialManager.callLoadGameFromTutorial)
        {
            VTutorialManager.CompleteTutorialToRestartGame();
            VTutorialManager.callLoadGameFromTutorial = false;
        }
        else
        {
            GuiManager.instance.Hide(GuiManager.instance.optionControllerController);
        }

        Tell(VUtil.GetString(TextLoaded));
        StartRoutine(RestartOnceRead(callback));
    }

    /// <summary>An order that arrives now puts its own message in the notice's place.</summary>
    private IEnumerator<Wait> RestartOnceRead(Action? callback)
    {
        yield return Wait.Until(() => !VMessageBox.instance.isMessageBoxShowing);
        callback?.Invoke();
        Clock.Normalize(); // The wait is in game time, which a tutorial may have stopped.
        RestartGame(0.1f);
    }

    private IEnumerator<Wait> AskSyncDataBeginTutorial(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        if (!askLoadDataWhenDoneTutorial)
        {
            yield break;
        }

        askLoadDataWhenDoneTutorial = false;
        GuiManager.instance.bigMap.waitForPopupLoadData = true;
        DetectDataOnCloudAndAskUser(AfterHiding(Load), AfterHiding(Refuse));

        void Load()
        {
            VTutorialManager.callLoadGameFromTutorial = true;
            binaryController?.Unload();
            QuickEnterGameByLoadDataFromCloud(callFromIG: true, GoOn);
        }

        void Refuse()
        {
            GPGSHelper.RefuseCloudCopy();
            GoOn();
        }

        // Also after a load that failed, or the map would hold its popups for good.
        static void GoOn() => GuiManager.instance.bigMap.waitForPopupLoadData = VTutorialManager.callLoadGameFromTutorial = false;
    }
}
