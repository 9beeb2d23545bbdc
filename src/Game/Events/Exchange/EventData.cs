/*
 * Turns the JSON description of an exchange into dates, a drop rate and a list of reward lines.
 * All parsing happens in the constructor, which calls Read; afterwards the values stay fixed, and
 * isActive and IsDropping compare them with the clock at each call. ItemExchange makes a new
 * object when the profile's text changes, so nothing here is updated in place.
 */
using System.Globalization;
using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Events.Exchange;

/// <summary>The item exchange, read from its JSON description. A text that is no description means no event.</summary>
public sealed class EventData
{
    private const string NoEvent = "noevent",
        DateFormat = "yyyy/MM/dd";

    public EventData(string? data)
    {
        // The marker counts with or without quotes around it. The object then keeps its defaults:
        // no lines, no item, never active.
        if (string.IsNullOrWhiteSpace(data) || data.Trim().Trim('"') == NoEvent)
        {
            return;
        }

        // A missing key, a wrong date or number, or a root that is no object all end in the catch
        // below, so a bad description cannot stop the game.
        try
        {
            using JsonDocument document = JsonDocument.Parse(data.Trim());
            Read(document.RootElement);
            // Set last, so a description that fails halfway is never active, even though its first
            // properties already hold values.
            IsRead = true;
        }
        catch (Exception fault)
            when (fault
                    is JsonException
                        or FormatException
                        or KeyNotFoundException
                        or InvalidOperationException
                        or OverflowException
            )
        {
            requireList = [];
            Log.Warning($"The description of the item exchange is malformed, so there is none: {fault.Message}");
        }
    }

    /// <summary>Addresses of the pictures on the map and of the item.</summary>
    public string mapIcon { get; private set; } = "";

    public string eventItemIcon { get; private set; } = "";

    public DateTime startDate { get; private set; }

    public DateTime endDateItemDropping { get; private set; }

    public DateTime endDateExchangingItem { get; private set; }

    /// <summary>Percent.</summary>
    public float droppingRate { get; private set; }

    public IReadOnlyList<EventItemData> requireList { get; private set; } = [];

    /// <summary>The item that drops.</summary>
    public string currentIdEventItem => requireList.Count > 0 ? requireList[^1].idEventItem : "";

    /// <summary>Items can be exchanged now. The day of the end is not part of it.</summary>
    public bool isActive => IsRead && Countdown.IsPast(startDate) && !Countdown.IsPast(endDateExchangingItem);

    /// <summary>
    /// Dropping can end before exchanging does. With a start on day 0, the end of dropping on day 5
    /// and the end of exchanging on day 7, items drop on days 0 to 4 and can still be exchanged on
    /// days 5 and 6.
    /// </summary>
    public bool IsDropping => isActive && !Countdown.IsPast(endDateItemDropping);

    private bool IsRead { get; }

    private void Read(JsonElement root)
    {
        mapIcon = Text(root, "mapicon");
        eventItemIcon = Text(root, "eventitemicon");
        startDate = Date(root, "startdate");
        endDateItemDropping = Date(root, "enddateitemdropping");
        endDateExchangingItem = Date(root, "enddateexchangingitem");
        droppingRate = VUtil.FloatParse(Text(root, "droppingrate"));
        requireList =
        [
            .. root.GetProperty("requirelist")
                .EnumerateArray()
                .Select(
                    (line, index) =>
                    {
                        // The letter comes from the line's position: two lines for "lantern" get
                        // "lanternA" and "lanternB". The profile keeps its marks under these ids,
                        // so changing the order of the lines in a running exchange would move the
                        // marks to other rewards.
                        string item = Text(line, "eventitemid");
                        return new EventItemData(
                            item,
                            $"{item}{(char)('A' + index)}",
                            Number(line, "eventitemamout"),
                            (eEventReward)Number(line, "rewarditemid"),
                            Number(line, "rewarditemamout")
                        );
                    }
                ),
        ];
    }

    /// <summary>Numbers may be written with or without quotes.</summary>
    private static string Text(JsonElement parent, string name) => parent.GetProperty(name).ToString();

    /// <summary>
    /// Takes 10 and "10" alike, as Text drops the quotes. A fraction or a number beyond int throws,
    /// which voids the whole description.
    /// </summary>
    private static int Number(JsonElement parent, string name) => int.Parse(Text(parent, name), CultureInfo.InvariantCulture);

    /// <summary>
    /// The text holds no time, so each date means the midnight at which its day begins. The
    /// invariant culture keeps "/" a plain slash in every locale.
    /// </summary>
    private static DateTime Date(JsonElement parent, string name) =>
        DateTime.ParseExact(Text(parent, name), DateFormat, CultureInfo.InvariantCulture);
}
