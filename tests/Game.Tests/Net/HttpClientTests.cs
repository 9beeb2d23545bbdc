/*
 * Drives the game's HTTP client and its web requests against a TestServer, with frames stepped by
 * hand. The constructor connects the server to the run before it adds the client, so each test
 * starts with a connected client and an empty reply list. A test then sets a fault or new network
 * settings, sends, steps the run and reads what Hear has collected. Nothing moves between steps,
 * so the tests can tell in which frame and at which game time an answer came.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Game.Tests.Net;

public sealed class HttpClientTests : IDisposable
{
    private readonly TestServer server = new();
    private readonly Run run = new();
    private readonly HttpClient client;
    private readonly List<(int Code, byte[]? Data, float At)> replies = [];

    public HttpClientTests()
    {
        server.Connect(run);
        client = new SceneObject("Client").Add<HttpClient>();
    }

    public void Dispose()
    {
        run.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// The empty list after one step and the single reply after two pin the answer to the following
    /// frame. The mail's callback is only checked at the end.
    /// </summary>
    [Fact]
    public void Commands_and_mail_are_answered_in_the_frame_after_their_own()
    {
        (int Code, string? Json) mail = default;
        client.PushCmd(VKCmd.VK_CMD_GET_SERVER_TIME, null, Hear);
        client.RequestSentEmail("Fine#Level: 1#pc#id#na", (code, json) => mail = (code, json?.ToJsonString()));
        run.Step();
        Assert.Empty(replies);
        run.Step();

        var reply = new FBDecode();
        Assert.True(reply.decode(Assert.Single(replies).Data));
        Assert.Equal((1, "2026/05/04 12:00:00"), (replies[0].Code, reply.getString(VKKeys.VK_RESP_KEY_STRING_RESULT, null)));
        Assert.Equal((1, "{}"), mail);
    }

    [Fact]
    public void Without_a_server_the_answer_comes_at_once_and_nothing_is_sent()
    {
        NetworkInfos.Use(new NetworkSettings());
        // No step has run yet, so the reply must come from inside the send itself, with game time
        // still 0.
        AskTime();
        Assert.Equal((901, null, 0f), Assert.Single(replies));
        using WebRequest status = WebRequest.Get(NetworkInfos.StatusUrl);
        run.Step();
        Assert.Equal("There is no network", status.Error);
    }

    [Fact]
    public void The_probe_posts_to_the_link_service_of_the_settings()
    {
        // The address points at the test server's own content host, which is why the probe shows
        // up in its log.
        string service = $"http://{NetworkInfos.ContentHost}shorten";
        NetworkInfos.Use(NetworkInfos.Settings with { LinkService = service, LinkServiceKey = "secret" });
        client.RequestGGAPI();
        run.StepFor(0.1f);
        Assert.Contains("POST /shorten", server.Log, StringComparison.Ordinal);
        Assert.DoesNotContain("secret", server.Log, StringComparison.Ordinal);
    }

    /// <summary>
    /// Code 902 comes without data. Code 1 only says that bytes arrived: the empty, cut and
    /// ResultTwo bodies keep it, so a caller still has to decode them.
    /// </summary>
    [Theory]
    [InlineData(Fault.ServerError, 902, null)]
    [InlineData(Fault.Missing, 902, null)]
    [InlineData(Fault.CutConnection, 902, null)]
    [InlineData(Fault.EmptyBody, 1, 0)]
    [InlineData(Fault.CutBody, 1, 11)]
    [InlineData(Fault.ResultTwo, 1, 3)]
    public void Only_a_whole_exchange_hands_over_bytes(Fault fault, int code, int? length)
    {
        server.Faults.Set(VKCmd.VK_CMD_GET_SERVER_TIME, fault);
        AskTime();
        run.StepFor(0.1f);
        Assert.Equal((code, length), (Assert.Single(replies).Code, replies[0].Data?.Length));
    }

    [Fact]
    public void The_time_out_counts_game_time_from_the_latest_send_and_drops_the_late_reply()
    {
        // Only the first request is delayed, so the second gets code 1. The 902 is due at 25,
        // which is 15 seconds after the second send at 10, and the 20 paused seconds do not count.
        // A late reply that was let through would make a third entry.
        server.Faults.Delay = TimeSpan.FromSeconds(60);
        server.Faults.Set(VKCmd.VK_CMD_GET_SERVER_TIME, Fault.Delay, times: 1);
        AskTime();
        run.StepFor(10f);
        AskTime();
        Clock.IsPaused = true;
        run.StepFor(20f);
        Clock.IsPaused = false;
        run.StepFor(40f);
        Assert.Equal([1, 902], replies.Select(reply => reply.Code));
        Assert.Equal(25f, replies[1].At, 0.1f);
    }

    [Fact]
    public void A_slow_download_shows_true_progress()
    {
        server.Faults.Set(BundleList.FileName, Fault.Slow);
        using WebRequest request = WebRequest.Get($"http://{NetworkInfos.CdnServer}{BuildInfo.BuildVersion}/BM.data");
        run.StepFor(1f);
        // Steps of zero length let the transfer go on without spending game time. The limit of 30
        // seconds is real time.
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    run.Step(0f);
                    return request.Progress > 0.3f;
                },
                TimeSpan.FromSeconds(30)
            )
        );
        Assert.InRange(request.Progress, 0.3f, 0.6f);
        Assert.Empty(request.Bytes);

        Assert.True(run.StepUntil(() => request.IsDone, 3f));
        Assert.Equal(1f, request.Progress);
        Assert.Contains(BundleList.Read(Bundle.Open(request.Bytes)).Bundles, bundle => bundle.name == "FirstBundle");
    }

    /// <summary>
    /// A host without a port gets 8001 for content, while "example.org:90" keeps its own. Only the
    /// live flavour has no suffix.
    /// </summary>
    [Theory]
    [InlineData("live", "example.org", "", "example.org:8001", "8003")]
    [InlineData("beta", "example.org:90", "-beta", "example.org:90", "8082")]
    [InlineData("uat", "[::1]", "-uat", "[::1]:8001", "8081")]
    [InlineData("alpha", "example.org", "-alpha", "example.org:8001", "8086")]
    public void Addresses_follow_the_game_server_and_the_flavour(
        string flavour,
        string host,
        string suffix,
        string content,
        string seasonPort
    )
    {
        NetworkInfos.Use(new NetworkSettings { Flavour = flavour, GameServer = host });
        Assert.Equal((suffix, $"{content}/SF/{flavour}/Android/"), (BuildInfo.IdSuffix, NetworkInfos.CdnServer));
        Assert.Equal(("8002", seasonPort), (NetworkInfos.SERVER_MAIL_PORT_FINAL, NetworkInfos.WorldQuestServerPort));
        Assert.Equal(host == "[::1]" ? Reachability.Always : Reachability.AskDevice, Web.Reachability);
        Assert.Equal("5.35.535039463", VersionInfo.VersionString);
    }

    private void AskTime() => client.SendCmd(VKCmd.VK_CMD_GET_SERVER_TIME, null, Hear);

    private void Hear(int code, byte[]? data) => replies.Add((code, data, Clock.Time));
}
