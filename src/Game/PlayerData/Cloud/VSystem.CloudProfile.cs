using SableFen.Engine;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The system object's share in taking over a cloud record.</summary>
public sealed partial class VSystem
{
    /// <summary>
    /// Fills a trial profile, saves it and loads it again, in preferences of its own. Gives what would fail the next start's load if
    /// this profile were saved; none when it is sound.
    /// </summary>
    internal string? FaultIn(UserData trial, Action fill)
    {
        using var trialStore = new PreferenceStore();
        (UserData own, PreferenceStore ownStore) = (userData, Preferences.Store);
        (userData, Preferences.Store) = (trial, trialStore);
        List<Action> before = [];
        try
        {
            fill();
            LiveEventFact liveEvent = lazyEventController.Now;
            foreach (
                SavedKey key in (SavedKey[])
                    [.. ProfileKeys.All, .. ProfileKeys.LiveEvent(liveEvent), ProfileKeys.MiniEvents(liveEvent)]
            )
            {
                before.Add(key.Keep(this)); // Some of them lie outside the profile.
                key.Rehearse(this);
            }

            return null;
        }
        catch (InvalidDataException fault)
        {
            return fault.Message;
        }
        finally
        {
            before.ForEach(putBack => putBack());
            (userData, Preferences.Store) = (own, ownStore);
        }
    }

    /// <summary>
    /// Replaces the profile by another one and saves that, as one write. Nothing stays of what the last one had saved: an empty
    /// value may write nothing, and an event is read only once the server names it.
    /// </summary>
    internal void ReplaceSavedProfile(Action replace) =>
        Preferences.Store.Change(() =>
        {
            ForgetSavedProfile();
            replace();
            ForgetSavedProfile(); // A change of the event on the way has saved what the last player had in it.
            SaveGameLocal(forceSave: true);
        });

    /// <summary>Settings and timers that the next start would leave out begin anew now, as they would then.</summary>
    internal void RenewImpossibleValues()
    {
        (UserData own, var newPlayer) = (userData, new UserData());
        foreach (SavedKey key in ProfileKeys.All.Where(key => key.IsLeftOut(this)))
        {
            userData = newPlayer;
            Action renew = key.Keep(this);
            userData = own;
            renew();
        }
    }

    private static void ForgetSavedProfile() => Array.ForEach(ProfileKeys.StoredIn(Preferences.Store), Preferences.Delete);

    /// <summary>Brings what follows from the profile in line with it.</summary>
    internal void AnnounceCloudProfile()
    {
        _regionManager = null; // It holds on to the records of the last profile.
        Array.Fill(lastRealTimeFreeSpin, (float)Engine.Clock.RealTime);
        TextChangeEff.gamemoney = TextChangeEff.paymoney = TextChangeEff.pvpmedal = 0;
        ApplyMissingTypeFromData();
        Ui.GuiManager.instance.Existing<Campaign.ControlMap2D>()
            ?.EventEndlessChanger(level >= VDefine.MIN_LEVEL_UNLOCK_ENLESS_MISSION);
        AnnounceLoaded();
        LoadBoostItemToTracker("Cloud");
    }
}
