using SableFen.Engine;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Core;

/// <summary>Writing the whole profile to the preferences, as one change that is either stored or not.</summary>
public sealed partial class VSystem
{
    private bool isSavingAllowed => !isShowFirstPlay || TutorialManager.instance.isTutorialCanSave;

    /// <summary>Saves when something changed and saving is allowed now, and keeps the cloud copy in step.</summary>
    public void SaveGame()
    {
        if (!isSavingAllowed)
        {
            CDebug.Log("Should not save this time : undone tutorial.");
            return;
        }

        if (gameCurState < GameState.GAME_STATE_CHECK_REQUIREMENT)
        {
            CDebug.Log($"Should not save this time : {gameCurState}");
            return;
        }

        if (!isGameResourceChanged)
        {
            return;
        }

        SaveGameLocal(false);
        isGameResourceChanged = false;
        if (userData.isSynchonized && gPGSManager.isSignedIn())
        {
            client.SaveUserData(null);
        }
    }

    /// <summary>Marks the profile as changed, as only balances do by themselves, and saves it.</summary>
    public void SaveChange()
    {
        isGameResourceChanged = true;
        SaveGame();
    }

    /// <summary>
    /// Saves the profile whole. Forcing lifts only the tutorial's ban; nothing is ever saved over a profile that could not be read.
    /// </summary>
    public void SaveGameLocal(bool forceSave = false)
    {
        if (!forceSave && !isSavingAllowed)
        {
            CDebug.Log("Should not save this time : undone tutorial.");
            return;
        }

        if (!isDataLoadOK)
        {
            CDebug.Log("Load fail, can't save.");
            return;
        }

        UpdateFreeSpinTimes();
        userData.battlePassQuestStatus = battlePassQuestManager.QuestStatusToSaveData() ?? userData.battlePassQuestStatus;
        Preferences.Store.Change(WriteProfile);
        Preferences.Save();
        CheckProblemBoostItemWhenLocalSave();
    }

    /// <summary>
    /// A change and its save as one write. Whatever saves meanwhile is held back, so a kill leaves either all of it or nothing.
    /// </summary>
    public void SaveAsOne(Action change) =>
        Preferences.Store.Change(() =>
        {
            change();
            SaveChange();
        });

    private void WriteProfile()
    {
        foreach (SavedKey value in ProfileKeys.All)
        {
            value.Save(this);
        }

        LiveEventFact liveEvent = lazyEventController.inProfile;
        foreach (SavedKey value in ProfileKeys.LiveEvent(liveEvent))
        {
            value.Save(this);
        }

        ProfileKeys.MiniEvents(liveEvent).Save(this);
        WriteSpecialOfferMarks();
    }
}
