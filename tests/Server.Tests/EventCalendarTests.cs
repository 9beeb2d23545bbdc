/*
 * Checks which event the server puts into the eventConfigs text of gameConst_v2, given a start
 * date and a list of turns. Each case writes the calendar, fetches the bundle through Settings and
 * compares name, times and code.
 */
using System.Text.Json.Nodes;
using SableFen.Protocol;

namespace SableFen.Server.Tests;

/// <summary>It is the 5th of May 2026. Ten days of A and five of B take turns.</summary>
public sealed class EventCalendarTests : ServerTest
{
    /// <summary>
    /// A round lasts 15 days. Begun on the 5th of April, the fifth turn starts on the 5th of May
    /// and has code 105. With a start on the 8th of May, the turn before the first is on, B from
    /// the 3rd, with code 199.
    /// </summary>
    [Theory]
    [InlineData("2026-05-05", "A", "05/05/2026", "15/05/2026", 101)]
    [InlineData("2026-04-22", "B", "02/05/2026", "07/05/2026", 102)]
    [InlineData("2026-04-05", "A", "05/05/2026", "15/05/2026", 105)]
    [InlineData("2026-05-08", "B", "03/05/2026", "08/05/2026", 199)]
    public async Task Events_follow_one_another_and_come_again(string begins, string name, string start, string end, int code)
    {
        Write("Server/Events/A.json", """{ "NAME": "A" }""");
        Write("Server/Events/B.json", """{ "NAME": "B" }""");
        Write("Server/Bundles/gameConst_v2.json", """{ "version": 1, "listed": false, "events": true }""");
        Write(
            "Server/events.json",
            $$"""{ "begins": "{{begins}}", "turns": [{ "settings": "A", "days": 10 }, { "settings": "B", "days": 5 }] }"""
        );
        JsonNode settings = await Settings();
        Assert.Equal(
            (name, $"{start} 00:00:00", $"{end} 00:00:00", code),
            (
                (string?)settings["NAME"],
                (string?)settings["TIME_START"],
                (string?)settings["TIME_END"],
                (int?)settings["CRT_EVT_CODENUMBER"]
            )
        );

        // A broken calendar costs only the event: the bundle still opens, without eventConfigs.
        Write("Server/events.json", "{");
        Assert.Null(Bundle.Open(await Client.Get("gameConst_v2.vkobj")).Text("eventConfigs"));
        TestLog.ExpectError("no event is on: Server/events.json");
    }

    private async Task<JsonNode> Settings() =>
        JsonNode.Parse(Bundle.Open(await Client.Get("gameConst_v2.vkobj")).Text("eventConfigs")!)!;
}
