namespace SableFen.Game.Core;

/// <summary>What the game as a whole is doing.</summary>
public enum GameState
{
    GAME_STATE_NONE = 0,

    /// <summary>The logos, while the start menu is prepared.</summary>
    GAME_STATE_SPLASH = 1,

    GAME_STATE_CHECK_REQUIREMENT = 2,

    /// <summary>The start menu; the cloud copy may be asked for here.</summary>
    GAME_STATE_CHECK_SAVEGAME = 3,

    GAME_STATE_LOADING_MAP = 4,

    /// <summary>The world map, which is the main menu.</summary>
    GAME_STATE_MAP = 5,

    /// <summary>A battle's scene is being loaded.</summary>
    GAME_STATE_LOADING_SENCE = 6,

    /// <summary>A developer starts straight into a battle.</summary>
    GAME_STATE_FASTLOGIN = 7,

    /// <summary>The battle.</summary>
    GAME_STATE_ACTION_PHRASE = 8,

    /// <summary>The menu within a battle, which stands still meanwhile.</summary>
    GAME_STATE_IGM = 9,

    GAME_STATE_DOWNLOAD_CDN = 10,
}

/// <summary>The screen that is open on the world map.</summary>
public enum SubMapState
{
    MAP_STATE_NONE = 0,
    MAP_STATE_BATLE = 1,
    MAP_STATE_TIMINGGIFT = 2,
    MAP_STATE_SHOP = 3,
    MAP_STATE_BANK = 4,
    MAP_STATE_QUEST = 5,
    MAP_STATE_ACHIEVEMENT = 6,
    MAP_STATE_EVENT = 7,
    MAP_STATE_RECOMMENDPACK = 8,
    MAP_STATE_FRIENDLIST = 9,
    MAP_STATE_CHALLENGE = 10,
    MAP_STATE_CHALLENGEPOPUP = 11,
    MAP_STATE_OPTION = 13,
    MAP_STATE_GIFTCODE = 14,
    MAP_STATE_MONKEYEVENT = 15,
    MAP_STATE_REMIND_SYNCDATA = 16,
    MAP_STATE_REGION = 17,
    MAP_STATE_WORLDOPS = 18,
    MAP_STATE_SPECOPS_INTRO = 19,
    MAP_STATE_LOOTBOXSHOP = 20,
    MAP_STATE_PVP = 21,
    MAP_STATE_BATTLE_PASS = 22,
    MAP_STATE_BUY_BATTLE_PASS = 23,
}

/// <summary>The cloud question of the start menu, step by step.</summary>
public enum SubCheckLoadDataState
{
    CHECKLOADDATA_STATE_NONE = 0,
    CHECKLOADDATA_STATE_LOGIN = 1,
    CHECKLOADDATA_STATE_OPENCOMPAREDATA = 2,
    CHECKLOADDATA_STATE_LOADDATA = 3,
    CHECKLOADDATA_STATE_LOADSUCCESS = 4,
    CHECKLOADDATA_STATE_LOADFAILED = 5,
    CHECKLOADDATA_STATE_SAVEDATA = 6,
}

/// <summary>The scenes by number.</summary>
public enum SceneID
{
    Map = 0,
    Splash = 1,
    Hospital = 2,
    Bridge = 3,
    Prison = 4,
    Subway_Station = 5,
    City_Corner = 6,
    Slum = 7,
    ARMap01 = 8,
    RailRoad = 9,
    ChinaTown = 10,
    ChinaTownView_2 = 11,
    Biolab = 12,
    Harbour = 13,
    End = 14,
}

/// <summary>Kinds of battle.</summary>
public enum MissionType
{
    None = -1,
    Normal = 0,
    Trial = 1,
    Endless = 2,
    Challenge = 3,
    Sniper = 4,
    AR = 5,
    Frankenstein = 6,
    CrossbowEventTrialTarget = 7,
    CrossbowEventTrialZombie = 8,
    CrossbowEventTrialBullseye = 9,
    RegionMission = 10,
}
