using System.Text.Json;

namespace SableFen.Server.Content;

/// <summary>
/// The file Server/events.json: live events that follow one another without a gap. After the last the first comes again, as a new
/// event with a number of its own, and so it was before the first.
/// </summary>
/// <param name="Partners">The games whose links may bring quests and rewards, as "code:name;code:name".</param>
internal sealed record EventCalendar(DateOnly Begins, IReadOnlyList<EventTurn> Turns, string Partners = "")
{
    public const string File = "Server/events.json";

    /// <summary>The game derives the keys of saved profiles from an event's number. Outside these, they would meet others.</summary>
    private const int FirstCode = 101,
        Codes = 99;

    private const string DateForm = "dd/MM/yyyy 00:00:00";

    /// <summary>The event on a day, and its window; nothing while the calendar is empty.</summary>
    public (EventTurn Event, EventWindow Window)? At(DateTime now)
    {
        if (Rotation.At(Begins, [.. Turns.Select(turn => turn.Days)], now) is not var (place, number, start))
        {
            return null;
        }

        return (Turns[place], new EventWindow(start, start.AddDays(Turns[place].Days), Rotation.Code(number, FirstCode, Codes)));
    }

    /// <summary>What the game reads as "eventConfigs"; nothing while there is no event.</summary>
    public static byte[]? Settings(ContentFolder content, DateTime now)
    {
        EventCalendar calendar = content.Json<EventCalendar>(File);
        if (calendar.At(now) is not var (turn, window))
        {
            return null;
        }

        var settings = new Dictionary<string, object>();
        foreach ((string key, JsonElement value) in content.Json<Dictionary<string, JsonElement>>(turn.File))
        {
            settings[key] = value;
        }

        settings["TIME_START"] = window.Start.ToString(DateForm, System.Globalization.CultureInfo.InvariantCulture);
        settings["TIME_END"] = window.End.ToString(DateForm, System.Globalization.CultureInfo.InvariantCulture);
        settings["CRT_EVT_CODENUMBER"] = window.Id;
        settings["CROSSPROMOTION_GAMELIST"] = calendar.Partners;
        return JsonSerializer.SerializeToUtf8Bytes(settings);
    }
}
