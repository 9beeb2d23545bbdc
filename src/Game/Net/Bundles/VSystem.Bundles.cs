/*
 * Downloads the game's content bundles and puts them, or atlases from them, into BundleUtil. The
 * methods here start routines around Fetch, which asks DownloadManager for a file, waits, calls
 * arrived only if a bundle came, and calls ended in either case. Event bundles are taken at the
 * first loading if the cache holds them, or fetched from the world map. PvP uses a data bundle and
 * a scene bundle, whose states are kept in stPvPBundle and stPvPScene.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>One routine for each bundle that has a handle of its own. A failed download leaves the handle as it was.</summary>
public sealed partial class VSystem
{
    private const string NoBundle = "Bundle null";

    /// <summary>
    /// Null until the first start; a later start replaces it, so IsDroneAtlasComing follows the
    /// newest routine.
    /// </summary>
    private Routine? droneAtlasDownload;

    /// <summary>The mini events' bundle was loaded at the start: their screen takes its pictures anew.</summary>
    public event Action? MonkeyEventBundleLoaded;

    /// <summary>The live event's bundle, in the variant of the player's segment.</summary>
    public string GetUrlEventBundle() =>
        NetworkInfos.CDN_FILE_EVENT_BUNDLE.Insert(
            NetworkInfos.CDN_FILE_EVENT_BUNDLE.Length - NetworkInfos.OBJ_FILE_EXTENSION.Length,
            userData.lazyEventCDNSuffix ?? ""
        );

    public IEnumerator<Wait> DownloadEventMasterConfigs() => Fetch(NetworkInfos.CDN_FILE_EVENTMASTER_CONFIGS_BUNDLE, bundle =>
        {
            BundleUtil.masterConfigs = bundle;
            BundleUtil.LoadDataFromEventMasterConfigs();
        });

    /// <summary>It may wait for the content host for as long as the game runs.</summary>
    public bool IsDroneAtlasComing => droneAtlasDownload is { IsOver: false };

    /// <summary>The action follows whether or not the atlas came.</summary>
    public void StartDownloadDroneAtlasBundle(Action? action) =>
        droneAtlasDownload = StartRoutine(DownloadDroneAtlasBundleController(action));

    public void DownloadPVPData()
    {
        StartRoutine(DownloadPvpMap());
        StartRoutine(DownloadPvPBundleData());
    }

    public void DownloadPvPInWorldMap() => StartRoutine(DownloadPvPBundleData());

    /// <summary>Takes the live event's bundle into use, with its atlases and tables.</summary>
    public void LoadEventBundle()
    {
        if (BundleUtil.abBundles == null)
        {
            StartRoutine(Fetch(GetUrlEventBundle(), bundle =>
                {
                    UseEventBundle(bundle);
                    BundleUtil.LoadUIEventAtlas();
                    BundleUtil.LoadGloveDefault();
                    BundleUtil.LoadDefaultConfig();
                }));
        }
    }

    public void DownloadEventInWorldMap()
    {
        // With resumeSupport, ProgressOfBundles does not lower this counter, so a rest from an
        // earlier download would distort the new share: 8,000,000 left over against a total of
        // 2,000,000 gives 4.0.
        downloadCDNCurrentProcess = 0;
        // Unlike LoadEventBundle, this loads no atlases or tables and asks even when the handle is
        // set; for a file that has finished already the wait ends at once.
        StartRoutine(Fetch(GetUrlEventBundle(), UseEventBundle));
    }

    public void LoadMonkeyEventBundle()
    {
        if (BundleUtil.multiEventBundles == null)
        {
            StartRoutine(Fetch(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE, bundle =>
                {
                    UseMonkeyEventBundle(bundle);
                    BundleUtil.LoadUIMonkeyEventAtlas();
                    // Raised after the handle is set and the atlas call is done, so that listeners
                    // find the new bundle in place.
                    MonkeyEventBundleLoaded?.Invoke();
                }));
        }
    }

    public void DownloadMonkeyEventInWorldMap()
    {
        downloadCDNCurrentProcess = 0;
        StartRoutine(Fetch(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE, UseMonkeyEventBundle));
    }

    [LoadingStep(typeof(FirstLoading), 3)]
    private static void LoadCachedEvent()
    {
        // A cached bundle still goes through DownloadManager before use. While the list is not
        // loaded, IsBundleCached answers false and nothing is requested here.
        if (IsCached(instance.GetUrlEventBundle()))
        {
            instance.LoadEventBundle();
        }
    }

    [LoadingStep(typeof(FirstLoading), 5)]
    private static void LoadCachedMonkeyEvent()
    {
        if (IsCached(NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE))
        {
            instance.LoadMonkeyEventBundle();
        }
    }

    [LoadingStep(typeof(FirstLoading), 8)]
    private static void LoadEventDefaults()
    {
        // Runs whether or not an event bundle is cached; LoadEventBundle makes both calls again
        // when its bundle arrives.
        BundleUtil.LoadGloveDefault();
        BundleUtil.LoadDefaultConfig();
    }

    /// <summary>
    /// Goes through Instance, which creates the manager if there is none and retries a list that
    /// failed to load.
    /// </summary>
    private static bool IsCached(string file) => DownloadManager.Instance.IsBundleCached(file);

    private static void UseEventBundle(AssetBundle bundle)
    {
        BundleUtil.abBundles = bundle;
        BundleUtil.requestLoadFromBundles = true;
        instance.EventStatics.LoadConfigResourceAffects(bundle);
    }

    private static void UseMonkeyEventBundle(AssetBundle bundle)
    {
        BundleUtil.multiEventBundles = bundle;
        BundleUtil.requestLoadFromMultiEventBundles = true;
    }

    /// <summary>Waits for a bundle and hands it over; <paramref name="ended"/> follows in either case and hears whether it came.</summary>
    private IEnumerator<Wait> Fetch(string file, Action<AssetBundle> arrived, Action<bool>? ended = null)
    {
        DownloadManager manager = DownloadManager.Instance;
        // The wait ends on success, failure or stop alike. GetWWW gives null for the last two, so
        // arrived is skipped and ended hears false.
        yield return StartRoutine(manager.WaitDownload(file));
        AssetBundle? bundle = manager.GetWWW(file)?.assetBundle;
        if (bundle != null)
        {
            arrived(bundle);
        }

        ended?.Invoke(bundle != null);
    }

    /// <summary>
    /// The tracker gets the reverse of came: a bundle that came gives false and an empty text, a
    /// missing one gives true and NoBundle.
    /// </summary>
    private static void ReportEnd(string name, bool came) =>
        TrackingManager.LogEndDownloadCDN(name, !came, came ? "" : NoBundle, LogDashboard.FACEBOOK);

    /// <summary>
    /// No ended action is passed, so a failure goes unreported here and leaves firstBundle as it
    /// was; if that is null, DownloadPvPBundleData tries again.
    /// </summary>
    private IEnumerator<Wait> DownloadFirstBundleController() => Fetch(NetworkInfos.CDN_FILE_FIRST_BUNDLE, bundle =>
        {
            BundleUtil.firstBundle = bundle;
            instance.EventStatics.LoadSomethingPrerequisites();
            ConfigManager.instance.UnLoadConfigsInFirstBundle(bundle.GetAllAssetNames());
        });

    private IEnumerator<Wait> DownloadSoundBundleController() =>
        Fetch(
            NetworkInfos.CDN_FILE_SOUND_BUNDLE,
            bundle => BundleUtil.soundBundle = bundle,
            came => ReportEnd(NetworkInfos.CDN_FILE_SOUND_BUNDLE, came)
        );

    private IEnumerator<Wait> DownloadWorldOpsBundleController() =>
        Fetch(
            NetworkInfos.CDN_FILE_WORLDOPS_BUNDLE,
            bundle => (BundleUtil.worldOpsBundle, BundleUtil.worldOpsAtlas) = (bundle, bundle.Atlas("Ui_WorldOps")),
            came => ReportEnd(NetworkInfos.CDN_FILE_WORLDOPS_BUNDLE, came)
        );

    private IEnumerator<Wait> DownloadDroneAtlasBundleController(Action? action) =>
        Fetch(
            NetworkInfos.CDN_FILE_DRONEATLAS_BUNDLE,
            bundle => BundleUtil.droneAtlas = bundle.Atlas("DroneAtlas"),
            came =>
            {
                ReportEnd(NetworkInfos.CDN_FILE_DRONEATLAS_BUNDLE, came);
                // Called from ended, so droneAtlas has been set by now if the bundle came.
                action?.Invoke();
            }
        );

    private IEnumerator<Wait> DownloadPvPBundleData()
    {
        downloadCDNCurrentProcess = 0;
        BundleUtil.stPvPBundle = BundleUtil.DownloadStatus.ONDOWNLOADING;
        if (BundleUtil.firstBundle == null)
        {
            // It brings the opponents' rules, and may have failed at the start.
            yield return StartRoutine(DownloadFirstBundleController());
        }

        // Goes ahead even if the first bundle failed again. The final status comes from
        // IsLoadPVPBundle, asked after the handle and flag are set, not from whether this fetch
        // succeeded.
        yield return StartRoutine(
            Fetch(
                NetworkInfos.CDN_FILE_PVP_BUNDLE,
                bundle => (BundleUtil.pvpBundles, BundleUtil.requestLoadFromPvPBundles) = (bundle, true),
                _ =>
                    BundleUtil.stPvPBundle = BundleUtil.IsLoadPVPBundle
                        ? BundleUtil.DownloadStatus.DOWNLOADED
                        : BundleUtil.DownloadStatus.ERROR
            )
        );
    }

    private IEnumerator<Wait> DownloadPvpMap()
    {
        // This method has no yield, so the status changes as soon as it is called, before
        // StartRoutine receives the routine. In DownloadPvPBundleData it changes only when the
        // iterator takes its first step.
        BundleUtil.stPvPScene = BundleUtil.DownloadStatus.ONDOWNLOADING;
        return Fetch(
            NetworkInfos.CDN_SCENE_PVP_BUNDLE,
            bundle => (BundleUtil.pvpScene, BundleUtil.requestLoadFromPvPScene) = (bundle, true),
            _ =>
                BundleUtil.stPvPScene = BundleUtil.IsLoadPVPMap
                    ? BundleUtil.DownloadStatus.DOWNLOADED
                    : BundleUtil.DownloadStatus.ERROR
        );
    }
}
