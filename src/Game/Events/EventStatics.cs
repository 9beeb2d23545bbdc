using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Store;

namespace SableFen.Game.Events;

/// <summary>
/// Everybody's live event as its settings describe it. They come with the downloaded configuration; without one these values
/// hold. Which event is on for the player, says <see cref="LazyEventController.current"/>.
/// </summary>
public sealed partial class EventStatics
{
    private const string SettingsFile = "eventConfigs";

    /// <summary>Everybody's event: its form by the settings, its name and number by the server or a developer.</summary>
    public LiveEvent Announced = LiveEvent.None;

    /// <summary>The event's screens take their sprites from its own atlas, once that is here.</summary>
    public bool FULL_UI = true;

    /// <summary>The event has a boss challenge.</summary>
    public bool EVENT_BOSS_CHALLENGE;

    /// <summary>Zombies wear the event's items, and only those who do count for its quests.</summary>
    public bool EVENT_EQUIP_FOR_ZOMBIE;

    /// <summary>Zombies have the event's looks.</summary>
    public bool EVENT_SKIN_FOR_ZOMBIE;

    /// <summary>The event decorates the places of battles.</summary>
    public bool EVENT_DECOR_FOR_MAP;

    /// <summary>The number of everybody's event, whatever a developer has put in its place.</summary>
    public int currentLiveEventCodeNumer_orginal;

    public string eventNameForNotificaion = "Memorial Day Event";

    /// <summary>The token's name in what a gift code pays.</summary>
    public string eventTokenName = "Token";

    /// <summary>The event's days; the server's windows go before them.</summary>
    public DateTime s_mStartEventTime = new(2017, 5, 29),
        s_mEndEventTime = new(2017, 6, 11);

    /// <summary>The content host's folder that the bundle list and the bundles are fetched from.</summary>
    public string dynamicEventDataRootFolder = NetworkInfos.CdnEventBundleOutputFolder;

    public static EventStatics instance => VSystem.instance.EventStatics;

    /// <summary>
    /// The settings have come, whole. Until then nobody knows what kind of event the server has announced, and none can be entered.
    /// </summary>
    public bool IsRead;

    public EventForm Form => Current.Form;

    public string currentEventCodeName => Current.Name;

    public int currentEventCodeNumer => Current.Code;

    private static LiveEvent Current => Game.lazyEventController.current;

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

        IsRead = false;
        try
        {
            Read(new EventSettings(text));
            IsRead = true;
        }
        catch (Exception fault) when (fault is JsonException or InvalidDataException)
        {
            Log.Error($"The settings of the live event ({SettingsFile}) are damaged: {fault.Message}");
        }

        Game.lazyEventController.ReInitAllStaticVariables();
        RequestSkins();
        PaymentController.instance.InsertEventProducts();
    }

    public static string StringReplace(string str) => str.Replace("\"", "", StringComparison.Ordinal);

    /// <summary>The server names the battle pass under way by its number.</summary>
    public void LoadConfigFromServer(int crtEventCodeNumber)
    {
        if (crtEventCodeNumber < 0)
        {
            return;
        }

        currentLiveEventCodeNumer_orginal = crtEventCodeNumber;
        if (!TakeForcedEvent())
        {
            Announced = Announced with { Name = $"bp{crtEventCodeNumber}", Code = crtEventCodeNumber };
        }

        Game.lazyEventController.ReInitAllStaticVariables();
    }

    private void Read(EventSettings settings)
    {
        Announced = Announced with { Form = (EventForm)settings.Int("FORM") };
        s_mStartEventTime = settings.Date("TIME_START");
        s_mEndEventTime = settings.Date("TIME_END");
        currentLiveEventCodeNumer_orginal = settings.Int("CRT_EVT_CODENUMBER");
        TakeForcedEvent();
        if (settings.Optional("FOLDER_DATAEVENT") is { Length: > 0 } folder)
        {
            dynamicEventDataRootFolder = folder;
        }

        ReadTableFiles(settings);
        ReadBattles(settings);
        ReadBattlePass(settings);
        ReadProducts(settings);
        CRConst.UpdateListGameFromCDN(settings.Text("CROSSPROMOTION_GAMELIST"));
    }
}
