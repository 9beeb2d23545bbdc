using System.Runtime.CompilerServices;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Net;

/// <summary>
/// The bundles that have arrived, and the loaders through which the game gets an asset: from a bundle first, from its own
/// resources otherwise. The download routines of <see cref="VSystem"/> fill the handles; an unloaded one reads as absent.
/// </summary>
public static partial class BundleUtil
{
    private static readonly RunSlot<State> slot = new(() => new State());

    public enum DownloadStatus
    {
        NONE,
        ONDOWNLOADING,
        DOWNLOADED,
        ERROR,
    }

    /// <summary>The live event's bundle.</summary>
    public static AssetBundle? abBundles
    {
        get => Handle();
        set => Hold(value);
    }

    public static AssetBundle? firstBundle
    {
        get => Handle();
        set => Hold(value);
    }

    /// <summary>The mini events' tables.</summary>
    public static AssetBundle? masterConfigs
    {
        get => Handle();
        set => Hold(value);
    }

    public static AssetBundle? multiEventBundles
    {
        get => Handle();
        set => Hold(value);
    }

    public static AssetBundle? pvpBundles
    {
        get => Handle();
        set => Hold(value);
    }

    public static AssetBundle? pvpScene
    {
        get => Handle();
        set => Hold(value);
    }

    public static AssetBundle? soundBundle
    {
        get => Handle();
        set => Hold(value);
    }

    public static AssetBundle? worldOpsBundle
    {
        get => Handle();
        set => Hold(value);
    }

    /// <summary>The event data bundle; see <see cref="GetEventDataBundle"/>.</summary>
    public static AssetBundle? eventBundle
    {
        get => Handle();
        set => Hold(value);
    }

    public static ref bool requestLoadFromBundles => ref slot.Value.FromBundles;

    public static ref bool requestLoadFromMultiEventBundles => ref slot.Value.FromMultiEventBundles;

    public static ref bool requestLoadFromPvPBundles => ref slot.Value.FromPvPBundles;

    public static ref bool requestLoadFromPvPScene => ref slot.Value.FromPvPScene;

    public static ref DownloadStatus stPvPBundle => ref slot.Value.PvPBundleStatus;

    public static ref DownloadStatus stPvPScene => ref slot.Value.PvPSceneStatus;

    /// <summary>Atlases are held by the name that sprites ask for.</summary>
    public static ref string? worldOpsAtlas => ref slot.Value.WorldOpsAtlas;

    public static ref string? droneAtlas => ref slot.Value.DroneAtlas;

    public static ref string? eventAtlas => ref slot.Value.EventAtlas;

    public static ref Texture? eventBanner => ref slot.Value.EventBanner;

    /// <summary>Atlases of downloaded skins, by sprite name.</summary>
    public static Dictionary<string, string?> allSkinFromCDN => slot.Value.Skins;

    public static Dictionary<string, Material> allMaterialSkins => slot.Value.SkinMaterials;

    public static Dictionary<string, Texture?> gunImageCache => slot.Value.GunImages;

    /// <summary>By animation name: the paths of the gun's templates, by the names that they were asked for.</summary>
    public static Dictionary<string, Dictionary<string, string>> gunAnimDataCache => slot.Value.GunTemplates;

    public static Dictionary<int, AssetBundle> droneDataCache => slot.Value.Drones;

    public static List<string> regionBGLoaded => slot.Value.RegionBackgrounds;

    public static Dictionary<string, AssetBundle> abRegionZombie => slot.Value.ZombiePacks;

    public static bool IsLoadFromBundle => requestLoadFromBundles && abBundles != null;

    public static bool IsLoadFromMonkeyEventBundle => requestLoadFromMultiEventBundles && multiEventBundles != null;

    public static bool IsLoadPVPBundle => pvpBundles != null;

    public static bool IsLoadPVPMap => pvpScene != null;

    /// <summary>The live event's bundle while loaders may take from it.</summary>
    internal static AssetBundle? LiveEvent => requestLoadFromBundles ? abBundles : null;

    private static AssetBundle? MiniEvent => requestLoadFromMultiEventBundles ? multiEventBundles : null;

    /// <summary>The file of the bundle that is named after something; names of guns and skins may hold blanks.</summary>
    public static string FileOf(string name) => VUtil.AntiSpace(name) + NetworkInfos.OBJ_FILE_EXTENSION;

    public static string GetEventBannerBundle() => OfEventLoop(NetworkInfos.CDN_FILE_EVENT_BANNER);

    public static string GetEventDataBundle() => OfEventLoop(NetworkInfos.CDN_FILE_EVENT_DATA);

    /// <summary>At a restart: nothing that was downloaded stays in use.</summary>
    public static void UnloadAllCacheData()
    {
        slot.Clear();
        DownloadManager.Existing?.UnloadAllAssetBundle();
    }

    private static string OfEventLoop(string name) =>
        ServerConfigManager.instance.eventLoopId is not (0 or 1) and var loop ? $"{name}_{loop}" : name;

    private static AssetBundle? Handle([CallerMemberName] string name = "") => Loaded(slot.Value.Handles.GetValueOrDefault(name));

    private static void Hold(AssetBundle? bundle, [CallerMemberName] string name = "") => slot.Value.Handles[name] = bundle;

    private static AssetBundle? Loaded(AssetBundle? bundle) => bundle is { IsLoaded: true } ? bundle : null;

    /// <summary>A bundle that is only in the cache does not count: it must have been requested in this run.</summary>
    private static AssetBundle? Arrived(string name) => Loaded(DownloadManager.Existing?.GetWWW(FileOf(name))?.assetBundle);

    private sealed class State
    {
        public readonly Dictionary<string, AssetBundle?> Handles = [];
        public readonly Dictionary<string, string?> Skins = [];
        public readonly Dictionary<string, Material> SkinMaterials = [];
        public readonly Dictionary<string, Texture?> GunImages = [];
        public readonly Dictionary<string, Dictionary<string, string>> GunTemplates = [];
        public readonly Dictionary<int, AssetBundle> Drones = [];
        public readonly Dictionary<string, AssetBundle> ZombiePacks = [];
        public readonly List<string> RegionBackgrounds = [];
        public bool FromBundles,
            FromMultiEventBundles,
            FromPvPBundles,
            FromPvPScene;
        public DownloadStatus PvPBundleStatus,
            PvPSceneStatus;
        public string? WorldOpsAtlas,
            DroneAtlas,
            EventAtlas;
        public Texture? EventBanner;
    }
}
