/*
 * Times score pushes against a server in this process, once with 1,000 and once with 100,000
 * accounts. For each size, Run starts the server on a new folder, asks it for the current season,
 * lets Populate fill the database directly, and sends pushes one after another. TimePush first
 * spends AP to get the private code that a push must carry, and times the push alone. Send throws
 * on any failed reply, so failures never pass for fast answers.
 */
using System.Diagnostics;
using Microsoft.Data.Sqlite;
using SableFen.Protocol;
using SableFen.Server;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Benchmarks;

/// <summary>How long a score push with its rank and both lists takes on loopback, with the database on disk. Run with --seasons.</summary>
internal static class SeasonLoad
{
    private const int WarmUp = 500,
        Pushes = 3000;

    public static async Task Run()
    {
        foreach (int accounts in (int[])[1_000, 100_000])
        {
            string folder = Directory.CreateTempSubdirectory("server").FullName;
            // The block ends before the folder is deleted, so the server is disposed while its
            // files still exist.
            using (var server = new GameServer(new ServerSettings { DataFolder = folder, ServesMany = true }))
            {
                await server.Ready;
                using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false })
                {
                    BaseAddress = new Uri($"http://{server.AddressOf(Service.Seasons)}"),
                };
                // The season's code comes from the server, because Populate must file the scores
                // under the season that the pushes will count for.
                FBDecode season = await Send(http, VKCmd.WO_CMD_GET_CONFIGS, new FBEncode());
                Populate(folder, season.getString(SF_RESP_EVENTINFO_CURRENT_CODE, "")!, accounts);
                List<double> times = [];
                for (int i = 0; i < WarmUp + Pushes; i++)
                {
                    // 7919 shares no factor with either number of accounts, so no account repeats
                    // before all had a turn: of 1,000, players 1, 920 and 839 come first.
                    times.Add(await TimePush(http, $"player{1 + (i * 7919 % accounts)}"));
                }

                // The first 500 times are dropped before sorting. Of the 3000 left, the median is
                // at index 1500 and the 99th percentile at 2970.
                double[] sorted = [.. times.Skip(WarmUp).Order()];
                Console.WriteLine(
                    $"{accounts:N0} accounts: median {sorted[Pushes / 2]:F2} ms, 99th percentile {sorted[Pushes * 99 / 100]:F2} ms (limit 10), slowest {sorted[^1]:F2} ms"
                );
            }

            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Most scores are low, as on a real board, which crowds the first buckets of the histogram.</summary>
    private static void Populate(string folder, string season, int accounts)
    {
        // Without pooling, disposing the connection really closes the file, which is deleted
        // later.
        using var connection = new SqliteConnection($"Data Source={Path.Combine(folder, "server.db")};Pooling=false");
        connection.Open();
        // The ids player1, player2 and so on must match those that Run asks for. A score is 100
        // plus a product of three numbers from 0 to 39, so it lies between 100 and 59,419, and the
        // row number makes each tiebreak unique.
        using var insert = new SqliteCommand(
            """
            WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < $accounts)
            INSERT INTO season_accounts (id, alias, country) SELECT 'player' || i, 'Warden ' || i, 'US' FROM n;
            INSERT INTO season_scores (account, season, score, tiebreak)
            SELECT id, $season, 100 + abs(random() % 40) * abs(random() % 40) * abs(random() % 40), row_number() OVER () FROM season_accounts;
            """,
            connection
        );
        insert.Parameters.AddWithValue("$accounts", accounts);
        insert.Parameters.AddWithValue("$season", season);
        insert.ExecuteNonQuery();
    }

    /// <summary>Milliseconds.</summary>
    private static async Task<double> TimePush(HttpClient http, string account)
    {
        var request = new FBEncode();
        request.addString(SF_CLIENT_KEY_USER_ID, account);
        request.addInt(SF_CLIENT_KEY_DELTA_AP, 1);
        FBDecode battle = await Send(http, VKCmd.WO_CMD_DECREASE_AP, request);
        // The same request is used again, so the push also carries the account and the AP from
        // before.
        request.addString(SF_CLIENT_PRIVATE_CODE, battle.getString(SF_RESP_PRIVATE_CODE, ""));
        request.addInt(SF_CLIENT_KEY_SCORE, 550);
        // The time covers framing the command, the round trip and decoding the reply.
        long start = Stopwatch.GetTimestamp();
        await Send(http, VKCmd.WO_CMD_PUSH_SCORE, request);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// A reply without a success field reads as -1 and counts as failed.
    /// </summary>
    private static async Task<FBDecode> Send(HttpClient http, int command, FBEncode request)
    {
        using HttpResponseMessage answer = await http.PostAsync(
            "",
            new ByteArrayContent(CommandFrame.Write(command, request.toByteArray()))
        );
        var reply = new FBDecode();
        return reply.decode(await answer.Content.ReadAsByteArrayAsync()) && reply.getInt(SF_RESP_SUCCESS, -1) == 1
            ? reply
            : throw new InvalidOperationException($"Command {command} failed.");
    }
}
