using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Core;

/// <summary>What begins when the player leaves the start menu.</summary>
public sealed partial class VSystem
{
    /// <summary>Entries into the game since the first one of the day, and when that was.</summary>
    public int trk_totalSessionPerDay;
    public long trk_timeSpanToEnterGame = -1;

    private bool _callEnterGameTrigger;

    /// <summary>Features begin here once the player enters the game.</summary>
    public event Action? GameEntered;

    public void EnterGameTrigger() => _callEnterGameTrigger = true;

    /// <summary>Play: leaves the start menu for the map.</summary>
    public void SuperMenuPlay()
    {
        if (IsSaveUnsettled)
        {
            ReportSaveProblems();
            return;
        }

        goSuperMenu.OrNone()?.Destroy();

        isClickPlay = true;
        EnterGameTrigger();
        gameNextState = GameState.GAME_STATE_LOADING_MAP;
    }

    /// <summary>Asked by the loadings of the map; acts once after each way out of the start menu.</summary>
    public void CallEnterGameTrigger()
    {
        if (!_callEnterGameTrigger)
        {
            return;
        }

        _callEnterGameTrigger = false;
        IncreaseTrackingSessionPerDay(1);
        Ui.GuiManager.instance.vTutorialManager.SkipTutorial(); // The profile may have come from the cloud since the start.
        TutorialManager.instance.Init();
        Init_Ads();
        if (userData.abTestingManager.isInit)
        {
            ReloadConfigMissions();
        }

        GrantArmorWithExperience();
        FixedWrongEquipWeapon();
        EquipOwnedGun();
        guntrainManager.GetGunTrialInStarterPack();
        ServerConfigManager.instance.ValidateAllPackages();
        ServerConfigManager.instance.BeginDownloadEventBanner();
        WorldOpsServer.WORequest_GetEventConfigs();
        notificationManager.InitDailyNotifications();
        GameEntered?.Invoke();
        TrackingManager.LogEnterGame(LogDashboard.FACEBOOK | LogDashboard.APPSFLYER);
        SaveGameLocal();
    }

    public void IncreaseTrackingSessionPerDay(int amount)
    {
        if (amount < 1)
        {
            return;
        }

        if (trk_timeSpanToEnterGame == -1)
        {
            trk_timeSpanToEnterGame = Countdown.Begin();
        }
        else if (Countdown.Since(ref trk_timeSpanToEnterGame, TimeSpan.FromDays(1)).IsOver)
        {
            trk_totalSessionPerDay = 0;
        }

        trk_totalSessionPerDay += amount;
    }

    /// <summary>Armour that the player does not own cannot be worn.</summary>
    public void FixedWrongEquipWeapon()
    {
        if (userData.armor.Count > 0 && !VTutorialManager.isTutorialPlay)
        {
            userData.curArmor = userData.armor.Keys.First();
        }
    }
}
