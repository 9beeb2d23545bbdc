/*
 * Builds the start-up reply in layers, each replacing parts of an immutable record: the operator's
 * file first, then the event calendar, the offer calendar and last the fault switches. The order
 * decides who wins, since a calendar only fills gaps while a fault overrides both. Run writes the
 * result once, with the same moment that chose the events and offers.
 */
using SableFen.Protocol;
using SableFen.Server.Content;

namespace SableFen.Server.Commands;

/// <summary>
/// The start-up configuration: the time, and what the operator has put into Server/startup.json. What stands there goes before
/// the calendars' events and offers.
/// </summary>
internal sealed class CheckServerConfig : ICommand
{
    public int Id => VKCmd.VK_CMD_CHECK_SERVER_CONFIG;

    public void Run(CommandContext call, FBEncode reply)
    {
        StartUpConfig config = call.Content.Json<StartUpConfig>("Server/startup.json");
        DateTime now = call.WallClock;
        // The pattern also fails on null, so with no event running, or an unreadable calendar, the
        // operator's values stay as they are.
        if (!call.Faults.CalendarClosed && EventOf(call.Content, now) is var (turn, window))
        {
            // Each field is filled only where the operator left null. A turn with an empty
            // Announce brings no banner.
            config = config with
            {
                LiveEvent = config.LiveEvent ?? window with { Id = 0 },
                BattlePass = config.BattlePass ?? window,
                EventBanner1 = config.EventBanner1
                    ?? (turn.Announce == "" ? null : new Popup(window.End) { Index = window.Id, Command = turn.Announce }),
            };
        }

        if (!call.Faults.OffersClosed && OffersOf(call) is { } offers)
        {
            // Unlike an event, an operator's offer must also be on sale now to keep its place; an
            // expired one gives way to the calendar's.
            config = config with
            {
                SpecialOffer = config.SpecialOffer?.IsOnSale(now) == true ? config.SpecialOffer : offers.FirstAt(now),
                SecondSpecialOffer =
                    config.SecondSpecialOffer?.IsOnSale(now) == true ? config.SecondSpecialOffer : offers.SecondAt(now),
            };
        }

        // Three states: true stretches the live event from yesterday to seven days ahead, making
        // one up if none is set; false removes event and battle pass but leaves the banner; null
        // changes nothing.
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

    /// <summary>A slip there costs only the offers.</summary>
    private static OfferCalendar? OffersOf(CommandContext call)
    {
        try
        {
            return call.Content.Has(OfferCalendar.File) ? call.Content.Json<OfferCalendar>(OfferCalendar.File) : null;
        }
        catch (InvalidDataException fault)
        {
            call.Log.Write($"no special offer is on: {fault.Message}");
            return null;
        }
    }

    /// <summary>The configuration bundle reports a slip in the calendar.</summary>
    private static (EventTurn Event, EventWindow Window)? EventOf(ContentFolder content, DateTime now)
    {
        try
        {
            // Null both when no turn is running and when the calendar is malformed, so start-up
            // goes on without an event.
            return content.Json<EventCalendar>(EventCalendar.File).At(now);
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }
}
