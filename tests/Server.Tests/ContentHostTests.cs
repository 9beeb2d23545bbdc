/*
 * Checks how the server builds bundles from definition files and serves them, along with pictures,
 * a status file and a time reply. The constructor writes three definitions, and List fetches
 * BM.data and reads the bundle list from it. The tests then fetch the files by name and open them
 * with the checksum from that list, so list and content have to agree. Server.Faults makes chosen
 * requests go wrong and counts them.
 */
using System.Net;
using System.Text;
using SableFen.Protocol;

namespace SableFen.Server.Tests;

public sealed class ContentHostTests : ServerTest
{
    /// <summary>
    /// The test framework makes a new instance for each test, so edits made by one do not reach the
    /// next. Dock has Base as its parent, and gameConst_v2 is kept out of the list.
    /// </summary>
    public ContentHostTests()
    {
        Write("Config/Guns.txt", "id\n1");
        Write("Server/Bundles/Base.json", """{ "version": 1, "files": ["Config/Guns.txt"] }""");
        Write(
            "Server/Bundles/Dock.json",
            """{ "version": 4, "parent": "Base", "priority": 2, "scenes": ["Dock=Harbour"], "templates": ["Prefab/Zombie/Troll"] }"""
        );
        Write("Server/Bundles/gameConst_v2.json", """{ "version": 1, "listed": false }""");
    }

    [Fact]
    public async Task The_list_describes_the_very_files_that_are_served()
    {
        BundleList list = await List();
        // Two of the three definitions appear, as gameConst_v2 is not listed. Base shows the
        // defaults, no parent and priority 0; Dock counts as a scene bundle because it names a
        // scene.
        Assert.Equal(
            [("Base", "", 0, false), ("Dock", "Base", 2, true)],
            list.Bundles.Select(b => (b.name, b.parent, b.priority, b.sceneBundle))
        );
        Assert.Equal(("vkobj", true, true), (list.Configer.bundleSuffix, list.Configer.useCache, list.Configer.useCRC));

        byte[] file = await Client.Get("Dock.vkobj");
        Assert.Equal((4, file.Length), (list.BuildStates[1].version, list.BuildStates[1].size));
        // The template takes its name from the end of its path, while "Dock=Harbour" gives the
        // scene's name first and its path second. Opening with the listed checksum ties the list
        // to these bytes.
        Assert.Equal(
            [
                new("Troll", BundleAssetKind.Template, "Prefab/Zombie/Troll"),
                new BundleAsset("Dock", BundleAssetKind.Scene, "Harbour"),
            ],
            Bundle.Open(file, list.BuildStates[1].crc).Assets
        );
    }

    [Fact]
    public async Task An_operators_edits_are_served_at_once_and_a_bad_one_costs_only_its_bundle()
    {
        uint before = (await List()).BuildStates[0].crc;
        Write("Config/Guns.txt", "id\n2");
        Write("Server/Bundles/Base.json", """{ "version": 2, "files": ["Config/Guns.txt"] }""");
        Write("Server/Bundles/gameConst_v2/ConfigAP.txt", "changed");
        // This path leads out of the folder, so Dock drops out of the list; Base, edited at the
        // same time, must remain as the only entry.
        Write("Server/Bundles/Dock.json", """{ "version": 5, "files": ["../server.db"] }""");

        BundleBuildState state = Assert.Single((await List()).BuildStates);
        Assert.True(state.version == 2 && state.crc != before);
        Assert.Equal("id\n2", Bundle.Open(await Client.Get("Base.vkobj"), state.crc).Text("Guns"));
        // A bundle that is not listed can still be fetched by name, and its content comes from the
        // folder named after it.
        Assert.Equal("changed", Bundle.Open(await Client.Get("gameConst_v2.vkobj?t=1")).Text("ConfigAP"));
        TestLog.ExpectError("left the bundle Dock out of the list: ../server.db");
    }

    /// <summary>
    /// For status 200 the last value is looked for in the reply, otherwise in the log. The last
    /// three rows try to climb out with plain dots, encoded dots and slashes, and encoded
    /// backslashes.
    /// </summary>
    [Theory]
    [InlineData("/vkstatus.vkobj?t=1", 200, "alive")]
    [InlineData("/SF/live/Android//sale.png", 200, "picture")]
    [InlineData("/v2/get-time-zone?key=K&format=json", 200, "\"formatted\":\"2026-05-05 03:00:00\"")]
    [InlineData("/Nothing.vkobj", 404, "no such file")]
    [InlineData("/Config/Guns.txt", 404, "no such file")]
    [InlineData("/a/../../server.db", 400, "leaves its folder")]
    [InlineData("/%2e%2e%2f%2e%2e%2fBundles%2fBase.json", 400, "leaves its folder")]
    [InlineData("/..%5c..%5cserver.db", 400, "leaves its folder")]
    public async Task Only_what_is_offered_can_be_fetched(string target, int status, string replyOrLog)
    {
        Write("Server/Pictures/sale.png", "picture");
        // Uri would normally resolve the dots before sending. With that turned off, the target
        // reaches the server just as the row spells it.
        var address = new Uri(
            $"http://{Server.AddressOf(Service.Game)}{target}",
            new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true }
        );
        using HttpResponseMessage reply = await Client.Http.GetAsync(address);
        Assert.Equal(status, (int)reply.StatusCode);
        Assert.Contains(replyOrLog, status == 200 ? await reply.Content.ReadAsStringAsync() : Log);
    }

    [Fact]
    public async Task A_fault_hits_its_own_target_as_often_as_it_was_set()
    {
        uint crc = (await List()).BuildStates[0].crc;
        // The fault is set for one request. Fetching Dock does not use it up; the first fetch of
        // Base does, and the second succeeds.
        Server.Faults.Set("Base.vkobj", Fault.Missing, times: 1);
        await Client.Get("Dock.vkobj");
        Assert.Equal(
            HttpStatusCode.NotFound,
            (await Assert.ThrowsAsync<HttpRequestException>(() => Client.Get("Base.vkobj"))).StatusCode
        );
        Bundle.Open(await Client.Get("Base.vkobj"), crc);
        // The request that failed is counted as well.
        Assert.Equal(2, Server.Faults.Requests("Base.vkobj"));

        Server.Faults.Set(Faults.Everything, Fault.Corrupt);
        byte[] corrupt = await Client.Get("Base.vkobj");
        // The checksum was taken before the fault was set, so it belongs to the undamaged file.
        Assert.Contains("checksum", Assert.Throws<InvalidDataException>(() => Bundle.Open(corrupt, crc)).Message);

        Server.Faults.Set("vkstatus.vkobj", Fault.NotAlive);
        Assert.DoesNotContain("alive", Encoding.UTF8.GetString(await Client.Get("vkstatus.vkobj")));
        Server.Faults.Set("vkstatus.vkobj", Fault.SignInPage);
        string status = $"{Client.Http.BaseAddress}vkstatus.vkobj";
        // The sign-in page is recognised by the address it repeats, the one that was asked for.
        Assert.Contains(status, await Client.Http.GetStringAsync(status));
    }

    [Fact]
    public async Task The_files_that_come_with_the_game_are_sound()
    {
        var log = new StringWriter();
        // No data folder is given, so this server runs on the files that come with it, not on
        // those the constructor wrote.
        var settings = new ServerSettings { Log = log };
        using var server = new GameServer(settings);
        using var client = new Peer(server.AddressOf(Service.Game));
        // These two commands depend on the start-up and gift code files. A complaint about either
        // would go to the log, which must be empty at the end.
        await client.Send(101, (7, 1));
        await client.Send(108, (3, "x"));
        Bundle.Open(await client.Get("gameConst_v2.vkobj"));
        BundleList list = BundleList.Read(Bundle.Open(await client.Get("BM.data")));
        Assert.NotEmpty(list.BuildStates);
        foreach (BundleBuildState state in list.BuildStates)
        {
            Bundle.Open(await client.Get(state.bundleName + Bundle.Extension), state.crc);
        }

        Assert.Equal("", log.ToString());
    }

    private async Task<BundleList> List() => BundleList.Read(Bundle.Open(await Client.Get("BM.data")));
}
