/*
 * Addresses are worked out afresh at each read from the settings that Use stored, so nothing has
 * to be refreshed after a change. The game server is the anchor: mail, seasons and content fall
 * back on it when their own setting is blank. Use also sets how Web judges reachability, which
 * HttpClient asks about before it sends.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>The servers' addresses in the run under way, and the names of the content host's files.</summary>
public static class NetworkInfos
{
    public const string CDN_FILE_POPUP_IMAGE = "PopupImage";
    public const string EVENT_ROOT_FOLDER = "EventData";
    public const string CDN_FILE_EVENT_DATA = "EventData";
    public const string CDN_FILE_EVENT_BANNER = "EventBanner";
    public const string CDN_FILE_FIRST_BUNDLE = "FirstBundle.vkobj";
    public const string CDN_FILE_SOUND_BUNDLE = "SoundBundle.vkobj";
    public const string CDN_FILE_WORLDOPS_BUNDLE = "WorldOpsBundle.vkobj";
    public const string CDN_FILE_EVENT_BUNDLE = "EventBundles.vkobj";
    public const string CDN_FILE_EVENTMULTI_BUNDLE = "EventMultiBundles.vkobj";
    public const string CDN_FILE_PVP_BUNDLE = "PVP_Bundles.vkobj";
    public const string CDN_SCENE_PVP_BUNDLE = "Harbour.vkobj";
    public const string CDN_FILE_EVENTMASTER_CONFIGS_BUNDLE = "EventMasterConfig.vkobj";
    public const string CDN_FILE_DRONEATLAS_BUNDLE = "DroneAtlas.vkobj";
    public const string CDN_FILE_GAME_CONST = "gameConst_v2";
    public const string CDN_FILE_STATUS = "vkstatus.vkobj";
    public const string OBJ_FILE_EXTENSION = Bundle.Extension;
    public const string CDN_DATA_BUNDLE_ROOT_FOLDER = "BundleData";
    public const string CdnEventBundleOutputFolder = BuildInfo.BuildVersion;
    public const string STORE_URL = "market://details?id=" + BuildInfo.PackageId;

    public const string WORLDOPS_SERVER_LIVE_PORT = "8003";
    public const string WORLDOPS_SERVER_DEV_PORT_ALPHA = "8086";
    public const string WORLDOPS_SERVER_DEV_PORT_BETA = "8082";
    public const string WORLDOPS_SERVER_DEV_PORT_UAT = "8081";

    private static readonly NetworkSettings offline = new();
    private static readonly RunSlot<NetworkSettings> settings = new(() => offline, SlotLife.Run);

    /// <summary>
    /// Not null even before Use has run: the default settings in offline then answer.
    /// </summary>
    public static NetworkSettings Settings => settings.Existing ?? offline;

    public static string SERVER_LOGIC_DOMAIN_FINAL => Game.host;

    public static string SERVER_LOGIC_PORT_FINAL => Game.port;

    public static string SERVER_MAIL_DOMAIN_FINAL => Mail.host;

    public static string SERVER_MAIL_PORT_FINAL => Mail.port;

    public static string WorldQuestServerUrl => Seasons.host;

    public static string WorldQuestServerPort => Seasons.port;

    /// <summary>Host, port and a closing slash. Like all content addresses it lacks "http://".</summary>
    public static string ContentHost => Or(Settings.ContentHost, Game.ToString()).TrimEnd('/') + "/";

    /// <summary>
    /// Counts on the single closing slash of ContentHost: a content setting of "files:80//" gives
    /// "files:80/VK2018/StaticCDN/".
    /// </summary>
    public static string CDN_SERVER => ContentHost + "VK2018/StaticCDN/";

    /// <summary>
    /// An address built into the program goes before the one from the settings.
    /// </summary>
    public static string CdnServer => Or(BuildInfo.CdnServer, CDN_SERVER);

    /// <summary>The whole address of the status file.</summary>
    public static string StatusUrl => $"http://{ContentHost}{CDN_FILE_STATUS}";

    /// <summary>The server runs on another computer.</summary>
    private static bool IsServerElsewhere =>
        Settings.HasServer && !(Uri.TryCreate($"http://{Game}", UriKind.Absolute, out Uri? server) && server.IsLoopback);

    public static string StorePage => Or(Settings.StorePage, STORE_URL);

    public static string DATETIME_3RDPARTY_WEBSERVICE =>
        Or(Settings.TimeService, $"http://{ContentHost}v2/get-time-zone?format=json&by=zone&zone=Europe/London");

    /// <summary>
    /// Without a server this still yields a well-formed localhost address, but Use has then set
    /// Reachability.None.
    /// </summary>
    private static ServerHost Game =>
        ServerHost.Parse(Settings.HasServer ? Settings.GameServer : "localhost", $"{NetworkSettings.GamePort}");

    /// <summary>
    /// Borrows only the host of the game server, not its port.
    /// </summary>
    private static ServerHost Mail => ServerHost.Parse(Or(Settings.MailServer, Game.host), $"{NetworkSettings.MailPort}");

    /// <summary>
    /// The build flavour picks the port, and the comparison is exact: "beta" gives 8082, while
    /// "Beta" or an unknown flavour gives 8086. The host alone comes from the game server when no
    /// season server is set.
    /// </summary>
    private static ServerHost Seasons =>
        ServerHost.Parse(
            Or(Settings.SeasonServer, Game.host),
            BuildInfo.BuildFlavor switch
            {
                "live" => WORLDOPS_SERVER_LIVE_PORT,
                "beta" => WORLDOPS_SERVER_DEV_PORT_BETA,
                "uat" => WORLDOPS_SERVER_DEV_PORT_UAT,
                _ => WORLDOPS_SERVER_DEV_PORT_ALPHA,
            }
        );

    /// <summary>Points the run at its servers. Without this call it has no network.</summary>
    public static void Use(NetworkSettings network)
    {
        // Must come before the reachability is chosen, because IsServerElsewhere reads Settings
        // and would otherwise judge the previous servers.
        settings.Value = network;
        // The case without a server has to stand first: IsServerElsewhere is false for it too, so
        // it would end up as Always. A loopback server needs no network of the device, hence
        // Always; for another computer the device is asked.
        Web.Reachability =
            !network.HasServer ? Reachability.None
            : !IsServerElsewhere ? Reachability.Always
            : Reachability.AskDevice;
    }

    /// <summary>
    /// A setting of blanks counts as unset; any other is returned untrimmed.
    /// </summary>
    private static string Or(string setting, string otherwise) => string.IsNullOrWhiteSpace(setting) ? otherwise : setting;
}
