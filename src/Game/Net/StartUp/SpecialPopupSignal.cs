using SableFen.Game.Ui;

namespace SableFen.Game.Net;

/// <summary>One banner that the server wants shown. Its artwork comes later, and may not come at all.</summary>
public sealed class SpecialPopupSignal
{
    /// <summary>Names the banner's showings per day.</summary>
    public int popupIndex;

    public string countriesForPopup = "";

    /// <summary>Counted from <see cref="beginSpecialPopupTimer"/>, the reply's arrival by the device's clock.</summary>
    public long specialPopupRemainTimeInMilliseconds;

    public DateTime beginSpecialPopupTimer;
    public string? popupImageAtlas;
    public SpecialPopupRules? popupImageRules;
    public string popupActionLink = "";
    public SPECIAL_POPUP_ACTION_CMD popupActionCmd;

    /// <summary>The file of the artwork's bundle, once it is asked for.</summary>
    public string countryCode4Popup = "";

    public int minimumMissionRequired;
    public string baseName = NetworkInfos.CDN_FILE_POPUP_IMAGE;
    public bool isInvalid,
        isShowed;
    public POPUP_NAME popupName;

    public long GetRemainTicksOfCurrentSpecialPopup() =>
        ServerConfigManager.Remaining(beginSpecialPopupTimer, specialPopupRemainTimeInMilliseconds);

    /// <summary>Only web pages: any other scheme could start a program on this device.</summary>
    public bool IsWWWSpecialLink() =>
        Uri.TryCreate(popupActionLink, UriKind.Absolute, out Uri? link) && link.Scheme is "http" or "https";

    public bool IsValidCountriesForSpecialPopup() => ServerConfigManager.instance.IsValidCountries(countriesForPopup);

    public string GetCountryCode4Popup() => baseName + NetworkInfos.OBJ_FILE_EXTENSION;

    public void RequestDownloadBanner() => countryCode4Popup = GetCountryCode4Popup();
}
