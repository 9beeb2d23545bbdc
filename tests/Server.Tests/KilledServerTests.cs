/*
 * Runs the server as a process of its own, lets eight clients save at once, kills it in the
 * middle, and then opens the same data folder with a server inside the test to see what survived.
 * SaveUntilKilled notes in the acknowledged array the last save of each player that was answered;
 * the test compares the stored records with it. The numbers run on through the rounds, so that a
 * later round writes over what the earlier kill left behind.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using SableFen.Protocol;

namespace SableFen.Server.Tests;

/// <summary>The stand-alone program, killed while clients save.</summary>
public sealed class KilledServerTests : IDisposable
{
    private const int Players = 8;

    private readonly string home = Directory.CreateTempSubdirectory("server").FullName;
    /// <summary>
    /// One slot per player, written only by that player's own task, so no lock is needed; zero
    /// means that nothing was answered yet.
    /// </summary>
    private readonly int[] acknowledged = new int[Players];

    public void Dispose() => Directory.Delete(home, recursive: true);

    [Fact]
    public async Task Every_acknowledged_save_is_there_afterwards_and_whole()
    {
        for (int round = 1; round <= 3; round++)
        {
            // It returns only after the process has exited, so the folder is free for the next
            // server. The first kill falls at save 40, the next one 40 saves after the last
            // answered.
            await SaveUntilKilled(killAt: acknowledged[0] + 40);

            using var server = new GameServer(new ServerSettings { DataFolder = home });
            using var client = new Peer(server.AddressOf(Service.Game));
            for (int player = 0; player < Players; player++)
            {
                byte[]? stored = (await client.Send(103, (1, $"p{player}"))).getBinary(1);
                int number = stored == null ? 0 : Peer.Decode(stored).getInt(9, -1);
                // A save may be stored while its answer is lost, so one more than acknowledged is
                // allowed: after 40 answers, 40 or 41. A lower number is a lost save.
                Assert.InRange(number, acknowledged[player], acknowledged[player] + 1);
                Assert.Equal(number == 0 ? null : Profile(player, number), stored);
            }
        }
    }

    private static byte[] Profile(int player, int number)
    {
        var filling = new byte[30_000];
        // The seed is unique, as player stays below 8: player 3 with number 5 gives 43. The same
        // bytes can thus be made again for the comparison.
        new Random((number * Players) + player).NextBytes(filling);
        return Peer.Record((9, number), (10, filling));
    }

    private async Task SaveUntilKilled(int killAt)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(GameServer).Assembly.Location, "--data", home, "--ports", "0,0,0"])
        {
            RedirectStandardOutput = true,
        };
        using Process server = Process.Start(start)!;
        try
        {
            string? greeting = await server.StandardOutput.ReadLineAsync().WaitAsync(TimeSpan.FromMinutes(2));
            using var client = new Peer(Regex.Match(greeting!, @"Game on (127\.0\.0\.1:\d+)").Groups[1].Value);
            await Task.WhenAll(
                Enumerable
                    .Range(0, Players)
                    .Select(async player =>
                    {
                        // Only a missing response ends a client quietly. An answer with an error
                        // status carries a StatusCode, passes the filter and fails the test.
                        try
                        {
                            for (int number = acknowledged[player] + 1; number < 100_000; number++)
                            {
                                await client.Send(VKCmd.VK_CMD_SAVE_USER_DATA, (1, $"p{player}"), (2, Profile(player, number)));
                                acknowledged[player] = number;
                                if (player == 0 && number == killAt)
                                {
                                    server.Kill();
                                }
                            }
                        }
                        catch (HttpRequestException gone) when (gone.StatusCode == null)
                        {
                            // The end that every client comes to.
                        }
                    })
            );
            // The clients would also stop if the server died by itself; this tells that from the
            // kill.
            Assert.True(acknowledged[0] >= killAt);
        }
        finally
        {
            // Needed when something failed before the kill above; without it the process would
            // outlive the test and hold the folder.
            server.Kill();
            await server.WaitForExitAsync();
        }
    }
}
