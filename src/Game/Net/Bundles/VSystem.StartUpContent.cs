using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>
/// What is fetched at every start, in this order: the configuration bundle, the bundle list, then the bundles that every run
/// needs. Logos, menu and map go on meanwhile, and whatever fails leaves the game on its own content.
/// </summary>
public sealed partial class VSystem
{
    private const float ConfigurationPatience = 7f;
    private const float PatienceInBackground = 60f;
    private const int TextRestartForContent = 5524;

    /// <summary>The configuration bundle, whose tables go before all others.</summary>
    public AssetBundle? binaryController;

    private bool isAskingServer;

    /// <summary>When the last reply came that the map has found out of date, and has asked for a newer one.</summary>
    private DateTime outdated;

    /// <summary>Bytes done of the download that a screen is showing.</summary>
    public long downloadCDNCurrentProcess;

    /// <summary>The last address that the download manager formed, for the developer's panel.</summary>
    public string downloadmanagerUrl = "";

    /// <summary>The member "dataVersion" of a packed JSON text; none when it is missing.</summary>
    public static string? LoadVersion(string fileName)
    {
        try
        {
            return
                JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(Resources.Text("Utils/" + fileName) ?? "{}")
                    is { } members
                && members.TryGetValue("dataVersion", out JsonElement version)
                ? version.ToString()
                : null;
        }
        catch (JsonException fault)
        {
            Log.Error($"Utils/{fileName}.txt is malformed: {fault.Message}");
            return null;
        }
    }

    /// <summary>Runs the download manager's first load of the list; the callback follows whether or not it came.</summary>
    public IEnumerator<Wait> PreInitDownloadManger(Action callback)
    {
        yield return StartRoutine(DownloadManager.Instance.FirstInit());
        callback();
    }

    /// <summary>Offers to leave the game so that downloaded content takes effect.</summary>
    public void OpenPopupAskRestartGameWhenCompleteLoadBundle(float delayTime) =>
        PopupController.Instance.Push(
            _ =>
                VMessageBox.instance.Show(
                    VMessageType.OKBtnOnly,
                    VUtil.GetString(TitleNotice),
                    VUtil.GetString(TextRestartForContent),
                    DoPreApplicationQuit
                ),
            POPUP_NAME.RESTART_WHEN_COMPLETE_CDN,
            POPUP_TYPE.MESSAGEBOX,
            DISPLAY_TYPE.ANYWHERE,
            delay: delayTime
        );

    /// <summary>Without a content version nothing is fetched.</summary>
    private void StartContentFetch()
    {
        if (LoadVersion("version") is { } version)
        {
            dataControlVersion = version;
            CDebug.Log($"Starting to load binary control from cloud [version : {version}]");
            StartRoutine(DownloadBinaryData());
        }
    }

    /// <summary>What the server has not said in this run, or what is over by now, is asked again.</summary>
    private bool IsServerToBeAsked => binaryController == null || !ServerConfigManager.instance.IsUpToDate;

    /// <summary>Each loading of the map looks whether the server has to be asked again. Nobody waits for the answer.</summary>
    [LoadingStep(typeof(MapLoading), 98, "Start-up configuration")]
    private static void AskServerAgain()
    {
        if (instance is { isAskingServer: false, dataControlVersion: not "", IsServerToBeAsked: true } game && Web.IsReachable)
        {
            game.StartRoutine(game.AskServer(PatienceInBackground));
        }
    }

    /// <summary>
    /// The map is open, and may have seen an event or the day end. The server is asked once for that; should it not answer, the next
    /// loading asks again.
    /// </summary>
    internal void AskServerAfterEnd()
    {
        ServerConfigManager server = ServerConfigManager.instance;
        if (server is { IsHeard: true, IsUpToDate: false } && outdated != server.HeardAt)
        {
            outdated = server.HeardAt;
            AskServerAgain();
        }
    }

    private IEnumerator<Wait> DownloadBinaryData()
    {
        yield return StartRoutine(AskServer(ConfigurationPatience));
        StartRoutine(PreInitDownloadManger(StartFirstDownloads));
    }

    /// <summary>Fetches the configuration bundle, then asks for the start-up configuration, which is about the bundle's events.</summary>
    private IEnumerator<Wait> AskServer(float patience)
    {
        isAskingServer = true;
        string file = BundleUtil.FileOf(NetworkInfos.CDN_FILE_GAME_CONST);
        using (
            var download = Download.OfBundle(
                $"http://{NetworkInfos.CdnServer}{dataControlVersion}/{file}?t={Clock.Now.Ticks}",
                new BundleFetch()
            )
        )
        {
            for (float waited = 0f; !download.Poll() && waited <= patience; waited += Clock.Delta)
            {
                yield return Wait.Frame;
            }

            if (download.assetBundle is { } bundle)
            {
                binaryController?.Unload();
                binaryController = bundle;
                UseConfiguration(bundle);
            }
            else if (Web.IsReachable)
            {
                Log.Warning($"{file} is not used, and the present tables stay: {download.Error ?? "it did not come in time"}");
            }
        }

        AskServerAtBeginning();
        isAskingServer = false;
    }

    private void UseConfiguration(AssetBundle bundle)
    {
        ConfigManager tables = ConfigManager.instance;
        tables.UnLoad();

        // Weapons, energy and ranks are read with the profile, before the bundle can be here.
        tables.UnLoadConfigsInFirstBundle(bundle.GetAllAssetNames());
        tables.Init();
        EventStatics.LoadConfig(bundle);
    }

    private void StartFirstDownloads()
    {
        if (BundleUtil.firstBundle == null)
        {
            StartRoutine(DownloadFirstBundleController());
        }

        if (BundleUtil.soundBundle == null)
        {
            TrackingManager.LogBeginDownloadCDN(NetworkInfos.CDN_FILE_SOUND_BUNDLE, LogDashboard.FACEBOOK);
            StartRoutine(DownloadSoundBundleController());
        }

        if (BundleUtil.worldOpsBundle == null)
        {
            TrackingManager.LogBeginDownloadCDN(NetworkInfos.CDN_FILE_WORLDOPS_BUNDLE, LogDashboard.FACEBOOK);
            StartRoutine(DownloadWorldOpsBundleController());
        }

        if (IsCached(NetworkInfos.CDN_FILE_PVP_BUNDLE))
        {
            StartRoutine(DownloadPvPBundleData());
        }

        if (IsCached(NetworkInfos.CDN_SCENE_PVP_BUNDLE))
        {
            StartRoutine(DownloadPvpMap());
        }
    }

    private void UnloadContent()
    {
        binaryController?.Unload();
        BundleUtil.UnloadAllCacheData();
    }
}
