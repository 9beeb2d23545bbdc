using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Events;

/// <summary>
/// The live event: which one it is, and whether it is on. It is while it is announced, its end lies ahead by the server's clock,
/// and its files are here.
/// </summary>
public sealed partial class LazyEventController
{
    private const double CheckEvery = 1.0;

    private bool isBattlePassOn;
    private double timeCheckValidEvent = double.NegativeInfinity;

    /// <summary>
    /// The event that is on for the player. It follows from settings, server and profile whenever somebody asks, so none of them
    /// can contradict it.
    /// </summary>
    public LiveEvent current => ended ?? LiveEvent.Of(Settings, Server, Player);

    /// <summary>The event whose values the profile holds.</summary>
    public LiveEventFact InProfile { get; private set; } = FactOf(LiveEvent.None, miniEvents: 0);

    /// <summary>The event whose values belong into the profile now.</summary>
    internal LiveEventFact Now => FactOf(current, Settings.currentMonkeyEventCodeNumer);

    /// <summary>
    /// This run has heard which event is on, or that none is. While it has not, no event can be entered, and whatever the player has
    /// in one stays as it was: in his saved profile and in its cloud copy.
    /// </summary>
    public bool IsKnown => current.IsOwnPass || IsAnnouncementKnown;

    /// <summary>The same of everybody's event. Where the server announces none, there need not be settings either.</summary>
    public bool IsAnnouncementKnown =>
        Server.isSpecEventValid ? Settings.IsRead : Server.IsHeard && Game.binaryController != null;

    /// <summary>The mini event that the player is in, counted from 1.</summary>
    public int curEventWeek { get; set; } = 1;

    /// <summary>The battle pass is on. Asked at every shot, so the answer may be a second old.</summary>
    public bool IsValidBattlePass => isValidBattlePassTimeAndDownloadDone(false) && Settings.Form == EventForm.FORM4;

    /// <summary>Zombies drop tokens: in a battle pass and in rank events. Not during the first tutorial story.</summary>
    public bool IsCollectingTokens =>
        !Game.IsStoryPlaying && (IsValidBattlePass || (Settings.Form == EventForm.FORM2 && isValidEventTimeAndDownloadDone()));

    /// <summary>An event other than the battle pass is on, whose chests are sold and opened.</summary>
    public bool HasChests => isValidEventTime() && Settings.Form != EventForm.FORM4;

    private static VSystem Game => VSystem.instance;

    private static EventStatics Settings => EventStatics.instance;

    private static ServerConfigManager Server => ServerConfigManager.instance;

    /// <summary>Everybody's event is on, also while a new player has his own pass before it.</summary>
    public bool isValidEventTime() => Settings.IsRead && Server.isSpecEventValid && !Countdown.IsPast(Server.endSpecEvent);

    /// <summary>The event's files were downloaded.</summary>
    public bool isValidEventConditionInCDNData() => BundleUtil.IsLoadFromBundle;

    public bool isValidEventTimeAndDownloadDone() => isValidEventTime() && isValidEventConditionInCDNData();

    public bool isValidEventBP() => current.IsOn && isValidEventConditionInCDNData();

    /// <summary>The battle pass may be advertised; its files need not be here.</summary>
    public bool IsValidBattlePassPopupBanner => current is { Form: EventForm.FORM4, IsOn: true };

    /// <summary>By the settings alone, whatever the server has announced.</summary>
    public static bool isValidLocalEventTime() =>
        Countdown.IsPast(Settings.s_mStartEventTime) && !Countdown.IsPast(Settings.s_mEndEventTime);

    public bool isValidMonkeyEventTime() => Server.isMonkeyEventValid && !Countdown.IsPast(Server.endMonkeyEvent);

    public bool isValidMonkeyEventConditionInCDNData() => BundleUtil.IsLoadFromMonkeyEventBundle;

    public bool isValidMonkeyEventTimeAndDownloadDone() => isValidMonkeyEventTime() && isValidMonkeyEventConditionInCDNData();

    /// <param name="forced">Bypasses the cached answer.</param>
    public bool isValidBattlePassTimeAndDownloadDone(bool forced)
    {
        if (forced || Clock.RealTime > timeCheckValidEvent)
        {
            isBattlePassOn = isValidEventBP();
            timeCheckValidEvent = Clock.RealTime + CheckEvery;
        }

        return isBattlePassOn;
    }

    /// <summary>Once the profile is read: reads the event's settings.</summary>
    public void Init()
    {
        Settings.LoadConfig(Game.binaryController);
        ReInitAllStaticVariables();
    }

    /// <summary>
    /// The event may be another one now. What the player has in the last one is stored under its name; then his values in the new
    /// one are read, which are empty at first.
    /// </summary>
    public void ReInitAllStaticVariables()
    {
        LiveEventFact now = Now;
        if (now == InProfile)
        {
            return;
        }

        Game.SaveGameLocal();
        InProfile = now;
        tables.Clear();
        ConfigManager.instance.configRecommendPackItem_Event_BattlePass = null; // A new player's pass has other packs.
        Game.BattlePassQuestManager.Reset(); // Any save from here on would put its quests into the next event.
        Game.LoadEventDataInfos();
        Game.userData.TakeRestOfCloudCopy();
        Game.BattlePassQuestManager.Init();
    }

    private static LiveEventFact FactOf(LiveEvent live, int miniEvents) =>
        new(live.Name, (int)live.Form, miniEvents, LiveEvent.None.Name);

    [LoadingStep(typeof(FirstLoading), 99, "Live event", Order = 5)]
    private static void Begin() => Game.lazyEventController.Init();
}
