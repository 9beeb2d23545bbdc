/*
 * Turns the popup and banner records of the start-up reply into state for showing, and fetches
 * their artwork in routines that end later. ReadSpecialPopup fills the fields of the single popup
 * and starts its picture download at once. ReadBanner only adds a signal to specialPopups; the
 * banners' bundles wait for BeginDownloadEventBanner. Either reader may make ConfigManager load
 * the permanent packs again when the record names a sale.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Ui;
using SableFen.Protocol;
using static SableFen.Game.Net.SPECIAL_POPUP_ACTION_CMD;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.Net;

/// <summary>The server's banners, its single special popup, and their artwork.</summary>
public sealed partial class ServerConfigManager
{
    private const float SecondsBetweenBanners = 2f;
    private const string SaleWord = "saleoff_permanent";

    /// <summary>
    /// Words must match exactly, case included. ReadBanner gives a word that is not listed here the
    /// enum's default value.
    /// </summary>
    private static readonly Dictionary<string, SPECIAL_POPUP_ACTION_CMD> commandWords = new()
    {
        ["goto_shop"] = GOTO_SHOP,
        ["goto_store"] = GOTO_STORE,
        ["goto_special_link"] = GOTO_SPECIAL_LINK,
        ["goto_main_event"] = GOTO_MAIN_EVENT,
        ["goto_crossbow_event"] = GOTO_CROSSBOW_EVENT,
        ["goto_mystery_event"] = GOTO_MYSTERY_EVENT,
        ["goto_weapon_inventory"] = GOTO_WEAPON_INVENTORY,
        [SaleWord] = GOTO_SHOP,
    };

    public bool hasSpecialPopupFromServer;
    public string countriesForPopup = "";
    public long specialPopupRemainTimeInMilliseconds;
    public DateTime beginSpecialPopupTimer;
    public Texture? popupImage;
    public string popupActionLink = "";

    /// <summary>The permanent packs are sold from their sale tables.</summary>
    public bool isPopupEventSaleOffNewYear;

    /// <summary>
    /// In the order in which InitData read the banners. InitData empties it before a new reading,
    /// and BattlePassNewUserRecheck empties it between the first and second banner for a new
    /// player.
    /// </summary>
    public List<SpecialPopupSignal> specialPopups { get; } = [];

    /// <summary>
    /// The flag is set while the reply is read, but the picture arrives later or not at all, so
    /// both are tested.
    /// </summary>
    public bool hasSpecialPopupAndReadyToShow() => hasSpecialPopupFromServer && popupImage != null;

    public long GetRemainTicksOfCurrentSpecialPopup() => Remaining(beginSpecialPopupTimer, specialPopupRemainTimeInMilliseconds);

    public void BeginDownloadEventBanner()
    {
        foreach ((int place, SpecialPopupSignal signal) in specialPopups.Index())
        {
            // Must come before the routine starts, because the routine finds its bundle by the
            // name that this call stores in countryCode4Popup.
            signal.RequestDownloadBanner();
            StartRoutine(DownloadPopupImage(signal, place * SecondsBetweenBanners));
        }
    }

    private static IEnumerator<Wait> DownloadPopupImage(SpecialPopupSignal signal, float wait)
    {
        // Spreads the downloads out: the first banner waits 0 seconds, the second 2 and the third
        // 4. The routine holds the signal itself, so clearing the list meanwhile does not disturb
        // it.
        yield return Wait.Seconds(wait);
        DownloadManager downloads = DownloadManager.Instance;
        yield return downloads.StartRoutine(downloads.WaitDownload(signal.countryCode4Popup));
        if (downloads.GetWWW(signal.countryCode4Popup)?.assetBundle is { } bundle && bundle.Atlas("dynamicPopup") is { } atlas)
        {
            signal.popupImageAtlas = atlas;
            // Rules that could not be read are stored as null, so that a signal with rules has
            // ones that were parsed.
            signal.popupImageRules = new SpecialPopupRules(bundle) is { isInited: true } rules ? rules : null;
        }
    }

    private IEnumerator<Wait> DownloadPopupImage(string imageName)
    {
        using var request = WebRequest.Get($"http://{NetworkInfos.CdnServer}/{imageName}");
        yield return Wait.Until(() => request.IsDone);
        if (request.Error == null)
        {
            popupImage = Picture.Decode(request.Bytes);
        }
    }

    private void ReadSpecialPopup(FBDecode de)
    {
        if (Nested(de, VK_RESP_KEY_SPECIAL_POPUP, VK_CHILD_RESP_PLATFORM) is not { } popup)
        {
            return;
        }

        hasSpecialPopupFromServer = true;
        popupActionLink = popup.getString(VK_CHILD_RESP_ACTIONLINK, "")!;
        specialPopupRemainTimeInMilliseconds = popup.getLong(VK_CHILD_RESP_REMAINTIME);
        countriesForPopup = popup.getString(VK_CHILD_RESP_COUNTRIES, "")!;
        beginSpecialPopupTimer = ServerNow;
        if (popup.getString(VK_CHILD_RESP_EVENTNAME, null) is "saleoffnewyear" or "saleoffblackfriday")
        {
            // Set before the reload, so that it already holds when the packs are loaded again.
            // Both sale names set it.
            isPopupEventSaleOffNewYear = true;
            ReloadPermanentPacks();
        }

        StartRoutine(DownloadPopupImage(popup.getString(VK_CHILD_RESP_IMGNAME, "")!));
    }

    private void ReadBanner(FBDecode de, int key, POPUP_NAME name, int defaultIndex)
    {
        if (Nested(de, key, VK_CHILD_RESP_PLATFORM) is not { } banner)
        {
            return;
        }

        string word = banner.getString(VK_CHILD_RESP_EVENTNAME, "")!;
        if (word == SaleWord)
        {
            ReloadPermanentPacks();
        }

        // The default index serves when the record has none: InitData passes 0 for the first
        // banner and -1 for the others. A mission requirement is read for BANNEROTHER alone; the
        // other banners get 0.
        specialPopups.Add(
            new SpecialPopupSignal
            {
                popupName = name,
                popupIndex = banner.getInt(VK_CHILD_RESP_SPACKID, defaultIndex),
                popupActionLink = banner.getString(VK_CHILD_RESP_ACTIONLINK, "")!,
                specialPopupRemainTimeInMilliseconds = banner.getLong(VK_CHILD_RESP_REMAINTIME),
                beginSpecialPopupTimer = ServerNow,
                countriesForPopup = banner.getString(VK_CHILD_RESP_COUNTRIES, "")!,
                popupActionCmd = commandWords.GetValueOrDefault(word),
                minimumMissionRequired = name == POPUP_NAME.BANNEROTHER ? banner.getInt(VK_CHILD_RESP_FORCEIDX, 0) : 0,
            }
        );
    }

    private static void ReloadPermanentPacks()
    {
        ConfigManager.instance.UnloadPermanentPackConfig();
        ConfigManager.instance.Init();
    }
}
