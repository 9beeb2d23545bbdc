using SableFen.Engine;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Core;

/// <summary>
/// Saving the profile. A frame's saves become one write at its end, which holds the profile and the preferences beside it as they are
/// then: an exchange that happens within one frame is stored whole or not at all.
/// </summary>
public sealed partial class VSystem
{
    /// <summary>The next write has the profile also where nobody would save it unasked, such as in a tutorial.</summary>
    private bool isProfileDue;

    /// <summary>The next write goes to the cloud as well.</summary>
    private bool isUploadDue;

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
        isUploadDue = true;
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

        PutProfile();
        isProfileDue = true;
        Preferences.SaveThen(HearOfWrite);
        CheckProblemBoostItemWhenLocalSave();
    }

    /// <summary>Saves the settings alone: a story's ban on saving is meant for the profile.</summary>
    public void SaveSettings()
    {
        if (isDataLoadOK)
        {
            Array.ForEach(ProfileKeys.Settings(), setting => setting.Save(this));
            Preferences.Save();
        }
    }

    /// <summary>Whoever has asked for this write, the profile is in it as it is now. Else energy could be stored without its price.</summary>
    private void JoinWrite() => WithUnusedBoosts(WriteAll);

    private void WriteAll()
    {
        bool mayJoin = isSavingAllowed && gameCurState >= GameState.GAME_STATE_CHECK_REQUIREMENT;
        if (isDataLoadOK && (isProfileDue || mayJoin))
        {
            PutProfile();
        }

        isProfileDue = false;
        if (isUploadDue && !client.IsUploading)
        {
            isUploadDue = false;
            UploadProfile();
        }
    }

    private void UploadProfile()
    {
        if (userData.isSynchonized && gPGSManager.isSignedIn())
        {
            client.SaveUserData(null);
        }
    }

    /// <summary>Before the profile is saved or copied: what others count for it while the game runs.</summary>
    internal void CompleteProfile()
    {
        UpdateFreeSpinTimes();
        userData.battlePassQuestStatus = BattlePassQuestManager.QuestStatusToSaveData() ?? userData.battlePassQuestStatus;
    }

    private void PutProfile()
    {
        CompleteProfile();
        userData.KeepNamedPart();
        Preferences.Store.Change(WriteProfile);
    }

    private void WriteProfile()
    {
        foreach (SavedKey value in ProfileKeys.All)
        {
            value.Save(this);
        }

        LiveEventFact liveEvent = lazyEventController.InProfile;
        foreach (SavedKey value in ProfileKeys.LiveEvent(liveEvent))
        {
            value.Save(this);
        }

        ProfileKeys.MiniEvents(liveEvent).Save(this);
        WriteSpecialOfferMarks();
    }
}
