using System.Runtime.CompilerServices;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Fx;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Protocol;

namespace SableFen.Game.Core;

/// <summary>The system object's start-up order: the profile first, then the start menu, then whatever the menu can do without.</summary>
public sealed partial class VSystem
{
    private static readonly RunSlot<StrongBox<bool>> hasSystem = new(() => new StrongBox<bool>()),
        isRestarted = new(() => new StrongBox<bool>(), SlotLife.Run);

    /// <summary>Whether the local profile is read.</summary>
    public bool isLoadData = true;

    /// <summary>The local profile was read without error. Nothing is saved over one that was not.</summary>
    public bool isDataLoadOK;

    /// <summary>Nobody has played here before.</summary>
    public bool IsNewRegisterUser;

    /// <summary>Runs of the game, this one included.</summary>
    public int playingSession;

    /// <summary>Runs since the first one of the last 24 hours.</summary>
    public int iSessionIdPerDay;

    /// <summary>No rank follows the player's.</summary>
    public bool isMaxRank;

    /// <summary>Version of the tables that came with the game.</summary>
    public string dataControlVersion = "";

    /// <summary>Boosts used in the running battle.</summary>
    public bool[] curBoostItemUsed = new bool[8];

    /// <summary>The last value that a link into the game brought.</summary>
    public string DeepLinkBonus = "";

    private bool had_init_system;

    public string buildVersionStr => BuildInfo.BuildVersion;

    /// <summary>The version without its dots: 5.3.1 is 531.</summary>
    public int buildVersion => int.Parse(buildVersionStr.Replace(".", "", StringComparison.Ordinal));

    /// <summary>The game has begun anew in place since the program started.</summary>
    public static ref bool s_isRestartSession => ref isRestarted.Value.Value;

    /// <summary>A system object has been made since the game began.</summary>
    public static ref bool after_initscene => ref hasSystem.Value.Value;

    /// <summary>The logos are showing: what needs the network may begin, and nobody waits for it.</summary>
    public void init_sdks()
    {
        appsflyerManager.Init();
        StartContentFetch();
        StartRoutine(VUtil.Delay(4f, AppsflyerEventTracking.TrackEventOpenApp));
    }

    /// <summary>The game was opened by a link. One without a value keeps the last.</summary>
    public void AppsOpenAttribution(string? validateResult)
    {
        DeepLinkBonus = string.IsNullOrEmpty(validateResult) ? DeepLinkBonus : validateResult;
        CDebug.Log($"Deeplink: {DeepLinkBonus}");
    }

    protected override void Created()
    {
        after_initscene = true;
        FBDecode.ErrorLog = Log.Error;
        ApplyDeviceProfile();
        DeviceInfo.instance.QualityChanged += ApplyDeviceProfile;
        gameCurState = gameNextState = GameState.GAME_STATE_SPLASH;
        LoadProfile();
        Languages.Apply(userData.langUse);
        playingSession++;
        realTimeStartPlayingGame = Clock.RealTime;
        WatchWindow();
        StartRoutine(WatchNetwork());
        FirebaseManager.Instance.OnInitDone(InitFirebaseDone);
    }

    protected override void Started()
    {
        gameNextState = GameState.GAME_STATE_CHECK_REQUIREMENT;
        CountRunOfDay();
        LoadingManager.instance.LoadingSceneEnd += EndSceneLoading;
        AutoDetectCountry.instance.StartGetCountryCode();
        appsflyerManager.AppOpenAttributionHandler += AppsOpenAttribution;
        RequestAdvertisingId();
    }

    protected override void Destroyed() => UnwatchWindow();

    protected override void Step()
    {
        if (!had_init_system)
        {
            init_system();
            return;
        }

        StepBackKey();
        ApplyNextState();
        if (gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
        {
            StepCloudCheck();
        }

        dailyQuestManager.CountPlayedMinutes();
        CheckUpdateTimePlayingGame();
        WatchServerDate();
        EndBoostSaleInTime();
    }

    private static void ApplyDeviceProfile()
    {
        bool high = DeviceInfo.instance.performanceLevel == PerformanceLevel.High;
        Clock.FixedDelta = high ? 0.02f : 0.03f;
        if (GameWindow.IsOpen)
        {
            Renderer.ChangeQuality(high ? Quality.High : Quality.Low);
        }
    }

    private void LoadProfile()
    {
        IsNewRegisterUser = Preferences.GetInt("SessionId", -1) < 0;
        InitDataPlayerDefault();
        isDataLoadOK = !isLoadData || LoadGameLocal();
        if (userData.sessionId == 0 && userData.newUserVersion == 0)
        {
            userData.newUserVersion = DataPlayerDefault.CUR_NEW_USER_VERSION;
            Preferences.SetInt("NewUserVersion", userData.newUserVersion);
        }

        if (userData.firstStartTime == 0)
        {
            // Who played before this date was kept counts as here for some days.
            int earlier = userData.sessionId == 0 ? 0 : DataPlayerDefault.CHALLENGEMODE_UNLOCK_NUMOFDAY;
            userData.firstStartTime = Countdown.Begin() - earlier * TimeSpan.TicksPerDay;
            Preferences.SetText("FirstStartTime", $"{userData.firstStartTime}");
        }
    }

    private void CountRunOfDay()
    {
        bool sameDay = !Countdown.Since("sessionDate", TimeSpan.FromDays(1)).IsOver;
        iSessionIdPerDay = sameDay ? Preferences.GetInt("sessionId") + 1 : 1;
        if (!sameDay)
        {
            Countdown.Begin("sessionDate");
        }

        Preferences.SetInt("sessionId", iSessionIdPerDay);
    }

    /// <summary>The first frame does nothing else.</summary>
    private void init_system()
    {
        had_init_system = true;

        _ = SoundManager.instance; // It hears every loading end.
        BattleShaders.Expect();
        StartRoutine(MakeAhead());
        isMaxRank = ConfigManager.instance.configQuestMission.GetMissionRecord(userData.levelQuestMission + 1) == null;
        IsUpdateVisible_OfflineChecking();
    }

    /// <summary>While the start menu shows. Where much is missing, making it takes all cores, and the logos before would stand still.</summary>
    private IEnumerator<Wait> MakeAhead()
    {
        yield return Wait.Until(() => !isGameLogoShowing);
        SoundManager.PrepareAll();
        BattlePrefetch.ForNextMission();
    }
}
