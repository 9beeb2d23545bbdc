using System.Diagnostics;
using System.Net;

namespace SableFen.Server.Tests;

/// <summary>The stand-alone program, with a full disk behind its output.</summary>
public sealed class FullDiskTests : IDisposable
{
    private const string FullDisk = "/dev/full";

    private readonly string home = Directory.CreateTempSubdirectory("server").FullName;

    public void Dispose() => Directory.Delete(home, recursive: true);

    [Fact]
    public async Task A_server_that_cannot_log_serves_all_the_same()
    {
        if (!File.Exists(FullDisk))
        {
            return; // Only Linux has one.
        }

        // Its greeting is lost too, so it cannot choose one. Linux gives nobody a port below 32768 who asks for any.
        int port = Random.Shared.Next(20_000, 30_000);
        string program = $"exec dotnet '{typeof(GameServer).Assembly.Location}' --data '{home}' --ports {port},0,0";
        using Process server = Process.Start("/bin/sh", ["-c", $"{program} >{FullDisk} 2>&1"]);
        try
        {
            using var client = new HttpClient();
            HttpStatusCode? answer = null;
            for (int tries = 0; answer == null && tries < 600 && !server.HasExited; tries++)
            {
                try
                {
                    // Refused, with a line in the log.
                    answer = (await client.PostAsync($"http://127.0.0.1:{port}/nothing", null)).StatusCode;
                }
                catch (HttpRequestException)
                {
                    await Task.Delay(100);
                }
            }

            Assert.Equal((HttpStatusCode.NotFound, false), (answer, server.HasExited));
        }
        finally
        {
            server.Kill();
            await server.WaitForExitAsync();
        }
    }
}
