namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>Count of boss missions done on the map.</summary>
    public int curLevelBossMission;

    /// <summary>Index of the current map mission.</summary>
    public int curIndexMission;

    /// <summary>Count of battles placed on the map.</summary>
    public int countBattleInit;

    /// <summary>Battle ids waiting to be placed on the map.</summary>
    public List<int> listBattleWaitInit = [];

    /// <summary>Missions on the map by map position.</summary>
    public Dictionary<int, MisssionInfo> dicMission = [];

    /// <summary>Day on which a bonus mission was last given.</summary>
    public int dayHaveBonusMission;

    /// <summary>Progress of each region.</summary>
    public List<RegionStoreData> regionStoreDatas = [];

    /// <summary>The highest region that the player has opened.</summary>
    public int FurthestRegion => regionStoreDatas.Count == 0 ? 1 : regionStoreDatas.Max(one => one.region);

    /// <summary>First spec-ops mission played.</summary>
    public bool isPlayedSpecOps1;

    /// <summary>A special mission was won, and its outcome is still to be told.</summary>
    public bool willShowSpecOpsFinish;

    /// <summary>Fifth main mission played.</summary>
    public bool isPlayedMainMission5;

    /// <summary>Count of battles played.</summary>
    public int playBatleTime;

    /// <summary>Map cutscenes already played.</summary>
    public List<int> CutSceneMapPlayed = [];

    /// <summary>The player has rated the game.</summary>
    public bool isRate5OK;

    /// <summary>Zombies already previewed.</summary>
    public string dataPreviewZombie = "";

    /// <summary>Zombies previewed since a map mission was last removed.</summary>
    public string dataPreviewZombieTemp = "";

    /// <summary>Step of the main tutorial.</summary>
    public int tutorialStep = 1;

    /// <summary>Step of the invite-friends tutorial.</summary>
    public int tutorialStep2 = 1;

    /// <summary>Step of the sniper tutorial.</summary>
    public int tutorialStep3 = 1;

    /// <summary>Invite-friends tutorial running.</summary>
    public bool tutorialStep2Active;

    /// <summary>Sniper tutorial running.</summary>
    public bool tutorialStep3Active;

    /// <summary>Step reached in each story line; at least five entries.</summary>
    public List<int> curStepStories = [0, 0, 0, 0, 0];

    /// <summary>Bit set of unlocked interface objects.</summary>
    public long curDataUnlockObj;

    /// <summary>1 while a gun-trial mission exists for the day.</summary>
    public int HaveTrialMissionInDay;

    /// <summary>Gun ids already offered as a trial.</summary>
    public List<int> MissionTriggerTrial = [];

    /// <summary>Id of the current trial mission.</summary>
    public int MissionTrialId;

    /// <summary>Gun id of the current trial.</summary>
    public int GunTrialSkin;

    /// <summary>Ticks at which the current trial mission was created.</summary>
    public long DateTriggerMission;

    /// <summary>Gun trial not yet seen.</summary>
    public bool FirstTimeGunTrial = true;

    /// <summary>The no-reload trial of the "AK47" may still be offered.</summary>
    public bool TrialAK47 = true;

    /// <summary>Endless mode not yet played.</summary>
    public bool FirstTimeEndlessMission = true;

    /// <summary>Challenge mode not yet played.</summary>
    public bool FirstTimeChallengeMission = true;

    /// <summary>Endless unlock notice not yet shown.</summary>
    public bool FirstTimeShowUnlockEndless = true;

    /// <summary>Gun-trial unlock notice not yet shown.</summary>
    public bool FirstTimeShowUnlockGunTrial = true;

    /// <summary>Endless plays left.</summary>
    public int RemainTimeOfPlayEndless = 1;

    /// <summary>Best endless wave.</summary>
    public int CurrentEndlessWave;

    /// <summary>Zombies killed in that run.</summary>
    public int CurrentEndlessZombieKilled;

    /// <summary>Endless bonus wave reached.</summary>
    public int CurrentBonusEndlessWave;

    /// <summary>Endless wave-box reward reached.</summary>
    public int CurrentBoxBonusEndlessWave;

    /// <summary>Time mark of the endless reward refresh.</summary>
    public long TimeRefreshRewardEndless;

    /// <summary>Server time mark of the endless reward refresh.</summary>
    public long TimeServerRefreshRewardEndless;

    /// <summary>Guns used in endless battles as older builds stored them; moved into <see cref="EndlessGunUsed_v2"/> by the load.</summary>
    public Dictionary<int, int> EndlessGunUsed = [];

    /// <summary>Gun id to its two endless usage values.</summary>
    public Dictionary<int, int[]> EndlessGunUsed_v2 = [];

    /// <summary>Current sniper mission.</summary>
    public int CurMissionSniper = 1;

    /// <summary>Sniper feedback already given.</summary>
    public bool isFeedBackSniper;

    /// <summary>Best AR score.</summary>
    public float highScoreAR;

    /// <summary>AR mode not yet played.</summary>
    public bool firstTimePlayAR = true;

    /// <summary>Taps on the AR guide character.</summary>
    public int countClickAR;

    /// <summary>Challenge plays left.</summary>
    public int challengeMode_playableCounter = -1;

    /// <summary>Time mark of the challenge recharge.</summary>
    public long challengeMode_timeRechargeMarker;

    /// <summary>Challenge missions.</summary>
    public Dictionary<int, int> challengeMode_missions = [];

    /// <summary>Challenge battles counted for its log.</summary>
    public int challengeMode_curbattleCounter;

    /// <summary>Gun of the current challenge log.</summary>
    public string challengeMode_curGunName = "";

    /// <summary>World Ops personal tier reached.</summary>
    public int curTierRanking;

    /// <summary>World Ops personal tiers finished.</summary>
    public bool isFinishPersonalTierRanking;

    /// <summary>Chosen World Ops difficulty.</summary>
    public int curWorldOpsDiff;

    /// <summary>PvP personal tier reached.</summary>
    public int curTierRanking_PvP;

    /// <summary>PvP personal tiers finished.</summary>
    public bool isFinishPersonalTierRanking_PvP;
}
