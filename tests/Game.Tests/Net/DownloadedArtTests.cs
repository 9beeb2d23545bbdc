/*
 * Checks that art is made away from the thread that steps the game. The first test writes a bundle
 * that refers to a template, whose mesh notes the thread it is made on and then blocks until the
 * test opens the gate, so the download can be examined half done. The second hands named jobs to
 * the prefetcher and counts their runs.
 */
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Protocol;

namespace SableFen.Game.Tests.Net;

/// <summary>With a window, art is made on other threads: while a bundle downloads, and ahead of a battle.</summary>
public sealed class DownloadedArtTests : IDisposable
{
    private const string Statue = "Tests/Statue";

    private static readonly ManualResetEventSlim mayFinish = new();
    private static readonly Mesh statueMesh = new(() =>
    {
        sculptor = Environment.CurrentManagedThreadId;
        // The time limit frees the worker thread even if the test fails before it opens the gate.
        mayFinish.Wait(TimeSpan.FromMinutes(1));
        return new MeshData();
    });

    /// <summary>
    /// Written by the worker and read by the test, hence volatile; 0 means that the mesh is not
    /// begun.
    /// </summary>
    private static volatile int sculptor;

    private readonly string file = Path.GetTempFileName();
    private readonly Run run = new(new RunSettings { Headless = false });

    public void Dispose()
    {
        run.Dispose();
        File.Delete(file);
    }

    [Fact]
    public void A_download_ends_only_when_the_art_that_it_names_is_made_off_the_games_thread()
    {
        var writer = new BundleWriter();
        writer.AddReference("Statue", BundleAssetKind.Template, Statue);
        File.WriteAllBytes(file, writer.ToBytes());
        using var download = Download.OfBundle(new Uri(file).AbsoluteUri, new BundleFetch { ExpectsArt = true });
        // A download that did not wait for its art would end this loop through Poll, and the next
        // assertion would fail.
        StepUntil(() => download.Poll() || sculptor != 0);
        Assert.Equal((false, null), (download.IsDone, download.assetBundle));
        Assert.InRange(download.Progress, 0.05f, 0.5f);
        Assert.NotEqual(Environment.CurrentManagedThreadId, sculptor);

        mayFinish.Set();
        StepUntil(download.Poll);
        Assert.Equal(Statue, download.assetBundle!.Template("Statue"));
    }

    [Fact]
    public void Prefetching_does_each_job_once_and_goes_on_after_one_that_fails()
    {
        int[] runs = new int[2];
        (string, Action) Job(int number) => ($"job {number}", () => Interlocked.Increment(ref runs[number]));
        TestLog.ExpectError("broken could not be made ahead");
        // The two Job(0) are separate delegates under one name, so a single run shows that jobs
        // are told apart by name.
        Prefetcher.Request([("broken", () => throw new InvalidOperationException()), Job(0), Job(0)]);
        StepUntil(() => runs[0] > 0 && TestLog.Errors.Count > 0);
        // Job 0 has already run by now, so this covers a repeat in a later request.
        Prefetcher.Request([Job(0), Job(1)]);
        StepUntil(() => runs[1] > 0);
        Assert.Equal([1, 1], runs);
    }

    [Template(Statue)]
    private static SceneObject BuildStatue()
    {
        var statue = new SceneObject("Statue");
        statue.Add<MeshRenderer>(renderer => renderer.Mesh = statueMesh);
        return statue;
    }

    private void StepUntil(Func<bool> condition) =>
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    run.Step();
                    Thread.Sleep(1); // Else half a minute of the game's passes before the file is read, and the line counts as dead.
                    return condition();
                },
                TimeSpan.FromMinutes(1)
            )
        );
}
