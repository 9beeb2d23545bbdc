/*
 * Checks which special offer the server announces on a given date. Each test writes the startup
 * and calendar files into the content folder, asks for the configuration, and lets OfferOf reduce
 * the reply to a code, a pack and whole hours. The inherited clock stands still at three in the
 * morning, so the hours left are exact.
 */
using SableFen.Protocol;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Server.Tests;

/// <summary>It is the 5th of May 2026, three in the morning.</summary>
public sealed class OfferCalendarTests : ServerTest
{
    /// <summary>
    /// One turn lasts 3 + 4 + 1 + 0 = 8 days. Begun on the 5th, the first offer ends at midnight
    /// before the 8th: 72 - 3 = 69 hours. Begun on the 27th of April, eight days have passed, and
    /// the third offer since then has code 102. Begun on the 12th of May, the turn before it
    /// started on the 4th, 45 hours are left, and two codes back from 100 wraps to 498.
    /// </summary>
    [Theory]
    [InlineData("2026-05-05", 100, 0, 69)] // Its first day.
    [InlineData("2026-05-03", 100, 0, 21)] // Its last one.
    [InlineData("2026-05-02", -1, -1, 0)] // It rests.
    [InlineData("2026-04-28", 101, 2, 21)]
    [InlineData("2026-04-27", 102, 0, 69)] // All over again, under another code.
    [InlineData("2026-05-12", 498, 0, 45)] // So it was before the first day.
    public async Task Special_offers_take_turns_and_rest_between_them(string begins, int code, int packs, int hoursLeft)
    {
        Write("Server/startup.json", "{}");
        Write(
            "Server/offers.json",
            $$"""{ "begins": "{{begins}}", "first": [{ "days": 3, "rest": 4 }, { "days": 1, "rest": 0, "packs": 2 }], "second": [] }"""
        );
        FBDecode reply = await Client.Send(VKCmd.VK_CMD_CHECK_SERVER_CONFIG);
        Assert.False(reply.containsKey(VK_RESP_KEY_SPECIAL_OFFER2));
        Assert.Equal((code, packs, hoursLeft), OfferOf(reply));
    }

    [Fact]
    public async Task An_offer_with_a_date_goes_first_and_a_slip_in_the_calendar_costs_only_the_offers()
    {
        Write(
            "Server/startup.json",
            """{ "specialOffer": { "start": "2026-05-05T00:00:00", "end": "2026-05-06T00:00:00", "code": 7 } }"""
        );
        Write("Server/offers.json", """{ "begins": "2026-05-05", "first": [{ "days": 3, "rest": 4 }], "second": [] }""");
        // The calendar alone would give code 100 with 69 hours, so 7 and 21 can only come from the
        // dated offer.
        Assert.Equal((7, 0, 21), OfferOf(await Client.Send(VKCmd.VK_CMD_CHECK_SERVER_CONFIG)));

        // The server is not restarted: it has to notice the broken file while running and still
        // answer with the dated offer.
        Write("Server/offers.json", "{");
        Assert.Equal((7, 0, 21), OfferOf(await Client.Send(VKCmd.VK_CMD_CHECK_SERVER_CONFIG)));
        TestLog.ExpectError("no special offer is on: Server/offers.json");
    }

    private static (int Code, int Packs, int HoursLeft) OfferOf(FBDecode reply)
    {
        if (!reply.containsKey(VK_RESP_KEY_SPECIAL_OFFER))
        {
            // The same values stand in the row of the resting offer, so that "none" can be
            // compared like any other result.
            return (-1, -1, 0);
        }

        FBDecode offer = Peer.Decode(reply.getBinary(VK_RESP_KEY_SPECIAL_OFFER));
        return (
            offer.getInt(VK_CHILD_RESP_CODENUMBER, -1),
            offer.getInt(VK_CHILD_RESP_SPACKID, -1),
            (int)TimeSpan.FromMilliseconds(offer.getLong(VK_CHILD_RESP_REMAINTIME)).TotalHours
        );
    }
}
