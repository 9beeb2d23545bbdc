using SableFen.Protocol;
using SableFen.Server.Content;

namespace SableFen.Server.Commands;

/// <summary>
/// The start-up configuration: the time, and what the operator has put into Server/startup.json. Windows that stand there go before
/// those of the calendar.
/// </summary>
internal sealed class CheckServerConfig : ICommand
{
    public int Id => VKCmd.VK_CMD_CHECK_SERVER_CONFIG;

    public void Run(CommandContext call, FBEncode reply)
    {
        StartUpConfig config = call.Content.Json<StartUpConfig>("Server/startup.json");
        DateTime now = call.WallClock;
        EventWindow? turn = call.Faults.CalendarClosed ? null : EventOf(call.Content, now);
        config = config with
        {
            LiveEvent = config.LiveEvent ?? (turn is null ? null : turn with { Id = 0 }),
            BattlePass = config.BattlePass ?? turn,
        };
        config = call.Faults.EventWindowOpen switch
        {
            true => config with
            {
                LiveEvent = (config.LiveEvent ?? new(now, now)) with { Start = now.AddDays(-1), End = now.AddDays(7) },
            },
            false => config with { LiveEvent = null, BattlePass = null },
            null => config,
        };
        reply.addString(VKKeys.VK_RESP_KEY_SERVERTIME, ServerTime.ToText(now));
        config.Write(reply, now);
    }

    /// <summary>The configuration bundle reports a slip in the calendar.</summary>
    private static EventWindow? EventOf(ContentFolder content, DateTime now)
    {
        try
        {
            return content.Json<EventCalendar>(EventCalendar.File).At(now)?.Window;
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }
}
