using SableFen.Engine;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>
/// One attempt at a file. A bundle is looked for in the cache, else transferred, checked, stored, and its art made.
/// All of that happens off the game's thread, which only polls.
/// </summary>
public sealed class Download : IDisposable
{
    /// <summary>Seconds without a byte after which the line counts as dead.</summary>
    private const double Patience = 30.0;

    /// <summary>How much of the progress the transfer takes where art is made after it.</summary>
    private const float TransferShare = 0.1f;

    private readonly string url;
    private readonly bool drawsArt = !Run.Current.Settings.Headless;
    private readonly IEnumerator<Wait> steps;
    private WebRequest? request;
    private volatile float artDone;

    private Download(string url, BundleFetch? fetch)
    {
        this.url = url;
        steps = (fetch == null ? FetchFile() : FetchBundle(fetch)).GetEnumerator();
        Poll();
    }

    /// <summary>Ended, well or badly.</summary>
    public bool IsDone { get; private set; }

    public string? Error { get; private set; }

    /// <summary>0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>The line may be dead.</summary>
    public bool IsSilent => request is { IsDone: false, Silence: > Patience / 2 };

    /// <summary>As transferred; empty for a bundle that the cache held.</summary>
    public byte[] Bytes { get; private set; } = [];

    public AssetBundle? assetBundle { get; private set; }

    internal Bundle? Contents { get; private set; }

    public static Download OfFile(string url) => new(url, null);

    public static Download OfBundle(string url, BundleFetch fetch) => new(url, fetch);

    /// <summary>Takes over what the other threads have come to. Returns <see cref="IsDone"/>.</summary>
    public bool Poll()
    {
        if (!IsDone && !steps.MoveNext())
        {
            IsDone = true;
            Progress = Error == null ? 1f : Progress;
        }

        return IsDone;
    }

    /// <summary>Abandons a transfer. A bundle that has arrived stays loaded.</summary>
    public void Dispose()
    {
        request?.Dispose();
        steps.Dispose();
        if (!IsDone)
        {
            IsDone = true;
            Error = "The download was stopped";
        }
    }

    private static Bundle Open(byte[] file, BundleFetch fetch)
    {
        var bundle = Bundle.Open(file, fetch.Crc);
        fetch.Check?.Invoke(bundle);
        return bundle;
    }

    private IEnumerable<Wait> FetchFile(float share = 1f)
    {
        request = WebRequest.Get(url);
        while (!request.IsDone)
        {
            Progress = request.Progress * share;
            yield return Wait.Frame;
            if (request.Silence > Patience)
            {
                request.Dispose();
            }
        }

        Bytes = request.Bytes;
        Error = request.Error;
    }

    private IEnumerable<Wait> FetchBundle(BundleFetch fetch)
    {
        VersionedCache cache = VersionedCache.Current;
        if (fetch.Version is { } version && cache.Has(url, version))
        {
            Task<Bundle?> reading = InBackground(() => ReadCached(cache, version, fetch));
            while (!reading.IsCompleted)
            {
                yield return Wait.Frame;
            }

            if (reading.Result is { } cached)
            {
                Contents = cached;
                assetBundle = new AssetBundle(cached);
                yield break;
            }
        }

        float share = drawsArt && fetch.ExpectsArt ? TransferShare : 1f;
        foreach (Wait frame in FetchFile(share))
        {
            yield return frame;
        }

        if (Error != null)
        {
            yield break;
        }

        byte[] file = Bytes;
        Task<(Bundle? Bundle, string? Fault)> taking = InBackground(() => Take(file, cache, fetch));
        while (!taking.IsCompleted)
        {
            Progress = share + ((1f - share) * artDone);
            yield return Wait.Frame;
        }

        (Contents, Error) = taking.Result;
        assetBundle = Contents == null ? null : new AssetBundle(Contents);
    }

    /// <summary>Without a window the work is done at once, so that the same steps give the same frames.</summary>
    private Task<T> InBackground<T>(Func<T> work) =>
        drawsArt
            ? Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default)
            : Task.FromResult(work());

    private Bundle? ReadCached(VersionedCache cache, int version, BundleFetch fetch)
    {
        try
        {
            return cache.Read(url, version) is { } file ? Open(file, fetch) : null;
        }
        catch (Exception fault)
        {
            Log.Warning($"The cached copy of {url} is damaged and is fetched again: {fault.Message}");
            cache.Remove(url);
            return null;
        }
    }

    /// <summary>Nothing is stored of a file that is refused.</summary>
    private (Bundle? Bundle, string? Fault) Take(byte[] file, VersionedCache cache, BundleFetch fetch)
    {
        try
        {
            Bundle bundle = Open(file, fetch);
            if (drawsArt)
            {
                BundleArt.Prepare(bundle, share => artDone = Math.Max(artDone, share));
            }

            if (fetch.Version is { } version)
            {
                cache.Write(url, version, file);
            }

            return (bundle, null);
        }
        catch (Exception fault)
        {
            return (null, fault.Message);
        }
    }
}
