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
    private const int TextRestartForContent = 5524;

    /// <summary>The configuration bundle, whose tables go before all others.</summary>
    public AssetBundle? binaryController;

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
            ServerConfigManager.instance.IsTimeAwaited = true;
            StartRoutine(DownloadBinaryData());
        }
    }

    private IEnumerator<Wait> DownloadBinaryData()
    {
        string file = BundleUtil.FileOf(NetworkInfos.CDN_FILE_GAME_CONST);
        using (
            var download = Download.OfBundle(
                $"http://{NetworkInfos.CdnServer}{dataControlVersion}/{file}?t={Clock.Now.Ticks}",
                new BundleFetch()
            )
        )
        {
            for (float waited = 0f; !download.Poll() && waited <= ConfigurationPatience; waited += Clock.Delta)
            {
                yield return Wait.Frame;
            }

            binaryController = download.assetBundle;
            if (binaryController == null && Web.IsReachable)
            {
                Log.Warning($"{file} is not used, and the game's own tables stay: {download.Error ?? "it did not come in time"}");
            }
        }

        if (binaryController != null)
        {
            UseConfiguration(binaryController);
        }

        AskServerAtBeginning();
        StartRoutine(PreInitDownloadManger(StartFirstDownloads));
    }

    private void UseConfiguration(AssetBundle bundle)
    {
        ConfigManager tables = ConfigManager.instance;
        tables.UnLoad();

        // Weapons, energy and ranks are read with the profile, before the bundle can be here.
        tables.UnLoadConfigsInFirstBundle(bundle.GetAllAssetNames());
        tables.Init();
        eventStatics.LoadConfig(bundle);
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
