using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Events;

/// <summary>What a live event is about: boxes to open, ranks to reach, or a battle pass.</summary>
public enum EventForm
{
    FORM1 = 1,
    FORM2,
    FORM3,
    FORM4,
}

/// <summary>
/// The live event as its settings describe it. They come with the downloaded configuration; without one these values hold,
/// and no event is under way.
/// </summary>
public sealed partial class EventStatics
{
    private const string SettingsFile = "eventConfigs";
    private const string FirstEvent = "memorialday2017";

    public EventForm Form = EventForm.FORM1;

    /// <summary>All that a player has in the event is saved under this name.</summary>
    public string currentEventCodeName = FirstEvent;
    public int currentEventCodeNumer;

    /// <summary>The code of everybody's event, which a new player's own battle pass does not change.</summary>
    public int currentLiveEventCodeNumer_orginal;

    /// <summary>The picture name of the glove that the event hands out.</summary>
    public string eventGlove = "HandHalloween";

    /// <summary>Zombies wear the event's items, and only those who do count for its quests.</summary>
    public bool EVENT_EQUIP_FOR_ZOMBIE;

    /// <summary>The event has a boss challenge.</summary>
    public bool EVENT_BOSS_CHALLENGE;
    public string currentFileNameDataEvent_BossChallengeConfigBattle = "";
    public string currentFileNameDataEvent_BossChallengeConfigMission = "SubEvent_ConfigMission";
    public string currentFileNameDataEvent_BossChallengeConfigZombie = "SubEvent_ConfigZombie";

    /// <summary>The gun and skin whose pieces the mini event pays.</summary>
    public string eventTokenName = "Token";
    public string monkeyEventGunName = "";
    public int monkeyEventSkinId;

    /// <summary>The event's first day, for as long as the server has not told the time.</summary>
    public DateTime s_mStartEventTime = new(2017, 5, 29);

    /// <summary>The battle pass's tables, by their file names.</summary>
    public string currentFileNameDataEvent4_QuestV2 = "EventForm4_QuestV2";
    public string currentFileNameDataEvent4_DailyQuest = "EventForm4_DailyQuest";
    public string currentFileNameDataEvent4_QuestWeeklyReward = "EventForm4_Quest_Weekly_Reward";
    public string currentFileNameDataItemDropRate = "EventForm4_ItemDropRate";

    /// <summary>A battle pass whose table has no more quests of the day than this gives them all.</summary>
    public int Event4_NumOfDailyQuest = 1;

    /// <summary>Tokens that a boss leaves.</summary>
    public int KILL_BOSS_TOKEN = 20;

    /// <summary>The crossbow mini events in week order.</summary>
    public List<MiniEventInfo> miniEventInfos { get; } = [];

    /// <summary>The event decorates the places of battles.</summary>
    public bool EVENT_DECOR_FOR_MAP;

    /// <summary>The content host's folder that the bundle list and the bundles are fetched from.</summary>
    public string dynamicEventDataRootFolder = NetworkInfos.CdnEventBundleOutputFolder;

    /// <summary>By the name of a skin's effect: the bundle that it comes with.</summary>
    public Dictionary<string, string> skinEffectDataInfo { get; } = [];

    /// <summary>By a gun's picture name: the skins whose homing trails come with the event's download.</summary>
    public Dictionary<string, List<int>> TrailBulletInfo { get; } = [];

    /// <summary>The same for the material of the shock-wave gun's rings.</summary>
    public Dictionary<string, List<int>> RingMaterialInfo { get; } = [];

    /// <summary>By a gun's picture name: what each skin fires from the muzzle. A first entry replaces the gun's own flash.</summary>
    public Dictionary<string, string[]> BulletEffectInfo { get; } =
        new()
        {
            ["MGL"] = ["", "", "Effects/EF_Bullet_MGL_Skin_2"],
            ["Sound Breaker"] = ["", "", "Effects/EF_Bullet_SoundBreaker_Skin_2"],
        };

    public static EventStatics instance => VSystem.instance.eventStatics;

    /// <summary>What the player's profile needs to know of it.</summary>
    public LiveEventFact Fact => new(currentEventCodeName, (int)Form, 0, FirstEvent);

    /// <summary>
    /// Reads the settings out of a downloaded bundle. At a fault in them reading stops: what was read before it holds, the game
    /// goes on.
    /// </summary>
    public void LoadConfig(AssetBundle? bundle)
    {
        if (bundle?.Text(SettingsFile) is not { } text)
        {
            return;
        }

        try
        {
            Read(new EventSettings(text));
        }
        catch (Exception fault) when (fault is JsonException or InvalidDataException)
        {
            Log.Error($"The settings of the live event ({SettingsFile}) are damaged: {fault.Message}");
        }

        RecheckBattlePassNewUserConfig();
        VSystem.instance.lazyEventController.ReInitAllStaticVariables();
    }

    /// <summary>The first bundle has arrived, with its skins and texts.</summary>
    public static void LoadSomethingPrerequisites()
    {
        BundleUtil.LoadSkinConfig(true);
        BundleUtil.LoadResourceString();
    }

    /// <summary>The server names the battle pass under way by its number.</summary>
    public void LoadConfigFromServer(int crtEventCodeNumber)
    {
        if (crtEventCodeNumber >= 0)
        {
            currentLiveEventCodeNumer_orginal = crtEventCodeNumber;
            Name($"bp{crtEventCodeNumber}", crtEventCodeNumber);
        }
    }

    /// <summary>A new player's own battle pass goes before everybody's.</summary>
    public void RecheckBattlePassNewUserConfig()
    {
        if (VSystem.instance.userData.IsNewUserBP())
        {
            Name(VDefine.BPN_CODE_NAME_1, VDefine.BPN_CODE_1);
        }
    }

    private void Name(string name, int number)
    {
        currentEventCodeName = name;
        currentEventCodeNumer = number;
        VSystem.instance.lazyEventController.ReInitAllStaticVariables();
    }

    private void Read(EventSettings settings)
    {
        Form = (EventForm)settings.Int("FORM");
        dynamicEventDataRootFolder = settings.TextOr("FOLDER_DATAEVENT", dynamicEventDataRootFolder);
        Services.CRConst.UpdateListGameFromCDN(settings.TextOr("CROSSPROMOTION_GAMELIST", ""));
        eventGlove = settings.TextOr("EVENT_GLOVE", "");
        s_mStartEventTime = settings.Date("TIME_START");
        currentFileNameDataEvent4_QuestV2 = settings.TextOr("DATAEVT_EVENT4_QUESTV2", currentFileNameDataEvent4_QuestV2);
        currentFileNameDataEvent4_DailyQuest = settings.TextOr("DATAEVT_EVENT4_DAILY_QUEST", "");
        currentFileNameDataEvent4_QuestWeeklyReward = settings.TextOr("DATAEVT_EVENT4_QUEST_WEEKLY_REWARD", "");
        Event4_NumOfDailyQuest = settings.Int("DATAEVT_EVENT4_DAILY_QUEST_NUM");
    }
}
