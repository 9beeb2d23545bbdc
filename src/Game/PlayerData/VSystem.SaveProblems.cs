using SableFen.Engine;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Core;

/// <summary>What went wrong with the saved profile is told before the player plays.</summary>
public sealed partial class VSystem
{
    /// <summary>Nothing would be saved, and the player has not agreed to that.</summary>
    private bool IsSaveUnsettled => !isDataLoadOK || Preferences.Store.Outcome != LoadOutcome.Loaded;

    /// <summary>The player knows that his progress is not saved. He is told once a run.</summary>
    private bool isFailureTold;

    private void ReportSaveProblems()
    {
        if (isGameLogoShowing)
        {
            return;
        }

        switch (Preferences.Store.Outcome)
        {
            case LoadOutcome.Unreadable:
                ShowError(
                    Say("Your saved game cannot be opened right now. It is unchanged; please try again later."),
                    DoPreApplicationQuit
                );
                break;
            case var _ when !isDataLoadOK:
                ShowError(
                    Say("Something wrong when loading your saved file.\nSome data may be incorrect."),
                    DoPreApplicationQuit
                );
                break;
            case LoadOutcome.PreviousCopy:
                ShowError(
                    Say("Your last save is damaged. The one before it was loaded, so your latest progress may be missing."),
                    AcceptSaveLoss
                );
                break;
            case LoadOutcome.Damaged:
                VMessageBox.instance.Show(
                    VMessageType.Question,
                    Say("Error"),
                    Say("Your saved game is damaged and cannot be loaded. Start a new game? The damaged files will be kept."),
                    AcceptSaveLoss,
                    DoPreApplicationQuit,
                    txtNo: "EXIT"
                );
                break;
            case LoadOutcome.Loaded when !Preferences.SaveNow():
                TellOfFailure();
                break;
        }
    }

    /// <summary>The disk has filled up while he plays. Each later write tries again, with all that is missing.</summary>
    private void HearOfWrite(bool isOnDisk)
    {
        if (
            !isOnDisk
            && !isFailureTold
            && Preferences.Store.MayWrite
            && gameCurState > GameState.GAME_STATE_CHECK_SAVEGAME // The start menu asks by itself.
        )
        {
            isFailureTold = true;
            PopupController.Instance.Push(
                _ => TellOfFailure(),
                POPUP_NAME.MESSAGEBOX,
                POPUP_TYPE.MESSAGEBOX,
                DISPLAY_TYPE.ANYWHERE
            );
        }
    }

    private void TellOfFailure()
    {
        isFailureTold = true;
        ShowError(
            Say("Your progress cannot be saved: the game is already open, its folder cannot be written to, or the disk is full."),
            VMessageBox.instance.Hide
        );
    }

    private void AcceptSaveLoss()
    {
        VMessageBox.instance.Hide();
        Preferences.Store.AcceptLoss();
        SaveGameLocal(forceSave: true);
        ReportSaveProblems(); // The folder may still refuse what is written.
    }

    private static void ShowError(string text, Action confirmed) =>
        VMessageBox.instance.Show(VMessageType.OKBtnOnly, Say("Error"), text, confirmed);
}
