/*
 * Turns requests for single bundles into downloads, with at most one at a time for a bundle name.
 * Each RequestDownload method packs a name, a test whether the content is held and a store action
 * into an OnDemand; Request then refuses it or starts DownloadOnDemand. A name stays in
 * onDownloadProcess from the accepted request until Fetch reports back, and what arrives goes into
 * BundleUtil's caches, which the query methods read. Content that is already held counts as a
 * refusal and not as a success, so callers look in the caches first. The event's two pictures go
 * another way, by web address, and are handed over only through events.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>
/// Content that screens ask for when they need it. Each request takes a success action, a failure action that is given a
/// <see cref="DownloadRefusal"/> code, and whether to start even while the game is offline.
/// </summary>
public sealed partial class VSystem
{
    private static readonly string[] goldenSkins =
    [
        "M1911_1",
        "AK47_4",
        "FlameThrower_5",
        "Laser_2",
        "M3S90_1",
        "M249_1",
        "McMilanCS5_1",
        "MP5_1",
    ];

    /// <summary>The bundles on their way, by the name that they were asked for.</summary>
    private readonly HashSet<string> onDownloadProcess = [];

    public List<string> listSkinRequestDownloadEarly { get; } = [];

    /// <summary>The item-exchange event's pictures have arrived: the one for the map, then the one of its item.</summary>
    public event Action<Texture>? EventMapIconArrived,
        EventItemIconArrived;

    /// <summary>
    /// The key is the name as the caller gave it, blanks included, because
    /// RequestDownloadGunImageFromCDN stores it that way.
    /// </summary>
    public bool IsGunImageInCache(string picName) => BundleUtil.gunImageCache.ContainsKey(picName);

    public bool IsGunAnimDataInCache(string animName) => BundleUtil.gunAnimDataCache.ContainsKey(animName);

    /// <summary>
    /// The empty check comes first because a dictionary throws on a null key; a sprite without a
    /// name is simply not cached.
    /// </summary>
    public bool IsSkinInCache(string? spriteName) =>
        !string.IsNullOrEmpty(spriteName) && BundleUtil.allSkinFromCDN.ContainsKey(spriteName);

    /// <summary>The bundle of this name can be had now, from the network or from the cache.</summary>
    public bool CanFetch(string name) => isNetworkAvailable || IsCached(BundleUtil.FileOf(name));

    /// <summary>
    /// Takes the bundle's name. For gun animations that is the result of BundleUtil.GunDataBundle
    /// and for drones "DroneData_" with the id, not the plain argument of the request.
    /// </summary>
    public bool IsFetching(string name) => onDownloadProcess.Contains(name);

    public bool IsRegionBGLoaded(string bgName) => BundleUtil.regionBGLoaded.Contains(bgName);

    /// <summary>
    /// Null for a skin that was not stored, and also for one whose bundle had no atlas of its name.
    /// TakeAtlas passes over nulls, so the result can go straight into its list.
    /// </summary>
    public string? GetAtlasFromCDN(string spriteName) => BundleUtil.allSkinFromCDN.GetValueOrDefault(spriteName);

    /// <summary>
    /// Looks for the cached files and not in allSkinFromCDN, so true does not mean that the atlases
    /// can be used yet; IsSkinInCache answers that.
    /// </summary>
    public bool IsLoadAllGoldenSkins() => Array.TrueForAll(goldenSkins, skin => IsCached(BundleUtil.FileOf(skin)));

    /// <summary>
    /// Keeps the names in the order of their first request, each one once; a repeated name does not
    /// move.
    /// </summary>
    public void PushToWaitingDownloadEarly(string spriteName)
    {
        if (!listSkinRequestDownloadEarly.Contains(spriteName))
        {
            listSkinRequestDownloadEarly.Add(spriteName);
        }
    }

    /// <summary>
    /// The picture is looked up in the bundle by its AntiSpace name but cached under picName
    /// unchanged, which is the key that IsGunImageInCache asks for.
    /// </summary>
    public void RequestDownloadGunImageFromCDN(
        string picName,
        Action? successCallback,
        Action<int>? failCallback,
        bool silentDownload
    ) =>
        Request(
            new OnDemand(picName, IsGunImageInCache(picName), IsReported: true, bundle =>
                BundleUtil.gunImageCache[picName] = bundle.Load<Texture>(VUtil.AntiSpace(picName))
            ),
            successCallback,
            failCallback,
            silentDownload
        );

    /// <summary>
    /// Nothing is read from the bundle here: the empty entry only marks the data as arrived, so
    /// that IsGunAnimDataInCache turns true and later requests are refused.
    /// </summary>
    public void RequestDownloadGunAnimDataFromCDN(
        string animName,
        Action? successCallback,
        Action<int>? failCallback,
        bool silentDownload
    ) =>
        Request(
            new OnDemand(BundleUtil.GunDataBundle(animName), IsGunAnimDataInCache(animName), IsReported: true, _ =>
                BundleUtil.gunAnimDataCache[animName] = []
            ),
            successCallback,
            failCallback,
            silentDownload
        );

    public void RequestDownloadSkinFromCDN(
        string spriteName,
        Action? successCallback,
        Action<int>? failCallback,
        bool silentDownload
    ) =>
        Request(
            new OnDemand(spriteName, IsSkinInCache(spriteName), IsReported: false, bundle => StoreSkin(spriteName, bundle)),
            successCallback,
            failCallback,
            silentDownload
        );

    /// <summary>
    /// The banner itself is the mark of being held. Should the bundle lack a texture "Banner",
    /// eventBanner stays null and a later request is let through again.
    /// </summary>
    public void RequestDownloadEventBannerFromCDN(Action? successCallback, Action<int>? failCallback, bool silentDownload) =>
        Request(
            new OnDemand(BundleUtil.GetEventBannerBundle(), BundleUtil.eventBanner != null, IsReported: false, bundle =>
                BundleUtil.eventBanner = bundle.Load<Texture>("Banner")
            ),
            successCallback,
            failCallback,
            silentDownload
        );

    /// <summary>
    /// Being held is judged by eventAtlas, not by eventBundle, so both must be set and cleared
    /// together; StoreEventData sets them.
    /// </summary>
    public void RequestDownloadEventDataFromCDN(Action? successCallback, Action<int>? failCallback, bool silentDownload) =>
        Request(
            new OnDemand(BundleUtil.GetEventDataBundle(), BundleUtil.eventAtlas != null, IsReported: false, StoreEventData),
            successCallback,
            failCallback,
            silentDownload
        );

    /// <summary>
    /// Keeps the whole bundle and not a part of it, so readers of droneDataCache load from it
    /// themselves. Drone 7 is asked for as "DroneData_7".
    /// </summary>
    public void RequestDownloadDroneDataFromCDN(
        int droneId,
        Action? successCallback,
        Action<int>? failCallback,
        bool silentDownload
    ) =>
        Request(
            new OnDemand($"DroneData_{droneId}", BundleUtil.droneDataCache.ContainsKey(droneId), IsReported: false, bundle =>
                BundleUtil.droneDataCache[droneId] = bundle
            ),
            successCallback,
            failCallback,
            silentDownload
        );

    /// <param name="bgName">"RegionBG_" and the region's id.</param>
    public void RequestDownloadRegionBGFromCDN(
        string bgName,
        Action? successCallback,
        Action<int>? failCallback,
        bool silentDownload
    ) =>
        Request(
            new OnDemand(bgName, IsRegionBGLoaded(bgName), IsReported: true, _ => BundleUtil.regionBGLoaded.Add(bgName)),
            successCallback,
            failCallback,
            silentDownload
        );

    /// <summary>Fetches the item-exchange event's two pictures by their whole addresses, with no retry and no cache.</summary>
    public void DownloadResourceForEvent(string mapIcon, string eventItemIcon) =>
        StartRoutine(DownloadSprite(mapIcon, eventItemIcon));

    /// <summary>
    /// Enters up to three kinds of names from one bundle: the skin's atlas, its effect's atlas and
    /// its materials. For "AK47_4" the effect is "AK47_effect_4".
    /// </summary>
    private static void StoreSkin(string spriteName, AssetBundle bundle)
    {
        string name = VUtil.AntiSpace(spriteName);
        // Tries the name with its blanks first, then the AntiSpace form. The key is entered even
        // if both give null, and IsSkinInCache looks only at the key.
        string? atlas = BundleUtil.allSkinFromCDN[spriteName] = bundle.Atlas(spriteName) ?? bundle.Atlas(name);
        string effect = VUtil.ConvertSkinNameToEffectName(spriteName);
        if (bundle.Contains(effect))
        {
            // An effect that is in the bundle without an atlas of its own name is taken to be
            // drawn from the skin's atlas.
            BundleUtil.allSkinFromCDN[effect] = bundle.Atlas(effect) ?? atlas;
        }

        // The hand-skin table is asked first, by the unchanged name, then the gun table by the
        // name without blanks. A skin that neither knows has no materials, and the loop does
        // nothing.
        foreach (
            string material in VUtil.ConvertHandSkinNameToMaterialName(spriteName)
                ?? VUtil.ConvertSkinNameToMaterialName(name)
                ?? []
        )
        {
            // A material that the bundle lacks is passed over, so an entry stored earlier under
            // that name stays.
            if (bundle.Load<Material>(material) is { } found)
            {
                BundleUtil.allMaterialSkins[material] = found;
            }
        }
    }

    /// <summary>
    /// The new bundle and atlas are put in place before the tables and the event controller are
    /// unloaded, so whatever loads afterwards meets the new content.
    /// </summary>
    private void StoreEventData(AssetBundle bundle)
    {
        BundleUtil.eventBundle = bundle;
        BundleUtil.eventAtlas = bundle.Atlas("UI_Event_CDN");
        ConfigManager.instance.UnLoadConfigsInFirstBundle(bundle.GetAllAssetNames());
        lazyEventController.UnLoad();
    }

    /// <summary>
    /// Every request ends in one of three ways: AlreadyRunning while the same name is on its way,
    /// NotStarted when it is held or cannot be fetched, or a started routine. The failure action
    /// may therefore run before this method returns.
    /// </summary>
    private void Request(OnDemand wanted, Action? success, Action<int>? failure, bool silent)
    {
        if (onDownloadProcess.Contains(wanted.Name))
        {
            failure?.Invoke(DownloadRefusal.AlreadyRunning);
        }
        else if (wanted.IsHeld || !(silent || CanFetch(wanted.Name)))
        {
            failure?.Invoke(DownloadRefusal.NotStarted);
        }
        else
        {
            // Entered before the routine starts, so that a second request for the name is refused
            // from here on. Only the callback in DownloadOnDemand takes it out again.
            onDownloadProcess.Add(wanted.Name);
            if (wanted.IsReported)
            {
                TrackingManager.LogBeginDownloadCDN(wanted.Name, LogDashboard.FACEBOOK);
            }

            StartRoutine(DownloadOnDemand(wanted, success, failure));
        }
    }

    private IEnumerator<Wait> DownloadOnDemand(OnDemand wanted, Action? success, Action<int>? failure)
    {
        if (!DownloadManager.Instance.ConfigLoaded)
        {
            failure?.Invoke(DownloadRefusal.NoBundle);
            yield return Wait.Frame;
        }

        // Fetch works with the file's name, while the running set and analytics go by the bundle's
        // name.
        yield return StartRoutine(Fetch(BundleUtil.FileOf(wanted.Name), wanted.Store, came =>
            {
                // Removed before the callbacks run, so that a success or failure action may ask
                // for the same bundle again without meeting AlreadyRunning.
                onDownloadProcess.Remove(wanted.Name);
                if (wanted.IsReported)
                {
                    ReportEnd(wanted.Name, came);
                }

                if (came)
                {
                    success?.Invoke();
                }
                else
                {
                    failure?.Invoke(DownloadRefusal.NoBundle);
                }
            }));
    }

    /// <summary>
    /// The item's picture is asked for only after the map's routine has ended, whether or not that
    /// brought a picture. Nothing is kept here: a picture that arrives while its event has no
    /// subscriber is lost.
    /// </summary>
    private IEnumerator<Wait> DownloadSprite(string strEventIconMap, string strEventIcon)
    {
        yield return StartRoutine(DownloadPicture(strEventIconMap, icon => EventMapIconArrived?.Invoke(icon)));
        yield return StartRoutine(DownloadPicture(strEventIcon, icon => EventItemIconArrived?.Invoke(icon)));
    }

    /// <summary>The address comes from a server, so it must not name a file of this device.</summary>
    private static IEnumerator<Wait> DownloadPicture(string url, Action<Texture> arrived)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out Uri? address) || address.Scheme is not ("http" or "https"))
        {
            Log.Warning($"The event's picture {url} is not on the web and is not fetched.");
            yield break;
        }

        using var request = WebRequest.Get(url);
        yield return Wait.Until(() => request.IsDone);
        // A failed request or bytes that are no picture end the routine silently; arrived is then
        // not called, so a subscriber must not count on an answer.
        if (request.Error == null && Picture.Decode(request.Bytes) is { } picture)
        {
            arrived(picture);
        }
    }

    /// <param name="Name">The bundle's name, blanks included.</param>
    /// <param name="IsReported">Its start and end go to analytics.</param>
    private sealed record OnDemand(string Name, bool IsHeld, bool IsReported, Action<AssetBundle> Store);
}
