/*
 * Drives a running server through its game, mail and seasons ports and checks the replies, the log
 * and the database. Frame packs numbered fields into a command signed with HashKey; Client.Send
 * gives back the decoded reply, Client.Post only the status. Tests rewrite the server's files and
 * move its clock between requests, so the order of the steps matters. Refuses is shared by the
 * tests of bad requests and shows that a profile saved beforehand survives them.
 */
using System.Net;
using System.Text;
using SableFen.Protocol;

namespace SableFen.Server.Tests;

public sealed class CommandTests : ServerTest
{
    /// <summary>
    /// Fields 6, 7 and 9 return in the summary of command 102 as fields 10, 9 and 2. The second
    /// record differs, so a read shows which of the two was kept.
    /// </summary>
    private static readonly byte[] profile = Peer.Record((6, "2500"), (7, "15"), (9, 12));
    private static readonly byte[] other = Peer.Record((9, 1));

    /// <summary>
    /// Each row holds a text expected in the log, the body and the status. Where the last byte is
    /// cut off decides the reason: cut from the finished frame, the hash is wrong; cut from the
    /// record before it is framed, the hash fits but the record is malformed; cut from the inner
    /// profile, only that field is bad.
    /// </summary>
    public static TheoryData<string, byte[], int> BadRequests =>
        new()
        {
            { "wrong hash", CommandFrame.Write(104, Peer.Record((1, "ann"), (2, other)), HashKey + 1), 400 },
            { "wrong hash", Frame(104, (1, "ann"), (2, other))[..^1], 400 },
            { "cut off after 5 bytes", Frame(104, (1, "ann"))[..5], 400 },
            { "malformed record", CommandFrame.Write(104, Peer.Record((1, "ann"), (2, other))[..^1], HashKey), 400 },
            { "command 999 is unknown", Frame(999, (1, "ann")), 400 },
            { "command 104: the id is empty", Frame(104, (1, ""), (2, other)), 400 },
            { "command 114: the id is empty", Frame(114), 400 },
            { "the id is longer", Frame(104, (1, new string('a', 257)), (2, other)), 400 },
            { "profile is missing", Frame(104, (1, "ann")), 400 },
            { "profile is missing or malformed", Frame(104, (1, "ann"), (2, other[..^1])), 400 },
        };

    [Fact]
    public async Task A_cloud_copy_is_kept_for_its_player_alone_until_it_is_deleted()
    {
        // The quote would end a string in a statement put together from text, so this id works
        // only if it is passed to the database as a value.
        const string Ann = "ann'; DROP TABLE profiles; --";
        Assert.Equal(0, (await Client.Send(102, (1, Ann))).getInt(0, -1));
        await Client.Send(104, (1, Ann), (2, other));
        // The second save replaces the first: the summary below shows 12 from this profile, not
        // the 1 of the earlier one.
        Assert.Equal(1, (await Client.Send(104, (1, Ann), (2, profile))).getInt(0, -1));
        await Client.Send(104, (1, "bob"), (2, other));

        FBDecode summary = await Client.Send(102, (1, Ann));
        Assert.Equal(
            (1, 12, "15", "2500"),
            (summary.getInt(0, -1), summary.getInt(2, -1), summary.getString(9, null), summary.getString(10, null))
        );
        Assert.Equal(profile, (await Client.Send(103, (1, Ann))).getBinary(1));

        Assert.Equal(1, (await Client.Send(114, (1, Ann))).getInt(0, -1));
        Assert.Equal(0, (await Client.Send(103, (1, Ann))).getInt(0, -1));
        // Bob's copy has to outlive the deletion of Ann's.
        Assert.Equal(other, (await Client.Send(103, (1, "bob"))).getBinary(1));
        Assert.Equal("wal", Sql("PRAGMA journal_mode"));
    }

    [Theory]
    [MemberData(nameof(BadRequests))]
    public Task A_bad_request_is_refused_with_its_reason_and_stores_nothing(string reason, byte[] body, int status) =>
        Refuses(reason, body, status);

    /// <summary>
    /// The inner field alone is as long as the whole body may be, so the record and frame around it
    /// take the body over the limit.
    /// </summary>
    [Fact]
    public Task A_body_over_the_limit_is_refused() =>
        Refuses("too large", Frame(104, (1, "ann"), (2, Peer.Record((1, new byte[GameServer.MaxBodySize])))), 413);

    [Fact]
    public async Task The_start_up_reply_follows_the_file_the_clock_and_the_event_switch()
    {
        // The clock stands at 03:00 on the 5th of May. The battle pass is therefore running, the
        // banner has two seconds left and the live event has yet to begin.
        Write(
            "Server/startup.json",
            """
            { "newestBuild": 7, "forceUpdate": true, "divGold": 4, "adsRule2": "60;3", "allowRating": true, "testAccounts": ["a", "b"],
              "liveEvent": { "start": "2026-05-06T00:00:00", "end": "2026-05-09T00:00:00", "id": 3 },
              "battlePass": { "start": "2026-05-01T00:00:00", "end": "2026-05-06T00:00:00", "id": 41 },
              "otherBanner": { "end": "2026-05-05T03:00:02", "command": "goto_shop", "missionsNeeded": 5 },
              "crossPromotion": { "link": "https://example.org", "game": "g", "icon": "i" } }
            """
        );
        FBDecode reply = await Client.Send(101, (7, 1));
        Assert.Equal("2026/05/05 03:00:00", reply.getString(4, null));
        // The -1 and null expected here and in the next line are the fallbacks given to the
        // getters.
        Assert.Equal([7, 1, -1, 4, 1, 1], new[] { 16, 17, 29, 30, 214, 55 }.Select(key => reply.getInt(key, -1)));
        Assert.Equal([null, "60;3", "a;b", "g"], new[] { 51, 52, 23, 57 }.Select(key => reply.getString(key, null)));
        FBDecode banner = Peer.Decode(reply.getBinary(103));
        // Field 4 is the time left in milliseconds: from 03:00:00 to 03:00:02 makes 2000.
        Assert.Equal(
            ("ALL", 2000L, 5, "goto_shop"),
            (banner.getString(2, null), banner.getLong(4), banner.getInt(5, -1), banner.getString(9, null))
        );
        Assert.Equal((41, false), (Peer.Decode(reply.getBinary(70100)).getInt(11, -1), reply.containsKey(1100)));

        // At 03:00 on the 6th the live event has begun, while the battle pass ended at midnight
        // and the banner a day ago, so 1100 appears and 103 and 70100 go.
        Clock.Advance(TimeSpan.FromDays(1));
        reply = await Client.Send(101, (7, 1));
        FBDecode window = Peer.Decode(reply.getBinary(1100));
        Assert.Equal(
            ["ALL", "2026/05/06 00:00:00", "2026/05/09 00:00:00", "ALL"],
            new[] { 37, 5, 6, 38 }.Select(key => window.getString(key, null))
        );
        Assert.False(reply.containsKey(103) || reply.containsKey(70100));
        Assert.Equal("2026/05/06 03:00:00", (await Client.Send(100)).getString(3, null));

        // The switch hides the window although the dates in the file still fit.
        Server.Faults.EventWindowOpen = false;
        Assert.False((await Client.Send(101)).containsKey(1100));
        Write("Server/startup.json", "{}");
        Server.Faults.EventWindowOpen = true;
        // With no live event in the file, the open switch still yields a window; it ends seven
        // days after the clock's time, the 6th at 03:00.
        Assert.Equal("2026/05/13 03:00:00", Peer.Decode((await Client.Send(101)).getBinary(1100)).getString(6, null));

        // The misspelt name stands on the second line. It fails the request instead of being
        // passed over, and the log tells the file and line.
        Write("Server/startup.json", "{\n\"alowRating\": true }");
        Assert.Equal(HttpStatusCode.InternalServerError, await Client.Post(Frame(101)));
        TestLog.ExpectError("Server/startup.json, line 2");
    }

    [Fact]
    public async Task Groups_invitations_and_gift_codes()
    {
        FBDecode groups = await Client.Send(105, (4, "0;2;"));
        // Three fields are joined but only two letters may result, so one of the three must be
        // empty.
        Assert.Matches("^[AB]{2}$", string.Concat(Enumerable.Range(2, 3).Select(key => groups.getString(key, ""))));

        await Client.Send(107, (1, "ann"));
        await Client.Send(107, (1, "ann"));
        // Ann's two joins are reported once and then count as 0, so asking uses them up. Bob, who
        // has none, gets 0 from the start.
        foreach ((string id, int joined) in new[] { ("bob", 0), ("ann", 2), ("ann", 0) })
        {
            Assert.Equal(joined, (await Client.Send(106, (1, id))).getInt(2, -1));
        }

        Write("Server/giftcodes.json", """{ "SKIN": { "type": "GunSkin", "amount": 2, "gun": "AK47" } }""");
        FBDecode gift = await Client.Send(108, (3, "SKIN"), (5, "ANDROID"));
        Assert.Equal((1, 4, 2, "AK47"), (gift.getInt(0, -1), gift.getInt(13, -1), gift.getInt(14, -1), gift.getString(15, null)));
        // The same code in lower case is not accepted.
        Assert.Equal(0, (await Client.Send(108, (3, "skin"))).getInt(0, -1));
    }

    [Fact]
    public async Task Mail_is_kept_and_the_seasons_port_takes_no_game_command()
    {
        const string Mail = "Schön#Level: 1;Golds: 2;Cashes: 3#pc; RAM:8#ann#na";
        using var mail = new Peer(Server.AddressOf(Service.Mail));
        Assert.Equal(HttpStatusCode.BadRequest, await mail.Post([]));
        Assert.Equal(HttpStatusCode.OK, await mail.Post(Encoding.UTF8.GetBytes(Mail)));
        // One row comes back as its bare text. Had the empty mail been stored as well,
        // group_concat would have added a comma.
        Assert.Equal(Mail, Sql("SELECT group_concat(body) FROM feedback"));

        // Nobody needs to log in to write, so neither one mail nor all together may fill the disk.
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, await mail.Post(new byte[10_000]));
        // The statement adds 1998 rows to the one mail already kept, which makes 1999. The next
        // mail is number 2000 and still fits; the one after it is refused.
        Sql(
            "WITH more(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM more WHERE n < 1998) "
                + "INSERT INTO feedback (received_at, body) SELECT n, 'more' FROM more"
        );
        Assert.Equal(HttpStatusCode.OK, await mail.Post("the last that fits"u8.ToArray()));
        Assert.Equal(HttpStatusCode.InsufficientStorage, await mail.Post("one too many"u8.ToArray()));

        using var seasons = new Peer(Server.AddressOf(Service.Seasons));
        // The game port answers command 100, so the refusal is due to the port and not to the
        // frame.
        Assert.Equal(HttpStatusCode.BadRequest, await seasons.Post(Frame(100)));
    }

    [Fact]
    public async Task A_database_of_a_newer_server_is_left_alone()
    {
        // The running server has to let go of the database before its version is changed. Both
        // marks are set to 999, so that they agree.
        Server.Dispose();
        Sql($"PRAGMA user_version = 999; PRAGMA application_id = {0x53460000 + 999}");
        using GameServer older = Start();
        Assert.False(await older.Ready);
        TestLog.ExpectError("schema version 999");
        using var client = new Peer(older.AddressOf(Service.Game));
        await Assert.ThrowsAsync<HttpRequestException>(() => client.Send(100));
    }

    /// <summary>
    /// Signs with the right key; the row that needs a wrong hash from the start calls
    /// CommandFrame.Write itself.
    /// </summary>
    private static byte[] Frame(int cmdId, params (int, object)[] entries) =>
        CommandFrame.Write(cmdId, Peer.Record(entries), HashKey);

    private async Task Refuses(string reason, byte[] body, int status)
    {
        // Without a stored profile the checks below could not tell a refused request from one that
        // overwrote or deleted it. The count shows that no second row came in.
        await Client.Send(104, (1, "ann"), (2, profile));
        Assert.Equal(status, (int)await Client.Post(body));
        Assert.Contains(reason, Log);
        Assert.Equal(profile, (await Client.Send(103, (1, "ann"))).getBinary(1));
        Assert.Equal(1L, Sql("SELECT count(*) FROM profiles"));
    }
}
