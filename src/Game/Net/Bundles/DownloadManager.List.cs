/*
 * Loads the bundle list from the content host or the cache and answers questions about names,
 * parents and addresses from it. FirstInit works out the root address, fetches the list in one or
 * two tries and hands it to UseList, which fills the lookups and releases the requests held until
 * then. listFetch is set while a load runs, list once one has succeeded. Bundles are keyed by name
 * without suffix but requested by absolute address; FileOf, AddressOf and stripBundleSuffix
 * convert between the two.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>The bundle list, and the addresses that follow from it.</summary>
public sealed partial class DownloadManager
{
    private const string ListVersionKey = "BMDataVersion";
    private const BuildPlatform curPlatform = BuildPlatform.Standalones;

    private Dictionary<string, BundleData> bundleDict = [];
    private Dictionary<string, BundleBuildState> buildStatesDict = [];

    /// <summary>The bundles that name a template, scene or piece of art, by its path.</summary>
    private ILookup<string, string>? bundlesOfAsset;

    private BundleList? list;
    private Download? listFetch;
    private Uri? downloadRootUrl;

    /// <summary>Some load of the list has failed in this run.</summary>
    public bool isFailToLoadOrDownloadBMData { get; private set; }

    [MemberNotNullWhen(true, nameof(list))]
    public bool ConfigLoaded => list != null;

    public BundleData[]? BuiltBundles => list?.Bundles.ToArray();

    public BundleBuildState[]? BuildStates => list?.BuildStates.ToArray();

    /// <summary>
    /// Needs a loaded list: before that it throws, and so do FileOf, isBundleUrl and
    /// stripBundleSuffix, which read the suffix from it.
    /// </summary>
    private BMConfiger bmConfiger => list!.Configer;

    public void Init() => StartRoutine(FirstInit());

    /// <summary>
    /// Loads the list. Each load from the host is cached under a version one higher than the last, so that an online start never
    /// takes a stale list while the last good one stays as the fallback.
    /// </summary>
    public IEnumerator<Wait> FirstInit()
    {
        // A second call starts no load of its own: it waits for the running one, its fallback try
        // included.
        if (listFetch != null || ConfigLoaded)
        {
            yield return Wait.Until(() => listFetch == null);
            yield break;
        }

        BMUrls bmUrl = initRootUrl();
        if (downloadRootUrl == null)
        {
            FailList("The root address of the bundles is malformed");
            yield break;
        }

        string address = formatUrl(BundleList.FileName);
        CDebug.Log("#### First init DownloadManager; Url BM: " + address);
        int last = Preferences.GetInt(ListVersionKey);
        bool asksHost = bmUrl.offlineCache && (VSystem.instance.isNetworkAvailable || !VSystem.instance.isAuthenNetwork);
        // With 4 as the last good version, an online start asks for 5. Success stores 5; failure
        // leaves 4, which is then tried below. Without offlineCache the version is null and there
        // is no second try.
        Download fetch = FetchList(
            address,
            !bmUrl.offlineCache ? null
                : asksHost ? last + 1
                : last
        );
        yield return Wait.Until(fetch.Poll);
        if (asksHost && fetch.Error == null)
        {
            Preferences.SetInt(ListVersionKey, last + 1);
            Preferences.Save();
        }
        else if (asksHost)
        {
            ReportFailure($"Cannot load BMData from target url. Try load it from cache. ({fetch.Error})");
            fetch = FetchList(address, last);
            yield return Wait.Until(fetch.Poll);
        }

        // Cleared before the outcome is looked at, so that callers waiting above go on and a later
        // Init can load again after a failure.
        listFetch = null;
        if (fetch.Error is { } error)
        {
            FailList(error);
            yield break;
        }

        UseList(BundleList.Read(fetch.Contents!));
    }

    /// <summary>The content host offers this bundle.</summary>
    public bool IsListed(string url) => ConfigLoaded && bundleDict.ContainsKey(stripBundleSuffix(url));

    /// <summary>Listed bundles name the asset at this path, and none of them has arrived.</summary>
    public bool IsWithheld(string path) =>
        bundlesOfAsset?.Contains(path) == true && !bundlesOfAsset[path].Any(name => succeedRequest.ContainsKey(AddressOf(name)));

    /// <summary>The files with all their ancestors, roots first, each once.</summary>
    public List<string> WithAncestors(IEnumerable<string> bundlefiles) =>
        ConfigLoaded
            ?
            [
                .. bundlefiles
                    .Select(stripBundleSuffix)
                    .SelectMany(name => getDependList(name).Append(name))
                    .Distinct()
                    .Select(FileOf),
            ]
            : [.. bundlefiles];

    /// <summary>Playing without a network is no fault.</summary>
    private static void ReportFailure(string text)
    {
        if (Web.IsReachable)
        {
            Log.Warning(text);
        }
    }

    private static bool isAbsoluteUrl(string url) => Uri.TryCreate(url, UriKind.Absolute, out _);

    private static BMUrls ReadUrls()
    {
        try
        {
            return BMUrls.Parse(Resources.Text("Urls") ?? "");
        }
        catch (JsonException fault)
        {
            Log.Error($"Urls.txt is missing or malformed: {fault.Message}");
            return new BMUrls();
        }
    }

    private BMUrls initRootUrl()
    {
        BMUrls bmUrl = ReadUrls();
        string root =
            shared.Value.ManualUrl is { Length: > 0 } manual ? BMUtility.InterpretPath(manual, curPlatform)
            : bmUrl.downloadFromOutput ? bmUrl.GetInterpretedOutputPath(curPlatform)
            : BMUrls.GetInterpretedDownloadUrl();
        CDebug.Log("Download url : " + root);
        // Joining replaces whatever follows the last slash, so the root must end in one: "x"
        // joined to "a/b" gives "a/x", but joined to "a/b/" it gives "a/b/x".
        downloadRootUrl = Uri.TryCreate(root, UriKind.Absolute, out Uri? address)
            ? new Uri(address.AbsoluteUri.TrimEnd('/') + "/")
            : null;
        return bmUrl;
    }

    /// <summary>
    /// Storing the fetch in listFetch marks a load as running and lets Destroyed dispose of it.
    /// </summary>
    private Download FetchList(string address, int? version) =>
        listFetch = Download.OfBundle(address, new BundleFetch(version) { Check = bundle => BundleList.Read(bundle) });

    private void FailList(string error)
    {
        ReportFailure("Download BMData failed.\nError: " + error);
        // IsInitFailed makes the next use of Instance load the list again and is cleared there;
        // the other flag stays set.
        IsInitFailed = isFailToLoadOrDownloadBMData = true;
    }

    private void UseList(BundleList loaded)
    {
        bundleDict = loaded.Bundles.ToDictionary(bundle => bundle.name);
        buildStatesDict = loaded.BuildStates.ToDictionary(state => state.bundleName);
        bundlesOfAsset = loaded
            .Bundles.SelectMany(bundle => bundle.includs, (bundle, path) => (bundle.name, path))
            .ToLookup(entry => entry.path, entry => entry.name);
        // Set after the lookups, because ConfigLoaded turns true here and download, called next,
        // reads both them and the settings in the list.
        list = loaded;
        requestedBeforeInit.ForEach(download);
        requestedBeforeInit.Clear();
    }

    /// <summary>
    /// Joins a file name to the root. An address that is already absolute keeps its own root, so
    /// applying this twice gives the same address; text that cannot be joined comes back unchanged.
    /// The result is also left in VSystem.downloadmanagerUrl.
    /// </summary>
    private string formatUrl(string urlstr)
    {
        string address = Uri.TryCreate(downloadRootUrl, urlstr, out Uri? formed) ? formed.AbsoluteUri : urlstr;
        if (VSystem.instance is { } game)
        {
            game.downloadmanagerUrl = address;
        }

        return address;
    }

    private string FileOf(string name) => $"{name}.{bmConfiger.bundleSuffix}";

    private string AddressOf(string name) => formatUrl(FileOf(name));

    private bool isBundleUrl(string url) => url.EndsWith(FileOf(""), StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// "FirstBundle.vkobj" becomes "FirstBundle" when the suffix is "vkobj"; text without the
    /// suffix passes unchanged.
    /// </summary>
    private string stripBundleSuffix(string text) => isBundleUrl(text) ? text[..^FileOf("").Length] : text;

    /// <summary>The names of a bundle's ancestors, root first. A list whose parents form a loop is never loaded.</summary>
    private List<string> getDependList(string bundle)
    {
        var ancestors = new List<string>();
        // Climbs from child to parent until the parent is empty. With C under B under A it meets
        // B, then A, and inserting each at the front gives A, B. An unlisted name ends the climb
        // and keeps what was found.
        for (string name = bundle; name.Length > 0; name = bundleDict[name].parent)
        {
            if (!bundleDict.ContainsKey(name))
            {
                CDebug.Log($"Cannot find parent bundle [{name}], Please check your bundle config.");
                break;
            }

            if (name != bundle)
            {
                ancestors.Insert(0, name);
            }
        }

        return ancestors;
    }
}
