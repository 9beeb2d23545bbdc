/*
 * Starts a game server on a fresh temporary folder, times its start, then puts it under load over
 * HTTP and prints the rates. Run drives it all: Start yields the server and the address to call,
 * and Measure takes a function that builds a request frame for a client number and hands it to
 * Rate, which keeps many clients posting at once. The server is disposed before the folder is
 * deleted, because its data lies there.
 */
using System.Diagnostics;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Benchmarks;

/// <summary>
/// How long the server takes to start, and how much it answers on loopback with its database on disk.
/// Run with --server: the start can be measured only once in a process, while nothing is loaded or compiled yet.
/// </summary>
internal static class ServerLoad
{
    private const int Clients = 64;
    private const int ProfileBytes = 20_000;

    public static async Task Run()
    {
        string folder = Directory.CreateTempSubdirectory("server").FullName;
        var watch = Stopwatch.StartNew();
        using (GameServer server = Start(folder, out NetworkSettings network))
        {
            // Read before Ready is awaited, so the first figure covers only what Start does; the
            // second runs on from the same watch and includes it.
            long held = watch.ElapsedMilliseconds;
            await server.Ready;
            Console.WriteLine(
                $"Start: the ports are open after {held} ms (limit 50; the game opens its window meanwhile), the server answers after {watch.ElapsedMilliseconds} ms"
            );

            using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false })
            {
                BaseAddress = new Uri($"http://{network.GameServer}"),
            };
            await Measure("Profile saves (at least 1,000)", http, Save);
            await Measure("Server time (at least 5,000)", http, _ => CommandFrame.Write(VKCmd.VK_CMD_GET_SERVER_TIME, null));
            await Measure("Cloud summaries (at least 5,000)", http, client =>
                CommandFrame.Write(VKCmd.VK_CMD_ASK_USER_DATA_IS_VISIBLE, From(client).toByteArray())
            );
        }

        Directory.Delete(folder, recursive: true);
    }

    private static GameServer Start(string folder, out NetworkSettings network)
    {
        var server = new GameServer(new ServerSettings { DataFolder = folder, ServesMany = true });
        network = server.FillIn(NetworkSettings.FromEnvironment());
        return server;
    }

    private static FBEncode From(int client)
    {
        var request = new FBEncode();
        request.addString(VKKeys.VK_PROTOCOL_KEY_USER_ID, $"player{client}");
        return request;
    }

    /// <summary>Other bytes every time: SQLite does not write a page that has not changed.</summary>
    private static byte[] Save(int client)
    {
        // 200 entries of 20,000 / 200 = 100 bytes make up the profile, under the distinct keys 0,
        // 3, 6 up to 597.
        const int Entries = 200;
        var profile = new FBEncode(ProfileBytes * 2);
        var block = new byte[ProfileBytes / Entries];
        for (int i = 0; i < Entries; i++)
        {
            Random.Shared.NextBytes(block);
            profile.addBinary(i * 3, block);
        }

        FBEncode request = From(client);
        request.addBinary(VKKeys.VK_PROTOCOL_KEY_USER_BINARY_DATA, profile);
        return CommandFrame.Write(VKCmd.VK_CMD_SAVE_USER_DATA, request.toByteArray());
    }

    private static async Task Measure(string what, HttpClient http, Func<int, byte[]> frame)
    {
        // The result of this first second is dropped: it lets connections open and code compile
        // before the three seconds that count.
        await Rate(http, frame, seconds: 1);
        Console.WriteLine($"{what}: {await Rate(http, frame, seconds: 3):N0} a second from {Clients} clients");
    }

    private static async Task<double> Rate(HttpClient http, Func<int, byte[]> frame, int seconds)
    {
        var watch = Stopwatch.StartNew();
        int[] answered = await Task.WhenAll(
            Enumerable
                .Range(0, Clients)
                .Select(async client =>
                {
                    int count = 0;
                    // Each client waits for its reply before it sends again, so at most 64
                    // requests are under way. Building the frame falls within the measured time
                    // too.
                    for (; watch.Elapsed.TotalSeconds < seconds; count++)
                    {
                        using HttpResponseMessage reply = await http.PostAsync("", new ByteArrayContent(frame(client)));
                        // A refused request throws and ends the whole measurement, so failures
                        // cannot pass as answers.
                        reply.EnsureSuccessStatusCode();
                    }

                    return count;
                })
        );
        // Requests begun just before the limit still finish, so the sum is divided by the time
        // really taken, not by the seconds asked for.
        return answered.Sum() / watch.Elapsed.TotalSeconds;
    }
}
