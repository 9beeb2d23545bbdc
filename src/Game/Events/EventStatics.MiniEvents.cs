/*
 * Holds the state of the mini events and refills it from one downloaded JSON text.
 * LoadMonkeyEventConfig first builds the product and event lists, then sets the fields, swaps the
 * lists' contents and finally has lazyEventController reinitialise. The products go to
 * monkeyEvtIapInfos, where GetIAPProduct also looks them up. Parsing faults are not caught here
 * but reach the caller.
 */
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Events;

/// <summary>The crossbow mini events, and the skin whose pieces they pay.</summary>
public sealed partial class EventStatics
{
    /// <summary>All that a player has in the mini events is saved under this number.</summary>
    public int currentMonkeyEventCodeNumer;
    public string currentMonkeyEventLogName = "";

    public string monkeyEventGunName = "",
        monkeyEventSkinName = "";
    public int monkeyEventSkinId;
    public Color monkeyEventSkinColor = ColorNames["YELLOW"];

    /// <summary>In week order.</summary>
    public List<MiniEventInfo> miniEventInfos { get; } = [];

    /// <summary>
    /// Keys match by exact case, so "Red" is not found.
    /// </summary>
    private static Dictionary<string, Color> ColorNames { get; } =
        new()
        {
            ["BLUE"] = new(0f, 0f, 1f),
            ["CYAN"] = new(0f, 1f, 1f),
            ["MAGENTA"] = new(1f, 0f, 1f),
            ["BLACK"] = Color.Black,
            ["RED"] = Color.Red,
            ["WHITE"] = Color.White,
            ["GREEN"] = new(0f, 1f, 0f),
            ["GREY"] = new(0.5f, 0.5f, 0.5f),
            ["GRAY"] = new(0.5f, 0.5f, 0.5f),
            ["YELLOW"] = new(1f, 0.92156863f, 0.015686275f),
        };

    /// <summary>Each part is a fraction, such as "234/255".</summary>
    public static Color GetColorFromComplexStr(string strR, string strG, string strB)
    {
        // "234/255" gives about 0.918. A text without exactly one slash throws FormatException.
        return new Color(GetFloat(strR), GetFloat(strG), GetFloat(strB));

        static float GetFloat(string fraction) =>
            fraction.Split('/') is [var above, var below]
                ? VUtil.FloatParse(above) / VUtil.FloatParse(below)
                : throw new FormatException($"\"{fraction}\" is no fraction.");
    }

    /// <summary>Reads the mini events' settings. A fault in them leaves the mini events as they were.</summary>
    public void LoadMonkeyEventConfig(string content)
    {
        var settings = new EventSettings(content);
        // Both lists are built in full before any field changes, because a missing product value,
        // a key that is no list or a malformed item throws while they are read. Moving an
        // assignment above them would leave old and new settings mixed after a fault.
        List<EventBundleIAPInfo> products = ProductsOf(settings, "MONKEY_EVENT_IAP_PRODUCTS");
        // The order is the download's own, as nothing sorts by week here. Missing numbers become
        // 0, and the enum casts accept numbers that have no named member.
        List<MiniEventInfo> events =
        [
            .. settings
                .Items("MINI_EVENT_INFO")
                .Select(item => new MiniEventInfo(
                    (MiniEventWeek)item.Int("week"),
                    (MiniEventForm)item.Int("form"),
                    (MiniEventGameplay)item.Int("gameplay"),
                    item.Int("ticketperday"),
                    item.Int("maxtimebuy"),
                    item.Int("price"),
                    item.Int("ticketonetimebuy")
                )),
        ];
        (currentMonkeyEventLogName, currentMonkeyEventCodeNumer) = (
            settings.Text("MONKEY_EVENT_LOG_NAME"),
            settings.Int("MONKEY_EVENT_CODE_NUMBER")
        );
        (monkeyEventGunName, monkeyEventSkinId) = (settings.Text("MONKEY_EVENT_GUN_NAME"), settings.Int("MONKEY_EVENT_SKIN_ID"));
        monkeyEventSkinName = settings.Text("MONKEY_EVENT_SKIN_NAME");
        // An unknown or missing name gives white, not the yellow that holds before the first load.
        monkeyEventSkinColor = ColorNames.GetValueOrDefault(settings.Text("MONKEY_EVENT_SKIN_COLOR_NAME"), Color.White);
        Replace(monkeyEvtIapInfos, products);
        Replace(miniEventInfos, events);
        // Comes last, so that the fields and lists already hold the new values when it runs.
        Game.lazyEventController.ReInitAllStaticVariables();

        static void Replace<T>(List<T> list, List<T> with)
        {
            // The same list object is refilled, so whoever holds a reference to it sees the new
            // entries.
            list.Clear();
            list.AddRange(with);
        }
    }
}
