/*
 * Tests what the game's loaders return before and after a bundle has come from the test server. A
 * test publishes its bundles with Define, starts the game, asks a loader, lets time pass or
 * fetches, and asks again. In a definition, an entry such as "Flag=path" offers existing content
 * under a new name. The last tests cover pictures fetched by web address and the pack controller,
 * which work without bundles.
 */
using System.Numerics;
using SableFen.Art.Sound;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Net;
using SableFen.Game.Zombies;
using SableFen.Server;

namespace SableFen.Game.Tests.Net;

/// <summary>Loaders take from bundles first, and what a bundle names is withheld until it has arrived.</summary>
public sealed class BundleLoaderTests : DownloadingGame
{
    /// <summary>
    /// A template that exists in the game, so the event bundles below can borrow it as their
    /// content.
    /// </summary>
    private const string Rifle = GunLoader.ModelFolder + "AK47";

    /// <summary>
    /// Codes that requests hand back, in order. xUnit makes a new instance for each test, so the
    /// list begins empty.
    /// </summary>
    private readonly List<int> codes = [];

    [Fact]
    public void A_gun_that_a_bundle_names_is_withheld_until_a_gun_list_has_fetched_it()
    {
        Define("GunAnimData_AK47", new { version = 1, templates = (string[])[Rifle] });
        Define("AK47", new { version = 1, art = (string[])["Guns/AK47/Images/AK47"] });
        Start();
        Assert.Null(BundleUtil.LoadGunObject("AK47", "AK47"));
        // No bundle names the MP5, so it loads without a download.
        Assert.NotNull(BundleUtil.LoadGunObject("MP5", "MP5"));

        Assert.Equal(DOWNLOAD_STATE.SUCCESS, FetchGuns(1, 10));
        Assert.Equal(Rifle, BundleUtil.LoadGunObject("AK47", "AK47"));
        Assert.NotNull(BundleUtil.gunImageCache["AK47"]);
        Assert.NotNull(new GunLoader(10, false, 0).gunModel);
        // One gun that cannot be fetched fails the whole list, though gun 1 has just succeeded;
        // the empty list below succeeds.
        Assert.Equal(DOWNLOAD_STATE.FAIL, FetchGuns(1, 999));
        Assert.Equal(DOWNLOAD_STATE.SUCCESS, FetchGuns());
    }

    [Fact]
    public void A_gun_picture_is_packed_held_or_set_when_it_arrives()
    {
        // The game asks for "Mc Milan CS5", but the bundle and its entry are named without the
        // spaces.
        Define("McMilanCS5", new { version = 1, art = (string[])["McMilanCS5=Guns/Mc Milan CS5/Images/Mc Milan CS5"] });
        Start();
        Picture picture = new SceneObject("Card").Add<Picture>();
        var size = new Vector2(90.7f, 40f);
        BundleUtil.LoadGunPic(picture, null, "MP5", size);
        Assert.Equal(new Vector2(picture.Texture!.Width, picture.Texture.Height), picture.Size);
        // The first call gave the picture its texture's own size. The second, for the same gun,
        // applies the wanted size with the fraction cut off: 90.7 becomes 90.
        BundleUtil.LoadGunPic(picture, null, "MP5", size);
        Assert.Equal(new Vector2(90f, 40f), picture.Size);

        BundleUtil.LoadGunPic(picture, null, "Mc Milan CS5", size);
        // The MP5 must not stay visible while the other gun's picture is on its way.
        Assert.Null(picture.Texture);
        Until(() => picture.Texture != null);
        BundleUtil.LoadGunPic(picture, null, "No such gun", size);
        Assert.False(picture.Object.Active);
    }

    [Fact]
    public void A_kind_from_a_pack_needs_the_pack_in_this_run()
    {
        ZombieKind troll = ZombieKinds.Of(ZombieModel.Troll)!;
        string body = ZombieKinds.Of(ZombieModel.Homeless)!.Path;
        // The pack's template bears the file name of the troll's path, but its content is the body
        // of the Homeless kind.
        Define(troll.Bundle, new { version = 2, templates = (string[])[$"{Path.GetFileName(troll.Path)}={body}"] });
        // Reads Game at each call, so it works in the second run too.
        SceneObject? Spawn() => Game.zombilePool.SpawnZombieType(ZombieModel.Troll, 0, Vector3.Zero, needInit: false, 1f);
        Start();
        GoToMap();
        Fetch(troll.Bundle + ".vkobj");
        Assert.NotNull(Spawn());

        // A new run without Fetch: the pack that came in the run before does not count, and the
        // spawn gives null and a logged error.
        Start();
        TestLog.ExpectError("no body of the kind Troll");
        Assert.Null(Spawn());
    }

    [Fact]
    public void Sounds_and_effects_come_from_their_bundles()
    {
        string sound = SoundLibrary.Paths.First();
        Define("SoundBundle", new { version = 2, art = (string[])[$"Sound/New={sound}"] });
        Define(
            "EventBundles",
            new { version = 1, templates = (string[])[$"Lantern={Rifle}", $"Flag={Rifle}", "Lost=No/Such/Template"] }
        );
        Define("EventMultiBundles", new { version = 1, templates = (string[])[$"Lantern={GunLoader.ModelFolder}MP5"] });
        Start();
        // The test asks for no download here: the sound is there once Start has returned, while
        // the event objects still wait for theirs.
        Assert.Same(SoundLibrary.Find(sound), BundleUtil.LoadSound("Sound/New"));
        Assert.Null(BundleUtil.LoadGameObject("DataEvents/Flag"));

        Game.DownloadEventInWorldMap();
        Game.DownloadMonkeyEventInWorldMap();
        Pass(1f);
        Assert.Equal(Rifle, BundleUtil.LoadGameObject("DataEvents/Flag"));
        // Both event bundles name Lantern, the first with the rifle and the second with the MP5;
        // the MP5 wins.
        Assert.Equal(GunLoader.ModelFolder + "MP5", BundleUtil.LoadGameObject("DataEvents/Lantern"));
        // The bundle has arrived, but the template behind this name does not exist.
        Assert.Null(BundleUtil.LoadGameObject("DataEvents/Lost"));
        Assert.Null(BundleUtil.LoadMesh("DataEvents/Flag"));
    }

    [Fact]
    public void A_request_tells_why_it_did_not_start_or_end_well()
    {
        Define("RegionBG_3", new { version = 1, art = (string[])["RegionBGs/RegionBG_3"] });
        Start();
        int arrived = 0;
        void Ask(string name, bool silent = false) =>
            Game.RequestDownloadRegionBGFromCDN(name, () => arrived++, codes.Add, silent);
        Assert.Null(BundleUtil.LoadRegionBG(3, "RegionBG_3"));
        Ask("RegionBG_3");
        // Asked again before any time has passed, so the first transfer is still under way.
        Ask("RegionBG_3");
        Pass(1f);
        Ask("RegionBG_3");
        Ask("RegionBG_4");
        Pass(1f);
        // From here on the game believes itself offline, so the two requests below cannot be
        // served.
        Game.isNetworkAvailable = false;
        Ask("RegionBG_4");
        Ask("RegionBG_4", silent: true);
        Pass(1f);
        // Six requests end in one arrival and five codes. The server saw a single request for
        // RegionBG_3, so neither the repeat during the transfer nor the one after it cost another.
        Assert.Equal([0, 1, -1, 1, -1], codes);
        Assert.Equal((1, 1), (arrived, Server.Faults.Requests("RegionBG_3.vkobj")));
        Assert.NotNull(BundleUtil.LoadRegionBG(3, "RegionBG_3"));
    }

    [Fact]
    public void A_request_before_the_list_fails_at_once_and_succeeds_later()
    {
        Define(
            "AK47_4",
            new { version = 1, art = (string[])[$"AK47_4={Sprite.InterfaceAtlas}", $"AK47_effect_4={Sprite.InterfaceAtlas}"] }
        );
        // Holds back the list of bundles. The test then waits only for the manager, so its request
        // comes before the list.
        Server.Faults.Set("BM.data", Fault.Delay);
        Launch();
        Until(() => Manager != null);
        bool arrived = false;
        Game.RequestDownloadSkinFromCDN("AK47_4", () => arrived = true, codes.Add, false);
        // The failure is reported at once, yet the request is kept: its success callback still
        // comes below.
        Assert.Equal([-1], codes);
        Until(() => arrived);
        // One bundle holds both atlases, so asking for the skin has brought the effect as well.
        Assert.Equal(Sprite.InterfaceAtlas, Game.GetAtlasFromCDN("AK47_effect_4"));
    }

    [Fact]
    public void Pictures_by_address_come_from_the_web_only()
    {
        Server.Write("Server/Pictures/icon.png", Png(Color.White));
        Server.Write("Server/Pictures/broken.png", "no picture");
        File.WriteAllBytes(Path.Combine(Home, "own.png"), Png(Color.White));
        Start();
        var heard = new List<string>();
        Game.EventMapIconArrived += _ => heard.Add("map");
        Game.EventItemIconArrived += _ => heard.Add("item");
        string host = $"http://{NetworkInfos.CdnServer}";
        // The first address is for the map icon, the second for the item icon. Here the first file
        // is no picture and only the second can arrive.
        Game.DownloadResourceForEvent(host + "broken.png", host + "icon.png");
        // A file on the device exists but is not on the web, and none.png is not on the server, so
        // neither raises an event.
        Game.DownloadResourceForEvent(new Uri(Path.Combine(Home, "own.png")).AbsoluteUri, host + "none.png");
        Pass(1f);
        Assert.Equal(["item"], heard);
    }

    [Fact]
    public void The_pack_controller_fetches_changed_pictures_and_swaps_them_in()
    {
        Server.Write("Config/CDN.txt", "name\tpack\nCDN@wall\tstreets\nCDN@roof\tothers\n");
        Server.Write("Server/Pictures/data.txt", "CDN@wall\t63800000000\nCDN@roof\t63800000000\n../evil\t1\n");
        Server.Write("Server/Pictures/CDN@wall.png", Png(Color.White));
        Launch(content: Server.ContentFolder);
        CDNController packs = CDNController.instance;
        packs.serverUrl = $"http://{NetworkInfos.ContentHost}VK1/";
        // The second round finds the picture unchanged, so the wall is requested once in all. The
        // roof belongs to another pack and is not requested.
        for (int i = 0; i < 2; i++)
        {
            packs.downloadPack("streets");
            Until(() => !packs.isDownloading());
        }

        Assert.Equal((1, 0), (Server.Faults.Requests("CDN@wall.png"), Server.Faults.Requests("CDN@roof.png")));
        byte[] black = [0, 0, 0, 255];
        // The texture carries the name of the downloaded picture, by which the two belong
        // together.
        var wall = new Texture(1, 1, black) { Name = "CDN@wall" };
        new SceneObject("Wall") { SurvivesScenes = true }.Add<MeshRenderer>(renderer =>
            renderer.Material = new Material(ShaderKind.Unlit) { Texture = wall }
        );
        packs.updateTextures();
        Until(() => !packs.isUpdating());
        // The texture object itself has changed, so the material that holds it needs no new
        // reference.
        Assert.Equal(1, wall.Version);
        // The prefix and the extension go, and slashes and spaces become underscores.
        Assert.Equal("UI_Main_Icon", CDNController.GetResourceName("Textures/UI/Main Icon.png", "Textures/"));
    }

    private static byte[] Png(Color colour)
    {
        using var bitmap = new SkiaSharp.SKBitmap(2, 2);
        bitmap.Erase(colour.ToSkia());
        using SkiaSharp.SKData file = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    /// <summary>
    /// Drives the module to its end: its Update is called inside the wait condition, once for each
    /// check, and the first state other than DOWNLOADING is the result.
    /// </summary>
    private DOWNLOAD_STATE FetchGuns(params int[] guns)
    {
        var list = new DownloadGunListModule(guns);
        list.StartDownload();
        Until(() =>
        {
            list.Update();
            return list.state != DOWNLOAD_STATE.DOWNLOADING;
        });
        return list.state;
    }
}
