using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The system object's share in taking over a cloud record.</summary>
public sealed partial class VSystem
{
    /// <summary>The name of a value that would fail the next start's load if this profile were saved; none when it is sound.</summary>
    internal string? ImpossibleValueIn(UserData trial)
    {
        UserData own = userData;
        userData = trial;
        try
        {
            return Array.Find(ProfileKeys.All, key => key.WouldFailLoad(this))?.Name;
        }
        finally
        {
            userData = own;
        }
    }

    /// <summary>Brings what follows from the profile in line with it.</summary>
    internal void AnnounceCloudProfile()
    {
        _regionManager = null; // It holds on to the records of the last profile.
        Array.Fill(lastRealTimeFreeSpin, (float)Engine.Clock.RealTime);
        userData.dayOfWaitingGift = 0; // The other device may have taken it.
        TextChangeEff.gamemoney = TextChangeEff.paymoney = TextChangeEff.pvpmedal = 0;
        ApplyMissingTypeFromData();
        Ui.GuiManager.instance.Existing<Campaign.ControlMap2D>()
            ?.EventEndlessChanger(level >= VDefine.MIN_LEVEL_UNLOCK_ENLESS_MISSION);
        AnnounceLoaded();
        LoadBoostItemToTracker("Cloud");
    }
}
