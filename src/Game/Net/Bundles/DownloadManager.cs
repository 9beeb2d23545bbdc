using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>
/// Fetches content bundles: by the content host's list, parents first, a few at a time, with retries, through the versioned
/// cache. Bundles are named by file, such as "FirstBundle.vkobj". Callers borrow a finished download and never free it.
/// </summary>
public sealed partial class DownloadManager : Component
{
    private static readonly RunSlot<Shared> shared = new(() => new Shared());

    /// <summary>Makes the manager. After a list that failed to load, asking for it tries the list again.</summary>
    public static DownloadManager Instance
    {
        get
        {
            if (Existing is not { } manager)
            {
                IsInitFailed = false;
                return shared.Value.Manager = new SceneObject("Download Manager")
                {
                    SurvivesScenes = true,
                }.Add<DownloadManager>();
            }

            if (IsInitFailed)
            {
                IsInitFailed = false;
                manager.Init();
            }

            return manager;
        }
    }

    /// <summary>For those who only look: asking starts nothing.</summary>
    public static DownloadManager? Existing => shared.Existing?.Manager.OrNone();

    /// <summary>The last load of the list failed.</summary>
    public static bool IsInitFailed
    {
        get => shared.Value.IsInitFailed;
        set => shared.Value.IsInitFailed = value;
    }

    /// <summary>Replaces the configured root address; only before the manager exists.</summary>
    public static void SetManualUrl(string url)
    {
        if (Existing != null)
        {
            Log.Warning(
                "Cannot use SetManualUrl after accessed DownloadManager.Instance. Make sure call SetManualUrl before access to DownloadManager.Instance."
            );
            return;
        }

        shared.Value.ManualUrl = url;
    }

    /// <summary>The finished download, whose ancestors have finished before it; none while it runs or when it failed.</summary>
    public Download? GetWWW(string url) => ConfigLoaded ? succeedRequest.GetValueOrDefault(formatUrl(url))?.www : null;

    public IEnumerable<AssetBundle> ArrivedBundles() =>
        succeedRequest.Values.Select(request => request.www!.assetBundle).OfType<AssetBundle>();

    public string? GetError(string url) => ConfigLoaded ? failedRequest.GetValueOrDefault(formatUrl(url))?.Error : null;

    public bool IsUrlRequested(string url)
    {
        if (!ConfigLoaded)
        {
            return isInBeforeInitList(url);
        }

        string address = formatUrl(url);
        return isDownloadingWWW(address) || succeedRequest.ContainsKey(address) || failedRequest.ContainsKey(address);
    }

    /// <summary>It is waiting or running.</summary>
    public bool IsDownloadBundle(string bundlename) => ConfigLoaded && isDownloadingWWW(formatUrl(bundlename));

    /// <summary>Some of these bundles are on their way, or wait for a list that may still come.</summary>
    public bool AreComing(params string[] bundlefiles) =>
        ConfigLoaded ? Array.Exists(bundlefiles, IsDownloadBundle) : !IsInitFailed;

    public bool IsBusyToDownloading() => waitingRequests.Count > 0 || processingRequest.Count > 0;

    /// <summary>The cache holds its present version. It must still be requested before it can be used.</summary>
    public bool IsBundleCached(string url)
    {
        if (!ConfigLoaded)
        {
            CDebug.Log("Cannot get bundle cache state before initialization finished.");
            return false;
        }

        if (isAbsoluteUrl(url))
        {
            CDebug.Log("BM cannot cache files downloaded by absolute url.");
            return false;
        }

        string name = stripBundleSuffix(url);
        if (!bundleDict.ContainsKey(name))
        {
            CDebug.Log("BM cannot cache files out of the bundle list -> " + name);
            return false;
        }

        return VersionedCache.Current.Has(formatUrl(url), buildStatesDict[name].version);
    }

    protected override void Destroyed()
    {
        listFetch?.Dispose();
        StopAll();
    }

    private sealed class Shared
    {
        public DownloadManager? Manager;
        public string ManualUrl = "";
        public bool IsInitFailed;
    }

    /// <param name="requestString">The address as the caller gave it.</param>
    private sealed class WWWRequest(string requestString, int priority)
    {
        public readonly string requestString = requestString;

        /// <summary>The absolute address, once the list is loaded: the request's key.</summary>
        public string url = requestString;

        /// <summary>-1 takes the bundle's own.</summary>
        public int priority = priority;

        public int triedTimes;

        /// <summary>None for an address that is no bundle.</summary>
        public BundleData? bundleData;
        public BundleBuildState? bundleBuildState;

        public Download? www;

        /// <summary>Why it was given up.</summary>
        public string? Error;

        public void CreatWWW(BMConfiger settings)
        {
            www?.Dispose();
            triedTimes++;
            www = bundleBuildState is not { } built
                ? Download.OfFile(url)
                : Download.OfBundle(
                    url,
                    new BundleFetch(settings.useCache ? built.version : null, settings.useCRC ? built.crc : null)
                    {
                        ExpectsArt = bundleData!.includs.Any(path => !Path.HasExtension(path)),
                    }
                );
        }
    }
}
