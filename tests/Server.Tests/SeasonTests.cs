/*
 * Plays the seasons service as a game would: an account joins, pays energy for a battle, gets a
 * code and trades that code for a score on the leaderboard. Join, Spend, Battle and Push each do
 * one of these steps through the seasons client, and FailOf and Rows turn replies into values that
 * can be compared. Time moves only when a test advances the inherited clock; what no command can
 * bring about is written into the database with Sql.
 */
using SableFen.Protocol;
using static SableFen.Protocol.VKCmd;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Server.Tests;

public sealed class SeasonTests : ServerTest, IAsyncLifetime
{
    private Peer seasons = null!;

    /// <summary>
    /// The server is running already, but the file is there before the first request to the
    /// seasons. The clock starts at 20:00 UTC on the 4th of May: exactly two World Ops seasons
    /// before "begins", hence season -2 with its 24 hours still whole, and halfway through PvP
    /// season 0.
    /// </summary>
    public Task InitializeAsync()
    {
        Write(
            "Server/seasons.json",
            """
            { "oldestBuild": 7, "worldOps": { "begins": "2026-05-06T20:00:00Z", "hours": 24, "ids": [1, 2],
              "maxEnergy": 5, "secondsPerPoint": 900, "goldPerPoint": 10, "highestScore": 1000 },
              "pvp": { "begins": "2026-05-03T20:00:00Z", "hours": 48, "ids": [4],
              "maxEnergy": 3, "secondsPerPoint": 900, "goldPerPoint": 10, "highestScore": 1000 } }
            """
        );
        seasons = new Peer(Server.AddressOf(Service.Seasons), HashKey);
        return Task.CompletedTask;
    }

    public Task DisposeAsync()
    {
        seasons.Dispose();
        return Task.CompletedTask;
    }

    /// <summary>
    /// A code holds the season's number and its id, and the ids take turns, below zero too: -2
    /// gives id 1, -1 gives id 2, and 1000 gives id 1 again. With 2,000 ms left the old season is
    /// still named; with 500 ms left the next one is, and its time covers both: 500 + 86,400,000.
    /// </summary>
    [Theory]
    [InlineData(0, "WO_-2_1", 86_400_000)]
    [InlineData(86_398_000, "WO_-2_1", 2_000)]
    [InlineData(86_399_500, "WO_-1_2", 86_400_500)]
    [InlineData(1002 * 86_400_000L, "WO_1000_1", 86_400_000)]
    public async Task Seasons_follow_each_other_from_any_date(long later, string code, long left)
    {
        Clock.Advance(TimeSpan.FromMilliseconds(later));
        FBDecode reply = await seasons.Send(WO_CMD_GET_CONFIGS);
        Assert.Equal(
            (code, left),
            (reply.getString(SF_RESP_EVENTINFO_CURRENT_CODE, ""), reply.getLong(SF_RESP_EVENTINFO_TIME_REMAIN))
        );
    }

    [Fact]
    public async Task The_last_point_is_spent_once_and_energy_comes_back_by_whole_periods()
    {
        string id = await Join("Ann");
        // These seconds pass at full energy and must not count towards the next point; otherwise
        // the 899 seconds below would already bring one.
        Clock.Advance(TimeSpan.FromSeconds(500));
        await Spend(id, 4);
        // Four of five points are gone, so eight requests at once compete for the last one, and a
        // single reply may carry a battle code.
        FBDecode[] rivals = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Spend(id, 1)));
        Assert.Single(rivals, reply => reply.containsKey(SF_RESP_PRIVATE_CODE));
        // A negative cost would add energy, and a negative refill would take it.
        Assert.Equal(102, FailOf(await Spend(id, -3)));
        Assert.Equal(102, FailOf(await seasons.Send(WO_CMD_INCREASE_AP, (0, id), (SF_CLIENT_KEY_REFILL_AP_AMOUNT, -1))));
        // One point comes per 900 seconds, and the rest of a period is carried over: 899 s give 0,
        // 1,899 s give 2, and 2,700 s give exactly 3. If asking reset the period, the third step
        // would still show 2. The last step stops at the maximum of 5.
        foreach ((int seconds, int points) in new[] { (899, 0), (1000, 2), (801, 3), (90_000, 5) })
        {
            Clock.Advance(TimeSpan.FromSeconds(seconds));
            Assert.Equal(points, (await seasons.Send(WO_CMD_ASKING_CURRENT_AP, (0, id))).getInt(SF_RESP_CURRENT_AP, -1));
        }
    }

    [Fact]
    public async Task Energy_spent_while_the_clock_was_ahead_comes_back_from_now_on()
    {
        string id = await Join("Ann");
        await Spend(id, 5);
        // Puts the start of the refill a day, in milliseconds, into the future. Counted from
        // there, no point would come back until the clock had caught up.
        Sql("UPDATE season_energy SET checkpoint = checkpoint + 86400000");
        foreach (int points in new[] { 0, 1, 2 })
        {
            // The first question has to move the refill time back to the present. Each later one
            // comes after exactly one period, so the time of the last refill equals the server's
            // time in every round.
            FBDecode energy = await seasons.Send(WO_CMD_ASKING_CURRENT_AP, (0, id));
            Assert.Equal(
                (points, energy.getLong(SF_RESP_SYSTEM_TIMER)),
                (energy.getInt(SF_RESP_CURRENT_AP, -1), energy.getLong(SF_RESP_LASTIME_REFILL))
            );
            Clock.Advance(TimeSpan.FromSeconds(900));
        }
    }

    [Theory]
    [InlineData("G0123456789ABCDEF01234567", false, false)]
    [InlineData("G0123456789ABCDEF01234567", true, true)]
    [InlineData("0123456789ABCDEF0123456789ABCDEF", false, true)]
    public async Task Only_an_account_s_owner_knows_its_id(string login, bool exists, bool isKept)
    {
        // Written directly, because a login with such an id does not create an account under it,
        // as the first row shows.
        if (exists)
        {
            Sql($"INSERT INTO season_accounts (id, alias, country) VALUES ('{login}', 'Ann', 'VN')");
        }

        FBDecode reply = await seasons.Send(WO_CMD_LOGIN, (0, login), (SF_CLIENT_KEY_ALIASNAME, "Bob"));
        string id = reply.getString(SF_RESP_GENID, login)!;
        // An unknown id beginning with G is replaced by a new one; a known one is kept, and so is
        // an unknown one of 32 hex digits.
        Assert.Equal(isKept, id == login);
        Assert.Matches("^[0-9A-F]{32}$|^G", id);
        // An existing account keeps its alias, whatever the login says.
        Assert.Equal(exists ? "Ann" : "Bob", reply.getString(SF_RESP_ALIASNAME, ""));
        Assert.Equal(1, (await Spend(id, 1)).getInt(SF_RESP_INT_RESULT, -1));
        // The login has either found the account or made one, never both.
        Assert.Equal(1L, Sql("SELECT count(*) FROM season_accounts"));
    }

    [Fact]
    public async Task A_battle_code_counts_once_and_only_for_its_account()
    {
        string ann = await Join("Ann"),
            bob = await Join("Bob"),
            code = await Battle(ann);
        // In turn: another account's code, a code that was never given out, a negative score, and
        // one above the highest of 1000.
        foreach (
            (string id, string battle, int score) in new[]
            {
                (bob, code, 9),
                (ann, "made up", 9),
                (ann, code, -9),
                (ann, code, 1001),
            }
        )
        {
            Assert.Equal(102, FailOf(await Push(id, battle, score)));
        }

        // The refusals must not have used up the code, so the honest score still counts, and
        // counts once. The second battle is added to it: 70 + 5 = 75.
        Assert.Equal(70, (await Push(ann, code, 70)).getInt(SF_RESP_CURRENT_SCORE, -1));
        Assert.Equal(102, FailOf(await Push(ann, code, 70)));
        FBDecode board = await Push(ann, await Battle(ann), 5);
        Assert.Equal(["Ann_VN 75"], Rows(board, SF_RESP_LEADERBOARD_TOP10));
    }

    /// <summary>The answers are lost, and the game asks again: at once, later, and in the next season.</summary>
    [Fact]
    public async Task A_battle_under_a_code_of_the_game_s_own_is_paid_once()
    {
        string ann = await Join("Ann"),
            bob = await Join("Bob"),
            code = new('7', 32);
        // Each request asks for all five points under the same code. One of them pays and the
        // others must get the same answer, not a refusal for want of energy.
        FBDecode[] answers = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Spend(ann, 5, code)));
        // A day opens the next season and fills the energy up again. A repeated request that was
        // charged now would empty it, and the check for 3 points below would fail.
        Clock.Advance(TimeSpan.FromDays(1));
        foreach (FBDecode answer in answers.Append(await Spend(ann, 5, code)))
        {
            Assert.Equal((1, code), (answer.getInt(SF_RESP_INT_RESULT, -1), answer.getString(SF_RESP_PRIVATE_CODE, "")));
        }

        // No answer may show energy left over, including those that did not pay themselves.
        Assert.Equal(0, answers.Max(answer => answer.getInt(SF_RESP_CURRENT_AP, -1)));
        Assert.Equal(70, (await Push(ann, code, 70)).getInt(SF_RESP_CURRENT_SCORE, -1));
        Assert.Equal(102, FailOf(await Push(ann, code, 70)));

        // Fought, or asked for by another profile on the same device, it is a new one.
        Assert.Equal(3, (await Spend(ann, 2, code)).getInt(SF_RESP_CURRENT_AP, -1));
        // Bob's energy is full, so 5 - 2 = 3 shows that he paid: a code is remembered per account.
        Assert.Equal(3, (await Spend(bob, 2, code)).getInt(SF_RESP_CURRENT_AP, -1));
    }

    [Fact]
    public async Task Ranks_agree_with_the_lists_and_outlast_their_season()
    {
        List<(string Id, string Row, int Score)> players = [];
        for (int i = 0; i < 24; i++)
        {
            string id = await Join($"P{i}");
            // Gives nine different scores from 20 to 260 for 24 players, so ties are certain:
            // players 1 and 10 both have 7 and get 230. It is pushed in two parts, to have the
            // ranks rest on sums.
            int score = 20 + (i * 7 % 9 * 30);
            await Push(id, await Battle(id), 10);
            await Push(id, await Battle(id), score - 10);
            players.Add((id, $"P{i}_VN {score}", score));
        }

        await seasons.Send(WO_CMD_DELETE_ACCOUNT, (0, players[5].Id));
        players.RemoveAt(5);
        // The sort is stable, so players with equal scores stay in the order in which they joined,
        // and the server has to break ties the same way.
        players = [.. players.OrderByDescending(player => player.Score)];
        string[] rows = [.. players.Select(player => player.Row)];
        foreach ((int rank, (string id, _, _)) in players.Index())
        {
            // Ranks count from zero, and the deleted player leaves no gap: 23 players, ranks 0 to
            // 22.
            FBDecode board = await seasons.Send(WO_CMD_GET_LEADERBOARD, (0, id));
            Assert.Equal((rank, 23), (board.getLong(SF_RESP_CURRENT_RANK), board.getLong(SF_RESP_LEADERBOARD_TOTALUSER)));
            Assert.Equal(rows[..10], Rows(board, SF_RESP_LEADERBOARD_TOP10));
            // Someone in the top ten gets no group of their own. The others see two places up and
            // two down, without repeating the top ten or running past the end: rank 10 sees 10 to
            // 12, rank 15 sees 13 to 17, rank 22 sees 20 to 22.
            Assert.Equal(
                rank < 10 ? [] : rows[Math.Max(10, rank - 2)..Math.Min(23, rank + 3)],
                Rows(board, SF_RESP_LEADERBOARD_MYGROUP)
            );
        }

        // The season ends during a battle: its score opens the new one, and the old ranks stand.
        string last = players[^1].Id,
            late = await Battle(last);
        Clock.Advance(TimeSpan.FromDays(1));
        // 900 and not 920: the 20 points of the old season are not carried over, though the battle
        // was paid for in it.
        Assert.Equal(900, (await Push(last, late, 900)).getInt(SF_RESP_CURRENT_SCORE, -1));
        // The late score must not lift the player in the past season, where rank 22 is still the
        // last. Without an account the rank is -1.
        foreach ((string id, long rank) in new[] { (last, 22L), ("", -1L) })
        {
            FBDecode past = await seasons.Send(
                WO_CMD_GET_CUSTOM_EVENT_GLOBAL_RANK,
                (0, id),
                (SF_CLIENT_KEY_CUSTOM_EVENT_CODE, "WO_-2_1")
            );
            Assert.Equal(rank, past.getLong(SF_RESP_CURRENT_RANK));
        }
    }

    [Theory]
    [InlineData("P90:5", "1:3", "7;2;P90:5;P90:5;1:3;1:3;1:3;1:3;1:3;1:3")]
    [InlineData("", "1:3", "")]
    [InlineData("P90:5", "1:3;9:9", "")]
    public async Task A_PvP_score_carries_a_loadout_and_leaves_World_Ops_alone(string gun, string gear, string loadout)
    {
        // Spends all three points of the PvP energy, which is kept apart from that of World Ops.
        string id = await Join("Ann"),
            code =
                (await seasons.Send(PVP_CMD_DECREASE_AP, (0, id), (SF_CLIENT_KEY_DELTA_AP, 3))).getString(
                    SF_RESP_PRIVATE_CODE,
                    ""
                )!;
        // A code paid for in PvP is refused by World Ops, and is still good for the PvP push that
        // follows.
        Assert.Equal(102, FailOf(await Push(id, code, 70)));
        // The loadout joins aid kits, grenades, two guns and six pieces of gear with semicolons.
        // An empty gun, or gear with a semicolon inside, would shift the fields, so the whole
        // loadout is dropped while the score counts all the same.
        FBDecode reply = await seasons.Send(
            PVP_CMD_PUSH_SCORE,
            [
                (0, id),
                (SF_CLIENT_PRIVATE_CODE, code),
                (SF_CLIENT_KEY_SCORE, 70),
                (SF_CLIENT_NUM_AIDKIT, 7),
                (SF_CLIENT_NUM_GRENADE, 2),
                (SF_CLIENT_RAWDATA_GUN01, gun),
                (SF_CLIENT_RAWDATA_GUN02, gun),
                .. Enumerable.Range(SF_CLIENT_RAWDATA_GEAR_HEAD, 6).Select(key => (key, (object)gear)),
            ]
        );
        Assert.Equal(["Ann_VN 70"], Rows(reply, SF_RESP_LEADERBOARD_TOP10));
        Assert.Equal(
            loadout,
            Peer.Decode(reply.getBinary(SF_RESP_LEADERBOARD_TOP10)!).getString(SF_RESP_LEADERBOARD_DETAIL_PVP, "")
        );
        // World Ops still shows no score and its full five points; a missing value would show as
        // -1.
        Assert.Equal(
            (0, "PVP_0_4", 5),
            (
                (await seasons.Send(WO_CMD_GET_LEADERBOARD, (0, id))).getInt(SF_RESP_CURRENT_SCORE, -1),
                (await seasons.Send(WO_CMD_GET_CONFIGS)).getString(SF_RESP_EVENT_PVP_CURRENT_CODE, ""),
                (await seasons.Send(WO_CMD_ASKING_CURRENT_AP, (0, id))).getInt(SF_RESP_CURRENT_AP, -1)
            )
        );
    }

    /// <summary>
    /// Spaces at the ends, control characters and the invisible U+202E, which reverses the
    /// direction of text, are removed. Overlong names are cut, and a name of which nothing is left
    /// becomes "Warden".
    /// </summary>
    [Theory]
    [InlineData(" Ann_Lee;|\t\n", 1, "Ann_Lee;|")]
    [InlineData("a\u202E\r\nb", 1, "ab")]
    [InlineData("x", 50_000, "xxxxxxxxxxxxxxxxxxxx")]
    [InlineData("\n", 1, "Warden")]
    public async Task An_alias_is_one_short_line(string typed, int times, string stored)
    {
        string id = await Join(string.Concat(Enumerable.Repeat(typed, times)));
        Assert.Equal([$"{stored}_VN 1"], Rows(await Push(id, await Battle(id), 1), SF_RESP_LEADERBOARD_TOP10));
    }

    [Fact]
    public async Task Old_builds_and_banned_accounts_are_told_why()
    {
        // Build 6 is just below the oldestBuild of 7.
        Assert.Equal(101, FailOf(await seasons.Send(WO_CMD_LOGIN, (SF_CLIENT_VERSION_CODE, "6"))));
        string id = await Join("Ann");
        // The ban is stored as a moment in milliseconds but reported in seconds left. Once the
        // full 120 seconds are over, it no longer holds.
        Sql($"UPDATE season_accounts SET banned_until = {Clock.GetUtcNow().AddSeconds(120).ToUnixTimeMilliseconds()}");
        FBDecode refusal = await Spend(id, 1);
        Assert.Equal((100, 120), (FailOf(refusal), refusal.getLong(SF_RESP_TIME_BAN_NICK)));
        Clock.Advance(TimeSpan.FromSeconds(120));
        Assert.Equal(0, FailOf(await Spend(id, 1)));
    }

    /// <summary>
    /// Gives 0 for a success and otherwise the server's reason; -1 means that the reply carried
    /// neither.
    /// </summary>
    private static int FailOf(FBDecode reply) =>
        reply.getInt(SF_RESP_SUCCESS, -1) == 1 ? 0 : reply.getInt(SF_RESP_INT_RESULT, -1);

    /// <summary>
    /// The blob has the number of rows under key 0, names from key 10 and scores from 510, so the
    /// third row is 12 and 512. A missing list reads as an empty one.
    /// </summary>
    private static string[] Rows(FBDecode reply, int key) =>
        reply.getBinary(key) is { } bytes && Peer.Decode(bytes) is var blob
            ? [.. Enumerable.Range(0, blob.getInt(0, 0)).Select(i => $"{blob.getString(10 + i, "")} {blob.getInt(510 + i, -1)}")]
            : [];

    /// <summary>
    /// Without an id in the login the server makes one up. The underscore in the country has to
    /// vanish: the rows show it as "Ann_VN".
    /// </summary>
    private async Task<string> Join(string alias) =>
        (await seasons.Send(WO_CMD_LOGIN, (SF_CLIENT_KEY_ALIASNAME, alias), (SF_CLIENT_KEY_COUNTRY, "V_N"))).getString(
            SF_RESP_GENID,
            ""
        )!;

    /// <summary>
    /// With an empty code the server chooses one itself; a given code marks a repeated request.
    /// </summary>
    private Task<FBDecode> Spend(string id, int cost, string code = "") =>
        seasons.Send(WO_CMD_DECREASE_AP, (0, id), (SF_CLIENT_KEY_DELTA_AP, cost), (SF_CLIENT_PRIVATE_CODE, code));

    /// <summary>
    /// If the energy does not suffice, this gives an empty string and no error, so a test can fight
    /// five such battles at most before it advances the clock.
    /// </summary>
    private async Task<string> Battle(string id) => (await Spend(id, 1)).getString(SF_RESP_PRIVATE_CODE, "")!;

    private Task<FBDecode> Push(string id, string code, int score) =>
        seasons.Send(WO_CMD_PUSH_SCORE, (0, id), (SF_CLIENT_PRIVATE_CODE, code), (SF_CLIENT_KEY_SCORE, score));
}
