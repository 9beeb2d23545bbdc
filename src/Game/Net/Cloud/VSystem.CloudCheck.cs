/*
 * Runs the start menu's cloud check as a chain of steps. LoadFromCloud or SaveToCloud records the
 * direction in isConfirmedLoadData and sets the login step. StepCloudCheck takes the waiting step
 * and starts its work, whose callback sets the next one: sign-in, comparison, transfer, then
 * success or failure. A refusal at the comparison leaves the chain through
 * OnCheckSaveGameComplete. The success, failure and cancel messages all lead on to SuperMenuPlay.
 */
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Core.SubCheckLoadDataState;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Core;

/// <summary>
/// Numbering starts at 1, so a default value of 0 matches no outcome, and OnCheckSaveGameComplete
/// does nothing with it.
/// </summary>
public enum CheckSaveLoadResult
{
    SUCCESS = 1,
    FAILED,
    CANCEL,
}

/// <summary>
/// The start menu's cloud check: sign in, compare, load or save, report, enter the game. Replies only set the next step;
/// the frame after acts on it.
/// </summary>
public sealed partial class VSystem
{
    public SubCheckLoadDataState checkingLoadDataState;

    /// <summary>The check loads the cloud copy; else it replaces it.</summary>
    public bool isConfirmedLoadData = true;

    /// <summary>The player has played here, or has been asked about the cloud copy.</summary>
    public bool isAskedLoadData;

    public void LoadFromCloud() =>
        Ask(
            Say("Do you want to check and load saved data on cloud ?"),
            () => BeginCloudCheck(loads: true),
            () => Preferences.SetInt(AskedLoadKey, 1)
        );

    public void SaveToCloud() => Ask(Say("Do you want to save data to cloud ?"), () => BeginCloudCheck(loads: false));

    /// <summary>However the comparison ended, the game is entered.</summary>
    public void OnCheckSaveGameComplete(CheckSaveLoadResult ret)
    {
        if (ret == CheckSaveLoadResult.CANCEL)
        {
            Tell(isConfirmedLoadData ? Say("Load data was canceled.") : Say("Save data was canceled."), SuperMenuPlay);
        }
        else if (ret is CheckSaveLoadResult.SUCCESS or CheckSaveLoadResult.FAILED)
        {
            SuperMenuPlay();
        }
    }

    private void ResetCloudCheck()
    {
        checkingLoadDataState = CHECKLOADDATA_STATE_NONE;
        // Either a battle count other than 0 or a stored answer of 1 is enough. The key's spelling
        // is part of the stored data: under another, the saved count would not be found.
        isAskedLoadData = Preferences.GetInt("playBatleTime") != 0 || Preferences.GetInt(AskedLoadKey) == 1;
    }

    private void BeginCloudCheck(bool loads)
    {
        // Later steps read this to choose the question, the transfer and the messages, so it must
        // not change until the check has ended.
        isConfirmedLoadData = loads;
        checkingLoadDataState = CHECKLOADDATA_STATE_LOGIN;
    }

    private void StepCloudCheck()
    {
        SubCheckLoadDataState step = checkingLoadDataState;
        // Cleared before the switch, so that a step runs once. Clearing it afterwards would wipe
        // out a next step that is set at once, as when the player is already signed in or a load
        // fails without internet.
        checkingLoadDataState = CHECKLOADDATA_STATE_NONE;
        switch (step)
        {
            case CHECKLOADDATA_STATE_LOGIN:
                ShowPleaseWait();
                SignInForCloudCheck();
                break;
            case CHECKLOADDATA_STATE_OPENCOMPAREDATA:
                WhenCloudIsKnown(CompareWithCloud, () => EndCloudCheck(SaveLoadResultCode.FAILED));
                break;
            // The guarded case has to stand before the plain one, which takes the same step when
            // the direction is saving.
            case CHECKLOADDATA_STATE_LOADDATA when isConfirmedLoadData:
                client.LoadUserData(EndCloudCheck);
                break;
            case CHECKLOADDATA_STATE_LOADDATA:
                // Confirmed, so the upload goes ahead even if the profile is not marked as in
                // step, and may replace the copy that the player agreed to in the question.
                client.SaveUserData(EndCloudCheck, isConfirmed: true);
                break;
            case CHECKLOADDATA_STATE_LOADSUCCESS:
                Tell(
                    isConfirmedLoadData ? Say("Load data from cloud successful.") : Say("Save data to cloud successful."),
                    SuperMenuPlay
                );
                break;
            // A failed sign-in, comparison or transfer all end here without a reason, so the text
            // has to cover each of them.
            case CHECKLOADDATA_STATE_LOADFAILED:
                Tell(
                    isConfirmedLoadData
                        ? Say("Failed to load data or there is no data on cloud.")
                        : Say("Failed to save data to cloud."),
                    SuperMenuPlay
                );
                break;
        }
    }

    private void SignInForCloudCheck()
    {
        if (gPGSManager.isSignedIn())
        {
            checkingLoadDataState = CHECKLOADDATA_STATE_OPENCOMPAREDATA;
            return;
        }

        gPGSManager.SignIn(isSignedIn =>
        {
            CDebug.Log(isSignedIn ? "Load Cloud: Sign in successful." : "Load Cloud: Sign in failed.");
            checkingLoadDataState = isSignedIn ? CHECKLOADDATA_STATE_OPENCOMPAREDATA : CHECKLOADDATA_STATE_LOADFAILED;
        });
    }

    private void CompareWithCloud()
    {
        // Both questions take a yes and a no action, so the direction only decides which is asked.
        Action<Action, Action> ask = isConfirmedLoadData ? DetectDataOnCloudAndAskUser : AskUserToSaveDataToCloud;
        ask(
            () =>
            {
                ShowPleaseWait();
                checkingLoadDataState = CHECKLOADDATA_STATE_LOADDATA;
            },
            () => OnCheckSaveGameComplete(CheckSaveLoadResult.CANCEL)
        );
    }

    /// <summary>
    /// Ends the transfer, and also a comparison that could not be made. Only a successful load
    /// changes the profile, so only then is it written to disk and applied.
    /// </summary>
    private void EndCloudCheck(int result)
    {
        bool succeeded = result == SaveLoadResultCode.SUCCESS;
        if (succeeded && isConfirmedLoadData)
        {
            Preferences.SetInt(AskedLoadKey, 1);
            // Applies the loaded profile's language, so it must come before the screens are
            // rebuilt.
            KeepLoadedProfile();
            GuiManager.instance.RebuildScreens(); // The copy may speak another language.
        }

        checkingLoadDataState = succeeded ? CHECKLOADDATA_STATE_LOADSUCCESS : CHECKLOADDATA_STATE_LOADFAILED;
    }
}
