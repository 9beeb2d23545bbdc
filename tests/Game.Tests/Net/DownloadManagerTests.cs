/*
 * Checks bundle downloads by stepping the game frame by frame against a content host. A test
 * typically publishes bundle definitions, starts the game, sets faults or delays on the host, and
 * compares what the manager hands out with the number of requests the host counted. Start ends the
 * run under way and begins another on the same Home folder, so the cache and the preferences
 * outlive a run while the manager's loaded bundles do not. Bundles must be published before the
 * start whose list is to name them.
 */
using System.IO.Compression;
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Server;

namespace SableFen.Game.Tests.Net;

/// <summary>The download manager and its cache, against the real content host.</summary>
public sealed class DownloadManagerTests : DownloadingGame
{
    [Fact]
    public void A_bundle_comes_from_the_cache_at_the_next_start_and_anew_when_its_version_rises()
    {
        Publish(1, "first");
        Start();
        Assert.False(Manager.IsBundleCached("Notes.vkobj"));
        Assert.Equal("first", Fetch("Notes.vkobj")!.assetBundle!.Text("note"));

        Start();
        Assert.True(Manager.IsBundleCached("Notes.vkobj"));
        // The bundle lies in the cache, but GetWWW answers only for what this run has fetched.
        Assert.Null(Manager.GetWWW("Notes.vkobj"));
        Assert.Equal("first", Fetch("Notes.vkobj")!.assetBundle!.Text("note"));
        // Still the one request of the first start, so the second fetch was served from disk.
        Assert.Equal(1, Server.Faults.Requests("Notes.vkobj"));

        Publish(2, "second");
        Start();
        Assert.False(Manager.IsBundleCached("Notes.vkobj"));
        Assert.Equal("second", Fetch("Notes.vkobj")!.assetBundle!.Text("note"));
        // One request for each version of the bundle. The list has a version of its own, 3 here
        // while the bundle's is 2.
        Assert.Equal((2, 3), (Server.Faults.Requests("Notes.vkobj"), Preferences.GetInt("BMDataVersion")));

        // The list, the three bundles of every start and this one: older versions are gone.
        Assert.Equal(5, Directory.GetFiles(Path.Combine(Home, "downloads")).Length);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Fault.ServerError)]
    [InlineData(Fault.CutBody)]
    [InlineData(Fault.SignInPage)]
    public void Without_a_good_list_the_last_one_and_the_cache_serve(Fault? fault)
    {
        Publish(1, "kept");
        Start();
        Fetch("Notes.vkobj");
        if (fault != null)
        {
            Server.Faults.Set(Faults.Everything, fault.Value);
        }

        // The row without a fault starts offline. The others reach the host and get a bad answer
        // to everything, the list included.
        Start(online: fault != null);
        Assert.Equal("kept", Fetch("Notes.vkobj")!.assetBundle!.Text("note"));
        Assert.Equal(1, Preferences.GetInt("BMDataVersion"));
        Assert.Equal(fault == Fault.SignInPage, Game.isAuthenNetwork);
    }

    [Fact]
    public void A_damaged_copy_in_the_cache_is_fetched_again()
    {
        Publish(77, "whole");
        Start();
        Fetch("Notes.vkobj");
        // Cache files end in the bundle's version, so 77 singles out this one among those that the
        // start stored. Single throws if the pattern meets none or several.
        File.WriteAllBytes(Directory.GetFiles(Path.Combine(Home, "downloads"), "*.77").Single(), new byte[100]);
        Start();
        Assert.Equal("whole", Fetch("Notes.vkobj")!.assetBundle!.Text("note"));
        AssertWarned("is damaged and is fetched again");
    }

    [Theory]
    [InlineData(Fault.Missing, "404")]
    [InlineData(Fault.ServerError, "500")]
    [InlineData(Fault.Corrupt, "checksum")]
    [InlineData(Fault.EmptyBody, "checksum")]
    [InlineData(Fault.CutBody, "checksum")]
    [InlineData(Fault.CutConnection, "")]
    public void A_bad_bundle_is_tried_three_times_refused_and_not_stored(Fault fault, string reason)
    {
        Publish(1, "text");
        Start();
        // Five faults outlast one fetch of three tries: the first fetch uses up three, and the two
        // that are left make the next one succeed at its third try.
        Server.Faults.Set("Notes.vkobj", fault, times: 5);
        Assert.Null(Fetch("Notes.vkobj"));
        Assert.Equal(3, Server.Faults.Requests("Notes.vkobj"));
        Assert.Contains(reason, Manager.GetError("Notes.vkobj")!);
        Assert.False(Manager.IsBundleCached("Notes.vkobj"));
        AssertWarned("Notes.vkobj failed for 3 times");

        // Asked again, it fails twice more and comes with the last retry.
        Assert.NotNull(Fetch("Notes.vkobj"));
        Assert.Null(Manager.GetError("Notes.vkobj"));
    }

    [Fact]
    public void A_bundle_with_an_entry_that_leaves_its_folder_is_refused()
    {
        string file = Path.Combine(Home, "Evil.vkobj");
        using (ZipArchive archive = ZipFile.Open(file, ZipArchiveMode.Create))
        {
            archive.CreateEntry("../outside.txt");
        }

        Start();
        string url = new Uri(file).AbsoluteUri;
        // Without the manager there are no retries, and the test itself has to poll the download
        // in every frame until it ends.
        using var download = Download.OfBundle(url, new BundleFetch(Version: 1));
        Until(download.Poll);
        Assert.Contains("leaves its folder", download.Error);
        Assert.False(VersionedCache.Current.Has(url, 1));
    }

    [Fact]
    public void A_child_waits_for_its_ancestors_fails_with_them_and_can_be_asked_again()
    {
        Define("Root", new { version = 1 });
        Define("Middle", new { version = 1, parent = "Root" });
        Define("Leaf", new { version = 1, parent = "Middle" });
        Start();
        // Three faults are one full round of tries for Root, so the first fetch of Leaf fails and
        // the request after it meets a healthy host.
        Server.Faults.Set("Root.vkobj", Fault.Missing, times: 3);
        Assert.Null(Fetch("Leaf.vkobj"));
        Assert.Contains("404", Manager.GetError("Leaf.vkobj"));
        Assert.Equal((0, false), (Server.Faults.Requests("Leaf.vkobj"), Manager.IsBusyToDownloading()));

        Manager.StartDownload("Leaf.vkobj");
        // The names are passed in reverse. Bundles that turned up in the same frame would be
        // listed that way round, so the expected order proves that each parent came in an earlier
        // frame than its child.
        Assert.Equal(["Root", "Middle", "Leaf"], Arrivals("Leaf", "Middle", "Root"));
    }

    [Fact]
    public void Three_run_at_once_and_the_lowest_priority_starts_first()
    {
        (string Name, int Priority)[] wanted = [("A", 5), ("B", 0), ("C", 5), ("D", 9), ("E", 1)];
        foreach ((string name, int priority) in wanted)
        {
            Define(name, new { version = 1, priority });
        }

        Start();
        // Set after the start, whose own downloads would be delayed too. The delay must outlast
        // both passes below, since a request that ended would free a place for another.
        Server.Faults.Set(Faults.Everything, Fault.Delay);
        Array.ForEach(wanted, bundle => Manager.StartDownload(bundle.Name + ".vkobj"));
        Manager.StartDownload("B.vkobj");
        Pass(1f);
        // B (0) and E (1) go first, and of A and C, both 5, the later request takes the third
        // place. B counts once though it was asked for twice.
        Assert.Equal([0, 1, 1, 0, 1], wanted.Select(bundle => Server.Faults.Requests(bundle.Name + ".vkobj")));

        // This frees one place, which A (5) takes before D (9).
        Manager.StopDownload("B.vkobj");
        Pass(1f);
        Assert.Equal((1, 0), (Server.Faults.Requests("A.vkobj"), Server.Faults.Requests("D.vkobj")));
        Assert.False(Manager.IsUrlRequested("B.vkobj"));
    }

    [Fact]
    public void Progress_counts_a_shared_parent_once_and_does_not_fall_back()
    {
        Define("Root", new { version = 1 });
        // Random bytes hardly compress, so Root stays large enough for its slow download to be
        // sampled over many frames.
        Pack("Root", "noise.txt", Convert.ToBase64String(System.Security.Cryptography.RandomNumberGenerator.GetBytes(1_000_000)));
        Define("Left", new { version = 1, parent = "Root" });
        Define("Right", new { version = 1, parent = "Root" });
        Start();
        Server.Faults.Set("Root.vkobj", Fault.Slow);
        string[] files = ["Left.vkobj", "Right.vkobj", "readme.txt"];
        Manager.StartDownload(files[0]);
        Manager.StartDownload(files[1]);
        var seen = new List<float>();
        Until(() =>
        {
            // Sampled before the check, so the last entry belongs to the frame in which the
            // downloads were found to have ended.
            seen.Add(Manager.ProgressOfBundles(files, resumeSupport: true));
            return !Manager.IsBusyToDownloading();
        });
        Assert.Equal(seen.Order(), seen);
        Assert.Contains(seen, share => share is > 0.1f and < 0.9f);
        // With resumeSupport the share stays just short of 1 even when nothing runs any more;
        // without it the same files give exactly 1.
        Assert.InRange(seen[^1], 0.9f, 0.99999f);
        Assert.Equal(1f, Manager.ProgressOfBundles(files, resumeSupport: false));
        // Both sides must be equal, at about 1 MB. Root counted once for each child would give
        // about 2.
        Assert.Matches(@"^(1\.0\dMB)/\1$", Manager.bundleDownloadDetail);
    }

    /// <summary>A paused game goes on with it. After a sleep the network needs a while, and new tries would all fail at once.</summary>
    [Theory]
    [InlineData(20, 0, 1)]
    [InlineData(40, 0, 2)]
    [InlineData(20, 600, 1)]
    public void A_silent_line_is_given_up_after_half_a_minute_in_which_the_computer_was_awake(int silent, int asleep, int tries)
    {
        Define("Root", new { version = 1 });
        Start();
        // The answer comes after 20, 40 or 620 seconds. In the last row 600 of them are slept
        // through, which leaves 20 awake, so the first try survives. Only the 40 exceed the limit
        // and cost a second try, which is answered without delay.
        Server.Faults.Delay = TimeSpan.FromSeconds(silent + asleep);
        Server.Faults.Set("Root.vkobj", Fault.Delay, times: 1);
        Manager.StartDownload("Root.vkobj");
        Game.OnApplicationPause(true);
        Pass(10f);
        GameWindow.WakeAfter(asleep);
        Pass(silent);
        Assert.Equal((false, tries), (Manager.IsBusyToDownloading(), Server.Faults.Requests("Root.vkobj")));
        Assert.NotNull(Manager.GetWWW("Root.vkobj"));
    }

    [Fact]
    public void Requests_are_held_until_a_later_try_brings_the_list()
    {
        Publish(1, "late");
        Server.Faults.Set("BM.data", Fault.ServerError);
        Start();
        AssertWarned("Download BMData failed.");
        Manager.StartDownload("Notes.vkobj");
        // Names differ by case, but only the list can show that this one is unknown, so it is held
        // as well and the warning comes later.
        Manager.StartDownload("notes.vkobj");
        Assert.True(Manager.IsUrlRequested("Notes.vkobj"));
        Assert.Equal(0f, Manager.ProgressOfBundles(["Notes.vkobj"], false));

        // No new start follows: the list is tried again while frames pass.
        Server.Faults.Clear();
        Assert.True(DownloadManager.Instance.isFailToLoadOrDownloadBMData);
        Until(() => Manager.GetWWW("Notes.vkobj") != null && BundleUtil.firstBundle != null);
        AssertWarned("Cannot download bundle [notes]. It's not in the bundle config.");
    }

    [Fact]
    public void A_root_with_macros_serves_bundles_from_a_folder()
    {
        Publish(1, "on disk");
        Start();
        // The folder must bear the name that $(Platform) turns into, and Home stands for
        // $(PersistentDataPath).
        string folder = Directory.CreateDirectory(Path.Combine(Home, "Standalones")).FullName;
        foreach (string file in (string[])["BM.data", "Notes.vkobj"])
        {
            using var request = WebRequest.Get($"{BMUrls.GetInterpretedDownloadUrl()}/{file}");
            Until(() => request.IsDone);
            File.WriteAllBytes(Path.Combine(folder, file), request.Bytes);
        }

        // Start would step the game before the address is set. Notes was never fetched through the
        // manager, so offline only the folder can supply it.
        Launch(online: false);
        DownloadManager.SetManualUrl("$(PersistentDataPath)/$(Platform)");
        Until(() => Manager?.ConfigLoaded == true);
        Assert.Equal("on disk", Fetch("Notes.vkobj")!.assetBundle!.Text("note"));
    }

    private void Publish(int version, string note)
    {
        Define("Notes", new { version });
        Pack("Notes", "note.txt", note);
    }

    /// <summary>
    /// Gives the names in the order in which their bundles became available, looking once a frame;
    /// those of one frame keep the order of the arguments.
    /// </summary>
    private List<string> Arrivals(params string[] names)
    {
        var order = new List<string>();
        Until(() =>
        {
            order.AddRange([.. names.Except(order).Where(name => Manager.GetWWW(name + ".vkobj") != null)]);
            return order.Count == names.Length;
        });
        return order;
    }
}
